/*
 * Lays out the rules page: a caption with a help button, column titles, the list of rules, and two
 * facts about the player at the bottom.
 */
import { box, button, label, list, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { columnTitles, fact } from '../look';
import { ruleColumns } from './FamilySharedRulesRenderUI';
import { sharePage } from './FamilySharedUI';
import { FamilyShareRuleRender } from './FamilyShareRuleRender';

/**
 * Titles and list share the x and the width of 608, so the titles stand over their cells. The list
 * ends at y 338, above the facts.
 */
export const FamilySharedRulesUI = view(
  'ui.modules.Family.FamilySharedRulesUI',
  box(sharePage, [
    label({ text: '各等级共享的世界首领', ...text.body, x: 2 * gap.edge, y: 24 }),
    button({ name: 'tips', skin: 'Common/btn_help.png', right: gap.edge, y: 14 }),
    columnTitles(ruleColumns, { x: gap.edge, y: 64, width: 608 }),
    list({
      name: 'list',
      cell: FamilyShareRuleRender,
      x: gap.edge,
      y: 102,
      width: 608,
      height: 236,
      repeatX: 1,
      spaceY: gap.tight,
      selectEnable: false,
    }),
    fact('我的等级', 'curLv', 352, 130),
    fact('当前共享', 'bossName', 388, 130),
  ]),
);
