import { PropsView } from '../../ui/cells/PropsView';

/** The piece of one equipment slot, on its own. */
export class PropsViewShowNew extends PropsView {
  constructor(
    readonly slot: number,
    readonly subType: string,
  ) {
    super();
    this.hasBg = this.hasName = false;
  }
}
