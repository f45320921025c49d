/*
 * Supplies the gallery with samples of the skill windows and with the server messages about books
 * that they can be shown with. The windows share one sample skill, while told builds its messages
 * from the loaded table of books instead of fixed ids.
 */
import { create } from '@bufbuild/protobuf';
import { SC505_SecretInfoSchema, SC506_SecretTuJianInfoSchema } from '#proto/secret';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIBase } from '../../ui/UIBase';
import { RoleSkillJueXueSceneMediator } from './RoleSkillJueXueSceneMediator';
import { SkillActivationModule } from './SkillActivationModule';
import { SkillDescTipMediator } from './SkillDescTipMediator';
import { SKILL_ACTIVATION } from './terms';

const SKILL = '110300';

/** Without the window where he has learnt it. */
class SampleActivation extends SkillActivationModule {
  /**
   * Calls the base class's show directly, which passes over the one that SkillActivationModule
   * would otherwise run.
   */
  override show(skillId: string) {
    UIBase.prototype.show.call(this, skillId);
  }
}

export const windowSamples: WindowSamples = {
  [SKILL_ACTIVATION]: { storiesOnly: true },
  SkillActivation: { type: SampleActivation, withoutRealm: true, params: () => SKILL },
  SkillBranchName: { type: RoleSkillJueXueSceneMediator, withoutRealm: true, params: () => [SKILL, 1] },
  SkillDescTip: { type: SkillDescTipMediator, params: () => [500, 400, SKILL] },
};

/** He has put on the first book of secrets, and knows the second. */
export const told: Told = () => {
  // First and second follow the key order of the table, which must hold at least two books. The
  // first appears in both messages, as worn and as known.
  const [first, second] = Object.keys(Global.model.tabBase.tbSecretItemData);
  return [
    create(SC505_SecretInfoSchema, { posInfo: [{ key: 1, value: first }] }),
    create(SC506_SecretTuJianInfoSchema, { itemId: [first, second] }),
  ];
};
