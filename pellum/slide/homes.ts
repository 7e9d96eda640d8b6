/** The places that items have left. An outline keeps each of them. */
export class Homes {
  private readonly outlines = new Map<HTMLElement, HTMLElement>();

  /** Before the item leaves. */
  keep(item: HTMLElement): void {
    if (this.outlines.has(item)) return;
    const outline = document.createElement('div');
    outline.className = 'draggy-home';
    outline.style.width = `${item.offsetWidth}px`;
    outline.style.height = `${item.offsetHeight}px`;
    item.before(outline);
    this.outlines.set(item, outline);
  }

  takeBack(item: HTMLElement): void {
    this.outlines.get(item)?.replaceWith(item);
    this.outlines.delete(item);
  }
}
