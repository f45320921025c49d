/*
 * Plays what people and places in the field offer: treasure maps, healing, an exchange, holy
 * fires, the bubble map, the post, and god power. Two of the tests go through visit, which sends
 * the player to an NPC by link, and isOn, which waits for him to stand on a map; clear wins a
 * chamber by felling its waves from the realm's side. Each test brings in a player of its own with
 * the goods its steps use up, and the amounts checked follow from those.
 */
import { expect, test } from 'vitest';
import { PropertyType } from '#proto/property';
import { BUBBLE_MAP, chambers, fieldLinks, FIRE_GROUND, FIRE_SEED, people } from '../realm/content/fieldPlay';
import { maps } from '../realm/content/maps';
import { propertyOf } from '../realm/server/amounts';
import { runOf } from '../realm/server/copies/CopyRun';
import { fellWave } from '../realm/server/copies/testRuns';
import { inventoryOf } from '../realm/server/items/Inventory';
import { seedDraws } from '../realm/server/rules/draws';
import { runningSection } from '../realm/server/rules/schedules';
import { sceneOf } from '../realm/server/scene/Scene';
import { ActivityIds } from '../src/core/ActivityIds';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

/**
 * Taken from what playAs returns, so the helpers below accept a whole played character and pick
 * out the side they need, client or realm.
 */
type Played = Awaited<ReturnType<typeof playAs>>;

/** As a list of ways does: to the NPC, who opens his window. */
const visit = ({ player }: Played, link: number) => player.ask((model, id) => model.assist.toLink(id), link);

async function isOn({ player }: Played, mapId: string) {
  // While a window hides the main scene the call yields false, which equals no map id. The wait
  // therefore ends when the map is both current and showing.
  await expect.poll(() => player.ask(({ scene }) => !scene.isHideMainByUI && scene.currentMapID)).toBe(mapId);
}

async function clear({ inRealm }: Played) {
  await expect
    .poll(() => {
      // Every round of the poll fells what stands and then asks for the outcome, so a run of
      // several waves takes several rounds. Before a run exists the outcome is undefined and the
      // poll carries on.
      fellWave(inRealm);
      return runOf(inRealm)?.outcome;
    })
    .toBe('won');
}

test('the free treasure map is unrolled and dug up; the supreme one leads into a chamber', async () => {
  const played = await playAs(realm, { lv: 40, commands: ['@item I0600003 1'] });
  const { player, inRealm } = played;
  // Fixed draws come first, before anything is dug up: the checks further down name the chamber
  // and its 6 monsters, and those depend on the draw.
  seedDraws(inRealm.game, 1);
  await visit(played, fieldLinks.treasure);
  await player.see('lb_free', '今日赠送1张藏宝图');
  await player.shot('treasure-npc');
  await player.click('btn_1');
  await player.see('TreasureMapUse > btn_go');
  await player.shot('treasure-scroll');
  await player.click('TreasureMapUse > btn_go');
  await player.see('DigTreasureMediator');
  await player.shot('treasure-compass');
  await player.see('DigTreasureBarMediator');
  await player.shot('treasure-digging');
  await player.seeLater('htm_award', '通过藏宝图挖宝获得以下物品');
  await player.shot('treasure-found');

  await player.click('AwardBaseMediator > btn_close', 'Start_alert > btn_y', 'TreasureMapUse > btn_go');
  await player.seeLater('MainTrackMediator > lb_remind_monster', '6');
  expect(inRealm.common.mapId).toBe(chambers[0].mapId);
  await player.shot('treasure-chamber');
  await clear(played);
  await player.click('AwardBaseMediator > btn_close');
  await isOn(played, maps[0].id);
  // Two maps were used up, the free one and the supreme one, but this counter stands at 1.
  expect(inRealm.state.cangBaoTuUseCount).toBe(1);
});

test('the people of the square: healing, an exchange, the holy fires, the bubble map and the post', async () => {
  const played = await playAs(realm, {
    lv: 50,
    bindMoney: 500,
    commands: ['@item I0200002 2', `@item ${FIRE_SEED} 99`],
  });
  const { player, inRealm, command } = played;

  await visit(played, people.healer);
  await player.see('btn_restore');
  // Leaves him one point of life so there is something to heal. The poll after it waits until his
  // client has learned of the wound; a click before that would meet a client that still thinks him
  // whole.
  sceneOf(inRealm).change(inRealm, { [PropertyType.nowHp]: 1 });
  await player.shot('npc-healer');
  await expect
    .poll(() => player.ask(({ user }, hp) => user.data.base[hp], PropertyType.nowHp))
    .toBeLessThan(propertyOf(inRealm, PropertyType.maxHp));
  await player.click('btn_restore');
  // He came with 500 and healing takes it all.
  await expect.poll(() => inRealm.state.bindMoney).toBe(0);

  await visit(played, people.trader);
  await player.see('lb_left', '今日剩余兑换次数：5');
  await player.click('list_mapBtn[0]');
  await player.see('lb_left', '今日剩余兑换次数：4');
  await player.shot('npc-exchange');
  // He brought 99, so the 100th is what the exchange gave. The label falling from 5 to 4 shows
  // that it was counted.
  expect(inventoryOf(inRealm).count(FIRE_SEED)).toBe(100);
  await player.click('NpcEnterMediator > btn_close');

  await visit(played, people.fireKeeper);
  const lit = () => player.ask(({ npcEnter }) => npcEnter.fireBossFireCount);
  await player.click('btn_fire');
  await expect.poll(lit).toBe(1);
  await player.shot('npc-fires');
  // Each round clicks unless three fires burn. At 3 the left side is already true, so no further
  // click follows and the poll ends; otherwise the click's result is not true and another round
  // comes.
  await expect.poll(async () => (await lit()) === 3 || player.click('btn_fire')).toBe(true);
  await player.click('btn_combat');
  await isOn(played, FIRE_GROUND.mapId);
  await player.shot('npc-fire-ground');
  await player.click('quit', 'Start_alert > btn_y');
  await isOn(played, maps[0].id);

  // Moves the clock on ten minutes at a time until the activity runs. This relies on the schedule
  // holding such a section, and on one long enough that a step of ten minutes cannot jump over it.
  while (!runningSection(inRealm.game, ActivityIds.BUBBLE_POINT)) await command('@time 10');
  await visit(played, people.bubbleHost);
  await player.see('LimitActEnterMediator > btn_go');
  await player.shot('npc-activity');
  await player.click('LimitActEnterMediator > btn_go');
  await isOn(played, BUBBLE_MAP);
  await player.seeLater('"威望值 +2"');

  await visit(played, people.courier);
  await player.click('list_mapBtn[0]');
  await isOn(played, maps[1].id);
});

test('god power is raised until the prestige is short', async () => {
  // The prestige is a threshold and is not spent: it still reads 1500 after the first promotion.
  // 1500 covers the needs of 300 and then 1200, and the third attempt ends in a message instead.
  const { player } = await playAs(realm, { lv: 70, commands: ['@prestige 1500'] });
  await openMenu(player, 'btn24108');
  await player.see('lb_num', '1500/300');
  await player.click('btn_promote');
  await player.see('lb_num', '1500/1200');
  await player.click('btn_promote');
  await player.see('lb_buff', '伤害提高 4%');
  await player.see('lb_time', /扣除1%/);
  await expect.poll(() => player.read('box_podium')).not.toContain('虚位以待');
  await player.shot('god-power');
  await player.click('lb_wei');
  await player.see('GodPowerTipMediator > list[0] > lb_need', '300');
  await player.shot('god-power-titles');
  await player.click('GodPowerTipMediator > btn_close', 'btn_promote');
  await player.seeText('神威令');
});
