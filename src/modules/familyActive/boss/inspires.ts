import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { Global } from '../../../core/Global';
import type { FamilyBossGuwuVo } from '../tables';
import { inspiredAttribute, inspireKey, InspireKind } from '../terms';

/** The row of a kind's next purchase; with `ahead` 0, that of its last. */
export function inspireRow(kind: number, ahead = 1): FamilyBossGuwuVo | undefined {
  const { bossGuwu, familyGuwus } = Global.model.familyActive;
  return familyGuwus[inspireKey(kind, bossGuwu[kind] + ahead)];
}

/** How many more may be bought, of both kinds together. */
export function inspiresLeft(): number {
  const { bossGuwu, familyBossConst } = Global.model.familyActive;
  return Number.parseInt(familyBossConst.inspire) - bossGuwu[InspireKind.COINS] - bossGuwu[InspireKind.GOLD];
}

/** "伤害加成+20%". Without a bonus, the attribute is that of the first of these rows that exists. */
export function bonusText(...rows: (FamilyBossGuwuVo | undefined)[]): string {
  const row = rows.find(Boolean);
  const bonus =
    Global.model.familyActive.bossGuwuAttri?.[0] ?? (row && { key: inspiredAttribute(row), value: 0 });
  if (!bonus) return '';
  const attributes = AttributeModel.instance;
  return `${attributes.getAttName(bonus.key)}+${attributes.getAttValueByType(bonus.key, bonus.value)}`;
}
