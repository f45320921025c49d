/*
 * Plays server messages into `FamilyHelpProxy`, with socket, red dots and window manager replaced,
 * and checks what becomes of the model, the tips and the window. `init` puts the proxy's handlers
 * into a map by message schema, and `hear` builds a message and runs its handler at once, so the
 * next line can already check the outcome. The steps of the first test build on each other, since
 * one model lives through all of them. The second test calls `init` on a new proxy, whose handlers
 * replace the earlier ones in the map.
 */
import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import * as family from '#proto/family';
import { TbValue } from '../../core/tables/simpleRecords';
import { giveModels, tableOf } from '../../core/testModels';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { FamilyHelpModel } from './FamilyHelpModel';
import { FamilyHelpProxy } from './FamilyHelpProxy';
import { HelpTip } from './terms';

/**
 * Vitest lifts `vi.mock` above the imports, so what the mock factories use has to be lifted with
 * it.
 */
const { handlers, dots } = vi.hoisted(() => ({
  handlers: new Map<unknown, (message: unknown) => void>(),
  dots: {} as Record<string, number>,
}));
vi.mock('../../net/ClientSocket', () => ({
  ClientSocket: {
    // The proxy hands over its methods unbound; without `bind` they would lose `this` and with it
    // the model.
    listen: (schema: unknown, caller: unknown, handle: () => void) =>
      handlers.set(schema, handle.bind(caller)),
  },
}));
vi.mock('../../ui/hongdian/HongdianManager', () => ({
  HongdianManager: { instance: { changeHongDianValue: (key: string, value: number) => (dots[key] = value) } },
}));

vi.mock('../../ui/UIManager', () => ({ UIManager: { hide: vi.fn() } }));

const hear = <T extends DescMessage>(schema: T, fields: MessageInitShape<T>) =>
  handlers.get(schema)!(create(schema, fields));

test('a request for help lights the dot until it is seen, and anew when it comes again; asking is told on success', () => {
  const model = new FamilyHelpModel();
  const showTip = vi.fn();
  const boss = { checkCanEnter: () => false };
  const battleBoss = { getFieldBossVoById: () => boss };
  giveModels({ familyHelp: model, battleBoss, tips: { showTip }, user: { id: 'me' } });
  const helpSet = tableOf(TbValue, 'id', [
    { id: 'helperreward', value: '30#50' },
    { id: 'maxValue', value: '100' },
  ]);
  Object.defineProperty(model, 'helpSet', { value: helpSet });
  new FamilyHelpProxy().init();
  const request = { playerId: 'a', bossId: 'b' };
  model.familyHelpOldHongdian.a = 1;
  hear(family.SC941_GetFamilyHelpInfoSchema, { helpList: [request], helpValue: 60 });
  // With 60 of 100 earned, 40 are left: the reward of 30 fits whole, that of 50 is cut to 40. The
  // dot stays dark because the request of `a` is already marked as seen.
  expect([dots.Family_Help_Boss, model.getHelpLeftValue(0), model.getHelpLeftValue(1)]).toEqual([0, 30, 40]);
  // One message that both adds and removes the same asker: the older request goes, the new one
  // stays, and it counts as unseen again.
  const askAgain = () =>
    hear(family.SC947_UpdateFamilyHelpInfoSchema, { addInfo: request, delInfo: request });
  askAgain();
  expect(dots.Family_Help_Boss, 'of a boss to which he may not go').toBe(0);
  boss.checkCanEnter = () => true;
  askAgain();
  expect([dots.Family_Help_Boss, model.helpList.length]).toEqual([1, 1]);
  // Helping puts out the dot, though the request is still listed. The boss comes from the request
  // of `a`; `helpBossid` stays empty because the player himself asks for nothing.
  hear(family.SC947_UpdateFamilyHelpInfoSchema, { helperHelpPlayerId: 'a' });
  expect([dots.Family_Help_Boss, model.helpPlayerBossid, model.helpBossid]).toEqual([0, 'b', '']);
  // This message names nobody who is helped, which also ends the player's help.
  hear(family.SC947_UpdateFamilyHelpInfoSchema, { delInfo: request });
  expect([model.helpPlayerBossid, model.isInHelp]).toEqual(['', false]);
  hear(family.SC947_UpdateFamilyHelpInfoSchema, { addInfo: request, helperHelpPlayerId: 'a' });
  model.setFight(true, [{ id: 'c' }]);
  expect(['a', 'b', 'c'].map((id) => model.checkIsHelpMember(id))).toEqual([true, false, true]);
  for (const result of [0, 1]) hear(family.SC945_FamilyHelpRequestHelpSchema, { result });
  expect(showTip.mock.calls).toEqual([[HelpTip.ASKED]]);
  model.clearHelp();
  expect([model.isInHelp, model.helpList]).toEqual([false, []]);
});

test('who sets out to help finds no button any more that would call it off', () => {
  // Answers true only when it is given a boss, so leaving, which passes none, must not close the
  // window.
  const challengeWorldBossHandler = vi.fn((boss?: object) => !!boss);
  giveModels({
    familyHelp: new FamilyHelpModel(),
    battleBoss: { challengeWorldBossHandler, getFieldBossVoById: () => undefined },
    tabBase: { tbFieldBossData: { b: {} } },
    user: { id: 'me' },
  });
  new FamilyHelpProxy().init();
  hear(family.SC947_UpdateFamilyHelpInfoSchema, { addInfo: { playerId: 'a', bossId: 'b' } });
  const answer = (join: number) =>
    hear(family.SC946_FamilyHelpJoinOrOutHelpSchema, { result: 1, join, requestPlayerId: 'a' });
  answer(0);
  expect(UIManager.hide).not.toHaveBeenCalled();
  answer(1);
  expect(UIManager.hide).toHaveBeenCalledExactlyOnceWith(UIEnum.FamilyHelp);
});
