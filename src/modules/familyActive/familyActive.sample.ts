import { ResultTypeEnum } from '#proto/base';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { FamilyBossGuwuMediator } from './boss/FamilyBossGuwuMediator';

const firstLayer = (result: ResultTypeEnum) => () => {
  Global.model.copy.extraParam = '1';
  return result;
};

export const windowSamples: WindowSamples = {
  [UIEnum.CopyReady]: { storiesOnly: true },
  [UIEnum.FAMILY_FENGMO_RESULT]: { params: firstLayer(ResultTypeEnum.SUCCESS) },
  FamilyFengmoFailure: { of: UIEnum.FAMILY_FENGMO_RESULT, params: firstLayer(ResultTypeEnum.FAILURE) },
  FamilyBossGuwu: { type: FamilyBossGuwuMediator },
};
