/*
 * Turns the equipment page into that of the viewed player by overriding what the base class reads:
 * the wearer, the panel beside it, the first level and the looks. The base methods run first in
 * initMdr and opened, and this class then swaps two buttons for two others and decides whether
 * each has anything to show.
 */
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { UIManager } from '../../../ui/UIManager';
import { OF_VIEWED_PLAYER, viewedPlayer } from '../../../ui/Wearer';
import { EquipmentMediator } from './EquipmentMediator';

/** What another player wears. His record tells no stars, so none are shown. */
export class OtherEquipMediator extends EquipmentMediator {
  protected override readonly wearer = viewedPlayer;

  override get mdrName() {
    return 'OtherEquipMediator';
  }

  protected override initMdr() {
    super.initMdr();
    const { _view: ui } = this;
    ui.btn_fortifiers.visible = ui.btn_changeguise.visible = false;
    ui.box_viewed.visible = true;
    ui.btn_swords.on('click', this, () => UIManager.show('Sword_item', OF_VIEWED_PLAYER));
    ui.btn_goldBody.on('click', this, () => UIManager.show('GoldEquipment_other'));
  }

  protected override opened() {
    super.opened();
    const { _view: ui, wearer } = this;
    // The default covers a place without a piece, whose id is undefined.
    const kindOf = (id = '') => Global.model.props.getEquipVoById(id)?.subType;
    ui.btn_swords.visible = Object.values(wearer.worn()).some(
      (one) => kindOf(one?.id) === GameEnum.SWORD_EQUIP,
    );
    ui.btn_goldBody.visible = !!wearer.info?.jsEquipInfo.length;
  }

  protected override readonly attributes = 'AttributePlayerModule';

  /** Who has been reborn and wears nothing of it yet still has all that he wore before. */
  protected override get firstLevel() {
    let level = this.wearer.zhuanshengLv;
    // With pieces at level 1 alone, a wearer of level 3 starts at 1; with none at all the search
    // stops at 0.
    while (level > 0 && !Object.values(this.wearer.worn(level)).some(Boolean)) level--;
    return level;
  }

  protected override get looks() {
    const { avatorHorseId: horse = 0, avatorFootstepId: foot = 0 } = this.wearer.info ?? {};
    return { horse, foot };
  }
}
