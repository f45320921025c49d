import { CS313_BuyItemSchema } from '#proto/item';
import { HOME_SCROLL, POTION } from '../../core/commonItems';
import { TIP_BAG_FULL, TIP_SHORT } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { CDManager } from '../../core/helpers/CDManager';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { readItems } from '../../core/helpers/goods';
import { SetType } from '../../core/SetType';
import { single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { SceneProxy } from '../../world/scene/SceneProxy';

/** Milliseconds between two looks while nothing is to be used, while something is, and after a purchase. */
const IDLE = 1000;
const BUSY = 200;
const BOUGHT = 1000;
/** The row of the potion that can be bought anywhere. */
const SHOP_ROW = `SUISHEN_${POTION}`;
const TIP_NO_POTIONS = 72;

/**
 * Drinks a potion, or flees to the city, when the player's life runs low and he has chosen so.
 */
export class AutoUseItem {
  static get instance(): AutoUseItem {
    return single(AutoUseItem);
  }

  isUseMedicine = false;
  isUseBackItem = false;
  /** Until then the strong ones are kept, as long as he has a plain one or can buy it. */
  isInNeed = false;
  /** Server time of the next look, and when the player was last told why nothing is used. */
  private _next = 0;
  private _told = 0;

  /** In each frame, but not while the connection is lost. */
  run() {
    const now = Global.currentTime;
    if (now < this._next || !Global.isSocketConnect) return;
    const { isUseMedicine, isUseBackItem } = this;
    this._next = now + (isUseMedicine || isUseBackItem ? BUSY : IDLE);
    if (isUseMedicine && this.drink(now)) return;
    if (isUseBackItem) this.flee(now);
  }

  /** False while the last potion still works; the next is bought meanwhile. */
  private drink(now: number): boolean {
    const { settings, props, propsProxy } = Global.model;
    const chosen = settings.SetVo[SetType.keys.USE_MEDICINE]?.itemId;
    if (!chosen) return false;
    const plain = props.getItemByID(chosen) ?? props.getItemByID(POTION);
    const isSpared = !this.isInNeed && (plain || (this.mayBuy && props.hasRoom([readItems(POTION, 1)])));
    const id = (isSpared ? plain : props.getItemOrLike(chosen))?.id;
    if (!id) return this.buy(now);
    if (!CDManager.isReady(id) || !propsProxy.mayUse(id)) return false;
    CDManager.setCD(id, now + Number(props.itemVos[id]?.cdTime ?? 0));
    propsProxy.usePropByBaseID(id);
    return true;
  }

  private get mayBuy(): boolean {
    const { settings, user } = Global.model;
    const row = user.suishenShop[SHOP_ROW];
    return !!row && user.checkMoneyEnough(row.price) && settings.isOn(SetType.keys.AUTO_BUY_MEDICINE);
  }

  private buy(now: number): boolean {
    const { props, user } = Global.model;
    if (!this.mayBuy) return this.tell(now, TIP_NO_POTIONS);
    if (!props.hasRoom([readItems(POTION, 1)])) return !props.makeRoom() && this.tell(now, TIP_BAG_FULL);
    ClientSocket.send(CS313_BuyItemSchema, { id: user.suishenShop[SHOP_ROW].shopId });
    this._next = now + BOUGHT;
    return true;
  }

  /** Once a minute, and nothing keeps him from fleeing meanwhile. */
  private tell(now: number, tip: number, ...values: string[]): false {
    if (now - this._told > gameSetNumber('ExhaustedHp')) {
      this._told = now;
      Global.model.tips.showTip(tip, null, ...values);
    }
    return false;
  }

  private flee(now: number) {
    const { props, scene } = Global.model;
    if (scene.currentMapID === scene.mainMapId || !CDManager.isReady('USE_BACK_ITEM') || !scene.checkShow())
      return;
    // Who asks for it himself is sold one; over his fight that would cost him what he wants to save.
    if (!props.getPropCount(HOME_SCROLL))
      return void this.tell(now, TIP_SHORT, props.itemVos[HOME_SCROLL]?.name ?? '');
    SceneProxy.instance.sendUseHuiChengFu();
    CDManager.setCD('USE_BACK_ITEM', now + gameSetNumber('huichengshi', 0));
  }
}
