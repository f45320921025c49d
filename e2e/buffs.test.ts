import { expect, test } from 'vitest';
import { giveBuff, takeBuff } from '../realm/server/combat/buffs';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { kindOf } from '../realm/server/combat/testField';
import { BuffType } from '../src/core/BuffType';
import { UIEnum } from '../src/ui/UIEnum';
import { ComponentConst } from '../src/world/entity/ComponentConst';
import type * as map from '../src/world/map/MapModel';
import type { Player } from './Player';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const LONG = 10 * 60_000;

/** The ids of the buffs that a client shows on somebody. */
const buffsOn = (player: Player, id: string) => () =>
  player.ask(
    ({ entityMgr }, [key, slot]) =>
      entityMgr
        .getEntity(key)
        ?.getComponent(slot)
        ?.buffs.map((buff) => buff.id),
    [id, ComponentConst.BUFF] as const,
  );

test('the buff window lists bonuses and buffs, counts down, and follows the server', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 32, commands: ['@vip 2'] });
  const hero = fighterOf(inRealm);
  giveBuff(hero, 'shield', { lasts: LONG });
  await player.click('buffMarkBtn');
  await player.seeText('VIP2加成');
  await player.see('BuffWorldLvItem > html', /高出你8级.*15\.00%/s);
  await player.see('BuffPanel["寒冰护体"] > sTxt', /^09:\d\d$/);
  const first = await player.find('BuffPanel["寒冰护体"] > sTxt');
  await expect
    .poll(() => player.find('BuffPanel["寒冰护体"] > sTxt'))
    .not.toMatchObject({ text: first!.text });

  giveBuff(hero, 'warCry', { lasts: LONG, count: 2 });
  await player.see('BuffPanel["战神怒吼"] > cengTxt', '层数：2');
  await command('@buff pet_add_damage');
  await command('@buff taiji');
  await player.seeText('宠物助战');
  await player.shot('buff-window');
  takeBuff(hero, 'warCry');
  await player.seeGone('BuffPanel["战神怒吼"]');

  await player.reload();
  await expect.poll(buffsOn(player, hero.id)).toContain('shield');
  await player.ask(async ({ entityMgr, tips }, slot) => {
    await tips.showBufferTips(entityMgr.getMainChar()!.getComponent(slot)!.getBuffByResId('shield')!);
  }, ComponentConst.BUFF);
  await player.see('BufferTips > lb_title', '寒冰护体');
  await player.shot('buff-tip');
});

test('a stun stops walking and casting until it ends; a poison is seen by others; a boss tells its traits', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 50 });
  const { player: onlooker } = await playAs(realm);
  const hero = fighterOf(inRealm);
  const isFree = () =>
    player.ask(({ entityMgr, buffSystem }) => {
      const own = entityMgr.getMainChar()!;
      return [buffSystem.checkBuffMove(own), buffSystem.checkBuffCanUseSkill(own)];
    });
  await expect.poll(() => onlooker.ask(({ entityMgr }, id) => entityMgr.hasEntity(id), hero.id)).toBe(true);

  giveBuff(hero, 'stun', { lasts: LONG });
  // A boar's poison does not kill him, however slow the machine.
  const boar = hero.map.spawn(kindOf('野猪'), hero.sprite.tile, 0, { sight: 0 });
  giveBuff(hero, 'poison', { lasts: LONG, caster: boar });
  await expect.poll(buffsOn(onlooker, hero.id)).toEqual(['stun', 'poison']);
  await expect.poll(isFree).toEqual([false, false]);
  await expect
    .poll(() => player.ask(({ entityMgr }) => entityMgr.getMainChar()!.dataInfo!.curHp))
    .toBeLessThan(hero.maxHp);
  await player.shot('buff-stun');
  for (const id of ['stun', 'poison']) giveBuff(hero, id, { lasts: 300 });
  await expect.poll(buffsOn(onlooker, hero.id)).toEqual([]);
  await expect.poll(isFree).toEqual([true, true]);

  const { x, y } = hero.sprite.tile;
  const boss = hero.map.spawn(kindOf('黑风寨主'), { x: x + 8, y }, 0, { sight: 0 });
  await expect
    .poll(() =>
      player.ask(
        ({ entityMgr, selection }, id) => !!(selection.selectEntity = entityMgr.getEntity(id)),
        boss.id,
      ),
    )
    .toBe(true);
  await player.show(UIEnum.BUFF, BuffType.MAIN_TYPE.MONSTER);
  await player.seeText('首领霸体');
  await player.shot('buff-boss');
  hero.map.remove(boss);
});

test("the exorcist's sword flies and returns, and his trap blocks the way while it lies", async () => {
  const { player, inRealm, command } = await playAs(realm, {
    lv: 30,
    prepare: (character) => void (character.data.vocation = 3),
  });
  await command('@skills');
  const hero = fighterOf(inRealm);
  const { x, y } = hero.sprite.tile;
  const boar = hero.map.spawn(kindOf('野猪'), { x, y: y - 7 }, 0, { sight: 0 });
  boar.hp = boar.maxHp = 1e6;
  giveBuff(boar, 'stun', { lasts: LONG });
  // It comes into sight with its buff.
  await expect.poll(buffsOn(player, boar.id)).toEqual(['stun']);
  const cast = (skillId: string) =>
    player.ask(
      ({ entityMgr, selection }, [skill, id, slot]) => {
        selection.selectEntity = entityMgr.getEntity(id);
        entityMgr.getMainChar()!.getComponent(slot, true).useSkill(skill);
      },
      [skillId, boar.id, ComponentConst.SKILL] as const,
    );
  const castUntil = <T>(skillId: string, look: () => Promise<T>) =>
    expect.poll(() => cast(skillId).then(look));

  const shot = () => player.ask(({ entityMgr }) => entityMgr.getMainChar()!.dataInfo!.bulletId);
  await castUntil('130000', shot).toBeGreaterThan(0);
  await player.shot('bullet-sword');

  const blocks = () =>
    player.use(
      '/src/world/map/MapModel.ts',
      ({ MapModel }: typeof map) => MapModel.instance.mesh!.constraintShapes.length,
    );
  const open = await blocks();
  await castUntil('130400', blocks).toBe(open + 1);
  await player.shot('trap-taiji');
  await expect.poll(blocks).toBe(open);
});
