-- The pregnancies that a companion was told of, by the ids of their account contexts. Earlier releases
-- go on with knew_of_pregnancy.
ALTER TABLE partner_settings ADD COLUMN told_pregnancies uuid[] NOT NULL DEFAULT '{}';
CREATE TEMP TABLE latest AS
  SELECT DISTINCT ON (user_id) user_id, id FROM account_contexts
  WHERE mode = 'pregnancy' ORDER BY user_id, revision DESC;
-- He knows of a birth, too, also where the release that saw it didn't keep whether he was told.
CREATE TEMP TABLE born AS
  SELECT DISTINCT user_id FROM account_contexts WHERE pregnancy_exit ->> 'reason' = 'birth';
UPDATE partner_settings SET told_pregnancies = ARRAY[latest.id] FROM latest
  WHERE latest.user_id = partner_settings.user_id
    AND (knew_of_pregnancy OR 'pregnancy' = ANY(scopes) OR latest.user_id IN (SELECT user_id FROM born));
DROP TABLE latest, born;
