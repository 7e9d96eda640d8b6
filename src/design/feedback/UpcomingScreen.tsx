import { useContext, useEffect } from 'react';
import { ViewHeadContext } from '@/core/layout/contexts';
import { RouteContext } from '@/core/router/hooks';
import { Box } from '@/design/primitives/Box';
import { Typography } from '@/design/primitives/Typography';

/** "courseCollection" → "Course collection" */
const inWords = (name: string) =>
  name.charAt(0).toUpperCase() + name.slice(1).replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);

/** Holds the place of a screen that is still to come. */
export function UpcomingScreen() {
  const { routeName, params } = useContext(RouteContext);
  const { query: _, ...ids } = params;
  const { setIsViewHeadSubtle } = useContext(ViewHeadContext);
  // There is no cover yet for the head to lie on.
  useEffect(() => setIsViewHeadSubtle(false), [setIsViewHeadSubtle]);
  return (
    <Box p="md" style={{ marginTop: 'var(--toolbar-room, 0px)' }}>
      <Typography variant="title3" as="h2">
        {inWords(routeName)}
      </Typography>
      <Typography color="textMuted">{Object.values(ids).join(', ')}</Typography>
    </Box>
  );
}
