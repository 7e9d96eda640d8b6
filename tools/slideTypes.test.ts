/*
 * Works out the derived files anew and compares each with the disk, where a missing one fails too.
 */
import { existsSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { derivedFiles } from './slideTypes';

test('lists and texts say what the records of slide types do (npm run fix)', async () => {
  for (const [file, content] of await derivedFiles())
    expect(existsSync(file) && readFileSync(file, 'utf8')).toBe(content);
});
