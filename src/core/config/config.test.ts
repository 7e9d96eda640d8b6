// @vitest-environment node: jsdom always has a touch screen
import { expect, test, vi } from 'vitest';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { actionDialogActions, actionDialogReducer } from './actionDialog';
import { configActions } from './actions';
import { configReducer } from './reducer';
import { configSelectors } from './selectors';
import { initialConfigState } from './state';

// Going offline leaves isCutOff alone in both directions: false stays false, and true stays true
// until setOnline(true) clears it.
test('losing the connection changes nothing but the connection, and who is cut off stays so until it is back', () => {
  const online = { ...initialConfigState, isOnline: true, isCutOff: false };
  expect(configReducer(online, configActions.setOnline(false, true))).toEqual({ ...online, isOnline: false });
  const cutOff = { ...online, isOnline: false, isCutOff: true };
  expect(configReducer(cutOff, configActions.setOnline(false, false))).toEqual(cutOff);
  expect(configReducer(cutOff, configActions.setOnline(true, false))).toEqual(online);
});

test('the page is styled for the device, else for the platform that the address names', () => {
  const config = configReducer(undefined, configActions.setPlatform('android'));
  // The state defaults to the one with "android" stored, so that a call need only name what
  // differs. An unlocked page leaves a blank at the end of the names.
  const classNames = (locked: boolean, state = config) =>
    configSelectors.getPlatformClassNames(locked)({ config: state });
  expect(classNames(false, initialConfigState)).toBe('is-browser is-mouse ');
  expect(classNames(true)).toBe('is-android is-mouse locked');
  // The device's own platform wins over the stored "android", in lower case.
  fakeDevice({ device: { platform: 'iOS', version: '18' } });
  // Null is enough to turn the mouse into a pointer here: that the property exists counts, not its
  // value.
  vi.stubGlobal('ontouchstart', null);
  expect(classNames(false)).toBe('is-ios is-pointer ');
});

test('the action dialog begins with the words for a failure and keeps its own while it fades out', () => {
  // An action that no case handles returns the initial state, which looks up its texts at that
  // moment.
  expect(actionDialogReducer(undefined, { type: '' })).toEqual({
    isOpen: false,
    title: '',
    message: 'Something went wrong trying to process your request.',
    confirmText: 'OK, I’ll try later',
  });
  const open = actionDialogReducer(undefined, actionDialogActions.openActionDialog('Closed', 'Start again?'));
  // Opening replaces the whole state, so the words for a failure are gone and confirmText is
  // undefined, which toEqual treats as absent.
  expect(open).toEqual({ isOpen: true, title: 'Closed', message: 'Start again?' });
  expect(actionDialogReducer(open, actionDialogActions.closeActionDialog())).toEqual({ ...open, isOpen: false });
});
