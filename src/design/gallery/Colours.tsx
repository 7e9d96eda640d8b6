/*
 * Shows a swatch with its name for each entry in `colors`, so a new colour appears without any
 * change here. The names have no spaces, hence `break-all` to keep long ones within 104px.
 */
import { Box } from '../primitives/Box';
import { Typography } from '../primitives/Typography';
import { colors } from '../theme/colors';

export const Colours = () => (
  <Box flex flexWrap="wrap" gap={1}>
    {Object.entries(colors).map(([name, value]) => (
      <Box key={name} style={{ width: 104 }}>
        <Box rounded border style={{ height: 48, background: value }} />
        <Typography variant="subtext" wordBreak="break-all">
          {name}
        </Typography>
      </Box>
    ))}
  </Box>
);
