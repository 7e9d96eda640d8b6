import { SPLIT_VIEW_SIZES } from '@/core/router/layouts';
import { FALLBACK_LANGUAGE } from '@/core/texts/languages';
import { findStartLanguage } from '@/core/texts/startLanguage';
import { START_FORM_ID } from '@/session/login/startForm';

/** The form for a phone and for a wide window, where a picture stands beside it. */
export type Forms = { phone: string; wide: string };

/** The texts of the form in each language, by their keys. */
export type Words = Record<string, Record<string, string>>;

/** Found by the start page: there is no session yet. */
declare const isFormFirst: boolean;

/** Put in by the build. */
declare const FORMS: Forms;
declare const WORDS: Words;

/** Parameters that leave the learner where they are. */
const HARMLESS = ['lang', 'content_lang', 'theme'];

/** Without a session, these addresses lead to the form. Other addresses may sign in, or show something else. */
function leadsToForm(): boolean {
  const path = location.pathname.slice(import.meta.env.BASE_URL.length);
  const parameters = [...new URLSearchParams(location.search).keys()];
  return /^(home|login)?$/.test(path) && !location.hash && parameters.every((name) => HARMLESS.includes(name));
}

function isForm(): boolean {
  const { FOR_CHINA, IS_EMBEDDED } = globalThis.__ENV__ ?? { FOR_CHINA: 'true' };
  return isFormFirst && FOR_CHINA !== 'true' && !IS_EMBEDDED && leadsToForm();
}

/** Shows the sign-in form while the app is on its way, which goes on with it. */
function show(): void {
  const language = findStartLanguage() ?? FALLBACK_LANGUAGE;
  const words = WORDS[language] ?? WORDS[language.replace(/-.*/, '')] ?? WORDS[FALLBACK_LANGUAGE];
  const { dataset } = document.documentElement;
  const isWide = window.innerWidth > SPLIT_VIEW_SIZES.lg.breakpoint;
  const settings = globalThis.__ENV__ as unknown as Record<string, string>;
  const page = document.createElement('div');
  page.id = START_FORM_ID;
  page.innerHTML = (isWide ? FORMS.wide : FORMS.phone)
    .replace(/{{(.*?)}}/g, (_, name) => words?.[name] ?? settings[name] ?? '')
    .replace('/logo.svg', dataset.scheme?.endsWith('-dark') ? '/logo-white.svg' : '/logo.svg');
  page.addEventListener('submit', (event) => {
    event.preventDefault();
    page.dataset.sent = '';
  });
  document.documentElement.lang = language;
  document.querySelector('.launch')?.setAttribute('inert', '');
  document.body.append(page);
}

if (isForm()) show();
