import { numbers } from './derived';
import { str } from './fieldTypes';
import { record } from './record';

/** How a buff is described. */
export class TbBuffBase extends record(
  {
    id: str,
    lastTime: str,
    isDieRemove: str,
    isChangeMapRemove: str,
    effectFirstMagic: str,
    effectFirstMagicParam: str,
    expression: str,
    icon: str,
    effect: str,
    buffTitle: str,
    /** Lines; what stands before ":" is a label. */
    buffDes: str,
    buffIcon: str,
  },
  {
    effectArr: (row): number[] | undefined => (row.effect ? numbers(row.effect) : undefined),
  },
) {}
