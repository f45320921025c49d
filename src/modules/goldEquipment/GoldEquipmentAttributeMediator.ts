/*
 * Hangs a small attribute table beside the button that opened it. Opening picks the set by the
 * type stored in the model, places the popup by the button's position on the screen, slides it in
 * and, one frame later, registers it with the display manager as hanging from that button. Hiding
 * undoes these steps, including a registration that has not happened yet.
 */
import { Global } from '../../core/Global';
import { box, view } from '../../kit/display/layout';
import type { Node } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { CloseHandle } from '../../ui/CloseHandle';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { leadingLines } from '../../ui/widgets/attributeLines';
import { attributeTable } from '../../ui/widgets/AttributeTable';

const BESIDE = 10;
const SLIDE = 50;
const { DIR_LETF, DIR_RIGHT } = MediatorDisPlayManager;

const GoldEquipmentAttributeUI = view(
  'ui.modules.GoldEquipment.GoldEquipmentAttributeUI',
  box({ width: 380, height: 196 }, [
    dialogFrame('bigImage/GoldEquipment/attributeTitle.png'),
    attributeTable({ name: 'attributes', x: dialogInset.side, y: dialogInset.top, width: 320 }),
  ]),
);

/**
 * isOther chooses whose list of sets is read.
 */
type Params = readonly [button: Node, isOther: boolean];

/** What the level of the gold body that was shown last gives, without its pieces. It hangs from a button. */
export class GoldEquipmentAttributeMediator extends UIBase<
  InstanceType<typeof GoldEquipmentAttributeUI>,
  Params
> {
  constructor() {
    // Placed in the top container, since its position is worked out from global coordinates.
    super(layers.layTopContainer);
  }

  override get mdrName() {
    return 'GoldEquipmentAttributeMediator';
  }

  protected override initMdr() {
    this._view = new GoldEquipmentAttributeUI();
    new CloseHandle(this, this._view.btn_close);
  }

  protected override opened([button, isOther]: Params) {
    const { goldEquipment, viewPlayer } = Global.model;
    const ui = this._view;
    const set = (isOther ? viewPlayer.otherGoldEquipmentArr : goldEquipment.goldEquipmentArr).at(
      goldEquipment.curGoldEquipmentType,
    );
    // Takes the button's lower left corner, so the popup's bottom is level with the button's and
    // its right edge ends 10 before it. With that corner at 500, 400, a popup of 380 by 196 goes
    // to 110, 204.
    const { x, y } = button.localToGlobal(0, button.height);
    ui.pos(x - BESIDE - ui.width, y - ui.height);
    // A set without a level row gives an empty list.
    ui.attributes.showOnlyLines(leadingLines(set?.levelData?.propertys ?? []));
    MediatorDisPlayManager.playView(ui, DIR_LETF, true, SLIDE);
    // Behind the click that has opened it.
    timer.frameOnce(1, this, this.hang);
  }

  private hang() {
    // The parameters are checked again because this runs a frame after opening.
    if (this._params) MediatorDisPlayManager.addsuspensionMdr(this._params[0], this);
  }

  override hide() {
    // Cleared first, or a popup closed within the same frame would still be registered as hanging.
    timer.clear(this, this.hang);
    MediatorDisPlayManager.removeSuspension(this.mdrName);
    // Slides out only if it was showing, and asks before super.hide ends that state.
    if (this.isShow) MediatorDisPlayManager.playView(this._view, DIR_RIGHT, false, SLIDE);
    super.hide();
  }
}
