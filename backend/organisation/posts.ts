/*
 * Provides the sample discussions: the people, their posts with replies and media, and what a
 * learner must do to complete an activity. `person` makes the user fields, which `post` spreads
 * into a post and into each reply, so both carry their writer with them. Posts and requirements
 * are looked up by the id of the discussion or assignment, which has to match the lesson of that
 * id. Times are fixed when the module loads and counted back from there.
 */
import { MediaType } from '@/courseware/records';
import type { Post, PostActivity, PostComment } from '@/social/posts/records';
import { serviceAddress } from '../addresses';

/** Who speaks in the sample discussions. Some have a picture, some have no name. */
const person = (firstName: string, lastName: string, fields: string[], face?: string) => ({
  userId: `colleague-${firstName.toLowerCase()}`,
  userFirstName: firstName,
  userLastName: lastName,
  userEmail: `${firstName.toLowerCase()}@example.com`,
  userAvatarUrl: face ? `${serviceAddress}/cdn/images/faces/${face}.svg` : '',
  userCustomFields: fields,
  userIsAdministrator: false,
});

/**
 * User ids and addresses are made from the first name alone, so two people with the same first
 * name would become one user.
 */
const grace = person('Grace', 'Mensah', ['Melbourne Central', 'Sales'], 'cup');
const tomas = person('Tomás', 'Ferreira', ['Geelong', 'Team leader']);
const lena = person('Lena', 'Vogt', ['Geelong', 'Sales'], 'fan');
const yuki = person('Yuki', 'Tanabe', ['Ballarat', 'Sales'], 'door');
const ben = person('Benjamin', 'Osei', ['Ballarat', 'Warehouse']);
const konstantina = person('Konstantina', 'Papadopoulou-Whitfield', [
  'Melbourne Central, second floor',
  'Customer service',
]);
/**
 * Created with a first name so that the user id and the address are filled, and only then left
 * without one. Passing an empty name to `person` would give an id that ends in a hyphen.
 */
const sam = { ...person('Sam', '', []), userFirstName: '', userLastName: '' };
const aisha = { ...person('Aisha', 'Karim', ['Learning and people']), userIsAdministrator: true };

type Person = typeof grace;

/** The assessor, who grades assignments. */
export const assessor = aisha;

const hour = 60 * 60 * 1000;
/**
 * Takes fractions too, which `post` needs for spreading replies between two moments.
 */
const hoursAgo = (hours: number) => new Date(Date.now() - hours * hour).toISOString();

export type SamplePost = Omit<Post, 'watchingStatus'> & { comments: PostComment[] };

/**
 * Returns a list with a single item, which is the shape of `Post['media']`. `post` relies on that
 * to tell media from a reply.
 */
const media = (type: MediaType, name: string) => [
  { type, location: `${serviceAddress}/cdn/media/${type.toLowerCase()}/upload/posts/${name}` },
];

/** Replies come one after another, the last of them an hour ago. */
function post(
  id: string,
  author: Person,
  hours: number,
  content: string,
  ...more: (Post['media'] | [Person, string])[]
) {
  // Both kinds of extra are arrays, so the second element decides: a reply has its text there,
  // while a media list made by `media` has one item and nothing at that place.
  const isReply = (part: (typeof more)[number]): part is [Person, string] => typeof part[1] === 'string';
  const replies = more.filter(isReply);
  // The time between the post and an hour ago is split evenly among the replies. `kettle` is 20
  // hours old with five replies, which then stand at 16.2, 12.4, 8.6, 4.8 and 1 hours ago. A post
  // must be more than an hour old, or its last reply would not come after it. Media lists are
  // joined into one, and a post without extras gets two empty lists.
  return {
    id,
    ...author,
    content,
    timestamp: hoursAgo(hours),
    media: more.filter((part): part is Post['media'] => !isReply(part)).flat(),
    comments: replies.map(([replier, text], index) => ({
      id: `${id}-${index + 1}`,
      ...replier,
      content: text,
      timestamp: hoursAgo(hours - ((hours - 1) * (index + 1)) / replies.length),
    })),
  } satisfies SamplePost;
}

/**
 * These are dealt out in turn to forty posts, a day apart. The number before the text keeps
 * repeats apart: `tip-40` and `tip-30` both say 'Count the change aloud.'
 */
const tips = [
  'Count the change aloud.',
  'A heavy door is held open first, then talked about.',
  'Write the size on the box, not only on the list.',
  'Two metres of tape in the pocket save ten walks.',
  'The quiet ones at the shelf often buy the most.',
  'Fold the receipt so that the return date shows.',
  'A smile can be heard on the phone.',
  'Put the ladder back at once. Always.',
  'Ask for the room before you ask for the size.',
  'Nobody minds waiting if they know how long.',
];
/**
 * Taken in turn for the tips. With six tellers and ten tips, the same person comes back to the
 * same tip only after thirty posts.
 */
const tellers = [grace, tomas, lena, yuki, ben, konstantina];

/** By discussion or assignment, newest first. */
export const samplePosts: Record<string, SamplePost[]> = {
  'hardest-customer': [
    post(
      'kettle',
      yuki,
      20,
      'A man brought back a kettle for the third time. I said “That is our policy.” Today I would say: “Three times? Let me take this one home and boil it myself.”',
      [aisha, 'Thank you, Yuki. “Let me take it home” is the sentence of the week.'],
      [tomas, 'And did it boil?'],
      [konstantina, 'We had the same kettle.\nIt is the lid: https://example.com/recall'],
      [grace, 'I owe you a cup of tea.'],
      [sam, 'Saved for my next shift.'],
    ),
    post('note', grace, 27, 'This note has been next to my till ever since.', media(MediaType.IMAGE, 'counter.svg')),
    post('money', tomas, 42, 'She wanted her money, I wanted to explain. I lost both.', [
      lena,
      'Money first, then words.',
    ]),
    post(
      'parcel',
      lena,
      52,
      'I filmed how we open a parcel together with the customer. No more “it was broken before”.',
      media(MediaType.VIDEO, 'parcel.mp4'),
    ),
  ],
  'tip-of-the-day': Array.from({ length: 40 }, (_, i) =>
    post(`tip-${40 - i}`, tellers[i % tellers.length] as Person, 5 + 24 * i, `${40 - i}: ${tips[i % tips.length]}`),
  ),
  'say-it-back': [
    post(
      'umbrella',
      yuki,
      23,
      'He said: “This umbrella is a joke.” I said: “It let you down when it rained.” He had to laugh, and we looked for a better one together.\nIt took half a minute.',
      [aisha, 'You said back what he felt, not what he said. That is the whole art.'],
      [lena, 'Which one did he take?'],
      [ben, '“It let you down when it rained.” I will steal that.'],
      [tomas, 'Half a minute! I counted mine: two.'],
      [grace, 'Read it to my whole shift.'],
    ),
    post('queue', konstantina, 31, 'Short one: he wanted to shout, I wanted to listen.'),
    post('till', grace, 49, 'The note beside my till says it for me.', media(MediaType.IMAGE, 'counter.svg')),
  ],
  'what-helped': [post('lamp', ben, 80, 'She asked for the way out. I walked her there, and she bought a lamp.')],
};

/** What a learner has to do to complete them. */
export const requirements: Record<string, Pick<PostActivity, 'postRequired' | 'commentRequired'>> = {
  'hardest-customer': { postRequired: true, commentRequired: true },
  'wish-list': { postRequired: true, commentRequired: false },
  'say-it-back': { postRequired: true, commentRequired: true },
};
