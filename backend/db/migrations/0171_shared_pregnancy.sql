-- Whether the companion knew of the pregnancy that ended last.
ALTER TABLE partner_settings ADD COLUMN knew_of_pregnancy boolean NOT NULL DEFAULT false;
