/** Behind the card and the screen of the quiz. */
export const BRAIN_BOOST_DEMO_BACKGROUND = 'images/brain-boost.svg';
