import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const app = join(__dirname, '..');
const files = readdirSync(app, { recursive: true, encoding: 'utf8' });
/** A subject, or one of the rooms of what all share. */
const placeOf = (file: string) => file.match(/^(core\/)?\w+(?=\/)/)?.[0];

test('no two subjects import each other', () => {
  const imports = files
    .filter((file) => /\.tsx?$/.test(file))
    .flatMap((file) => {
      const named = readFileSync(join(app, file), 'utf8').matchAll(/'(@|\.\.?)(\/[^']+)'/g);
      return [...named].map(([, from, path]) => {
        const imported = from === '@' ? join(`.${path}`) : join(dirname(file), `${from}${path}`);
        return [placeOf(file), placeOf(imported)];
      });
    });
  const asText = new Set(imports.map((pair) => pair.join()));
  const mutual = imports.filter(([from, to]) => from !== to && asText.has(`${to},${from}`));
  expect(mutual).toEqual([]);
});
