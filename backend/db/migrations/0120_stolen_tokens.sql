-- All refresh tokens of a session begin alike, so that one that was used before is known when it comes again.
ALTER TABLE sessions
  ADD COLUMN family_hash bytea UNIQUE,
  -- The run of the app that renewed it last.
  ADD COLUMN renewed_by text;

-- Two pairs with one parent: a reply got lost, or somebody else holds a copy of the token.
ALTER TABLE token_pairs ADD COLUMN parent_id bigint;
