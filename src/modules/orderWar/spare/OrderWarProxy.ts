import * as orderwar from '#proto/orderwar';
import { ClientSocket } from '../../../net/ClientSocket';
import { OrderWarProxy as Used } from '../OrderWarProxy';

/** `OrderWarProxy` with the requests that no window sends: the server tells all unasked. */
export class OrderWarProxy extends Used {
  sendInfo() {
    ClientSocket.send(orderwar.CS1400_OpenOrderWarPanelSchema);
  }

  sendTaskInfo() {
    ClientSocket.send(orderwar.CS1404_OpenOrderWarTaskPanelSchema);
  }
}
