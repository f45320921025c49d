/*
 * Puts the notice from LoginModel into its popup; the text is read anew at each opening, so a
 * later login's notice replaces the one shown before.
 */
import { Single, single } from '../../core/single';
import { LoginModel } from '../../net/login/LoginModel';
import { LoginGameNoticeUI } from './LoginGameNoticeUI';

/** The notice that came with the login. */
export class LoginGameNoticeMediator extends Single {
  private readonly _view = new LoginGameNoticeUI();

  static show() {
    single(LoginGameNoticeMediator).open();
  }

  constructor() {
    super();
    this._view.btn_close.on('click', this, () => this._view.close());
  }

  private open() {
    this._view.html_notice.html = LoginModel.instance.notice;
    this._view.popup();
  }
}
