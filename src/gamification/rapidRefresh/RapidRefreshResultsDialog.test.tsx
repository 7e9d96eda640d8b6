/*
 * Checks when an answer in the results list is drawn as words and when as pictures.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { RapidRefreshAnswerList } from './RapidRefreshResultsDialog';

const folder = 'https://media.example/image/upload';

// A file name without an address stays text, a bar separates two pictures, and a capital extension
// counts too.
test.each([
  ['holiday photo.jpg', []],
  [`${folder}/my shelf.png`, [`${folder}/my%20shelf.png`]],
  [`${folder}/lamp.png | ${folder}/mug.JPG`, [`${folder}/lamp.png`, `${folder}/mug.JPG`]],
])('the answer "%s" shows as words, or as the pictures that it names', (content, pictures) => {
  const answers = [{ content, correct: true, userSelected: false }];
  render(<RapidRefreshAnswerList items={[{ correct: true, question: '', takeaway: '', answers }]} color="black" />);
  const answer = screen.getByTestId('your-answer');
  // The src property gives the address as the DOM has parsed it, hence %20 for the space.
  expect([...answer.querySelectorAll('img')].map(({ src }) => src)).toEqual(pictures);
  expect(answer.textContent).toBe(pictures.length ? '' : content);
});
