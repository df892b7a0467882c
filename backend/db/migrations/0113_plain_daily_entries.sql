-- Not compressed, so that the size of long entries is known without reading them.
ALTER TABLE daily_entries ALTER COLUMN entry SET STORAGE EXTERNAL;
