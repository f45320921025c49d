import type { MessageInitShape } from '@bufbuild/protobuf';
import { CS202_ChatSchema } from '#proto/chat';
import { contributions } from '../../core/contributions';
import { ClientSocket } from '../../net/ClientSocket';

type Line = MessageInitShape<typeof CS202_ChatSchema> & { content: string };

const isWord = (text: string): text is `@${string}` => text.startsWith('@');

/** Every chat line leaves through here: a few words are for the client itself. */
export class ChatSender {
  sendChat(line: Line) {
    const [word] = line.content.split(/[#_ ]/, 1);
    const own = isWord(word) ? contributions.chatWords?.[word] : undefined;
    own?.run(line.content.slice(word.length + 1));
    if (!own || own.isSent) ClientSocket.send(CS202_ChatSchema, line);
  }
}
