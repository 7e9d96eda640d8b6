/*
 * Shows the learner's cards and the summary cards with fixed data. A `CoursewareCardLayout` gives
 * each learner's card its size, and the layout inside fills in the content. The summary cards
 * stand alone and differ by flags such as published, stacked, selected and dragged. Sizes, picture
 * and lock overlay are shared constants, so changing one alters several samples.
 */
import { CoursewarePublishStatus } from '../feedback/CoursewareStatusLabel';
import { SummaryCard } from '../kit/SummaryCard';
import { Box } from '../primitives/Box';
import { colors, withAlpha } from '../theme/colors';
import { rem } from '../theme/theme';
import {
  BrainBoostLayout,
  CourseLayout,
  CoursewareCardLayout,
  PlaylistLayout,
  RapidRefreshLayout,
} from '../webUi/cards';
import { WebUiIcons } from '../webUi/WebUiIcons';
import { WebUiStack } from '../webUi/WebUiStack';

/**
 * The frame for the upright samples, 236 by 300 before `rem` converts it. The samples for small
 * phones use 158 by 200 instead, which is about two thirds of it.
 */
const tall = { width: rem(236), height: rem(300) };
/**
 * Carries a background of its own, because the playlist and the quick round are given no `bgColor`
 * as the course cards are.
 */
const wide = { width: rem(320), height: rem(198), background: colors.blueCardGradientEnd, justifyContent: 'flex-end' };

/**
 * One element used in two places: always visible as the overlay of a course, and as the
 * `hoverOverlay` of a summary card. It takes its height from whatever holds it, and the half-clear
 * background lets the card show through.
 */
const lock = (
  <WebUiStack
    align="center"
    justify="center"
    spacing="s1"
    style={{ height: '100%', background: withAlpha(colors.tqOverlay, 0.5) }}
  >
    <WebUiIcons.Lock size={40} color="white" />
  </WebUiStack>
);

/**
 * Spread after the other props of each summary card, so a `style`, `media` or `description`
 * written before it would be lost. To vary one of them, put it after the spread.
 */
const picture = {
  media: `${location.origin}/images/reading-corner.svg`,
  style: { width: rem(236) },
  description: 'How to say no, kindly',
};

/**
 * The data covers the extremes as well as the usual: one lesson beside six, a very long German
 * word on a card 158 wide, and 1200 ratings. Shorter samples would no longer show how the layouts
 * cope with narrow space. The ids of the summary cards differ from one another; keep it so when
 * adding one.
 */
export const Cards = () => (
  <Box flex flexWrap="wrap" gap={2}>
    <CoursewareCardLayout style={tall}>
      <CourseLayout
        title="Safety first: how to lift, carry and put down"
        bgColor={colors.blue}
        numberOfLessons={6}
        progress={40}
        dueDate={{ status: 'negative', date: 'Jan 4' }}
      />
    </CoursewareCardLayout>
    <CoursewareCardLayout style={tall}>
      <CourseLayout
        title="Small talk"
        description="Begin a conversation with people whom you have never met"
        bgColor={colors.navyCardGradientStart}
        numberOfLessons={1}
        subtext="Content by Kestova"
        averageRating={4.5}
        numberOfRatings={12}
        overlay={lock}
      />
    </CoursewareCardLayout>
    <CoursewareCardLayout style={{ width: rem(158), height: rem(200) }}>
      <CourseLayout title="On a small phone" bgColor={colors.green} numberOfLessons={3} progress={75} isMobile />
    </CoursewareCardLayout>
    <CoursewareCardLayout style={{ width: rem(158), height: rem(200) }}>
      <CourseLayout
        title="Unternehmenskommunikation für Fortgeschrittene"
        bgColor={colors.green}
        numberOfLessons={12}
        subtext="Kestova"
        averageRating={4.5}
        numberOfRatings={1200}
        dueDate={{ status: 'default', date: 'Sep 30' }}
        isMobile
      />
    </CoursewareCardLayout>
    <CoursewareCardLayout style={tall}>
      <RapidRefreshLayout
        title="What do you still know?"
        bgColor={colors.orange}
        numberOfQuestions={5}
        currentSession={2}
        totalSessions={4}
        dueDate={{ status: 'default', date: 'Feb 1' }}
      />
    </CoursewareCardLayout>
    <CoursewareCardLayout style={wide}>
      <PlaylistLayout
        title="Your first week"
        numberOfCourses={4}
        status={{ variant: 'positive', children: 'Completed' }}
      />
    </CoursewareCardLayout>
    <CoursewareCardLayout style={wide}>
      <BrainBoostLayout title="A quick round for the head" duration="2 minutes" numberOfQuestions={6} />
    </CoursewareCardLayout>
    <SummaryCard id="live" title="Published" subtext="3 lessons" isPublished {...picture} />
    <SummaryCard
      id="draft"
      title="Scheduled, and one of several"
      coursewareStatus={CoursewarePublishStatus.SCHEDULED}
      isStacked
      {...picture}
    />
    <SummaryCard id="chosen" title="Chosen" selectable selected hoverOverlay={lock} isPublished {...picture} />
    <SummaryCard id="dragged" title="Dragged" isDragging {...picture} />
  </Box>
);
