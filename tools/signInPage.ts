import { readdirSync, readFileSync } from 'node:fs';
import { vanillaExtractPlugin } from '@vanilla-extract/vite-plugin';
import { build, createServer, type InlineConfig, type Plugin, type ResolvedConfig } from 'vite';
import type { drawForm } from '../src/app/start/signInPage/drawForm';
import type { Forms, Words } from '../src/app/start/signInPage/show';

const SOURCES = '/src/app/start/signInPage';

type StyleOptions = Parameters<typeof vanillaExtractPlugin>[0];

const sharedConfig = ({ root, base }: ResolvedConfig): InlineConfig => ({
  root,
  base,
  configFile: false,
  logLevel: 'warn',
  resolve: { tsconfigPaths: true },
});

/** The form as the app draws it, with the class names of its style sheets. */
async function drawForms(config: ResolvedConfig, styles: StyleOptions): Promise<Forms> {
  // Read by the code below as it loads.
  globalThis.__ENV__ = { CLOUDINARY_CDN_URL: '{{CLOUDINARY_CDN_URL}}' } as typeof globalThis.__ENV__;
  const server = await createServer({
    ...sharedConfig(config),
    appType: 'custom',
    plugins: [vanillaExtractPlugin(styles)],
    server: { middlewareMode: true, ws: false, hmr: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  try {
    const module = (await server.ssrLoadModule(`${SOURCES}/drawForm.tsx`)) as { drawForm: typeof drawForm };
    return module.drawForm(config.base);
  } finally {
    await server.close();
  }
}

const CHARACTERS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '"': '&quot;' };

type Catalogue = { [name: string]: Catalogue | string } | string | undefined;

function findText(catalogue: Catalogue, key: string): string | undefined {
  const text = key
    .split('.')
    .reduce<Catalogue>((part, name) => (typeof part === 'object' ? part[name] : undefined), catalogue);
  return typeof text === 'string' ? text.replace(/[&<"]/g, (character) => CHARACTERS[character] ?? '') : undefined;
}

/** What a language lacks is said in English. */
function collectWords(form: string, folder: string): Words {
  const keys = new Set([...form.matchAll(/{{([a-z].*?)}}/g)].map(([, key = '']) => key));
  const read = (language: string) => {
    const catalogue = JSON.parse(readFileSync(`${folder}/${language}/learners-experience.json`, 'utf8'));
    return Object.fromEntries([...keys].flatMap((key) => [[key, findText(catalogue, key)]]).filter(([, text]) => text));
  };
  const english = read('en');
  for (const key of keys) if (!english[key]) throw new Error(`The sign-in form shows ${key}, which has no text`);
  const languages = readdirSync(folder).filter((language) => !/-[A-Z]/.test(language));
  return Object.fromEntries(languages.map((language) => [language, { ...english, ...read(language) }]));
}

/** The script of the start page that shows the form. */
async function bundleScript(config: ResolvedConfig, forms: Forms): Promise<string> {
  const words = collectWords(forms.phone, `${config.publicDir}/locales`);
  const result = await build({
    ...sharedConfig(config),
    define: { FORMS: JSON.stringify(forms), WORDS: JSON.stringify(words) },
    publicDir: false,
    build: {
      write: false,
      target: config.build.target,
      rolldownOptions: { input: `${config.root}${SOURCES}/show.ts`, output: { format: 'iife' } },
    },
  });
  const [output] = [result].flat();
  if (!output || !('output' in output)) throw new Error('The script of the start page was not built');
  return output.output[0].code;
}

/**
 * Puts the sign-in form into the start page, where it can be typed into long before the app is there. `styles` are the
 * options with which the app's style sheets are made.
 */
export function signInPage(styles: StyleOptions): Plugin {
  let config: ResolvedConfig;
  return {
    name: 'sign-in-page',
    // The gallery, which names its page, is none of the app's.
    apply: ({ build }, { command }) => command === 'build' && !build?.rolldownOptions?.input,
    configResolved(resolved) {
      config = resolved;
    },
    transformIndexHtml: {
      order: 'post',
      async handler() {
        const script = await bundleScript(config, await drawForms(config, styles));
        return [{ tag: 'script', children: script.replaceAll('</', '<\\/'), injectTo: 'body' }];
      },
    },
  };
}
