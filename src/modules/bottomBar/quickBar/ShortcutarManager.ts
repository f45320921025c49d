import type { QuickBarData } from '#proto/skill';
import { HOME_SCROLL, POTION, RANDOM_SCROLL } from '../../../core/commonItems';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { single } from '../../../core/single';
import { Trace } from '../../../core/Trace';
import type { ShortcutarItem } from './ShortcutarItem';
import { ShortcutarVo, SlotType } from './ShortcutarVo';

const LAST_SLOT = 10;
/** For a job whose plain attack the tables do not name. */
const DEFAULT_SKILL = '110000';
const reservedSlots = new Map([
  [POTION, 8],
  [RANDOM_SCROLL, 9],
  [HOME_SCROLL, 10],
]);

/** The quick bar: ten slots of skills and items, which the server keeps. No slot is ever emptied. */
export class ShortcutarManager {
  static get ins(): ShortcutarManager {
    return single(ShortcutarManager);
  }

  /** Both by slot, from 1. The bottom bar makes the cells. */
  readonly shortCutarArr = Array.from<ShortcutarVo | undefined>({ length: LAST_SLOT + 1 });
  readonly shortCutarItemArr: (ShortcutarItem | undefined)[] = [];
  /** Until then a save would wipe the stored bar. */
  private _isLoaded = false;

  /** Takes the stored bar; without one, the player gets his plain attack and the three usual items. */
  initData(list: readonly Pick<QuickBarData, 'id' | 'index' | 'type'>[] = []) {
    this._isLoaded = true;
    for (const { id, index, type } of list) this.addShortCutar(id, index, type);
    if (list.length) return;
    const { skill, user } = Global.model;
    this.addShortCutar(skill.getAttackSkillid(user.data.vocation) ?? DEFAULT_SKILL, 1);
    this.saveShortCutar();
    for (const id of reservedSlots.keys()) this.addItemToShortCutar(id);
  }

  /** Neither saves nor tells. */
  addShortCutar(id: string, index: number, type?: number): ShortcutarVo {
    const slot = new ShortcutarVo(id, index, type);
    if (index > 0) this.shortCutarArr[index] = slot;
    return slot;
  }

  saveShortCutar() {
    const filled = this.shortCutarArr.filter((slot) => slot !== undefined);
    Global.model.skillProxy.send374(filled.map(({ id, index, type }) => ({ id, index, type, status: true })));
  }

  /** The first empty slot; -1 for none. */
  getFreeItemBy(): number {
    return this.shortCutarArr.findIndex((slot, index) => index > 0 && !slot);
  }

  /** Puts an item that has a slot of its own there, if that is empty. */
  addItemToShortCutar(id: string) {
    const index = reservedSlots.get(id);
    if (!this._isLoaded || !index || this.shortCutarArr[index]) return;
    this.addShortCutar(id, index, SlotType.ITEM);
    this.saveShortCutar();
    MessageManager.event(EventEnum.SKILL_SHORTCUT_UPDATE);
  }

  /** Uses an item of the bag; one that he lacks is offered for sale. */
  useItem(id: string) {
    const { props, propsProxy, shop, tips } = Global.model;
    const record = props.getItemOrLike(id);
    if (!record) {
      if (!shop.fastShopVosByPropId[id]) Trace.warn(`商城表没有配置道具：${id}`);
      return tips.showFastBuy(id);
    }
    propsProxy.commonUseItem(record);
  }
}
