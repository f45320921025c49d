/*
 * Compares the words painted on menu buttons, event tabs and rising properties with the tables and
 * enums of the game. The first two tests gather what the atlas lists declare; the third joins the
 * rise pictures to their names.
 */
import { expect, test } from 'vitest';
import { PropertyType } from '#proto/property';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { risePictures } from '../../../src/modules/growthNotice/terms';
import { UIEnum } from '../../../src/ui/UIEnum';
import { rowsOf } from '../../server/tables';
import type { SystemIcons } from './PictureList';
import { riseNames } from './riseNames';

/**
 * Eager loading yields the modules themselves, not functions that load them. A list may lack
 * either export.
 */
const lists = Object.values(
  import.meta.glob<{ systemIcons?: SystemIcons; titles?: Record<string, readonly string[]> }>(
    './atlases/*.ts',
    {
      eager: true,
    },
  ),
);

/** They have a word of their own. */
const nicknames = ['赏金', '熔剑'];

test('a button of the menu is lettered with the name of its system, or short for it', () => {
  const looks = Object.assign({}, ...lists.map(({ systemIcons }) => systemIcons)) as SystemIcons;
  const buttons = rowsOf(sharedTables.tbMainMenuData);
  const wrong = Object.values(rowsOf(sharedTables.tbSysOpenData)).flatMap(({ id, name, icon }) => {
    const text = buttons[id] && looks[icon]?.text;
    // Letters may be skipped and their order isn't checked: 强化 would pass for 装备强化.
    const isShort = [...(text ?? '')].every((letter) => name.includes(letter));
    // Rows without a lettered button are passed over; each mismatch becomes a readable line in the
    // failure.
    return text && !isShort && !nicknames.includes(text) ? [`${id} ${name}: ${text}`] : [];
  });
  expect(wrong).toEqual([]);
});

test('the tab of an event is lettered with its name', () => {
  const titles = lists.flatMap((list) => list.titles?.[UIEnum.OPERATION_ACTIVITY] ?? []);
  const events = Object.values(rowsOf(sharedTables.tbMainActivityData)).filter(({ tabSkin }) => tabSkin);
  // Keeps the comparison below from passing on an empty or nearly empty table.
  expect(events.length).toBeGreaterThan(10);
  expect(
    events
      .filter(({ tabSkin, titleName }) => titles[Number(tabSkin)] !== titleName)
      .map(({ id, titleName }) => `${id} ${titleName}`),
  ).toEqual([]);
});

test('what rises over the hero is lettered with the name of the property that has risen', () => {
  // Pictures are numbered from 1, the names from 0.
  const lettered = risePictures.map(([type, picture]) => [PropertyType[type], riseNames[picture - 1]]);
  expect(Object.fromEntries(lettered)).toEqual({
    maxHp: '生命',
    maxMp: '内力',
    maxAttack: '攻击',
    maxDefense: '防御',
    critDamage: '暴击',
    critDefense: '韧性',
  });
});
