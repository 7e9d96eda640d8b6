export type BannerItem = {
  id: string;
  /** "Course" leads to a course, anything else to an outside address. */
  bannerType: string;
  title: string;
  mediaUrl: string;
  destinationUrl?: string;
  courseId?: string;
  /** A course's banner with a picture of its own. */
  isCustomised?: boolean;
};

export type BannersState = {
  items: BannerItem[];
  /** The back end has said what there is, or failed to. */
  isKnown: boolean;
};

export const initialBannersState: BannersState = { items: [], isKnown: false };

declare module '@/core/store/state' {
  interface RootState {
    banners: BannersState;
  }
}
