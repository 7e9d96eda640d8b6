/*
 * Lets a second learner or the back end change things while the first learner's page is open, and
 * checks that the page catches up. The other side acts through requests and back-end settings, not
 * through a second browser. Where a page must notice a change by itself, its clock is moved on by
 * a minute and a visibilitychange event is sent, so no test really waits that long.
 */
import { expect, test } from './fixtures';

test('what others do meanwhile holds: a grade, another video, and what is closed to a learner', async ({
  page,
  signIn,
  backend,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  const ben = await backend.addLearner({ like: 'ben@example.com' });
  // Calls the API as the given learner, using that learner's own token, and gives back the parsed
  // body. A reply that is not JSON makes it fail.
  const send = async (who: typeof ben, method: string, path: string, data?: object) => {
    const token = who.tokens.find(({ type }) => type === 'CampusToken')?.value ?? '';
    const reply = await page.request.fetch(`${backend.address}/api/${path}`, { method, headers: { token }, data });
    return reply.json();
  };
  const film = (name: string) => ({
    content: 'See for yourself',
    media: [{ type: 'Video', location: `${backend.address}/cdn/media/video/upload/posts/${name}.mp4` }],
  });
  // The time makes the text unique to this run, so finding it or not says something about this
  // very post.
  const text = `Nobody but those who have handed in ${Date.now()}`;
  // The three posts do not depend on each other and are sent together; Promise.all keeps their
  // order for the names on the left.
  const [work, story, talk] = await Promise.all([
    send(ben, 'POST', 'assessments/say-it-back/posts', { content: text, media: [] }),
    send(ben, 'POST', 'discussions/hardest-customer/posts', film('before')),
    send(ben, 'POST', 'discussions/what-helped/posts', { content: text, media: [] }),
  ]);

  const ada = await signIn();
  // The clock has to be replaced before the page loads, so that the timers the app starts are the
  // ones that runFor moves.
  await page.clock.install();
  // Ada has not handed in anything yet, so a direct link to a peer's work must show the request to
  // submit in place of the text.
  await page.goto(`/submission/say-it-back/post/${work.id}`);
  await expect(page.getByText("Please submit an assignment to view your peers' submissions.")).toBeVisible();
  await expect(page.getByText(text)).toHaveCount(0);
  await page.goto(`/discussion/what-helped/post/${talk.id}`);
  // The overlay names the discussion that has to be done first.
  await expect(page.getByTestId('locked-overlay')).toContainText('Your hardest customer');
  await expect(page.getByText(text)).toHaveCount(0);

  await page.goto(`/discussion/hardest-customer/post/${story.id}`);
  const video = page.locator('video');
  await expect(video).toHaveJSProperty('currentSrc', `${film('before').media[0]?.location}#t=0.1`);
  await send(ben, 'PATCH', `discussions/hardest-customer/posts/${story.id}`, film('after'));
  // The page stays open at the same post; the new address of the video has to arrive without a
  // reload.
  await page.clock.runFor(60_000);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(video).toHaveJSProperty('currentSrc', `${film('after').media[0]?.location}#t=0.1`);

  const own = await send(ada, 'POST', 'assessments/say-it-back/posts', { content: 'Mine', media: [] });
  await page.goto(`/submission/say-it-back/post/${own.id}`);
  await page.getByRole('button', { name: 'Edit' }).click();
  await page.getByRole('textbox').fill('Mine, and better');
  // The grade comes while the edit form is open, so the page still offers to resubmit work that
  // has meanwhile passed.
  await backend.grade({
    username: ada.username,
    assessmentId: 'say-it-back',
    status: 'Passed',
    feedback: 'Good as it was',
  });
  await page.getByRole('button', { name: 'Resubmit' }).click();
  await expect(page.getByRole('alert')).toHaveText('Submission: Passed');
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByRole('button', { name: 'Edit' })).toHaveCount(0);
  // The back end is asked as well: the late attempt must not have undone the grade.
  expect(await send(ada, 'GET', 'assessments/say-it-back/progress')).toMatchObject({ status: 'Passed' });
});

test('what a learner writes on a post that is deleted meanwhile can still be read', async ({
  page,
  signIn,
  backend,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  const { username } = await signIn();
  await page.clock.install();
  await page.goto('/discussion/hardest-customer');
  await page.getByRole('button', { name: 'Reply' }).first().click();
  await page.getByRole('textbox').fill('Long thought about');
  // From now on posts in discussions are gone for this learner, while the reply is still being
  // typed.
  await backend.set({ path: '/api/app/discussions/*/posts/*', username, status: 404 });
  await page.clock.runFor(60_000);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('This post has been deleted.')).toBeVisible();
  await expect(page.getByText('Long thought about')).toBeVisible();
});
