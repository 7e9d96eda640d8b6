import { courseware } from './courseware';
import { type Figures, report } from './figures';
import { home } from './home';
import { memory } from './memory';
import { player } from './player';
import { queue } from './queue';
import { search } from './search';
import { signInForm } from './signInForm';
import { start } from './start';

/** `npm run bench` runs them all, `npm run bench -- signInForm` one. It fails above a budget. */
const measures: Record<string, () => Promise<Figures>> = {
  signInForm,
  home,
  start,
  memory,
  courseware,
  player,
  search,
  queue,
};

const wished = process.argv.slice(2);
for (const [name, measure] of Object.entries(measures)) {
  if (wished.length && !wished.includes(name)) continue;
  console.log(`\n${name}`);
  if (!report(await measure())) process.exitCode = 1;
}
