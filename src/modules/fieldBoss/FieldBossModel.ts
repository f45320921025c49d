import type * as copymap from '#proto/copymap';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import type { PropWithAffiliationVo } from '../../ui/cells/PropsViewWithAffiliation';
import { ComponentConst } from '../../world/entity/ComponentConst';

/** The fight against the shared boss of this map. */
export class FieldBossModel {
  totalDamageRank: readonly copymap.BossDamageData[] = [];
  helperDamageRank: readonly copymap.BossDamageData[] = [];
  bossMyRank: copymap.BossDamageData | undefined;
  /** The player whom the spoils belong to. */
  curOwnID = '';
  bossIsWuDi = false;
  fieldBossEndInfo: copymap.SC1050_YeWaiBossSettlePanel | undefined;

  /** The monster is this map's shared boss, and can't be hurt for now. */
  isShielded(templateId: string | undefined): boolean {
    const { battleBoss, scene } = Global.model;
    const boss = this.bossIsWuDi && battleBoss.getFieldBossVo(scene.currentMapID);
    return !!boss && scene.mosterresPawn[boss.id]?.monstermodelid === templateId;
  }

  /** That of another boss, which the player has left. */
  forgetRanking() {
    this.totalDamageRank = this.helperDamageRank = [];
    this.bossMyRank = undefined;
  }

  /** The mark over the owner's head moves with it. */
  changeCurOwnerID(id: string) {
    const old = this.curOwnID;
    if (id === old) return;
    this.curOwnID = id;
    for (const key of [old, id].filter(Boolean))
      Global.model.entityMgr.getEntity(key)?.getComponent(ComponentConst.HEAD)?.updateBossOwnerImg();
  }

  /** The rewards of the last result; for the owner, the first is marked as his. */
  forMatMyAwards(isAffiliation: boolean): PropWithAffiliationVo[] {
    return (this.fieldBossEndInfo?.showRewardList ?? []).map(({ id, result }, i) => ({
      data: itemInfo(id, result),
      affiliation: isAffiliation && i === 0,
    }));
  }
}
