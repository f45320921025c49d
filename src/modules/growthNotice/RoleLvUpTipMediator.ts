/*
 * Shows the number of gained levels for a while, then fades it. One cell from the pool serves as
 * long as the notice shows; each further gain adds to its number and restarts the stay. hide gives
 * the cell back and sets the sum to 0, so the next showing counts afresh.
 */
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { PoolUtils } from '../../core/load/PoolUtils';
import { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { Tween } from '../../kit/time/Tween';
import { LayoutManager } from '../../ui/LayoutManager';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { UIBase } from '../../ui/UIBase';
import { RoleUpgradeUI } from './RoleUpgradeUI';

const SIGN = 'RoleLvUpTipRender';
const WIDTH = 432;
const SCALE = 0.8;
/** Seconds that it stands where the settings don't tell. */
const USUAL_STAY = 2.5;
const FADE = 100;

/** How many levels the player has gained; a further gain adds to the number while it shows. */
export class RoleLvUpTipMediator extends UIBase<Node, number> {
  curLv = 0;
  private _cell: InstanceType<typeof RoleUpgradeUI> | undefined;

  constructor() {
    super(stage);
  }

  override get mdrName() {
    return 'RoleLvUpTipMediator';
  }

  protected override initMdr() {
    this._view = Object.assign(new Node(), { scale: SCALE, mouseEnabled: false });
  }

  protected override registerN() {
    const { centerX, top } = mainPlaces.levelUp;
    // The view has no size of its own, so half the scaled width, 172.8, is taken off here to
    // centre it.
    LayoutManager.add(this._view.size(0, 0), 1, 0, centerX - (WIDTH * SCALE) / 2, top);
  }

  protected override opened(gained: number) {
    if (gained <= 0) return this.hide();
    const cell = (this._cell ??= this._view.addChild(PoolUtils.getItemByClass(SIGN, RoleUpgradeUI)));
    // Two gains of 1 and 2 in one showing read 3.
    cell.fc_num.value = this.curLv += gained;
    // A cell may come from the pool, or be caught in mid-fade, with less than full alpha.
    cell.alpha = 1;
    const delay = gameSetNumber('DisappearLevel', USUAL_STAY) * 1000;
    Tween.to(cell, { alpha: 0 }, FADE, { delay, replace: true, onComplete: () => this.hide() });
  }

  override hide() {
    if (this._cell) {
      Tween.stopAll(this._cell);
      PoolUtils.recover(SIGN, this._cell.removeSelf());
    }
    // Forgotten here, or a second hide would give the same cell back twice.
    this._cell = undefined;
    this.curLv = 0;
    super.hide();
  }
}
