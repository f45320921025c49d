/*
 * Draws one choice of a list inside the frame inherited from `SelectItemUI`. Assigning
 * `dataSource` keeps the value, picks how to read it, hands the result to the cell in `box_icon`
 * and hides that cell when the value is empty.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import { itemInfo } from '../../core/helpers/itemInfo';
import { readReward, type Reward } from '../../ui/cells/itemSource';
import { PropsViewHasBetter } from '../../ui/cells/PropsViewHasBetter';
import { SelectItemUI } from './SelectItemUI';

/** An option to choose: a reward in any form, or "id*count", which also tells whether a piece beats the worn one. */
export class PropSelectRender extends SelectItemUI {
  private readonly _cell = this.box_icon.addChild(new PropsViewHasBetter());
  private _data: Reward | undefined;

  constructor() {
    super();
    this._cell.hasName = this._cell.showTip = false;
  }

  get dataSource(): Reward | undefined {
    return this._data;
  }
  set dataSource(data: Reward | undefined) {
    this._data = data;
    // A comma means another reward form: "I0200001*5" is read as an offer, while "1,I0200001*5"
    // goes to `readReward`.
    const isOption = typeof data === 'string' && data.includes('*') && !data.includes(',');
    this._cell.dataSource = isOption ? asOffered(data) : readReward(data);
    this._cell.visible = !!data;
  }
}

function asOffered(option: string) {
  const [id, count] = option.split('*');
  return Object.assign(itemInfo(id, count), { itemContainerType: ItemContainerTypeEnum.ForTrade });
}
