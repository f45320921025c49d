import type { FamilyItemData } from '#proto/family';
import { eventText } from './texts';
import { FamilyEventItemUI } from './FamilyEventItemUI';

export class FamilyEventItemRender extends FamilyEventItemUI {
  set dataSource(event: FamilyItemData | undefined) {
    this.html_event.html = event ? eventText(event) : '';
  }
}
