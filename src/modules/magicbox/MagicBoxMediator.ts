/*
 * Runs the opening of magic boxes, one after another, in a single window. Opening asks the server
 * for the box's prizes, which are laid out in a ring; a press then pays with the key and starts
 * the light, which stops on the prize that the server has drawn. `magicBox.curState` leads through
 * this as ASKED, SHOWN, RUNNING and SETTLED, and the one button means either spin or next box
 * depending on it. Prizes and state live in the model, so they outlast a view that is filled anew.
 */
import { TIP_SHORT } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { checkIdEnoughByStr } from '../../core/helpers/requirements';
import { Lang } from '../../core/Lang';
import { Trace } from '../../core/Trace';
import { PropsView } from '../../ui/cells/PropsView';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { UIBase } from '../../ui/UIBase';
import { Spin } from '../../ui/widgets/Spin';
import { BoxState } from './MagicBoxModel';
import { MagicBoxUI } from './MagicBoxUI';
import type { TbMagicBox } from './tables';

const Text = { NONE_LEFT: 2070, MONEY: 3279, OPEN: 3283, NEXT: 3347 } as const;
const ring = { slots: 10, radius: 166, halfCell: 31 } as const;
/** From a slot's corner to that of the light around it. */
const LIGHT = { x: -13, y: -16 } as const;

/** Slot 0 is the middle; the others follow clockwise from the top. */
function makeSlot(index: number): PropsView {
  // Slot 1 is at angle 0 and gets the corner (-31, -197), straight above the middle; slot 6 is at
  // half a turn and gets about (-31, 135), straight below.
  const angle = ((index - 1) / ring.slots) * 2 * Math.PI;
  const radius = index ? ring.radius : 0;
  const slot = Object.assign(new PropsView(), { name: `box_item${index}`, hasName: false });
  slot.pos(Math.sin(angle) * radius - ring.halfCell, -Math.cos(angle) * radius - ring.halfCell);
  return slot;
}

/** A box's prizes, and the light that runs around them and stops on the one that the server has drawn. */
export class MagicBoxMediator extends UIBase<InstanceType<typeof MagicBoxUI>> {
  /**
   * In the order of `rewardList`: the same index means the same prize in both.
   */
  private _slots: PropsView[] = [];
  private _spin!: Spin;
  private _box: TbMagicBox | undefined;
  /**
   * Server time of the light's last step, by which `onUpDateHandler` slows it down.
   */
  private _lastMove = 0;

  override get mdrName() {
    return 'MagicBoxMediator';
  }

  protected override initMdr() {
    const { magicBox, magicBoxProxy } = Global.model;
    const ui = (this._view = new MagicBoxUI());
    this._slots = Array.from({ length: ring.slots + 1 }, (_, index) =>
      ui.box_items.addChild(makeSlot(index)),
    );
    this._spin = new Spin(ui, {
      ask: () => magicBoxProxy.sendMagicBoxStart(),
      move: (value) => this.onUpDateHandler(value),
      confirm() {
        // Only a run is settled here, so a state set by something else isn't overwritten. If the
        // connection is lost after this, `opened` finds SETTLED and shows the end instead of
        // opening another box.
        if (magicBox.curState === BoxState.RUNNING) magicBox.curState = BoxState.SETTLED;
        magicBoxProxy.sendMagicBoxEnd();
      },
      landed: () => this.onCompleteHandler(),
    });
    ui.box_icon.hasName = false;
    ui.btn_open.on('click', this, this.onClickHandler);
    ui.lb_get.on('click', this, this.onGetItem);
    this.onUpDateList();
  }

  protected override registerN() {
    this.subscribe(EventEnum.MAGICBOX_UPDATE_LIST, this.onUpDateList);
    this.subscribe(EventEnum.MAGICBOX_UPDATE_START, this.startSelect);
    this.subscribe(EventEnum.BAG_CHANGE, this.onUpDateItem);
  }

  protected override opened() {
    // A lost connection cuts a run short, and its prize is in the bag.
    if (isFilledAnew() && Global.model.magicBox.curState === BoxState.SETTLED) this.onCompleteHandler();
    else this.onStart();
  }

  /** Begins with the box that was used, or with the next of its kind. */
  private onStart() {
    const { magicBox, magicBoxProxy, props, tabBase } = Global.model;
    // The used item is looked up by its own id first; once that finds nothing, any other box of
    // the same kind will do.
    const item = props.getItem(props.curLinkUsePropID ?? '') ?? props.getItemByID(this._box?.id ?? '');
    // The last one was opened by a request whose answer was lost.
    if (!item && this._box) {
      // The drawn slot isn't known, so the light is put out rather than left on the slot of an
      // earlier run.
      magicBox.curSelIndex = -1;
      return this.onCompleteHandler();
    }
    if (!item) return Trace.error(`curLinkUsePropID ==> ${props.curLinkUsePropID}`);
    this._box = tabBase.tbMagicBoxData[item.id];
    magicBox.curState = BoxState.ASKED;
    // Emptied before the redraw: with the old prizes still there, `onUpDateList` would set SHOWN
    // and enable the button before the answer has come.
    magicBox.rewardList = [];
    this.onUpDateList();
    this.onUpDateItem();
    magicBoxProxy.sendMagicBoxOpen(item.realId, item.position);
  }

  private onUpDateList() {
    const { magicBox, props } = Global.model;
    const { rewardList } = magicBox;
    const ui = this._view;
    this._slots.forEach((slot, index) => {
      // A slot without a prize gets an empty id and a count of 0, which clears what the last box
      // left there.
      const [id = '', count = 0] = rewardList[index] ?? [];
      slot.dataSource = props.getPropVoByID(id);
      slot.num = count;
    });
    const isKnown = rewardList.length > 0;
    ui.lb_text.text = isKnown ? Lang.get(Text.MONEY, magicBox.rewardMonsy) : '';
    ui.btn_open.disabled = !isKnown;
    ui.btn_open.label = Lang.get(Text.OPEN);
    ui.box_consume.visible = true;
    ui.img_receive.visible = false;
    if (isKnown) magicBox.curState = BoxState.SHOWN;
    // The light waits on the middle slot until the run, and is out while the prizes are unknown.
    this.setSelect(isKnown ? 0 : -1);
  }

  // ---------------------------------------------------------------- the key

  private get keyId(): string {
    return this._box?.costValues[0] ?? '';
  }

  private onUpDateItem() {
    const { props, shop } = Global.model;
    const key = props.getItemVoById(this.keyId);
    // Before a box is known the key's id is empty, and there may be no such item.
    if (!key) return;
    const ui = this._view;
    const good = shop.fastShopVosByPropId[key.id];
    // `costValues` holds the key's id first and the number needed second.
    ui.box_consume.show(key.id, Number(this._box?.costValues[1]));
    ui.box_icon.dataSource = key;
    ui.lb_icon.text = key.name;
    ui.lb_icon.color = key.color;
    if (good) ui.lbCost.show(good.moneyType, good.price);
  }

  private onGetItem() {
    const { shop, tips } = Global.model;
    void tips.propsTip(this.keyId, shop.fastShopVosByPropId[this.keyId]?.shopId, GameEnum.SHOP_FASTBUY);
  }

  private onClickHandler() {
    const { magicBox, tips } = Global.model;
    if (!this._box || this._spin.isBusy) return;
    // After a run the same button stands for the next box, so this comes before the check of the
    // key.
    if (magicBox.curState === BoxState.SETTLED) return this.onStart();
    if (checkIdEnoughByStr(this._box.costType, this._box.costValue)) return this._spin.press();
    // Without enough keys nothing is sent; he gets the offer to buy some and a tip that names what
    // is short.
    this.onGetItem();
    tips.showTip(TIP_SHORT, null, this.keyId);
  }

  // ---------------------------------------------------------------- the light

  private startSelect() {
    const { magicBox } = Global.model;
    const { rewardList, randomTurns, curSelIndex, setData } = magicBox;
    magicBox.curState = BoxState.RUNNING;
    this._view.btn_open.disabled = true;
    this._view.box_consume.visible = false;
    // Whole rounds plus the drawn slot: with 11 prizes, 3 rounds and slot 4 the light runs to 37,
    // and 37 % 11 is 4 again.
    this._spin.turn({ to: rewardList.length * randomTurns + curSelIndex, duration: setData[2] });
  }

  private onUpDateHandler(value: number) {
    const { rewardList, setData } = Global.model.magicBox;
    // Values that come sooner than `setData[3]` after the last step are dropped, so the light may
    // miss the final one; `onCompleteHandler` puts it on the drawn slot.
    if (Global.serverTime - this._lastMove < setData[3]) return;
    this._lastMove = Global.serverTime;
    // A value of 25.7 with 11 prizes lights slot 3.
    this.setSelect(Math.floor(value) % rewardList.length);
  }

  private onCompleteHandler() {
    const { magicBox, props } = Global.model;
    const ui = this._view;
    // Counts the boxes of this kind that are left, which decides whether the button offers another
    // or is disabled.
    const hasNext = props.getPropCount(this._box?.id ?? '') > 0;
    // Also reached without a run, when an answer was lost, so the state is set here as well as in
    // `confirm`.
    magicBox.curState = BoxState.SETTLED;
    this.setSelect(magicBox.curSelIndex);
    ui.img_receive.visible = true;
    ui.btn_open.label = Lang.get(hasNext ? Text.NEXT : Text.NONE_LEFT);
    ui.btn_open.disabled = !hasNext;
  }

  /** The light goes out where there is no such slot. */
  private setSelect(index: number) {
    // An index of -1 finds no slot, which is how callers put the light out.
    const slot = this._slots[index];
    this._view.boxSelect.visible = !!slot;
    if (slot) this._view.boxSelect.pos(slot.x + LIGHT.x, slot.y + LIGHT.y);
  }
}
