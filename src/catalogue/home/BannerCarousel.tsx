/*
 * Turns the banners in the store into a carousel that plays while the page is visible. Each banner
 * takes one of three forms: a poster, which may open an external address, a course with a picture
 * of its own, or a course drawn as a background with a caption. Posters leave through a button and
 * `externalLinks`, courses through a link whose click is taken over for the webview or the router.
 * Both report the opening to tracking before they go.
 */
import { type ComponentProps, type ReactNode, type Ref, useState } from 'react';
import { useSelector } from 'react-redux';
import { externalLinks } from '@/core/device/externalLinks';
import { transformImageUrl } from '@/core/images/imageUrls';
import { useIsMobile } from '@/core/layout/contexts';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import type { BannerItem } from '@/courseware/banners/state';
import type { IconProps } from '@/design/icons/BaseIcon';
import { LinkIcon } from '@/design/icons/icons';
import { BackgroundImage } from '@/design/media/BackgroundImage';
import { Image } from '@/design/media/Image';
import { SwipeableCarousel, SwipeableCarouselArrow } from '@/design/paging/SwipeableCarousel';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { colors } from '@/design/theme/colors';
import type { ColorName } from '@/design/theme/palettes';
import { useQdzContext } from '@/design/utilities/QdzContext';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import * as styles from './banners.css';
import { usePageVisibility } from './usePageVisibility';

type UrlWrapperProps = {
  /**
   * An empty string means no link, and the children are then returned bare.
   */
  url: string;
  onClick?: (event: React.MouseEvent<HTMLAnchorElement>, url: string) => void;
  children: ReactNode;
};

/** Wraps its children in a link if there is an address. */
export const UrlWrapper = ({ url, onClick, children }: UrlWrapperProps) =>
  url ? (
    <a
      href={__router.getHistory().createHref(url)}
      target="_self"
      rel="noopener noreferrer"
      className={styles.link}
      onClick={(event) => onClick?.(event, url)}
    >
      {children}
    </a>
  ) : (
    children
  );

/**
 * Takes over the props of the background picture except its `onClick`, because the click belongs
 * to the link around it and also receives the address.
 */
type BannerProps = Omit<ComponentProps<typeof BackgroundImage>, 'onClick'> &
  Omit<UrlWrapperProps, 'children'> & {
    /**
     * If false, the address is dropped and the picture stays, without a link.
     */
    canOpenUrl?: boolean;
    showUrlIcon?: boolean;
    urlIconSize?: IconProps['size'];
    /**
     * Set behind the picture in any case, so it shows where `src` is empty.
     */
    fallbackBackgroundColour?: ColorName;
  };

/** A picture across the whole width, with something on it. */
export function Banner({
  url,
  onClick,
  canOpenUrl = true,
  showUrlIcon = false,
  urlIconSize = 'md',
  src = '',
  fallbackBackgroundColour = 'grey',
  children,
  ...props
}: BannerProps) {
  const isMobile = useIsMobile();
  return (
    <UrlWrapper url={canOpenUrl ? url : ''} onClick={onClick}>
      <BackgroundImage
        src={src}
        className={classNames(styles.banner, isMobile && styles.onPhone, src ? styles.onPicture : styles.onColour)}
        style={{ backgroundColor: colors[fallbackBackgroundColour] }}
        data-testid="banner-background-image"
        {...props}
      >
        {showUrlIcon && (
          <span className={styles.urlIcon}>
            <LinkIcon size={urlIconSize} color="fixedWhite" />
          </span>
        )}
        {children}
      </BackgroundImage>
    </UrlWrapper>
  );
}

/**
 * An empty title leaves the subtitle standing alone. Both lines are cut to one row, so a long
 * title can't make the caption taller.
 */
export function CourseBannerCaption({ courseTitle }: { courseTitle: string }) {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  return (
    <div className={styles.caption}>
      <div className={classNames(styles.captionWords, isMobile && styles.captionOnPhone)}>
        <Typography variant="subtitle2" as="p" color="fixedWhite" lineClamp={1} wordBreak="break-word" mb={1}>
          {t('banners.subtitle')}
        </Typography>
        {courseTitle && (
          <WebUiTypography
            variant={isMobile ? 'labelLarge' : 'headlineSmall'}
            color="white.default"
            clamp={1}
            className={styles.courseTitle}
          >
            {courseTitle}
          </WebUiTypography>
        )}
      </div>
    </div>
  );
}

/**
 * The frame is told whether it is on a phone by its parent and doesn't ask for itself.
 */
export const BannerFrame = ({ isMobile, children }: { isMobile: boolean; children: ReactNode }) => (
  <div className={classNames(styles.frame, isMobile && styles.onPhone)}>{children}</div>
);

/**
 * `destinationUrl` decides whether there is a button at all, and `showUrlIcon` matters only then.
 */
type ImageBannerProps = {
  bannerId: string;
  mediaUrl: string;
  destinationUrl?: string;
  title: string;
  showUrlIcon?: boolean;
};

/** A picture of the organisation's own. It may lead out of the app. */
export function ImageBanner({ bannerId, mediaUrl, destinationUrl, title, showUrlIcon = true }: ImageBannerProps) {
  // The next one is there before the pages turn to it.
  const coming = { loading: 'eager', fetchPriority: 'low' } as const;
  const picture = <Image {...coming} src={transformImageUrl(mediaUrl)} alt={title} className={styles.picture} />;
  // Undefined and the empty string both end here. A course banner relies on this: it passes no
  // destination, so no button is nested inside its link.
  if (!destinationUrl) return picture;
  const open = () => {
    // Tracked before the address is opened, and marked as no course link, unlike the call in
    // `BannerPage`.
    trackingPlan.bannerOpened({ banner_id: bannerId, url: mediaUrl, is_course_deeplink: false });
    externalLinks.openExternalUrl(destinationUrl);
  };
  return (
    <button type="button" className={styles.link} onClick={open}>
      {showUrlIcon && (
        <span className={styles.badge}>
          <LinkIcon size="sm" color="fixedWhite" testId="link-icon" />
        </span>
      )}
      {picture}
    </button>
  );
}

/**
 * Chooses the form of one banner. The hooks come before the first return, so they run in the same
 * order whatever the type is.
 */
function BannerPage({ banner }: { banner: BannerItem }) {
  const isMobile = useIsMobile();
  const { openWebview } = useQdzContext();
  const { id, bannerType, title, mediaUrl, destinationUrl, courseId, isCustomised } = banner;
  const picture = { bannerId: id, mediaUrl, title };
  // Any type but 'Course' is a poster, a missing type included.
  if (bannerType !== 'Course') {
    return (
      <BannerFrame isMobile={isMobile}>
        <ImageBanner {...picture} destinationUrl={destinationUrl} />
      </BannerFrame>
    );
  }

  // A course banner without a `courseId` gets an empty address. `UrlWrapper` then draws no link,
  // so `openCourse` is never called for it.
  const url = courseId ? routeUrls.course.create({ id: courseId }) : '';
  const openCourse = (event: React.MouseEvent) => {
    // Without this the browser would follow the href itself, besides what the handler does. The
    // href is still there for whatever reads the link without a plain click, such as copying its
    // address.
    event.preventDefault();
    event.stopPropagation();
    trackingPlan.bannerOpened({ banner_id: id, url, is_course_deeplink: true });
    // The webview is asked first. The router goes to the course only if `openWebview` returns
    // something falsy, so a course isn't opened in both.
    if (!openWebview(url)) __router.trigger(url);
  };
  // A picture of the course's own needs the flag and an address. A customised course whose
  // `mediaUrl` is null or empty falls through to the blue ground, where the caption still names
  // it. There the `&&` keeps an empty address away from `transformImageUrl`.
  return isCustomised && mediaUrl ? (
    <BannerFrame isMobile={isMobile}>
      <UrlWrapper url={url} onClick={openCourse}>
        <ImageBanner {...picture} showUrlIcon={false} />
      </UrlWrapper>
    </BannerFrame>
  ) : (
    <Banner
      url={url}
      src={mediaUrl && transformImageUrl(mediaUrl)}
      fallbackBackgroundColour="blue"
      onClick={openCourse}
    >
      <CourseBannerCaption courseTitle={title} />
    </Banner>
  );
}

/**
 * Defined outside the carousel so that it stays the same component between renders. Created
 * inside, it would be a new type each time and React would mount the arrows afresh. The class
 * comes after the spread and replaces one that is passed in.
 */
const Arrow = (props: ComponentProps<typeof SwipeableCarouselArrow>) => (
  <SwipeableCarouselArrow {...props} className={styles.arrow} />
);

/** What the organisation wants to be seen. The pages turn by themselves as long as somebody can see them. */
export function BannerCarousel({ ref }: { ref?: Ref<HTMLDivElement> }) {
  const isMobile = useIsMobile();
  const banners = useSelector(({ banners }: RootState) => banners.items);
  // Starts as true and is then set by the visibility hook, which gets the setter itself as its
  // callback.
  const [autoplay, setAutoplay] = useState(true);
  usePageVisibility(setAutoplay);
  // With no banners the `ref` is never attached, so a parent that measures the carousel has to
  // expect null.
  if (!banners.length) return null;
  return (
    <div ref={ref} className={styles.carousel}>
      <SwipeableCarousel
        showDots
        dotsSize="xs"
        dotsColor="fixedWhite"
        showFullContent
        hideArrows={isMobile}
        customPrevArrow={Arrow}
        customNextArrow={Arrow}
        autoplay={autoplay}
        className={styles.pages}
      >
        {banners.map((banner) => (
          <BannerPage key={`banner-${banner.id}`} banner={banner} />
        ))}
      </SwipeableCarousel>
    </div>
  );
}
