// The ranking of damage, as the boss page and the tracker show it.
import type { FamilyBossRankData } from '#proto/family';
import { TEXT_UNRANKED } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { Label } from '../../../kit/display/Label';
import { box, build, image, label, list } from '../../../kit/display/layout';
import type { List } from '../../../kit/display/List';
import { Node } from '../../../kit/display/Node';
import { color, gap } from '../../../ui/theme';

/**
 * Ranks up to this one show a medal instead of a number, and each needs its own picture.
 */
const MEDALS = 3;

/** The captions of the own rank and damage, and the fields of `bossInfo`. */
const kinds = {
  family: { captions: [3845, 3846], own: 'myFamilyRank', all: 'allFamilyRank' },
  player: { captions: [3843, 3844], own: 'myPlayerRank', all: 'allPlayerRank' },
} as const;

/**
 * Derived from `kinds`, so a new ranking added there is accepted by `fillRanking` without a second
 * list of names.
 */
export type RankingKind = keyof typeof kinds;

interface RankingLook {
  width: number;
  height: number;
  rowHeight: number;
  fontSize: number;
}

/**
 * What a row draws, and whether the entry is the player's own or his guild's.
 */
interface RankLine extends Pick<FamilyBossRankData, 'rank' | 'name' | 'damage'> {
  isOwn: boolean;
}

/**
 * Makes a class for one look, because the list takes a class for its cells and creates them
 * itself. The sizes are thus fixed in the class, and each look needs a call of its own.
 */
function rowClass({ width, rowHeight: height, fontSize }: RankingLook) {
  const line = { fontSize, height, valign: 'middle' } as const;
  const medal = height - gap.tight;
  const layout = box({ width, height }, [
    image({ skin: 'Common/row.png', width, height, alpha: 0.7 }),
    image({ name: 'img_rankIndex', x: gap.tight, centerY: 0, width: medal, height: medal }),
    label({ name: 'lb_rankIndex', ...line, x: gap.tight, width: medal, align: 'center' }),
    label({ name: 'lb_name', ...line, x: medal + gap.item }),
    label({ name: 'lb_hurt', ...line, width: width - gap.item, align: 'right' }),
  ]);
  return class DamageRow extends Node {
    /**
     * Each row builds its own nodes from the shared layout, and gets its size before they are
     * added.
     */
    private readonly _ui = this.size(width, height).addChild(build(layout));

    set dataSource(entry: RankLine | undefined) {
      // Without an entry the row keeps what it drew last.
      if (!entry) return;
      const { img_rankIndex, lb_rankIndex, lb_name, lb_hurt } = this._ui;
      // Both flags are set each time, since a row may get another entry later. Rank 3 shows
      // `rankIcon03`, rank 4 hides the medal and shows the number.
      img_rankIndex.visible = entry.rank <= MEDALS;
      lb_rankIndex.visible = !img_rankIndex.visible;
      if (img_rankIndex.visible) img_rankIndex.skin = `Common/rankIcon0${entry.rank}.png`;
      lb_rankIndex.text = String(entry.rank);
      lb_name.text = entry.name;
      lb_hurt.text = String(entry.damage);
      lb_rankIndex.color = lb_name.color = lb_hurt.color = entry.isOwn ? color.enough : color.white;
    }
  };
}

/** The list, and below it two lines with the own rank and damage. */
export function damageRanking(look: RankingLook, x: number, y: number) {
  const { width, height, fontSize } = look;
  // Height of one line below the list, with some air around the letters.
  const step = fontSize + gap.tight + 2;
  // The two lines are measured from the bottom and the list gets the rest. In a height of 152 with
  // a step of 24 they stand at 104 and 128, and the list ends one small gap above 104.
  const [first, second] = [height - 2 * step, height - step];
  const caption = { fontSize, color: color.caption, x: gap.item } as const;
  // Right-aligned in a width that stops `gap.item` before the edge, which mirrors the indent of
  // the captions.
  const value = { fontSize, color: color.enough, width: width - gap.item, align: 'right' } as const;
  return box({ x, y, width, height }, [
    list({
      name: 'list_rank',
      cell: rowClass(look),
      width,
      height: first - gap.tight,
      repeatX: 1,
      spaceY: 2,
    }),
    label({
      name: 'lb_nobody',
      fontSize,
      color: color.faint,
      text: '暂无伤害记录',
      y: first / 2 - step,
      width,
      align: 'center',
    }),
    label({ name: 'lb_tip1', ...caption, y: first }),
    label({ name: 'lb_rank', ...value, y: first }),
    label({ name: 'lb_tip2', ...caption, y: second }),
    label({ name: 'lb_hurt', ...value, y: second }),
  ]);
}

/**
 * Only the parts that `fillRanking` touches, so the boss page and the tracker both fit although
 * their other parts differ.
 */
type RankingView = Record<'lb_tip1' | 'lb_tip2' | 'lb_rank' | 'lb_hurt' | 'lb_nobody', Label> & {
  list_rank: Pick<List, 'array'>;
};

/** It stays empty until the server has told of the boss. */
export function fillRanking(ui: RankingView, kind: RankingKind) {
  const { bossInfo } = Global.model.familyActive;
  const { captions, own, all } = kinds[kind];
  // Before the first reply, or without an own entry, both count as 0, which shows as unranked with
  // no damage.
  const { rank = 0, damage = 0 } = bossInfo?.[own] ?? {};
  // The own line is found by its rank, not by a name, so the same test works for guilds and
  // players: with an own rank of 4, the entry of rank 4 is marked.
  const lines = (bossInfo?.[all] ?? []).map((entry): RankLine => ({ ...entry, isOwn: entry.rank === rank }));
  ui.lb_tip1.text = Lang.get(captions[0]);
  ui.lb_tip2.text = Lang.get(captions[1]);
  ui.lb_rank.text = rank > 0 ? String(rank) : Lang.get(TEXT_UNRANKED);
  ui.lb_hurt.text = String(damage);
  ui.list_rank.array = lines;
  // Shows for an empty ranking and also while no reply has come, as both give no lines.
  ui.lb_nobody.visible = !lines.length;
}
