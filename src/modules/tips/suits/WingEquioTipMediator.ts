import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { Global } from '../../../core/Global';
import type { SuitVo } from '../../../core/tables/SuitVo';
import { NorSuitTipsMediator } from './NorSuitTipsMediator';
import { type SuitState, suitState } from './suitState';

const OR_HIGHER = '1';

/** The wing's suits. Their members stand in the order of the slots, and a higher phase always counts. */
export class WingEquioTipMediator extends NorSuitTipsMediator {
  override get mdrName() {
    return 'WingEquioTipMediator';
  }

  protected override stateOf(suit: SuitVo, isOther: boolean): SuitState {
    const worn = suit.equipIds.filter((id, i) =>
      Global.model.props.isWearInPos(id, [EquipPosEnum.WING_JIFAN + i], OR_HIGHER, isOther),
    ).length;
    const isActive = worn >= suit.count;
    // The smaller ones take any of the pieces.
    const counted = Math.min(worn, suit.count);
    return { ...suitState(suit, isOther), worn: counted, isActive };
  }
}
