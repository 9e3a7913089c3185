/*
 * Plays two modules over the phone's network: one reports the kind of connection, the other opens
 * real sockets with ws for the app. Both subscribe to the network when they are made and tell the
 * app of changes through events. The map of sockets decides which end is told: an id leaves it
 * with the first one, and a later end for the same id is silent.
 */
import { WebSocket } from 'ws';
import type { PlayModule } from './native-side';

const CELLULAR = { cellularGeneration: '4g', carrier: 'Example', isConnectionExpensive: true };

const WIFI = { ssid: null, ipAddress: '192.168.0.2', subnet: '255.255.255.0' };

export const networkStatus: PlayModule = ({ system, network, tell }) => {
  // Read anew at each call. Later spreads win: on 'cellular' the false of isConnectionExpensive
  // becomes true, and on 'none' it is all that the details hold.
  const state = () => ({
    type: network.type,
    isConnected: network.isConnected,
    // An iPhone can't tell.
    ...(system === 'android' && {
      isInternetReachable: network.isConnected,
      isWifiEnabled: network.type === 'wifi',
    }),
    details: {
      isConnectionExpensive: false,
      ...(network.type === 'cellular' && CELLULAR),
      ...(network.type === 'wifi' && WIFI),
    },
  });
  network.onChange(() => tell('netInfo.networkStatusDidChange', state()));
  return {
    configure: () => {},
    getCurrentState: state,
    addListener: () => tell('netInfo.networkStatusDidChange', state()),
    removeListeners: () => {},
  };
};

export const webSockets: PlayModule = ({ system, network, tell }) => {
  const sockets = new Map<number, WebSocket>();

  function connect(url: string, protocols: string[] | null, options: unknown, id: number): void {
    const { headers = {} } = (options ?? {}) as { headers?: Record<string, string> };
    const fail = (message: string) => {
      if (sockets.delete(id)) tell('websocketFailed', { id, message });
    };
    const socket = new WebSocket(url, [...(protocols ?? [])], { headers: { ...headers } });
    sockets.set(id, socket);
    // Without a net the attempt ends at once, but ws emits the error on a later tick, so the
    // handlers attached below still hear it.
    if (!network.isConnected) socket.terminate();
    socket.on('open', () => tell('websocketOpen', { id, protocol: socket.protocol }));
    socket.on('message', (data: Buffer, isBinary: boolean) =>
      tell('websocketMessage', {
        id,
        type: isBinary ? 'binary' : 'text',
        data: data.toString(isBinary ? 'base64' : 'utf8'),
      }),
    );
    socket.on('error', (error) => fail(error.message));
    socket.on('close', (code, reason) => {
      // Where fail has taken the id out of the map, the next delete finds nothing, so 1006 never
      // tells websocketClosed as well.
      if (code === 1006) fail('The connection was lost.');
      if (sockets.delete(id)) tell('websocketClosed', { id, code, reason: String(reason) });
    });
  }

  /** Android knows a socket only once it is open: to close it before does nothing. */
  const known = (id: number) => {
    const socket = sockets.get(id);
    return system === 'android' && socket?.readyState === WebSocket.CONNECTING ? undefined : socket;
  };

  network.onChange(() => {
    // The entries stay in the map, so that the close that follows can still be told as
    // websocketFailed.
    if (!network.isConnected) for (const socket of sockets.values()) socket.terminate();
  });
  return {
    connect,
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    sendBinary: (text: string, id: number) => sockets.get(id)?.send(Buffer.from(text, 'base64')),
    ping: (id: number) => sockets.get(id)?.ping(),
    close: (code: number, reason: string, id: number) => known(id)?.close(code, reason),
    addListener: () => {},
    removeListeners: () => {},
    /** Not the app's: the phone ends the sockets of an app that it ends. */
    end: () => {
      for (const socket of sockets.values()) socket.terminate();
      // ws emits the close events later, when the map is already empty, so ending the app tells it
      // nothing.
      sockets.clear();
    },
  };
};
