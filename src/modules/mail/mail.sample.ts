/*
 * Supplies the gallery with an answer of the server that holds one mail for each look of a row.
 */
import { create } from '@bufbuild/protobuf';
import { SC803_GetPageMailSchema } from '#proto/mail';
import type { Told } from '../../../gallery/spokenRealm';

const time = new Date(2027, 0, 5, 12).getTime();
const letter = { title: '师门来信', content: '山下风大，早些回来。', sender: '师父', time };

/**
 * The last two differ only in `isReceive`: "goods" shows the parcel and the dot, "taken" neither.
 */
export const told: Told = () => [
  create(SC803_GetPageMailSchema, {
    mails: [
      { ...letter, id: 'unread' },
      { ...letter, id: 'read', isRead: true },
      { ...letter, id: 'goods', isRead: true, items: [{ id: 'I0100001', count: 5 }] },
      { ...letter, id: 'taken', isRead: true, isReceive: true, items: [{ id: 'I0100001', count: 5 }] },
    ],
  }),
];
