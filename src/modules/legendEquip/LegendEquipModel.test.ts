/*
 * Checks how reports from the server move the suit counts and which tiers are announced. The
 * tables hold two slots at rebirth level 0, with one tier of two pieces per suit, so a tier is
 * reached once both slots have come to its step.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { LegendEquipDataSchema } from '#proto/legend';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { LegendEquipModel } from './LegendEquipModel';
import { LEGEND_STEPS, LegendEquipSuitTypeEnum } from './terms';

// Vitest hoists this above the imports, so the model loads with an empty UIManager.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

const { ALL, LEFT } = LegendEquipSuitTypeEnum;
const place = [201, 202];
const model = LegendEquipModel.instance;
const suit = (quality: number, type: number) => ({ quality, type, suitPropertys: [{ count: 2 }] });

// The pieces find their suit type through `Global.model.legendEquip`, so it has to be the instance
// under test.
giveModels({
  legendEquip: model,
  tabBase: {
    tbLegendEquipData: LEGEND_STEPS.flatMap((quality) =>
      place.map((equipPos) => ({ zsLv: 0, equipPos, quality })),
    ),
    tbLegendEquipRelationData: { [ALL]: { type: ALL, place }, [LEFT]: { type: LEFT, place } },
    tbLegendEquipSuitData: Object.fromEntries(
      LEGEND_STEPS.flatMap((step) => [ALL, LEFT].map((type) => [`0_${step}_${type}`, suit(step, type)])),
    ),
  },
});

test('the whole state counts in silence; a raise announces each new tier once', () => {
  const announced: number[][] = [];
  MessageManager.on(EventEnum.LEGEND_EQUIP_SUIT_ACTIVE, announced, ({ baseData }) =>
    announced.push([baseData.quality, baseData.type]),
  );
  const report = (steps: Record<number, number>, isRaise: boolean) => {
    // Object keys are strings, while the message's slots are numbers.
    const LegendEquipInfo = Object.entries(steps).map(([key, value]) => ({ key: Number(key), value }));
    model.updateServerData([create(LegendEquipDataSchema, { zhuansheng: 0, LegendEquipInfo })], isRaise);
  };
  // Slot 299 isn't in the table and is skipped. Both slots pass steps 3 and 4, one reaches 5 and
  // none 6, hence 2, 2, 1, 0.
  report({ 201: 5, 202: 4, 299: 3 }, false);
  expect(LEGEND_STEPS.map((step) => model.getLegendEquipSuitVo(0, step, ALL)?.activeCount)).toEqual([
    2, 2, 1, 0,
  ]);
  expect(announced).toEqual([]);
  report({ 201: 5, 202: 5 }, true);
  // Slot 201 is alone at step 6, so no tier is reached there.
  report({ 201: 6, 202: 5 }, true);
  // A step that the table lacks.
  report({ 201: 7 }, true);
  expect(model.legendEquipList['0_201']?.quality).toBe(6);
  expect(announced).toEqual([
    [5, LEFT],
    [5, ALL],
  ]);
});
