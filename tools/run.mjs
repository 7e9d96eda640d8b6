// The commands of package.json. Each prepares what it needs: packages, builds, a browser. Nothing is done again
// without need. Plain JavaScript, because it runs before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';

process.chdir(join(import.meta.dirname, '..'));
process.env.PATH = [resolve('node_modules/.bin'), process.env.PATH].join(delimiter);

const [command, ...rest] = process.argv.slice(2);

/** Runs to its end, and brings its exit code. */
function attempt(program, args = [], env = {}) {
  const { status, error } = spawnSync(program, args, { stdio: 'inherit', env: { ...process.env, ...env } });
  if (error) console.error(`${program}: ${error.message}`);
  return status ?? 1;
}

/** A failure ends the whole command. */
function run(...command) {
  const status = attempt(...command);
  if (status !== 0) process.exit(status);
}

const readText = (file) => (existsSync(file) ? readFileSync(file, 'utf8') : '');

function install() {
  const lock = createHash('sha256').update(readText('package-lock.json')).digest('hex');
  const mark = 'node_modules/.installed';
  if (readText(mark) === lock) return;
  run('npm', ['ci', '--no-audit', '--no-fund']);
  writeFileSync(mark, lock);
}

const shared = [
  'slides',
  'package-lock.json',
  'tsconfig.json',
  'tools/newerFeatures.ts',
  'tools/oldestBrowsers.ts',
  'tools/precompress.ts',
  'tools/retriableImports.ts',
];
const builds = [
  {
    out: 'dist/app',
    config: 'vite.config.ts',
    sources: ['src', 'www', 'index.html', 'tools/firstLoad.ts', 'tools/signInPage.ts', 'tools/versionedTexts.ts'],
  },
  { out: 'dist/pellum', config: 'pellum/vite.config.ts', sources: ['pellum'] },
  { out: 'dist/device', config: 'device/vite.config.ts', sources: ['device'] },
];
/** Only the browser tests need it. */
const gallery = {
  out: 'dist/gallery',
  config: 'src/design/gallery/vite.config.ts',
  sources: ['src', 'www', 'gallery.html'],
};

/** Changes whenever a file below the paths does. */
function stateOf(paths) {
  const hash = createHash('sha256');
  const add = (path) => {
    const file = statSync(path);
    if (file.isDirectory()) for (const name of readdirSync(path).sort()) add(join(path, name));
    else hash.update(`${path}:${file.size}:${file.mtimeMs};`);
  };
  for (const path of paths) add(path);
  return hash.digest('hex');
}

function build(...more) {
  mkdirSync('dist', { recursive: true });
  for (const { out, config, sources } of [...builds, ...more]) {
    const state = stateOf([...sources, ...shared, config]);
    const mark = `${out}.built`;
    if (existsSync(out) && readText(mark) === state) continue;
    console.log(`Building ${out} …`);
    run('vite', ['build', '--config', config, '--logLevel', 'warn']);
    writeFileSync(mark, state);
  }
}

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find(existsSync);

/** Debian's Chromium without windows starts in less than half the time, and gives a busy machine less to do. */
const BROWSERS = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];

const findBrowser = () => process.env.CHROMIUM || BROWSERS.map(onPath).find(Boolean);

/** Debian's packages can be installed where this runs as root, as in a container. */
const canInstall = () => process.getuid?.() === 0 && onPath('apt-get');

function installPackage(names, isThere) {
  const apt = (...args) =>
    spawnSync('apt-get', args, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } });
  apt('update', '-qq');
  for (const name of names) if (!isThere()) apt('install', '-y', '-qq', '--no-install-recommends', name);
}

/** The machine's Chromium; without one Debian's package, where that can be installed, else the test tool's own. */
function browser() {
  if (!findBrowser() && canInstall()) installPackage(BROWSERS.slice(0, 2), findBrowser);
  const CHROMIUM = findBrowser();
  if (CHROMIUM) return { CHROMIUM };
  run('playwright', ['install', 'chromium']);
  return {};
}

const findServer = () => onPath('nginx');

/** The web server that serves the build in a test. Where it can be installed, the test does not go without. */
function webServer() {
  if (!findServer() && canInstall()) {
    installPackage(['nginx-light'], findServer);
    // Debian starts what it has installed. The test starts its own.
    spawnSync('service', ['nginx', 'stop'], { stdio: 'ignore' });
  }
  return { WEB_SERVER: findServer() ?? (canInstall() ? 'nginx' : '') };
}

/** Runs programs side by side. They end together: with the first of them, or with whoever started this command. */
function together(...programs) {
  const running = programs.map(([program, args, env]) =>
    spawn(program, args, { stdio: 'inherit', env: { ...process.env, ...env } }),
  );
  const stop = () => {
    for (const child of running) child.kill();
  };
  for (const child of running) {
    child.on('exit', (code) => {
      process.exitCode ||= code ?? 0;
      stop();
    });
  }
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, stop);
  // npm passes no signal on when it is ended itself.
  const parent = process.ppid;
  setInterval(() => process.ppid !== parent && stop(), 500).unref();
}

/** All stages run, whatever the others find: who mends one fault wants to know of the next. */
function check() {
  const stages = [
    ['Format and lint', 'biome', ['check']],
    ['Types', 'tsc'],
    ['Unit tests', 'vitest', ['run']],
  ];
  const results = stages.map(([name, ...command]) => ({ name, isGood: attempt(...command) === 0 }));
  console.log(`\n${results.map(({ name, isGood }) => `${isGood ? '✓' : '✗'} ${name}`).join('\n')}`);
  if (!results.every(({ isGood }) => isGood)) process.exit(1);
}

const commands = {
  start() {
    build();
    together(['node', ['--import', 'tsx', 'backend/main.ts']]);
  },
  dev() {
    together(
      ['vite', []],
      ['vite', ['--config', 'pellum/vite.config.ts', '--logLevel', 'warn']],
      ['tsx', ['watch', '--clear-screen=false', 'backend/main.ts'], { LIVE_RELOAD: 'true' }],
    );
  },
  build: () => build(),
  check,
  fix() {
    run('node', ['--import', 'tsx', 'tools/slideTypes.ts']);
    run('biome', ['check', '--write']);
  },
  test() {
    // Whoever names a browser test wants that one.
    if (!rest.length) check();
    build(gallery);
    run('playwright', ['test', ...rest], { ...browser(), ...webServer() });
  },
  texts: () => run('node', ['--import', 'tsx', 'tools/missingTexts.ts', ...rest]),
  bench() {
    build();
    run('node', ['--import', 'tsx', 'bench/index.ts', ...rest], browser());
  },
};

if (!Object.hasOwn(commands, command)) {
  console.error(`Usage: node tools/run.mjs ${Object.keys(commands).join(' | ')}`);
  process.exit(2);
}
install();
commands[command]();
