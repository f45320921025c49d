import { PkModeEnum } from '#proto/base';

// The realm judges with the same.

/** Where either stands in a safe area, no player strikes another. */
export const TIP_SAFE_AREA = 13_001;

/** In the open, a monster so many levels above somebody and he leave each other alone, until one of them begins. */
export const OUT_OF_REACH = 25;

/** To whom somebody belongs. An empty id is that of nobody, and spares nobody. */
interface Bonds {
  readonly teamId?: string;
  readonly commonData?: { readonly familyId: string };
}

/** Whether a player's PK mode keeps him from striking at another. */
export function spares(own: Bonds & { readonly attackMode: PkModeEnum }, other: Bonds): boolean {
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
