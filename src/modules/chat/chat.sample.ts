import { create } from '@bufbuild/protobuf';
import { ChatChannelEnum, SC203_PushMessageSchema } from '#proto/chat';
import type { Told } from '../../app/gallery/spokenRealm';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { CHAT } from './terms';

const { FAMILY, NEAR, WORD, SECRET } = ChatChannelEnum;

export const windowSamples: WindowSamples = {
  ChatPrivate: { of: CHAT, params: () => void (Global.model.chat.curChannel = SECRET) },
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
