/*
 * Lists the ordinary pieces of a container whatever their quality, leaving out unbound pieces and
 * those in `toWear` unless the caller asks for them.
 */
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
  const { equipVos, ignoreBind, toWear } = Global.model.props;
  return piecesIn(container).filter((piece) => {
    if (equipVos[piece.id]?.subType !== GameEnum.NOMAL_EQUIP) return false;
    // An id in `ignoreBind` counts as unbound even when the piece is bound.
    const isBound = piece.bind && !ignoreBind.includes(piece.id);
    return (withUnbound || isBound) && (withBetter || !toWear.has(piece));
  });
}
