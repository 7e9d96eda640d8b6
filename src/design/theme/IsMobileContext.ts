import { createContext } from 'react';

/** Whether the app shell shows the phone layout. */
export const IsMobileContext = createContext({ isMobile: false });
