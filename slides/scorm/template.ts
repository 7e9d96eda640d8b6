/*
 * Renders the SCORM slide through the shared frame partial and hands the view's sandbox rights on
 * to it.
 */
import type { SlideMarkupTemplate } from '../markup/locals';
import { framePartial } from '../packages';

export interface FrameRights {
  allowedSandboxedFeatures?: string;
}

export const scormTemplate: SlideMarkupTemplate<'scorm', FrameRights> = (locals) =>
  framePartial(locals, { class: 'scorm-object', sandbox: locals.allowedSandboxedFeatures });
