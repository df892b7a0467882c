-- What the account says to a cycle is read from the account itself, by the rules of the day.
ALTER TABLE cycle_journals DROP COLUMN background;
