import { cssUrl } from '@slides/addresses';
import { lookOf } from '@slides/look';
import { appConfig } from '@/core/config/appConfig';
import { lessonMediaUrl } from '@/courseware/offlineFiles';
import type { CourseCollection } from './collections/state';
import type { Course } from './courses/state';
import type { Lesson, LessonSummary } from './lessons/state';

/** How an item looks. The names in `background` are those of CSS. */
export type StyleObject = { text: string; background: { color?: string; image?: string }; isLight?: boolean };

/** The ground of whatever has none of its own. */
export const DEFAULT_BACKGROUND_COLOR = '#46B4E9';

type Branded = Pick<CourseCollection | Course, 'brandingImage' | 'brandingTextColor' | 'colors'>;

export const preProcessBrandingImage = appConfig.imageUrl;

/** The look of what has colours and a picture like a lesson's. Addresses are whole. */
export function toStyleObject(style: Parameters<typeof lookOf>[0], usualGround?: string): StyleObject {
  const { text, ground, picture, isLight } = lookOf(style, usualGround);
  return { text, background: { color: ground, ...(picture && { image: picture }) }, isLight };
}

export const getBrandingStyleObject = ({ brandingImage, brandingTextColor, colors }: Branded): StyleObject =>
  brandingImage
    ? { text: brandingTextColor || 'black', background: { image: cssUrl(preProcessBrandingImage(brandingImage)) } }
    : toStyleObject({ colors }, DEFAULT_BACKGROUND_COLOR);

/** The look that lessons take over from their course. */
export const getCourseStyleObject = ({ styleConfiguration }: Course) =>
  toStyleObject(styleConfiguration, DEFAULT_BACKGROUND_COLOR);

/** Also for an activity that is no lesson, and may have no style. */
export const lessonStyleOf = (style: LessonSummary['styleConfiguration']) =>
  toStyleObject({ ...style, background: style?.background && lessonMediaUrl(style.background) });

/** Also for a lesson that the store doesn't hold. */
export const getLessonStyleObject = (item?: Lesson | LessonSummary) =>
  lessonStyleOf(item?.typeName === 'Lesson' ? item.configuration.styleConfiguration : item?.styleConfiguration);

/** One part of the look as the text of a style attribute. */
export function getCSSProp(style: Partial<StyleObject>, key: keyof StyleObject): string {
  if (key === 'text') return style.text ? `color: ${style.text};` : '';
  return Object.entries(style.background ?? {})
    .map(([name, value]) => `background-${name}: ${value}; `)
    .join('');
}
