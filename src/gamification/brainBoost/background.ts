import { cssUrl } from '@slides/addresses';

const path = `${import.meta.env.BASE_URL}images/brain-boost.svg`;

/** Behind the card and the screen of the quiz, and behind its slides: the player's page has another address. */
export const BRAIN_BOOST_DEMO_BACKGROUND = globalThis.document ? new URL(path, document.baseURI).href : path;

/** The ground is the lower part of the picture, and dark in every scheme. */
export const brainBoostLook = {
  backgroundCSS: { color: '#11223D', image: cssUrl(BRAIN_BOOST_DEMO_BACKGROUND) },
  textColorCSS: 'white',
};
