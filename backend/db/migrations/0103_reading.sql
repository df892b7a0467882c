-- Articles are named by their ids alone: they are files, not rows.
CREATE TABLE bookmarks (
  user_id uuid NOT NULL REFERENCES users ON DELETE CASCADE,
  article_id text NOT NULL,
  saved_at timestamptz NOT NULL,
  PRIMARY KEY (user_id, article_id)
);

CREATE TABLE reading_history (
  user_id uuid NOT NULL REFERENCES users ON DELETE CASCADE,
  article_id text NOT NULL,
  -- The furthest she ever got, in percent.
  progress integer NOT NULL,
  last_read_at timestamptz NOT NULL,
  PRIMARY KEY (user_id, article_id)
);
