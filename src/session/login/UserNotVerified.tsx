import { useTexts } from '@/core/texts/useTexts';
import { Box } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';
import { notice } from './UserNotVerified.css';

/** The learner's account waits for an administrator. */
export function UserNotVerified() {
  const { t } = useTexts();
  return (
    <div className={notice}>
      <Box textAlign="center" style={{ maxWidth: 480 }}>
        <Typography color="fixedWhite">
          {t('user-not-verified.body1')}
          <br />
          {t('user-not-verified.body2')}
        </Typography>
      </Box>
    </div>
  );
}
