/*
 * Holds the modules for browsers to what their namesakes for phones export. The folder is searched
 * for pairs, both files are parsed, and the names of the two are compared. Neither module is run,
 * so it does not matter here what either would import.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import ts from 'typescript';

const isExported = (node: ts.Node) =>
  ts.canHaveModifiers(node) &&
  ts.getModifiers(node)?.some(({ kind }) => kind === ts.SyntaxKind.ExportKeyword);

const namesIn = (name: ts.BindingName): string[] =>
  ts.isIdentifier(name)
    ? [name.text]
    : name.elements.flatMap((part) => (ts.isBindingElement(part) ? namesIn(part.name) : []));

/**
 * An extension is tried first as `.ts`, then as `.tsx`. A path that fits neither is kept as it was
 * given.
 */
const fileOf = (module: string) => [`${module}.ts`, `${module}.tsx`].find(existsSync) ?? module;

/** What a module offers beside its types. */
function exportsOf(file: string): string[] {
  const source = ts.createSourceFile(file, readFileSync(file, 'utf8'), ts.ScriptTarget.Latest);
  return source.statements.flatMap((statement) => {
    if (ts.isExportDeclaration(statement) && !statement.isTypeOnly) {
      const { exportClause: named, moduleSpecifier: from } = statement;
      // A star names nothing itself, so the names come from the module behind it, found from the
      // folder of this file.
      if (!named && from && ts.isStringLiteral(from))
        return exportsOf(fileOf(join(file, '..', from.text)));
      if (named && ts.isNamedExports(named))
        return named.elements.flatMap(({ isTypeOnly, name }) => (isTypeOnly ? [] : [name.text]));
    }
    if (!isExported(statement)) return [];
    if (ts.isVariableStatement(statement))
      return statement.declarationList.declarations.flatMap(({ name }) => namesIn(name));
    return ts.isFunctionDeclaration(statement) && statement.name ? [statement.name.text] : [];
  });
}

const twins = readdirSync(__dirname).flatMap((web) => {
  // `steadyClock.web.ts` becomes `steadyClock.ts`. A name without `.web.` stays the same and is
  // passed over.
  const phone = web.replace('.web.', '.');
  return web !== phone && existsSync(join(__dirname, phone)) ? [[phone, web]] : [];
});

// The types know the phone's twin alone: what a browser's lacks would be undefined there.
test.each(twins)('%s offers in browsers what it offers on phones', (phone, web) => {
  const offered = exportsOf(join(__dirname, web));
  // The comparison goes one way: further names in the browser's file do no harm.
  const missing = exportsOf(join(__dirname, phone)).filter((name) => !offered.includes(name));
  expect(missing).toEqual([]);
});
