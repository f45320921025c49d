import { i32, i8, list, numeric, optionalList, str } from './fieldTypes';
import { record } from './record';

// Records of a few columns and no rules of their own, read through `TabBaseModel`.

// Named settings.

export class TbContent extends record({ id: str, content: str }) {}
export class TbValue extends record({ id: str, value: str }) {}
export class TbParam extends record({ id: str, param: str }) {}

// Maps.

/** Texts of a condition of `ConfigModel.checkCondition`, or of a group of them. */
export class TbMapEnterCondition extends record({
  id: str,
  /** What is needed. */
  viewStr: str,
  /** Why not. */
  tipStr: str,
}) {}

/** What a map recommends to those who enter it. */
export class TbMapEnterTip extends record({
  id: i32,
  mapSkin: str,
  /** Gift packs, and the names of their buttons. */
  condition: optionalList(';'),
  skillName: optionalList(';'),
}) {}

/** A stage of a floor of the VIP trial. */
export class TbVipCopyGuanqiaVo extends record({
  /** The floor. */
  ceng: i32,
  /** Counts from 1 on each floor. */
  id: i32,
  mapId: str,
  rewardMagic: str,
  rewardParam: str,
  /** Spawn of its boss. */
  monsterRefreshId: str,
}) {}

// Sounds and the main screen.

export class TbSound extends record({
  id: str,
  /** File name without folder and ending. */
  res: str,
  /** 1: silent while a window is open. */
  par: i8,
  /** Sounds of one type above 0 share their pause. */
  type: i8,
  /** The pause in milliseconds. */
  cd: i32,
}) {}

/** How much larger a window is on phones. */
export class TbMobileZoom extends record({ id: str, zoom: numeric }) {}

/** What an edition of a publishing platform takes part in; an empty platform means any. */
export class TbPlatformInfo extends record({ id: i32, pid: str, subpid: str, actIds: list(',') }) {}

/** A place for a book of a secret skill, or for a rune: what opens it. */
export class TbPlace extends record({ id: i32, needGod: str, addExp: str }) {}

/** A kind of gold equipment. */
export class TbGoldEquipmentType extends record({
  id: i32,
  name: str,
  /** Its first `TbGoldEquipmentUpLevel`. */
  startID: i32,
  sysID: i32,
}) {}

/** Where equipment for a position is obtained. */
export class TbForigingNoEquipLinkVo extends record({
  /** Rebirth level. */
  zsLv: i32,
  /** First and last position: "1-4". */
  equipPos: str,
  linkId: i32,
}) {}

// Arena, trials and draws.

export class TbArenaChallenge extends record({
  id: i32,
  /** Fights of the day that give it. */
  conts: i32,
  awardParam: str,
}) {}

export class TbArenaRank extends record({
  /** The rank. */
  id: i32,
  /** The mail that brings the reward. */
  email: i32,
  title: str,
}) {}
