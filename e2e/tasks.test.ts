import { expect, test } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { TaskStatusEnum } from '#proto/task';
import { huntingGround } from '../realm/content/tables/tasks/branch';
import { mainLine, mainTask, story } from '../realm/content/tables/tasks/story';
import { townErrands, townHunts } from '../realm/content/tables/tasks/townErrands';
import { inventoryOf } from '../realm/server/items/Inventory';
import { did } from '../realm/server/rules/deeds';
import type * as talks from '../src/modules/talk/PassingTalkUI';
import type * as sheet from '../src/modules/talk/TalkUI';
import type * as panel from '../src/modules/task/MainTaskUI';
import type * as windows from '../src/ui/UIManager';
import type { Role } from './harness/playAs';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const { HeroEquip1 } = ItemContainerTypeEnum;

const row = (words: string) => `MainTaskPhoneMediator > list_task["${words}"]`;
/** At that task of the main line, at a tile of a map. */
const at = (title: string, mapId: string, x: number, y: number): Pick<Role, 'commands' | 'prepare'> => ({
  commands: [`@task ${mainTask(title)}`],
  // Both parts of the place have to be set, as a tile means nothing without its map. The point is
  // changed in place and must already exist: the `!` checks nothing at run time.
  prepare({ common }) {
    common.mapId = mapId;
    Object.assign(common.point!, { x, y });
  },
});

test('a newcomer who does nothing is led to the elder, and on to the next task', async () => {
  const { player, inRealm } = await playAs(realm, { actsWhenIdle: true });
  await player.see(row('初入西山'), /拜访镇长李伯/);
  await player.shot('task-panel');
  // Nobody clicks up to here: `actsWhenIdle` alone has to bring him to the next task. The first
  // row is looked for earlier, since it may be gone once he has moved on.
  await expect.poll(() => inRealm.state.taskData?.id).toBe(mainTask('有备无患'));
  // Soon he uses it.
  expect([inRealm.common.lv, inventoryOf(inRealm).count('I0300001') > 0]).toEqual([2, true]);
  await player.see(row('有备无患'));
  await player.shot('task-chapter');
  // Tasks without a talk add nothing to the list.
  const told = mainLine.flatMap(({ talk }) => talk ?? []);
  // The callback works on a window built in the page, so the texts are handed over as an argument.
  // It answers the words that do not fit, which lets a failure name them.
  const spilt = await player.use(
    '/src/modules/talk/PassingTalkUI.ts',
    ({ PassingTalkUI }: typeof talks, all) => {
      const ui = new PassingTalkUI();
      // The height is read after the text is set, as it follows from the words. A label at 20 that
      // grows to 90 ends at 110, and would spill out of a window 100 high.
      return all.filter((words) => {
        ui.lb_words.text = words;
        return ui.lb_words.y + ui.lb_words.height > ui.height;
      });
    },
    told,
  );
  // The same words must also end above `lb_int1`. Its place is counted within `box_title`, so both
  // offsets are added: a box at 300 and a label at 10 in it leave room down to 310.
  const overReward = await player.use(
    '/src/modules/talk/TalkUI.ts',
    ({ TalkUI }: typeof sheet, all) => {
      const ui = new TalkUI();
      return all.filter((words) => {
        ui.lb_ins1.text = words;
        return ui.lb_ins1.y + ui.lb_ins1.height > ui.box_title.y + ui.lb_int1.y;
      });
    },
    [...told, ...[...townErrands, ...townHunts].flatMap(({ asks, thanks }) => [asks, thanks])],
  );
  const overClue = await player.use(
    '/src/modules/task/MainTaskUI.ts',
    ({ MainTaskUI }: typeof panel, all) => {
      const { box_clue, lb_clue } = new MainTaskUI();
      return all.filter((words) => {
        lb_clue.text = words;
        return lb_clue.y + lb_clue.height > box_clue.height;
      });
    },
    mainLine.flatMap(({ find }) => find?.hint ?? []),
  );
  // Compared together, so that one failure shows the misfits of all three windows.
  expect([spilt, overReward, overClue]).toEqual([[], [], []]);
});

test('he gathers armour, and wears it at once without a prompt; who has no task for him only talks', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 4, ...at('披挂上身', '1001', 102, 164) });
  await player.click(row('披挂上身'));
  await player.see(row('掌柜的心事'));
  await expect.poll(() => inventoryOf(inRealm).at(HeroEquip1, 2)?.id).toBe('E0020000');
  // This looks once and does not wait. It means something only after the poll above, when the
  // armour is already in its slot.
  expect(await player.find('AutoUsePropModule')).toBeUndefined();
  await player.shot('task-gathered');

  // Without a task there is no button: a click beside the dialogue ends it, and lets go of the smith.
  await player.seeGone('Talk > lb_ins1');
  const selected = () => player.ask(({ selection }) => selection.selectEntity?.key ?? '');
  // Autoplay would otherwise go on with the next task while the dialogue is being tried.
  await player.ask(({ autoPlay }) => autoPlay.halt());
  await player.show('Talk', 1102);
  await player.see('Talk > lb_ins1', /好铁要经百炼/);
  const isTalking = () =>
    player.use('/src/ui/UIManager.ts', ({ UIManager }: typeof windows) => UIManager.isShow('Talk'));
  const clickBeside = async () => {
    // The poll below repeats this, so a dialogue that has closed by itself must not get another
    // click: that one would land in the scene.
    if (!(await isTalking())) return false;
    // Each time: whatever the last task still has to do lets go of him, too.
    await player.ask(({ scene }) => scene.setSelObj(0, 'Npc1102'));
    await player.page.mouse.click(640, 20);
    return isTalking();
  };
  await expect.poll(clickBeside).toBe(false);
  await expect.poll(selected).toBe('');
});

test('a task leads across maps to its monsters, and is rewarded on the spot', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 60, ...at('横冲直撞', '1001', 276, 125) });
  await player.click(row('横冲直撞'));
  // A single press on the row is all he gets. That the realm already holds the next task shows
  // that nothing had to be handed in by hand.
  await expect.poll(() => inRealm.state.taskData?.id).toBe(mainTask('北坡药香'));
  await player.see(row('北坡药香'));
  await player.shot('task-hunt');
});

test('a level task offers ways to level; a branch task is handed in from its row', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 11, commands: [`@task ${mainTask('更进一步')}`] });
  await player.click(row('更进一步'));
  await player.see('MainPhoneTaskUpLvPro > btn');
  await player.shot('task-ways');
  // Six kills are reported straight to the realm's rules, with no fight, and the page has to learn
  // from there that the branch task is done.
  for (let i = 0; i < 6; i++)
    did(inRealm, { kind: 'kill', monsterId: huntingGround('灰狼').id, mapId: '1002' });
  await player.see(row('为民除害'), /已完成/);
  await player.click(row('为民除害'));
  await player.see('TaskZxAwardMediator > lb_title', '为民除害');
  await player.shot('task-award');
  await player.seeGone(row('为民除害'));
});

test('between two chapters a press tells when the next one comes, and offers what is worth doing until then', async () => {
  const { player } = await playAs(realm, {
    lv: 95,
    // Puts him at the very last task of the story, ready to hand in, with a chapter that begins
    // now by the realm's clock. So there is no task left to follow.
    prepare(hero) {
      const id = String(story.at(-1)!.id);
      Object.assign(hero.state.taskData!, { id, status: TaskStatusEnum.SUBMIT });
      hero.keep('chapter', () => ({ begunAt: hero.game.now() }));
    },
  });
  await player.see(row('自己热的碗'), /早5点再续/);
  await player.click(row('自己热的碗'));
  // The flag `s` lets the dots run across line breaks in the message.
  await player.see('Start_alert > html_txt', /自己热的碗.*早5点再续.*得/s);
  await player.shot('task-sequel');
});
