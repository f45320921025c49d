import { Image } from '../../../kit/display/Image';
import { Node } from '../../../kit/display/Node';

const folder = 'bigImage/Common/';
/** In stage pixels; `edge` is the frame's at either end of the bar, and `rim` above and below it. */
const slim = { ground: `${folder}xuetiaoditu.png`, length: 68, height: 8, edge: 7, rim: 1 };
const looks = {
  /** To be seen in the middle of a fight, on a phone too. */
  own: {
    ground: `${folder}ownHealthGround.png`,
    fill: `${folder}ownHealth.png`,
    length: 124,
    height: 16,
    edge: 3,
    rim: 3,
  },
  player: { ...slim, fill: `${folder}xuetiao.png` },
  other: { ...slim, fill: `${folder}xuetiao02.png` },
};

/** The colours of one's own, by how much is left at most. */
const moods = [
  { upTo: 0.3, tint: 0xf0321e },
  { upTo: 0.6, tint: 0xf5a623 },
  { upTo: 1, tint: 0x4fc35a },
];

/** How much life somebody has left, above his head. */
export class HealthBar extends Node {
  private readonly _fill = new Image();

  constructor(private readonly _whose: keyof typeof looks) {
    super();
    const { ground: skin, fill, length, height, edge, rim } = looks[_whose];
    const ground = new Image();
    ground.skin = skin;
    this._fill.skin = fill;
    this._fill.pos(edge, rim).height = height - 2 * rim;
    this.addChildren(ground, this._fill).size(length + 2 * edge, height);
  }

  /** From 0 to 1; never quite empty. */
  set share(share: number) {
    this._fill.width = Math.max(Math.round(looks[this._whose].length * share), 1);
    if (this._whose === 'own') this._fill.tint = moods.find(({ upTo }) => share <= upTo)!.tint;
  }
}
