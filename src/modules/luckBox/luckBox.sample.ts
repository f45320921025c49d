/*
 * Fills the lucky box windows for the gallery. A box of his own opens as it is; without one the id
 * is 0, and the sample deals its own cards into the model and draws them.
 */
import { create } from '@bufbuild/protobuf';
import { LuckBoxItemSchema } from '#proto/luckbox';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { MINUTE } from '../../core/timeUnits';
import { Node } from '../../kit/display/Node';
import { LuckBoxMediator } from './LuckBoxMediator';
import { NewLuckBoxMediator } from './NewLuckBoxMediator';
import { CARDS } from './tables';
import { LUCK_BOX_SHOW } from './terms';

const goods = ['I0400002', 'I0300003', 'I1600001', 'I0200004', 'I2510002', 'I0200003'];
/** Of the prizes, the card that each lies open on. */
const open = [0, 0, 7, 0, 2];

/** None of these is his. */
const OTHERS: readonly number[] = [101, 102];

class SampleBox extends LuckBoxMediator {
  protected override opened(id: number) {
    super.opened(id);
    // Any other id is a box of his own, which `super.opened` has dealt with. For 0, six goods go
    // round twice over the 12 cards, with counts from 1 to 34; the third prize lies on card 7 and
    // the fifth on card 2.
    if (id) return;
    const boxItem = Array.from({ length: CARDS }, (_, i) =>
      create(LuckBoxItemSchema, { id: goods[i % goods.length], count: 1 + 3 * i, position: open[i] }),
    );
    const endTime = Global.serverTime + 30 * MINUTE;
    Object.assign(Global.model.luckBox, { isTrue: true, boxItem, endTime, num: 2 });
    this['showBox'](0);
  }
}

export const windowSamples: WindowSamples = {
  NewLuckBox: { type: NewLuckBoxMediator, params: () => 1 },
  // One of his own, if he has any.
  LuckBox: {
    type: SampleBox,
    // The other sample writes 101 and 102 into this same model, so they are passed over here.
    params: () => Global.model.luckBox.idArray.find((id) => !OTHERS.includes(id)) ?? 0,
  },
  [LUCK_BOX_SHOW]: {
    params() {
      Global.model.luckBox.idArray = OTHERS;
      return new Node().addChild(new Node().pos(600, 500));
    },
  },
};
