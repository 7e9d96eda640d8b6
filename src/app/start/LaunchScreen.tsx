import { useTexts } from '@/core/texts/useTexts';

/** The same markup as in index.html, which shows it until the app is ready and holds its styles. */
export function LaunchScreen() {
  const { t } = useTexts();
  return (
    <div className="launch" data-testid="launch-screen">
      <div className="launch__mark">
        <i />
        <i />
        <i />
      </div>
      <p role="status">{t('common.loading')}</p>
    </div>
  );
}
