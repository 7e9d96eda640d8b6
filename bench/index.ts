import { courseware } from './courseware';
import { memory } from './memory';
import { player } from './player';
import { signInForm } from './signInForm';

/** `npm run bench` runs them all, `npm run bench -- signInForm` one. */
const measures: Record<string, () => Promise<Record<string, string>>> = { signInForm, memory, courseware, player };

const wished = process.argv.slice(2);
for (const [name, measure] of Object.entries(measures)) {
  if (wished.length && !wished.includes(name)) continue;
  console.log(`\n${name}`);
  for (const [what, value] of Object.entries(await measure())) console.log(`  ${what}: ${value}`);
}
