import { Global } from '../../../core/Global';

/** The speed of a companion that has its own: it keeps up with an owner who has mounted since it came. */
export function besideOwner(ownerId: string, pace: number): number {
  const owner = Global.model.entityMgr.getEntity(ownerId)?.dataInfo;
  return Math.max(pace, owner?.moveSpeed ?? 0);
}
