import { cssUrl } from '@slides/addresses';
import { appConfig } from '@/core/config/appConfig';
import { lessonMediaUrl } from '@/courseware/offlineFiles';
import type { CourseCollection } from './collections/state';
import type { Course } from './courses/state';
import type { Lesson, LessonSummary } from './lessons/state';

/** How an item looks. The names in `background` are those of CSS. */
export type StyleObject = { text: string; background: { color?: string; image?: string } };

/** For whatever has no colours of its own. */
export const DEFAULT_TEXT_COLOR = 'white';
export const DEFAULT_BACKGROUND_COLOR = '#46B4E9';

type Branded = Pick<CourseCollection | Course, 'brandingImage' | 'brandingTextColor' | 'colors'>;

export const preProcessBrandingImage = appConfig.imageUrl;

export const getBrandingStyleObject = ({ brandingImage, brandingTextColor, colors }: Branded): StyleObject =>
  brandingImage
    ? { text: brandingTextColor || 'black', background: { image: cssUrl(preProcessBrandingImage(brandingImage)) } }
    : {
        text: colors?.text || DEFAULT_TEXT_COLOR,
        background: { color: colors?.background || DEFAULT_BACKGROUND_COLOR },
      };

/** The look that lessons take over from their course. */
export function getCourseStyleObject({ styleConfiguration }: Course): StyleObject {
  const { colors, background } = styleConfiguration ?? {};
  return {
    text: colors?.text || DEFAULT_TEXT_COLOR,
    background: {
      ...(background && { image: cssUrl(background, '"') }),
      color: colors?.background || DEFAULT_BACKGROUND_COLOR,
    },
  };
}

/** Also for a lesson that the store doesn't hold. */
export function getLessonStyleObject(item?: Lesson | LessonSummary): StyleObject {
  const { colors, background } =
    (item?.typeName === 'Lesson' ? item.configuration.styleConfiguration : item?.styleConfiguration) ?? {};
  return {
    text: colors?.text || 'black',
    background: { color: colors?.background ?? '', image: background ? cssUrl(lessonMediaUrl(background)) : '' },
  };
}

/** One part of the look as the text of a style attribute. */
export function getCSSProp(style: Partial<StyleObject>, key: keyof StyleObject): string {
  if (key === 'text') return style.text ? `color: ${style.text};` : '';
  return Object.entries(style.background ?? {})
    .map(([name, value]) => `background-${name}: ${value}; `)
    .join('');
}
