import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

test('no two subjects import each other', () => {
  const app = join(__dirname, '..');
  const subjects = readdirSync(app, { withFileTypes: true }).filter((entry) => entry.isDirectory());
  const imports = subjects.flatMap(({ name: subject }) => {
    const files = readdirSync(join(app, subject), { recursive: true, encoding: 'utf8' });
    const sources = files.filter((file) => /\.tsx?$/.test(file));
    const text = sources.map((file) => readFileSync(join(app, subject, file), 'utf8')).join();
    const others = new Set([...text.matchAll(/'@\/(\w+)\//g)].map(([, other]) => other));
    return [...others].filter((other) => other !== subject).map((other) => [subject, other]);
  });
  const asText = new Set(imports.map((pair) => pair.join()));
  expect(imports.filter(([from, to]) => asText.has(`${to},${from}`))).toEqual([]);
});
