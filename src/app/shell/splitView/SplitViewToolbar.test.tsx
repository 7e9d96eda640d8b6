/*
 * Checks the toolbar's ground and title opacity for each behaviour at chosen title offsets,
 * through both contexts and without a store or real scrolling.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { ScrollContext, SplitViewMainContext, type ToolbarBehaviour } from '@/core/layout/contexts';
import { SplitViewToolbar } from './SplitViewToolbar';

function draw(toolbarBehaviour: ToolbarBehaviour, titleOffset: number) {
  const main = { mainRoute: 'lesson', mainParams: { id: '40' }, title: 'Fire safety', toolbarBackgroundColor: 'navy' };
  render(
    <ScrollContext value={{ titleOffset } as never}>
      <SplitViewMainContext value={{ ...main, toolbarBehaviour } as never}>
        <SplitViewToolbar />
      </SplitViewMainContext>
    </ScrollContext>,
  );
  // An opacity that was never set reads as an empty string and counts as 1, whereas "0" is a
  // non-empty string and stays 0.
  return {
    background: screen.getByTestId('main-toolbar').style.background,
    opacity: Number(screen.getByTestId('toolbar-title').style.opacity || 1),
  };
}

// The margin of 4 comes off first: 29 leaves 25, so 1 - (0.25 + 0.25) = 0.5. For 104 the result
// would be -0.25, which is held at 0.
test.each<[ToolbarBehaviour, string, number, ReturnType<typeof draw>]>([
  ['fixed', 'in view', 100, { background: 'navy', opacity: 1 }],
  ['transparent', 'in view', 100, { background: '', opacity: 0 }],
  ['transparent', 'scrolled away', 0, { background: 'navy', opacity: 1 }],
  ['sticky', 'in view', 104, { background: '', opacity: 0 }],
  ['sticky', 'nearly away', 29, { background: '', opacity: 0.5 }],
  ['sticky', 'scrolled away', -50, { background: '', opacity: 1 }],
])('a %s toolbar while the title of the screen is %s', (behaviour, _, titleOffset, looks) => {
  expect(draw(behaviour, titleOffset)).toEqual(looks);
});
