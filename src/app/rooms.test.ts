import { execFile } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { expect, test } from 'vitest';

const rooms = ['core', 'design', 'session', 'courseware', 'playback'];

/** What the compiler says of a room and those below it when nothing else is there. */
async function compile(room: string): Promise<string> {
  const known = rooms.slice(0, rooms.indexOf(room) + 1).map((name) => `../../src/${name}`);
  const project = `node_modules/.cache/${room}.json`;
  const settings = {
    extends: '../../tsconfig.json',
    include: known,
    exclude: ['../../**/*.test.*', '../../**/testing*'],
  };
  mkdirSync('node_modules/.cache', { recursive: true });
  writeFileSync(project, JSON.stringify(settings));
  const tsc = promisify(execFile)('node_modules/.bin/tsc', ['-p', project], { maxBuffer: 1e8 });
  return tsc.then(
    ({ stdout }) => stdout,
    ({ stdout }) => stdout,
  );
}

// Every feature adds its slices to one type, so the compiler alone lets each room read them all. Routes may be known by name.
test.each(rooms)('%s reads no state that belongs to a higher room', async (room) => {
  const complaints = (await compile(room)).split('\n').filter((line) => line.includes('RootState'));
  expect(complaints).toEqual([]);
});
