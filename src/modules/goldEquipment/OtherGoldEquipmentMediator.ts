/*
 * Shows another player's gold bodies through the page logic of the base class, which gets the
 * viewed player's sets in place of one's own. Two records decide what a type looks like: the
 * viewed player's VIP level or points decide whether the label names a requirement, while the
 * viewer's own sets decide whether the button is grey and whether a press opens the type.
 */
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { Button } from '../../kit/display/Button';
import type { Label } from '../../kit/display/Label';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { UIManager } from '../../ui/UIManager';
import { GoldBodyPage } from './GoldBodyPage';
import type { GoldEquipmentVo } from './GoldEquipmentVo';
import { OTHER_GOLD_EQUIPMENT } from './terms';

const TEXT_NEEDS_VIP = 3433;
const TEXT_NEEDS_POINTS = 3633;

/**
 * Asks the viewer's own model, not the viewed record. A type without an entry there counts as
 * closed.
 */
const isOpenToViewer = (type: number) => !!Global.model.goldEquipment.goldEquipmentArr[type]?.isOpen;

/** The viewed player's gold bodies; one can look only at those that one has oneself. */
export class OtherGoldEquipmentMediator extends GoldBodyPage {
  protected readonly isOther = true;

  override get mdrName() {
    return 'OtherGoldEquipmentMediator';
  }

  protected get sets() {
    return Global.model.viewPlayer.otherGoldEquipmentArr;
  }

  protected override initMdr() {
    super.initMdr();
    const ui = this._view;
    ui.box_body.centerX = 0;
    ui.bg.skin = 'bigImage/GoldEquipment/otherBg.jpg';
    ui.bg.size(pageSize.width, pageSize.height).centerX = 0;
    ui.box_player.visible = ui.cost.visible = false;
    ui.img_seal.visible = true;
  }

  protected drawType({ type, sysID }: GoldEquipmentVo, button: Button, label: Label) {
    const { tabBase, viewPlayer } = Global.model;
    const { termType, termValue } = tabBase.tbSysOpenData[sysID];
    // Without a record both values are 0, so a type with a requirement above 0 shows its words.
    const { vipLv = 0, lilian = 0 } = viewPlayer.sourceData ?? {};
    // Any term other than `checkVipLevel` is measured by `lilian`. With a VIP level of 2 and a
    // `termValue` of 3 the label names the 3; from level 3 on it is empty.
    const [reached, words] =
      termType === 'checkVipLevel' ? [vipLv, TEXT_NEEDS_VIP] : [lilian, TEXT_NEEDS_POINTS];
    label.text = reached >= Number(termValue) ? '' : Lang.get(words, termValue);
    // Grey, not disabled: a press tells why.
    button.gray = !isOpenToViewer(type);
  }

  protected pickType(type: number) {
    if (isOpenToViewer(type)) UIManager.show(OTHER_GOLD_EQUIPMENT, type);
    else Global.model.tips.showCommonTip('该金身还未开启');
  }
}
