import type { SlideMarkupTemplate } from '../markup/locals';
import { framePartial, safeAddress } from '../packages';

/** The page as it is now, not as it was kept from another day. */
export function freshAddress(address: string | undefined): string | undefined {
  if (!address || !safeAddress(address, document.baseURI)) return undefined;
  const [page = '', ...anchor] = address.split('#');
  const fresh = `${page}${page.includes('?') ? '&' : '?'}timestamp=${Date.now()}`;
  return [fresh, ...anchor].join('#');
}

export const urlTemplate: SlideMarkupTemplate<'url'> = (locals) =>
  framePartial(locals, {
    class: 'url-object',
    src: freshAddress(locals.url),
    sandbox: 'allow-scripts allow-same-origin allow-forms',
  });
