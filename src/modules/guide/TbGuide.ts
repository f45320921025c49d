import { numbers } from '../../core/tables/derived';
import { i16, i32, i8, str } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';
import type { ByteStream } from '../../kit/bytes/ByteStream';

/** A step of the guide for new players. Where desktop and phone differ, the phone has the second entry. */
export class TbGuide extends record(
  {
    id: i32,
    /** The window logic that the step belongs to. */
    mdrName: str,
    /** Kind of opening, task and state of the task. */
    openTerm: str,
    /** Empty, or the kind of following and the control that the pointer follows. */
    followTarget: str,
    /** Side (0 to 7), x and y of the pointer on the desktop; `mobilePos` on phones, the same when empty. */
    pos: str,
    mobilePos: str,
    /** What ends the step: kind, target and parameter. */
    closeTerm: str,
    nextId: str,
    info: str,
    /** What `autoClose` hides; empty for the step itself. */
    hideView: str,
    /** Milliseconds after its opening; 0 for never. */
    autoClose: i16,
    /** Milliseconds until the guide acts by itself, and two parameters. */
    autoGo: str,
    /** A system, and the window and parameter that its button opens while the step shows. */
    coverSysModName: str,
    /** Not 0: automatic tasks go on afterwards. */
    isContinue: i8,
    /** Whether the pointer glows, whether the text shows, and how far it swings. */
    effectInfo: str,
    /** 1: it comes and goes with the guide of the task panel. */
    taskType: i8,
  },
  {
    mdrNameStrs: (row) => row.mdrName.split(','),
    effectArr: (row) => numbers(row.effectInfo),
  },
) {
  /** When it opened and when its own action was armed, in server time; the guide keeps them here. */
  openTime = 0;
  autoGoStartTime = 0;

  override readFromByte(bytes: ByteStream) {
    super.readFromByte(bytes);
    this.mobilePos ||= this.pos;
  }

  get autoGoTime() {
    return this.autoGo.includes(';') ? Number(this.autoGo.split(';')[0]) : 0;
  }

  get mdrNameStr() {
    return this.mdrNameStrs[0];
  }

  get mdrParam() {
    return this.mdrNameStrs[1] ?? this.mdrNameStrs[0];
  }

  /** Not kept: a task that shows a guide rewrites its term. */
  get openInfos() {
    return this.openTerm.split(',');
  }

  get openType() {
    return Number(this.openInfos[0]);
  }

  get openCondition() {
    return `${this.openInfos[1]}_${this.openInfos[2]}`;
  }

  getNextId(): number {
    return Number(phoneEntry(this.nextId));
  }

  closeCondition(): string {
    return phoneEntry(this.closeTerm);
  }
}

/** Of a list at "#": the second entry, or the only one. */
function phoneEntry(text: string): string {
  const entries = text.split('#');
  return entries[1] ?? entries[0];
}
