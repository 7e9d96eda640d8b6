/** This file, as the start page of its own release names it. */
const ownName = import.meta.url.replace(/^.*\//, '');

/** How long a learner waits at most to hear of a new release, in milliseconds. */
const ASKING_TIME = 2000;

async function isGone(): Promise<boolean> {
  const startPage = await fetch(import.meta.env.BASE_URL, { cache: 'no-cache' });
  return startPage.ok && !(await startPage.text()).includes(ownName);
}

/** Whether the server has another release by now than the one that runs here: code that has not loaded yet may be gone. */
export function hasNewRelease(): Promise<boolean> {
  const late = new Promise<boolean>((resolve) => setTimeout(() => resolve(false), ASKING_TIME));
  return import.meta.env.DEV ? Promise.resolve(false) : Promise.race([isGone().catch(() => false), late]);
}
