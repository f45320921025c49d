/*
 * Two texts: one for private chat, one for guild invitations.
 */
import { texts } from '../rows';

export default [texts({ 25_101: '私 聊', 25_102: '邀请入宗' })];
