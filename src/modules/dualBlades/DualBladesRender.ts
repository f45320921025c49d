/*
 * Draws one level of the blade list from its row and a position. Assigning dataSource does the
 * work: icon and name first, then the hint of what opens the level, then the stars as starsOf
 * decides. The star images are made once per cell and only change their skin later.
 */
import { Global } from '../../core/Global';
import type { LadderPosition } from '../../core/helpers/ladderKeys';
import { Lang } from '../../core/Lang';
import { Image } from '../../kit/display/Image';
import { DualBladesItemUI } from './DualBladesItemUI';
import { CELL_STARS, starsOf } from './starsOf';
import type { DualBladesContentVo } from './tables';

const TEXT_OPENS_AFTER = 3346;
const STAR = 26;

export interface BladeEntry {
  readonly row: DualBladesContentVo;
  /** Of whose blades they are. */
  readonly position: LadderPosition | undefined;
}

/** A level in the list: its stars, or what opens it. */
export class DualBladesRender extends DualBladesItemUI {
  private _entry: BladeEntry | undefined;
  private readonly _stars = Array.from({ length: CELL_STARS }, (_, i) =>
    this.list_promote.addChild(new Image().pos(i * STAR, 0).size(STAR, STAR)),
  );

  constructor() {
    super();
    this.box_icon.hasName = this.box_icon.showTip = false;
  }

  get dataSource(): BladeEntry | undefined {
    return this._entry;
  }
  set dataSource(entry: BladeEntry | undefined) {
    this._entry = entry;
    if (!entry) return;
    const { row, position } = entry;
    const { props, dualBlades } = Global.model;
    const levels: Record<number, DualBladesContentVo | undefined> = dualBlades.dualbladescontent;
    this.box_icon.dataSource = props.getPropVoByID(row.imgicon);
    this.lb_name.text = row.name;

    // The hint is for levels above the position and names the level just below the cell's own: for
    // a player at level 2, the cell of level 4 names level 3 and its star count.
    const before = position && row.lv > position.level ? levels[row.lv - 1] : undefined;
    this.lb_text.text = before ? Lang.get(TEXT_OPENS_AFTER, before.name, before.advanced) : '';
    const reached = position && levels[position.level];
    const stars = reached && starsOf(row.lv, position, reached);
    this.list_promote.visible = !!stars;
    if (!stars) return;
    // Prefix "a" with 3 lit gives a02 three times, then a01 twice.
    this._stars.forEach(
      (star, i) => (star.skin = `UpgradeCommon/${stars.prefix}0${i < stars.lit ? 2 : 1}.png`),
    );
  }
}
