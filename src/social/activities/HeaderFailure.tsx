import { LoadFailure } from '@/design/feedback/LoadFailure';
import { headerFailure } from './header.css';

/** Stands at the top of a screen, below the way back, for what did not come. */
export const HeaderFailure = () => (
  <div className={headerFailure}>
    <LoadFailure onRetry={() => __router.loadAgain()} />
  </div>
);
