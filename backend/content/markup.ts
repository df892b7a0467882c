type Dialect = { sign: RegExp; is: string };

const everywhere: Dialect[] = [
  { sign: /\*\*|__|`/, is: 'bold, italic and code are not known; write plain words.' },
  { sign: /^#(?!#{1,2} )/, is: 'a heading begins with "## ".' },
  { sign: /!\[/, is: 'a text holds no pictures.' },
];

/** What the reader in the app would show as it is typed; `articleText.ts` there reads the rest. */
const inArticles: Dialect[] = [
  ...everywhere,
  {
    sign: /^!!!(?! (فوری|مهم|نکته) \S)/,
    is: 'a box begins with "!!! فوری ", "!!! مهم " or "!!! نکته ".',
  },
  { sign: /^>/, is: 'a box begins with "!!! نکته ".' },
];
/** The help has a reader of its own, `helpBlocks.ts`. */
const inHelp: Dialect[] = [
  ...everywhere,
  { sign: /^!!!/, is: 'a tip begins with "> ".' },
  { sign: /^###/, is: 'a heading begins with "## ".' },
  { sign: /^\|/, is: 'there are no tables here.' },
];
const dialects = { articles: inArticles, help: inHelp };

/** What readers would see as stray signs, in a sentence that says what to write instead. */
export function markupFault(text: string, kind: keyof typeof dialects): string | undefined {
  for (const chunk of text.split(/\n\s*\n/)) {
    const lines = chunk
      .split('\n')
      .map((line) => line.trim())
      .filter(Boolean);
    for (const line of lines) {
      const unknown = dialects[kind].find(({ sign }) => sign.test(line));
      if (unknown) return `${unknown.is} See: ${line}`;
    }
    if (lines.length > 1 && lines.some((line) => line.startsWith('!!!')))
      return `a box is one line, with an empty line before and after. See: ${lines[0]}`;
  }
  return undefined;
}
