/*
 * Joins the table's activities with the counts that RecoveryProxy stores. The offers are built
 * anew at each read from those counts and the player's level, so one already taken doesn't follow
 * later changes.
 */
import type { RecoveryData } from '#proto/welfare';
import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { Recovery, type Resource, resourcesIn } from './Recovery';
import { recoveryTables } from './tables';

/** What can be bought back of the day that was missed. */
export class RecoveryModel extends readLater(recoveryTables) {
  /** By its id. */
  readonly resourceDic = new Map<number, RecoveryData>();
  private _resources: Resource[] | undefined;

  /**
   * Merged at the first read and then kept. ResourceTipsMediator relies on getting the same
   * objects each time to find an activity again.
   */
  get recycleresourceArr(): Resource[] {
    return (this._resources ??= resourcesIn(this.resources));
  }

  /** As the page lists them. */
  get offers(): Recovery[] {
    const { lv } = Global.model.user;
    return this.recycleresourceArr
      .flatMap((resource) => {
        const counts = this.resourceDic.get(resource.id);
        // Totals are asked for, not what is left, so an activity that is used up stays listed, at
        // the end.
        const hasAny = counts && (counts.recoveryTotalNum > 0 || counts.vipRecoveryTotalNum > 0);
        return hasAny && resource.level <= lv ? new Recovery(resource, counts, lv) : [];
      })
      .sort((a, b) => b.rank - a.rank);
  }
}
