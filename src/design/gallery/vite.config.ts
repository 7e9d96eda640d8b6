import { mergeConfig } from 'vite';
import appConfig from '../../../vite.config.ts';

// The gallery as a page of its own, for the browser tests. It is never deployed; settings and texts are the app's.
export default mergeConfig(appConfig, {
  publicDir: false,
  build: { outDir: 'dist/gallery', assetsDir: 'gallery', sourcemap: false, rolldownOptions: { input: 'gallery.html' } },
});
