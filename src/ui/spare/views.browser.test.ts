/*
 * Checks the spare display helpers on a real stage: attribute rows, skill pictures, centring and
 * the layer for effects. Pictures come from `fakeContent`, and game tables are replaced by small
 * ones with just the entries that a test needs. The set-up runs once for all tests, so the stage
 * and its layers are shared between them.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { AttInfoVo, AttributeModel } from '../../core/attributes/AttributeModel';
import { ColorUtils } from '../../core/ColorUtils';
import { giveModels, tableOf } from '../../core/testModels';
import { Box } from '../../kit/display/Box';
import { List } from '../../kit/display/List';
import { RichText } from '../../kit/display/RichText';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { addLayers, layers } from '../layers';
import { fakeContent } from '../testing/fakeContent';
import { AttributeItemRender2, AttributeNextRender } from './AttributeRenders';
import { SkillIcon } from './SkillIcon';
import { topSceneEffecttainer } from './topSceneEffecttainer';
import { UIHelper } from './UIHelper';

beforeAll(async () => {
  await testStage();
  await fakeContent();
  // `topSceneEffecttainer` places its layer next to `layTopContainer`, so the layers have to stand
  // first.
  addLayers();
});

test('rows of attributes, and of free texts', () => {
  // One attribute is enough: the row finds its title under the key `atk`.
  const rows = tableOf(AttInfoVo, 'id', [{ id: 'atk', attName: '攻击', showType: 1 }]);
  vi.spyOn(AttributeModel.instance, 'attInfo', 'get').mockReturnValue(rows);
  const next = new AttributeNextRender();
  next.dataSource = { key: 'atk', value: 12 };
  expect([next.lb_name.text, next.lb_value.text, next.lb_value.color]).toEqual([
    '攻击：',
    '12',
    ColorUtils.GREEN_TEXT,
  ]);
  const free = new AttributeItemRender2();
  free.dataSource = ['名称', '剑', '', '#ff0000'];
  // An empty row must change nothing, so the checks below still expect the sword.
  free.dataSource = [];
  expect([free.lb_name.text, free.lb_value.text, free.lb_value.color]).toEqual(['名称', '剑', '#ff0000']);
  // The value starts where the title's text ends, so its place depends on the measured width of
  // the title.
  expect([free.dataSource[1], free.lb_value.x]).toEqual(['剑', free.lb_name.x + free.lb_name.textWidth]);
});

test('the picture of a skill, and none for one that is unknown', () => {
  // Only skill 7 exists; 8 stands for an unknown one.
  giveModels({
    skillConfig: { getSkillTemplate: (id: number) => (id === 7 ? { id, icon: 'fire' } : undefined) },
  });
  const icon = new SkillIcon();
  icon.setContent(7);
  expect([icon.skillID, icon.icon.skin]).toEqual([7, expect.stringContaining('fire.png')]);
  // The icon already shows a picture here, so this also proves that the old one is cleared.
  icon.setContent(8);
  expect([icon.skillID, icon.icon.skin]).toEqual([8, '']);
});

test('cells and texts are centred', () => {
  const list = new List();
  list.spaceX = 10;
  UIHelper.resetPosX(list, 3, 400);
  // The list has no cells yet, so the least width of 62 counts. Three cells and two gaps make 206,
  // which leaves 97 on the left.
  expect(list.x).toBe((400 - 3 * 62 - 2 * 10) / 2);
  const ground = new Box().size(200, 20).pos(50, 0);
  const text = Object.assign(new RichText(), { html: '一二三' });
  UIHelper.resetHtmlPosX(ground, text);
  // The ground runs from 50 to 250, so its middle is 150. The comparison is loose because measured
  // text widths can be fractions.
  expect(text.x + text.textWidth / 2).toBeCloseTo(150);
});

test('effects above all windows lie below the tooltips', () => {
  const layer = topSceneEffecttainer();
  expect(topSceneEffecttainer()).toBe(layer);
  // Later children are drawn above earlier ones, so rising indices mean top container, effects,
  // tooltips from below upwards.
  const order = [layers.layTopContainer, layer, layers.layTipContainer].map((one) =>
    stage.children.indexOf(one),
  );
  expect(order).toEqual(order.toSorted((a, b) => a - b));
});
