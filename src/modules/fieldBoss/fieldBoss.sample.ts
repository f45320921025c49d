import { create } from '@bufbuild/protobuf';
import { SC1050_YeWaiBossSettlePanelSchema } from '#proto/copymap';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { FieldAwardViewMediator } from './FieldAwardViewMediator';
import { MyKillTipMediator } from './MyKillTipMediator';
import { FIELD_BOSS_END, FIELD_BOSS_HELP_SUCCESS } from './terms';

const RIVAL = '独孤求一败';

function settle() {
  const showRewardList = ['I0200004', 'I0200003', 'I0200001'].map((id, i) => ({ id, result: i + 1 }));
  const result = { name: RIVAL, sex: 1, vocation: 1, showRewardList };
  Global.model.fieldBoss.fieldBossEndInfo = create(SC1050_YeWaiBossSettlePanelSchema, result);
  return [RIVAL];
}

class SampleAwards extends FieldAwardViewMediator {
  protected override get boss() {
    return Object.values(Global.model.tabBase.tbFieldBossData)[0];
  }
}

export const windowSamples: WindowSamples = {
  [FIELD_BOSS_END]: { params: settle },
  [FIELD_BOSS_HELP_SUCCESS]: { params: settle },
  FieldAwardView: { type: SampleAwards },
  MyKillTip: { type: MyKillTipMediator, params: () => RIVAL },
};
