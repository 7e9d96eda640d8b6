/** Stands in for the picture of a badge or a credential. */
export const anyBadge = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><circle cx="48" cy="48" r="48" fill="#0D75B5"/>' +
    '<path fill="#FFC83D" d="m48 20 8.6 17.5 19.3 2.8-14 13.6 3.3 19.2L48 64l-17.2 9.1 3.3-19.2-14-13.6 19.3-2.8z"/></svg>',
)}`;
