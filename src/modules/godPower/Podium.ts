/*
 * Builds three slots on a stage and fills them from the god power ranking. A refill takes the
 * entries at once and asks for each player's record; whoever receives a record hands it to dress,
 * which finds the slot by the player's id. The order of the entries is the order of the slots, so
 * the two lists are matched by index throughout.
 */
import type { PlayerInfo } from '#proto/player';
import type { RankInfo } from '#proto/rank';
import { TEXT_VACANT } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, build, image, label } from '../../kit/display/layout';
import type { Node } from '../../kit/display/Node';
import { fontSize, text } from '../../ui/theme';
import { figureBox } from '../../ui/widgets/FigureBox';
import { titleSize } from './GodPowerUI';

const WIDTH = 200;

/** The first stands in the middle, and highest. */
const places = [
  { badge: 'One', x: 195, y: 40 },
  { badge: 'Two', x: 26, y: 140 },
  { badge: 'Three', x: 364, y: 140 },
];

/**
 * The badge is anchored at its middle, so x is half of WIDTH, and the band at 363 is drawn before
 * the name at 366 to lie behind it.
 */
const makeSlot = ({ badge, x, y }: (typeof places)[number]) =>
  build(
    box({ x, y, width: WIDTH, height: 400 }, [
      figureBox({ name: 'figure', y: 50, width: WIDTH, height: 280 }),
      image({ name: 'img_title', centerX: 0, ...titleSize }),
      image({ skin: `GodPower/${badge}.png`, x: WIDTH / 2, y: 338, anchorX: 0.5, anchorY: 0.5 }),
      // The roofs of the picture have lit windows.
      image({ skin: 'Common/band.png', y: 363, width: WIDTH, height: 32 }),
      label({
        name: 'lb_name',
        ...text.overlay,
        fontSize: fontSize.body,
        y: 366,
        width: WIDTH,
        align: 'center',
      }),
    ]),
  );

/** The best three of the ranking. Each is dressed when his record arrives. */
export class Podium {
  private readonly _slots: ReturnType<typeof makeSlot>[];
  private _entries: readonly RankInfo[] = [];

  constructor(stage: Node) {
    this._slots = places.map((place) => stage.addChild(makeSlot(place)));
  }

  clear() {
    // With no entries left, a record that arrives late finds no place and is dropped by dress.
    this._entries = [];
    for (const { figure, img_title, lb_name } of this._slots) {
      figure.clear();
      img_title.skin = lb_name.text = '';
    }
  }

  /**
   * Names are written just into the vacant slots, so figures and titles of an earlier ranking stay
   * until clear or dress replaces them.
   */
  refill() {
    this._entries = Global.model.rank.getshenwei();
    // With one entry, slice(1) leaves the second and third slots to be marked vacant.
    for (const { lb_name } of this._slots.slice(this._entries.length)) lb_name.text = Lang.get(TEXT_VACANT);
    for (const { id } of this._entries) Global.model.viewPlayerProxy.viewPlayerInfo(id);
  }

  dress(player: PlayerInfo) {
    const place = this._entries.findIndex(({ id }) => id === player.id);
    // Records of players outside the podium may come this way too.
    if (place < 0) return;
    const { figure, img_title, lb_name } = this._slots[place];
    lb_name.text = player.viewName;
    // The title follows the counter of the ranking entry, not a level in the player's record.
    img_title.skin = Global.model.godPower.getTitleByLv(this._entries[place].counter);
    figure.showPlayer(player);
  }
}
