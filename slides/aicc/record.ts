/*
 * Describes the AICC slide type as data: its name and category, the fields an author fills in and
 * their defaults. The view reads `package` and `shouldOpenInPopup` from it, while the completion,
 * background and button fields come from definitions shared by packages.
 */
import { slideType } from '../model';
import { background, packageButton, requiredContent } from '../packages';

/**
 * `features.online` is what makes `isOnlineContentSlide` count this type as one that needs a
 * connection.
 */
export const aicc = slideType({
  title: 'aicc',
  display: 'AICC',
  category: 'Advanced',
  description: 'Play an AICC Package',
  features: { stars: true, online: true },
  model: {
    package: { type: 'aicc', default: 'about:blank', display: 'AICC File', help: 'Upload your AICC package.' },
    shouldOpenInPopup: {
      type: 'boolean',
      default: false,
      display: 'Open in a new window',
      help: 'Some AICC content works better in a separate window. Enabling this may help if your package performs poorly.\n',
    },
    isRequiredForLessonCompletion: requiredContent('AICC'),
    background,
    button: packageButton('AICC'),
  },
  full: { button: { text: 'Arbeitsschutzunterweisung abschließen und weiter', position: 'Overlay Top' } },
});
