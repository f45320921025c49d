import { contributions } from '../contributions';
import { GameEnum } from '../GameEnum';
import { Global } from '../Global';
import { list, lists, optionalList, str, u16 } from './fieldTypes';
import { record } from './record';

declare module '../contributions' {
  interface Contributions {
    /** By `openType`: whether links with that parameter may be followed; with `showTip` it tells why not. */
    linkTerms: Record<string, (param: string, showTip: boolean) => boolean>;
  }
}

/** An action that tables name by its number: open a window, walk to somebody, go to an event. */
export class LinkVo extends record({
  id: u16,
  /** Name, and after ";" a text that takes parameters. */
  label: str,
  /** "checkSys", or one of `linkTerms`; else it is always open. */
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

  /** It sets the player's character off, on foot or by a transfer, which an open window would hide. */
  get isWalk(): boolean {
    const word = this.magicFace.toLowerCase();
    return word === GameEnum.TRANSFER || word.startsWith(GameEnum.MOVE);
  }

  /** The system that opens it; 0 when none does. */
  get sysID() {
    return this.openType === 'checkSys' ? Number(this.openPar) : 0;
  }

  /** Whether it may be followed now. */
  checkOpen(showTip = false): boolean {
    if (this.openType === 'checkSys') return Global.model.systemPrem.checkSysOpen(this.sysID, showTip);
    return contributions.linkTerms?.[this.openType]?.(this.openPar, showTip) ?? true;
  }
}
