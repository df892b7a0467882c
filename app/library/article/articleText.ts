import { articleIdPattern } from 'domain/content';

export type ArticleSection = { title: string; body: string };

export type CalloutTone = 'urgent' | 'warning' | 'note';

export type ArticleBlock =
  | { kind: 'paragraph' | 'heading'; text: string }
  | { kind: 'bullets' | 'steps'; items: string[] }
  | { kind: 'table'; header: string[]; rows: string[][] }
  | { kind: 'callout'; tone: CalloutTone; label: string; text: string };

/** A piece of text; it may lead to a page on the web or to another article. */
export type ArticleSpan = { text: string; href?: string; articleId?: string };

const calloutKinds = [
  { marker: '!!! فوری ', label: 'فوری', tone: 'urgent' },
  { marker: '!!! مهم ', label: 'مهم', tone: 'warning' },
  { marker: '!!! نکته ', label: 'نکته', tone: 'note' },
] as const;

/** Cuts an article at its headings, the lines that begin with `## `. */
export function articleSections(body: string): ArticleSection[] {
  const pieces = body.split(/^## /m).filter((piece) => piece.trim());
  return pieces.map((piece, index) => {
    if (index === 0 && !body.startsWith('## ')) return { title: 'مقدمه', body: piece.trim() };
    const [title = '', ...lines] = piece.split('\n');
    return { title: title.trim(), body: lines.join('\n').trim() };
  });
}

/** Cuts a section at its blank lines. What follows no rule is a paragraph. */
export const articleBlocks = (body: string): ArticleBlock[] =>
  body.split(/\n\s*\n/).flatMap((chunk) => {
    const lines = chunk
      .split('\n')
      .map((line) => line.trim())
      .filter(Boolean);
    return lines.length > 0 ? blockOf(lines) : [];
  });

const step = /^\d+[.)]\s+/;

function blockOf(lines: string[]): ArticleBlock {
  const [first = '', ...others] = lines;
  const table = tableOf(lines);
  if (table) return table;
  if (lines.every((line) => line.startsWith('- ')))
    return { kind: 'bullets', items: lines.map((line) => line.slice(2).trim()) };
  if (lines.every((line) => step.test(line)))
    return { kind: 'steps', items: lines.map((line) => line.replace(step, '')) };
  if (others.length === 0) {
    if (first.startsWith('### ')) return { kind: 'heading', text: first.slice(4).trim() };
    const callout = calloutKinds.find(({ marker }) => first.startsWith(marker));
    if (callout) {
      const { marker, tone, label } = callout;
      return { kind: 'callout', tone, label, text: first.slice(marker.length).trim() };
    }
  }
  return { kind: 'paragraph', text: lines.join('\n') };
}

/** The line between a table's header and its rows: dashes, with or without colons and pipes. */
const divider = /^\|?[:\s]*-[|:\-\s]*$/;

const cells = (line: string) =>
  line
    .replace(/^\||\|$/g, '')
    .split('|')
    .map((cell) => cell.trim());

function tableOf([first = '', second = '', ...others]: string[]): ArticleBlock | undefined {
  if (!first.includes('|') || !divider.test(second)) return undefined;
  const rows = others.map(cells).filter((row) => row.some(Boolean));
  return rows.length > 0 ? { kind: 'table', header: cells(first), rows } : undefined;
}

/** Cuts a text at its links, `[label](target)`, in the place of which stands what `linkOf` gives. */
export function cutAtLinks<Part>(
  text: string,
  linkOf: (label: string, target: string) => Part,
): (Part | { text: string })[] {
  const parts: (Part | { text: string })[] = [];
  let end = 0;
  for (const { 0: link, 1: label = '', 2: target = '', index } of text.matchAll(
    /\[([^\]]+)\]\(([^)]+)\)/g,
  )) {
    parts.push({ text: text.slice(end, index) }, linkOf(label, target));
    end = index + link.length;
  }
  return [...parts, { text: text.slice(end) }];
}

export const articleInline = (text: string): ArticleSpan[] => cutAtLinks(text, linkSpan);

function linkSpan(text: string, target: string): ArticleSpan {
  if (target.startsWith('https://')) return { text, href: target };
  const articleId = target.replace(/^\.\//, '').replace(/\.md$/, '');
  return articleIdPattern.test(articleId) ? { text, articleId } : { text };
}
