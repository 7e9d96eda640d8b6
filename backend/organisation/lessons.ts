import { withDefaults } from '@slides/defaults';
import type { Slide } from '@slides/lesson';
import type { SlideTemplate } from '@slides/model';
import { type SlideDataOf, type SlideTypeId, slideRecords } from '@slides/records';
import { sampleLesson } from '@slides/sampleLesson';
import type { AttemptRestriction, Lesson } from '@/courseware/lessons/state';

type NewSlide = Omit<Slide, 'id'>;

const STARS_FOR_A_QUESTION = 2;

function slide<Id extends SlideTypeId>(type: Id, data: SlideDataOf<Id, string>): NewSlide {
  const { display, features, model } = slideRecords.find(({ title }) => title === type) as SlideTemplate;
  const reward = features?.stars && { challenge_configuration: { weighting: 1, nb_stars: STARS_FOR_A_QUESTION } };
  return { type, templateName: display, data: { ...withDefaults(model, data), ...reward } };
}

const question = (title: string, correct: string, ...incorrect: string[]) =>
  slide('multiple-choice-game', {
    title,
    answers: [{ content: correct, correct: true }, ...incorrect.map((content) => ({ content, correct: false }))],
  });

const list = (title: string, ...entries: string[]) => slide('list', { title, list: entries });

const day = 24 * 60 * 60 * 1000;
export const daysFromNow = (days: number) => new Date(Date.now() + days * day).toISOString();

type LessonSettings = Partial<Lesson> & { restriction?: AttemptRestriction };

/** Begins with its title and ends with the way out; questions in between make it a scored lesson. */
function lesson(id: string, title: string, slides: NewSlide[], settings: LessonSettings = {}): Lesson {
  const { restriction, ...others } = settings;
  const all = [slide('title', { title, subtitle: '' }), ...slides, slide('exit', {})];
  const stars = slides.map(({ data }) => data.challenge_configuration?.nb_stars ?? 0);
  const totalStars = stars.reduce((sum, count) => sum + count, 0);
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
    { moduleId: 'meeting' },
  ),
  lesson(
    'advising',
    'Asking before advising',
    [question('Which question helps most?', 'What is it for?', 'Do you need help?', 'Do you know the price?')],
    { moduleId: 'meeting' },
  ),
  lesson(
    'complaints',
    'When something went wrong',
    [question('What comes first?', 'Listening to the end', 'The terms of return', 'Calling the manager')],
    { moduleId: 'trouble', prerequisitesWithTitle: [{ id: 'greeting', title: 'The first ten seconds' }] },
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

const anything = [question('Did you see this lesson?', 'Yes', 'No')];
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

export const slideTypeLessons = [lesson('slide-types', sampleLesson.title, sampleLesson.slides)];
