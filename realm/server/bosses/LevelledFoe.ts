import { MonsterTempVo } from '../../../src/world/scene/MonsterTempVo';
import { strengthOf } from '../../content/tables/skills/strength';
import type { Fighter } from '../combat/Fighter';
import type { Hit } from '../combat/hooks';
import { Monster } from '../combat/Monster';

/** As strong as its kind is at another level, with the same share of that level's usual health. */
export function atLevel(usual: MonsterTempVo, lv: number, isBoss: boolean): MonsterTempVo {
  const strength = (level: number) => strengthOf(level, usual.res, isBoss);
  const { hp, atk, def, magicdef } = strength(lv);
  const share = Number(usual.hp) / Number(strength(usual.lv).hp);
  return Object.assign(new MonsterTempVo(), usual, {
    lv,
    hp: String(Math.round(Number(hp) * share)),
    atk,
    def,
    magicdef,
  });
}

/**
 * Whoever fights it meets one of a level of his own. Its health is that of one level for all to see, and a blow takes the share
 * of it that it would take from the striker's own.
 */
export abstract class LevelledFoe extends Monster {
  private readonly _byLevel = new Map<number, MonsterTempVo>();

  protected abstract levelFor(foe: Pick<Fighter, 'player'>): number;

  override metBy(foe: Pick<Fighter, 'player'>): MonsterTempVo {
    const level = this.levelFor(foe);
    if (level === this.template.lv) return this.template;
    let template = this._byLevel.get(level);
    if (!template) this._byLevel.set(level, (template = atLevel(this.template, level, this.isBoss)));
    return template;
  }

  override measure({ caster, amount }: Hit): number {
    return Math.max(1, (amount * Number(this.template.hp)) / Number(this.metBy(caster).hp));
  }
}
