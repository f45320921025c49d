import type { ActivityPlayerRankInfo } from '#proto/activity';
import type { PlayerLooks } from '../../world/entity/ModelIDUtil';

/** How somebody looks who holds a place in an event's ranking. */
export function rankLooks({ sex, vocation, avatarId }: ActivityPlayerRankInfo): PlayerLooks {
  const [avatorWeaponId, avatorBodyId, avatorWingId] = avatarId.split(',').map((id) => Number(id) || 0);
  return { sex, vocation, avatorWeaponId, avatorBodyId, avatorWingId };
}
