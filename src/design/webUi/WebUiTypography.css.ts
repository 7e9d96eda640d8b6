/*
 * Defines the classes for the text variants. The keys of `variants` also form the type of the
 * `variant` prop of `WebUiTypography`, so renaming one affects its callers.
 */
import { controlStyle } from '../theme/layers.css';
import { textStyle } from '../theme/theme';

export const variants = {
  titleLarge: controlStyle(textStyle(24, 32, 600), 'WebUiTypography--titleLarge'),
  headlineSmall: controlStyle(textStyle(20, 26, 600), 'WebUiTypography--headlineSmall'),
  bodyMedium: controlStyle(textStyle(14, 20, 400), 'WebUiTypography--bodyMedium'),
  labelLarge: controlStyle(textStyle(14, 20, 600), 'WebUiTypography--labelLarge'),
};
