import { i32, i8, list, numeric, optionalList, str } from './fieldTypes';
import { record } from './record';

// Records of a few columns and no rules of their own.

/** Named settings. */
export class TbContent extends record({ id: str, content: str }) {}
export class TbValue extends record({ id: str, value: str }) {}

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

/** A table of settings as texts by their keys. */
export const settingsOf = (rows: Record<string, TbValue>): Record<string, string> =>
  Object.fromEntries(Object.values(rows).map(({ id, value }) => [id, value]));
