import { TEXT_UNRANKED, TEXT_VACANT } from '../../core/commonWords';
import { ViewTools } from '../../core/helpers/ViewTools';
import { Lang } from '../../core/Lang';
import type { Label } from '../../kit/display/Label';
import { build, image, label } from '../../kit/display/layout';
import { Node } from '../../kit/display/Node';
import { color, gap, text } from '../theme';
import { fitText } from './fitText';
import { type RewardItems, RewardRow } from './RewardRow';

/** Of the places that have medals. */
const medalColors = ['#ff9336', '#cc7acc', '#67a9db'];

export const PLACE_WIDTH = 96;

export interface RankEntry {
  /** From 1; 0 or less for somebody who is not ranked. */
  readonly place: number;
  /** Shown instead, where a line stands for several places: "4-10". */
  readonly range?: string;
  /** One for each column. They are shown as they are: a player's name needs no filter. */
  readonly texts: readonly (string | number)[];
  /** Signs of the hosting platform's membership, before the name. */
  readonly icons?: readonly string[];
}

export interface RankColumn {
  readonly title: string;
  readonly x: number;
  readonly width: number;
}

/** A line of a ranking: medal or place, the texts, and what the place wins. */
export class RankRow extends Node {
  private readonly _ground = this.addChild(build(image({ left: 0, right: 0, top: 0, bottom: 0 })));
  private readonly _medal = this.addChild(build(image({ x: PLACE_WIDTH / 2, anchorX: 0.5, centerY: 0 })));
  private readonly _place = this.addText(0, PLACE_WIDTH);
  private readonly _icons = this.addChild(new Node());
  private readonly _texts: readonly Label[];
  private readonly _rewards: RewardRow | undefined;

  constructor(columns: readonly RankColumn[], rewardColumn?: RankColumn) {
    super();
    this._texts = columns.map(({ x, width }) => this.addText(x, width));
    if (!rewardColumn) return;
    const { x, width } = rewardColumn;
    this._rewards = Object.assign(this.addChild(new RewardRow()), { x, width, centerY: 0 });
  }

  /** An entry without texts is a vacancy. */
  show({ place, range = String(place), texts, icons }: RankEntry, isOwn: boolean, rewards: RewardItems = []) {
    const medal = medalColors[place - 1];
    this._ground.skin = isOwn ? 'Common/rowLight.png' : 'Common/row.png';
    this._medal.visible = !!medal;
    if (medal) this._medal.skin = `Common/rankIcon0${place}.png`;
    this._place.text = medal ? '' : place > 0 ? range : Lang.get(TEXT_UNRANKED);
    this._icons.destroyChildren();
    ViewTools.addPlatformIcons(this._icons.pos(PLACE_WIDTH, this.height / 2), icons);
    const shown = texts.length ? texts : [Lang.get(TEXT_VACANT)];
    this._texts.forEach((one, i) => {
      fitText(one, String(shown[i] ?? ''));
      one.color = texts.length ? (medal ?? color.text) : color.faint;
    });
    this._rewards?.showItems(rewards);
  }

  private addText(x: number, width: number): Label {
    const place = { x: x + gap.tight, width: width - 2 * gap.tight, top: 0, bottom: 0 };
    return this.addChild(
      build(label({ name: 'lb_text', ...text.body, ...place, align: 'center', valign: 'middle' })),
    );
  }
}
