import i18next from 'i18next';
import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { IsMobileContext } from '@/core/layout/contexts';
import type { AppRouter } from '@/core/router/AppRouter';
import { Login } from '@/session/login/Login';
import { initialSessionState } from '@/session/login/state';
import '@/session/feature';
import type { Forms } from './show';

const nothing = () => undefined;

const store = { getState: () => ({ session: initialSessionState }), dispatch: nothing, subscribe: () => nothing };

const draw = (isMobile: boolean) =>
  renderToStaticMarkup(
    <Provider store={store as never}>
      <IsMobileContext value={{ isMobile }}>
        <Login />
      </IsMobileContext>
    </Provider>,
    // The picture is known before it is needed: it stands in the page already.
  ).replace(/<link .*?>/g, '');

/**
 * The sign-in form as markup, for the start page. Runs while the app is built. `{{key}}` stands for each text, and
 * `{{NAME}}` for a setting of the deployment.
 */
export function drawForm(base: string): Forms {
  const getHistory = () => ({ createHref: (to: string) => base + to.slice(1) });
  globalThis.__router = { getHistory } as unknown as AppRouter;
  i18next.init({ initAsync: false, nsSeparator: false, parseMissingKeyHandler: (key) => `{{${key}}}` });
  return { phone: draw(true), wide: draw(false) };
}
