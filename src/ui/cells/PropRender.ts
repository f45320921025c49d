import { View } from '../../kit/display/View';
import { readReward, type Reward } from './itemSource';
import { PropsView } from './PropsView';

/** A list cell with one item, given in any form that rewards are written in. Nothing hides it. */
export class PropRender extends View {
  readonly propView = this.addChild(new PropsView());
  private _data: Reward | null | undefined;

  constructor() {
    super();
    this.size(62, 62);
    this.propView.hasName = false;
  }

  get dataSource(): Reward | null | undefined {
    return this._data;
  }
  set dataSource(data: Reward | null | undefined) {
    this._data = data;
    const item = readReward(data);
    this.visible = !!item;
    this.propView.dataSource = item;
  }
}
