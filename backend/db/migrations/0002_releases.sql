-- The newest published release of each channel.
CREATE TABLE releases (
  channel text PRIMARY KEY,
  release json NOT NULL
);
