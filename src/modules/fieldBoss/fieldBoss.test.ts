import { create, type DescMessage, type MessageInitShape } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import * as copymap from '#proto/copymap';
import { giveModels } from '../../core/testModels';
import { FieldBossModel } from './FieldBossModel';
import { FieldBossProxy } from './FieldBossProxy';
import { FIELD_BOSS_END, FIELD_BOSS_HELP_SUCCESS } from './terms';

const { handlers, shown } = vi.hoisted(() => ({
  handlers: new Map<unknown, (message: unknown) => void>(),
  shown: new Map<string, unknown>(),
}));
vi.mock('../../net/ClientSocket', () => ({
  ClientSocket: {
    listen: (schema: unknown, caller: unknown, handle: () => void) =>
      handlers.set(schema, handle.bind(caller)),
  },
}));
vi.mock('../../ui/UIManager', () => ({
  UIManager: { show: (name: string, params: unknown) => shown.set(name, params), isShow: () => false },
}));

const hear = <T extends DescMessage>(schema: T, fields: MessageInitShape<T>) =>
  handlers.get(schema)!(create(schema, fields));

const scene = { currentMapID: 'a', mosterresPawn: { a: { monstermodelid: 'wolf' } } };
let model: FieldBossModel;

new FieldBossProxy().init();
beforeEach(() => {
  shown.clear();
  model = new FieldBossModel();
  giveModels({
    fieldBoss: model,
    battleBoss: { getFieldBossVo: (mapId: string) => (mapId === 'a' ? { id: 'a' } : undefined) },
    familyHelp: { helpPlayerId: '', setFight() {} },
    scene,
    user: { data: { commonData: { id: 'me' } } },
  });
});

test('the first reward is marked for the owner, and an unbound piece is equipment', () => {
  hear(copymap.SC1050_YeWaiBossSettlePanelSchema, {
    showRewardList: [
      { id: '_E1', result: 1 },
      { id: 'I1', result: 3 },
    ],
  });
  expect(shown.has(FIELD_BOSS_END)).toBe(true);
  expect(model.forMatMyAwards(true)).toMatchObject([
    { affiliation: true, data: { id: 'E1', type: 2 } },
    { affiliation: false, data: { id: 'I1', type: 1, count: 3 } },
  ]);
});

test('a shield is that of the boss of this map only', () => {
  hear(copymap.SC1053_YeWaiBossBroadCastBossWuDiSchema, { isWuDi: true });
  expect([model.isShielded('wolf'), model.isShielded('his guard')]).toEqual([true, false]);
  // No server takes the shield back from a player who has left.
  scene.currentMapID = 'b';
  expect([model.isShielded('wolf'), model.isShielded(undefined)]).toEqual([false, false]);
});

test('a helper knows his side, and gets the result of a helper', () => {
  const familyHelp = {
    helpPlayerId: 'chief',
    setFight: vi.fn(),
    getHelpDataByPlayerId: () => ({ name: '掌门' }),
  };
  giveModels({ familyHelp });
  hear(copymap.SC1055_YeWaiBossShowInfoSchema, { totalDamageRank: [{ id: 'me' }] });
  const helperDamageRank = [5, 20, 7].map((damage) => ({ id: `h${damage}`, damage }));
  hear(copymap.SC1055_YeWaiBossShowInfoSchema, { helperDamageRank, inRequestHelpMap: 1 });
  expect(model.bossMyRank).toBeUndefined();
  const [inMap, helpers] = familyHelp.setFight.mock.lastCall!;
  expect([inMap, helpers.map(({ id }: { id: string }) => id)]).toEqual([true, ['h20', 'h7', 'h5']]);
  hear(copymap.SC1050_YeWaiBossSettlePanelSchema, {});
  expect([...shown]).toEqual([[FIELD_BOSS_HELP_SUCCESS, ['掌门']]]);
});
