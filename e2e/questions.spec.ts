import { sampleLesson } from '../slides/sampleLesson';
import { expect, test } from './fixtures';
import { PlayerHost } from './playerHost';

const answer = { correct: 'Well done', incorrect: 'Not quite' };
const feedback = { hasAnswerFeedback: true };
const picture = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

const texts = (right: string, wrong: string) => [{ content: wrong }, { content: right, correct: true }];
const pictures = [{ image: `${picture}#right`, correct: true }, { image: `${picture}#wrong` }];
const column = { title: 'Which?', correct: 'Right', incorrect: ['Wrong'] };

/** Each slide with the answers that are chosen on it, and what comes of them. */
const questions = [
  { slide: { type: 'multiple-choice-game', answers: texts('<b>Right</b>', 'Wrong') }, choose: ['Right'], right: true },
  {
    slide: { type: 'multiple-choice-game', answers: texts('Right', 'Wrong') },
    choose: ['Right', 'Wrong'],
    right: false,
  },
  {
    slide: { type: 'multiple-choice-game', selectable: 3, answers: [...texts('One', 'Wrong'), ...texts('Two', 'Bad')] },
    choose: ['One', 'Wrong', 'Two', 'Wrong'],
    right: true,
  },
  { slide: { type: 'carousel', answers: texts('Right', 'Wrong') }, choose: ['Right'], right: true },
  {
    slide: { type: 'chat', message: { content: 'Well?' }, answers: { correct: 'Right', incorrect: ['Wrong'] } },
    choose: ['Wrong'],
    right: false,
  },
  {
    slide: { type: 'matrix', columns: [column, { ...column, correct: 'True' }] },
    choose: ['Right', 'True'],
    right: true,
  },
];

for (const { slide, choose, right } of questions) {
  test(`${slide.type}: ${choose.join(', ')} is ${right ? 'right' : 'wrong'}`, async ({ page, backend }) => {
    const slides = [{ title: 'Which one?', answer, ...slide }];
    const host = await PlayerHost.open(page, backend.address, { slides, style: feedback });
    for (const name of choose) await host.slide.getByRole('button', { name }).click();
    await host.slide.getByRole('button', { name: 'Continue' }).click();
    await expect(host.player.getByRole('dialog', { name: right ? 'Well done' : 'Not quite' })).toBeVisible();

    const given = expect.objectContaining({
      answer: expect.objectContaining({ id: expect.any(String), correct: right }),
    });
    const counted = choose.filter((name) => choose.lastIndexOf(name) === choose.indexOf(name)).slice(right ? 0 : -1);
    expect(await host.payloads('interaction')).toEqual([
      expect.objectContaining({ correct: right, tooSlow: false, answerDetails: counted.map(() => given) }),
    ]);

    await host.player.getByRole('button', { name: 'Continue' }).last().click();
    await host.waitFor('exit');
  });
}

test.describe('by touch', () => {
  test.use({ hasTouch: true });

  test('pictures are chosen by finger and key; a refused one stays out', async ({ page, backend }) => {
    const slides = [{ type: 'image-multiple-choice', title: 'Which one?', reject: true, answers: pictures }];
    const host = await PlayerHost.open(page, backend.address, { slides });
    const [right, wrong] = [0, 1].map((i) => host.slide.locator('.tappy').nth(i));
    await wrong?.tap();
    await expect(host.slide.getByRole('button', { name: 'Continue' })).toBeHidden();
    await right?.press('Enter');
    await host.slide.getByRole('button', { name: 'Continue' }).press('Enter');
    // Without feedback nothing is to be pressed: the slide moves on.
    await host.waitFor('exit');
    expect(await host.payloads('interaction')).toMatchObject([
      { correct: true, answerDetails: [{ answer: { content: `${picture}#right`, correct: true } }] },
    ]);
  });
});

test('a question that runs out of time is wrong, and says what was chosen until then', async ({ page, backend }) => {
  const game = { timer: { limit: 1, 'out-of-time-prompt': 'Too late' } };
  const slides = [{ type: 'multiple-choice-game', title: 'Quick', answers: texts('Right', 'Wrong'), answer, game }];
  const host = await PlayerHost.open(page, backend.address, { slides, style: feedback });
  await expect(host.player.getByRole('dialog', { name: 'Too late' })).toBeVisible();
  expect(await host.payloads('interaction')).toMatchObject([
    { correct: false, tooSlow: true, answerDetails: [{ question: { content: 'Quick' }, answer: { correct: false } }] },
  ]);
});

for (const direction of ['ltr', 'rtl'] as const) {
  test(`every example slide shows without an error, ${direction}`, async ({ page, backend }) => {
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(message));
    page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
    const slides = sampleLesson.slides.map(({ type, data }) => ({ ...data, type }));
    const host = await PlayerHost.open(page, backend.address, { slides, style: { direction } });
    for (const index of slides.keys()) {
      await host.send('subscribe:event:goToPage', index);
      await expect(host.slide).toHaveClass(new RegExp(`slide-${slides[index]?.type}`));
      await expect(host.slide).toHaveClass(/state-(prompt|touched)/);
    }
    expect(errors).toEqual([]);
  });
}
