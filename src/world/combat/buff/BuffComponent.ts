import { BuffType } from '../../../core/BuffType';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { removeFrom } from '../../../core/helpers/lists';
import { MessageManager } from '../../../core/MessageManager';
import { Trace } from '../../../core/Trace';
import { Component } from '../../entity/Component';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityState } from '../../entity/EntityState';
import { SkillManager } from '../skills/SkillManager';
import type { SkillVO } from '../skills/SkillVO';
import { BuffEffects } from './BuffEffects';
import type { BuffVo } from './BuffVo';

/** Values of a row's `showToOther`. */
const ALWAYS = 1;
const WHEN_STACKED = 2;

const allowsMove = ({ res }: BuffVo) => res.canMove;
const effectOf = ({ res }: BuffVo) => res.addEffect || res.bufferEffect;

/** The buffs that the server has put on an entity. None ends by itself, whatever its time says. */
export class BuffComponent extends Component {
  private readonly _buffs: BuffVo[] = [];
  private readonly _effects = new BuffEffects(this.entity);

  /** In the order in which they came. */
  get buffs(): readonly BuffVo[] {
    return this._buffs;
  }

  /** False while a buff holds it where it is. */
  get canMove(): boolean {
    return this._buffs.every(allowsMove);
  }

  /** The first of a kind. */
  getBuffByResId(resID: string): BuffVo | undefined {
    return this._buffs.find(({ id }) => id === resID);
  }

  getBuffByUUID(uid: string): BuffVo | undefined {
    return this._buffs.find(({ uuid }) => uuid === uid);
  }

  /** By `uuid`; for a kind, ask `getBuffByResId`. */
  hasBuff(uid: string): boolean {
    return !!this.getBuffByUUID(uid);
  }

  /** Those for the player's own list, which is type 0. */
  getShowPos(type = 0): BuffVo[] {
    if (type !== 0) return [];
    return this._buffs.filter(({ needShow, showType }) => needShow && (showType === 0 || showType === 1));
  }

  /** Those for the health bar of somebody who is selected. */
  getOtherShowBuffs(): BuffVo[] {
    return this._buffs.filter(
      ({ showToOther, count }) => showToOther === ALWAYS || (showToOther === WHEN_STACKED && count > 1),
    );
  }

  /** The learned skill that a buff lets follow a cast. */
  getAddSkillID(): SkillVO | undefined {
    for (const { onAddChangeSkills = [] } of this._buffs) {
      for (const id of onAddChangeSkills) {
        const skill = SkillManager.getSkillVo(id);
        if (skill) return skill;
      }
    }
    return undefined;
  }

  // They come and go

  doBuff(buff: BuffVo) {
    if (this.hasBuff(buff.uuid)) this.updateBuff(buff);
    else this.addBuff(buff);
  }

  addBuff(buff: BuffVo) {
    if (buff.id === BuffType.PLAYER_BUFF.pet_add_damage) {
      // That of somebody else is nothing to the player's list. The server may tell of it for him or for his pet.
      if (!this.entity.isMain && !this.entity.isMainPet) return;
      Global.model.buffSystem.addSelfPrivateBuff(buff);
      this.tell(buff);
      return;
    }
    if (buff.isOver) return;
    this._buffs.push(buff);
    buff.leftTime = buff.cd;
    const effect = effectOf(buff);
    if (effect) this._effects.show(effect);
    if (!buff.canMove) this.stop();
    this.tell(buff);
  }

  /** One that stays has the whole time of its kind again. */
  updateBuff({ uuid, pars, count, counter, cd, addTime }: BuffVo) {
    const held = this.getBuffByUUID(uuid);
    if (!held) return;
    Object.assign(held, { pars: pars ?? held.pars, count, counter, cd, addTime });
    if (held.isOver) {
      this.removeBuff(uuid);
      return;
    }
    held.leftTime = held.cdTime;
    MessageManager.event(EventEnum.UPDATE_BUFF_COUNT);
    this.tell(held);
  }

  removeBuff(uid: string) {
    const buff = this.getBuffByUUID(uid);
    if (!buff) {
      Trace.log(`[游戏模块]角色[${this.entityKey}]不存在Buffer[${uid}]`);
      return;
    }
    removeFrom(this._buffs, buff);
    const effect = effectOf(buff);
    if (!this._buffs.some((other) => effectOf(other) === effect)) this._effects.remove(effect);
    this.tell(buff);
  }

  removeBuffByResId(resID: string) {
    const buff = this.getBuffByResId(resID);
    if (buff) this.removeBuff(buff.uuid);
  }

  clearBuff() {
    for (const { uuid } of this._buffs.toReversed()) this.removeBuff(uuid);
  }

  private stop() {
    const { entity } = this;
    Global.model.entityUtils.stopMove(entity);
    entity.getComponent(ComponentConst.MOVE)?.clearPath();
    // The dead stay where they lie, and a jump has to land.
    if (entity.dataInfo?.death || entity.isJumping) return;
    entity.getComponent(ComponentConst.FSM)?.switchState(EntityState.IDLE);
  }

  private tell(buff: BuffVo) {
    MessageManager.event(EventEnum.BUFF_EVENT_UPDATE, { cm: this.entity, buff });
  }

  override destroy() {
    this.clearBuff();
  }
}
