import { create, type DescMessage, fromBinary, type MessageInitShape, toBinary } from '@bufbuild/protobuf';
import type { WebSocket } from 'ws';
import { ResultTypeEnum } from '#proto/base';
import { CS6_PingSchema, SC6_PingSchema } from '#proto/common';
import { CS1_LoginCheckSchema, SC14_DoubleLoginTipsSchema, SC1_LoginCheckSchema } from '#proto/login';
import { warnMissing } from '../../src/kit/host/warnMissing';
import { messageId } from '../../src/net/messageId';
import type { Feature, MessageHandler } from './feature';
import { readFrames, writeFrame } from './frames';
import { Player } from './Player';
import type { Character, Store } from './Store';
import type { Tokens } from './web/Tokens';

/** Milliseconds between two savings of those who play. */
const SAVE_PERIOD = 5000;

/** Lets players in, and hands their messages to the features. */
export class GameServer {
  /** Who plays now, by character. */
  readonly players = new Map<string, Player>();

  private readonly handlers = new Map<number, MessageHandler>();
  private readonly sockets = new Map<Player, WebSocket>();
  private readonly saving = setInterval(() => this.save(), SAVE_PERIOD);

  constructor(
    private readonly features: Feature[],
    private readonly store: Store,
    private readonly tokens: Tokens,
  ) {
    for (const handler of features.flatMap(({ messages = [] }) => messages)) {
      const id = messageId(handler.schema);
      if (this.handlers.has(id)) throw new Error(`Two features answer ${handler.schema.name}`);
      this.handlers.set(id, handler);
    }
  }

  accept(socket: WebSocket) {
    let player: Player | undefined;
    const send = <T extends DescMessage>(schema: T, fields: MessageInitShape<T>) =>
      socket.send(writeFrame(messageId(schema), toBinary(schema, create(schema, fields))));

    const handle = (id: number, body: Uint8Array) => {
      if (id === messageId(CS6_PingSchema)) {
        send(SC6_PingSchema, { result: ResultTypeEnum.SUCCESS, serverCurTime: Date.now() });
      } else if (id === messageId(CS1_LoginCheckSchema)) {
        if (player) return;
        const check = fromBinary(CS1_LoginCheckSchema, body);
        const character = this.admit(check.id, check.token);
        if (character) player = this.enter(character, socket);
        send(SC1_LoginCheckSchema, { result: character ? ResultTypeEnum.SUCCESS : ResultTypeEnum.FAILURE });
      } else if (player && this.sockets.has(player)) {
        const handler = this.handlers.get(id);
        if (handler) handler.handle(player, fromBinary(handler.schema, body) as never);
        else warnMissing('answer', id);
      }
    };

    socket.on('message', (data, isBinary) => {
      const isWhole =
        isBinary &&
        readFrames(data as Buffer, (id, body) => {
          try {
            handle(id, body);
          } catch (error) {
            console.error(`Message ${id} failed:`, error);
          }
        });
      if (!isWhole) socket.close(1002);
    });
    socket.on('close', () => player && this.leave(player));
    // What is wrong with a connection ends it; "close" follows.
    socket.on('error', () => {});
  }

  save() {
    if (!this.players.size) return;
    for (const player of this.players.values()) player.save();
    this.store.save();
  }

  stop() {
    clearInterval(this.saving);
    this.save();
  }

  private admit(characterId: string, token: string) {
    const admission = this.tokens.take(token);
    const character = this.store.characters.get(characterId);
    const isOwn = character?.account === admission?.account && character?.serverId === admission?.serverId;
    return admission && isOwn ? character : undefined;
  }

  private enter(character: Character, socket: WebSocket): Player {
    const earlier = this.players.get(character.id);
    if (earlier) {
      earlier.send(SC14_DoubleLoginTipsSchema);
      this.sockets.get(earlier)?.close();
      this.leave(earlier);
    }
    const player = new Player(this, character, (frame) => socket.send(frame));
    this.players.set(player.id, player);
    this.sockets.set(player, socket);
    for (const feature of this.features) feature.enter?.(player);
    return player;
  }

  private leave(player: Player) {
    if (!this.sockets.delete(player)) return;
    this.players.delete(player.id);
    for (const feature of this.features) feature.leave?.(player);
    player.save();
    this.store.save();
  }
}
