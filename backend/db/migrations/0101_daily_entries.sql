CREATE TABLE daily_entries (
  user_id uuid NOT NULL REFERENCES users ON DELETE CASCADE,
  date date NOT NULL,
  revision integer NOT NULL,
  -- As text, not as jsonb: her words and their order are kept letter for letter.
  entry json NOT NULL,
  PRIMARY KEY (user_id, date)
);

-- Where revisions went on to before her entries were deleted. New ones start above, so that a phone
-- that still holds an old entry cannot save it over a new one.
CREATE TABLE daily_deletions (
  user_id uuid PRIMARY KEY REFERENCES users ON DELETE CASCADE,
  last_revision integer NOT NULL
);
