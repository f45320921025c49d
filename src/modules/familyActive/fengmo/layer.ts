import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { FamilyFengmoVo } from '../tables';

const TEXT_LAYER = 3748;

/** As the server has named it. A layer that the table lacks has only its number and title. */
export function currentLayer(): { layer: number; title: string; row: FamilyFengmoVo | undefined } {
  const { copy, familyActive } = Global.model;
  const layer = Number(copy.extraParam);
  return { layer, title: Lang.get(TEXT_LAYER, copy.extraParam), row: familyActive.familyFengmoVos[layer] };
}
