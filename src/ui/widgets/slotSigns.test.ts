/*
 * Records which sign every shaped equipment position gets while it is empty, by asking signOfSlot
 * for each one and grouping the names by the answer.
 */
import { expect, test } from 'vitest';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { signOfSlot } from './slotSigns';

/** They are looks, or animals. */
const WITHOUT_SHAPE = /^(NONE|TUPU|FASHION.*|SX_.*|SWORD_.*|\w+_SUIT)$/;

test('an empty slot shows what belongs there', () => {
  const signs: Record<string, string> = {};
  // A numeric enum also lists its numbers with the names as values; the check for a number leaves
  // these out.
  for (const [name, slot] of Object.entries(EquipPosEnum))
    if (typeof slot === 'number' && !WITHOUT_SHAPE.test(name))
      signs[signOfSlot(slot)] = `${signs[signOfSlot(slot)] ?? ''} ${name}`.trim();
  // A position that no rule names falls under "charm". A new one therefore changes this snapshot,
  // and somebody has to decide whether that sign suits it.
  expect(signs).toMatchInlineSnapshot(`
    {
      "ancientSword": "ZX_LXJ",
      "armour": "YIFU LZ_YIFU BAIHU_YIFU",
      "belt": "YAODAI LZ_YAODAI NS_YAODAI",
      "boots": "XIEZI LZ_XIEZI NS_XIEZI",
      "bracer": "HUSHOU1 LZ_HUWAN1 LZ_HUWAN2 NS_HUWAN1 NS_HUWAN2 BAIHU_SHOULIAN",
      "charm": "SJ_LONGZHU TJ_SMZS TJ_HMLZ BAIHU_YUPEI",
      "cloak": "PIFENG",
      "feather": "WING_JIFAN WING_QIGU WING_QIHUN WING_QIJING WING_QISHU WING_QITU WING_QIYIN WING_QIYU WING_QIZHU WING_SHENGLING",
      "helmet": "TOUKUI LZ_TOUKUI NS_TOUKUI BAIHU_MIANJIA BAIHU_DOULI BAIHU_TOUJIN",
      "legs": "HUTUI BAIHU_HUXI",
      "medal": "SJ_YUXI SJ_HUFU BAIHU_ZHANGU",
      "necklace": "XIANGLIAN SJ_YUPEI LZ_XIANGLIANG NS_XIANGLIAN BAIHU_DIAOZHUI",
      "ring": "JIEZHI2 TJ_MABI TJ_HUSHEN LZ_JIEZHI1 LZ_JIEZHI2 NS_JIEZHI1 NS_JIEZHI2",
      "runeSword": "ZX_JXJ",
      "shield": "GUARD BAIHU_HUXIN",
      "shoulder": "BAIHU_HUJIAN",
      "stripedSword": "ZX_XXJ",
      "sword": "ZX_ZXJ",
      "weapon": "WUQI LZ_WUQI BAIHU_WUQI",
    }
  `);
});
