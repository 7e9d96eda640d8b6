/**
 * The events that the product's makers learn from, with the properties that each may carry. What isn't here does not
 * compile, and does not leave the app.
 */

export type Property<Value = unknown, IsRequired extends boolean = false> = {
  /**
   * The check for run time, when `Value` no longer exists. It takes `unknown`, so a check must
   * cope with whatever it is given and answer false instead of relying on the type.
   */
  isValid: (value: unknown) => boolean;
  /**
   * Typed as the literal true or false, not as a plain boolean, because `RequiredKeys` reads from
   * this type which properties a caller must give.
   */
  isRequired: IsRequired;
  /** Only for the types. */
  readonly value?: Value;
};

/**
 * `Value` can't be inferred from the check, so it is named at each use, as in `property<string>`.
 * Nothing compares the two: a `property<string>` that tests for numbers would compile, so change
 * type and check together. `value` stays unset; it exists only in the type.
 */
const property = <Value>(isValid: (value: unknown) => boolean): Property<Value> => ({ isValid, isRequired: false });
/**
 * Makes a copy, because one `text` or `number` is shared by many schemas: marking it in place
 * would make it required in all of them. The check stays the same, so `required(text)` accepts an
 * empty string just as `text` does.
 */
const required = <Value>(of: Property<Value>): Property<Value, true> => ({ ...of, isRequired: true });

const text = property<string>((value) => typeof value === 'string');
/**
 * Goes by `typeof` alone: 0.5 passes, and so do NaN and Infinity, while '5' does not.
 */
const number = property<number>((value) => typeof value === 'number');
/**
 * `Number.isInteger` converts nothing: 3 passes, 3.5, NaN and '3' don't. The type is still
 * `number`, so 3.5 compiles and only the check at run time tells the difference.
 */
const integer = property<number>(Number.isInteger);
const flag = property<boolean>((value) => typeof value === 'boolean');
/**
 * An empty list passes, since `every` is true where there is nothing to test; ['a', 1] fails by
 * its second item.
 */
const texts = property<string[]>((value) => Array.isArray(value) && value.every((item) => typeof item === 'string'));
/**
 * The same arguments give both the type and the check: `oneOf('lms', 'app')` is a `Property<'lms'
 * | 'app'>`, and at run time only these two texts pass. Upper and lower case count, so 'free' is
 * no match for 'Free'. The cast only satisfies `includes`; a value that isn't text is simply not
 * found.
 */
const oneOf = <const Value extends string>(...values: Value[]) =>
  property<Value>((value) => values.includes(value as Value));

/**
 * `boolean` lets required and optional properties stand in one schema. Which of them is which
 * stays known only where the schema's own, narrower type is kept.
 */
export type Schema = Record<string, Property<unknown, boolean>>;

/**
 * Maps each key to its own name or to `never`, then reads all the results as one union, in which
 * `never` vanishes. For `{ from: required(text), value: text }` the map is `{ from: 'from'; value:
 * never }` and the result 'from'. Without a required property it is `never`.
 */
type RequiredKeys<S extends Schema> = {
  [Key in keyof S]: S[Key] extends Property<unknown, true> ? Key : never;
}[keyof S];

/**
 * What a caller has to pass for a schema: the required keys as they are, joined with all the
 * others as optional. The schema of `failedLogin` gives `{ from: string } & { value?: string }`.
 */
export type PropertiesOf<S extends Schema> = {
  /**
   * `value` is optional in `Property`, so reading its type adds undefined. `NonNullable` takes
   * that off again; otherwise a required property could be given as undefined.
   */
  [Key in RequiredKeys<S>]: NonNullable<S[Key]['value']>;
} & { [Key in Exclude<keyof S, RequiredKeys<S>>]?: NonNullable<S[Key]['value']> };

/**
 * `S` is undefined for an event without properties. The default covers both kinds, so a plain
 * `EventDefinition` can stand for any event when its schema doesn't matter.
 */
export type EventDefinition<S extends Schema | undefined = Schema | undefined> = {
  name: string;
  version: string;
  schema: S;
  /** The event's id in the definition of the tracking plan, where the app knows it. */
  id?: string;
};

/**
 * Infers `S` from the schema that is passed, so the keys and their types are kept. Without one `S`
 * is undefined, which is why the cast holds: the missing argument is then just what `S` says. An
 * event with an id but no schema passes undefined in between, as `appOpen` does.
 */
const event = <S extends Schema | undefined = undefined>(
  name: string,
  version: string,
  schema?: S,
  id?: string,
): EventDefinition<S> => ({ name, version, schema: schema as S, id });

/**
 * Has no type annotation on purpose of its entries' types: with a common one such as
 * `Record<string, EventDefinition>`, the exact keys and schemas would be lost, and `PropertiesOf`
 * could no longer tell what an event needs. The key is the name used in code, the first argument
 * the event's own name, and the two may differ in wording. Some names, such as 'open-lesson' and
 * 'spin-and-loose', are also spelled out in `EventRecord`, so a change to one of them leaves the
 * other behind.
 */
export const trackingEvents = {
  appOpen: event('App Open', '2.0.0', undefined, 'a8c3b8e7-9f85-40c7-b9b7-4d1431dc59c1'),
  deeplinkOpened: event('Deeplink Opened', '3.0.2', {
    '+clicked_branch_link': flag,
    '+is_first_session': flag,
    '+non_branch_link': text,
    '+referrer': text,
    $canonical_url: text,
    $deeplink_path: text,
  }),
  searchFunctionClicked: event('Search Function Clicked', '1.0.1'),
  searchResultsRequested: event('Search Results Requested', '1.0.1', { text: text }),
  recentSearchItemClicked: event('Recent Search Item Clicked', '1.0.1', { text: text }),
  clickRegisterHereOnLogin: event('Click Register Here on Login', '1.0.0'),
  termsAndConditionsClicked: event('terms-and-conditions-clicked', '1.0.1', { type: text }),
  privacyPolicyClicked: event('privacy-policy-clicked', '1.0.1', { type: text }),
  ssoRedirectSuccess: event('SSO Redirect Success', '1.0.0', { company: text }),
  magicLinkClicked: event('magic-link-clicked', '2.0.0'),
  magicLinkSent: event('magic-link-sent', '1.0.1', { type: text }),
  mainLoginSuccess: event('Main Login Success', '1.0.1'),
  failedLogin: event('failed-login', '3.0.0', { from: required(text), value: text }),
  invitedUserLogin: event('invited-user-login', '2.0.1'),
  successfulLogin: event('successful-login', '2.0.0', undefined, 'f502a643-aeb5-4646-8d17-ec8cb238629e'),
  logout: event(
    'logout',
    '1.0.1',
    { appVersion: text, type: text, value: text },
    '03a40a0d-35c4-4872-a088-c2da1fa3ccf6',
  ),
  deleteIndividualLearner: event('Delete Individual Learner', '1.0.0'),
  enterInviteCodeOnCreateAccount: event('Enter Invite Code On Create Account', '1.0.1', { code: text, email: text }),
  failedSignUpEmailExists: event('Failed Sign Up Email Exists', '1.0.0'),
  failedSignUpSso: event('Failed Sign Up SSO', '1.0.0'),
  registerViaInviteCode: event('register via invite code', '1.0.2', {
    appVersion: text,
    code: text,
    email: text,
    userAgent: text,
    userId: text,
  }),
  registerViaInviteCodeFailure: event('Register via invite code failure', '1.0.0', {
    code: text,
    email: text,
    error_code: required(text),
  }),
  failedRegistration: event('Failed Registration', '1.0.0', { value: text }),
  registerWithoutEmail: event('Register Without Email', '1.0.0', { code: text, email: text }),
  starBarOpen: event('Star Bar Open', '1.0.0'),
  clickCard: event('Click Card', '2.0.0', {
    entity: text,
    from: required(text),
    section_index: number,
    section_name: text,
  }),
  bannerOpened: event('Banner Opened', '1.0.0', { banner_id: required(text), is_course_deeplink: flag, url: text }),
  brainBoostLearnerOpen: event('Rarez Eravi Learner Open', '3.0.0', {
    from: required(text),
    trigger: required(oneOf('card', 'header-icon', 'menu-item', 'empty-state')),
  }),
  openCourse: event('open-course', '2.0.0', { id: text }),
  tapLockedCourse: event('tap-locked-course', '2.0.1', { is_course_seq_playlist: flag }),
  courseCompleted: event('course-completed', '3.0.0', { id: text, lessonsCompleted: number, value: text }),
  courseUnlocked: event('course-unlocked', '2.0.0', { id: text, value: text }),
  documentUnlocked: event('document-unlocked', '2.0.0', { id: text }),
  documentViewed: event('document-viewed', '2.0.0', { id: text, value: text }),
  playlistOpenedByLearner: event('Playlist Opened By Learner', '2.0.0', {
    playlist_id: text,
    playlist_type: oneOf('Free', 'Sequential'),
  }),
  certificateShared: event('Certificate Shared', '1.0.0', { course_id: required(text) }),
  courseCertificateDownloaded: event('Course Certificate Downloaded', '1.0.0', {
    course_id: text,
    course_title: text,
    source: oneOf('lms', 'app'),
  }),
  openLesson: event(
    'open-lesson',
    '3.0.2',
    {
      attempt: text,
      courseId: text,
      earned_stars: number,
      entity: text,
      id: text,
      lessonExternalIdentifier: text,
      max_stars: number,
      needed_score: number,
      needed_stars: number,
      type: oneOf('Lesson', 'Assessment', 'Discussion', 'Conference', 'Observation'),
    },
    'af018bbf-d151-47cd-99c8-e90c45ae356f',
  ),
  lessonStarted: event(
    'Lesson Started',
    '2.0.2',
    { attempt_id: text, attempt_slide_completed_count: integer, id: required(text) },
    '457e77f8-88a9-464c-be53-a9024f4b604d',
  ),
  lessonClosed: event('Lesson Closed', '2.0.1', { attempt_id: text, has_seen_last_slide: flag, id: text }),
  lessonCompleted: event(
    'lesson-completed',
    '4.0.0',
    { id: text, score: number, value: text },
    '418e2bbb-ce2c-4be2-a669-41d841fd9717',
  ),
  lessonUnlocked: event('lesson-unlocked', '2.0.0', { id: text, value: text }),
  resetCourseCompletion: event('reset-course-completion', '2.0.0', { id: text }),
  tapLockedLesson: event('tap-locked-lesson', '2.0.0'),
  lessonDownloaded: event('Lesson Downloaded', '1.0.2', { 'Course Name': text, 'Lesson Name': text }),
  openMindfulLearning: event('Open mindful learning', '1.0.1'),
  exitMindfulLearning: event('Exit mindful learning', '1.0.1', {
    actualDurationSeconds: required(number),
    lessonId: required(text),
    postCalm: required(number),
    postFocus: required(number),
    preCalm: required(number),
    preFocus: required(number),
    screen: required(text),
    selectedDurationSeconds: required(number),
  }),
  achievementsViewed: event('Achievements Viewed', '1.0.1'),
  achievementsClicked: event('Achievements Clicked', '1.0.1', { title: text }),
  leaderboardClicked: event('leaderboard clicked', '3.0.2', {
    type: required(oneOf('Course', 'Group', 'Individual', 'RapidRefresher')),
  }),
  starBarPlay: event('Star Bar Play', '1.0.0', {
    game: required(oneOf('gift_grab', 'spin_to_win', 'star_bids', 'lucky_dip')),
  }),
  spinAndWin: event('spin-and-win', '1.0.1', { appVersion: text, type: text }),
  spinAndLoose: event('spin-and-loose', '1.0.1', { appVersion: text, type: text }),
  brainBoostStartSession: event('Rarez Eravi Start Session', '2.0.1', { session_count: required(number) }),
  brainBoostContinueSession: event('Rarez Eravi Continue Session', '1.0.2'),
  brainBoostEndSession: event('Rarez Eravi End Session', '1.0.2', {
    correct: required(number),
    incorrect: required(number),
    session_completed: required(flag),
    slides_attempted: required(number),
    slides_available: required(number),
  }),
  openRapidRefresh: event('open-rapid-refresh', '1.0.1', { type: text }),
  tapLockedRapidRefresh: event('tap-locked-rapid-refresh', '1.0.1', { type: text }),
  rapidRefreshSessionCompleted: event('rapid-refresh-session-completed', '2.0.0', {
    appVersion: text,
    id: text,
    lessonsCompleted: number,
    type: text,
    value: text,
  }),
  groupTrainingLearnerSelfRegister: event('Group Training Learner Self Register', '1.0.1', {
    course_id: required(text),
    session_id: required(text),
  }),
  observationResultsDownloaded: event('Observation Results Downloaded', '1.0.1', { observation_id: required(text) }),
};

/** What the calls that aren't events may carry. */
export const callSchemas = {
  identify: {
    email: text,
    application_id: text,
    application_name: text,
    roles: texts,
    appVersion: text,
    tq_user_id: text,
    language: text,
  },
  group: { amplitudeType: text, email: text, application_id: text, application_name: text },
  page: { appVersion: text, network: text },
};
