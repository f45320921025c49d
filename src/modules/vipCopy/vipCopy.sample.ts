import { ResultTypeEnum } from '#proto/base';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';
import { VipCopyDunTipMediator } from './notices';

export const windowSamples: WindowSamples = {
  [UIEnum.VIP_COPY_RESULT]: { params: () => [ResultTypeEnum.SUCCESS, [{ id: 'I0200001', result: 6 }]] },
  VipCopyFailure: { of: UIEnum.VIP_COPY_RESULT, params: () => [ResultTypeEnum.FAILURE, []] },
  VipCopyDunTip: { type: VipCopyDunTipMediator },
};
