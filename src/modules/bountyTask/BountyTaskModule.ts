/*
 * Gives the bounty window two pages, both run by the same mediator, which differ only in the board
 * that they draw.
 */
import { UIModule } from '../../ui/frame/UIModule';
import { bountyBoard, recycleBoard } from './boards';

const boards = [bountyBoard, recycleBoard];
const boardPage = async () => (await import('./BountyTaskMediator')).BountyTaskMediator;

export class BountyTaskModule extends UIModule {
  protected override readonly pages = boards.map(() => boardPage);

  protected override get firstPage() {
    return this.redPointIndex;
  }

  protected override pageParams(page: number) {
    // Hands over the function, not its result: the mediator calls it at each redraw and so gets
    // the board as it then stands.
    return boards[page];
  }
}
