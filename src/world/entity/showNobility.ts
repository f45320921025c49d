import { PropertyType } from '#proto/property';
import { Global } from '../../core/Global';
import type { GameEntity } from './GameEntity';

/** Of `avatarDisplayStateArr`: characters show their title of nobility. */
const SHOWS_NOBILITY = 1;

/** Shows the title of nobility above a player, where the map allows it. */
export function showNobility({ dataInfo, headComponent: head }: GameEntity) {
  const title = dataInfo?.base[PropertyType.fengHaoId];
  if (title && Global.model.scene.curMapPublic?.avatarDisplayStateArr[SHOWS_NOBILITY]) {
    head.updateJueWei(title, dataInfo.vocation);
  } else head.removeJueWei();
}
