/*
 * Draws all that the icons module exports, each above its name.
 */
import type { ComponentType } from 'react';
import type { IconProps } from '../icons/BaseIcon';
import * as icons from '../icons/icons';
import { Box } from '../primitives/Box';
import { Typography } from '../primitives/Typography';

/**
 * A namespace lists its names alphabetically, whatever their order in the module. `ChatCountIcon`
 * is labelled `ChatCount`.
 */
export const Icons = () => (
  <Box flex flexWrap="wrap" gap={1}>
    {Object.entries(icons as Record<string, ComponentType<IconProps>>).map(([name, Icon]) => (
      <Box key={name} textAlign="center" style={{ width: 96 }}>
        <Icon size="xl" />
        <Typography variant="subtext" as="p" wordBreak="break-all">
          {name.replace(/Icon$/, '')}
        </Typography>
      </Box>
    ))}
  </Box>
);
