import assert from 'node:assert/strict';
import { journey } from './support/journey';

journey(
  'on a computer the app is as wide as a phone, and back and reload still work',
  async (road) => {
    const { page } = await road.phone({ viewport: { width: 1280, height: 800 }, isMobile: false });
    const app = page.frameLocator('iframe').first();
    await page.goto('/login');
    await app.getByLabel('شماره موبایل').waitFor();
    assert.equal(await app.locator(':root').evaluate((root) => root.clientWidth), 430);
    await app.getByLabel(/^باز کردن شرایط/).click();
    await page.waitForURL(/legal/);
    await page.reload();
    await app.getByRole('heading', { name: 'شرایط استفاده' }).waitFor();
    await page.goBack();
    await page.waitForURL(/login/);
    await app.getByLabel('شماره موبایل').waitFor();
  },
);
