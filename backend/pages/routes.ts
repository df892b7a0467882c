import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import type { FastifyPluginAsync } from 'fastify';

const titles = {
  terms: 'شرایط استفاده',
  privacy: 'سیاست حریم خصوصی',
  contact: 'تماس با کلوا',
};
type PageName = keyof typeof titles;
const names = Object.keys(titles) as PageName[];

const fonts = { regular: '400Regular', bold: '700Bold' };

/** Nothing runs on these pages, they load nothing but their font, and only the app frames them. */
const policy = (appOrigin: string) =>
  `default-src 'none'; style-src 'unsafe-inline'; font-src 'self'; frame-ancestors 'self' ${appOrigin}; base-uri 'none'`;

type PageOptions = {
  contactEmail: string | undefined;
  /** Where the app's page comes from when it is not served from here. */
  appOrigin: string | undefined;
};

const read = (file: string) => readFile(new URL(file, import.meta.url), 'utf8');

/** The documents that the app and the stores link to, for people with or without the app. */
export const pageRoutes: FastifyPluginAsync<PageOptions> = async (
  server,
  { contactEmail, appOrigin = '' },
) => {
  const style = await read('style.css');
  const email = contactEmail
    ? `<p>یا برایمان بنویس: <a href="mailto:${contactEmail}" dir="ltr">${contactEmail}</a></p>`
    : '';

  for (const name of names) {
    const text = (await read(`${name}.html`)).replace('<!-- email -->', email);
    const page = {
      whole: document(name, style, `${head(name)}<main>${text}</main>${foot(name)}`),
      // The app's reader has a title bar of its own, and opens other pages outside.
      inApp: document(name, style, `<main>${text}</main>`),
    };
    server.get<{ Querystring: { view?: string } }>(`/about/${name}`, (request, reply) => {
      reply.type('text/html; charset=utf-8').header('content-security-policy', policy(appOrigin));
      reply.header('cache-control', 'no-cache');
      return reply.send(request.query.view === 'app' ? page.inApp : page.whole);
    });
  }

  const { resolve } = createRequire(import.meta.url);
  for (const [weight, file] of Object.entries(fonts)) {
    const font = await readFile(
      resolve(`@expo-google-fonts/vazirmatn/${file}/Vazirmatn_${file}.ttf`),
    );
    server.get(`/fonts/${weight}.ttf`, (_request, reply) =>
      reply.type('font/ttf').header('cache-control', 'max-age=2592000').send(font),
    );
  }
};

const document = (name: PageName, style: string, body: string) => `<!doctype html>
<html lang="fa" dir="rtl">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${titles[name]} · کلوا</title>
<style>${style}</style>
</head>
<body>${body}</body>
</html>
`;

const head = (name: PageName) => `<header><a href="/">کلوا</a><h1>${titles[name]}</h1></header>`;

const foot = (current: PageName) =>
  `<footer>${names
    .filter((name) => name !== current)
    .map((name) => `<a href="/about/${name}">${titles[name]}</a>`)
    .join('')}</footer>`;
