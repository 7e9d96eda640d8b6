/*
 * Hands UnfoldView the accordion's markup and the selectors of its parts, which must match the
 * template's classes.
 */
import { UnfoldView } from '@pellum/slide/UnfoldView';
import { expandableListTemplate } from './template';
import './style.css';

export class ExpandableListView extends UnfoldView<'expandable-list'> {
  protected readonly template = expandableListTemplate;
  protected readonly layout = { part: '.item', button: '.item-button', detail: '.item-content' };
}
