/*
 * Shows one rule as a row: the top of its level band and the name of its boss, each with the same
 * suffix.
 */
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { TbFamilyShareRule } from '../tables';
import { FamilySharedRulesRenderUI } from './FamilySharedRulesRenderUI';

export const TEXT_AND_BELOW = 3876;

export class FamilyShareRuleRender extends FamilySharedRulesRenderUI {
  set dataSource(rule: TbFamilyShareRule | undefined) {
    if (!rule) return;
    const { battleBoss, user } = Global.model;
    const andBelow = Lang.get(TEXT_AND_BELOW);
    // Both ends of the band count: for 10 to 20, levels 10 and 20 are highlighted, 21 is not.
    this.img_bg.skin = rule.holds(user.lv) ? 'Common/rowLight.png' : 'Common/row.png';
    this.lvTxt.text = user.getRoleLvStrByLv(Number(rule.lvInterval[1])) + andBelow;
    this.bossName.text = (battleBoss.worldBossVos[rule.monsterType]?.name ?? '') + andBelow;
  }
}
