import { SwordModel as Used } from '../SwordModel';

/** `SwordModel` with the state of one slot. */
export class SwordModel extends Used {
  soulActivated(equipPos: number, slot: number): boolean {
    return !!this.curSoulData(equipPos)?.some(({ pos }) => pos === slot);
  }
}
