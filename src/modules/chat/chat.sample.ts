import { create } from '@bufbuild/protobuf';
import { ChatChannelEnum, SC203_PushMessageSchema } from '#proto/chat';
import type { Told } from '../../app/gallery/spokenRealm';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { ChatEnum } from './ChatEnum';
import { CHAT } from './terms';

const { FAMILY, NEAR, WORD, SECRET } = ChatChannelEnum;

/** The channel stays chosen, whichever sample was open before. */
const on = (channel: number) => () => void (Global.model.chat.curChannel = channel);

export const windowSamples: WindowSamples = {
  [CHAT]: { params: on(ChatEnum.CHANNEL.ALL) },
  ChatPrivate: { of: CHAT, params: on(SECRET) },
  ChatFaces: { of: CHAT, clicks: ['btn_expression'], veteranOnly: true },
};

export const told: Told = () =>
  [NEAR, WORD, FAMILY, SECRET].map((channel) =>
    create(SC203_PushMessageSchema, {
      channel,
      content: '今晚一起去攻城？',
      senderId: 'here',
      targetId: '1001',
      senderName: '风清扬',
      sex: 1,
      vocation: 1,
      lv: 76,
      vipLv: 4,
    }),
  );
