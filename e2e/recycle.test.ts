/*
 * Follows the recycling of old equipment from the page's ticks to the realm's bag, and the ways to
 * the recycler and back. The tests press what a player would press, then compare the bag, the
 * money and the map in the realm with what the page promised. Where he goes after closing the
 * recycler depends on what he was doing before: hunting, standing alone or standing with a friend.
 * The last two tests fill the bag to the brim, first for recycling by hand and then for the
 * automatic one.
 */
import { expect, test } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { mainTask } from '../realm/content/tables/tasks/story';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { inventoryOf } from '../realm/server/items/Inventory';
import type { Player as InRealm } from '../realm/server/Player';
import { GameEnum } from '../src/core/GameEnum';
import type * as core from '../src/core/Global';
import { STONE } from '../src/modules/recycle/terms';
import { breakLine } from './breakLine';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const { BACKPACK } = ItemContainerTypeEnum;
const PAGE = 'EquipRecovery1Mediator';

const realm = await openRealm();

/**
 * Changes the setting only in the page's own model, where the value is a string. The `void` keeps
 * the changed object from being sent back as an answer.
 */
const restsAfter = (player: Player, seconds: number) =>
  player.ask(
    ({ user }, value) => void Object.assign(user.getGameSetVo('RestTime')!, { value }),
    String(seconds),
  );

test('a newcomer is led to the recycler, and exactly the ticked pieces go', async () => {
  const { player, inRealm } = await playAs(realm);
  const inventory = inventoryOf(inRealm);
  const pieces = () => inventory.cells(BACKPACK).flatMap(([, { id }]) => (id.startsWith('E') ? id : []));
  // Taken before anything is pressed; what is gone and what was earned are both measured against
  // this.
  const [before, money] = [pieces(), inRealm.state.bindMoney];

  await player.click('btn2');
  await player.click('box_recovery');
  await player.seeText('收甲人老钱');
  await player.shot('recycle-far');
  await player.click('img_n');

  // His four plain pieces are better than bare skin, so the filters leave them out at first.
  await player.see(`${PAGE} > lb_count`, '已选0件');
  await player.click('btn_recover');
  await player.seeText('请先勾选');
  await player.click('cb_level');
  await player.see('lb_count', '已选4件');
  await player.click('cb_bind');
  await player.see('lb_count', '已选7件');
  await player.click('html_quality', 'box_quality > list[1]');
  await player.see('lb_count', '已选5件');
  // Five were ticked and five go in the end, so one of these presses spares a piece and the other
  // adds one.
  await player.click('list_equip["布衣头盔"]', 'list_equip["碧玉项链"]');
  await player.see('list_reward', /2600/);
  await player.shot('recycle-ticked');

  // What he has spared by hand is spared also after a moment without a line.
  await breakLine({ player, inRealm });
  await player.see('list_reward', /2600/);

  // Or after a while away, by the very press that ends it.
  await restsAfter(player, 1);
  const isResting = ({ Global }: typeof core) => Global.isRest;
  await expect.poll(() => player.use('/src/core/Global.ts', isResting)).toBe(true);
  await player.click('btn_recover');
  // Back to a long time, or the page would go to rest again while the result is being read.
  await restsAfter(player, 300);
  await player.see('RecycleArtTipsMediator > list_reward', /2600/);
  // `pieces()` reads the bag afresh, so this is what the realm has really taken, whatever the page
  // claims.
  const gone = before.filter((id) => !pieces().includes(id));
  expect(gone.sort()).toEqual(['E0020001', 'E0040003', 'E0080000', 'E0090000', 'E0100000']);
  expect([inRealm.state.bindMoney - money, inventory.count(STONE)]).toEqual([2600, 9]);
  await player.seeGone('RecycleArtTipsMediator');

  await player.click('cb_recover');
  await player.seeText('是否前往开通');
  // Without the privilege the press only brings the question, and the box must not stay ticked.
  expect((await player.find('cb_recover'))?.selected).toBe(false);
});

test('who leaves his hunt for the recycler is carried there, and back to his task', async () => {
  const cave = '1003';
  const { player, inRealm } = await playAs(realm, {
    lv: 31,
    commands: [`@task ${mainTask('守灯的人')}`],
    prepare(hero) {
      hero.common.mapId = cave;
      Object.assign(hero.common.point!, { x: 36, y: 155 });
      // On a busy machine the way takes so long that he would fall on it.
      fighterOf(hero).sparedUntil = Infinity;
    },
  });
  // He strikes at whoever comes, though somebody there waits for him.
  await player.click('btn_assist');
  await player.click('btn2', 'box_recovery');
  await player.seeText('收甲人老钱');
  await player.click('img_n');
  await player.see(PAGE);
  // Being carried to the recycler is a real change of map. Without this check, the return below
  // would also pass if he had never left.
  expect(inRealm.common.mapId).not.toBe(cave);
  await player.click('EquipRecoveryModule > btn_close');
  await expect.poll(() => inRealm.common.mapId).toBe(cave);
  // It is a long way through the cave.
  await player.seeLater('Talk');
  await player.seeText('当年七人入洞');
});

/**
 * Without a guild, `guild && […]` is an empty string, and spreading that adds no command. Two who
 * get the same guild also start on the same spot, and so meet.
 */
const inTheWood = (guild = '') => ({
  lv: 31,
  commands: [`@task ${mainTask('炉火正红')}`, ...(guild && [`@guild ${guild}`])],
  prepare({ common }: InRealm) {
    common.mapId = '1002';
    Object.assign(common.point!, { x: 30, y: 40 });
  },
});

/**
 * Closes the recycler as soon as it has opened; what he does next is left for the caller to check.
 */
async function visitRecycler(player: Player) {
  await player.click('btn2', 'box_recovery');
  await player.seeText('收甲人老钱');
  await player.click('img_n', 'EquipRecoveryModule > btn_close');
}

test('who only stood there goes on with his task from the recycler, and not back', async () => {
  const { player, inRealm } = await playAs(realm, inTheWood());
  await visitRecycler(player);
  await player.seeLater('Talk');
  // He began on 1002, so this shows that the task, and not his old place, decided where he went.
  expect(inRealm.common.mapId).toBe('1001');
});

test('but who stood with a friend, or has just stepped aside from a hunt for another task, goes back to that', async () => {
  const guild = '问剑山庄';
  const { player, inRealm } = await playAs(realm, inTheWood(guild));
  const friend = await playAs(realm, inTheWood(guild));
  const { mapId } = inRealm.common;
  const seesFriend = () => player.ask(({ entityMgr }, key) => !!entityMgr.getEntity(key), friend.inRealm.id);
  // His page must know of the friend before he leaves, since it is the friend's presence that
  // should bring him back.
  await expect.poll(seesFriend).toBe(true);
  await visitRecycler(player);
  await expect.poll(() => inRealm.common.mapId).toBe(mapId);
  // From the gate he has a way to go.
  await expect.poll(seesFriend).toBe(true);

  const prey = await player.ask(({ autoPlay, scene }, targetType) => {
    const targetMap = scene.currentMapID;
    const [{ monstermodelid: targetID, pos }] = scene.monsterMap[targetMap]!;
    const [x, y] = pos.map(Number);
    const task = { isRunning: () => true };
    autoPlay.startAutoMove({ targetType, targetID, targetMap, x, y, transfer: false, task });
    autoPlay.takeOver();
    return targetID;
  }, GameEnum.AUTO_MOVE_KILL);
  await visitRecycler(player);
  // The map alone would not tell a hunt from mere standing about, so the plan must also aim at the
  // same monster again.
  await expect.poll(() => player.ask(({ autoPlay }) => autoPlay.plan.aim?.targetID)).toBe(prey);
  await expect.poll(() => inRealm.common.mapId).toBe(mapId);
});

test('who comes with a bag full of unbound pieces finds them ticked, for this once', async () => {
  const spare = 'E1010000';
  let room = 0;
  const { player, inRealm } = await playAs(realm, {
    commands: ['@privilege 1'],
    prepare(hero) {
      const inventory = inventoryOf(hero);
      // The cells still free: with 40 open and 7 taken, 33 pieces are added and the page must
      // speak of 33. `room` is declared outside because this runs while `playAs` is still at work.
      room = hero.state.packIndex - inventory.cells(BACKPACK).length;
      inventory.add({ id: spare, count: room, bind: false });
    },
  });
  // The question that a full bag asks.
  await player.click('img_y');
  await player.see(`${PAGE} > lb_count`, `已选${room}件`);
  await player.click('btn_recover');
  await expect.poll(() => inventoryOf(inRealm).count(spare)).toBe(0);
  await player.see('lb_count', '已选0件');

  // Nor does he leave with such a bag because he has ticked nothing.
  const inventory = inventoryOf(inRealm);
  // These come while the page is open, and are counted as spared instead of being ticked. Pressing
  // with nothing ticked then asks about them, and a yes takes them too.
  inventory.transaction(() => inventory.add({ id: spare, count: 9, bind: false }));
  await player.see('lb_spared', /^9件/);
  await player.click('btn_recover');
  await player.seeText('9件用不上的旧装备');
  await player.click('img_y');
  await expect.poll(() => inventory.count(spare)).toBe(0);
});

test('with the privilege, a full bag makes room by itself', async () => {
  const spare = 'E1010000';
  const { player, inRealm, command } = await playAs(realm, { commands: ['@privilege 1'] });
  const inventory = inventoryOf(inRealm);
  await player.click('btn2');
  await player.click('box_recovery', 'cb_recover');
  await expect.poll(() => player.ask((model) => model.equipRecycle.isautoRecycle)).toBe(true);

  await player.click('EquipRecoveryModule > btn_close');
  await player.seeGone(PAGE);
  // Counts the free cells at each call, so that the second filling is as exact as the first.
  const fill = () => command(`@item ${spare} ${inRealm.state.packIndex - inventory.cells(BACKPACK).length}`);
  fill();
  await expect.poll(() => inventory.count(spare)).toBe(0);

  // Nor is it held up by the page that he has left open, once he is away.
  await player.click('btn2', 'box_recovery');
  await player.see(PAGE);
  await restsAfter(player, 1);
  fill();
  await expect.poll(() => inventory.count(spare)).toBe(0);

  await player.reload();
  // The choice must outlast the page's memory, so it is read again from a freshly loaded page.
  await expect.poll(() => player.ask((model) => model.equipRecycle.isautoRecycle)).toBe(true);
});
