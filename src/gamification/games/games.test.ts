// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { __store } from '@/core/store/createAppStore';
import { userActions } from '@/session/user/actions';
import { gameActions } from './actions';
import { lotteryApi } from './lotteryApi';
import { getNotification, getPriceLabel, getWinnerPriceLabel, hyphenate } from './prizeFormat';
import { gameReducer } from './reducer';
import { gameSelectors, getUpcomingPrizes } from './selectors';
import { type GameData, initialGameState, type Lottery, type Prize } from './state';

/**
 * The time is the id as well, so the expected order can be read from the ids alone.
 */
const play = (time: string) => ({ id: time, created: `2026-12-01T${time}:00Z` });
/**
 * Negative hours give an end in the past: -24 is an auction that closed a day ago.
 */
const inHours = (hours: number): Prize => ({
  prizeId: String(hours),
  name: 'Cup',
  imageUrl: '',
  end: new Date(Date.now() + hours * 3_600_000).toISOString(),
});
const stateAfter = (reply: Partial<GameData>) =>
  gameReducer(initialGameState, gameActions.fetchGameDataSuccess({}, reply));

test('plays stand in the order of their times, and a claimed one goes', () => {
  // The reply is out of order on purpose: the reducer sorts by the parsed `created`, oldest first.
  const state = stateAfter({ plays: [play('10:05'), play('09:00'), play('09:30')] });
  expect(state.plays.map(({ id }) => id)).toEqual(['09:00', '09:30', '10:05']);
  const later = gameReducer(state, gameActions.removeClaimedPrize({ roundId: '09:30' }));
  expect(later.plays.map(({ id }) => id)).toEqual(['09:00', '10:05']);
});

test('a reply without a star bar, or without lists, keeps what is known and breaks nothing', () => {
  const { starBar } = initialGameState.lottery;
  // The reply's lottery is spread over the known one, so an absent `starBar` leaves the initial
  // bar in place. Both the null prizes and the absent winners must end as empty lists.
  const state = stateAfter({ lottery: { enableSpinToWin: true } as Lottery, prizes: null as never });
  expect(state).toMatchObject({ lottery: { enableSpinToWin: true, starBar }, prizes: [], winners: [] });
});

test('a winner whose prize is gone leaves the others', () => {
  const winner = {
    round: { drawId: '1', firstName: 'Ada', created: '' },
    item: { id: '1', name: 'Cup', imageUrl: '' },
  };
  // The reducer drops an entry without an item, because the winners' cards read `item.name` and
  // `item.imageUrl` unchecked.
  const gone = { ...winner, item: null as never };
  expect(stateAfter({ winners: [gone, winner] }).winners).toEqual([winner]);
});

test.each([
  ['AUCTION', ['1', '2']],
  ['SPIN-TO-WIN', ['-24', '2', '1']],
])('the upcoming prizes of %s are %j', (gameId, expected) => {
  const lottery = { ...initialGameState.lottery, starBar: { ...initialGameState.lottery.starBar, gameId } };
  // An auction loses -24, which has closed, and puts 1 before 2 as the next to close. Any other
  // game keeps all three as they came.
  const game = stateAfter({ lottery, prizes: [-24, 2, 1].map(inHours) });
  expect(getUpcomingPrizes({ game }).map(({ prizeId }) => prizeId)).toEqual(expected);
});

test.each([
  ['the first prize that has not ended by then, in their own order', 0, '2'],
  ['the last one once all have', 5, '1'],
])('a reminder names %s', (_, hours, name) => {
  // For a reminder now, -24 is skipped and 2 is taken, although 1 ends sooner: the search follows
  // the list. Five hours ahead all have ended, so the last in the list, 1, is named.
  const prizes = [-24, 2, 1].map((end) => ({ ...inHours(end), name: String(end) }));
  // getNotification reads the shared `__store`, not an argument. The replaced getState outlives
  // this test, so a later test that reads the store has to set its own.
  Object.assign(__store, { getState: () => ({ game: { prizes } }) });
  expect(getNotification({ nextTime: new Date(Date.now() + hours * 3_600_000) })?.text).toBe(
    `The next prize is ${name}`,
  );
});

test('only who may win prizes asks for the game, and has it though one sync follows another', async () => {
  const ada = startLearner();
  // There is no wait between the two syncs, so the second must not cost the learner the data that
  // the first one asked for.
  for (const _ of ['at the start', 'by the link']) ada.dispatch(userActions.syncUserSuccess(ada.getState().user));
  await ada.until('FETCH_GAME_DATA_SUCCESS');
  expect(ada.getState().game.prizes).toHaveLength(4);
  const noa = startLearner('noa@example.com');
  // Even when the fetch is dispatched outright, no request may leave for a learner who can't win
  // prizes.
  noa.dispatch(gameActions.fetchGameData());
  expect(noa.requests).not.toContain('/api/game');
});

test.each([
  ['Voucher $25.50', '<sup>$</sup>25<sup>.50</sup>'],
  ['Voucher NT$1,200', '<sup>NT$</sup>1,200'],
  ['Lunch €12,50', '<sup>€</sup>12<sup>.50</sup>'],
  ['Lunch 12 €', '12 <sup>€</sup>'],
  ['EUR 30', '<sup>EUR</sup> 30'],
  ['30.– CHF', '30 <sup>CHF</sup>'],
  ['Voucher 1 200 zł', '1,200 <sup>zł</sup>'],
  ['Rs.1,00,000', '<sup>Rs.</sup>100,000'],
  ['Dhs 30', '<sup>Dhs</sup> 30'],
  ['30 <points>', '30 <sup>&lt;points&gt;</sup>'],
  ['Lunch 12', '<sup>£</sup>12'],
  [25.5, '<sup>£</sup>25<sup>.50</sup>'],
  ['A day off', undefined],
  ['Lunch for 2 people', undefined],
  ['', undefined],
  [undefined, undefined],
])('among prizes in pounds, the price of %j is %s', (value, price) => {
  // Only "Cinema £8" has a currency that the strict patterns know, so "Lunch 12" borrows its
  // pound. "2 nights" would pass the looser patterns as an amount in "nights", which is why the
  // other prizes are not read with those.
  const prizes = [{ value: 'A day off' }, { value: '2 nights' }, { value: 'Cinema £8' }];
  Object.assign(__store, { getState: () => ({ game: { prizes } }) });
  // One or two digits after the last comma or dot are cents, three belong to the whole number:
  // "12,50" is 12.50 and "1,200" is 1200. In "Lunch for 2 people" the amount doesn't stand at the
  // end, so it reads as 0 and gets no label.
  expect(getPriceLabel({ value })).toBe(price);
});

test('prizes that name no currency show that of the learner’s language', () => {
  Object.assign(__store, { getState: () => ({ game: { prizes: [] } }) });
  // The prize's own currency comes first, then that of the other prizes, and only then the
  // language's, on the side where that language writes it.
  expect(getPriceLabel({ value: '30' })).toBe('<sup>$</sup>30');
});

test('a winner’s prize may be worth nothing', () => {
  const round = { drawId: '1', firstName: '', created: '' };
  // A prize without `fields` and one with an empty value both read as 0, and so have no label.
  const labels = [{}, { fields: { value: { value: '' } } }, { fields: { value: { value: 'EUR 30' } } }].map((prize) =>
    getWinnerPriceLabel({ ...round, prize }),
  );
  expect(labels).toEqual([undefined, undefined, '<sup>EUR</sup> 30']);
});

test('long words may break between syllables', () => {
  // "lesson" parts between two consonants that have vowels around them. "Nothing" stays whole, as
  // its "t" may not be parted from the "h", and "this" is shorter than six letters.
  expect(hyphenate('Nothing in this lesson, everything tomorrow', 6).replaceAll('\u00AD', '-')).toBe(
    'Nothing in this les-son, everything tomor-row',
  );
});

/**
 * The id is also the day, so "1" was won before "2". With `win` false the round stands for a prize
 * that is already claimed.
 */
const won = (id: string, win = true) => ({ id, created: `2026-12-0${id}T09:00:00Z`, win });

// In the last case two prizes are known, so the plays are asked for before the claim: "1" turns
// out to be claimed, and "2" is the one looked for afterwards. As "2" is still open, the failure
// is real.
test.each([
  ['whose reply was lost', [won('1')], [won('1', false)], true],
  ['of a prize that has expired', [won('1')], [], false],
  ['after one elsewhere', [won('1'), won('2')], [won('1', false), won('2')], false],
])('a claim that fails %s', async (_, known, plays, isClaimed) => {
  const ada = startLearner();
  // claimPrize works on the shared `__store`, so that takes over this learner's state and
  // dispatch.
  Object.assign(__store, ada);
  ada.dispatch(gameActions.fetchGameDataSuccess({}, { plays: known }));
  // Only the claim gets an error; other requests, such as that for the plays, are answered with
  // the table's `plays`.
  vi.stubGlobal('fetch', async (url: string) =>
    url.endsWith('claim-prize') ? new Response('{}', { status: 500 }) : Response.json({ plays }),
  );
  const answer = vi.fn();
  await lotteryApi.claimPrize({ email: '', firstName: '', lastName: '', advice: '' }, answer);
  // Comparing the whole list of calls also proves that the callback runs exactly once, with either
  // a reply or an error.
  expect(answer.mock.calls).toEqual([isClaimed ? [undefined, { roundId: '1' }] : [expect.anything()]]);
});

test('who has no player id in the lottery sees the star bar all the same, and can’t play', () => {
  const { getState } = startLearner();
  const state = getState();
  const { ks } = state.user;
  // The game has to be switched on twice, here in the lottery and below in the user's `ks`.
  const lottery = { ...state.game.lottery, enableSpinToWin: true };
  const user = {
    ...state.user,
    roles: ['prizing-user'],
    ks: {
      ...ks,
      enableStars: true,
      enableStarBar: true,
      enableSpinToWin: true,
      lottery: { ...ks.lottery, playerId: '' },
    },
  };
  // The player id is all that isGameOffered asks for beyond isGameOn, so leaving it empty parts
  // the two answers.
  const asked = { ...state, user, game: { ...state.game, lottery } };
  expect(gameSelectors.isGameOn(asked)).toBe(true);
  expect([gameSelectors.isGameOffered(asked), gameSelectors.canPlay(asked)]).toEqual([false, false]);
});
