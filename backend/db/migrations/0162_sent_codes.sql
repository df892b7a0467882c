-- Each network that asks for a number's code gets one of its own: nobody spends another's.
-- In place of login_codes, which back ends of the release before go on using until they end.
CREATE TABLE sent_codes (
  phone text,
  sender text,
  id uuid NOT NULL,
  -- Not behind a hash, where four digits would be found at once: the same ones may be sent again.
  code text NOT NULL,
  tries integer NOT NULL DEFAULT 0,
  -- Messages and wrong answers since her last sign-in, which the next one pays for.
  owed integer NOT NULL DEFAULT 1,
  resend_at timestamptz NOT NULL,
  expires_at timestamptz NOT NULL,
  PRIMARY KEY (phone, sender)
);
CREATE INDEX ON sent_codes (expires_at);
