/** The places that items have left. An outline keeps each of them. */
export class Homes {
  private readonly outlines = new Map<HTMLElement, HTMLElement>();

  /** Before the item leaves. */
  keep(item: HTMLElement): void {
    if (this.outlines.has(item)) return;
    const outline = document.createElement('div');
    outline.className = 'draggy-home';
    outline.style.width = '100%';
    outline.style.height = `${item.offsetHeight}px`;
    item.before(outline);
    // What is as wide as its place stays so when the window changes; words in a row keep a width of their own.
    if (outline.offsetWidth !== item.offsetWidth) outline.style.width = `${item.offsetWidth}px`;
    this.outlines.set(item, outline);
  }

  takeBack(item: HTMLElement): void {
    this.outlines.get(item)?.replaceWith(item);
    this.outlines.delete(item);
  }
}
