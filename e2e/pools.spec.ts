/*
 * Plays lessons with question pools through the learner's app, from the greeting to the summary.
 * Both tests build their content with one question maker, store it with fillLesson, and answer by
 * the button's text, so a right answer is "Yes" and a wrong one "No". The first test also compares
 * what the page says with the records that the backend kept, so its steps depend on their order.
 */
import { expect, test } from './fixtures';
import { answerQuestion, fillLesson, playerOf, startLesson } from './lessons';

const question = (id: string) => ({
  id,
  type: 'multiple-choice-game',
  templateName: 'Multiple Choice',
  data: { title: `Question ${id}`, answers: [{ content: 'Yes', correct: true }, { content: 'No' }], answer: {} },
});

test('a question pool that was left goes on at the first question without an answer, and counts them all', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  const content = ['a', 'b', 'c', 'd'].map(question);
  const stars = { challenge_configuration: { weighting: 3, nb_stars: 3 } };
  await fillLesson(page, [{ type: 'question-pool', content, nbQuestionsToAsk: 3, ...stars }]);
  const player = await startLesson(page, 'greeting');
  const title = player.locator('.slide.active #title');
  await player.getByRole('button', { name: "let's go" }).click();
  const asked: string[] = [];
  // Two of the three questions are answered here; the third is left open.
  for (const place of [2, 3]) {
    await expect(page.getByText(`You are on slide ${place} of 5`)).toBeAttached();
    asked.push(await title.innerText());
    await answerQuestion(player, 'Yes');
    // Without this wait, the next round could read the title of the slide that is leaving.
    await expect(title).not.toHaveText(asked.at(-1) ?? '');
  }
  const last = await title.innerText();
  await page.getByTestId('exit-lesson').click();
  await expect(page.getByTestId('start-lesson')).toHaveText('Resume Lesson');
  await page.reload();
  await page.getByTestId('start-lesson').click();
  await expect(playerOf(page).locator('.slide.active #title')).toHaveText(last);
  await answerQuestion(playerOf(page), 'No');
  await playerOf(page).getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('67%');
  await expect(page.getByTestId('lesson-summary')).toContainText('2 out of');
  await expect(page.getByTestId('lesson-summary')).not.toContainText('Untitled');
  const results = (await backend.records(username)).filter((record) => 'questionPoolAttempt' in record);
  // One record per answer, with the running score: yes 1, yes 2, no still 2, hence 67% of 3.
  expect(results).toMatchObject([{ weightedScore: 1 }, { weightedScore: 2 }, { weightedScore: 2, nb_stars_earned: 2 }]);
  expect(new Set([...asked, last]).size).toBe(3);
});

test('a pool asks what there is, and one without questions costs nothing', async ({ page, signIn }) => {
  await signIn();
  const weighed = { type: 'question-pool', challenge_configuration: { weighting: 1 } };
  // Of all these entries one question can be asked, so a single "Yes" must give 100%.
  await fillLesson(page, [
    { ...weighed, content: null },
    { ...weighed, content: [null, { ...question('a'), data: null }, question('b')] },
  ]);
  const player = await startLesson(page, 'greeting');
  await player.getByRole('button', { name: "let's go" }).click();
  await answerQuestion(player, 'Yes');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('100%');
});
