import { create } from '@bufbuild/protobuf';
import { ChatChannelEnum, SC203_PushMessageSchema } from '#proto/chat';
import type { Told } from '../../app/gallery/spokenRealm';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { CHAT } from './terms';

export const windowSamples: WindowSamples = {
  ChatFaces: { of: CHAT, clicks: ['btn_expression'], veteranOnly: true },
};

const { FAMILY, NEAR, WORD } = ChatChannelEnum;

export const told: Told = () =>
  [NEAR, WORD, FAMILY].map((channel) =>
    create(SC203_PushMessageSchema, {
      channel,
      content: '今晚一起去攻城？',
      senderId: 'here',
      senderName: '风清扬',
      sex: 1,
      vocation: 1,
      lv: 76,
      vipLv: 4,
    }),
  );
