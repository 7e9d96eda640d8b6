/*
 * Makes the catalogue of ready-made courses from two hand-written tables, the authors and the
 * shelves. `courseOf` turns each shelf entry into a course, and takes its number of lessons, its
 * reviews and its credential from the entry's place in the flattened list. The figures therefore
 * vary between courses but are the same on each start; only the review dates move with the clock.
 * `librarySections` then arranges the same course objects twice, once by number of reviews and
 * once by shelf.
 */
import type { AuthorProfileRecord } from '@/courseware/authorProfiles/actions';
import { coverPath } from '../media/covers';
import { daysFromNow } from './days';
import { libraryLessons } from './lessons';

/**
 * The four picked fields have to be given for an author; the others are optional, because `author`
 * has defaults or they may stay away.
 */
type Author = Pick<AuthorProfileRecord, 'companyName' | 'industry' | 'location' | 'overview'> &
  Partial<AuthorProfileRecord>;

/**
 * The profile is spread last, so what it gives wins over the defaults: `fairbank` gets a white
 * logo background instead of navy. The logo path uses the company name as written, spaces
 * included, so a file must have exactly that name.
 */
const author = (id: string, profile: Author): AuthorProfileRecord => ({
  id,
  website: `https://www.${id}.example`,
  extendedBio: '',
  logo: `logos/${profile.companyName}.svg`,
  logoBackgroundColor: 'navy',
  isSponsored: false,
  ...profile,
});

/**
 * The type keeps its capitals as a label, but is put in lower case for the host name. The author's
 * id is the path.
 */
const links = (id: string, ...types: string[]) =>
  types.map((type) => ({ type, url: `https://${type.toLowerCase()}.example/${id}` }));

/**
 * The first argument is what the third column of `shelves` refers to. A changed id has to be
 * changed there too, or the courses lose their company name and logo.
 */
export const authors = [
  author('northlight', {
    companyName: 'Northlight Retail',
    industry: 'Retail',
    location: 'Bergen',
    overview: 'Forty shops by the sea, and everything that we learned in them.',
    socialMedia: links('northlight', 'LinkedIn', 'Youtube'),
  }),
  author('havn', {
    companyName: 'Havn Logistics',
    industry: 'Logistics',
    location: '',
    overview: 'We move boxes at night. Our courses are as long as a coffee break.',
  }),
  author('restwell', {
    companyName: 'Restwell',
    industry: 'Health',
    location: 'Aarhus',
    overview: 'We help people who work when others sleep. Our courses come from nurses, drivers and bakers.',
    isSponsored: true,
    socialMedia: links('restwell', 'LinkedIn', 'Facebook', 'Instagram'),
  }),
  author('plain-words', {
    companyName: 'Plain Words',
    industry: 'Communication',
    location: 'Leeds',
    overview: 'Two editors who cross out every second word.',
    socialMedia: links('plain-words', 'Twitter'),
  }),
  author('fairbank', {
    companyName: 'Fairbank',
    industry: 'Finance',
    location: 'Ghent',
    overview: 'Money is easier to talk about once somebody has begun.',
    isSponsored: true,
    logoBackgroundColor: 'white',
  }),
  author('green-counter', {
    companyName: 'Green Counter',
    industry: 'Food',
    location: 'Lyon',
    overview: 'A kitchen school that throws nothing away.',
    socialMedia: links('green-counter', 'Instagram', 'Youtube'),
  }),
];

/** Title, what it is about, and the author, by section. */
const shelves: Record<string, [title: string, description: string, author: string][]> = {
  'For the shop floor': [
    ['Small Talk, Big Sales', 'A friendly minute that nobody has to be afraid of.', 'northlight'],
    ['Your Voice on the Phone', 'They can hear whether you smile.', 'northlight'],
    ['The Last Customer', 'How the day ends well for both of you.', 'northlight'],
    ['Waste Less, Serve More', 'Order what you sell, and sell what you ordered.', 'green-counter'],
    ['Gift Wrap in a Minute', 'One sheet, two folds, no tape to be seen.', 'northlight'],
  ],
  'Look after yourself': [
    ['Sleep Between Shifts', 'Seven small habits for people whose night begins in the morning.', 'restwell'],
    ['Five Quiet Minutes', 'A break that deserves the name.', 'restwell'],
    ['Feet, Knees, Back', 'For everybody who stands all day.', 'restwell'],
    ['Water First', 'What tired often means.', 'restwell'],
    ['Say No, Kindly', 'Short, clear, and friends afterwards.', 'plain-words'],
  ],
  'In the warehouse': [
    ['Reading a Pallet Label', 'Everything it says, from left to right.', 'havn'],
    ['Night Shift, Bright Lights', 'See and be seen between the racks.', 'havn'],
    ['Pack It Once', 'Boxes that arrive as they left.', 'havn'],
    ['The Empty Aisle', 'Why the shortest way is rarely the safest.', 'havn'],
  ],
  'Money matters': [
    ['Money at the End of the Month', 'A plan that fits on a receipt.', 'fairbank'],
    ['Your Payslip, Line by Line', 'Who takes what, and what stays.', 'fairbank'],
    ['The First Thousand', 'Saving for people who never could.', 'fairbank'],
    ['Lending to Friends', 'How to stay friends.', 'fairbank'],
  ],
  'Words that work': [
    ['A Calm Inbox', 'Answer, plan or let go.', 'plain-words'],
    ['Shorter Mails', 'The half that nobody will miss.', 'plain-words'],
    ['Good Questions', 'And the silence after them.', 'plain-words'],
    ['Sorry Is a Whole Sentence', 'Apologies without a “but”.', 'plain-words'],
    ['Notes for the Next Shift', 'What they need, and nothing else.', 'havn'],
  ],
  'Behind the counter': [
    ['Knife Skills', 'Ten fingers before, ten fingers after.', 'green-counter'],
    ['Bread Until Six', 'Bake little, bake often.', 'green-counter'],
    ['A Soup for Tomorrow', 'What is left is where it begins.', 'green-counter'],
    ['Coffee That Comes Back', 'People return for the second cup.', 'green-counter'],
  ],
  'With screens and keys': [
    ['Spreadsheets Without Fear', 'Three formulas for nearly everything.', 'plain-words'],
    ['Passwords You Can Sing', 'Long, silly and yours alone.', 'fairbank'],
    ['Photos for the Shop Window Online', 'A white sheet and a window will do.', 'northlight'],
  ],
  'New as a leader': [
    ['Your First Week in Charge', 'Listen more than you change.', 'northlight'],
    ['Rosters People Like', 'Fair, early and written down.', 'havn'],
    ['Thanks, and What For', 'Praise that people remember.', 'plain-words'],
    ['When Two Colleagues Fight', 'Sit down before it is about you.', 'plain-words'],
  ],
  Outdoors: [
    ['Working in the Heat', 'Shade, salt and a slower plan.', 'restwell'],
    ['Ice on the Ramp', 'Walk like a penguin.', 'havn'],
  ],
  'Good neighbours': [
    ['A Shop for Everyone', 'Ramps, words and patience.', 'northlight'],
    ['Signs in Five Languages', 'Pictures first.', 'plain-words'],
    ['Leftovers for the Street', 'Who takes them, and how.', 'green-counter'],
  ],
  'Before you retire': [['Handing On What You Know', 'Thirty years in ten pages.', 'plain-words']],
};

/**
 * The order shows: reviews are dealt out from the top, and start again from the top when they run
 * out. A course with few reviews only ever gets the first ones.
 */
const opinions: [rating: number, review: string][] = [
  [5, 'I work nights since March. The second lesson changed my week.'],
  [4, 'Short and honest. I would have liked one more lesson about weekends.'],
  [5, 'My whole team does it now. Even Piotr.'],
  [5, 'Clear, and never preachy.'],
  [3, 'Good tips, but hard with two small children.'],
  [4, 'Read it on the bus, tried it in the shop.'],
  [5, 'Finally somebody who has done the job.'],
  [2, 'I knew most of it.'],
  [4, 'The examples are from real life.\nMine, it seems.'],
];

/** `worst` is the lowest rating that the course gets. */
const reviewsOf = (count: number, worst: number) => {
  // With 4 as the worst, the ratings 3 and 2 fall away and seven of the nine opinions remain. With
  // 1 or 2 all nine stay, as no opinion is below 2.
  const given = opinions.filter(([rating]) => rating >= worst);
  // The count may be larger than the number of opinions, or 0, which gives an empty list.
  return Array.from({ length: count }, (_, index) => {
    // The remainder starts the opinions over: with seven of them, the eighth review repeats the
    // first. If none were left, the index would be `NaN` and the lookup undefined, and the
    // fallback would give a 5 without text.
    const [rating, review] = given[index % given.length] ?? [5, ''];
    // Newest first, nine days apart: 3 days ago, then 12, then 21.
    return { rating, review, updatedAt: daysFromNow(-3 - index * 9) };
  });
};

/**
 * `place` is the index that `map` passes along, counted over all shelves together. Inserting or
 * moving an entry shifts those behind it, and with that their lessons, reviews and credentials.
 */
const courseOf = ([title, description, authorId]: [string, string, string], place: number) => {
  // A run of other characters becomes a single hyphen: 'Small Talk, Big Sales' turns into
  // `small-talk-big-sales`. Lesson ids are built on this, so two titles must not lead to the same
  // id.
  const id = title.toLowerCase().replace(/\W+/g, '-');
  // An unknown author does not throw: the fields are undefined, and the sheet falls back to an
  // empty company name and to not being sponsored.
  const { companyName, isSponsored, logo, logoBackgroundColor } = authors.find((one) => one.id === authorId) ?? {};
  // The number of reviews lies between 0 and 89, and the worst rating between 1 and 4. Place 0
  // gets 61 reviews, place 1 gets 90 % 90 = 0, and place 2 gets 119 % 90 = 29 with 3 as the worst.
  // As 29 and 90 have no common divisor, no count repeats within the first 90 courses.
  const reviews = reviewsOf((place * 29 + 61) % 90, 1 + (place % 4));
  const sum = reviews.reduce((total, { rating }) => total + rating, 0);
  // Lessons run from 2 to 5, and each third course has an active credential, beginning with the
  // first. The average of place 0 is 253 / 61, about 4.15, and is not rounded. Without reviews the
  // divisor becomes 1, so the average is 0 instead of `NaN`.
  return {
    id,
    title,
    description,
    lessons: libraryLessons(id, title, description, 2 + (place % 4)),
    reviews,
    sheet: {
      brandingImage: coverPath(title, 'lesson'),
      brandingTextColor: 'white',
      libraryImage: coverPath(title),
      companyName: companyName ?? '',
      isSponsored: Boolean(isSponsored),
      logo,
      logoBackgroundColor,
      applicationProfileId: authorId,
      microCredential: { active: place % 3 === 0 },
      rating: { averageRating: sum / (reviews.length || 1), numberOfRatings: reviews.length },
    },
  };
};

/** The ready-made courses that learners on their own choose from. */
export const libraryCourses = Object.values(shelves).flat().map(courseOf);

/**
 * Keeps the course objects as they are, so a course in two sections is one object, and a change to
 * it shows in both. The id is made from the name in the same way as a course id, so section names
 * must differ in more than punctuation.
 */
const sectionOf = (name: string, courses: typeof libraryCourses) => ({
  id: name.toLowerCase().replace(/\W+/g, '-'),
  name,
  courses,
});

/** The first section has more courses than a page holds; there is one more for each subject. */
export const librarySections = [
  sectionOf(
    'Popular this month',
    libraryCourses.toSorted((a, b) => b.reviews.length - a.reviews.length),
  ),
  ...Object.entries(shelves).map(([name, entries]) =>
    sectionOf(
      name,
      libraryCourses.filter(({ title }) => entries.some(([entry]) => entry === title)),
    ),
  ),
];
