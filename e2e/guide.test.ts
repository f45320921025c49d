import { expect, test } from 'vitest';
import { mainTask } from '../realm/content/tables/tasks/story';
import { inventoryOf } from '../realm/server/items/Inventory';
import { GameEnum } from '../src/core/GameEnum';
import { openRealm, playAs } from './playAs';
import { Player } from './Player';

const realm = await openRealm();

/** Walks take longer where frames are few. */
const longWay = { timeout: 120_000 };

/** The hint of an arrow in that window; some run downwards. */
const hint = (player: Player, window: string, words: string) =>
  player.see(`${window} > GuideView > lb_info`, new RegExp([...words].join('\\s*')));

test('a new character follows the arrows from the begin-game screen to his first fight', async () => {
  const player = await Player.open(realm.address);
  await player.enterAsNewcomer('apprentice');
  const [inRealm] = realm.game.players.values();
  const reach = (title: string) =>
    expect.poll(() => inRealm.state.taskData?.id, longWay).toBe(mainTask(title));
  await hint(player, 'BeginGame', '点击开始');
  await player.shot('guide-1-begin');
  await player.click('btn_start');
  await player.seeGone('sceneMask');
  await player.shot('guide-2-walk');
  await hint(player, 'Talk', '点击领取奖励');
  await player.shot('guide-3-talk');
  await player.click('Talk > btn_re');
  await hint(player, 'MainTaskPhoneMediator', '自动寻路');
  await player.shot('guide-4-task');
  await player.click('list_task["有备无患"]');
  await reach('炉火正红');
  await player.shot('guide-5');
  await reach('披挂上身');
  await hint(player, 'MainTaskPhoneMediator', '前往采集');
  await player.shot('guide-6-gather');
  await player.see('Talk');
  await player.shot('guide-7');
  await reach('掌柜的心事');
  await player.shot('guide-8');
  await hint(player, 'MainMenuMediator', '有疑问看攻略');
  await player.shot('guide-11');
  await player.click(`btn${GameEnum.ID_STRATEGY}`);
  await hint(player, 'StrategyMediator', '如何变强');
  await player.shot('guide-12');
  await player.click('list_topics["我要变强"]');
  await hint(player, 'Strategy', '点此关闭');
  await player.shot('guide-13');
  await player.click('Strategy > btn_close');
  await player.shot('guide-14');
  await reach('横冲直撞');
  await player.shot('guide-9');
  await player.see('list_task', /[123]\/4/);
  await player.shot('guide-10');
  await reach('北坡药香');
  await player.shot('guide-15');
  await reach('草木有情');
  await player.shot('guide-16');
}, 400_000);

test('a chain leads from the bag through a question to the recycler, acts for him, and sends him back', async () => {
  const SPARE = 'E0020001';
  const { player, inRealm, command } = await playAs(realm, {
    lv: 13,
    guides: true,
    commands: [`@task ${mainTask('灰狼成群')}`, `@item ${SPARE} 2`],
  });
  await player.ask(({ taskProxy }) => void (taskProxy.continueTask = () => {}));
  command(`@task ${mainTask('林下问隐')}`);
  await hint(player, 'MainBottomPhoneMediator', '整理背包');
  await player.shot('guide-bag');
  await player.click(`btn${GameEnum.ID_BAG}`);
  await hint(player, 'BagMediator', '可换铜钱');
  await player.shot('guide-bag-recycle');
  await player.click('box_recovery');
  await hint(player, 'Start_alert', '回收商人');
  await player.shot('guide-alert');
  await player.click('btn_n');
  await hint(player, 'EquipRecovery1Mediator', '回收旧装备');
  await player.shot('guide-recycle');
  await expect.poll(() => inventoryOf(inRealm).count(SPARE)).toBe(0);
  await hint(player, 'EquipRecoveryModule', '继续任务');
  await player.shot('guide-leave');
  await player.seeGone('EquipRecoveryModule');
  await expect.poll(() => player.ask(({ autoPlay }) => autoPlay.myState)).toBe(GameEnum.AUTO_MOVE);
});
