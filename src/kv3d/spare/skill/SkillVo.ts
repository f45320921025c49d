/*
 * Turns the records of a skill file into the values that the player works with. `SkillVo` picks
 * one key class for the whole skill by its type, and both key classes build on `SkillKeyVo`.
 * Optional parts are settled here: missing vectors become zero, and a socket's name is kept only
 * where the key uses one. Times of sounds and shocks are turned from frames into milliseconds,
 * while a key's own `frame` stays as the file has it.
 */
import { Scene_data } from '../../base/Scene_data';
import { Vector3D } from '../../math/Vector3D';
import { BeginType, DEFAULT_BLOOD_TIME, SkillType } from '../files/SkillFile';
import type { FixKeyRecord, ShockRecord, SkillRecord, TrajectoryKeyRecord } from '../files/SkillFile';

/**
 * The default covers undefined, not null. Each call makes a new vector, so keys share none with
 * each other or with the record.
 */
const vector = ({ x, y, z } = { x: 0, y: 0, z: 0 }) => new Vector3D(x, y, z);

export class SkillKeyVo {
  readonly url: string;
  readonly frame: number;

  constructor({ url, frame }: { url: string; frame: number }) {
    this.url = url;
    this.frame = frame;
  }
}

export class SkillFixEffectKeyVo extends SkillKeyVo {
  readonly hasSocket: boolean;
  readonly socket: string;
  /** From the caster, and in degrees; both are zero on a socket. */
  readonly pos: Vector3D;
  readonly rotation: Vector3D;

  constructor(record: FixKeyRecord) {
    super(record);
    this.hasSocket = record.hasSocket;
    this.socket = record.hasSocket ? record.socket : '';
    // A key on a socket drops the position and rotation of its record, even if the file gives
    // them.
    this.pos = vector(record.hasSocket ? undefined : record.pos);
    this.rotation = vector(record.hasSocket ? undefined : record.rotation);
  }
}

export class SkillTrajectoryTargetKeyVo extends SkillKeyVo {
  readonly beginType: number;
  /** Zero where the file has none: the flight then starts at the caster's feet. */
  readonly beginPos: Vector3D;
  readonly beginSocket: string;
  readonly speed: number;
  readonly hitSocket?: string;
  readonly endParticleUrl?: string;
  readonly multype: number;

  constructor(record: TrajectoryKeyRecord) {
    super(record);
    this.beginType = record.beginType;
    this.beginPos = vector(record.beginPos);
    // A socket's name in a record of another begin type is ignored.
    this.beginSocket = (record.beginType === BeginType.SOCKET && record.beginSocket) || '';
    this.speed = record.speed;
    this.hitSocket = record.hitSocket || undefined;
    this.endParticleUrl = record.endParticle || undefined;
    this.multype = record.multype;
  }
}

/** Its times are milliseconds. */
export type SkillShockVo = ShockRecord;

/** One skill of a file, as the player needs it. */
export class SkillVo {
  static readonly defaultBloodTime = DEFAULT_BLOOD_TIME;

  readonly action: string;
  readonly skillname: string;
  readonly bloodTime: number;
  readonly types: SkillRecord['type'];
  readonly keyAry: readonly (SkillFixEffectKeyVo | SkillTrajectoryTargetKeyVo)[];
  /** Its `frame` is in milliseconds. */
  readonly sound?: SkillKeyVo;
  readonly shockAry?: readonly SkillShockVo[];

  constructor(record: SkillRecord) {
    // Read once while the skill is built, so a later change of the frame time does not reach
    // skills that exist already.
    const { frameTime } = Scene_data;
    const { sound, shock } = record;
    this.action = record.action;
    this.skillname = record.skillname;
    this.bloodTime = record.blood;
    this.types = record.type;
    // The type is tested outside the map, which also lets the compiler narrow `record.data` to the
    // matching kind of key.
    this.keyAry =
      record.type === SkillType.FixEffect
        ? record.data.map((key) => new SkillFixEffectKeyVo(key))
        : record.data.map((key) => new SkillTrajectoryTargetKeyVo(key));
    // With a frame time of 20, a sound at frame 30 gets 600 here; it must not be multiplied again.
    this.sound = sound && new SkillKeyVo({ url: sound.name, frame: sound.time * frameTime });
    this.shockAry = shock?.map(({ time, lasttime, amp }) => ({
      time: time * frameTime,
      lasttime: lasttime * frameTime,
      amp,
    }));
  }
}
