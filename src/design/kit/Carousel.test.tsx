/*
 * Drives the carousel through a header that reads `useCarousel`, as a real user of it would. The
 * counter in the header shows the chosen step at once, while the step itself is awaited, since the
 * old one has to leave first.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Carousel } from './Carousel';
import { useCarousel } from './CarouselContext';

function Header() {
  const { currentStep, totalSteps, nextStep, lastStep, goToStep } = useCarousel();
  // Two moves in one handler must both count, though no render comes between them.
  const twice = () => {
    nextStep();
    nextStep();
  };
  return (
    <>
      <output>{`${currentStep} of ${totalSteps}`}</output>
      {Object.entries({ nextStep, lastStep, twice }).map(([name, onClick]) => (
        <button key={name} type="button" onClick={onClick}>
          {name}
        </button>
      ))}
      <input onChange={({ target }) => goToStep(Number(target.value))} />
    </>
  );
}

/**
 * The key repeats the text, so a test can find a step's words by its key.
 */
const steps = ['one', 'two', 'three', 'four'].map((text) => <p key={text}>{text}</p>);

test.each([
  [
    false,
    [
      ['nextStep', 2],
      ['lastStep', 1],
      ['lastStep', 1],
      ['twice', 3],
      [9, 4],
      ['nextStep', 4],
      [0, 1],
    ],
  ],
  [
    true,
    [
      ['lastStep', 4],
      ['nextStep', 1],
      ['twice', 3],
      [7, 1],
      [-2, 4],
    ],
  ],
] as const)('steps end at the ends, or go round (%s)', async (infinite, presses) => {
  // The loose text and the null must not count as steps, or the total would not stay 4.
  render(
    <Carousel infinite={infinite} header={<Header />}>
      {steps}
      no step
      {null}
    </Carousel>,
  );
  // Each press starts where the last one ended; a number is typed into the header's input.
  for (const [press, step] of presses) {
    if (typeof press === 'string') fireEvent.click(screen.getByText(press));
    else fireEvent.change(screen.getByRole('textbox'), { target: { value: press } });
    expect(screen.getByText(`${step} of 4`)).toBeDefined();
    await screen.findByText(steps[step - 1]?.key ?? '');
    // One paragraph means the old step is really gone.
    expect(document.querySelectorAll('p')).toHaveLength(1);
  }
});

test('the parent leads on, and what is inside goes on from there', async () => {
  const { rerender } = render(<Carousel header={<Header />}>{steps}</Carousel>);
  rerender(
    <Carousel currentStep={3} header={<Header />}>
      {steps}
    </Carousel>,
  );
  await screen.findByText('three');
  fireEvent.click(screen.getByText('nextStep'));
  await screen.findByText('four');
});
