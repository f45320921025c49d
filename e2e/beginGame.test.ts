/*
 * Registers a newcomer and follows the guide's arrows from the first screen through his first
 * tasks, up to the fourth. The client would carry on by itself, so `waitForClicks` first replaces
 * three of its methods, and the test then makes each step with a click. After a step it waits
 * until the server holds the next task, so that the following click meets the right one.
 */
import { expect, test } from 'vitest';
import { mainTask } from '../realm/content/tables/tasks/story';
import { ID_STRATEGY } from '../src/modules/strategy/terms';
import type * as talk from '../src/modules/talk/TalkModule';
import type * as tasks from '../src/modules/task/TaskProxy';
import type * as users from '../src/modules/user/UserModel';
import { seeHint } from './harness/seeHint';
import { openRealm } from './playAs';
import { Player } from './Player';

const realm = await openRealm();

const PANEL = 'MainTaskPhoneMediator';

/** The game goes on by itself at every turn; a story on a busy machine would lose that race. */
async function waitForClicks(player: Player) {
  await player.keepStill();
  // The client module is changed inside the page. The imports at the top are types alone and load
  // none of its code here.
  await player.use('/src/modules/task/TaskProxy.ts', ({ TaskProxy }: typeof tasks) => {
    TaskProxy.prototype.continueTask = () => {};
  });
  await player.use('/src/modules/talk/TalkModule.ts', ({ TalkModule: { prototype } }: typeof talk) => {
    // The brackets reach members that are not public. The original still runs with its own `this`
    // and arguments; afterwards its closing timer is stopped, so that the reward waits for the
    // click.
    const offer = prototype['offer'];
    prototype['offer'] = function (this: talk.TalkModule, ...reward) {
      offer.apply(this, reward);
      this['_closing'].stop();
    };
  });
  await player.use('/src/modules/user/UserModel.ts', ({ UserModel }: typeof users) => {
    UserModel.prototype.getGameSetVo = function (this: users.UserModel, key) {
      // Of the settings this one alone is changed, to a value of 1e9; the others are returned as
      // they are.
      return key === 'outotask' ? Object.assign(this.gameSet[key], { value: '1e9' }) : this.gameSet[key];
    };
  });
}

/** A second try needs somebody who has not begun yet. */
let tries = 0;

test('a new character follows the arrows from the begin-game screen through his first tasks', async () => {
  const player = await Player.open(realm.address);
  await player.see('btn_goRegister');
  // The changes need a loaded page, but must be in place before he enters and the first task
  // begins.
  await waitForClicks(player);
  await player.enterAsNewcomer(`apprentice${++tries}`);
  // Taken as the player who was added last.
  const inRealm = [...realm.game.players.values()].at(-1)!;
  const follow = (title: string) => player.click(`${PANEL} > list_task["${title}"]`);
  // Waits for the reward button, clicks it, and returns when the server has moved on to the task
  // named `next`.
  const takeReward = async (next: string) => {
    await expect.poll(() => player.find('Talk > btn_re')).toBeDefined();
    await player.click('Talk > btn_re');
    await expect.poll(() => inRealm.state.taskData?.id).toBe(mainTask(next));
  };

  await seeHint(player, 'BeginGame', '点击开始');
  await player.shot('first-1-begin');
  await player.click('btn_start');
  await player.seeGone('sceneMask');
  await seeHint(player, 'Talk', '点击领取奖励');
  await takeReward('有备无患');
  await seeHint(player, PANEL, '自动寻路');
  await player.shot('first-2-task');
  await follow('有备无患');
  await takeReward('炉火正红');
  await player.seeGone('GuideView');
  await player.seeLater(`btn${ID_STRATEGY}`);
  await follow('炉火正红');
  await takeReward('披挂上身');

  await seeHint(player, 'MainMenuMediator', '有疑问看攻略');
  await player.shot('first-3-menu');
  await player.click(`btn${ID_STRATEGY}`);
  await seeHint(player, 'StrategyMediator', '如何变强');
  await player.shot('first-4-topic');
  await player.click('list_topics["我要变强"]');
  // The last step ends by its time.
  await player.seeGone('GuideView');
  await player.click('Strategy > btn_close');

  await follow('披挂上身');
  // Here no reward button is clicked: following the task is enough to bring the next one.
  await expect.poll(() => inRealm.state.taskData?.id).toBe(mainTask('掌柜的心事'));
  await seeHint(player, PANEL, '跟着主线');
  await player.shot('first-5-task');
});
