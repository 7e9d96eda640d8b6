import type { CSSProperties } from 'react';
import type { StyleObject } from '@/courseware/styles';
import { colors } from '@/design/theme/colors';

/** What the words of an activity's header stand on. */
export const headerGround = ({ text, background: { color, image } }: StyleObject) =>
  ({
    color: text || colors.fixedWhite,
    backgroundColor: color || colors.blue,
    backgroundImage: image || undefined,
    '--link-color': 'currentColor',
  }) as CSSProperties;
