/*
 * Shows one guild event as markup, or an empty line when the cell has no event.
 */
import type { FamilyItemData } from '#proto/family';
import { FamilyEventItemUI } from './FamilyEventItemUI';
import { eventText } from './texts';

export class FamilyEventItemRender extends FamilyEventItemUI {
  set dataSource(event: FamilyItemData | undefined) {
    this.html_event.html = event ? eventText(event) : '';
  }
}
