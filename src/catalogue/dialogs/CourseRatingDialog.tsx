/*
 * Lets the learner rate a course with stars and add a short review. The form keeps both in one
 * state object and reports each change to its parent, which can hold on to the draft. Choosing a
 * star reveals the review field and the submit button. The character limit is shown by the text
 * area, but enforced by the disabled button.
 */
import { type ChangeEvent, useId, useState } from 'react';
import { RichText } from '@/core/texts/RichText';
import { useTexts } from '@/core/texts/useTexts';
import { coursewareHelpers } from '@/courseware/helpers';
import { Button } from '@/design/controls/Button';
import { StarRating } from '@/design/controls/StarRating';
import { TextArea } from '@/design/controls/TextArea';
import { Dialog } from '@/design/dialogs/Dialog';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './dialogs.css';

type CharacterCountTextAreaProps = {
  /**
   * Without a limit the counter shows the bare length and nothing counts as too long.
   */
  characterLimit?: number;
  onChange: (event: ChangeEvent<HTMLTextAreaElement>) => void;
  /**
   * Read at mount only. The text area is uncontrolled, so a later change of this prop alters
   * neither the text nor the count.
   */
  defaultValue?: string;
  placeholder?: string;
  testId?: string;
};

/** Counts what is written, and says when it is too much. */
export function CharacterCountTextArea({
  characterLimit,
  onChange,
  defaultValue = '',
  placeholder,
  testId = 'character-count-text-area',
}: CharacterCountTextAreaProps) {
  // Starts from the given text, so that an earlier review is counted before the first key press.
  const [length, setLength] = useState(defaultValue.length);
  const counterId = useId();
  // The limit itself is allowed: with 200, a text of 200 passes and 201 is marked. Nothing is cut
  // off.
  const isTooLong = characterLimit !== undefined && length > characterLimit;
  return (
    <>
      <TextArea
        fitContents
        isResizable={false}
        isFullWidth
        aria-label={placeholder}
        aria-describedby={counterId}
        placeholder={placeholder}
        defaultValue={defaultValue}
        error={isTooLong}
        testId={testId}
        onChange={(event: ChangeEvent<HTMLTextAreaElement>) => {
          // `length` counts UTF-16 units, so many an emoji counts as two. The submit check
          // measures the review in the same way, which keeps the counter and the button in step.
          setLength(event.target.value.length);
          onChange(event);
        }}
      />
      <Typography variant="subtext" as="p" id={counterId} color={isTooLong ? 'red' : 'text'} className={styles.counter}>
        {characterLimit === undefined ? length : `${length}/${characterLimit}`}
      </Typography>
    </>
  );
}

/**
 * Serves both the counter and the submit button, which have to agree.
 */
const REVIEW_LIMIT = 200;

type CourseRatingDialogProps = {
  /** Hears what the learner has given so far. */
  onChange: (said: { rating?: number; review: string }) => void;
  onClose: () => void;
  /**
   * Called only with a chosen rating, because the button for it does not exist before. The review
   * may be empty.
   */
  onSubmit: (rating: number, review: string) => void;
  backgroundImage?: string;
  title: string;
  userRating?: number;
  userReview?: string;
  isSending?: boolean;
  /** Why the rating did not arrive. */
  error?: string;
};

/** Begins with what the learner said before. What it holds stays until it has closed, sent or given up. */
function CourseRatingForm(props: CourseRatingDialogProps) {
  const { onChange, onClose, onSubmit, title, userRating, userReview = '', isSending, error } = props;
  const { t } = useTexts();
  // The props seed the state once. New values for `userRating` or `userReview` do not reach a form
  // that is already mounted.
  const [said, setSaid] = useState({ rating: userRating, review: userReview });
  const { rating, review } = said;
  const change = (changed: Partial<typeof said>) => {
    // Built once and used twice, because `said` still holds the old values after `setSaid`. From a
    // rating of 4 and an empty review, a change to the review 'Good' gives 4 and 'Good' to both
    // the state and the parent.
    const next = { ...said, ...changed };
    setSaid(next);
    onChange(next);
  };
  // `rating` gates most of the form. While it is undefined or 0, the question is shown and the way
  // out reads "not now". With a rating, the review field and submit appear and the way out becomes
  // "cancel".
  return (
    <>
      <div className={styles.rating}>
        {!rating && (
          <Typography variant="paragraph" as="h2" lineClamp={4}>
            <RichText text="rating.how-was" values={{ course: title }} tags={{ title: <strong /> }} />
          </Typography>
        )}
        <StarRating
          value={rating}
          onClick={(rating) => change({ rating })}
          secondaryStarColor="grey"
          secondaryStarOpacity={1}
          iconSize="xl"
        />
        <Typography variant="small" color={rating ? 'text' : 'textMuted'}>
          {t(rating ? 'rating.tell-us-more' : 'rating.tap-to-rate')}
        </Typography>
        {rating && (
          <div className={styles.review}>
            <CharacterCountTextArea
              characterLimit={REVIEW_LIMIT}
              defaultValue={review}
              placeholder={t('rating.review-placeholder')}
              onChange={({ target }) => change({ review: target.value })}
            />
          </div>
        )}
        {error && (
          <Typography variant="small" as="p" color="red" role="alert">
            {error}
          </Typography>
        )}
      </div>
      <div className={styles.footer}>
        <Button type="button" variant="transparent" onClick={onClose}>
          {t(rating ? 'common.cancel' : 'common.not-now')}
        </Button>
        {rating && (
          <Button
            type="button"
            variant="primary"
            isLoading={isSending}
            disabled={review.length > REVIEW_LIMIT}
            onClick={() => onSubmit(rating, review)}
          >
            {t('common.submit')}
          </Button>
        )}
      </div>
    </>
  );
}

/**
 * `open` goes to the dialog alone and the other props pass through to the form. The draft lives in
 * the form, so it lasts for as long as `Dialog` keeps its children mounted.
 */
export function CourseRatingDialog({ open, ...props }: CourseRatingDialogProps & { open: boolean }) {
  const { background } = coursewareHelpers.getBrandingStyleObject({ brandingImage: props.backgroundImage });
  return (
    <Dialog isOpen={open} onClose={props.onClose} size="sm" testId="rating-dialog" aria-label={props.title}>
      <div className={styles.cover} style={{ backgroundColor: background.color, backgroundImage: background.image }} />
      <CourseRatingForm {...props} />
    </Dialog>
  );
}
