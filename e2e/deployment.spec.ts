/*
 * Turns the sample nginx configuration into one that runs locally, starts nginx with it and plays
 * a package lesson on the built app. `configure` makes the text; the test saves it, waits until
 * the server answers, checks a redirect and a few addresses, then signs in and plays. The ports
 * hang together: with the back end at 5000, the app is at 5004, the player at 5005 and plain HTTP
 * at 5006.
 */
import { spawn } from 'node:child_process';
import { readFile, writeFile } from 'node:fs/promises';
import { resolve } from 'node:path';
import { enter, expect, test } from './fixtures';
import { playerOf } from './lessons';

const { WEB_SERVER } = process.env;

/** The sample configuration with the names, places and ports of this machine. */
async function configure(folder: string, port: number): Promise<string> {
  // The pairs are applied in this order, and a string pattern replaces just its first match. So
  // the first `listen 443 ssl;` pair gives one server the app's port, and the second pair finds
  // the one that is left.
  const places = [
    ['listen 80;', `listen ${port + 2};`],
    ['listen 443 ssl;', `listen ${port};`],
    ['listen 443 ssl;', `listen ${port + 1};`],
    // There are no certificates on this machine.
    [/ssl_certificate.*;/g, ''],
    ['/srv/app', resolve('dist/app')],
    ['/srv/pellum', resolve('dist/pellum')],
    ['https://learn.example', `http://localhost:${port}`],
  ] as const;
  const sample = await readFile('tools/nginx.conf', 'utf8');
  const temporary = ['client_body', 'proxy', 'fastcgi', 'uwsgi', 'scgi'];
  // Without a daemon or a master, nginx stays the very process that was spawned, so
  // `server.kill()` ends it.
  return `
    daemon off;
    master_process off;
    pid ${folder}/pid;
    events {}
    http {
      access_log off;
      types { text/html html; text/css css; text/javascript js; application/json json; text/xml xml; }
      ${temporary.map((name) => `${name}_temp_path ${folder}/${name};`).join(' ')}
      ${places.reduce((text, [from, to]) => text.replace(from, to), sample)}
    }`;
}

test('a learner plays a package of a build that is served as the sample says', async ({ page, backend, learner }) => {
  test.skip(!WEB_SERVER, 'nginx is not installed');
  const services = Number(new URL(backend.address).port);
  const port = services + 4;
  const [app, player] = [`http://localhost:${port}`, `http://localhost:${port + 1}`];
  const file = test.info().outputPath('nginx.conf');
  await writeFile(file, await configure(test.info().outputDir, port));
  const server = spawn(WEB_SERVER ?? '', ['-e', 'stderr', '-c', file], { stdio: 'inherit' });
  try {
    // A refused connection gives undefined instead of an error, so polling goes on until nginx
    // listens.
    const statusOf = async (address: string) => (await fetch(app + address).catch(() => undefined))?.status;
    await expect.poll(() => statusOf('/')).toBe(200);
    // If fetch followed the redirect, its `location` could not be read.
    const plain = await fetch(`http://localhost:${port + 2}/login?lang=de`, { redirect: 'manual' });
    expect(plain.headers.get('location')).toBe('https://localhost/login?lang=de');
    const found = ['/course/some.course', '/assets/gone.js', '/locales/gone.json'].map(statusOf);
    expect(await Promise.all(found)).toEqual([200, 404, 404]);

    // The deployment's own settings
    const settings = await readFile('dist/app/settings.js', 'utf8');
    const own = `Object.assign(__ENV__, { PELLUM: '${player}', PELLUM_PLAYER: '/player.html' })`;
    // On an app at 5004 the replaced expression would give 5005, which is the player here, so the
    // back end's port goes in. `own` runs last and wins over the built values.
    const body = `${settings.replace('Number(location.port) + 1', String(services))}\n${own}`;
    await page.route(`${app}/settings.js`, (route) => route.fulfill({ contentType: 'text/javascript', body }));

    await page.goto(`${app}/lesson/package`);
    await enter(page, learner.username, learner.password);
    await page.getByTestId('start-lesson').click();
    await playerOf(page).getByRole('button', { name: "let's go" }).click();
    const content = playerOf(page).frameLocator('.slide.active iframe');
    for (const hour of [2, 3]) {
      await content.getByRole('button', { name: 'Next hour' }).click();
      await expect(content.getByText(`this is hour ${hour}`)).toBeVisible();
    }
    // The package reports only as it closes.
    await playerOf(page).locator('.exit-btn').click();
    await expect
      .poll(() => backend.records(learner.username))
      .toContainEqual(expect.objectContaining({ isScormAttempt: true, score: 0.5 }));
  } finally {
    server.kill();
  }
});
