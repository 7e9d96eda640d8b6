import { execFile } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { expect, test } from 'vitest';
import { features } from './features';

/** Each stands on those before it. */
const floors = ['core', 'design', 'session', 'courseware', 'playback'];
const rooms = [...floors, 'gamification', 'messaging', 'social'];

/** Routes may be known by name, whoever they belong to. */
const addresses = Object.assign({}, ...features.map((feature) => feature.addresses));

/** What the compiler says of a room and those below it when nothing else is there. */
async function compile(room: string): Promise<string[]> {
  const folder = `node_modules/.cache/rooms/${room}`;
  const root = '../../../..';
  const settings = {
    extends: `${root}/tsconfig.json`,
    files: ['addresses.d.ts'],
    include: [...floors.slice(0, rooms.indexOf(room)), room].map((name) => `${root}/src/${name}`),
    exclude: ['*.test.*', 'testing*', 'vite.config.ts'].map((name) => `${root}/**/${name}`),
  };
  mkdirSync(folder, { recursive: true });
  writeFileSync(`${folder}/tsconfig.json`, JSON.stringify(settings));
  writeFileSync(
    `${folder}/addresses.d.ts`,
    `export {};\ndeclare module '@/core/router/routes' {\n  interface Addresses ${JSON.stringify(addresses)}\n}\n`,
  );
  const tsc = promisify(execFile)('node_modules/.bin/tsc', ['-p', folder], { maxBuffer: 1e8 });
  const { stdout } = await tsc.catch((failure: { stdout: string }) => failure);
  return stdout.split('\n').filter(Boolean);
}

// Every feature adds its slices to one type, so in the whole app the compiler lets each room read them all.
test.each(rooms)('%s reads no state that belongs to a higher room or to one beside it', async (room) => {
  expect(await compile(room)).toEqual([]);
});
