/*
 * Opens windows on a test stage without a server and checks which row, tab or scroll position is
 * chosen in them. Sending is mocked, so the data a page waits for is put into the models by hand
 * and then announced by the matching event. The first test makes a choice on a page, then lets the
 * connection resume and the window come back, with new answers each time, and expects the choice
 * to be unchanged. The other two check what a repeated claim sends and which boss a page selects
 * by itself. All tests share the same models and windows, so each hides its window at the end.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC1044_PersonBossInfoSchema, SC1048_YeWaiBossInfoSchema } from '#proto/copymap';
import { FamilyInfoSchema } from '#proto/family';
import { ShenBingDataSchema } from '#proto/shenbing';
import { EventEnum } from '../src/core/EventEnum';
import { Global } from '../src/core/Global';
import { MessageManager } from '../src/core/MessageManager';
import { List } from '../src/kit/display/List';
import type { Node } from '../src/kit/display/Node';
import { Tab } from '../src/kit/display/Tab';
import { testStage } from '../src/kit/testing/stage';
import { FirstChallenge, PersonalBossType, rareKind } from '../src/modules/battleBoss/terms';
import { DUAL_BLADES } from '../src/modules/dualBlades/terms';
import type { FirstTopUpUI } from '../src/modules/firstTopUp/FirstTopUpUI';
import { DayReward } from '../src/modules/firstTopUp/tables';
import { GOLD_EQUIPMENT } from '../src/modules/goldEquipment/terms';
import { ClientSocket } from '../src/net/ClientSocket';
import { UIEnum } from '../src/ui/UIEnum';
import { UIManager } from '../src/ui/UIManager';
import { UiModel } from '../src/ui/UiModel';
import { standWithoutGame } from './standWithoutGame';

await testStage();
await standWithoutGame();
vi.spyOn(ClientSocket, 'send').mockReturnValue();
const { battleBoss, battleBossProxy, daily, dualBlades, family, systemPrem, user } = Global.model;
vi.spyOn(systemPrem, 'checkSysOpen').mockReturnValue(true);
Object.assign(user.data.commonData, { familyId: '1', lv: 90 });

/**
 * Depth first, but a direct child of that name wins over deeper ones. It is undefined while the
 * node isn't there, which lets a test wait for it.
 */
const find = (root: Node, name: string): Node | undefined =>
  root.getChildByName(name) ?? root.children.map((child) => find(child, name)).find((node) => node);

const GUILD_LIST = 2;

/** What each page asks for comes only after it has opened. */
const answers = {
  // The keys are names of events and must match them exactly, as `answer` fires them.
  GET_DUALBLADES_INFO: () => (dualBlades.dualBlasdesInfo = create(ShenBingDataSchema, { level: 1, star: 1 })),
  FAMILY_LIST: () =>
    (family.familyDatas = ['7', '8', '9'].map((familyId) => create(FamilyInfoSchema, { familyId }))),
  // Three tasks with the same id, the first of the table: the list needs rows, not different ones.
  FAMILY_TASK_INFO: () => (family.taskIds = Array(3).fill(Object.keys(family.familyTask)[0])),
  FIELD_BOSS_INFO: () =>
    battleBossProxy['fieldBossInfo'](create(SC1048_YeWaiBossInfoSchema, { type: rareKind.type })),
  HUOYUEDU_INFO: () => daily.initTaskDatas([], new Map(), new Map()),
};

function answer() {
  for (const [event, bring] of Object.entries(answers)) {
    // The data must be in the model before the event, or a page that reads it on hearing the event
    // would find the old state.
    bring();
    MessageManager.event(event as keyof typeof answers);
  }
}

// In each row: words for the title, window, tab to jump to, key of the page in `allMdr`, and name
// of the list or tab whose choice is watched.
test.for([
  ['the level of the dual blades', DUAL_BLADES, 1, 'DualBladesMediator', 'list_blade'],
  ['the tab of the teams', UIEnum.FRIEND, 2, 'TeamsMediator', 'teamList'],
  ['the rare boss', UIEnum.BATTLE_BOSS, 3, 'RareBossMediator', 'boss_list'],
  ['the place in the daily list', UIEnum.DAILY, 1, 'DailyActivitityMediator', 'list_task'],
  ['the guild in the list', UIEnum.FAMILY, 1, 'FamilyFunctionMediator', 'list_1'],
  ["the guild's task", UIEnum.FAMILY, 4, 'FamilyTaskMediator', 'list_task'],
  ['the piece among those that dragons drop', UIEnum.DRAGONEQUIP, 1, 'ExchangDragonEquipMediator', 'list_1'],
  ['the tab of the attributes', UIEnum.EQUIPMENT, 1, 'EquipmentMediator', 'list_select'],
  ['the tab of the bag beside a gold body', GOLD_EQUIPMENT, 1, 'GoldEquipmentMediator', 'tab_menu'],
] as const)(
  'a new connection, and the way back from another window, keeps %s',
  async ([, window, tab, page, name]) => {
    UIManager.jumpPage(window, tab);
    const view = () => UiModel.allMdr[page]!.getView() as Node;
    await vi.waitFor(() => expect(UiModel.allMdr[page]?.isShow).toBe(true));
    const subTabs = find(view(), 'tab_fmInfo');
    // Only where the page has such a tab. It is chosen before the wait, so that a node which comes
    // with it can be found.
    if (subTabs instanceof Tab) subTabs.selectedIndex = GUILD_LIST;
    await vi.waitFor(() => expect(find(view(), name)).toBeDefined());
    answer();

    const node = find(view(), name) as List | Tab;
    // A Tab has no scroll bar, so its second entry is false and the index alone counts.
    const state = () => [node.selectedIndex, node instanceof List && node.scrollBar.value];
    const atFirst = state();
    // As a player does: some pages hear of the click.
    if (node instanceof List) node.getCell(1)!.event('click');
    node.selectedIndex = 1;
    // To the end, so that a lost scroll position shows as well as a lost index.
    if (node instanceof List) node.scrollTo(node.length);
    const chosen = state();
    // Without this a choice equal to the opening state would pass even if it were reset.
    expect(chosen).not.toEqual(atFirst);
    const comeBack = () => {
      UIManager.allModuleInstance[window]!.setAside();
      UIManager.allModuleInstance[window]!.comeBack();
    };
    // Both run on the same open window, so the second also starts from what the first has kept.
    for (const begin of [() => MessageManager.event(EventEnum.RESUMED), comeBack]) {
      begin();
      answer();
      // It must be the same node: if the page were built anew with another, this would time out.
      await vi.waitFor(() => expect(node.onStage).toBe(true));
      expect(state()).toEqual(chosen);
    }
    UIManager.hide(window);
  },
);

test("a refused claim of the first top-up's gift is made again for the same day", async () => {
  const { firstTopUp } = Global.model;
  UIManager.show(UIEnum.FIRST_CHARGE);
  await vi.waitFor(() => expect(UIManager.isShow(UIEnum.FIRST_CHARGE)).toBe(true));
  const view = UIManager.allModuleInstance[UIEnum.FIRST_CHARGE]!.getView() as InstanceType<
    typeof FirstTopUpUI
  >;
  firstTopUp.update({ cycle: 1, state: [2, 1, 0, 0, 0, 0, 0], exState: [1, 0, 0, 0, 0, 0, 0] });
  MessageManager.event(EventEnum.FIRST_TOPUP_INFO);
  view.listBtn.getCell(0)!.event('click');
  const claim = vi.spyOn(Global.model.firstTopUpProxy, 'send_850');
  // Nothing answers the first press, so the gift is still open at the second, which must ask with
  // the same arguments. Waiting for each count keeps the presses apart.
  for (let press = 1; press <= 2; press++) {
    view.receiveBtn.event('click');
    await vi.waitFor(() => expect(claim).toHaveBeenCalledTimes(press));
  }
  expect(claim.mock.calls).toEqual(Array(2).fill([1, DayReward.EXTRA]));
  UIManager.hide(UIEnum.FIRST_CHARGE);
});

test('the page of the welfare bosses opens at the first that can be fought, also the first time', async () => {
  UIManager.jumpPage(UIEnum.BATTLE_BOSS, 5);
  await vi.waitFor(() => expect(UiModel.allMdr.PersonalBossMediator?.isShow).toBe(true));
  // Places 0, 1, 2 get 0, 1, 1 fights left, so the first boss that can be fought is at index 1.
  // This needs at least two welfare bosses.
  const data = Object.values(battleBoss.personalBossDic)
    .filter(({ type }) => type === PersonalBossType.WELFARE)
    .map(({ id }, place) => ({ id, leftCount: Math.min(place, 1), firstChallenge: FirstChallenge.USED }));
  battleBossProxy['onPersonalBossInfo'](create(SC1044_PersonBossInfoSchema, { data }));
  const list = find(UiModel.allMdr.PersonalBossMediator!.getView() as Node, 'boss_list') as List;
  expect(list.selectedIndex).toBe(1);
  UIManager.hide(UIEnum.BATTLE_BOSS);
});
