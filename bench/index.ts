import { register } from 'node:module';
import { courseware } from './courseware';
import { crowds } from './crowds';
import { type Figures, report } from './figures';
import { home } from './home';
import { memory } from './memory';
import { player } from './player';
import { queue } from './queue';
import { search } from './search';
import { signInForm } from './signInForm';
import { start } from './start';

/** What is measured without a browser imports features with their style sheets, and what the build puts into them. */
const asBuilt = `export async function load(url, context, next) {
  if (url.includes('.css')) return { format: 'module', source: 'export default ""', shortCircuit: true };
  const module = await next(url, context);
  const source = String(module.source);
  return source.includes('import.meta.env') ? { ...module, source: 'import.meta.env ??= { BASE_URL: "/" };' + source } : module;
}`;
register(`data:text/javascript,${encodeURIComponent(asBuilt)}`);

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
  crowds,
};

const wished = process.argv.slice(2);
for (const [name, measure] of Object.entries(measures)) {
  if (wished.length && !wished.includes(name)) continue;
  console.log(`\n${name}`);
  if (!report(await measure())) process.exitCode = 1;
}
