import { ResultTypeEnum } from '#proto/base';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { FamilyBossGuwuMediator } from './boss/FamilyBossGuwuMediator';
import { CopyReady, FAMILY_FENGMO_RESULT } from './terms';

const firstLayer = (result: ResultTypeEnum) => () => {
  Global.model.copy.extraParam = '1';
  return result;
};

export const windowSamples: WindowSamples = {
  [CopyReady]: { storiesOnly: true },
  [FAMILY_FENGMO_RESULT]: { params: firstLayer(ResultTypeEnum.SUCCESS) },
  FamilyFengmoFailure: { of: FAMILY_FENGMO_RESULT, params: firstLayer(ResultTypeEnum.FAILURE) },
  FamilyBossGuwu: { type: FamilyBossGuwuMediator },
};
