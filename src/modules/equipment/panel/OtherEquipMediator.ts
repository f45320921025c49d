import { viewedPlayer } from '../../../ui/Wearer';
import { EquipmentMediator } from './EquipmentMediator';
import { specialSets } from './suitList';

/** What another player wears. His record tells no stars, so none are shown. */
export class OtherEquipMediator extends EquipmentMediator {
  protected override readonly wearer = viewedPlayer;

  override get mdrName() {
    return 'OtherEquipMediator';
  }

  protected override initMdr() {
    super.initMdr();
    this._view.btn_fortifiers.visible = this._view.btn_changeguise.visible = false;
  }

  protected override readonly attributes = 'AttributePlayerModule';

  /** Who has been reborn and wears nothing of it yet still has all that he wore before. */
  protected override get firstLevel() {
    let level = this.wearer.zhuanshengLv;
    while (level > 0 && !Object.values(this.wearer.worn(level)).some(Boolean)) level--;
    return level;
  }

  protected override getsuitid() {
    return specialSets[this._suitType].suits;
  }

  protected override get looks() {
    const { avatorHorseId: horse = 0, avatorFootstepId: foot = 0 } = this.wearer.info ?? {};
    return { horse, foot };
  }
}
