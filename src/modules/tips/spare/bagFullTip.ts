import { view } from '../../../kit/display/layout';
import { layers } from '../../../ui/layers';
import { bubble } from './bubble';

/** Its right edge lies so far right of the point. */
const OVERHANG = 55;

const BagFullTipUI = view('ui.tips.BagFullTipUI', bubble('背包空间不足', '点击前往回收'));
let tip: InstanceType<typeof BagFullTipUI> | undefined;

/** Says at a button that the bag is full; its foot stands at the point. */
export function showBagFullTip(x: number, y: number) {
  tip ??= new BagFullTipUI();
  layers.layHudContainer.addChild(tip).pos(x + OVERHANG - tip.width, y - tip.height);
}

export function hideBagFullTip() {
  tip?.removeSelf();
}
