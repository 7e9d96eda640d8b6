/*
 * Renders the slide menu against the real reducers and checks whether its exit button is there.
 * Each row gives the slide types, the current index and the expected answer, so index 1 of two
 * slides stands for the last one.
 */
import { createStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { initialRootState, rootReducer } from '@/app/rootReducer';
import type { Lesson } from '@/courseware/lessons/state';
import { SlideNavigationMenu } from './SlideNavigationMenu';

test.each([
  ['the first slide', ['content', 'exit'], 0, true],
  ['the closing card', ['content', 'exit'], 1, false],
  ['a last slide that leads out itself', ['content', 'quote'], 1, false],
  ['a package that ends the lesson', ['content', 'scorm'], 1, true],
])('%s: the menu has a way out beside it, or none', (_, types, index, hasExit) => {
  // The stub answers yes to any query, so the menu begins expanded. Being an EventTarget, the
  // answer also accepts listeners.
  vi.stubGlobal('matchMedia', () => Object.assign(new EventTarget(), { matches: true }));
  const slides = types.map((type, i) => ({ id: `${i}`, type, data: {} }));
  const state = initialRootState();
  const { courseware, pellum } = state;
  const lessons = {
    ...courseware.lessons,
    lessons: { a: { id: 'a', configuration: { slides } } as unknown as Lesson },
  };
  // Only the lesson and the slide index differ from the initial state.
  const playing = { courseware: { ...courseware, lessons }, pellum: { ...pellum, slideIndex: index } };
  const store = createStore(rootReducer as never, { ...state, ...playing } as never);
  render(
    <Provider store={store as never}>
      <SlideNavigationMenu lessonId="a" player={{ current: null }} />
    </Provider>,
  );
  expect(screen.getAllByRole('listitem')).toHaveLength(2);
  expect(Boolean(screen.queryByTestId('exit-lesson'))).toBe(hasExit);
});
