/*
 * Keeps the resolvers in a list, so that the test decides which answer comes first. The newer one
 * does, and callers from before the change get it too.
 */
import { expect, test } from 'vitest';
import { forgetReads, readOnce } from './reads';

test('one question has one answer at a time, and never falls back to what was true before a change', async () => {
  const answers: ((answer: string) => void)[] = [];
  const ask = () => readOnce('stars', () => new Promise<string>((resolve) => void answers.push(resolve)));
  const before = [ask(), ask()];
  expect(answers).toHaveLength(1);
  forgetReads();
  const after = ask();
  answers[1]?.('new');
  expect(await after).toBe('new');
  answers[0]?.('old');
  expect(await Promise.all(before)).toEqual(['new', 'new']);
  // The newer read has been answered and forgotten, so this asks anew.
  ask();
  expect(answers).toHaveLength(3);
});
