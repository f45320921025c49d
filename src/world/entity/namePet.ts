import { ColorUtils } from '../../core/ColorUtils';
import { Global } from '../../core/Global';
import { ScenePetData } from './data/ScenePetData';
import type { GameEntity } from './GameEntity';

export const petOf = (playerId: string) => Global.model.entityMgr.getEntity(`LW_${playerId}`);

/** Writes over a pet what it is called, and whose it is. Either of the two may come into view first. */
export function namePet(pet: GameEntity | undefined) {
  const data = pet?.dataInfo;
  if (!(data instanceof ScenePetData) || !data.baseData) return;
  const owner = Global.model.entityMgr.getEntity(data.data.playerId)?.dataInfo?.name;
  pet!.headComponent.setName(data.baseData.name, ColorUtils.Color_ffff00, owner);
}
