import type { SlideMarkupTemplate } from '../markup/locals';
import { framePartial } from '../packages';

export const aiccTemplate: SlideMarkupTemplate<'aicc'> = (locals) => framePartial(locals, { class: 'scorm-object' });
