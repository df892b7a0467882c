import { journey } from './support/journey';

journey('a page from before a release takes up the new code by itself', async (road) => {
  const { page, tap, open } = await road.phone();
  // Its own start is still there, the rest of it is not.
  await page.route('/', async (route) => {
    const reply = await route.fetch();
    await route.fulfill({
      response: reply,
      body: (await reply.text()).replace('/entry-', '/old-'),
    });
  });
  await page.route('**/old-*', async (route) => {
    await route.continue({ url: route.request().url().replace('/old-', '/entry-') });
    await page.unroute('/');
  });
  await page.route('**/laterScreens-*', async (route) => {
    const isOld = await page.locator('script[src*="/old-"]').count();
    await (isOld ? route.fulfill({ status: 404 }) : route.continue());
  });

  await open('/');
  await tap('بزن بریم');
  await page.waitForURL(/login/);
});

journey(
  'a page whose script is another release’s tries again, and says so when none comes',
  async (road) => {
    const { page, control, sees, open } = await road.phone();
    const isGone = { status: 404 };
    await page.route('**/entry-*', (route) => route.fulfill(isGone), { times: 2 });
    await open('/');
    await control('بزن بریم').waitFor();
    await page.route('**/entry-*', (route) => route.fulfill(isGone));
    await open('/');
    await sees(/^کلوا کامل باز نشد/);
  },
);
