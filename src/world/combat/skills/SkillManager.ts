import type { LearnedSkillData } from '#proto/skill';
import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import { Trace } from '../../../core/Trace';
import { SkillConfigManager } from './SkillConfigManager';
import { PREFIX_LENGTH, SkillVO } from './SkillVO';

/** An end of a cool-down that is always past. */
export const READY = -1;

/** The skills that the player has learned, and a template at level 1 of every other. */
export class SkillManager {
  protected static _learned: SkillVO[] = [];
  private static readonly _templates = new Map<string, SkillVO>();

  /** Once, with the login's list. A skill that the tables lack is logged and left out. */
  static init(skillDatas: readonly LearnedSkillData[]) {
    const { skill, user } = Global.model;
    this._learned = [];
    this._templates.clear();
    const attack = skill.getAttackSkillid(user.data.vocation);
    if (attack && this.findSkillTemplate(attack)) {
      this.addSkill(attack);
      CDManager.setCD(attack, READY);
    }
    for (const { id, currentExp, leftTime, lv } of skillDatas) {
      if (!this.isKnown(id)) {
        Trace.error(`未知技能ID:${id}`);
        continue;
      }
      this._learned.push(Object.assign(new SkillVO(), { id, currentExp, leftTime, lv }));
      CDManager.setCD(id, READY);
    }
    Trace.log('技能初始化完毕！');
  }

  static get allLearnSkill(): readonly SkillVO[] {
    return this._learned;
  }

  static addSkill(skillID: string) {
    if (!this.getSkillVo(skillID)) this._learned.push(this.getSkillTemplate(skillID));
  }

  /** A learned skill. */
  static getSkillVo(id: string | number): SkillVO | undefined {
    const key = String(id);
    return this._learned.find((skill) => skill.id === key);
  }

  /** At level 1, whatever level the id carries. Throws for a skill that the table lacks. */
  static getSkillTemplate(id: string | number): SkillVO {
    const key = String(id);
    let template = this._templates.get(key);
    if (!template) {
      template = Object.assign(new SkillVO(), { id: key, lv: 1 });
      this._templates.set(key, template);
    }
    return template;
  }

  /** The same for an id that comes from outside: nothing for an unknown one. */
  static findSkillTemplate(id: string | number): SkillVO | undefined {
    const key = String(id);
    return this._templates.get(key) ?? (this.isKnown(key) ? this.getSkillTemplate(key) : undefined);
  }

  private static isKnown(id: string): boolean {
    return !!SkillConfigManager.getSkillConfig(Number(id.slice(0, PREFIX_LENGTH)));
  }

  /** The lists of a skill's row; an id with a level finds none. */
  static getSkill(id: string | number) {
    return SkillConfigManager.getPropertyProxy(Number(id));
  }

  // Bullets that wait to cast a learned skill

  static addDoSkillBullet(skillId: string, bulletId: string) {
    this.getSkillVo(skillId)?.doSkillBullet.push(bulletId);
  }

  /** Hands them over; nothing when there are none. */
  static delDoSkillBullet(skillId: string): string[] | undefined {
    const waiting = this.getSkillVo(skillId)?.doSkillBullet;
    return waiting?.length ? waiting.splice(0) : undefined;
  }
}

/** The templates for table records and cells, which lie below the world: `Global.model.skillConfig`. */
export class SkillTemplates {
  getSkillTemplate(id: string | number): SkillVO | undefined {
    return SkillManager.findSkillTemplate(id);
  }
}
