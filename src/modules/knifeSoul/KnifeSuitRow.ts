/*
 * Draws one suit as a row: its name, how many souls have reached it, three raised attributes and
 * its effect. Setting `dataSource` fills the texts from the entry and colours them by whether the
 * suit is active. `SUIT_ROW` also gives the window its row height, so the dialog grows with it.
 */
import { PropertyType } from '../../core/attributes/PropertyType';
import { TEXT_ACTIVE, TEXT_INACTIVE } from '../../core/commonWords';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { Lang } from '../../core/Lang';
import { box, image, label, view } from '../../kit/display/layout';
import { color, gap, text } from '../../ui/theme';
import { type KnifeSoulSuitVo, SOULS } from './tables';

const TEXT_NAME = 3363;
const TEXT_EFFECT = 3364;

export const SUIT_ROW = { width: 400, height: 182 } as const;

/**
 * Line n of the body: the first stands at 52, the next one `gap.line` lower.
 */
const line = (n: number) => ({ ...text.body, y: 52 + n * gap.line });
const [x, valueX] = [gap.wide, 130];

const KnifeSuitItemUI = view(
  'ui.tips.KnifeSuitItemUI',
  box(SUIT_ROW, [
    image({ skin: 'Common/panel.png', ...SUIT_ROW }),
    label({ name: 'lb_name', ...text.heading, x, y: gap.edge }),
    label({ name: 'lb_num', ...text.value, right: gap.wide, y: 18 }),
    label({ name: 'lb_attack', text: '攻击提升：', ...line(0), x }),
    label({ name: 'lb_attacknum', ...line(0), x: valueX }),
    label({ name: 'lb_def', text: '防御提升：', ...line(1), x }),
    label({ name: 'lb_defnum', ...line(1), x: valueX }),
    label({ name: 'lb_hp', text: '生命提升：', ...line(2), x }),
    label({ name: 'lb_hpnum', ...line(2), x: valueX }),
    label({ name: 'lb_effect', ...line(3), x }),
  ]),
);

/**
 * What the window hands to a row; the count is worked out there by `countReaching`.
 */
export interface SuitEntry {
  readonly suit: KnifeSoulSuitVo;
  /** Souls that have reached it. */
  readonly count: number;
}

/**
 * 0.25 becomes 25; an absent value counts as 0.
 */
const percent = (fraction = 0) => NumberUtils.cut(fraction * 100);

export class KnifeSuitRow extends KnifeSuitItemUI {
  private _entry: SuitEntry | undefined;

  get dataSource(): SuitEntry | undefined {
    return this._entry;
  }
  set dataSource(entry: SuitEntry | undefined) {
    this._entry = entry;
    if (!entry) return;
    const { suit, count } = entry;
    const { lb_attack, lb_attacknum, lb_def, lb_defnum, lb_hp, lb_hpnum, lb_effect, lb_num } = this;
    // An attribute that the suit lacks is shown as 0%.
    const share = (key: string) => `${percent(suit.propertys.find((one) => one.key === key)?.value)}%`;
    // A suit needs all three souls together: 2 of 3 leave it inactive.
    const isActive = count === SOULS;
    this.lb_name.text = Lang.get(TEXT_NAME, suit.strengnum);
    lb_num.text = `${count}/${SOULS} (${Lang.get(isActive ? TEXT_ACTIVE : TEXT_INACTIVE)})`;
    lb_num.color = isActive ? color.enough : color.short;
    lb_attacknum.text = share(PropertyType.ATTACK_ZL_P);
    lb_defnum.text = share(PropertyType.DEFENSE_ZL_P);
    lb_hpnum.text = share(PropertyType.HP_ZL_P);
    lb_effect.text = Lang.get(TEXT_EFFECT, percent(suit.chance), percent(suit.bonus));
    // Captions and values turn faint together while the suit is inactive.
    for (const one of [lb_attack, lb_def, lb_hp]) one.color = isActive ? color.caption : color.faint;
    for (const one of [lb_attacknum, lb_defnum, lb_hpnum, lb_effect])
      one.color = isActive ? color.enough : color.faint;
  }
}
