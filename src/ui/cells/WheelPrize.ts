import { build, image } from '../../kit/display/layout';
import { View } from '../../kit/display/View';
import { readReward, type Reward } from './itemSource';
import { PropsView } from './PropsView';

const CELL = 62;

/** A prize that can be won once: grey and stamped when it has been. It stands with its middle on its place. */
export class WheelPrize extends View {
  private readonly _cell = this.addChild(
    Object.assign(new PropsView(), { hasName: false, showNotSp: false }),
  );
  private readonly _stamp = this.addChild(
    build(
      image({ name: 'img_has', skin: 'Common/HasReceived.png', centerX: 0, centerY: 0, mouseEnabled: false }),
    ),
  );

  constructor() {
    super();
    this.size(CELL, CELL);
    this.anchorX = this.anchorY = 0.5;
  }

  show(prize: Reward | undefined, isWon: boolean) {
    this._cell.dataSource = readReward(prize);
    this._cell.gray = this._stamp.visible = isWon;
    this._cell.hasEffect = !isWon;
  }
}
