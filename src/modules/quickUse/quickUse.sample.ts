import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { PromptKind } from '../../core/quickUse';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.AUTO_USE_PROP]: {
    commands: ['@item I0100001'],
    params: () => {
      const { props, autoUse } = Global.model;
      autoUse.curAutoUseList.length = 0;
      return [PromptKind.ITEM, 0, 0, props.bagItems.find(({ id }) => !props.itemVos[id].autoUseTip)];
    },
  },
};
