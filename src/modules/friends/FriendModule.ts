/*
 * Puts three pages into one window and opens it at the page with a red dot, else at the friends.
 */
import { UIModule } from '../../ui/frame/UIModule';
import { lentPage } from '../../ui/windows';

/**
 * Counts from 0 in `pages`, so it must follow their order.
 */
const FRIENDS_PAGE = 2;

/** The social window: mail, team and friends. */
export class FriendModule extends UIModule {
  protected override readonly pages = [
    lentPage('EmailMediator'),
    lentPage('TeamsMediator'),
    async () => (await import('./FriendsMediator')).FriendsMediator,
  ];

  protected override get firstPage() {
    return this.redPointIndex < 0 ? FRIENDS_PAGE : this.redPointIndex;
  }
}
