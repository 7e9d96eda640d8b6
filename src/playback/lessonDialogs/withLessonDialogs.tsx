import { type ComponentType, memo } from 'react';
import type { RouteParams } from '@/core/router/routes';
import { LessonLoadingDialog } from '../loadingDialog/LessonLoadingDialog';
import { LessonSummaryDialog } from './LessonSummaryDialog';

type LessonScreenProps = { params: RouteParams<'lesson'> };

/** A screen of a lesson, with what may lie over it while the lesson opens and after it has ended. */
export function withLessonDialogs<Props extends LessonScreenProps>(Screen: ComponentType<Props>) {
  const WithLessonDialogs = (props: Props) => {
    const { id } = props.params;
    return (
      <>
        <LessonSummaryDialog lessonId={id} />
        <LessonLoadingDialog onCancel={() => __router.navigate('lesson', { id }, true)} />
        <Screen {...props} />
      </>
    );
  };
  return memo(WithLessonDialogs) as unknown as ComponentType<Props>;
}
