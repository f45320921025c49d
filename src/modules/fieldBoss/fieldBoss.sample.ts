import { create } from '@bufbuild/protobuf';
import { SC1050_YeWaiBossSettlePanelSchema, SC1055_YeWaiBossShowInfoSchema } from '#proto/copymap';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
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

const blows = (ids: readonly string[]) =>
  ids.map((id, rank) => ({ id, desc: `${id}剑客`, damage: 1_200_000 / (rank + 1), rank }));

/** The server's answer to the tracker. */
export const told: Told = () => [
  create(SC1055_YeWaiBossShowInfoSchema, {
    totalDamageRank: blows(['青衣', '白发', Global.model.user.id, '独臂']),
    helperDamageRank: blows(['同门']),
  }),
];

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
