import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, image, view } from '../../../kit/display/layout';
import { color } from '../../../ui/theme';
import { cell, columns, whole } from '../look';
import type { TbFamilyShareRule } from '../tables';
import { TEXT_LEVEL_UNIT } from '../terms';

export const TEXT_AND_BELOW = 3876;
export const ruleColumns = columns(['角色等级', 304], ['共享的首领', 304]);

const FamilySharedRulesRenderUI = view(
  'ui.modules.Family.FamilySharedRulesRenderUI',
  box({ width: 608, height: 56 }, [
    image({ name: 'img_bg', skin: 'Common/row.png', ...whole }),
    cell('lvTxt', ruleColumns[0]),
    cell('bossName', ruleColumns[1], color.bright),
  ]),
);

export class FamilyShareRuleRender extends FamilySharedRulesRenderUI {
  set dataSource(rule: TbFamilyShareRule | undefined) {
    if (!rule) return;
    const { battleBoss, user } = Global.model;
    const andBelow = Lang.get(TEXT_AND_BELOW);
    this.img_bg.skin = rule.holds(user.lv) ? 'Common/rowLight.png' : 'Common/row.png';
    this.lvTxt.text = rule.lvInterval[1] + Lang.get(TEXT_LEVEL_UNIT) + andBelow;
    this.bossName.text = (battleBoss.worldBossVos[rule.monsterType]?.name ?? '') + andBelow;
  }
}
