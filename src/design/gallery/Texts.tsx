/*
 * Shows each text variant, then one course name that looks like markup, put into texts in three
 * ways: as plain text, as HTML and as React nodes.
 */
import { prettyList } from '@/core/texts/prettyList';
import { RichText } from '@/core/texts/RichText';
import { useTexts } from '@/core/texts/useTexts';
import { Typography } from '../primitives/Typography';
import { variants } from '../primitives/Typography.css';
import type { TypographyVariant } from '../theme/theme';

/** Could be taken for markup, but is only a name. */
const course = 'R&D <i>tools</i>';

/** A name reads as typed, whatever kind of text it stands in. */
function Values() {
  const { t, html } = useTexts();
  // The list brings `strong` tags of its own, so it goes in as `markup`. The other two texts get
  // the course as a plain string.
  const prerequisites = { markup: prettyList([course], 3, { wrap: 'strong', amp: '&' }) };
  return (
    <>
      <Typography as="p" mb={1}>
        {t('locked.course.expired', { date: course })}
      </Typography>
      <Typography as="p" mb={1} html={html('locked.lesson.prerequisites', { prerequisites })} />
      <Typography as="p">
        <RichText text="rating.how-was" values={{ course }} tags={{ title: <strong /> }} />
      </Typography>
    </>
  );
}

/**
 * The variants are read from the stylesheet's own table, so a new one shows up without a change
 * here.
 */
export const Texts = () => (
  <>
    {(Object.keys(variants) as TypographyVariant[]).map((variant) => (
      <Typography key={variant} variant={variant} as="p" mb={1}>
        {variant}: the quick brown fox jumps over the lazy dog
      </Typography>
    ))}
    <Values />
  </>
);
