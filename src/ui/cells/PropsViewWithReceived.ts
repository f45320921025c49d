/*
 * Wraps a PropsView and covers it with a seal. Setting dataSource passes the reward through
 * readReward to the inner cell and shows the seal by the received flag.
 */
import { Image } from '../../kit/display/Image';
import { View } from '../../kit/display/View';
import { readReward, type Reward } from './itemSource';
import { PropsView } from './PropsView';

export interface ReceivedRecord {
  readonly data: Reward;
  readonly received: boolean;
}

/** An item with a seal once it has been received. */
export class PropsViewWithReceived extends View {
  private readonly _cell = this.addChild(new PropsView());
  /**
   * Added after the cell, so that the seal lies over the icon.
   */
  private readonly _seal = this.addChild(new Image());
  private _record: ReceivedRecord | undefined;

  constructor() {
    super();
    this.size(62, 62);
    this._cell.hasName = false;
    Object.assign(this._seal, { skin: 'Common/HasReceived.png', x: 2, y: 10, width: 58, height: 43 });
  }

  get dataSource(): ReceivedRecord | undefined {
    return this._record;
  }
  set dataSource(record: ReceivedRecord | undefined) {
    this._record = record;
    this._cell.dataSource = readReward(record?.data);
    // Set on every change, so a reused view drops the seal of its former record.
    this._seal.visible = !!record?.received;
  }
}
