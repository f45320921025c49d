/*
 * Shows what overflows from a menu line as a popup grid under the button that opened it. Each
 * opening brings the ids, the click callback and that button's corner; the grid is then built anew
 * and the background sized to it. A click hides the popup before the callback gets the id.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Image } from '../../../kit/display/Image';
import type { Point } from '../../../kit/display/Node';
import { stage } from '../../../kit/stage/Stage';
import { layers } from '../../../ui/layers';
import { menuCell } from '../../../ui/main/mainPlaces';
import { gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { MenuButtons } from '../MenuButtons';

/** `from` is the corner of the overflow button, on the stage. */
type Params = [ids: readonly number[], onClick: (id: number) => void, from: Point];

const MOST_COLUMNS = 5;
const CELL = 100;
const BORDER = 10;

/** The buttons for which a line of the top menu has no room. A click beside it closes it. */
export class MainExtendSysMediator extends UIBase<Image, Params> {
  private readonly _buttons = new MenuButtons({
    dotsOf: 'MainMenuMediator',
    areCopies: true,
    // The callback is read from `_params` after hiding, so hide() has to leave them in place.
    onClick: (id) => {
      this.hide();
      this._params?.[1](id);
    },
  });

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainExtendSysMediator';
  }

  protected override initMdr() {
    this._view = Object.assign(new Image(), { skin: 'NewGameMain/bg_gengduo.png', mouseEnabled: true });
  }

  protected override registerN() {
    // `once` covers a single resize; hide() takes the listener off when the popup closes in
    // another way.
    stage.once('resize', this, this.hide);
    this.subscribe(EventEnum.SHOW_OR_HIDE_MAIN, this.hide);
    // It would cover him and the ground that he has to leave.
    this.subscribe(EventEnum.START_AUTO_FIGHT, this.hide);
  }

  protected override opened([ids, , from]: Params) {
    const { _view: view } = this;
    // Seven ids make 5 columns and 2 rows, so the view measures 520 by 220.
    const columns = Math.min(ids.length, MOST_COLUMNS);
    this._buttons.closeAll();
    ids.forEach((id, index) => {
      const x = BORDER + (index % columns) * CELL + (CELL - menuCell.width) / 2;
      const y = BORDER + Math.floor(index / columns) * CELL + (CELL - menuCell.height) / 2;
      const button = this._buttons.supplyData(id);
      // An id without a button leaves its cell empty, because places and size follow from the
      // index.
      if (button) view.addChild(button.pos(x, y));
    });
    view.size(columns * CELL + 2 * BORDER, Math.ceil(ids.length / columns) * CELL + 2 * BORDER);
    view.pos(Math.round(from.x + (menuCell.width - view.width) / 2), from.y + menuCell.height + gap.tight);
  }

  override hide() {
    stage.off('resize', this, this.hide);
    this._buttons.closeAll();
    super.hide();
  }
}
