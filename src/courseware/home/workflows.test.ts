import { expect, test } from 'vitest';
import { startLearner } from '@/app/testing';
import { homeActions } from './actions';

test('what home needs is asked for side by side, and what is next comes once, after all of it', async () => {
  const { dispatch, requests, actions, until } = startLearner();
  dispatch(homeActions.prepareUpNext());
  expect(requests).toHaveLength(3);
  await until('COMPLETE_UP_NEXT');
  const ends = actions.map(({ type }) => type).filter((type) => /_COMPLETED$|^COMPLETE/.test(type));
  expect(ends.filter((type) => type !== 'REQUEST_COMPLETED')).toEqual([
    expect.stringMatching(/^FETCH_/),
    expect.stringMatching(/^FETCH_/),
    'COMPLETE_UP_NEXT',
  ]);
});
