import { helpIdPattern } from 'domain/help';
import { cutAtLinks } from '@/library/article/articleText';

/** A piece of running text; with an id it leads to another help article. */
export type HelpPart = { text: string; helpId?: string };

export type HelpBlock =
  | { kind: 'heading'; text: string }
  | { kind: 'paragraph' | 'tip'; parts: HelpPart[] }
  | { kind: 'steps' | 'bullets'; items: HelpPart[][] };

const HELP = 'help:';

/** Only links to help articles lead anywhere; of any other, the words remain. */
function linkPart(text: string, target: string): HelpPart {
  const helpId = target.slice(HELP.length);
  return target.startsWith(HELP) && helpIdPattern.test(helpId) ? { text, helpId } : { text };
}

export const helpInline = (line: string): HelpPart[] =>
  cutAtLinks(line, linkPart).filter(({ text }) => text !== '');

const itemMarks = { steps: /^[0-9]+[.)]\s+/, bullets: /^[-•]\s+/ };

function addLine(blocks: HelpBlock[], line: string) {
  const last = blocks.at(-1);
  const list = (['steps', 'bullets'] as const).find((kind) => itemMarks[kind].test(line));
  if (list) {
    const item = helpInline(line.replace(itemMarks[list], ''));
    if (last?.kind === list) last.items.push(item);
    else blocks.push({ kind: list, items: [item] });
  } else if (line.startsWith('## ')) {
    blocks.push({ kind: 'heading', text: line.slice(3).trim() });
  } else if (line.startsWith('> ')) {
    blocks.push({ kind: 'tip', parts: helpInline(line.slice(2)) });
  } else if (line && last?.kind === 'paragraph' && last.parts.length > 0) {
    last.parts.push({ text: ' ' }, ...helpInline(line));
  } else {
    // An empty line leaves an empty paragraph, which keeps its neighbours apart.
    blocks.push({ kind: 'paragraph', parts: helpInline(line) });
  }
}

/** Reads the light markup of help articles, line by line. */
export function helpBlocks(body: string): HelpBlock[] {
  const blocks: HelpBlock[] = [];
  for (const line of body.split(/\r?\n/)) addLine(blocks, line.trim());
  return blocks.filter((block) => block.kind !== 'paragraph' || block.parts.length > 0);
}
