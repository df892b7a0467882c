-- What she says to the assistant is encrypted from now on. What was written before stays readable
-- until its next change.
ALTER TABLE assistant_threads
  ALTER COLUMN summary TYPE bytea USING convert_to(summary::text, 'UTF8'),
  ALTER COLUMN thread TYPE bytea USING convert_to(thread::text, 'UTF8');
ALTER TABLE assistant_records
  ALTER COLUMN memories DROP NOT NULL,
  ALTER COLUMN memories TYPE bytea
    USING CASE WHEN memories::text <> '[]' THEN convert_to(memories::text, 'UTF8') END;
