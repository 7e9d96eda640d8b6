/*
 * Builds the sample lessons from short calls. A slide starts from a template in `slideRecords`,
 * filled with defaults and the given data; `question` and `list` wrap that for two kinds of slide.
 * `lesson` then puts the title and exit slides around them, numbers them and counts the stars, and
 * `activity` takes its result and empties the slides again. The exported lists are built once,
 * when the module loads, so their dates count from that moment and the helpers they use must be
 * declared above them. `libraryLessons` is a function instead, which the library calls for each of
 * its courses.
 */
import { withDefaults } from '@slides/defaults';
import type { Slide } from '@slides/lesson';
import type { SlideTemplate } from '@slides/model';
import { type SlideDataOf, type SlideTypeId, slideRecords } from '@slides/records';
import { sampleLesson } from '@slides/sampleLesson';
import type { ActivityType, AttemptRestriction, Lesson } from '@/courseware/lessons/state';
import { serviceAddress } from '../addresses';
import { daysFromNow } from './days';
import { courseObservations } from './observations';
import { sessions } from './sessions';

/**
 * A slide has no id until `lesson` knows its place, because the id is made of the lesson's id and
 * the slide's position.
 */
type NewSlide = Omit<Slide, 'id'>;

const STARS_FOR_A_QUESTION = 2;

/**
 * The type parameter ties `data` to the chosen kind of slide, so a field that belongs to another
 * kind is refused when compiling. The result has no id yet.
 */
function slide<Id extends SlideTypeId>(type: Id, data: SlideDataOf<Id, string>): NewSlide {
  // Records are found by their `title`, while their `display` becomes the slide's `templateName`.
  // The cast hides the case that nothing is found: a type without a record would throw here, while
  // the module loads.
  const { display, features, model } = slideRecords.find(({ title }) => title === type) as SlideTemplate;
  // Only a template that has the stars feature gets a challenge configuration. For the others this
  // is a falsy value, and spreading that in the next step adds no field.
  const reward = features?.stars && { challenge_configuration: { weighting: 1, nb_stars: STARS_FOR_A_QUESTION } };
  // The reward is spread last, so it replaces a `challenge_configuration` that came with the
  // defaults or the data.
  return { type, templateName: display, data: { ...withDefaults(model, data), ...reward } };
}

/**
 * The second argument is the right answer and whatever follows it is wrong. `question('Is a gift
 * card reduced?', 'No', 'Yes')` gives two answers, with 'No' marked as correct and listed first.
 */
const question = (title: string, correct: string, ...incorrect: string[]) =>
  slide('multiple-choice-game', {
    title,
    answers: [{ content: correct, correct: true }, ...incorrect.map((content) => ({ content, correct: false }))],
  });

const list = (title: string, ...entries: string[]) => slide('list', { title, list: entries });

/**
 * Takes any field of a lesson, plus two shorthands that are not fields themselves: `restriction`
 * ends up inside `features`, and `hasComments` is turned into a mark on the slides.
 */
type LessonSettings = Partial<Lesson> & { restriction?: AttemptRestriction; hasComments?: boolean };

/** Begins with its title and ends with the way out; questions in between make it a scored lesson. */
function lesson(id: string, title: string, slides: NewSlide[], settings: LessonSettings = {}): Lesson {
  // The shorthands are taken out here so that the spread at the end of the record does not put
  // them on the lesson.
  const { restriction, hasComments, ...others } = settings;
  // The title slide and the given ones are the slides that can be commented on. The exit slide is
  // added only after the comments are switched on, so it stays without them.
  const seen = [slide('title', { title, subtitle: '' }), ...slides];
  // This writes into the slides that were passed in, not into copies. A slide shared between
  // lessons, such as the one in `anything`, would therefore get comments in all of them as soon as
  // one of those lessons sets `hasComments`.
  for (const { data } of hasComments ? seen : []) data.socialLearning = { enabled: true };
  const all = [...seen, slide('exit', {})];
  // Only the given slides are counted, not the title or the exit. A slide without a challenge
  // configuration adds 0, so if questions carry stars, the two in `first-day` make 4 at 2 each.
  const stars = slides.map(({ data }) => data.challenge_configuration?.nb_stars ?? 0);
  const totalStars = stars.reduce((sum, count) => sum + count, 0);
  // Duration is 30 for each slide, title and exit included: `lifting` has one question, so three
  // slides and 90. Slide ids count from 1, as in `lifting-1` to `lifting-3`, and replace an id
  // that a slide brought along. The minimum score is 50 only if there are stars to win. The
  // settings are spread last and replace whole fields: a `features` among them would drop the
  // restriction, and a `configuration` would drop the slides.
  return {
    typeName: 'Lesson',
    id,
    courseId: '',
    courseVersionNumber: 1,
    title,
    description: '',
    lessonType: 'Lesson',
    configuration: {
      title,
      duration: 30 * all.length,
      slides: all.map((one, i) => ({ ...one, id: `${id}-${i + 1}` })),
      styleConfiguration: {
        colors: { text: 'white', background: '#1f3a5f' },
        hasAnswerFeedback: true,
        minimumScore: totalStars ? 50 : 0,
      },
    },
    platformsAvailable: [],
    totalStars,
    features: { areStarsEnabled: true, attemptRestrictionApiResource: restriction },
    isScoringEnabled: true,
    isRateable: true,
    ...others,
  };
}

/** What a course holds beside lessons: nobody plays it, it opens as a screen of its own. */
function activity(lessonType: ActivityType, id: string, title: string, settings: LessonSettings): Lesson {
  // `lesson` is called without slides, so there are no stars and the minimum score is 0. The
  // settings come after `lessonType`, and the configuration is split off to be changed below.
  const { configuration, ...record } = lesson(id, title, [], { lessonType, ...settings });
  // Even without slides of its own, the lesson got a title and an exit slide and a duration of 60.
  // Both are reset here, while the title and the style of the configuration stay.
  return { ...record, configuration: { ...configuration, slides: [], duration: 0 } };
}

/**
 * Shared by the discussion itself and by `what-helped`, which names it as a prerequisite, so the
 * two cannot drift apart. The id is also a key of `samplePosts` and `requirements`.
 */
const hardestCustomer = { id: 'hardest-customer', title: 'Your hardest customer' };

/**
 * The ids of the discussions and of the assignment are the keys under which the sample posts and
 * requirements are kept, so renaming one here means renaming it there. Sessions and observations
 * become lessons at the end of the list, with their record key as lesson id. Only
 * `courseObservations` is read, so the earlier shelf checks do not turn up as lessons.
 */
export const sharingLessons = [
  activity('Discussion', hardestCustomer.id, hardestCustomer.title, {
    description:
      'Think of someone who left angry. What did you say, and what would you say today?\nTo read first: example.com/calm',
  }),
  activity('Discussion', 'tip-of-the-day', 'A tip for every day', {
    description: 'One sentence that makes a day easier.',
  }),
  activity('Discussion', 'wish-list', 'What would you change?', {
    description: 'One thing in your shop, large or small. We read them all.',
  }),
  activity('Assessment', 'say-it-back', 'Say it back, for real', {
    description:
      'Film or write one real complaint: what you heard, how you said it back, how it ended. Half a minute is enough.',
  }),
  lesson(
    'kind-questions',
    'Questions that help',
    [
      question('Which question helps most?', 'What is it for?', 'Do you need help?', 'Do you know the price?'),
      list('Questions to keep', 'What is it for?', 'Who will use it?', 'What did you have before?'),
    ],
    { hasComments: true },
  ),
  activity('Discussion', 'what-helped', 'What helped you?', {
    description: 'Opens once you have told us about your hardest customer.',
    prerequisitesWithTitle: [hardestCustomer],
  }),
  ...Object.entries(sessions).map(([id, { title, description, startDate, endDate }]) =>
    activity('Conference', id, title, {
      description,
      planning: { startDateTime: startDate, endDateTime: endDate },
    }),
  ),
  ...Object.entries(courseObservations).map(([id, { name, description }]) =>
    activity('Observation', id, name, { description }),
  ),
];

/**
 * Ids of slides are built from those of their lessons, so two lessons with the same id would also
 * share slide ids. These are written by hand, and nothing here checks that they differ.
 */
export const welcomeLessons = [
  lesson('who-we-are', 'Who we are', [
    list('Three things we care about', 'Honest advice', 'Shops that are easy to find your way in', 'Each other'),
    question('Why do customers come back?', 'They were advised honestly', 'The shop was loud', 'They had no choice'),
  ]),
  lesson('first-day', 'Your first day', [
    list('Bring with you', 'Shoes that you can stand in all day', 'Your locker key', 'Every question you have'),
    question('Whom do you ask first?', 'Your buddy for the week', 'Nobody', 'A customer'),
    question('When does the shop meet?', 'A quarter of an hour before it opens', 'At noon', 'After it has closed'),
  ]),
  lesson('words-between-us', 'How we talk to each other', [
    slide('chat', {
      message: { sender: 'Colleague', content: 'I have left the delivery for you again, sorry.' },
      answers: { correct: 'No problem. Shall we share it tomorrow?', incorrect: ['You always do that.'] },
    }),
  ]),
];

export const safetyLessons = [
  lesson('lifting', 'Lifting without pain', [
    question('What carries the weight?', 'Your legs', 'Your back', 'Your arms'),
  ]),
  lesson('alarm', 'When the alarm sounds', [
    list('In this order', 'Close the till', 'Lead the customers out', 'Count each other at the meeting point'),
  ]),
];

/**
 * The first two lessons share the module `meeting` and the third is in `trouble`. The prerequisite
 * of `complaints` repeats the id and title of `greeting` by hand, so a change to either has to be
 * made in both places.
 */
export const serviceLessons = [
  lesson(
    'greeting',
    'The first ten seconds',
    [
      question(
        'A customer comes in while you fill a shelf.',
        'Look up and say hello',
        'Finish first',
        'Point at the till',
      ),
    ],
    { moduleId: 'meeting', hasComments: true },
  ),
  lesson(
    'advising',
    'Asking before advising',
    [question('Which question helps most?', 'What is it for?', 'Do you need help?', 'Do you know the price?')],
    {
      moduleId: 'meeting',
      hasComments: true,
      description:
        'Whoever asks first advises better. Three questions are enough to find out what somebody came for, what they have tried before, and what they will be glad to hear nothing about today.',
    },
  ),
  lesson(
    'complaints',
    'When something went wrong',
    [question('What comes first?', 'Listening to the end', 'The terms of return', 'Calling the manager')],
    {
      moduleId: 'trouble',
      hasComments: true,
      prerequisitesWithTitle: [{ id: 'greeting', title: 'The first ten seconds' }],
    },
  ),
];

export const tillLessons = [
  lesson('change', 'Giving change', [
    question('Where does the note stay?', 'In sight until you are done', 'In the till'),
  ]),
];

export const saleLessons = [
  lesson('sale', 'Prices in the summer sale', [question('Is a gift card reduced?', 'No', 'Yes')]),
];

export const leadingLessons = [
  lesson('handover', 'Handing over a shift', [question('What does the next shift need?', 'What is open', 'Nothing')]),
];

/** A short course: what to know, and one question about it. */
const short = (id: string, title: string, facts: string[], [asked, ...answers]: string[]) => [
  lesson(`${id}-know`, title, [list('Good to know', ...facts)]),
  lesson(`${id}-try`, 'Try it out', [question(asked ?? '', ...(answers as [string]))]),
];

/**
 * The last list of each entry is taken apart by position: the question, then the right answer,
 * then the wrong ones. For `forklift` this gives two lessons, `forklift-know` with the three facts
 * and `forklift-try` with the question and 'The way that you will drive' as the right answer. The
 * first argument repeats the key, and the lesson ids come from the argument.
 */
export const shortLessons = {
  forklift: short(
    'forklift',
    'Before you drive',
    ['Look around the truck first', 'Forks low, eyes ahead', 'Nobody rides along'],
    ['What do you check first?', 'The way that you will drive', 'The radio', 'Your phone'],
  ),
  allergens: short(
    'allergens',
    'Fourteen names',
    ['All fourteen stand on the label', 'Traces count too', 'Never guess'],
    ['A guest asks about nuts, and you are not sure.', 'Look it up together', 'Say no', 'Say yes'],
  ),
  phishing: short(
    'phishing',
    'Read the sender',
    ['Hover over the link before you press it', 'Hurry is a warning', 'Ask a colleague'],
    ['The boss asks for gift cards by mail.', 'Call back', 'Buy them', 'Answer quickly'],
  ),
  coaching: short(
    'coaching',
    'One good question',
    ['Ask before you tell', 'Wait for the answer', 'Agree on one next step'],
    ['What helps a new colleague most?', 'A question and some time', 'Ten answers', 'A list of mistakes'],
  ),
  waste: short(
    'waste',
    'Where it belongs',
    ['Flatten boxes', 'Film goes into its own bag', 'Glass never into the press'],
    ['Where does a coated cup go?', 'Into the rest', 'To the paper', 'To the glass'],
  ),
  freezer: short(
    'freezer',
    'Minutes that count',
    ['Twenty minutes outside are the limit', 'Oldest to the front', 'Write down the temperature'],
    ['A pallet stood outside for an hour.', 'Set it aside and report it', 'Freeze it again', 'Sell it first'],
  ),
  window: short(
    'window',
    'Three things, one colour',
    ['One hero, two helpers', 'At eye level', 'Light from the side'],
    ['What does a passer-by see first?', 'The brightest spot', 'The price', 'The floor'],
  ),
  returns: short(
    'returns',
    'Fair and quick',
    ['Thank them for coming back', 'Ask what they need instead', 'The receipt helps, but is not all'],
    ['A customer has no receipt.', 'Look for the purchase together', 'Send them home', 'Call security'],
  ),
  feedback: short(
    'feedback',
    'What you saw, what it did',
    ['Soon, and in private', 'One thing at a time', 'End with a question'],
    ['How does good feedback begin?', 'With what you saw', 'With “always”', 'With the boss'],
  ),
  stock: short(
    'stock',
    'Count twice',
    ['Two people, two counts', 'Top to bottom, left to right', 'Mark what is done'],
    ['Your counts differ.', 'Count that shelf again', 'Take the middle', 'Take the higher one'],
  ),
  signs: short(
    'signs',
    'What the shapes say',
    ['Blue: you have to', 'Yellow: take care', 'Green: this way out'],
    ['A yellow triangle means …', 'take care', 'way out', 'first aid'],
  ),
  breaks: short(
    'breaks',
    'Five minutes that last',
    ['Away from the screen', 'Drink something', 'Stretch what you did not use'],
    ['When does a break help most?', 'Before you need it', 'After the shift', 'Never'],
  ),
};

/**
 * The order matters, since a course takes its lessons from the front: with a count of 2 it has
 * 'The idea' and 'An example' and nothing to try out.
 */
const libraryLessonTitles = ['The idea', 'An example', 'Try it out', 'Talk about it', 'Keep at it'];

/**
 * Returns at most as many lessons as there are titles: a count of 3 gives `id-1` to `id-3`, and a
 * count above 5 still gives five. The course's title and description fill the list slide, while
 * the question is the same throughout.
 */
export const libraryLessons = (id: string, title: string, description: string, count: number) =>
  libraryLessonTitles
    .slice(0, count)
    .map((lessonTitle, index) =>
      lesson(`${id}-${index + 1}`, lessonTitle, [
        list(title, description, 'Try one thing today', 'Tell a colleague how it went'),
        question('What do you do first?', 'Try one thing today', 'Wait for a better day', 'Change everything'),
      ]),
    );

/**
 * One array, and one slide object in it, serves all the lessons below. `lesson` copies the slide
 * to give it an id, but the copies still share their `data`, so changing that for one lesson
 * changes it for the others.
 */
const anything = [question('Did you see this lesson?', 'Yes', 'No')];
/**
 * Used for the lesson itself and for the prerequisite of `state-needs`, so that the lock points at
 * a lesson that is in the same list.
 */
const required = { id: 'state-required', title: 'Required' };

/** One for each state that a lesson can be in. The first word of its title is what the app says of it. */
export const lessonsOfEveryState = [
  lesson('state-new', 'New', anything),
  lesson('state-half-done', 'New, and half done', anything),
  lesson(required.id, required.title, anything),
  lesson('state-completed', 'Completed', anything),
  lesson('state-needs', 'Locked until the required lesson is done', anything, { prerequisitesWithTitle: [required] }),
  lesson('state-failed', 'Locked for a day after a failed attempt', anything, {
    restriction: { lockIntervalMin: 24 * 60 },
  }),
  lesson('state-once', 'Locked once it is completed', anything, { restriction: { shouldLockOnCompletion: true } }),
  lesson('state-over', 'Locked since last week', anything, {
    planning: { startDateTime: daysFromNow(-30), endDateTime: daysFromNow(-7) },
  }),
  lesson('state-early', 'Locked until next week', anything, {
    planning: { startDateTime: daysFromNow(7), endDateTime: daysFromNow(30) },
  }),
  lesson('state-elsewhere', 'Restricted to another device', anything, { platformsAvailable: ['Wristwatch'] }),
];

/**
 * Builds the full address of a file on the sample media service. The kind is part of the path, so
 * it has to agree with the `contentType` given beside it.
 */
const media = (kind: 'image' | 'video', name: string) => `${serviceAddress}/cdn/media/${kind}/upload/posts/${name}`;

/**
 * The first lesson takes over the slides of `sampleLesson`, between a title and an exit slide
 * added here. Since `lesson` numbers slides itself, ids that they already have are replaced.
 */
export const slideTypeLessons = [
  lesson('slide-types', sampleLesson.title, sampleLesson.slides),
  lesson('package', 'A package of another maker', [
    slide('scorm', {}),
    list('Good to know', 'It reports when it is left'),
  ]),
  lesson('to-take-along', 'To take along', [
    slide('media-collection', {
      title: 'What a shop sounds like',
      content: [
        { content: media('image', 'counter.svg'), contentType: 'image', caption: 'The counter.' },
        { content: media('video', 'parcel.mp4'), contentType: 'video', caption: 'A parcel comes.' },
        { content: '../../fit_content_assets/sounds/bell.mp3', contentType: 'audio', caption: 'The bell at the door.' },
      ],
    }),
    question('What rings at the door?', 'The bell', 'The till', 'A phone'),
  ]),
];
