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
        isOpponent(entity) ||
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

/** Whom the player fights, and who fights him, he sees whomever he has hidden. In a siege that is every enemy. */
function isOpponent(entity: GameEntity): boolean {
  const { scene, selection } = Global.model;
  if (selection.selectEntity === entity || scene.hurtMeIDs.includes(entity.key)) return true;
  return !!scene.curMapPublic?.autoAttackPlayer && scene.isMyEnemy(entity.dataInfo?.player);
}

function isSameFamily({ dataInfo }: GameEntity): boolean {
  const { familyId } = Global.model.user.data.commonData;
  return !!familyId && familyId === dataInfo?.commonData.familyId;
}

function isSameTeam({ dataInfo }: GameEntity): boolean {
  const { teamId } = Global.model.user.data;
  return !!teamId && teamId === dataInfo?.teamId;
}
