import { guard } from '../../base/log';
import { ResCount } from '../../base/ResCount';
import { ResGC } from '../../base/ResGC';
import { Scene_data } from '../../base/Scene_data';
import { ParticleManager } from '../../effect/ParticleManager';
import type { SkillRecord } from '../files/SkillFile';
import { PlayingSkills } from '../skill/PlayingSkills';
import { Skill } from '../skill/Skill';
import { loadSkillRes, type SkillRes } from './SkillRes';

/** A skill file. Each skill that was made for it counts one use, but for its source skills; so does a preload. */
export class SkillData extends ResCount {
  /** One for each of its skills. They keep its effects in their cache. */
  readonly srcList: Skill[] = [];

  constructor(readonly data: ReadonlyMap<string, SkillRecord>) {
    super();
  }

  testDestory() {
    return this.srcList.every(({ isDeath, idleTime }) => isDeath && idleTime >= ResCount.GCTime);
  }

  destory() {
    for (const skill of this.srcList) {
      skill.destory();
      SkillManager.getInstance().gcSkill(skill);
    }
  }
}

interface Waiter {
  skill: Skill;
  callback?: () => void;
}

let instance: SkillManager | undefined;

/** Hands out skills, uses finished ones again, and lets go of what nobody has played for some time. */
export class SkillManager extends ResGC<SkillData> {
  /** By address and name, in the order in which they were made. */
  readonly _skillDic = new Map<string, Skill[]>();
  private _loadDic = new Map<string, Waiter[]>();
  private _preLoadDic = new Set<string>();
  /** For what stands in no view. No frame advances it. */
  private _playing = new PlayingSkills(ParticleManager.getInstance());

  static getInstance() {
    return (instance ??= new SkillManager());
  }

  /**
   * A skill that counts as playing from now on. If its file isn't there yet it has no `keyAry`, and only then the
   * callback is called: when the file has come, or has failed.
   */
  getSkill(url: string, name: string, callback?: () => void) {
    const file = this._dic.get(url);
    const free = file && this._skillDic.get(url + name)?.find(({ isDeath, useNum }) => isDeath && !useNum);
    free?.reset();
    const skill = free ?? this.makeSkill(url, name);
    skill.isDeath = false;
    if (!file) this.load(url, { skill, callback });
    else if (!free) this.fill(skill, file);
    return skill;
  }

  /** The file stays for ever. */
  preLoadSkill(url: string) {
    if (this._preLoadDic.has(url)) return;
    this._preLoadDic.add(url);
    const file = this._dic.get(url);
    if (file) file.useNum++;
    else this.load(url);
  }

  private makeSkill(url: string, name: string) {
    const skill = new Skill(name);
    skill.key = url + name;
    this._skillDic.set(skill.key, [...(this._skillDic.get(skill.key) ?? []), skill]);
    return skill;
  }

  private fill(skill: Skill, file: SkillData) {
    if (skill.hasDestory) return;
    skill.setData(file.data.get(skill.name), file);
    file.useNum++;
  }

  private load(url: string, ...waiters: Waiter[]) {
    const waiting = this._loadDic.get(url);
    if (waiting) return void waiting.push(...waiters);
    this._loadDic.set(url, waiters);
    loadSkillRes(Scene_data.fileRoot + url, (file) => this.loadSkillCom(url, file));
  }

  private loadSkillCom(url: string, { data }: SkillRes) {
    const waiters = this._loadDic.get(url) ?? [];
    this._loadDic.delete(url);
    if (data) {
      const file = new SkillData(data);
      if (this._preLoadDic.has(url)) file.useNum++;
      for (const { skill } of waiters) this.fill(skill, file);
      this.store(url, file);
      this.addSrc(url, file);
    } else {
      // The next request tries again, with a new skill.
      for (const { skill } of waiters) this.gcSkill(skill);
      this._preLoadDic.delete(url);
    }
    for (const { callback } of waiters) if (callback) guard(url, callback);
  }

  private addSrc(url: string, file: SkillData) {
    for (const [name, record] of file.data) {
      const skill = this.makeSkill(url, name);
      skill.src = true;
      skill.setData(record);
      file.srcList.push(skill);
    }
  }

  playSkill(skill: Skill) {
    this._playing.playSkill(skill);
  }

  removeSkill(skill: Skill) {
    this._playing.removeSkill(skill);
  }

  update() {
    this._playing.update();
  }

  gcSkill(skill: Skill) {
    const others = this._skillDic.get(skill.key)?.filter((other) => other !== skill);
    if (others?.length) this._skillDic.set(skill.key, others);
    else this._skillDic.delete(skill.key);
  }

  override gc() {
    for (const [url, file] of this._dic) {
      if (file.useNum > 0 || ++file.idleTime < ResCount.GCTime || !file.testDestory()) continue;
      file.destory();
      this._dic.delete(url);
    }
    for (const skill of [...this._skillDic.values()].flat()) {
      if (!skill.isDeath || skill.useNum > 0 || ++skill.idleTime < ResCount.GCTime || skill.src) continue;
      skill.destory();
      this.gcSkill(skill);
    }
  }
}
