/*
 * Runs the dialog for the super star of one slot, which is given by the parameters. Opening it, a
 * change of the bag or of the role's attributes, and the answer to a raise all lead to
 * updateView(), which reads the slot afresh and redraws it. After an answer the effect is played
 * and RepeatingRaise is told, so that the next step can follow in the same dialog.
 */
import { EventEnum } from '../../../core/EventEnum';
import { gainOver, merged } from '../../../core/tables/derived';
import { CloseHandle } from '../../../ui/CloseHandle';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { UIBase } from '../../../ui/UIBase';
import { RepeatingRaise } from '../../../ui/widgets/RepeatingRaise';
import { setInviting } from '../../../ui/widgets/setInviting';
import { STEP_EFFECT } from '../ForgedPiece';
import type { Place } from '../SlotChooser';
import { starBase, StarType } from '../terms';
import type { StarLineData } from './StarLine';
import { StarSlot } from './StarSlot';
import type { SuperBaseData } from './SuperBaseLine';
import { UpStarSuperUI } from './UpStarSuperUI';

const TIP_RULES = 857;

/** Raises the super star of a slot, up to its normal one. It stays open from step to step. */
export class UpstarSuperMediator extends UIBase<InstanceType<typeof UpStarSuperUI>, Place> {
  private _raise!: RepeatingRaise;

  override get mdrName() {
    return 'UpstarSuperMediator';
  }

  private get current(): StarSlot {
    // The place must be passed when the dialog is shown: the ! merely satisfies the type check,
    // and without parameters this line throws.
    const { rebirths, slot } = this._params!;
    return new StarSlot(rebirths, slot);
  }

  protected override initMdr() {
    const ui = (this._view = new UpStarSuperUI());
    ui.box_consume.watchClicks(ui);
    // Before the answer the bag still shows the pieces that the star uses up.
    this._raise = new RepeatingRaise(ui.btn_upstar, (goesOn) => this.current.raise(StarType.SUPER, !goesOn));
    new CloseHandle(this, ui.btn_back);
    new HelpNotesHandle(ui.box_help, TIP_RULES);
    this.mobileScaleShow(ui);
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPSTAR_SUPER_RESULT, this.raised);
    this.subscribe(EventEnum.BAG_CHANGE, this.updateView);
    this.subscribe(EventEnum.UPDATE_ROLE_ATTRI, this.updateView);
  }

  protected override opened() {
    this.updateView();
  }

  private raised() {
    this.updateView();
    const { box_chooseProp: piece } = this._view;
    this.playEffect(piece, STEP_EFFECT, ...piece.heart, { loop: false });
    // Told after updateView(), so that a further step starts from a button and a price that are up
    // to date.
    this._raise.answered();
  }

  private updateView() {
    const { current, _view: ui } = this;
    const price = current.price(StarType.SUPER);
    ui.box_chooseProp.showWorn(current.piece, current.marks);
    ui.box_upStar.visible = !!price;
    ui.img_noUpStar.visible = !price;
    // Matters when there is no price: the first picture while a further super row exists, the
    // second when there is none.
    ui.img_noUpStar.skin = current.row(current.superStar + 1)
      ? 'Forging/tipFont01.png'
      : 'Forging/tipFont02.png';
    if (price) ui.box_consume.show(current, price);
    setInviting(ui.btn_upstar, current.canRaise(StarType.SUPER));
    this.updateAttribute(current);
  }

  private updateAttribute(current: StarSlot) {
    const base = current.baseAt(current.star);
    const next = current.row(current.superStar + 1);
    // Sets the present base against the one that the next super row would give, with the normal
    // star unchanged. Without a next row there is no bonus to show.
    const bonuses = next ? merged(gainOver(base, starBase(current.row(current.star), next))) : [];
    // The present base decides the rows. A bonus finds its row by key, and an attribute without
    // one gets undefined.
    this._view.list_base.array = merged(base).map((attribute): SuperBaseData => ({
      attribute,
      bonus: bonuses.find(({ key }) => key === attribute.key),
    }));
    this._view.list_special.array = current.ownAttributes.map((attribute, i): StarLineData => {
      // The order of the attributes stands for the order of the super stars: with superStar 2 and
      // four attributes, 0 and 1 carry the star, while 2 and 3 are grey.
      const isRaised = i < current.superStar;
      return { attribute, isGrey: !isRaised, mark: isRaised ? 'Forging/star.png' : undefined };
    });
  }
}
