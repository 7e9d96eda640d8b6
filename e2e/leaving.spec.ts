import { expect, test } from './fixtures';
import { answer, answerQuestion, startLesson } from './lessons';

for (const width of [390, 1280]) {
  test(`a lesson that opens from another, or from its result, has a player of its own, at ${width} px`, async ({
    page,
    signIn,
  }) => {
    await signIn();
    await page.setViewportSize({ width, height: 800 });
    // As a push message does.
    const open = (id: string) => page.evaluate((path) => __router.trigger(path, false), `/lesson/${id}/play`);
    const player = await startLesson(page, 'greeting');
    await open('advising');
    await answer(player, 'What is it for?');
    await player.getByRole('button', { name: 'Exit Lesson' }).click();
    await expect(page.getByTestId('lesson-summary')).toContainText('Nice work, you’re done!');
    await open('greeting');
    await answerQuestion(player, 'Look up and say hello');
  });
}
