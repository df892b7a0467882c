-- Codes that nobody answered and wrong answers, by whom they count for. Time and right answers pay them off.
-- The time has no index: crowds change one row over and over, which is quick only without one.
CREATE TABLE code_debts (
  key text PRIMARY KEY,
  paid_at timestamptz NOT NULL
) WITH (fillfactor = 50);
