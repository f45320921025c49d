/*
 * Asks for the guild's events on opening and fills the list from the model when the answer is
 * announced.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { FamilyPopup } from '../FamilyPopup';
import { FamilyEventUI } from './FamilyEventUI';

/** The guild's log, the newest line last. */
export class FamilyEventMediator extends FamilyPopup<InstanceType<typeof FamilyEventUI>> {
  override get mdrName() {
    return 'FamilyEventMediator';
  }

  protected override initMdr() {
    this.use(new FamilyEventUI(), (ui) => [ui.btn_close]);
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_EVENT_RSPD, () => {
      const { list_1 } = this._view;
      list_1.array = Global.model.family.familyEventList;
      // Scrolls to the newest line; for an empty list the index would be -1, so it is held at 0.
      list_1.scrollTo(Math.max(0, list_1.length - 1));
    });
  }

  protected override opened() {
    // Lines of an earlier opening must not show while the answer is awaited.
    this._view.list_1.array = [];
    this.inquire(() => Global.model.familyProxy.send888_familyEvent());
  }
}
