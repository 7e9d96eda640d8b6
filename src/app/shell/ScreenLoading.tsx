import * as styles from './ScreenLoading.css';

/** Holds the place of a screen while its code loads. */
export const ScreenLoading = () => <div className={styles.spinner} data-testid="loading" />;
