/*
 * Lists the slide templates of the catalogue under their categories, each with its description,
 * type and subtypes.
 */
import { slideTemplates, templateCategories } from '@slides/catalogue';
import { Box } from '../primitives/Box';
import { Typography } from '../primitives/Typography';

/**
 * The added entry takes the index after the last real category. A template without an index falls
 * back to that same number: with four categories, 0 to 3, it lands in 4. `??` keeps category 0,
 * which `||` would send there too.
 */
const categories = [...templateCategories, { name: 'Not listed' }];

/** The slide types by category, with their ids and variants. */
export const Slides = () => (
  <Box flex flexWrap="wrap" gap={4}>
    {categories.map((category, index) => (
      <Box key={category.name} style={{ width: 304 }}>
        <Typography variant="subtitle1" as="h3">
          {category.name}
        </Typography>
        {slideTemplates
          .filter(({ categoryIndex }) => (categoryIndex ?? templateCategories.length) === index)
          .map(({ type, display, description, examples }) => (
            <Box key={type} mt={1}>
              <Typography variant="subtitle2" as="h4">
                {display}
              </Typography>
              <Typography variant="small" as="p">
                {description}
              </Typography>
              <Typography variant="subtext" as="p" color="textMuted">
                {type}: {examples.map(({ subtype }) => subtype).join(', ')}
              </Typography>
            </Box>
          ))}
      </Box>
    ))}
  </Box>
);
