import { Global } from '../../../core/Global';
import { ViewTools } from '../../../core/helpers/ViewTools';
import { OpenType } from '../../../core/tables/TbSysOpen';
import { Node } from '../../../kit/display/Node';
import { AppModule } from '../../../ui/AppModule';
import { layers } from '../../../ui/layers';
import { Turns } from '../../../ui/Turns';
import { UIBase, type WindowClass } from '../../../ui/UIBase';
import { SysOpenAvatarMediator } from './SysOpenAvatarMediator';
import { SysOpenIconMediator } from './SysOpenIconMediator';
import { SysOpenPetMediator } from './SysOpenPetMediator';

/** For so many milliseconds a click does not close it: the player was aiming at something else. */
const SHIELD = 1000;

const popups: Record<number, WindowClass | undefined> = {
  [OpenType.ICON]: SysOpenIconMediator,
  [OpenType.AVATAR]: SysOpenAvatarMediator,
  [OpenType.PET]: SysOpenPetMediator,
};

const openTypeNow = () => Global.model.systemPrem.curBaseData?.openType ?? OpenType.SILENT;

/** Shows the popup of the system that is opening: the kind that it is given, or else that of the system's row. */
export class SysOpenModule extends UIBase<Node, number | undefined> {
  override readonly isEarly = true;
  private _popup: UIBase | undefined;

  constructor() {
    super(layers.layUiContainer);
  }

  override show(kind?: number) {
    // While it waits, the system may open without it.
    Turns.take(this, () => super.show(kind), {
      isOfStory: true,
      isDue: () => !!popups[kind ?? openTypeNow()],
    });
  }

  protected override initMdr() {
    this._view = new Node();
  }

  /** A popup that is up stays: its end would end the opening. */
  protected override opened(kind = openTypeNow()) {
    const type = popups[kind];
    if (!type) return this.hide();
    if (this._popup?.isShow) return;
    // Also if the interface was switched off while it waited: all later openings wait for its end.
    this._popup = AppModule.getInstance().viewOf(type);
    this._popup.show();
    ViewTools.HideDialogOnSide(SHIELD, this._popup.getView());
  }

  override hide() {
    const popup = this._popup;
    this._popup = undefined;
    popup?.hide();
    super.hide();
  }
}
