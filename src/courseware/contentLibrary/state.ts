/** A ready-made course that a learner may add to their own library. */
export type LibraryCourse = {
  id: string;
  title: string;
  description: string;
  brandingImage?: string;
  /** "black" on a light picture; everything else is white. */
  brandingTextColor?: string;
  libraryImage?: string;
  lessonsCount: number;
  companyName: string;
  isSponsored: boolean;
  logo?: string;
  logoBackgroundColor?: string;
  /** The author's profile. */
  applicationProfileId?: string;
  microCredential?: { active: boolean };
  rating?: { averageRating?: number; numberOfRatings?: number };
  updatedAt?: string;
};

/** What is loaded so far, and how much the back end has. */
export type Loaded<Item> = { items: Item[]; totalCount: number };

export type LibrarySection = { id: string; name: string; courses: Loaded<LibraryCourse> };

export type ContentLibraryState = {
  loading: boolean;
  error: string;
  sections: Loaded<LibrarySection>;
  searchTerm: string;
  /** They stay until another search has answered: `searchTerm` is the one that they answer. */
  courseSearchResults: Loaded<LibraryCourse> & { searchTerm: string; error: string };
  /** The course shown in detail. */
  courseItem?: LibraryCourse;
  addingCoursesLoading: boolean;
  addingCoursesError: string;
};

export const initialContentLibraryState: ContentLibraryState = {
  loading: false,
  error: '',
  sections: { items: [], totalCount: 0 },
  searchTerm: '',
  courseSearchResults: { items: [], totalCount: 0, searchTerm: '', error: '' },
  addingCoursesLoading: false,
  addingCoursesError: '',
};

declare module '@/core/store/state' {
  interface RootState {
    contentLibrary: ContentLibraryState;
  }
}
