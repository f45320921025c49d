import { Global } from '../core/Global';
import { pageValue } from '../core/page';
import { Trace } from '../core/Trace';
import { ByteStream } from '../kit/bytes/ByteStream';

/** Keeps every sent frame, for developers: the frames lie back to back, each with its length in front. */
export class RobotRecord {
  static readonly robotRecorder = new RobotRecord();

  /** On local builds only: the record holds the login token. */
  static get isOn(): boolean {
    return Global.isLocal && pageValue('isRecord') === '1';
  }

  private readonly bytes = new ByteStream(1024, false);

  record(frame: Uint8Array) {
    this.bytes.writeBytes(frame);
    Trace.log('recordserver.data length=', this.bytes.length);
  }

  /** Offers all of it as a download; recording goes on. */
  saveFile() {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(new Blob([this.bytes.toBytes()]));
    link.download = 'recordserver.data';
    link.click();
    // The download reads the address after this call.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  }
}
