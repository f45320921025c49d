import { DirectionEnum } from './DirectionEnum';

const [BODY, WEAPON, WING] = [0, 1, 2];

/** The layers of a character that is shown as flat pictures. */
export const AvatarPartEnum = {
  BODY,
  WEAPON,
  WING,

  /** From the back to the front, for a character that looks in a direction. */
  getSortOrder(direction: number, isAttack = false): number[] {
    switch (direction) {
      case DirectionEnum.NORTH:
        return [WEAPON, BODY, WING];
      case DirectionEnum.SOUTH_EAST:
      case DirectionEnum.SOUTH:
      case DirectionEnum.SOUTH_WEST:
        return [WING, BODY, WEAPON];
      case DirectionEnum.EAST:
      case DirectionEnum.WEST:
        return isAttack ? [WING, BODY, WEAPON] : [BODY, WEAPON, WING];
      default:
        return [BODY, WEAPON, WING];
    }
  },
} as const;
