import { ResultTypeEnum } from '#proto/base';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { VipCopyDunTipMediator } from './notices';
import { VIP_COPY_RESULT } from './terms';

export const windowSamples: WindowSamples = {
  [VIP_COPY_RESULT]: { params: () => [ResultTypeEnum.SUCCESS, [{ id: 'I0200001', result: 6 }]] },
  VipCopyFailure: { of: VIP_COPY_RESULT, params: () => [ResultTypeEnum.FAILURE, []] },
  VipCopyDunTip: { type: VipCopyDunTipMediator },
};
