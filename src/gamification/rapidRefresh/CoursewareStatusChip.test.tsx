/*
 * Checks that signs and bars carry their status as an accessible name only, and that the bar's
 * widths follow its numbers.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { CoursewareStatus } from '@/courseware/records';
import { CoursewareStatusChip, ProgressBar } from './CoursewareStatusChip';

/**
 * A fraction on purpose: the bar is drawn 40.4% wide while its label is rounded to 40%.
 */
const progress = { current: 40.4, target: 60 };

test.each<[CoursewareStatus['id'], string]>([
  ['locked', 'img'],
  ['complete', 'img'],
  ['in-progress', 'progressbar'],
])('a status that is %s shows without words', (id, role) => {
  render(<CoursewareStatusChip status={{ id, text: 'Told' }} progress={progress} />);
  expect(screen.getByRole(role, { name: 'Told' })).toBeTruthy();
  // The words must not be drawn as text as well.
  expect(screen.queryByText('Told')).toBeNull();
});

test('a progress bar is as long as its share, and says it where that is asked for', () => {
  render(<ProgressBar {...progress} showPercentage />);
  expect(screen.getByTestId('currentPercentage').style.width).toBe('40.4%');
  expect(screen.getByTestId('targetPercentage').style.width).toBe('60%');
  expect(screen.getByTestId('progressPercentage').textContent).toBe('40%');
});
