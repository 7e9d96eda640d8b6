/** Browsers never ask again for a picture that did not arrive, unless its address is set anew. */
export function askForMissingPictures(place: ParentNode = document): void {
  for (const image of place.querySelectorAll('img')) {
    const { src, complete, naturalWidth } = image;
    if (src && complete && !naturalWidth) image.src = src;
  }
  // Nobody tells which of these are missing. Those that are there stay in sight.
  for (const { style } of place.querySelectorAll<HTMLElement>('[style*="url("]')) {
    const { backgroundImage } = style;
    style.backgroundImage = '';
    style.backgroundImage = backgroundImage;
  }
}
