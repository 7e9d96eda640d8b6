import type { SlideTypeId } from '@slides/records';
import { silence } from './media';
import { Pages, type PagesOptions } from './Pages';
import { SlideView } from './SlideView';

/** A slide of several pages. The learner may go on once the last one has been in view. */
export abstract class PagesView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  /** Where the template has the pages and what turns them. */
  protected abstract readonly layout: Omit<PagesOptions, 'onPage'>;
  protected pages?: Pages;

  override render(): void {
    super.render();
    this.pages = new Pages(this, { ...this.layout, onPage: (index) => this.onPage(index) });
    this.onPage(this.pages.index);
  }

  /** The page has come to rest in view. */
  protected onPage(index: number): void {
    const pages = this.pages?.pages ?? [];
    for (const [i, page] of pages.entries()) {
      if (i !== index && page.matches('.active')) silence(page);
      page.classList.toggle('active', i === index);
    }
    if (index >= pages.length - 1) this.satisfy();
  }
}
