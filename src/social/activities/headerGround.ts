import type { CSSProperties } from 'react';
import type { StyleObject } from '@/courseware/styles';
import { colors } from '@/design/theme/colors';

/** Its course, which knows the colours of an activity, has not come: until then the words stand on the page itself. */
export const unknownLook: StyleObject = { text: colors.text, background: { color: colors.white } };

/** What the words of an activity's header stand on. */
export const headerGround = ({ text, background: { color, image } }: StyleObject) =>
  ({
    color: text || colors.fixedWhite,
    backgroundColor: color || colors.blue,
    backgroundImage: image || undefined,
    '--link-color': 'currentColor',
  }) as CSSProperties;
