/*
 * Wraps a PropsView and lays a second picture over it. Setting dataSource drives both: the reward
 * goes through readReward into the inner cell, and the affiliation flag decides whether the
 * picture shows.
 */
import { Image } from '../../kit/display/Image';
import { View } from '../../kit/display/View';
import { readReward, type Reward } from './itemSource';
import { PropsView } from './PropsView';

export interface PropWithAffiliationVo {
  readonly data: Reward;
  /** Only whoever owns the kill gets it. */
  readonly affiliation?: boolean;
}

/** A reward that may belong to the owner of the kill alone. */
export class PropsViewWithAffiliation extends View {
  private readonly _cell = this.addChild(new PropsView());
  /**
   * Added after the cell, so that it is drawn on top of the icon.
   */
  private readonly _mark = this.addChild(new Image());
  private _record: PropWithAffiliationVo | undefined;

  constructor() {
    super();
    this.size(62, 62);
    this._cell.hasName = false;
    Object.assign(this._mark, { skin: 'GameMain/belong.png', x: 0, y: 0 });
  }

  get dataSource(): PropWithAffiliationVo | undefined {
    return this._record;
  }
  set dataSource(record: PropWithAffiliationVo | undefined) {
    this._record = record;
    this._cell.dataSource = readReward(record?.data);
    // A missing flag or an undefined record hides the mark.
    this._mark.visible = !!record?.affiliation;
  }
}
