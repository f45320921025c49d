/*
 * Fills one task card from the row that familyTask holds for the offered id, and marks the card
 * whose place is curTaskIndex.
 */
import { Global } from '../../../core/Global';
import { FamilyTaskItemUI } from './FamilyTaskItemUI';

export interface OfferedTask {
  /** Its place among those on offer. */
  readonly index: number;
  readonly id: string;
}

export class FamilyTaskRender extends FamilyTaskItemUI {
  set dataSource(offer: OfferedTask | undefined) {
    // With no offer, or an id without a row, the card keeps what it last showed.
    if (!offer) return;
    const { familyTask, curTaskIndex } = Global.model.family;
    const row = familyTask[offer.id];
    if (!row) return;
    this.lb_title.text = row.title;
    // A multiple of 3 picks rewardTag03; below 2 the tag gets no picture.
    this.img_rate.skin = row.multiple >= 2 ? `Family/rewardTag0${row.multiple}.png` : '';
    this.img_mission.skin = `Family/missionIcon0${row.quality}.png`;
    this.img_tag.skin = `Family/taskQuality0${row.quality}.png`;
    this.img_accept.visible = offer.index === curTaskIndex;
  }
}
