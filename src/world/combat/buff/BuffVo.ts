import type { BuffInfo } from '#proto/common';
import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import { readThrough } from '../readThrough';
import type { BufferConfigPropertyProxy } from './BufferConfigPropertyProxy';
import type { BuffRes } from './BuffRes';

class BuffSources {
  readonly cfg: BufferConfigPropertyProxy;

  constructor(
    /** As the server sent it; not a copy. */
    readonly data: BuffInfo,
    readonly res: BuffRes,
  ) {
    this.cfg = res.cfg;
  }
}

const BuffFields = readThrough(
  readThrough(BuffSources, 'cfg', ['id', 'buffName', 'des', 'needShow', 'showToOther', 'showType']),
  'res',
  ['onAddChangeSkills', 'affectSkillIds', 'onlyUseSkillIds', 'canMove'],
);

/** A buff that somebody carries. */
export class BuffVo extends BuffFields {
  /** Its stacks. */
  count = 0;
  counter = 0;
  /** Groups of parameters. */
  pars: readonly (readonly string[])[] | undefined;
  /** The server time at which it came, or was last renewed. */
  addTime = 0;

  get uuid(): string {
    return this.data.uuid;
  }

  /** The milliseconds that were left when it came: −1 for no end, 0 for over; nothing when the server did not say. */
  get cd(): number | undefined {
    return this.data.cd;
  }
  set cd(value: number | undefined) {
    this.data.cd = value;
  }

  get lastTime(): number {
    return this.data.lastTime;
  }
  set lastTime(value: number) {
    this.data.lastTime = value;
  }

  /** How long its kind lasts, in milliseconds. */
  get cdTime(): number {
    return Number(this.cfg.lasttime);
  }

  get buffIcon(): string {
    return this.cfg.icon;
  }

  /** The server has taken it away. */
  get isOver(): boolean {
    return this.count < 1 || this.cd === 0;
  }

  /** Written as a duration, read as the server time of its end. A duration of 0 or less is not kept. */
  get leftTime(): number | undefined {
    return CDManager.getCD(this.uuid);
  }
  set leftTime(duration: number | undefined) {
    if (duration !== undefined && duration > 0) CDManager.setCD(this.uuid, Global.serverTime + duration);
  }
}
