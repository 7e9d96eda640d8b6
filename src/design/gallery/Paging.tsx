/*
 * Shows three ways to turn pages: tabs, a carousel with dots and a carousel of steps. The selected
 * tab is held here and handed back down, while neither carousel is given a position, so they look
 * after their own.
 */
import { useState } from 'react';
import { Button } from '../controls/Button';
import { Carousel } from '../kit/Carousel';
import { useCarousel } from '../kit/CarouselContext';
import { SwipeableCarousel } from '../paging/SwipeableCarousel';
import { SwipeableTabs } from '../paging/SwipeableTabs';
import { Box } from '../primitives/Box';
import { Typography } from '../primitives/Typography';

const Page = ({ text }: { text: string }) => (
  <Box p={6} bgColor="lightGrey" rounded textAlign="center">
    <Typography>{text}</Typography>
  </Box>
);

/**
 * Takes its two functions from the carousel's context, so it has to be rendered within a
 * `Carousel`. Passing it as the `header` below puts it there.
 */
function StepButtons() {
  const { lastStep, nextStep } = useCarousel();
  return (
    <Box flex gap={1} mb={2}>
      <Button onClick={lastStep}>Last step</Button>
      <Button onClick={nextStep}>Next step</Button>
    </Box>
  );
}

/** What is turned page by page, by finger, mouse or key. */
export function Paging() {
  const [tab, setTab] = useState(0);
  // Built anew on each render; the label doubles as the page's text, to tell which page is in
  // view.
  const tabs = ['Lessons', 'Briefcase', 'What others say'].map((label) => ({ label, content: <Page text={label} /> }));
  return (
    <Box flex flexDirection="column" gap={4} style={{ maxWidth: 480, margin: '0 auto' }}>
      <SwipeableTabs options={tabs} selectedTab={tab} onClick={setTab} />
      <SwipeableCarousel showDots animations={{ scale: { activeValue: 1, inactiveValue: 0.9 } }}>
        <Page text="The first slide" />
        <Page text="The second slide" />
        <Page text="The third slide" />
      </SwipeableCarousel>
      <Carousel header={<StepButtons />}>
        <Page text="The first step" />
        <Page text="The second step" />
        <Page text="The third step" />
      </Carousel>
    </Box>
  );
}
