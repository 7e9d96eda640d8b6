import { controlStyle } from '../theme/layers.css';

const text = (fontSize: number, lineHeight: number, fontWeight: number) => ({
  fontSize: `${fontSize / 16}rem`,
  lineHeight: `${lineHeight / 16}rem`,
  fontWeight,
});

export const variants = {
  titleLarge: controlStyle(text(24, 32, 600), 'WebUiTypography--titleLarge'),
  headlineSmall: controlStyle(text(20, 26, 600), 'WebUiTypography--headlineSmall'),
  bodyMedium: controlStyle(text(14, 20, 400), 'WebUiTypography--bodyMedium'),
  labelLarge: controlStyle(text(14, 20, 600), 'WebUiTypography--labelLarge'),
};
