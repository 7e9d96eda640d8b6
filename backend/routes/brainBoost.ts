/*
 * Offers a learner's boosted slides as a quiz session: one path describes the session, the other
 * deals its slides. Both put the same list and the skipped slides from the body through
 * `findSession`, so the count announced and the slides dealt follow one rule.
 */
import { randomUUID } from 'node:crypto';
import { listOf, readBody, withFields, withTexts } from '../body';
import { asQuizSlide, boostedSlides, findSession } from '../boostedSlides';
import { paths } from '../paths';

const hasSkipSlides = withFields({ skipSlides: listOf(withTexts('slideId', 'lessonId', 'courseId')) });

/** In UTC, without saying so. */
const utcText = (time: number) => new Date(time).toISOString().replace('Z', '0000');

/**
 * Seven decimals and no zone, the shape that `utcText` makes by adding four zeros to three
 * decimals.
 */
const NEVER = '0001-01-01T00:00:00.0000000';

export const routes = paths(({ post }) => {
  post('brainBoostSession', async (c) => {
    const { skipSlides } = await readBody(c, hasSkipSlides);
    const slides = boostedSlides(c.get('learner'));
    const session = findSession(slides, skipSlides);
    // Taken from the whole list, not from the session, so the date does not depend on
    // `skipSlides`.
    const [next] = slides;
    return {
      slideCount: session.length,
      courses: [...new Set(session.map(({ courseTitle }) => courseTitle))].map((title) => ({ title })),
      availableFrom: next ? utcText(next.dueAt) : NEVER,
    };
  });
  post('brainBoostSlides', async (c) => {
    const { skipSlides } = await readBody(c, hasSkipSlides);
    const slides = findSession(boostedSlides(c.get('learner')), skipSlides).map(asQuizSlide);
    return { sessionId: randomUUID(), slides, pellumVersion: '' };
  });
});
