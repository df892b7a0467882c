-- Each network that asks for a number's code gets one of its own: nobody spends another's.
ALTER TABLE login_codes
  ADD COLUMN sender text NOT NULL DEFAULT '',
  DROP CONSTRAINT login_codes_pkey,
  ADD PRIMARY KEY (phone, sender);
CREATE INDEX ON login_codes (expires_at);

-- Codes that nobody answered and wrong answers, by whom they count for. Time and right answers pay them off.
-- The time has no index: crowds change one row over and over, which is quick only without one.
CREATE TABLE code_debts (
  key text PRIMARY KEY,
  paid_at timestamptz NOT NULL
) WITH (fillfactor = 50);
