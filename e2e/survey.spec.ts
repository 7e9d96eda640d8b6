/*
 * Takes one learner through the same lesson twice and checks what the survey that follows the
 * summary sends. The first round answers in free text, the second declines. Both rounds share the
 * survey locator, which is looked up anew at each use, and both must see it hidden again at the
 * end.
 */
import { expect, test } from './fixtures';
import { answer, startLesson } from './lessons';

test('after a lesson, a learner on their own answers or declines a question about themselves', async ({
  page,
  backend,
  signIn,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  const { tokens } = await signIn({ like: 'noa@example.com' });
  // Whoever has rated the course is not asked for that first.
  const headers = { token: tokens.find(({ type }) => type === 'CampusToken')?.value ?? '' };
  const data = { rating: 5, review: '' };
  await page.request.post(`${backend.address}/api/courses/safety/rating`, { headers, data });
  const finishLesson = async () => {
    const player = await startLesson(page, 'lifting');
    await answer(player, 'Your legs');
    await player.getByRole('button', { name: 'Exit Lesson' }).click();
    await page.getByTestId('lesson-summary').getByRole('button', { name: 'Close' }).click();
  };
  const survey = page.getByTestId('demographic-survey');
  const submit = survey.getByRole('button', { name: 'Submit' });

  await finishLesson();
  await survey.getByText('Something else').click();
  // Choosing the option does not suffice: Submit stays disabled until the text box beside it is
  // filled.
  await expect(submit).toBeDisabled();
  await survey.getByRole('textbox', { name: 'Something else' }).fill('I write the rota');
  // The wait is set up before the click, because a request that has already gone out would be
  // missed.
  const sent = page.waitForRequest('**/api/demographic-questions/answers');
  await submit.click();
  expect((await sent).postDataJSON()).toEqual({
    demographicAnswers: [{ id: 'role-other', freetext: 'I write the rota' }],
  });
  await expect(survey).toBeHidden();

  await finishLesson();
  // This round's question has a text box from the start, and its opt-out names "goal" in the
  // address, where the first answer carried "role-other".
  await expect(survey.getByRole('textbox')).toBeVisible();
  const declined = page.waitForRequest('**/api/demographic-questions/goal/opt-out');
  await survey.getByRole('button', { name: 'No thanks' }).click();
  await declined;
  await expect(survey).toBeHidden();
});
