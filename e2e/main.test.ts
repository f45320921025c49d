/*
 * Plays through the main screen of the game: its corners and joystick, its menu line, and the
 * buttons, notices and popups that tell of something new. The tests change the player by commands
 * to the realm, or put invented systems into his page, and then wait until the screen follows.
 * Where something must not appear, they first wait for a sign that the page has the news, since a
 * look taken too early would find nothing either way.
 */
import { expect, test } from 'vitest';
import { PkModeEnum } from '#proto/base';
import { GameEnum } from '../src/core/GameEnum';
import { midnightOf } from '../src/core/helpers/days';
import { NEW_MARK } from '../src/core/tables/TbMainMenu';
import { OpenType } from '../src/core/tables/TbSysOpen';
import { HOUR, MINUTE } from '../src/core/timeUnits';
import { ID_LIMITGIFT } from '../src/modules/limitGift/terms';
import { ID_PET } from '../src/modules/pet/terms';
import { ID_PRIVILEGE } from '../src/modules/privilege/terms';
import { WAITING_NOTICE } from '../src/ui/main/noticeButtons';
import { UIEnum } from '../src/ui/UIEnum';
import { inventSystems } from './harness/inventSystems';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const { POS_TYPE_TOP, ID_ARROW } = GameEnum;

const realm = await openRealm();

/** Else a busy machine might not look before they are gone. */
const letPopupsWait = (player: Player) =>
  player.ask(({ user }) => void Object.assign(user.getGameSetVo('SysOpenDelay'), { value: '0' }));

/** Reads it, and clicks beside it until its shield is down. */
async function dismiss(player: Player, popup: string, name: string) {
  // The popup must have been seen first. The poll below ends as soon as find gives undefined, and
  // it would do so at once for a popup that has not come yet.
  await player.see(`${popup} > lb_name`, name);
  await expect
    .poll(async () => {
      await player.page.mouse.click(640, 710);
      return player.find(popup);
    })
    .toBeUndefined();
}

test('the corners tell who and where the player is, and lead to the PK mode, the map and the menu', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 30, gold: 100 });
  const panel = 'MainPlayerPhoneMediator';
  await player.see(`${panel} > lb_lv`, '30级');
  await player.see('MainMapPhoneMediator > label_name', '西山镇');
  // The watch begins before the command and is awaited after it, because the flying coins are soon
  // gone.
  const coins = player.see('coin');
  // The result is not used. Waiting for it gives the page time to begin the watch for the coin
  // before the command is sent.
  await player.find(panel);
  command('@money gold 50');
  await coins;
  await player.see(`${panel} > lb_num2`, String(inRealm.state.gold));

  // A hold on the map brings the joystick, which walks the way that it is pulled.
  const { mouse } = player.page;
  const column = () => player.ask(({ entityMgr }) => entityMgr.getMainChar()!.positionComponent.tile_x);
  const start = await column();
  await mouse.move(660, 380);
  await mouse.down();
  await player.see('MainRockerPhoneMediator > btn_control');
  await mouse.move(600, 380);
  // The pull went 60 pixels to the left, so the column must fall by at least two: from 50 to 48,
  // while 49 is not yet enough.
  await expect.poll(column).toBeLessThan(start - 1);
  await mouse.up();
  await player.seeGone('MainRockerPhoneMediator > btn_control');

  await player.click('vipMarkBtn', 'box_state2');
  // This mode is refused to a player without a guild. The next one is accepted, and is checked on
  // the button as well as in the realm.
  await player.seeText('请先加入一个宗门');
  await player.shot('main-pk');
  await player.click('box_state3');
  await expect.poll(async () => (await player.find('img_pk'))?.skin).toBe('NewGameMain/PkStateBtn04.png');
  expect(inRealm.data.attackMode).toBe(PkModeEnum.NOLIMIT);
  await player.click('vipMarkBtn');
  await player.see('box_state0');
  await player.click('MainMapPhoneMediator > img_map');
  await player.seeGone('box_state0');
  await player.see(UIEnum.LITTLE_MAP);

  // A full window hides the screen, and its back button leads to the window that it replaced.
  await player.show(UIEnum.SHOP);
  await player.seeGone(UIEnum.LITTLE_MAP);
  await player.see(UIEnum.SHOP);
  await player.seeGone(panel);
  await player.click('btn_back');
  await player.click(`${UIEnum.LITTLE_MAP} > btn_close`);
  await player.see(panel);

  // The finger stays down through a teleport, and he walks on behind it.
  await mouse.move(660, 380);
  await mouse.down();
  await player.see('MainRockerPhoneMediator > btn_control');
  await mouse.move(720, 380);
  command('@teleport 1002 30 40');
  // Fits any name that does not begin with that of the old map, so it waits for the change without
  // naming the new map.
  await player.see('MainMapPhoneMediator > label_name', /^(?!西山镇)./);
  // The teleport put him on column 30. Column 32 is reached only if he walks on to the right,
  // where the finger is still pulling.
  await expect.poll(column).toBeGreaterThan(31);
  await mouse.up();
  await openMenu(player, `btn${ID_PRIVILEGE}`, 2);
  await player.see(UIEnum.PRIVILEGE);
});

test('systems open one after another; a crowded line overflows, and the arrow folds the menu', async () => {
  const { player } = await playAs(realm, { popups: true });
  const menu = { posType: POS_TYPE_TOP, modName: UIEnum.SHOP, markInfo: NEW_MARK };
  // Has to come before the systems are invented, as their popups follow at once.
  await letPopupsWait(player);
  await inventSystems(player, [
    {
      system: { id: 9001, name: '演武场', icon: 'arena', openType: OpenType.ICON },
      menu: { ...menu, sort: -1 },
    },
    { system: { id: 9002, name: '凤凰羽翼', icon: 'wing', openType: OpenType.AVATAR, act: 'shengjie' } },
    { system: { id: 9003, openType: 77 } },
  ]);
  // The popups come one at a time in the order of the list, so the first has to go before the
  // second can be read. System 9003 has no popup to dismiss and is checked by its state.
  await dismiss(player, 'SysOpenIconMediator', '演武场');
  await dismiss(player, 'SysOpenAvatarMediator', '凤凰羽翼');
  await expect.poll(() => player.ask(({ systemPrem }) => systemPrem.checkSysOpen(9003))).toBe(true);
  await player.see('btn9001 > mark');
  await player.click('btn9001', 'btn_back');
  await player.see('btn9001');
  await player.seeGone('btn9001 > mark');

  // Seven buttons for the second line are more than it holds. The last one, 9017, is missing from
  // the line and is found in the box behind btn_more2.
  const crowd = [9011, 9012, 9013, 9014, 9015, 9016, 9017];
  await inventSystems(
    player,
    crowd.map((id) => ({ system: { id, icon: 'welfare' }, menu: { ...menu, lines: 2 } })),
  );
  await player.see('btn_more2');
  await player.seeGone('btn9017');
  await player.click('btn_more2', 'MainExtendSysMediator > btn9017');
  await player.see(UIEnum.SHOP);
  await player.click('btn_back', `btn${ID_ARROW}`);
  await player.seeGone('btn_more2');
  // Folding takes away the overflow button but leaves this one in the menu.
  await player.see('MainMenuMediator > btn9001');
  await player.click(`btn${ID_ARROW}`);
  await player.see('btn_more2');
});

test('what calls a newcomer stands in sight, though he has unfolded nothing, until he has looked at it', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 32, gold: 0, guides: true });
  const noon = midnightOf(realm.game.now(), 1) + 12 * HOUR;
  // The command takes whole minutes. Rounding up lands at noon or just after it, never before:
  // 100.2 minutes become 101.
  command(`@time ${Math.ceil((noon - realm.game.now()) / MINUTE)}`);
  await player.see(`btn${ID_ARROW}`);
  expect(await player.ask(({ mainMenu }) => mainMenu.isShowMainMenu)).toBe(false);
  // He has no guild yet; and midnight has sent him what he had left.
  await player.see('btn_zhanmeng');
  await player.see('btn_friend');
  // The week's offer begins at this level.
  const offer = `MAIN_BTN${ID_LIMITGIFT}`;
  expect(await player.find(offer)).toBeUndefined();
  command('@level 33');
  await player.click(offer, 'btn_close');
  command('@teleport 1002 30 40');
  await player.seeGone(offer);
  // A bag that fills needs nobody; a full one lapses at midnight.
  command('@vip 1');
  // The page must know of the bag before its button is looked for. Otherwise the button could be
  // missing just because the news had not arrived.
  await expect.poll(() => player.ask(({ vip }) => vip.blessingBag.endTime)).toBeGreaterThan(0);
  expect(await player.find('MainBtnYuanbaofudai')).toBeUndefined();
  // Twenty more minutes fill the bag. The click then brings him 10 gold, and he began with 0.
  command('@time 20');
  await player.click('MainBtnYuanbaofudai');
  await player.seeGone('MainBtnYuanbaofudai');
  expect(inRealm.state.gold).toBe(10);
});

test('after a fight, levels bring the summoning of the pet and the large popup, each once; a reload shows neither', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 14, popups: true });
  const areOpen = () =>
    player.ask(
      ({ systemPrem }, ids: number[]) => ids.every((id) => systemPrem.checkSysOpen(id)),
      [ID_PET, GameEnum.ID_FASHION],
    );
  await letPopupsWait(player);
  // Over a fight nothing comes unless he asks for it.
  command('@teleport 1002 30 40');
  await player.see('MainMapPhoneMediator > label_name', /^(?!西山镇)./);
  // The fight must be running before the level rises, or the pet would come without the waiting
  // notice.
  await player.ask(({ autoPlay }) => autoPlay.startAutoFight());
  command('@level 15');
  await player.see(`notice${WAITING_NOTICE}`);
  await player.shot('main-waiting');
  await player.click(`notice${WAITING_NOTICE}`);
  await expect.poll(() => inRealm.data.petOut).toBe(1);
  command('@level 20');
  await player.see(`notice${WAITING_NOTICE}`);
  // The system of level 20 is held back in the same way: the notice is there, the popup is not
  // until the notice is clicked.
  expect(await player.find('SysOpenAvatarMediator')).toBeUndefined();
  await player.click(`notice${WAITING_NOTICE}`);
  await dismiss(player, 'SysOpenAvatarMediator', '时装');
  await expect.poll(areOpen).toBe(true);
  await player.reload();
  await expect.poll(areOpen).toBe(true);
  // Looked for only after both systems are open in the reloaded page, the moment at which a popup
  // would be due.
  expect(await player.find('SysOpenAvatarMediator')).toBeUndefined();

  // What an opening brings is due also to who has missed its moment, but without its window.
  command('@teleport 1001');
  command('@level 35');
  // The page is loaded anew right after the command, so it finds the system already open instead
  // of seeing it open.
  await player.reload();
  await expect.poll(() => inRealm.data.elfOut).toBe(1);
  expect(await player.find('PetInvalidModule')).toBeUndefined();
});
