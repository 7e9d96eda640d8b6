/*
 * Styles a button in a colour given by its user, and save buttons whose background fades as it
 * changes.
 */
import { part } from './part';

/**
 * White is used where `--color` isn't set. Hover and press repeat it, so the words keep their
 * colour.
 */
const ownColour = 'var(--color, white)';
export const CustomisableButton = part(
  'Button',
  'CustomisableButton',
  {
    borderColor: ownColour,
    color: ownColour,
    selectors: { '&:hover:enabled, &:active:enabled': { color: ownColour } },
  },
  { values: { color: 'colour' }, defaults: { variant: 'pale' } },
);

const fading = { transition: 'background-color 0.5s ease' };
export const SaveButton__AnimatedIconButton = part('IconButton', 'SaveButton__AnimatedIconButton', fading);
export const SaveButton__AnimatedButton = part('Button', 'SaveButton__AnimatedButton', fading);
