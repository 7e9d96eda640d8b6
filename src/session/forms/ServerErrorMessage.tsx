/*
 * Turns a server error code into a translated message and offers the line that displays such
 * messages. Two codes lead to a message with a link to the login page, the others to plain text.
 */
import { getServerErrorMessageKey, ServerErrorCode } from '@/core/requests/serverErrors';
import { Link } from '@/core/router/Link';
import { RichText } from '@/core/texts/RichText';
import { useTexts } from '@/core/texts/useTexts';
import { WarningIcon } from '@/design/icons/firstIcons';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './forms.css';

/**
 * Typed as plain strings so that includes accepts whatever code the server sends.
 */
const LINKED: string[] = [ServerErrorCode.EmailIsNotPersonal, ServerErrorCode.EmailExistsForSameAccount];

/** Why the server refused, in the learner's words. */
export function ServerErrorMessage({ errorCode }: { errorCode?: string }) {
  const { t } = useTexts();
  // Looked up before the code is checked: without a code the message for undefined is shown, not
  // an empty line.
  const key = getServerErrorMessageKey(errorCode);
  if (!errorCode || !LINKED.includes(errorCode)) return t(key);
  return <RichText text={key} tags={{ a: <Link to="/login" className={styles.messageLink} /> }} />;
}

/** Says what went wrong, below the form that it is about. */
export const ErrorLine = ({ children, ...rest }: BoxProps) => (
  <Box flex gap={1} mt={2} textAlign="left" role="alert" {...rest}>
    <Box mt={0.5}>
      <WarningIcon color="red" />
    </Box>
    <Typography variant="small" color="red">
      {children}
    </Typography>
  </Box>
);
