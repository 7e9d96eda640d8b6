/*
 * Checks the kit's plain functions and some of its components from outside. Permissions are asked
 * first as a function with grants and later through the context that cards read, where they decide
 * which actions appear. Between these stand the bounds of numbers, the making of routes and
 * styles, and a prop that a card must swallow.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import i18next from 'i18next';
import { expect, test, vi } from 'vitest';
import { authoringRoutes, styleObjectToCss } from './authoring';
import { LandscapeCoursewareCard } from './LandscapeCoursewareCard';
import { clampNumber, NumberInput } from './NumberInput';
import {
  hasPermission,
  PermissionResource,
  PermissionScope,
  ProvisioningTypePermission,
  type UserInfo,
  UserInfoContext,
  UserPermission,
} from './permissions';
import { SummaryCard } from './SummaryCard';

const { COURSE, COURSE_LIBRARY, COURSE_COLLECTION, LESSON, RAPID_REFRESH, USER } = PermissionResource;
const { EDIT, CREATE, DELETE, ACCESS_ANALYTICS } = PermissionScope;
const { EDIT_CONTENT, ACCESS_AUTHORING, EDIT_USERS, EDIT_COLLECTIONS, ACCESS_ANALYTICS_COURSE_COMPLETION_BY_USER } =
  UserPermission;
/**
 * This grant names its course, unlike those made by `holding`, which carry no list of courses.
 */
const ofCourse = [{ permissionId: EDIT_CONTENT, courseIds: ['c1'] }];
const holding = (permissionId: UserPermission) => [{ permissionId }];

// Each row gives a request, the user's grants and the expected answer. The other two arguments
// stay empty and false, so the grants alone decide here.
test.each([
  ['who may open the editor edits lessons', { resource: LESSON, scope: EDIT }, holding(ACCESS_AUTHORING), true],
  ['and makes none', { resource: LESSON, scope: CREATE }, holding(ACCESS_AUTHORING), false],
  [
    'one of several is enough',
    { resource: RAPID_REFRESH, scope: ACCESS_ANALYTICS },
    holding(ACCESS_ANALYTICS_COURSE_COMPLETION_BY_USER),
    true,
  ],
  ['users need more', { resource: USER, scope: EDIT }, holding(EDIT_USERS), false],
  ['the course that was named', { resource: COURSE, scope: EDIT, resourceId: 'c1' }, ofCourse, true],
  ['a new one', { resource: COURSE, scope: EDIT, resourceId: 'new' }, ofCourse, true],
  ['another', { resource: COURSE, scope: EDIT, resourceId: 'c2' }, ofCourse, false],
])('permission: %s', (_, request, grants, expected) => {
  expect(hasPermission(request, grants, [], false)).toBe(expected);
});

// The same grant that failed in the table passes once the provisioning permission is added, so
// editing users takes both. A scope that the resource doesn't have throws, unless the last
// argument is true, which answers before that check matters.
test('more about permissions', () => {
  const users = { resource: USER, scope: EDIT };
  expect(hasPermission(users, holding(EDIT_USERS), [ProvisioningTypePermission.MANAGE_USERS], false)).toBe(true);
  const unknown = { resource: COURSE_LIBRARY, scope: DELETE };
  expect(hasPermission(unknown, [], [], true)).toBe(true);
  expect(() => hasPermission(unknown, [], [], false)).toThrow('Resource COURSE_LIBRARY doesnt have scope DELETE');
});

test('a number stays within its bounds', () => {
  // In turn: above the upper bound, below the lower one, rounded down from 2.7 to 2, and no value
  // at all, which stays undefined and isn't raised to a bound.
  expect([clampNumber(5, 0, 3), clampNumber(-2, 0, 3), clampNumber(2.7, 0, 3, true), clampNumber()]).toEqual([
    3,
    0,
    2,
    undefined,
  ]);
  const onChange = vi.fn();
  // No `value` is given, so the field keeps its own number and the test sees that state through
  // the element.
  const { rerender } = render(<NumberInput max={10} onChange={onChange} />);
  const field = screen.getByTestId<HTMLInputElement>('number-input');
  fireEvent.change(field, { target: { value: '12' } });
  // The typed 12 is cut to 10 before it is stored, so the callback and the field agree.
  expect([onChange.mock.lastCall, field.value]).toEqual([[10], '10']);
  // Other bounds don't take away what stands there.
  rerender(<NumberInput max={20} onChange={onChange} />);
  expect(field.value).toBe('10');
  // An emptied field has to be told apart from zero, because `Number('')` would give 0.
  fireEvent.change(field, { target: { value: '' } });
  expect([onChange.mock.lastCall, field.value]).toEqual([[undefined], '']);
});

test('addresses and styles of the authoring application', () => {
  // The course id takes its place in the middle of the path.
  expect(authoringRoutes.allInOneEditor.getRoute({ courseId: '7' })).toBe('/course/7/edit');
  // Names in camel case become hyphenated, and each declaration ends in a semicolon. Of the quotes
  // in the font family only the first and the last go, and the inner ones stay.
  expect(styleObjectToCss({ backgroundColor: 'red', fontFamily: "'A' 'B'" })).toBe(
    "background-color:red;font-family:A' 'B';",
  );
});

// The card takes this prop out of those it spreads on the Box. Were it left among them, the text
// could turn up as an attribute in the HTML.
test('a card keeps to itself what it does not show', () => {
  const { container } = render(<SummaryCard id="1" title="Safety" notPublishedText="Not yet" />);
  expect(container.innerHTML).not.toContain('Not yet');
});

test('the actions of a card follow what its user may do, and leave the card alone', () => {
  // The delete button takes its name from the key `common.delete`, which gets its text here.
  i18next.addResourceBundle('en', 'translation', { common: { delete: 'Delete' } });
  const [onClick, removeCourse, removeCollection] = [vi.fn(), vi.fn(), vi.fn()];
  // The card is built anew from a list of permissions, so a rerender changes what the user may do
  // and nothing else.
  const card = (userPermissions: UserInfo['userPermissions']) => (
    <UserInfoContext.Provider value={{ userInfo: { userPermissions, userRoles: [] } }}>
      <LandscapeCoursewareCard
        id="1"
        collectionId="c"
        title="Safety"
        coursewareCount={3}
        resource={COURSE_COLLECTION}
        onClick={onClick}
        handleDeleteCourse={removeCourse}
        handleDeleteCourseCollection={removeCollection}
      />
    </UserInfoContext.Provider>
  );
  // With no grants the user can't publish, delete or edit, which leads to the label "VIEW ONLY".
  const { rerender } = render(card([]));
  expect(screen.getByText('VIEW ONLY')).toBeTruthy();
  rerender(card([EDIT_COLLECTIONS]));
  fireEvent.click(screen.getByTestId('cardDeleteButton'));
  // The resource is a collection, so its handler gets the collection id, the title and the count.
  expect(removeCollection).toHaveBeenCalledWith('c', 'Safety', 3);
  // Two empty lists of calls: the click never reached the card, and the handler for single courses
  // was left alone.
  expect([onClick, removeCourse].map(({ mock }) => mock.calls)).toEqual([[], []]);
});
