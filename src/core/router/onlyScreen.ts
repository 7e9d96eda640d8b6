import { createUrl, type RouteMatch } from './routes';

const STORAGE_KEY = 'only-screen';

/**
 * The course or lesson for which alone the app was opened, with the switch in its address. The tab keeps it, since most
 * of what belongs to that screen has an address that says nothing of it, also after a reload.
 */
export const onlyScreen = {
  getAddress: () => sessionStorage.getItem(STORAGE_KEY) ?? undefined,
  keep: (match: RouteMatch) => sessionStorage.setItem(STORAGE_KEY, createUrl(match)),
  forget: () => sessionStorage.removeItem(STORAGE_KEY),
};
