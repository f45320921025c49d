import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { Node } from '../../kit/display/Node';
import { UIEnum } from '../../ui/UIEnum';
import { LuckBoxMediator } from './LuckBoxMediator';
import { NewLuckBoxMediator } from './NewLuckBoxMediator';

export const windowSamples: WindowSamples = {
  NewLuckBox: { type: NewLuckBoxMediator, params: () => 1 },
  LuckBox: { type: LuckBoxMediator, params: () => 0 },
  [UIEnum.LUCK_BOX_SHOW]: {
    params() {
      Global.model.luckBox.idArray = [1, 2];
      return new Node().addChild(new Node().pos(600, 500));
    },
  },
};
