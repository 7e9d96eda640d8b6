import { LoadFailure } from '@/design/feedback/LoadFailure';
import { headerFailure } from './header.css';

/** Stands for the header of an activity when nobody knows how far the learner is. */
export const HeaderFailure = () => (
  <div className={headerFailure}>
    <LoadFailure onRetry={() => __router.loadAgain()} />
  </div>
);
