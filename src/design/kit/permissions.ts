/*
 * Decides whether a user may do something with a resource. A table maps each resource and scope to
 * the permissions that open it, and hasPermission compares these with the user's grants, then with
 * the provisioning permissions where a resource asks for them. Components call useHasPermission,
 * which takes the user from UserInfoContext and so has to run inside its provider. Administrators
 * pass before the table is read.
 */
import { createContext, useContext } from 'react';

/** What an organisation may allow somebody to do, as the user record names it. */
export enum UserPermission {
  ACCESS_LMS = 'access-lms',
  ACCESS_APP = 'access-app',
  TRACK_ANALYTICS = 'track-analytics',
  TRACK_PROGRESS = 'track-progress',
  ACCESS_PRIZING = 'access-prizing',
  HIDE_USER = 'hide-user',
  VIEW_COURSEWARE = 'view-courseware',
  EDIT_CONTENT = 'edit-content',
  EDIT_COURSEWARE_RESTRICTED = 'edit-courseware-restricted',
  FILTER_COURSES_BY_USER_GROUP = 'filter-courses-by-user-group',
  FILTER_COURSES_BY_ACCESS = 'filter-courses-by-access',
  EDIT_BRAIN_BOOST = 'edit-brain-boost',
  VIEW_RAPID_REFRESH = 'view-rapid-refresh',
  EDIT_RAPID_REFRESH = 'edit-rapid-refresh',
  EDIT_PATHS = 'edit-paths',
  CREATE_COLLECTIONS = 'create-collections',
  EDIT_COLLECTIONS = 'edit-collections',
  VIEW_COURSE_LIBRARY = 'view-course-library',
  EDIT_USERS = 'edit-users',
  EDIT_SETTINGS = 'edit-settings',
  ACCESS_AUTHORING = 'access-authoring',
  POST_REPLY = 'post-reply',
  EDIT_ANY_COMMENT = 'edit-any-comment',
  ACCESS_ANALYTICS_APP_USAGE = 'access-analytics-app-usage',
  ACCESS_ANALYTICS_ACTIVITY_FEED = 'access-analytics-activity-feed',
  ACCESS_ANALYTICS_LOGIN_STATS = 'access-analytics-login-stats',
  ACCESS_ANALYTICS_ACTIONABLE_REPORTS = 'access-analytics-actionable-reports',
  ACCESS_ANALYTICS_USERS = 'access-analytics-users',
  ACCESS_ANALYTICS_USERS_CONTENT_DRILLDOWN = 'access-analytics-users-content-drilldown',
  ACCESS_ANALYTICS_STARS = 'access-analytics-stars',
  ACCESS_ANALYTICS_SOCIAL = 'access-analytics-social',
  ACCESS_ANALYTICS_MANAGER = 'access-analytics-manager',
  ACCESS_ANALYTICS_COURSE_PROGRESS = 'access-analytics-course-progress',
  ACCESS_ANALYTICS_SURVEYS = 'access-analytics-surveys',
  ACCESS_ANALYTICS_COURSE_COMPLETION_BY_USER = 'access-analytics-course-completion-by-user',
  /**
   * The value ends in by-group, although the name says BY_USER_GROUP. Grants are compared by
   * value, so the string has to stay as the user record has it.
   */
  ACCESS_ANALYTICS_COURSE_COMPLETION_BY_USER_GROUP = 'access-analytics-course-completion-by-group',
  ACCESS_SEO_CONTENT = 'access-seo-content',
  VIEW_USER_ANALYTICS = 'view-user-analytics',
  VIEW_CONTENT_SOCIAL = 'view-content-social',
  VIEW_SOCIAL_ANALYTICS = 'view-social-analytics',
  MANAGER_ANALYTICS = 'manager-analytics',
  VIEW_CONTENT_ANALYTICS = 'view-content-analytics',
  ACCESS_PERFORMANCE_DASHBOARD = 'access-performance-dashboard',
  VIEW_COURSE_SUMMARY_ANALYTICS = 'view-course-summary-analytics',
  VIEW_BILLING = 'view-billing',
  EDIT_INTEGRATIONS = 'edit-integrations',
  ACCESS_AUDIT_TRAIL = 'access-audit-trail',
}

/** What can be done with a resource. */
export enum PermissionScope {
  VIEW = 'VIEW',
  CREATE = 'CREATE',
  PUBLISH = 'PUBLISH',
  DELETE = 'DELETE',
  EDIT = 'EDIT',
  REORDER = 'REORDER',
  POST_REPLY = 'POST_REPLY',
  ADVANCED_MENU = 'ADVANCED_MENU',
  CHANGE_LOG = 'CHANGE_LOG',
  BRANDING = 'BRANDING',
  DISPLAY = 'DISPLAY',
  ACCESS_RULES = 'ACCESS_RULES',
  BRAIN_BOOST = 'BRAIN_BOOST',
  BRIEFCASE = 'BRIEFCASE',
  COMPLETION = 'COMPLETION',
  MORE = 'MORE',
  CALENDAR = 'CALENDAR',
  UTILITIES = 'UTILITIES',
  REVIEW_LESSON_TEXT = 'REVIEW_LESSON_TEXT',
  PUSH_NOTIFICATIONS = 'PUSH_NOTIFICATIONS',
  DYNAMIC_USER_GROUPS = 'DYNAMIC_USER_GROUPS',
  PRIZING = 'PRIZING',
  EDIT_ANY_COMMENT = 'EDIT_ANY_COMMENT',
  ACCESS_ANALYTICS = 'ACCESS_ANALYTICS',
  FILTER_BY_USER_GROUP = 'FILTER_BY_USER_GROUP',
  FILTER_BY_ACCESS = 'FILTER_BY_ACCESS',
}

/**
 * Each value equals its name, which lets the tables below use plain keys. A new resource also
 * needs an entry in resourceScopePermissions, or the Record type doesn't compile.
 */
export enum PermissionResource {
  COURSE_COLLECTION = 'COURSE_COLLECTION',
  COURSE = 'COURSE',
  COURSE_LIBRARY = 'COURSE_LIBRARY',
  LESSON = 'LESSON',
  DISCUSSION = 'DISCUSSION',
  ASSESSMENT = 'ASSESSMENT',
  OBSERVATION = 'OBSERVATION',
  USER = 'USER',
  APPLICATION_SETTINGS = 'APPLICATION_SETTINGS',
  PLAYLIST = 'PLAYLIST',
  BANNER = 'BANNER',
  VIRTUAL_CLASSROOM = 'VIRTUAL_CLASSROOM',
  RAPID_REFRESH = 'RAPID_REFRESH',
  BILLING = 'BILLING',
}

/** Comes with the way in which the organisation's accounts are made. */
export enum ProvisioningTypePermission {
  MANAGE_USERS = 'manage-users',
}

/**
 * The values are in mixed case, so 'View' here doesn't equal PermissionScope.VIEW, which is
 * 'VIEW'.
 */
export enum CoursewareActionType {
  VIEW = 'View',
  EDIT = 'Edit',
  EDIT_SETTINGS = 'EditSettings',
  DELETE = 'Delete',
  PUBLISH = 'Publish',
  SHARE = 'Share',
  ASSIGN = 'Assign',
}

const S = PermissionScope;
const P = UserPermission;

/**
 * Where the table spreads two sets that share a scope, the later list replaces the earlier one;
 * they are not merged. For LESSON, EDIT is first opened by EDIT_CONTENT and then set to
 * ACCESS_AUTHORING, so EDIT_CONTENT alone doesn't allow editing a lesson. CREATE of a
 * COURSE_COLLECTION likewise needs CREATE_COLLECTIONS. The order of the spreads therefore matters.
 */
type Scopes = { [Scope in PermissionScope]?: readonly UserPermission[] };

/** Each of these scopes is open to who has one of the permissions. */
const scopes = (names: readonly PermissionScope[], ...permissions: UserPermission[]): Scopes =>
  Object.fromEntries(names.map((name) => [name, permissions]));

/**
 * The groups build on each other: these four scopes, then six with reordering and branding, then
 * twelve where the settings are added. A scope added here reaches each resource that uses one of
 * the groups.
 */
const making = [S.CREATE, S.EDIT, S.PUBLISH, S.DELETE] as const;
const arranging = [...making, S.REORDER, S.BRANDING] as const;
const settings = [S.BRIEFCASE, S.COMPLETION, S.ACCESS_RULES, S.MORE, S.ADVANCED_MENU, S.CHANGE_LOG] as const;

/**
 * Discussions and assessments share this one object, so a change applies to both.
 */
const talking: Scopes = {
  ...scopes(making, P.EDIT_CONTENT),
  ...scopes([S.POST_REPLY], P.POST_REPLY),
  ...scopes([S.EDIT_ANY_COMMENT], P.EDIT_ANY_COMMENT),
};

/** A scope that isn't listed for a resource doesn't exist for it. */
export const resourceScopePermissions: Record<PermissionResource, Scopes> = {
  BILLING: scopes([S.VIEW], P.VIEW_BILLING),
  COURSE_COLLECTION: {
    ...scopes([...arranging, ...settings], P.EDIT_COLLECTIONS),
    ...scopes([S.CREATE], P.CREATE_COLLECTIONS),
  },
  COURSE_LIBRARY: scopes([S.VIEW], P.VIEW_COURSE_LIBRARY),
  COURSE: {
    ...scopes([...arranging, ...settings], P.EDIT_CONTENT),
    ...scopes([S.BRAIN_BOOST], P.EDIT_BRAIN_BOOST),
    ...scopes([S.FILTER_BY_USER_GROUP], P.FILTER_COURSES_BY_USER_GROUP),
    ...scopes([S.FILTER_BY_ACCESS], P.FILTER_COURSES_BY_ACCESS),
  },
  LESSON: {
    ...scopes([...arranging, ...settings, S.DISPLAY, S.CALENDAR, S.UTILITIES, S.REVIEW_LESSON_TEXT], P.EDIT_CONTENT),
    ...scopes([S.EDIT], P.ACCESS_AUTHORING),
  },
  DISCUSSION: talking,
  ASSESSMENT: talking,
  USER: scopes([S.EDIT], P.EDIT_USERS),
  APPLICATION_SETTINGS: scopes([S.EDIT], P.EDIT_SETTINGS),
  PLAYLIST: scopes(arranging, P.EDIT_PATHS),
  RAPID_REFRESH: {
    ...scopes([S.VIEW], P.VIEW_RAPID_REFRESH),
    ...scopes(arranging, P.EDIT_RAPID_REFRESH),
    ...scopes([S.ACCESS_ANALYTICS], P.VIEW_USER_ANALYTICS, P.ACCESS_ANALYTICS_COURSE_COMPLETION_BY_USER),
  },
  BANNER: scopes(arranging, P.EDIT_CONTENT),
  VIRTUAL_CLASSROOM: scopes(making, P.EDIT_CONTENT),
  OBSERVATION: scopes(making, P.EDIT_CONTENT),
};

/** Resources for which a permission of the user is not enough. */
export const resourceProvisioningPermissions: { [R in PermissionResource]?: readonly ProvisioningTypePermission[] } = {
  USER: [ProvisioningTypePermission.MANAGE_USERS],
};

export type PermissionRequest = {
  resource: PermissionResource;
  /**
   * Has to be listed for the resource, or hasPermission throws for users who aren't
   * administrators.
   */
  scope: PermissionScope;
  /** "new" for what doesn't exist yet. */
  resourceId?: string;
};

/** With course ids it counts for those courses only. */
type Grant = { permissionId: UserPermission; courseIds?: readonly string[] };

/**
 * Needs one grant that both counts for the requested resource and carries a wanted permission.
 * Example: EDIT on COURSE wants EDIT_CONTENT. A grant of it with courseIds ['a'] allows resourceId
 * 'a' and refuses 'b'. For USER the account must also have MANAGE_USERS.
 */
export function hasPermission(
  { resource, scope, resourceId }: PermissionRequest,
  grants: readonly Grant[],
  provisioningTypePermissions: readonly ProvisioningTypePermission[],
  isAdmin: boolean,
): boolean {
  // Comes before the lookup, so an administrator gets true even for a scope that the resource
  // doesn't have, and without a provisioning check.
  if (isAdmin) return true;
  const wanted = resourceScopePermissions[resource]?.[scope];
  // A pair that the table doesn't know, such as EDIT on BILLING, is a mistake in the calling code
  // and not a refusal, so it doesn't return false.
  if (!wanted) throw new Error(`Resource ${resource} doesnt have scope ${scope}`);
  // A grant with no course ids, or an empty list, is unlimited. A request without an id, or for
  // something new, has nothing to compare, so a limited grant counts there too.
  const counts = ({ courseIds = [] }: Grant) =>
    !courseIds.length || !resourceId || resourceId === 'new' || courseIds.includes(resourceId);
  // Both conditions are tested on the same grant. A limited grant for another course can't lend
  // its permission to an unlimited grant of something else.
  const isGranted = grants.some((grant) => counts(grant) && wanted.includes(grant.permissionId));
  const provisioning = resourceProvisioningPermissions[resource];
  // A resource without a provisioning entry passes this step. Otherwise one of the listed names is
  // enough.
  return isGranted && (!provisioning || provisioning.some((name) => provisioningTypePermissions.includes(name)));
}

export type UserInfo = {
  userPermissions: readonly UserPermission[];
  userRoles: readonly string[];
  provisioningTypePermissions?: readonly ProvisioningTypePermission[];
};

/**
 * The default is undefined, so that a missing provider can be told from a provider whose userInfo
 * isn't there yet.
 */
export const UserInfoContext = createContext<{ userInfo?: UserInfo } | undefined>(undefined);

/**
 * Throws outside a provider. Inside one, userInfo may still be undefined, and callers have to
 * allow for that.
 */
export function useUserInfo() {
  const value = useContext(UserInfoContext);
  if (!value) throw new Error('Usage of "useUserInfo" should be within the UserInfoContext.Provider component');
  return value;
}

/**
 * Stands in while there is no user info: with no permissions and no roles, requests for listed
 * scopes are refused.
 */
const nobody: UserInfo = { userPermissions: [], userRoles: [] };

/**
 * The permissions in the user info carry no course ids, so the grants made here are unlimited and
 * a resourceId doesn't narrow the answer. Missing provisioning permissions count as none, which
 * refuses USER requests to users who aren't administrators.
 */
export function useHasPermission(request: PermissionRequest): boolean {
  const { userInfo = nobody } = useUserInfo();
  const grants = userInfo.userPermissions.map((permissionId) => ({ permissionId }));
  const isAdmin = userInfo.userRoles.includes('ks-admin');
  return hasPermission(request, grants, userInfo.provisioningTypePermissions ?? [], isAdmin);
}
