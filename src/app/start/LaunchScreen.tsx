import { useEffect, useState } from 'react';
import { useTexts } from '@/core/texts/useTexts';

/** One second to settle and half a second to fade, as `.launch--leaving` in index.html. */
const LEAVING_TIME = 1500;

/**
 * Covers the app until it is ready, and takes every press until it has gone. Its look stands in index.html, which shows it before any code has loaded; here it
 * gets its text and its end.
 */
export function LaunchScreen({ visible }: { visible: boolean }) {
  const { t } = useTexts();
  const [gone, setGone] = useState(false);

  useEffect(() => {
    if (visible) return;
    const timer = setTimeout(() => setGone(true), LEAVING_TIME);
    return () => clearTimeout(timer);
  }, [visible]);

  if (gone) return null;
  return (
    <div className={visible ? 'launch' : 'launch launch--leaving'} data-testid="launch-screen">
      <div className="launch__mark">
        <i />
        <i />
        <i />
      </div>
      <p role="status">{t('common.loading')}</p>
    </div>
  );
}
