import { createVar, globalStyle } from '@vanilla-extract/css';
import { channelsOf } from './colors';
import { globalRules } from './layers.css';
import { baseColors, type ColorName, colorSchemes, drawnColors, schemeColors } from './palettes';

/**
 * So much of a colour, from 0 to 1, in another, as a variable that changes with the scheme. For `*.css.ts` files: the build
 * mixes, since browsers do so only from Safari 16.2 and Chrome 111 on.
 */
export function mixed(colour: ColorName | `#${string}`, share: number, ground: ColorName): string {
  const variable = createVar(`${ground}-${Math.round(share * 100)}`);
  for (const scheme of colorSchemes) {
    const known: Record<string, string> = { ...baseColors, ...schemeColors[scheme], ...drawnColors[scheme] };
    const under = channelsOf(known[ground] ?? '');
    const value = channelsOf(known[colour] ?? colour).map((channel, i) =>
      Math.round(channel * share + (under[i] ?? 0) * (1 - share)),
    );
    const rules = globalRules({ vars: { [variable]: `rgb(${value})` } });
    globalStyle(scheme === 'ks-light' ? ':root' : `:root[data-scheme="${scheme}"]`, rules);
  }
  return variable;
}

/** Shares of blue in the ground, in percent, for drawings that stay calm in every colour scheme. */
export const tints = <Share extends number>(ground: ColorName, shares: Share[]) =>
  Object.fromEntries(shares.map((share) => [share, mixed('#0d75b5', share / 100, ground)])) as Record<Share, string>;
