import { Typography } from '../primitives/Typography';
import { variants } from '../primitives/Typography.css';
import type { TypographyVariant } from '../theme/theme';

export const Texts = () =>
  (Object.keys(variants) as TypographyVariant[]).map((variant) => (
    <Typography key={variant} variant={variant} as="p" mb={1}>
      {variant}: the quick brown fox jumps over the lazy dog
    </Typography>
  ));
