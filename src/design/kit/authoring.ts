/** The kinds of activity that a course can hold. */
export const CoursewareType = {
  LESSON: 'Lesson',
  DISCUSSION: 'Discussion',
  ASSESSMENT: 'Assessment',
  OBSERVATION: 'Observation',
  VIRTUAL_CLASSROOM: 'Conference',
} as const;

/**
 * Takes the parameter's name out of a path's literal type. `'/course/:courseId/edit'` matches the
 * first pattern and gives `'courseId'`; `'/paths/:playlistId'` has nothing after the name, so the
 * second pattern gives `'playlistId'`. Only the first parameter is found, so a path holds one at
 * most. A path without any gives `never`, and `getRoute` then asks for no keys.
 */
type ParametersOf<Path extends string> = Path extends `${string}:${infer Name}/${string}`
  ? Name
  : Path extends `${string}:${infer Name}`
    ? Name
    : never;

/**
 * The `const` type parameter keeps the path as its literal type; widened to `string`, it would
 * leave `ParametersOf` no name to find. `exact` is compared with `undefined` rather than tested
 * for truth, so a given `false` stays on the route, while an omitted one leaves no key at all.
 */
const route = <const Path extends string>(name: string, path: Path, exact?: boolean, redirects?: string[]) => ({
  name,
  path,
  ...(exact !== undefined && { exact }),
  /** Older addresses that lead here. */
  ...(redirects && { redirects }),
  // Swaps each `:name` for its value: `authoringRoutes.lesson.getRoute({ lessonId: '42' })` gives
  // `/lesson/42`. The value goes in as it is, without URL encoding.
  getRoute: (params: Record<ParametersOf<Path>, string>) =>
    path.replace(/:(\w+)/g, (_, parameter: ParametersOf<Path>) => params[parameter]),
});

/** The addresses of the web application in which courses are made, reviewed and looked after. */
export const authoringRoutes = {
  allInOneEditor: route('All In One Editor', '/course/:courseId/edit', false, [
    '/v2/course/:courseId',
    '/course/:courseId',
  ]),
  courseReview: route('Course', '/course/:courseId/review', false),
  lesson: route('Lesson', '/lesson/:lessonId', false),
  facilitateDiscussionPosts: route('Discussion', '/discussions/:discussionId/posts', true),
  facilitateAssignmentSubmissions: route('Assignment Submissions', '/assignments/:assignmentId/submissions', true),
  assessment: route('Assessment', '/assignment/:lessonId', false),
  discussion: route('Discussion', '/discussion/:lessonId', false),
  meeting: route('Virtual Classroom', '/virtual-classroom/:lessonId', false),
  observation: route('Observation', '/practical-assessment/:lessonId', false),
  path: route('Path', '/paths/:playlistId'),
};

export enum DiscussionCompletionStatus {
  INCOMPLETE = 'Incomplete',
  COMPLETE = 'Complete',
}

/**
 * String enums are nominal: the plain text `'Passed'` is not assignable here, although it equals
 * the member at run time.
 */
export enum AssessmentSubmissionStatus {
  NOSUBMISSION = 'NoSubmission',
  SUBMITTED = 'Submitted',
  PASSED = 'Passed',
  TRYAGAIN = 'TryAgain',
}

/** Under these names the authoring application keeps what it has fetched. */
export const UserQueryKey = { GET_USER: 'get-user' } as const;
export const CourseCollectionQueryKey = {
  courseCollectionList: 'course-collection-list',
  courseCollectionFilterInit: 'course-collection-filter-init',
} as const;
export const CourseQueryKey = {
  course: 'course',
  courseTitle: 'course-title',
  getCoursePrerequisites: 'get-course-prerequisites',
  publishCourse: 'publish-course',
  miniCourse: 'mini-course',
  coursesToImport: 'courses-to-import',
} as const;

/** A style object as the text of a declaration block. */
export const styleObjectToCss = (styleObject: Record<string, string | number>): string =>
  Object.entries(styleObject)
    .map(([name, value]) => `${name.replace(/[A-Z]/g, '-$&').toLowerCase()}:${String(value).replace("'", '')};`)
    .join('');
