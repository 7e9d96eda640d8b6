import { useTexts } from '@/core/texts/useTexts';

type Props = { message?: string; onRetry: () => void };

export function ErrorMessageCard({ message, onRetry }: Props) {
  const { t } = useTexts();
  return (
    <div role="alert">
      <p>{message || t('error-boundary.message')}</p>
      <p>{t('error-boundary.contact')}</p>
      <button type="button" onClick={onRetry}>
        {t('common.retry')}
      </button>
    </div>
  );
}
