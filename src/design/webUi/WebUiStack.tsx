/*
 * Stacks its children in a column by translating a few short props for `Box`. The remaining props
 * are spread last, so they win over those set here.
 */
import type { CSSProperties } from 'react';
import { Box, type BoxProps } from '../primitives/Box';

const spacings = { s1: 1 };

type WebUiStackProps = Omit<BoxProps, 'flex'> & {
  align?: CSSProperties['alignItems'];
  justify?: CSSProperties['justifyContent'];
  spacing?: keyof typeof spacings;
};

/** Things below each other. */
export const WebUiStack = ({ align, justify, spacing, ...props }: WebUiStackProps) => (
  <Box
    flex
    flexDirection="column"
    alignItems={align}
    justifyContent={justify}
    gap={spacing && spacings[spacing]}
    {...props}
  />
);
