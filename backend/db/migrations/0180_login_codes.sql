-- In its place came sent_codes.
DROP TABLE login_codes;
