/*
 * Declares the SCORM slide as data: its title and category, the fields of its model, of which
 * completion, background and button come from shared helpers, and a set of button values under
 * `full`.
 */
import { slideType } from '../model';
import { background, packageButton, requiredContent } from '../packages';

export const scorm = slideType({
  title: 'scorm',
  display: 'SCORM',
  category: 'Advanced',
  description: 'Play a SCORM Package',
  features: { stars: true, online: true },
  model: {
    package: {
      type: 'scorm',
      default: 'scorm/scorm.zip',
      display: 'SCORM File',
      help: 'Upload your SCORM package. (only SCORM 1.2 supported)',
    },
    isRequiredForLessonCompletion: requiredContent('SCORM'),
    background,
    button: packageButton('SCORM'),
  },
  full: { button: { text: 'Arbeitsschutzunterweisung abschließen und weiter', position: 'Overlay Bottom' } },
});
