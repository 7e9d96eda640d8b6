/*
 * Shows the comments of one slide in a scrolling card, asks for further pages and reports the
 * comments as read. `slide` comes from the parent and holds the list and how far it has been read;
 * the panel itself keeps only its scroll element. Page loads go out as actions, whether
 * `EndlessList` or the retry button starts them, and their results return through `slide`.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { hasNextPage } from '@/core/requests/pages';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Loading } from '@/design/feedback/Loading';
import { EndlessList } from '@/design/lists/EndlessList';
import { Typography } from '@/design/primitives/Typography';
import { socialLearningActions } from './actions';
import { CommentItem } from './CommentItem';
import { findTimeHeaders } from './commentLook';
import { NothingSaid } from './NothingSaid';
import { socialLearningSelectors } from './selectors';
import * as styles from './slideComments.css';
import { type SlideComments, SOCIAL_LEARNING_PAGE_SIZE } from './state';

type CommentPanelProps = { lessonId: string; slide: SlideComments; isShown: boolean };

/** The comments on one slide, newest first. More come as the learner reads on. */
export function CommentPanel({ lessonId, slide, isShown }: CommentPanelProps) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const isLoading = Boolean(useSelector(socialLearningSelectors.isLoadingSlideComments(slide.id)));
  // State rather than a ref object, since setting it renders again: the effect and `EndlessList`
  // then receive the element once it is mounted.
  const [area, setArea] = useState<HTMLElement | null>(null);
  const { id, comments, reading, hasFailed } = slide;
  // Without `reading` no page has been recorded yet, so more is assumed. The load for a whole
  // lesson delivers comments without `reading`, and the first page asked for here is then 2.
  const hasMore = !reading || hasNextPage(reading, SOCIAL_LEARNING_PAGE_SIZE);
  const nextPage = reading?.nextPage ?? 2;
  const loadPage = (page: number) => dispatch(socialLearningActions.fetchCommentsForSlide(lessonId, id, page));
  const headed = findTimeHeaders(comments);

  // Each time the panel comes into view it starts at the newest comment, wherever it was left.
  useEffect(() => {
    if (isShown) area?.scrollTo({ top: 0 });
  }, [isShown, area]);

  // Also those that arrive while the learner reads.
  const newest = comments[0]?.id;
  // Depends on the first id, not on the list: older comments added at the end leave `newest` as it
  // is and dispatch nothing, while a new one at the front reports the slide as read again. An
  // empty slide reports nothing.
  useEffect(() => {
    if (isShown && newest) dispatch(socialLearningActions.readSlideComments(lessonId, id));
  }, [isShown, newest, lessonId, id, dispatch]);

  // The end of the card shows one of three things: the closing words when there is no more, a
  // loading sign while more is expected, or, after a failure, a button that asks for the same
  // `nextPage` again.
  return (
    <div ref={setArea} className={styles.panel}>
      <div className={styles.card}>
        {comments.length ? (
          <ul className={styles.comments}>
            <EndlessList
              items={comments}
              pageSize={SOCIAL_LEARNING_PAGE_SIZE}
              nextPage={nextPage}
              loadPage={loadPage}
              hasMore={hasMore}
              isLoading={isLoading}
              hasFailed={hasFailed}
              scrollElement={isShown ? area : null}
            >
              {(comment) => (
                <CommentItem lessonId={lessonId} slideId={id} comment={comment} hasTime={headed.has(comment.id)} />
              )}
            </EndlessList>
          </ul>
        ) : (
          <NothingSaid />
        )}
        <div className={styles.end}>
          {!hasMore && (
            <Typography variant="small" color="textMuted">
              {t('social.thats-all')}
            </Typography>
          )}
          {hasMore && !hasFailed && <Loading />}
          {hasMore && hasFailed && (
            <Button type="button" variant="tertiary" onClick={() => loadPage(nextPage)}>
              {t('common.retry')}
            </Button>
          )}
        </div>
      </div>
    </div>
  );
}
