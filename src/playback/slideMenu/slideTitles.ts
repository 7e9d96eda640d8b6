/*
 * Decides what slides are called in a list and which of them may be opened. getSlideTitle goes
 * through the places where a slide may hold words, in a fixed order, and stops at the first that
 * is filled. The small text checks help SlideLabel choose between words and a fallback.
 */
import { conceptTypes, interactiveTypes } from '@slides/all/titles';
import type { Slide, SlideData } from '@slides/lesson';

export const UNTITLED_SLIDE_LABEL = 'Untitled';

type Captioned = { caption?: string; content?: string; contentType?: string };

type TitledData = SlideData & {
  titleType?: string;
  items?: Captioned[];
  images?: Captioned[];
  waypoints?: Captioned[];
  caption?: { title?: string };
  question?: { content?: unknown };
};

/**
 * Anything but a string counts as empty instead of throwing.
 */
const trimmed = (text: unknown) => (typeof text === 'string' ? text.trim() : '');

/** What a slide is called in a list of slides; empty for one without words. */
export function getSlideTitle({ type, templateName = '', data }: Slide, includeInteractive = false): string {
  const isTitledByType = conceptTypes.includes(type) || (includeInteractive && interactiveTypes.includes(type));
  if (isTitledByType) return templateName;
  const { title, titleType, items, images, waypoints, caption, question } = data as TitledData;
  if (title) {
    const isText = !titleType || titleType === 'text' || titleType === 'html';
    // A title of another kind isn't made of words to show, so its kind is named: 'iframe' gives
    // 'Iframe'.
    return isText ? trimmed(title) : titleType.charAt(0).toUpperCase() + titleType.slice(1);
  }
  const [item] = Array.isArray(items) ? items : [];
  // A caption of spaces alone gives way to the content.
  if (item?.caption || item?.content) return trimmed(item.caption) || trimmed(item.content);
  // Waypoints count only where images is null or undefined; an empty array of images doesn't lead
  // on to them.
  const [picture] = images ?? waypoints ?? [];
  if (picture?.caption) return trimmed(picture.caption);
  if (caption?.title) return trimmed(caption.title);
  if (typeof question?.content === 'string') return question.content.trim();
  return type === 'aicc' || type === 'scorm' ? `${templateName} content` : '';
}

export const isImageSliderWithoutCaption = (type: string, items?: Captioned[] | null): boolean =>
  type === 'image-slider' && !items?.[0]?.caption && items?.[0]?.contentType === 'image';

/**
 * A letter has to follow the bracket or slash: '<b>' counts as markup, '2 < 3' doesn't.
 */
export const containsHtml = (text: string): boolean => /<\/?[a-z][^>]*>/i.test(text);

export const hasVisibleText = (text?: string): boolean => /\S/.test(text ?? '');

/**
 * With 2 as the last completed index, slide 3 is next and opens whenever navigation is enabled.
 * Slides from 4 on need canNavigateAhead, and 0 to 2 need canNavigateBack. While navigation is
 * off, nothing opens.
 */
export function canNavigateToSlide(
  isNavEnabled: boolean,
  index: number,
  lastCompletedIndex: number,
  canNavigateBack: boolean,
  canNavigateAhead: boolean,
): boolean {
  if (!isNavEnabled) return false;
  if (index > lastCompletedIndex + 1) return canNavigateAhead;
  return index > lastCompletedIndex || canNavigateBack;
}
