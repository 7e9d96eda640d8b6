import { useTexts } from '@/core/texts/useTexts';
import { Button } from '../controls/Button';
import { InfoPanel } from './InfoPanel';

/** Stands for content that did not load, and asks for it again. */
export function LoadFailure({ text, onRetry }: { text?: string; onRetry: () => void }) {
  const { t } = useTexts();
  return (
    <InfoPanel text={text ?? t('error-boundary.message')}>
      <Button type="button" mt={2} onClick={onRetry}>
        {t('common.retry')}
      </Button>
    </InfoPanel>
  );
}
