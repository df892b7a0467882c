/**
 * Her answers as the phone works with them: under a question's id and the field's position the
 * texts that she chose. An empty list is a skipped question, a missing key one that was never asked.
 */
export type ProfileAnswers = Record<string, string[]>;

const formerKeys = { 'cycle-length.0': 'cycle-lengths.0', 'period-length.0': 'cycle-lengths.1' };

/** Earlier versions kept both lengths under one question. */
export function withCurrentKeys(answers: ProfileAnswers): ProfileAnswers {
  const renamed = { ...answers };
  for (const [key, former] of Object.entries(formerKeys)) {
    const answer = renamed[key] ?? renamed[former];
    if (answer) renamed[key] = answer;
    delete renamed[former];
  }
  return renamed;
}

/** The id of the question that a key belongs to. */
export function questionOf(key: string): string {
  return key.slice(0, key.indexOf('.'));
}
