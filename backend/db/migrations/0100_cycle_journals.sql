-- One row a user: her journal, what her account says to it, and the snapshot made of both for a day.
CREATE TABLE cycle_journals (
  user_id uuid PRIMARY KEY REFERENCES users ON DELETE CASCADE,
  -- Grows with every change of the row; writers change only the state that they read.
  version integer NOT NULL,
  -- The journal's revision as clients know it. It never goes down, also over a deletion.
  revision integer NOT NULL,
  journal json NOT NULL,
  background json NOT NULL,
  -- Empty until the next read makes it anew.
  snapshot_day date,
  snapshot text
);
