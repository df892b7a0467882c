-- Under which name and picture she speaks to others.
CREATE TABLE community_profiles (
  user_id uuid PRIMARY KEY REFERENCES users ON DELETE CASCADE,
  name text NOT NULL,
  glyph text NOT NULL,
  color integer NOT NULL,
  background integer,
  tags text[] NOT NULL
);

CREATE TABLE article_comments (
  id uuid PRIMARY KEY DEFAULT gen_random_uuid(),
  article_id text NOT NULL,
  user_id uuid NOT NULL REFERENCES users ON DELETE CASCADE,
  body text NOT NULL,
  status text NOT NULL,
  -- The name that was read along with the comment; whatever she calls herself later is read anew.
  read_name text,
  -- No references: an answer belongs to who wrote it and stays hers when the comment above it goes.
  parent_id uuid,
  reply_to_id uuid,
  created_at timestamptz NOT NULL
);
CREATE INDEX ON article_comments (article_id, created_at);
-- A comment that is sent again, because the answer was lost, is there already.
CREATE UNIQUE INDEX ON article_comments (user_id, article_id, reply_to_id, md5(body))
  NULLS NOT DISTINCT;
