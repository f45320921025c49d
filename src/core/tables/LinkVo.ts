import { GameEnum } from '../GameEnum';
import { Global } from '../Global';
import { list, lists, optionalList, str, u16 } from './fieldTypes';
import { record } from './record';

const TIP_ACTIVITY_TIME = 430;

/** An action that tables name by its number: open a window, walk to somebody, go to an event. */
export class LinkVo extends record({
  id: u16,
  /** Name, and after ";" a text that takes parameters. */
  label: str,
  /** "checkSys" or "checkActivity"; else it is always open. */
  openType: str,
  openPar: str,
  showMagics: list(';'),
  showPars: lists(';', ','),
  iconStr: str,
  /** What it does. */
  magicFace: str,
  magicPars: list(','),
  /** Put in front of the caller's parameters. */
  otherParams: optionalList(','),
}) {
  get name() {
    return this.label.split(';')[0];
  }

  get paramStr(): string | undefined {
    return this.label.split(';')[1];
  }

  /** It sets the player's character off, which an open window would hide. */
  get isWalk(): boolean {
    return this.magicFace.toLowerCase().startsWith(GameEnum.MOVE);
  }

  /** The system that opens it; 0 when none does. */
  get sysID() {
    return this.openType === 'checkSys' ? Number(this.openPar) : 0;
  }

  /** Whether it may be followed now. */
  checkOpen(showTip = false): boolean {
    const { systemPrem, daily, tips } = Global.model;
    if (this.openType === 'checkSys') return systemPrem.checkSysOpen(this.sysID, showTip);
    if (this.openType !== 'checkActivity') return true;
    const activity = daily.huodongVos[this.openPar];
    if (activity?.isOpen) return true;
    if (showTip) tips.showTip(TIP_ACTIVITY_TIME, null, activity?.timeDescArr[0] ?? '');
    return false;
  }
}
