import { PkModeEnum } from '#proto/base';

// The realm judges with the same.

/** Where either stands in a safe area, no player strikes another. */
export const SPARED_THERE = '安全区内不能攻击其他玩家';

/** In the open, a monster so many levels above somebody and he leave each other alone, until one of them begins. */
export const OUT_OF_REACH = 25;

/** The camp of those who are nobody's enemies: whoever strolls about, or has come to help. */
export const FRIEND_GROUP = 'friend';

/** To whom somebody belongs. An empty id is that of nobody, and spares nobody. */
interface Bonds {
  readonly teamId?: string;
  readonly commonData?: { readonly familyId: string; readonly group?: string };
}

/** Somebody like a player, whom no player can strike. */
export const isBystander = ({ commonData }: Bonds) => commonData?.group === FRIEND_GROUP;

/** Whether a player's PK mode keeps him from striking at another. */
export function spares(own: Bonds & { readonly attackMode: PkModeEnum }, other: Bonds): boolean {
  if (isBystander(other)) return true;
  switch (own.attackMode) {
    case PkModeEnum.PEACE:
      return true;
    case PkModeEnum.TEAM:
      return !!own.teamId && own.teamId === other.teamId;
    case PkModeEnum.FAMILY:
      return !!own.commonData?.familyId && own.commonData.familyId === other.commonData?.familyId;
    default:
      return false;
  }
}
