const ADDRESS = /^(https?:\/\/)?[a-z\d]+([-.][a-z\d]+)*\.[a-z]{2,5}(:\d{1,5})?(\/.*)?$/;

/** Whether a session is held at an address on the web. Anything else is the name of a place. */
export const looksLikeUrl = (text = ''): boolean => ADDRESS.test(text);
