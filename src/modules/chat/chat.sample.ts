/*
 * Supplies the gallery with chat windows to show and with pushed lines to fill them, built by
 * spreading shared fields and overriding some of them per line.
 */
import { create } from '@bufbuild/protobuf';
import { ChatChannelEnum, SC203_PushMessageSchema } from '#proto/chat';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { CHAT } from './terms';

const { FAMILY, NEAR, WORD, SECRET } = ChatChannelEnum;

/**
 * `void` drops the assigned value, so `params` sets the channel and returns undefined.
 */
export const windowSamples: WindowSamples = {
  ChatPrivate: { of: CHAT, params: () => void (Global.model.chat.curChannel = SECRET) },
  ChatFaces: { of: CHAT, clicks: ['btn_expression'], veteranOnly: true },
};

const line = { content: '今晚一起去攻城？', sex: 1, vocation: 1, lv: 76 };
/**
 * The lines in `told` that spread only `line` carry no `vipLv`; it defaults to 0, and `senderHtml`
 * then shows the bare name.
 */
const his = { ...line, senderId: 'here', targetId: '1001', senderName: '风清扬', vipLv: 4 };

/** Before the whole server he has answered, and somebody without a VIP level joins in. */
export const told: Told = () => [
  ...[NEAR, WORD, FAMILY, SECRET].map((channel) => create(SC203_PushMessageSchema, { ...his, channel })),
  ...[
    { senderId: '1001', senderName: '沈青崖', content: '戌时，城门口见。' },
    { senderId: 'new', senderName: '仪琳', content: '我也去！' },
  ].map((other) => create(SC203_PushMessageSchema, { ...line, ...other, channel: WORD })),
];
