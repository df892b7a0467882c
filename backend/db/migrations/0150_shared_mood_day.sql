-- The day on which she chose the mood: it speaks for that day alone.
ALTER TABLE partner_settings ADD COLUMN wellbeing_day date;
