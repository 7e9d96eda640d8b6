/*
 * Runs the star bar, where a learner spends stars on spins and auction bids and claims what a spin
 * has won. The actions share the state that `barOf` holds for each learner: a spin adds a play, a
 * bid marks its auction as used, and a claim takes the win off a play. The `game` path returns
 * that state, so the app sees the effect of an action when it next asks.
 */
import { randomUUID } from 'node:crypto';
import type { GamePlay, Prize, PrizeWinner, StarBar } from '@/gamification/games/state';
import { isNumber, isText, readBody, withFields, withTexts } from '../body';
import { type Learner, perLearner } from '../learners';
import { coverPath } from '../media/covers';
import { paths } from '../paths';
import { refusal } from '../refusal';
import { spendStars } from '../stars';

const HOUR = 3_600_000;
/**
 * Negative hours give a time in the past, which `winner` uses: 3 days ago is -72 hours.
 */
const inHours = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString();

/**
 * The name serves as the prize id and, after "auction-", as the auction id. Names must differ
 * within a list, or a bid reaches the first of the two.
 */
const prize = (name: string, value: string, hours: number, bids: number, description?: string): Prize => ({
  prizeId: name,
  auctionId: `auction-${name}`,
  name,
  description,
  imageUrl: coverPath(name, 'badge'),
  value,
  end: inHours(hours),
  bids,
});

/**
 * The draw id joins name and days, as in "Canvas backpack-3", so one prize can be won on several
 * days.
 */
const winner = (firstName: string, name: string, days: number, value?: number, advice?: string): PrizeWinner => ({
  round: {
    drawId: `${name}-${days}`,
    firstName,
    created: inHours(-24 * days),
    advice,
    prize: { fields: { value: { value } } },
  },
  item: { id: name, name, imageUrl: coverPath(name, 'badge') },
});

/** The star bar as one learner finds it. Their auctions begin with the first visit. */
const barOf = perLearner(() => ({
  plays: [] as Required<GamePlay>[],
  bids: new Set<string>(),
  prizes: [
    prize('Cinema for two', '$30', 1.5, 12, 'Two seats, two drinks and a bucket of popcorn. Any film, any evening.'),
    prize('Noise-cancelling headphones', '$120', 30, 3, 'For the bus, the break room and everywhere else.'),
    prize('Coffee for a month', '$25.50', 126, 8),
    prize('Canvas backpack', '$60', 200, 0, 'Room for a lunch box, a rain jacket and a laptop.'),
  ],
  winners: [
    winner(
      'Aisha',
      'Canvas backpack',
      3,
      60,
      'Play the lesson again the next day. What you still know then, you keep.',
    ),
    winner('', 'Cinema for two', 8, 30),
    winner('Tomás', 'Coffee for a month', 12, 25.5, 'Read the reason under a wrong answer. It comes back in the quiz.'),
    winner('Ben', 'Desk plant', 20, undefined, 'Ask your shift to join. It is more fun with company.'),
  ],
}));

/**
 * The default game holds only for a learner whose `game` is undefined.
 */
const starBarOf = ({ game = 'SPIN-TO-WIN' }: Learner): StarBar => ({
  id: 'star-bar',
  active: true,
  description: '',
  gameType: '',
  gameId: game,
  image: '',
  isDefault: true,
  name: 'Star Bar',
});

export const routes = paths(({ get, post }) => {
  get('game', (c) => {
    const { plays, prizes, winners } = barOf(c.get('learner'));
    return {
      lottery: { enableSpinToWin: true, gameType: '', starBar: starBarOf(c.get('learner')) },
      plays,
      prizes,
      winners,
    };
  });

  /** Luck that can be tried: the first play wins, and every third after it. */
  post('api/lottery/spin-to-win', (c) => {
    const learner = c.get('learner');
    const { plays } = barOf(learner);
    // Paid before the play is added, so that a payment that throws leaves no play behind.
    spendStars(learner, 1);
    // `plays.length` counts the earlier plays, so this must come before the push. Lengths 0, 3 and
    // 6 win, which are the first, fourth and seventh spins.
    const play = { id: randomUUID(), created: new Date().toISOString(), win: plays.length % 3 === 0 };
    plays.push(play);
    return play;
  });

  post('api/lottery/auction-bid', async (c) => {
    const learner = c.get('learner');
    const { bids, prizes } = barOf(learner);
    const isBid = withFields({ prizeId: isText, auctionId: isText, numberOfStars: isNumber });
    const { auctionId, numberOfStars } = await readBody(c, isBid);
    const wanted = prizes.find((candidate) => candidate.auctionId === auctionId);
    // An auction without an end stays open: an empty text parses to NaN, which is not less than
    // now. The one for "Cinema for two" closes 90 minutes after the bar was made.
    if (!wanted || Date.parse(wanted.end ?? '') < Date.now())
      throw refusal(404, 'NotFound', 'There is no such auction.');
    // Refuses 0, -1 and 2.5 before any stars are spent.
    if (!Number.isInteger(numberOfStars) || numberOfStars < 1) throw refusal(400, 'NotSpecified', 'That is no bid.');
    // A learner has one bid for each auction and cannot raise it later.
    if (bids.has(auctionId)) throw refusal(409, 'NotSpecified', 'user-has-already-bid');
    // The bid is recorded after the payment. If the payment throws, the auction stays open to this
    // learner.
    spendStars(learner, numberOfStars);
    bids.add(auctionId);
    // Changes the prize held in the bar, so a first bid on "Cinema for two" turns its 12 into 13.
    wanted.bids = (wanted.bids ?? 0) + 1;
    return { auctionId, numberOfStarsBid: numberOfStars };
  });

  /** The oldest prize that was won goes first. */
  post('api/lottery/claim-prize', async (c) => {
    // Only the form of the body matters: the details are not kept.
    await readBody(c, withTexts('email', 'firstName', 'lastName', 'advice'));
    const won = barOf(c.get('learner')).plays.find(({ win }) => win);
    if (!won) throw refusal(404, 'NotFound', 'There is no prize to claim.');
    // The play stays in the list without its win. Removing it would shorten `plays` and shift
    // which spins win, and the cleared flag lets the next claim find the next win.
    won.win = false;
    return { roundId: won.id };
  });
});
