/*
 * Works out the action ids for a record from where it lies and what its template says. Both
 * methods give nothing for a template and leave records outside the bag to the contributions for
 * their container; equipment first gets a check for being worn. Storing is added only while the
 * warehouse window is shown, so the lists have to be asked for anew each time.
 */
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { contributions } from '../../../core/contributions';
import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { single } from '../../../core/single';
import { isTemplate, type ItemSource } from '../../../ui/cells/itemSource';
import { UIManager } from '../../../ui/UIManager';
import { anyWindow } from '../../../ui/windows';
import { ItemContainControl } from '../ItemContainControl';

const { BACKPACK } = ItemContainerTypeEnum;
const { ITEM_TIP_SHIYONG: USE, ITEM_TIP_SALES: HAND_IN, ITEM_TIP_XIAOHUI: DESTROY } = GameEnum;
const { EQUIP_TIP_CHUANDAI: WEAR, EQUIP_TIP_XIEXIA: TAKE_OFF } = GameEnum;

// Swords and the dragon set are changed in windows of their own.
const isSword = (slot: number) => slot >= EquipPosEnum.SWORD_TIANWEN && slot <= EquipPosEnum.SWORD_GANJIANG;
/**
 * Both ends belong to the range, so the slots between them must keep their numbers in one run.
 */
const isDragon = (slot: number) => slot >= EquipPosEnum.LZ_WUQI && slot <= EquipPosEnum.LZ_XIEZI;

/** Which actions the desktop mode's menu offers for a record. A mere template has none. */
export class MenuManager {
  static get ins(): MenuManager {
    return single(MenuManager);
  }

  itemMenuArr(record: ItemSource): number[] {
    if (isTemplate(record)) return [];
    if (record.itemContainerType !== BACKPACK) return elsewhere(record);
    const { props } = Global.model;
    const own = props.getItemVoById(record.id)?.useMenus.map(Number) ?? [];
    // A spare stone can no longer be used, so handing in takes the place of that action. An item
    // without a template has no actions of its own.
    const actions = props.isSpareStone(record.id)
      ? [...own.filter((action) => action !== USE), HAND_IN]
      : own;
    // Sorts a new array, which leaves the template's list as it was. The comparison is needed
    // because a plain `sort` would order the numbers as text.
    return [...actions, ...storing()].sort((a, b) => a - b);
  }

  equipMenuArr(record: ItemSource): number[] {
    if (isTemplate(record)) return [];
    const { id, itemContainerType: container, position } = record;
    if (ItemContainControl.isWorn(container))
      return isSword(position) || isDragon(position) ? [] : [TAKE_OFF];
    if (container !== BACKPACK) return elsewhere(record);
    // A piece without a template or without slots counts as `NONE`.
    const [slot = EquipPosEnum.NONE, ...more] = Global.model.props.getEquipVoById(id)?.poss ?? [];
    // A piece with no slot is used, as is one whose only slot is `NONE`; `poss` of `[1, 2]` gives
    // `WEAR`.
    const main = slot === EquipPosEnum.NONE && !more.length ? USE : WEAR;
    // Not sorted, unlike the items' list: the main action stays first and destroying last. A sword
    // in the bag loses only its main action.
    return [...(isSword(slot) ? [] : [main]), ...storing(), DESTROY];
  }
}

const storing = () => (UIManager.isShow(anyWindow('WarehouseMdiator')) ? [GameEnum.ITEM_TIP_CUNRU] : []);

/** What is neither in the bag nor worn. */
const elsewhere = (record: ItemInfo) =>
  contributions.itemPlaces?.[record.itemContainerType]?.actions(record) ?? [];
