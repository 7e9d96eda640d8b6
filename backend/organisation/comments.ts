/*
 * Makes the comments that colleagues have left on the sample slides, listed by slide id. `said`
 * turns pairs of text and likes into comments, with authors taken in turn from `colleagues`. The
 * times are worked out once, when the module loads, so they age while the back end runs.
 */
import type { SocialLearningApiComment } from '@/social/slideComments/socialLearningApi';

/**
 * The first name alone makes the id: 'Grace Mensah' becomes 'colleague-grace'. Two people with the
 * same first name would share their id and their likes.
 */
const person = (name: string) => {
  const key = name.split(' ')[0]?.toLowerCase() ?? '';
  return { id: `colleague-${key}`, name, email: `${key}@example.com` };
};

/**
 * Likes come from the start of this list, so 2 likes are those of Grace and Tom, and a number
 * above 5 still gives 5. The sixth comment is by Grace again.
 */
const colleagues = ['Grace Mensah', 'Tom Ferreira', 'Yuki Tanaka', 'Noor Haddad', 'Jonas Weber'].map(person);

/**
 * The gaps grow with the square of the position: the first three comments are 40, 90 and 240
 * minutes old, which keeps the newest in front.
 */
const minute = 60_000;

/** Newest first, by people in turn: the text and how many like it. */
const said = (slideId: string, ...texts: [text: string, likes: number][]): SocialLearningApiComment[] =>
  texts.map(([text, likes], i) => ({
    commentId: `${slideId}-said-${i + 1}`,
    text,
    user: colleagues[i % colleagues.length] as (typeof colleagues)[0],
    likes: colleagues.slice(0, likes).map(({ id }) => ({ userId: id })),
    flags: [],
    created: new Date(Date.now() - (40 + i * i * 50) * minute).toISOString(),
  }));

/**
 * Used in turn for the 25 comments of 'kind-questions-3', which count down because the newest
 * stands first: the first is number 25, the last number 1, and both ask where it will stand.
 */
const questions = [
  'Where will it stand?',
  'What did you like about the old one?',
  'How often will you use it?',
  'Who else has to like it?',
  'What should it not do?',
  'When do you need it?',
];

/** By slide. */
export const sampleComments: Record<string, SocialLearningApiComment[]> = {
  'greeting-1': said(
    'greeting-1',
    ['Ten seconds are longer than you think.', 4],
    ['I count them while I put the box down 😄', 2],
    ['A nod works when my hands are full.', 0],
  ),
  'greeting-2': said(
    'greeting-2',
    ['Hello first. The shelf does not mind waiting.', 5],
    ['With regulars I use their name.', 3],
    ['And if two come in at once?', 0],
    ['Look at both, speak to the one who came first.', 4],
    ['It feels odd on the first day and normal on the third.', 2],
    ['My buddy greeted people I had not even seen.', 1],
    ['👋', 3],
    ['I stand sideways to the shelf now, so I see the door.', 5],
    ['That helps! Tried it this morning.', 1],
    ['Some only want to look around. That is fine, too.', 2],
    ['Then I say where I am if they need me.', 4],
    ['Good one. Nobody likes to be followed.', 0],
  ),
  'kind-questions-1': said('kind-questions-1', ['I used to begin with the price.', 3], ['Who did not?', 2]),
  'kind-questions-2': said(
    'kind-questions-2',
    ['“What is it for?” tells me more than ten minutes of guessing.', 4],
    ['❤️', 1],
    ['And if they say “just looking”?', 0],
    ['Then I say: “The new ones are at the back.” Half of them go there.', 5],
  ),
  'kind-questions-3': said(
    'kind-questions-3',
    ...Array.from({ length: 25 }, (_, i): [string, number] => [
      `${25 - i}: ${questions[i % questions.length]}`,
      i % colleagues.length,
    ]),
  ),
  'complaints-2': said(
    'complaints-2',
    ['I write it down while they talk. People slow down when they see the pen.', 5],
    ['Works on the phone, too: “Let me read that back to you.”', 3],
    ['What if there is a queue behind them?', 0],
  ),
};
