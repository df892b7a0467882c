/**
 * Replaces a text of the native project, which may have been written before. One that no longer looks
 * as expected must not lose its protection in silence.
 */
exports.replaceOnce = (text, old, fresh) => {
  if (text.includes(fresh)) return text;
  if (text.split(old).length !== 2) throw new Error(`Not once in the native project: ${old}`);
  return text.replace(old, () => fresh);
};
