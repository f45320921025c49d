import { Global } from '../../core/Global';
import { SetType } from '../../core/SetType';
import { EntityType } from './EntityType';
import type { GameEntity } from './GameEntity';

/** Whether the player's settings show an entity; his own character and companions always are. */
export function isShown(entity: GameEntity): boolean {
  const { settings } = Global.model;
  switch (entity.entityType) {
    case EntityType.PLAYER:
      return (
        entity.isMain ||
        (!settings.isOn(SetType.keys.BLOCK_OTHER_PLAYER) &&
          !(settings.isOn(SetType.keys.BLOCK_SAME_FAMILY) && isSameFamily(entity)) &&
          !(settings.isOn(SetType.keys.BLOCK_SAME_TEAM) && isSameTeam(entity)))
      );
    case EntityType.PET:
      return entity.isMainPet || !settings.isOn(SetType.keys.BLOCK_OTHER_PET);
    case EntityType.ELFT:
      return entity.isMainElve || !settings.isOn(SetType.keys.BLOCK_OTHER_ELVE);
    default:
      return true;
  }
}

function isSameFamily({ dataInfo }: GameEntity): boolean {
  const { familyId } = Global.model.user.data.commonData;
  return !!familyId && familyId === dataInfo?.commonData.familyId;
}

function isSameTeam({ dataInfo }: GameEntity): boolean {
  const { teamId } = Global.model.user.data;
  return !!teamId && teamId === dataInfo?.teamId;
}
