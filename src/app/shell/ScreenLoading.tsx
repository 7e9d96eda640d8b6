import { Loading } from '@/design/feedback/Loading';
import * as styles from './ScreenLoading.css';

/** Holds the place of a screen while its code loads. */
export const ScreenLoading = () => <Loading className={styles.centred} />;
