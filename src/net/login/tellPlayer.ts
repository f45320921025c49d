import { Global } from '../../core/Global';
import { LoginLan } from './LoginLan';

/** The page loads again and shows the login form. */
function restart() {
  Global.dot_post('TYPE_SOCKET_RECONNECT');
  Global.reloadGame();
}

/** Tells why it does not go on here. The only way on is a fresh start. */
export function tellAndRestart(text: string) {
  Global.model.tips.showLoginTip(text, restart, undefined, [LoginLan.BACK]);
}

/** Tells what has failed. The player tries it again or starts afresh. */
export function offerRetryOrRestart(text: string, again: () => void, caption: string = LoginLan.RETRY) {
  Global.model.tips.showLoginTip(text, again, restart, [caption, LoginLan.BACK]);
}
