/*
 * Carries the skill messages between client and server. The senders only pass on a request and
 * change nothing locally; state changes when a message arrives at one of the handlers that init
 * registers. Most handlers write to the skill model or the cooldowns first and raise an event
 * afterwards, so listeners already read the new values. New skills have one path, learn, which
 * serves both the server's message and the list that the login brings.
 */
import type { MessageInitShape } from '@bufbuild/protobuf';
import * as secret from '#proto/secret';
import * as skill from '#proto/skill';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CDManager } from '../../core/helpers/CDManager';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { ClientSocket } from '../../net/ClientSocket';
import { AppModule } from '../../ui/AppModule';
import { loadCode } from '../../ui/loadAtlases';
import { UIManager } from '../../ui/UIManager';
import { SkillManager } from '../../world/combat/skills/SkillManager';
import { SKILL_ACTIVATION } from './terms';

const TIP_RAISED = 708;

/** The messages about skills outside the cast: learning, branches, books and the quick bar. */
export class SkillProxy extends Single {
  static get instance(): SkillProxy {
    return single(SkillProxy);
  }

  /**
   * Called from start in feature.ts, before enter sends its first requests, so the handlers are in
   * place when the answers come.
   */
  init() {
    ClientSocket.listen(skill.SC361_LearnSkillSchema, this, this.onLearned);
    ClientSocket.listen(skill.SC401_UpdateSkillCdSchema, this, this.onCoolDown);
    ClientSocket.listen(skill.SC366_SkillJueXueInfoSchema, this, this.onBranches);
    ClientSocket.listen(skill.SC373_SkillJueXueShowSceneSchema, this, this.onBanner);
    ClientSocket.listen(secret.SC505_SecretInfoSchema, this, this.onWornBooks);
    ClientSocket.listen(secret.SC506_SecretTuJianInfoSchema, this, this.onCollection);
  }

  /** Asks for the levels of all branches. */
  sendRoleSkillUpDateLevel() {
    ClientSocket.send(skill.CS366_SkillJueXueInfoSchema, {});
  }

  /**
   * Raises no level by itself; the new one is stored when onBranches receives it.
   */
  sendRoleSkillUpLevel(skillId: string, type: number) {
    ClientSocket.send(skill.CS367_SkillJueXueLevelUpSchema, { skillId, type });
  }

  /** Has the server keep the quick bar. */
  send374(quickBarData: MessageInitShape<typeof skill.QuickBarDataSchema>[]) {
    ClientSocket.send(skill.CS374_QuickBarSetSchema, { quickBarData });
  }

  sendSecretData() {
    ClientSocket.send(secret.CS505_SecretInfoSchema, {});
  }

  sendSecretTuJianData() {
    ClientSocket.send(secret.CS506_SecretTuJianInfoSchema, {});
  }

  /** Wears a book of the bag; with one that is worn, in its place. */
  wearBook(itemId: string, insteadOf?: string) {
    // The order in the pair matters: the worn book first, the new one second. An empty place has
    // no propID, so its book takes the other branch.
    if (insteadOf) ClientSocket.send(secret.CS507_SecretReplaceSchema, { itemId: [insteadOf, itemId] });
    else ClientSocket.send(secret.CS508_SecretPutOnSchema, { itemId });
  }

  /**
   * A zero type or an empty list ends here, without the event that learn would raise.
   */
  private onLearned({ type, data }: skill.SC361_LearnSkill) {
    if (type && data.length) this.learn(data);
  }

  /** Those that are known already change nothing. Of several new ones only the last is announced. */
  learn(skills: readonly { readonly id: string }[]) {
    let newest: string | undefined;
    for (const { id } of skills) {
      // The login hands over learned skills too, and without this skip a known one would be added
      // again and open the window.
      if (SkillManager.getSkillVo(id)) continue;
      if (!SkillManager.findSkillTemplate(id)) {
        Trace.error(`未知技能ID:${id}`);
        continue;
      }
      SkillManager.addSkill(id);
      // The setter marks the record as active and gives it level 1 if it has none. With A known
      // and B and C new, both B and C are activated, and newest ends as C.
      Global.model.skill.activateState = newest = id;
    }
    // Raised even when nothing was new, then with undefined; the window opens only for a new
    // skill.
    MessageManager.event(EventEnum.ROLE_SKILL_UPDATE, newest);
    if (newest) UIManager.show(SKILL_ACTIVATION, newest);
  }

  private onCoolDown({ skillId, leftTime }: skill.SC401_UpdateSkillCd) {
    const { ID, baseData } = Global.model.skill.getSkillDataByID(skillId);
    if (!baseData) return;
    // Only a missing leftTime falls back to the table's cdTime. A leftTime of 0 is kept, so the
    // cooldown ends at the present server time.
    CDManager.setCD(ID, Global.serverTime + (leftTime ?? baseData.cdTime));
    MessageManager.event(EventEnum.SKILL_CD_UPDATE, ID);
  }

  private onBranches({ data, isLvUp }: skill.SC366_SkillJueXueInfo) {
    for (const { skillId, typeLv } of data) {
      const { levelArr } = Global.model.skill.getSkillDataByID(skillId);
      // Writes into the record's own levels, so a branch that the message leaves out keeps the
      // level it had.
      for (const { key, value } of typeLv) levelArr[key] = value;
    }
    // A plain answer and a raise give different events, and only a raise shows the tip. Both come
    // after the loop, when all levels of the message are stored.
    if (!isLvUp) return MessageManager.event(EventEnum.ROLE_SKILL_UPDATE);
    MessageManager.event(EventEnum.ROLE_SKILL_UPDATE_LEVEL);
    Global.model.tips.showTip(TIP_RAISED);
  }

  private onBanner({ skillId, jueXueType }: skill.SC373_SkillJueXueShowScene) {
    const banner = async () => (await import('./RoleSkillJueXueSceneMediator')).RoleSkillJueXueSceneMediator;
    // The banner's code is loaded on demand, and nothing is shown if loadCode yields no class.
    void loadCode(banner, 'the banner of a branch').then(
      (type) => type && AppModule.getInstance().showView(type, [skillId, jueXueType]),
    );
  }

  private onWornBooks({ posInfo }: secret.SC505_SecretInfo) {
    Global.model.skill.wearBooks(posInfo);
    MessageManager.event(EventEnum.SKILL_SECRET_UPDATE);
  }

  private onCollection({ itemId }: secret.SC506_SecretTuJianInfo) {
    Global.model.skill.secretItemActivateIDS = itemId;
  }
}
