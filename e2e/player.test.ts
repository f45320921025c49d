import { expect, test } from 'vitest';
import { giveBuff } from '../realm/server/combat/buffs';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { strike } from '../realm/server/combat/strike';
import { kindOf } from '../realm/server/combat/testField';
import { GameEnum } from '../src/core/GameEnum';
import type { Node } from '../src/kit/display/Node';
import type * as ui from '../src/ui/UiModel';
import type { Player } from './Player';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();
const LONG = 10 * 60_000;

async function select(player: Player, id: string) {
  await expect.poll(() => player.ask(({ entityMgr }, key) => entityMgr.hasEntity(key), id)).toBe(true);
  await player.ask(({ scene }, [how, key]) => scene.setSelObj(how, key), [GameEnum.SEL_TYPE_CLICK, id] as const);
}

const selected = (player: Player) => () => player.ask(({ selection }) => selection.selectEntity?.key ?? '');

test('experience brings its text and the three notices, and the sparks bring the new power', async () => {
  const { player, inRealm, command } = await playAs(realm, { lv: 2 });
  const before = inRealm.state.power;
  // The notices pass within seconds, so the page itself notes what they have shown.
  await player.use('/src/ui/UiModel.ts', ({ UiModel }: typeof ui) => {
    const seen = new Set<string>();
    Object.assign(window, { seen });
    const look = () => {
      for (const name of ['RoleLvUpTipMediator', 'AttributeChangeMediator', 'FightChangeMediator']) {
        const note = (node: Node) => {
          if ('sheet' in node && 'value' in node) seen.add(`${name} ${node.value}`);
          node.children.forEach(note);
        };
        if (UiModel.allMdr[name]?.isShow) note(UiModel.allMdr[name].getView());
      }
      requestAnimationFrame(look);
    };
    look();
  });
  await command('@exp 400');
  await player.shot('player-notices');
  const { power } = inRealm.state;
  await player.see('fc_combatnum', String(power));
  const seen = () => player.ask(() => [...Reflect.get(window, 'seen')]);
  await expect.poll(seen).toContain('RoleLvUpTipMediator 2');
  await expect.poll(seen).toContain(`FightChangeMediator +${power - before}`);
  await expect.poll(seen).toContain('AttributeChangeMediator 16');
});

test('a selected player and a boss have their bars, which follow health and buffs', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 60 });
  const { inRealm: other } = await playAs(realm, { lv: 7, name: '上官云飞独步天涯' });
  giveBuff(fighterOf(other), 'shield', { lasts: LONG });
  await select(player, other.id);
  await player.see('PlayerBloodModule > lb_name', '上官云飞独步天涯');
  await player.see('PlayerBloodModule > lb_lv', '7级');
  await player.shot('player-bar');
  await player.click('PlayerBloodModule > buffList[0]');
  await player.see('BufferTips > lb_title', '寒冰护体');

  const hero = fighterOf(inRealm);
  const boss = hero.map.spawn(kindOf('镇洞石王'), hero.sprite.tile, 0, { sight: 0 });
  await select(player, boss.id);
  await player.seeGone('PlayerBloodModule');
  await player.click(`btn${GameEnum.ID_ARROW}`);
  await player.see('BossBloodModule > num_fc', 'x5');
  strike(hero, [boss], { skillId: '110000', amount: Math.round(boss.maxHp / 2) });
  await player.see('BossBloodModule > lb_num', `${boss.hp}/${boss.maxHp}`);
  await player.see('BossBloodModule > num_fc', 'x3');
  await player.shot('boss-bar');
  await player.click('BossBloodModule > btn_close');
  await expect.poll(selected(player)).toBe('');
  hero.map.remove(boss.sprite);
});
