/*
 * Finds the text that names a slide. SlideName takes a title from getSlideTitle and hands it to
 * SlideLabel together with the slide's type and template name. SlideLabel shows the title without
 * markup, or the name of the kind of slide where there are no words to show.
 */
import type { Slide } from '@slides/lesson';
import { plainText } from '@slides/text';
import { Typography, type TypographyProps } from '@/design/primitives/Typography';
import { ellipsis } from './slideMenu.css';
import {
  containsHtml,
  getSlideTitle,
  hasVisibleText,
  isImageSliderWithoutCaption,
  UNTITLED_SLIDE_LABEL,
} from './slideTitles';

type SlideLabelProps = Omit<TypographyProps, 'children'> & {
  children?: string;
  slideType?: string;
  slideTemplateName?: string;
  /** The name of a kind of slide. */
  getLabel?: (slideType: string) => string | undefined;
  /**
   * When off, the bare string is returned, and className and the other text props have no effect.
   * The caller then does the styling, as the rows of SlideList do.
   */
  withTypography?: boolean;
  /**
   * Asks for the name of the kind even if there are words.
   */
  displayFallbackLabel?: boolean;
};

/** The words of a slide, or the name of its kind where it has none. */
export function SlideLabel({
  children = '',
  slideType = '',
  slideTemplateName = UNTITLED_SLIDE_LABEL,
  getLabel,
  withTypography = true,
  displayFallbackLabel = false,
  ...props
}: SlideLabelProps) {
  // Text without tags is kept as it is, spaces included.
  const text = containsHtml(children) ? plainText(children).trim() : children;
  // White space alone doesn't count as words. An empty template name prevents the fallback unless
  // displayFallbackLabel asks for it.
  if (displayFallbackLabel || (!hasVisibleText(text) && slideTemplateName)) {
    // An empty label gives way to the template name too, not only an undefined one.
    const label = getLabel?.(slideType) || slideTemplateName;
    return withTypography ? (
      <Typography variant="subtext" color="navyMuted">
        {label}
      </Typography>
    ) : (
      label
    );
  }
  return withTypography ? (
    <Typography className={ellipsis} {...props}>
      {text}
    </Typography>
  ) : (
    text
  );
}

type SlideNameProps = {
  slide: Slide;
  withTypography?: boolean;
  getUntitledLabel?: SlideLabelProps['getLabel'];
  showSlideTypeForInteractiveSlides?: boolean;
  className?: string;
};

export function SlideName({
  slide,
  withTypography = true,
  getUntitledLabel,
  showSlideTypeForInteractiveSlides = false,
  className,
}: SlideNameProps) {
  // Empty for a slide without words, which turns on the fallback label below.
  const title = getSlideTitle(slide, showSlideTypeForInteractiveSlides);
  const items = slide.data.items as Parameters<typeof isImageSliderWithoutCaption>[1];
  return (
    <SlideLabel
      slideType={slide.type}
      slideTemplateName={slide.templateName}
      getLabel={getUntitledLabel}
      withTypography={withTypography}
      displayFallbackLabel={!title || isImageSliderWithoutCaption(slide.type, items)}
      className={className}
    >
      {title}
    </SlideLabel>
  );
}
