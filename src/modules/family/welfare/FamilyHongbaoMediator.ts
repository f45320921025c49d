/*
 * Shows the guild's red packets, what the player has taken today and a record of packets given and
 * taken. Opening blanks the window and requests the info; FAMILY_REDPACKET_INFO then runs fill,
 * which sets the list, the day's amount and the extra button, and lays out the records. The extra
 * button opens the detail popup, which is hidden along with this window.
 */
import type { FamilyHongbaoRecordData } from '#proto/family';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { UIManager } from '../../../ui/UIManager';
import { setInviting } from '../../../ui/widgets/setInviting';
import { FamilyPopup } from '../FamilyPopup';
import { HongbaoDetail, FAMILY_HONGBAO_DETAIL } from '../terms';
import { FamilyHongbaoRecordItem } from './FamilyHongbaoRecordItem';
import { FamilyHongbaoUI } from './FamilyHongbaoUI';

const TEXT_TAKEN_TODAY = 3769;

export class FamilyHongbaoMediator extends FamilyPopup<InstanceType<typeof FamilyHongbaoUI>> {
  /**
   * Record lines kept for reuse, by their place in the sheet.
   */
  private readonly _lines: FamilyHongbaoRecordItem[] = [];

  override get mdrName() {
    return 'FamilyHongbaoMediator';
  }

  protected override initMdr() {
    const ui = this.use(new FamilyHongbaoUI(), (view) => [view.btn_close]);
    // The amount is read at the click, so the popup gets the latest one, or 0 if none has come.
    ui.btn_exReward.on('click', this, () =>
      UIManager.show(FAMILY_HONGBAO_DETAIL, [HongbaoDetail.TODAY, Global.model.family.hasRewardHongbao ?? 0]),
    );
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_REDPACKET_INFO, this.fill);
  }

  protected override opened() {
    const { _view: ui } = this;
    const { family, familyProxy } = Global.model;
    ui.list_hongbao.array = [];
    ui.img_empty.showIf(false);
    ui.lb_tip1.text = `${Lang.get(TEXT_TAKEN_TODAY)}${family.hongbaoMoneyName}：`;
    ui.lb_money.text = '';
    // The caption holds the currency's name, so its width varies. Its text must be set before it
    // is measured here.
    ui.lb_money.x = ui.lb_tip1.x + ui.lb_tip1.textWidth;
    this.inquire(() => familyProxy.send894_familyRedPacketInfo());
  }

  override hide() {
    // The check allows for a hide before the view has been made.
    if (this._view) this._view.list_hongbao.array = [];
    UIManager.hide(FAMILY_HONGBAO_DETAIL);
    super.hide();
  }

  private fill() {
    const { _view: ui } = this;
    const {
      hongbaoList,
      hongbaoRecordList = [],
      hasRewardHongbao,
      exRewardHongbao,
      hasToppedUpForExtra,
      familyConfig,
    } = Global.model.family;
    ui.list_hongbao.array = hongbaoList;
    ui.img_empty.showIf(!hongbaoList?.length);
    ui.lb_money.text = `${hasRewardHongbao}/${familyConfig.dayHongbaoMax}`;
    // Without an extra the button is disabled. With one it can be pressed, but it invites only
    // those who have topped up.
    ui.btn_exReward.disabled = !exRewardHongbao;
    setInviting(ui.btn_exReward, !!exRewardHongbao && hasToppedUpForExtra);
    this.showRecords(hongbaoRecordList);
  }

  /** As many as fit whole. */
  private showRecords(records: readonly FamilyHongbaoRecordData[]) {
    const { box_record: sheet } = this._view;
    // The new records may be fewer, so the old lines come off before any are placed.
    sheet.removeChildren();
    let y = 0;
    for (const [i, record] of records.entries()) {
      // Line i is built the first time that it is needed and refilled afterwards.
      const line = (this._lines[i] ??= new FamilyHongbaoRecordItem());
      line.show(record, sheet.width);
      // The height is known only after show, hence the test comes here. With a sheet of 282 and
      // lines of 25, eleven end at 275; the twelfth would end at 300 and is left out, with all
      // after it.
      if (y + line.height > sheet.height) break;
      sheet.addChild(line).y = y;
      y += line.height;
    }
  }
}
