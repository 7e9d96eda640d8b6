import type { ComponentPropsWithRef, CSSProperties } from 'react';
import { Backdrop } from '@/courseware/Backdrop';
import type { StyleObject } from '@/courseware/styles';
import { colors } from '@/design/theme/colors';
import * as styles from './header.css';

/** Its course, which knows the colours of an activity, has not come: until then the words stand on the page itself. */
export const unknownLook: StyleObject = { text: colors.text, background: { color: colors.white } };

/** What an activity is about, in its own colours. */
export function ActivityHeader({ look, children, ...rest }: ComponentPropsWithRef<'header'> & { look: StyleObject }) {
  return (
    <header
      className={styles.header}
      style={{ color: look.text, '--link-color': 'currentColor' } as CSSProperties}
      {...rest}
    >
      <Backdrop look={look} />
      {children}
    </header>
  );
}
