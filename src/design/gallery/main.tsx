// Every token, primitive, icon and control on one page, for development: `npm run dev`, then /gallery.html.
import { type ComponentType, Suspense } from 'react';
import { createRoot } from 'react-dom/client';
import { BrowserHistory } from '@/core/router/BrowserHistory';
import { localization } from '@/core/texts/localization';
import { Button } from '../controls/Button';
import { Box } from '../primitives/Box';
import { Typography } from '../primitives/Typography';
import { AppThemeProvider } from '../theme/AppThemeProvider';
import { ColorSchemeProvider, useColorScheme } from '../theme/ColorSchemeProvider';
import { colors } from '../theme/colors';
import { colorSchemes } from '../theme/palettes';
import { Authoring } from './Authoring';
import { Boxes } from './Boxes';
import { Cards } from './Cards';
import { Colours } from './Colours';
import { Controls } from './Controls';
import { Dialogs } from './Dialogs';
import { Feedback } from './Feedback';
import { Icons } from './Icons';
import { Lists } from './Lists';
import { Media } from './Media';
import { Menus } from './Menus';
import { Paging } from './Paging';
import { Slides } from './Slides';
import { Texts } from './Texts';

/**
 * The key is both heading and React key, and the order is that of the page. A section is rendered
 * without properties, so it has to bring its own data and state.
 */
const sections: Record<string, ComponentType> = {
  Texts,
  Boxes,
  Controls,
  Dialogs,
  Menus,
  Feedback,
  Cards,
  Lists,
  Media,
  Paging,
  Icons,
  Authoring,
  Colours,
  Slides,
};

/**
 * A component of its own, because the hook reads the colour scheme from a provider that must stand
 * above it in the tree.
 */
function Gallery() {
  // One value marks the pressed button and one function changes it; the names of the schemes come
  // from the palettes.
  const { scheme, setScheme } = useColorScheme();
  return (
    <Box
      role="main"
      p={2}
      bgColor="background"
      style={{ boxSizing: 'border-box', height: '100%', overflow: 'auto', color: colors.text }}
    >
      <Typography variant="title3" as="h1" mb={2}>
        Gallery
      </Typography>
      <Box flex gap={1} flexWrap="wrap">
        {colorSchemes.map((name) => (
          <Button
            key={name}
            size="sm"
            variant={name === scheme ? 'selected' : 'light'}
            aria-pressed={name === scheme}
            onClick={() => setScheme(name)}
          >
            {name}
          </Button>
        ))}
      </Box>
      {Object.entries(sections).map(([name, Section]) => (
        <Box key={name} mt={4}>
          <Typography variant="title3" as="h2" mb={2}>
            {name}
          </Typography>
          <Section />
        </Box>
      ))}
    </Box>
  );
}

// Links stand here, but lead nowhere.
const history = new BrowserHistory('');
// Stands in for the app's global router: `getHistory` returns the one history made above, and
// `trigger` does nothing. It is set before the first render, but after all imports have run, so no
// module of the gallery can count on it while it loads.
Object.assign(globalThis, { __router: { getHistory: () => history, trigger: () => undefined } });

// Rendering waits for the texts, since the sections look them up as they draw. `Suspense` has no
// fallback, so the page stays blank while a section is waiting.
localization.initialize().then(() =>
  createRoot(document.getElementById('app') as HTMLElement).render(
    <ColorSchemeProvider>
      <AppThemeProvider>
        <Suspense>
          <Gallery />
        </Suspense>
      </AppThemeProvider>
    </ColorSchemeProvider>,
  ),
);
