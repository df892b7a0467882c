-- Every process hears at once that a session is over, whatever ended it.
CREATE FUNCTION tell_session_end() RETURNS trigger LANGUAGE plpgsql AS $$
BEGIN
  PERFORM pg_notify('session_ends', OLD.id::text);
  RETURN NULL;
END $$;
CREATE TRIGGER session_end AFTER DELETE ON sessions
  FOR EACH ROW EXECUTE FUNCTION tell_session_end();
