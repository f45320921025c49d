import { Global } from '../../../core/Global';
import { box, embed, image, view } from '../../../kit/display/layout';
import { PropsView } from '../../../ui/cells/PropsView';

const cell = { width: 62, height: 62 } as const;

const GoddessItem1UI = view(
  'ui.modules.Pet.GoddessItem1UI',
  box(cell, [
    image({ skin: 'GameMain/Cell_01.png', ...cell }),
    image({ name: 'img_gray', x: 4, y: 4, width: 54, height: 54, gray: true, alpha: 0.5 }),
    embed(PropsView, { name: 'box_equip', hasName: false }),
    box({ name: 'mcAdd', ...cell }, [image({ skin: 'Common/Add.png', centerX: 0, centerY: 0 })]),
  ]),
);

/** A slot of a set of the goddess. Its plus sign wears the piece from the bag. */
export class PetNvShenEquipItemRender extends GoddessItem1UI {
  private _pieceId = '';
  /** 0 in the left column, 1 in the right. */
  private _side = 0;

  constructor() {
    super();
    this.mcAdd.on('click', this, this.wear);
  }

  /** An entry of a set's `equipPosList`. */
  set dataSource(slot: readonly string[] | undefined) {
    if (!slot) return;
    const { pet, props } = Global.model;
    const [set, index, pieceId] = slot;
    const template = props.getEquipVoById(pieceId);
    const isWorn = pet.getIsHasEquip(Number(set), Number(index));
    this._pieceId = pieceId;
    this._side = Number(index) % 2;
    this.img_gray.skin = template ? Global.iconPath + template.icon : '';
    this.img_gray.visible = !isWorn;
    this.box_equip.visible = isWorn;
    this.box_equip.dataSource = isWorn ? template : undefined;
    this.mcAdd.visible = !isWorn && props.getPropCount(pieceId) > 0;
  }

  private wear() {
    const { props, propsProxy } = Global.model;
    const piece = props.getEquipById(this._pieceId);
    const places = props.getEquipVoById(this._pieceId)?.poss;
    if (piece && places) propsProxy.send304_EquipPutOn(places[this._side] ?? places[0], piece.realId);
  }
}
