/*
 * Plays one long story on a realm held by this process: a hero activates and raises a mount, rides
 * it, and then puts on clothes, a weapon, a title and a saved look. Clicks go through the hero's
 * page, while some changes are made directly in the realm's state. A second player joins halfway,
 * and what that client knows of the hero shows whether the changes travelled. The steps build on
 * each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import { stableOf } from '../realm/server/game/horse/stable';
import { inventoryOf } from '../realm/server/items/Inventory';
import { items, trade } from '../realm/server/rules/trade';
import { EquipPosEnum } from '../src/core/EquipPosEnum';
import { UIEnum } from '../src/ui/UIEnum';
import type * as ui from '../src/ui/UiModel';
import { openFromBar } from './openFromBar';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();

const [FODDER, WHITE_REINS, RED_REINS, SOUL] = ['I2312000', 'I2312001', 'I2312003', 'I2312011'];
const [BROCADE, SWORD, NEWCOMER, KNIGHT] = ['E2313001', 'E2313011', 'E2313021', 'E2313022'];
const STAFF = 'E1010000';

/**
 * Reads the mount from the watcher's own client. While that client doesn't know the entity, the
 * result is NaN, which equals neither 0 nor a mount's number, so a poll for "not riding" can't
 * pass merely because the hero is absent.
 */
const mountOf = (watcher: Player, id: string) =>
  watcher.ask(({ entityMgr }, key) => Number(entityMgr.getEntity(key)?.renderComponent.char.mountid), id);

/**
 * The id and type are handed over as an argument because the callback runs against the client's
 * objects. An unknown entity gives undefined, and the poll tries again.
 */
const propertyOn = (watcher: Player, id: string, type: PropertyType) =>
  watcher.ask(({ entityMgr }, of) => entityMgr.getEntity(of.id)?.dataInfo?.base[of.type], { id, type });

/**
 * Works whether the buttons are folded away or not: btn_extend is awaited first, so that the
 * search for btn_ride happens on a finished stage, and it is pressed only if btn_ride isn't there
 * yet.
 */
async function pressRide(player: Player) {
  await player.see('btn_extend');
  if (!(await player.find('btn_ride'))) await player.click('btn_extend');
  await player.click('btn_ride');
}

test('mounts are activated, promoted and ridden, appearances chosen, and another player sees it all', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 150,
    prepare(hero) {
      // The empty second argument means that nothing is taken in exchange; the hero simply
      // receives the items before the story starts.
      trade(hero, [], [items(FODDER, 500), items(WHITE_REINS), items(RED_REINS), items(SOUL)]);
      trade(hero, [], [items(BROCADE, 2), items(SWORD), items(NEWCOMER)]);
    },
  });
  const { id, game } = inRealm;

  // Without a mount, the ride button leads to the window.
  await pressRide(player);
  await player.see('horseList[0] > jh');
  await player.shot('mounts-locked');
  await player.click('HorseMediator > cost > jihuoBtn');
  await player.see(UIEnum.GET_AVATAR);
  await player.shot('mounts-showcase');
  await player.seeGone(UIEnum.GET_AVATAR);

  // The list is sorted anew, and the selection stays with its mount.
  await player.see('horseList[1] > selectBox');
  // The mount's progress is set straight in the realm, inside a turn, which spares the story many
  // single promotions. The next click on the page then has to show a price ending in /80.
  game.turn.run(() => (stableOf(inRealm).mounts[1] = { rowId: 105, progress: 60 }));
  await player.click('promotion > tiShengBtn');
  await player.see('box_blood', /\/80/);
  await player.shot('mounts-page');
  await player.click('autoTiShengBtn');
  await player.see('jieNum', '2');
  // The caption is awaited before moving on, so the automatic promotion has come to rest when the
  // next window opens.
  await player.see('autoTiShengBtn', '自动提升');

  await player.click('horseSuitBtn', 'HorseSuit > qiuSp[0]');
  // The gains pass too quickly to be waited for on the stage.
  const floated = () =>
    player.use(
      '/src/ui/UiModel.ts',
      ({ UiModel }: typeof ui) => !!UiModel.allMdr.HorseAttrFlutter?.getView(),
    );
  // Polls the client's registry of windows for a view instead of looking for it on the stage.
  await expect.poll(floated).toBe(true);
  await player.shot('mounts-suit');
  await player.click('HorseSuit > btn_close', 'horseList[0]');
  await player.shot('mounts-red');

  await player.click('Horse > box_tabs[1]');
  await player.click('HorseSkinMediator > jihuoBtn');
  await player.see('yiJiHuo');
  await player.click('HorseSkinMediator > useBtn');
  await player.see('horseList[0] > zb');
  await player.shot('mounts-skin');
  await player.click('Horse > btn_close');

  const { player: watcher } = await playAs(realm, { lv: 60 });
  // The watcher joined after the mount was chosen, so this checks what a newcomer is told; the two
  // presses that follow check the updates: 0 after getting off, 60011 again after getting on.
  await expect.poll(() => mountOf(watcher, id)).toBe(60_011);
  await pressRide(player);
  await expect.poll(() => mountOf(watcher, id)).toBe(0);
  await pressRide(player);
  await expect.poll(() => mountOf(watcher, id)).toBe(60_011);

  await openFromBar(player, 'btn1');
  await player.see('FashionMediator > lb_name', '锦绣华裳');
  await player.click('btn_active', 'btn_promote');
  await player.see('lb_consume', '锦绣华裳 0/1');
  await player.shot('fashion-clothes');
  await player.click('Fashion > box_tabs[1]', 'FashionWeaponMediator > btn_active');
  await player.see('btn_change_guise');
  await player.shot('fashion-weapon');
  await player.click('Fashion > box_tabs[2]', 'FashionTitleMediator > btn_active');
  await player.see('btn_wear');
  // The page stays with the title that he wears, though another could be activated now.
  game.turn.run(() => trade(inRealm, [], [items(KNIGHT)]));
  await player.click('btn_wear');
  await player.see('btn_take_off');
  // The pattern accepts 23:50 to 23:59, so a title of three days may have been running for up to
  // ten minutes here.
  await player.see('lb_time', /2天 23:5/);
  await player.shot('fashion-title');
  await expect.poll(() => propertyOn(watcher, id, PropertyType.titleId)).toBe(23_131);

  await player.click('Fashion > box_tabs[0]', 'btn_change_guise');
  await player.see('list_guise[0] > img_look');
  await player.shot('fashion-guise');
  await player.click('btn_save');
  await player.see('list_guise[0] > img_state');
  await expect.poll(() => propertyOn(watcher, id, PropertyType.avatorBodyId)).toBeGreaterThan(100);

  // A weapon that is put on meanwhile joins the looks.
  await player.click('btn_weapon');
  // The staff is put on from the realm's side while the page of looks stays open, so the list has
  // to grow by itself.
  game.turn.run(() => inventoryOf(inRealm).wear(ItemContainerTypeEnum.HeroEquip1, EquipPosEnum.WUQI, STAFF));
  await player.see('list_guise[1]');

  // An unsaved look is asked about.
  await player.click('list_guise[0]', 'btn_back');
  await player.seeText('尚未保存');
  await player.click(`${UIEnum.ALERT} > btn_y`);
  await player.seeGone('ChangeGuise');
  await expect.poll(() => propertyOn(watcher, id, PropertyType.avatorWeaponId)).toBe(21);
});
