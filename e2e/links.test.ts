// Presses every button of the menus and follows every link. What tables alone can tell: `realm/server/audit/`.
import { expect, test } from 'vitest';
import type * as samples from '../gallery/windowSamples';
import { codeOf, found } from '../realm/server/audit/sources';
import { rowsOf } from '../realm/server/tables';
import { TIP_LEAVE_FIRST } from '../src/core/commonWords';
import { GameEnum } from '../src/core/GameEnum';
import type * as core from '../src/core/Global';
import { sharedTables } from '../src/core/tables/TabBaseModel';
import { propsTables } from '../src/modules/bag/tables';
import { FAMILY_NOTICE, FAMILY_WELCOME } from '../src/modules/family/terms';
import { ITEM_USE_AWARD, TREASURE_BOX_SELECT_ITEM } from '../src/modules/itemBox/terms';
import { MAGIC_BOX } from '../src/modules/magicbox/terms';
import { userTables } from '../src/modules/user/tables';
import type * as socket from '../src/net/ClientSocket';
import { UIEnum } from '../src/ui/UIEnum';
import type * as manager from '../src/ui/UIManager';
import { openRealm, playAs, veteran } from './playAs';
import type { Player } from './Player';

const { OPEN, OPEN_MDR, MOVE_HUNT, TRANSFER, IN_COPY, POS_TYPE_TOP, POS_TYPE_BOTTOM } = GameEnum;
const TIP_NOT_RUNNING = 430;
const TIP_TO_THE_RECYCLER = 814;

const links = Object.values(rowsOf(userTables.linkVos));
const items = Object.values(rowsOf(propsTables.itemVos));

/** What comes in place of the window that a row names: another window, or a tip. */
const instead: Record<string, string | number | undefined> = {
  FamilyWelcome: FAMILY_WELCOME,
  FamilyNotice: FAMILY_NOTICE,
  [`${UIEnum.NOBLE},2`]: UIEnum.FIRST_CHARGE,
  [UIEnum.EQUIPRECOVERY]: TIP_TO_THE_RECYCLER,
};

declare global {
  /** In the page: the tips since `clear`. */
  var tipsShown: number[];
}

const realm = await openRealm();

async function arrive() {
  const commands = [...veteran.commands!, '@guild 问剑阁', '@merge'];
  const playing = await playAs(realm, { ...veteran, commands });
  await playing.player.ask(({ tips }) => {
    const showTip = tips.showTip.bind(tips);
    globalThis.tipsShown = [];
    tips.showTip = (id, ...rest) => (tipsShown.push(id), showTip(id, ...rest));
  });
  return playing;
}

/** Without the mouse, which would wait for each menu to stand still. */
async function press(player: Player, path: string) {
  await player.see(path);
  await player.page.evaluate((wanted) => {
    let [node] = eyes.all(wanted);
    while (!node.hasListener('click')) node = node.parent!;
    node.event('click');
  }, path);
}

/** No window, no walk, no tip. */
const clear = ({ page }: Player) =>
  page.evaluate(async () => {
    const { Global } = await eyes.load<typeof core>('/src/core/Global.ts');
    const { hideSample } = await eyes.load<typeof samples>('/gallery/windowSamples.ts');
    const { autoPlay, entityMgr, systems } = Global.model;
    hideSample();
    autoPlay.stopAll();
    systems.findPathSystem.stopEntityMove(entityMgr.getMainChar());
    tipsShown.length = 0;
  });

/** As its callers do: with an item that names it, or with what the window's sample is shown with. */
async function follow(player: Player, id: number, itemId?: string) {
  await clear(player);
  await player.page.evaluate(
    async ([linkId, item]) => {
      const { Global } = await eyes.load<typeof core>('/src/core/Global.ts');
      const { loadWindowSamples } = await eyes.load<typeof samples>('/gallery/windowSamples.ts');
      const { assist, user } = Global.model;
      const { magicPars, otherParams } = user.linkVos[linkId];
      const isBare = magicPars.length === 1 && !otherParams.length;
      const sampled = isBare ? (await loadWindowSamples())[magicPars[0]]?.params?.() : undefined;
      const extra = item ?? sampled;
      assist.toLink(linkId, true, extra === undefined ? [] : [extra]);
    },
    [id, itemId] as const,
  );
}

/** Waits for a tip, or for a window with something to read, at its page if it has tabs. */
async function seeOutcome(player: Player, wanted: string | number, page?: string) {
  if (typeof wanted === 'number')
    return expect.poll(() => player.page.evaluate(() => tipsShown)).toContain(wanted);
  await player.see(wanted, /\S/);
  if (!page || !rowsOf(sharedTables.tbSysRelevancyData)[wanted]) return;
  const shown = await player.use(
    '/src/ui/UIManager.ts',
    ({ UIManager }: typeof manager, name: string) => UIManager.allModuleInstance[name]?.['_curPage'],
    wanted,
  );
  expect(shown, `page of ${wanted}`).toBe(Number(page));
}

test('a veteran is led somewhere by every button of the menus and every link', async () => {
  const { player, inRealm, command } = await arrive();

  await player.settle();

  // Nothing that the realm sends by itself comes before its listener. What only a spare request asks for has a spare one.
  const awaited = found(codeOf('src', { onlyUsed: true }), /\bSC(\d+)_\w+Schema\b/g);
  const heard = await player.use('/src/net/ClientSocket.ts', ({ ClientSocket }: typeof socket) => [
    ...ClientSocket.websocket['handlers'].keys(),
  ]);
  expect(
    found(codeOf('realm/server'), /\bSC(\d+)_\w+Schema\b/g).filter(
      (id) => awaited.includes(id) && !heard.includes(Number(id)),
    ),
  ).toEqual([]);

  for (const { id, modName, posType, lines } of Object.values(rowsOf(sharedTables.tbMainMenuData))) {
    await clear(player);
    const shows = await player.ask(({ systemPrem }, one: number) => systemPrem.checkIsShowBtn(one), id);
    // The blessing bag answers its clicks by itself, and has no window.
    if (!modName || !shows || modName === 'Yuanbaofudai') continue;
    const isFolding = posType === POS_TYPE_TOP || posType === POS_TYPE_BOTTOM;
    const button = isFolding ? `btn${id}` : posType ? `MAIN_BTN${id}` : 'btn_rank';
    if (isFolding && !(await player.find(button)))
      await press(player, posType === POS_TYPE_TOP ? `btn_more${lines}` : 'btn_qiehuan');
    await press(player, button);
    await seeOutcome(player, modName);
  }

  const opening = links.filter(({ magicFace }) => magicFace === OPEN || magicFace === OPEN_MDR);
  for (const { id, magicPars, openType } of opening) {
    const [window, page] = magicPars;
    // The server's answer opens that one, over the bag.
    if (window === ITEM_USE_AWARD) continue;
    const item = items.find(({ openLink, way }) => [openLink[0], ...way].includes(String(id)));
    if (window === TREASURE_BOX_SELECT_ITEM || window === MAGIC_BOX) {
      // They open the stack that the player has chosen.
      command(`@item ${item!.id}`);
      await expect
        .poll(() => player.ask(({ props }, box: string) => props.getPropCount(box), item!.id))
        .toBe(1);
      await clear(player);
      await player.ask(
        ({ props, propsProxy }, box: string) => propsProxy.commonUseItem(props.getItemByID(box)!),
        item!.id,
      );
    } else await follow(player, id, item?.id);
    const isClosed =
      openType === 'checkActivity' &&
      !(await player.ask(({ user }, one: number) => user.linkVos[one].checkOpen(), id));
    await seeOutcome(
      player,
      isClosed ? TIP_NOT_RUNNING : (instead[magicPars.join()] ?? instead[window] ?? window),
      page,
    );
  }

  const isWalking = () =>
    player.ask(({ entityMgr }) => !!entityMgr.getMainChar()?.moveComponent?.movePathArr.length);
  const transfers = links.filter(({ magicFace }) => magicFace === TRANSFER);
  const dungeons = links.filter(({ magicFace }) => magicFace === IN_COPY);
  const walks = links.filter((link) => ![...opening, ...transfers, ...dungeons].includes(link));
  for (const { id } of walks) {
    await follow(player, id);
    await expect.poll(isWalking, { message: `link ${id}` }).toBe(true);
  }

  // He is carried there, or walks the last steps, or is asked or told something first.
  const place = () => JSON.stringify([inRealm.common.mapId, inRealm.common.point]);
  const isSpokenTo = () =>
    player.use(
      '/src/ui/UIManager.ts',
      ({ UIManager }: typeof manager) =>
        tipsShown.length > 0 || Object.values(UIManager.allModuleInstance).some((window) => window?.isShow),
    );
  for (const { id } of transfers) {
    const before = place();
    await follow(player, id);
    await expect.poll(async () => place() !== before || isSpokenTo(), { message: `link ${id}` }).toBe(true);
  }

  // No link leads out of a dungeon, and each kind says so. Who is to hunt does so there.
  const kinds = new Map([...walks, ...transfers].map((link) => [link.magicFace, link]));
  kinds.delete(MOVE_HUNT);
  for (const { id, magicPars } of dungeons) {
    await follow(player, id);
    await expect.poll(() => player.ask(({ scene }) => scene.currentMapID)).toBe(magicPars[0]);
    await player.seeWorld();
  }
  for (const { id } of kinds.values()) {
    await follow(player, id);
    await seeOutcome(player, TIP_LEAVE_FIRST);
  }
});
