/*
 * Checks what `act` and `decline` do for different prompts, using fake models that write a word
 * into `did` when they are called. Each table case empties that log, runs one prompt and compares
 * the joined words, so an empty string means that no fake was called. The player is at level 40
 * and has link 7 alone.
 */
import { expect, test } from 'vitest';
import { IfBetter } from '../../core/choosingEquipment';
import { itemInfo } from '../../core/helpers/itemInfo';
import { PromptKind } from '../../core/quickUse';
import { EquipVo } from '../../core/tables/EquipVo';
import { ItemVo } from '../../core/tables/ItemVo';
import { giveModels } from '../../core/testModels';
import { AutoUseVo } from './AutoUseVo';
import { act, decline } from './prompts';
import { USES_ITSELF } from './terms';

const LEVEL = 40;
const did: string[] = [];
/**
 * Read through a closure on each call, so a test can change it after the models are given; it must
 * be put back for the tests that follow.
 */
let isDeclined = false;
giveModels({
  autoUse: { isDeclined: () => isDeclined },
  props: {
    // The comma expression logs the call and answers true, which `act` passes on as its own
    // result.
    isBetter: (_: unknown, then: number) => (did.push(then === IfBetter.WEAR ? 'wears' : 'looks'), true),
  },
  propsProxy: { commonUseItem: () => did.push('uses') },
  user: { lv: LEVEL, linkVos: { 7: {} } },
  tips: { showTip: (id: number) => did.push(`tip ${id}`) },
  assist: {
    // The extra ids are joined to the link: link 9 with ['E1'] is logged as "link 9,E1".
    toLink: (link: number, _: boolean, extra: string[] = []) => did.push([`link ${link}`, ...extra].join()),
  },
});

const { ITEM, BETTER, LEVEL_PILL, FASHION } = PromptKind;
const thing = (row: Partial<ItemVo>) =>
  Object.assign(new ItemVo(), { id: 'I1', lv: LEVEL, openLink: [], ...row });
const piece = (row: Partial<EquipVo>) =>
  Object.assign(new EquipVo(), { id: 'E1', lv: LEVEL, opentype: '9', ...row });
const prompt = (type: number, template: ItemVo | EquipVo) =>
  new AutoUseVo([type, 0, 1, itemInfo(template.id)], template);

// The level is checked before the kind, so an item for 41 gives the tip at level 40 and is not
// used. Link 8 is missing from `linkVos`, hence the empty log.
test.each([
  ['an item is used', ITEM, thing({}), 'uses'],
  ['so is a pill that gives levels', LEVEL_PILL, thing({}), 'uses'],
  ['one for a higher level is not', ITEM, thing({ lv: LEVEL + 1 }), 'tip 401'],
  ['a better piece is put on', BETTER, piece({}), 'wears'],
  ['what has a page of its own leads there', FASHION, thing({ openLink: ['7'] }), 'link 7'],
  ['unless that link is gone', FASHION, thing({ openLink: ['8'] }), ''],
  ['a title leads to its page and names itself', ITEM, piece({}), 'link 9,E1'],
])('%s', (_, type, template, expected) => {
  // Emptied in place, because the fakes hold on to this very array.
  did.length = 0;
  act(prompt(type, template));
  expect(did.join()).toBe(expected);
});

test('a piece that he has declined meanwhile, as by giving it away, is not put on', () => {
  const wears = () => act(prompt(BETTER, piece({})));
  const before = wears();
  isDeclined = true;
  // The first answer proves that the piece would have been put on; without it, an `act` that never
  // wears anything would pass too.
  expect([before, wears()]).toEqual([true, false]);
  isDeclined = false;
});

// Only the first case meets both conditions: the tip is USES_ITSELF and the level is no higher
// than 40.
test.each([
  ['that uses itself', thing({ autoUseTip: USES_ITSELF }), 'uses'],
  ['that waits for the player', thing({ autoUseTip: USES_ITSELF + 1 }), ''],
  ['for a higher level', thing({ autoUseTip: USES_ITSELF, lv: LEVEL + 1 }), ''],
])('closing the prompt of an item %s', (_, template, expected) => {
  did.length = 0;
  decline(prompt(ITEM, template));
  expect(did.join()).toBe(expected);
});
