import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { piecesIn } from '../recycling';

const { BACKPACK } = ItemContainerTypeEnum;

/** For a recycler that spares no quality: all ordinary pieces. */
export function canRecoveryForce(
  container: number = BACKPACK,
  withBetter = false,
  withUnbound = false,
): ItemInfo[] {
  const { props } = Global.model;
  return piecesIn(container).filter((piece) => {
    if (props.equipVos[piece.id]?.subType !== GameEnum.NOMAL_EQUIP) return false;
    const isBound = piece.bind && !props.ignoreBind.includes(piece.id);
    return (withUnbound || isBound) && (withBetter || !props.isWorthKeeping(piece));
  });
}
