import { ResultTypeEnum } from '#proto/base';
import {
  CS303_ItemsUseSchema,
  CS304_EquipPutOnSchema,
  CS305_EquipGetOffSchema,
  CS307_BatchItemsUseSchema,
  CS314_InitItemsSchema,
  CS316_ItemsMoveSchema,
  CS317_ItemsDropSchema,
  CS318_ItemsClearUpSchema,
  CS320_OneKeyBatchUseSchema,
  CS321_ItemsDeleteSchema,
  CS2890_ItemExtendGridSchema,
  ItemChangeSource,
  ItemContainerTypeEnum,
  type ItemInfo,
  type SC303_ItemsUse,
  SC303_ItemsUseSchema,
  type SC304_EquipPutOn,
  SC304_EquipPutOnSchema,
  SC305_EquipGetOffSchema,
  type SC308_ItemChange,
  SC308_ItemChangeSchema,
  type SC314_InitItems,
  SC314_InitItemsSchema,
  type SC326_BuyGoods,
  SC326_BuyGoodsSchema,
} from '#proto/item';
import { BuffType } from '../../core/BuffType';
import { TIP_LEAVE_FIRST, TIP_MONEY_SHORT } from '../../core/commonWords';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { CDManager } from '../../core/helpers/CDManager';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { moneyTypes } from '../../core/helpers/goods';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { ClientSocket } from '../../net/ClientSocket';
import { FindPathManger } from '../../world/path/FindPathManger';
import { allowsUse, carriesAway } from '../../world/scene/mapKinds';
import { commonUseItem } from './commonUseItem';
import { ItemContainControl } from './ItemContainControl';
import { CHANGED, NEW, PropsModel } from './PropsModel';
import { HEALING, restAfter, usedAtOnce } from './terms';

const { BACKPACK, WAREHOUSE, LotteryStore, runeStore } = ItemContainerTypeEnum;

const TIP_NO_ROOM = 119;
const TIP_BARRED_HERE = 397;
const TIP_REBIRTH_TO_WEAR = 882;

/** Any free cell. */
const ANYWHERE = -1;

/** Asks the server for all that can be done with held items, and keeps `PropsModel` as the server tells it. */
export class PropsProxy extends Single {
  static get instance(): PropsProxy {
    return single(PropsProxy);
  }

  /** Runs once, when the player's data is there. */
  init() {
    ClientSocket.listen(SC314_InitItemsSchema, this, this.bagInitRspd);
    ClientSocket.listen(SC308_ItemChangeSchema, this, this.bagChangeRspd);
    ClientSocket.listen(SC304_EquipPutOnSchema, this, this.woreEquipRspd);
    ClientSocket.listen(SC303_ItemsUseSchema, this, this.usedRspd);
    // It says nothing: what it did comes as a change.
    ClientSocket.listen(SC305_EquipGetOffSchema, this, () => {});
    ClientSocket.listen(SC326_BuyGoodsSchema, this, this.buyGoodsRspd);
  }

  /** Takes what is worn from the login, and asks for the rest. */
  load() {
    const model = PropsModel.Instance;
    model.init();
    for (const record of Global.model.user.userData!.items) {
      if (!ItemContainControl.isWorn(record.itemContainerType)) continue;
      toMoment(record);
      model.put(record);
    }
    for (const itemContainerType of [BACKPACK, WAREHOUSE, LotteryStore, runeStore])
      ClientSocket.send(CS314_InitItemsSchema, { itemContainerType });
  }

  // ---------------------------------------------------------------- using

  readonly commonUseItem = commonUseItem;

  /** Asks for the use itself: of the whole stack where the item allows it, or of `count`. */
  useProp(shown: ItemInfo, index = 0, count?: number) {
    const { props, tips, user, scene } = Global.model;
    // The stack may have grown or moved since the player was shown it.
    const record = props.getItem(shown.realId) ?? shown;
    const { id, realId, position, itemContainerType } = record;
    const template = props.itemVos[id];
    if (!template) return;
    const isBarred =
      scene.currentMapID === GameEnum.MAP_ID_SHOBAK_PALACE &&
      user.getGameSetVo('ShobakPbItem')?.value.split(';').includes(id);
    if (isBarred) {
      tips.showTip(TIP_BARRED_HERE);
      return;
    }
    if (!allowsUse(template.useMagicProId, scene.currentMap)) return tips.showTip(TIP_LEAVE_FIRST);
    // Whatever he is at, he doesn't go on with it from there.
    if (carriesAway(template.useMagicProId)) FindPathManger.ins.stop();
    const item = { itemContainerType, realId, position, index };
    const taken = usedAtOnce(template, record.count, count);
    if (taken > 1) ClientSocket.send(CS307_BatchItemsUseSchema, { ...item, count: taken });
    else ClientSocket.send(CS303_ItemsUseSchema, item);
    Trace.log('使用道具ID：', realId);
    MessageManager.event(EventEnum.ITEM_USED);
  }

  /** Uses the first item of a template in the bag, if there is one. */
  usePropByBaseID(id: string, count?: number) {
    const record = PropsModel.Instance.getItemByID(id);
    if (record) this.useProp(record, 0, count);
  }

  /** Whether the server would let him use an item just now. */
  mayUse(id: string): boolean {
    const { buffSystem, entityMgr, props, scene } = Global.model;
    const template = props.itemVos[id];
    if (!template) return true;
    const hero = template.useMagicProId === HEALING && entityMgr.getMainChar();
    if (hero && buffSystem.checkHasBuff(hero, BuffType.PLAYER_BUFF.IN_PK)) return false;
    return allowsUse(template.useMagicProId, scene.currentMap) && CDManager.isReady(restAfter(template).key);
  }

  /** Uses all that the bag holds for that. */
  sendOneKeyUse() {
    ClientSocket.send(CS320_OneKeyBatchUseSchema, { itemContainerType: BACKPACK });
  }

  // ---------------------------------------------------------------- buying

  /** Buys a good of quick buy. False only when the money is short. */
  buyProp(shopId: string, count: number): boolean {
    const { shop, shopProxy, props, user, tips } = Global.model;
    const good = shop.fastShopVos[shopId];
    if (good) {
      const money = moneyTypes[good.moneyType];
      if (money === 'gold' && !user.checkGoldEnough(good.price * count)) {
        user.diamondNotEnoughTip();
        return false;
      }
      if (money === 'bindMoney' && !user.checkMoneyEnough(good.price * count)) {
        tips.showTip(TIP_MONEY_SHORT);
        return false;
      }
      if (!props.hasRoom(shop.gainsOf(good, count)) && !props.makesRoom) {
        tips.showTip(TIP_NO_ROOM);
        return true;
      }
    }
    shopProxy.buyGoodsRqst(shopId, count);
    return true;
  }

  // ---------------------------------------------------------------- moving

  sendMove({ itemContainerType, realId, position }: ItemInfo, target: number, targetPosition = ANYWHERE) {
    const targetItemContainerType = target as ItemContainerTypeEnum;
    ClientSocket.send(CS316_ItemsMoveSchema, {
      itemContainerType,
      realId,
      position,
      targetItemContainerType,
      targetPosition,
    });
  }

  /** Sorts a container, of which so many cells are open. */
  sendClearUp(itemContainerType: ItemContainerTypeEnum, cells: number) {
    ClientSocket.send(CS318_ItemsClearUpSchema, { itemContainerType, startPos: 0, endPos: cells - 1 });
  }

  sendDrop({ itemContainerType, position, realId }: ItemInfo) {
    ClientSocket.send(CS317_ItemsDropSchema, { itemContainerType, position, realId });
  }

  /** As many as the record says: its stack may have grown since. */
  sendDelete({ itemContainerType, position, realId, count }: ItemInfo) {
    ClientSocket.send(CS321_ItemsDeleteSchema, { itemContainerType, position, realId, count });
  }

  /** Buys cells until the bag has so many. */
  sendExtendGrid(gridNum: number) {
    ClientSocket.send(CS2890_ItemExtendGridSchema, { gridNum });
  }

  // ---------------------------------------------------------------- wearing

  /** Puts on a piece of the bag, in the container of that rebirth level. */
  send304_EquipPutOn(slot: number, realId: string, rebirthLevel = 0) {
    const { props, tips, user } = Global.model;
    const template = props.equipVos[props.getEquipByRealId(realId)?.id ?? ''];
    if (!template) return;
    if (template.rct > user.userData!.zhuanshengLv) {
      tips.showTip(TIP_REBIRTH_TO_WEAR);
      return;
    }
    const heroIndex = ItemContainControl.getZsContainType(rebirthLevel);
    ClientSocket.send(CS304_EquipPutOnSchema, { heroIndex, position: slot, realId });
  }

  sendGetOff({ itemContainerType, position, realId }: ItemInfo) {
    ClientSocket.send(CS305_EquipGetOffSchema, { itemContainerType, position, realId });
  }

  // ---------------------------------------------------------------- what the server tells

  private bagInitRspd({ itemContainerType, items }: SC314_InitItems) {
    const model = PropsModel.Instance;
    items.forEach(toMoment);
    model.fill(itemContainerType, items);
    if (itemContainerType === BACKPACK) model.showBagNotEnoughTip(true);
    MessageManager.event(EventEnum.BAG_INIT);
  }

  private bagChangeRspd(change: SC308_ItemChange) {
    if (change.result !== ResultTypeEnum.SUCCESS) {
      Trace.warn('bagChangeRspd：', change.msg);
      return;
    }
    const model = PropsModel.Instance;
    const free = model.emptyCellNum;
    change.add.forEach(toMoment);
    change.change.forEach(toMoment);
    // Old places are freed first, so that what swaps places does not collide.
    model.delFromBag(change.remove, NEW, change.source);
    model.delFromBag(change.change, CHANGED);
    model.addToBag(change.change, CHANGED, change.source);
    if (change.source === ItemChangeSource.ITEMCLEARUP) model.checkAutoUse(change.change);
    model.addToBag(change.add, NEW, change.source);
    MessageManager.event(EventEnum.BAG_CHANGE, change);
    if (model.emptyCellNum < free) model.showBagNotEnoughTip();
  }

  /** A piece was put on. The change that moved it has come before. */
  private woreEquipRspd({ position, realId }: SC304_EquipPutOn) {
    const model = PropsModel.Instance;
    const template = model.equipVos[model.getEquipItemInfoByPosRealId(position, realId)?.id ?? ''];
    if (!template) return;
    ConfigModel.playGameSound(position === EquipPosEnum.WUQI ? 'opt_1' : 'opt_3');
    MessageManager.event(EventEnum.EQUIP_PUTON, template);
  }

  /** Only what was really used needs its pause. */
  private usedRspd({ itemId }: SC303_ItemsUse) {
    const template = PropsModel.Instance.itemVos[itemId];
    const { key, ms } = template ? restAfter(template) : { key: '', ms: 0 };
    if (!ms) return;
    CDManager.setCD(key, Global.serverTime + ms);
    MessageManager.event(EventEnum.ITEM_RESTS, key, ms);
  }

  private buyGoodsRspd({ itemId }: SC326_BuyGoods) {
    MessageManager.event(EventEnum.BUY_GOODS, itemId);
  }
}

/** A limit comes as the time that is left, and is kept as the moment of the server's clock at which it ends. */
function toMoment(record: ItemInfo) {
  if (record.dispearTime > 0) record.dispearTime += Global.serverTime;
}
