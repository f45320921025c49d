import type { ShenBingData } from '#proto/shenbing';
import { type Attribute, AttributeModel } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { type KnifeSoulSuitVo, knifeSoulTables, type KnifeSoulVo } from './tables';

export type Soul = Pick<ShenBingData, 'type' | 'level' | 'star'>;

/** The player's own souls, and the rules for anybody's. */
export class KnifeSoulModel extends readLater(knifeSoulTables) {
  static get instance(): KnifeSoulModel {
    return single(KnifeSoulModel);
  }

  /** Type n stands at n − 1; known once the window has asked. */
  knifesoulInfo: ShenBingData[] | undefined;

  stateOf({ type, level, star }: Soul): KnifeSoulVo | undefined {
    return this.KnifeSoulVos[`${type}_${level}_${star}`];
  }

  /** Nothing at its maximum. */
  nextOf({ type, level, star }: Soul): KnifeSoulVo | undefined {
    return this.stateOf({ type, level, star: star + 1 }) ?? this.stateOf({ type, level: level + 1, star: 1 });
  }

  canRaise(soul: Soul): boolean {
    const state = this.nextOf(soul) && this.stateOf(soul);
    if (!state) return false;
    const [itemId, count] = state.costvalue.split(',');
    return Global.model.props.checkItemEnough(itemId, Number(count));
  }

  /** The sums of all souls; with `raised`, as they would be after that soul's next step. */
  totalOf(souls: readonly Soul[], raised?: Soul): Attribute[] {
    const total: Attribute[] = [];
    for (const soul of souls) {
      const state = soul === raised ? this.nextOf(soul) : this.stateOf(soul);
      AttributeModel.instance.calcProperty(total, state?.propertys ?? []);
    }
    return total;
  }

  countReaching(souls: readonly Soul[], suit: KnifeSoulSuitVo): number {
    return souls.filter((soul) => suit.isReachedBy(soul)).length;
  }

  /** The suit in force and the next; before the first, the first two; after the last, that alone. */
  suitlist(souls: readonly Soul[]): KnifeSoulSuitVo[] {
    const suits = Object.values(this.KnifeSoultSuit);
    const unreached = suits.findIndex((suit) => !souls.every((soul) => suit.isReachedBy(soul)));
    if (unreached < 0) return suits.slice(-1);
    const first = Math.max(0, unreached - 1);
    return suits.slice(first, first + 2);
  }
}
