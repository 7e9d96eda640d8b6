/** Which phone the browser is: an iPhone, unless it was told to be another. */
const KEY = 'device:platform';

export const isAndroid = () => localStorage.getItem(KEY) === 'Android';
