/*
 * Draws the card that stands in for what failed, with a message and a retry button. What retrying
 * means is up to the caller: the fatal screen reloads the page, while the boundary's fallback
 * either reloads or resets.
 */
import { useEffect } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Box } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';
import { removeStartForm } from '@/session/login/startForm';

type Props = {
  /**
   * Goes before both translated texts; an empty one counts as none.
   */
  message?: string;
  /** Only the line is missing: nobody has to be told. */
  isOffline?: boolean;
  onRetry: () => void;
};

export function ErrorMessageCard({ message, isOffline, onRetry }: Props) {
  const { t } = useTexts();
  // Runs when the card mounts and not when it is drawn again. The card may be the first screen
  // there is, so it has to clear the start form itself.
  useEffect(removeStartForm, []);
  return (
    <Box
      role="alert"
      flex
      flexDirection="column"
      alignItems="center"
      textAlign="center"
      p={3}
      mt={8}
      bgColor="white"
      boxShadow="shallow"
      rounded
      style={{ marginInline: 'max(16px, calc(50% - 240px))' }}
    >
      <Typography variant="paragraph" mb={2}>
        {message || t(isOffline ? 'offline.unavailableMessage' : 'error-boundary.message')}
      </Typography>
      {!isOffline && (
        <Typography variant="paragraph" mb={2}>
          {t('error-boundary.contact')}
        </Typography>
      )}
      <Button type="button" variant="pale-dark" onClick={onRetry}>
        {t('common.retry')}
      </Button>
    </Box>
  );
}
