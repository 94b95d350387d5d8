import type { WebSocket } from "@fastify/websocket";

interface SocketMessage {
  type: string;
  [field: string]: unknown;
}

type Handler = (user: string, message: SocketMessage, socket: WebSocket) => void;

/** Of one person, and what each may say within ten seconds: all that one of them asks for is told to all. */
const mostSockets = 20;
const mostMessages = 50;

/** The open sockets of each user, and who listens to which case. */
export function createSockets() {
  const open = new Map<string, Set<WebSocket>>();
  const topics = new WeakMap<WebSocket, Set<string>>();
  const sessions = new WeakMap<WebSocket, string>();
  const handlers = new Map<string, Handler>();
  const greetings: ((user: string, socket: WebSocket) => void)[] = [];

  const send = (socket: WebSocket, message: SocketMessage) => {
    if (socket.readyState === socket.OPEN) socket.send(JSON.stringify(message));
  };

  return {
    /** What to do with a message of this type; a message nobody handles is dropped. */
    on: (type: string, handler: Handler) => void handlers.set(type, handler),
    /** What to tell a socket that has just opened: it may have missed a change. */
    greet: (greeting: (typeof greetings)[number]) => void greetings.push(greeting),
    send,
    isOpen: (user: string) => open.has(user),
    isHeard: (user: string, topic: string) =>
      [...(open.get(user) ?? [])].some((socket) => topics.get(socket)?.has(topic)),
    subscribe: (socket: WebSocket, topic: string) => void topics.get(socket)?.add(topic),
    toUser(user: string, message: SocketMessage) {
      for (const socket of open.get(user) ?? []) send(socket, message);
    },
    toSubscribers(user: string, topic: string, message: SocketMessage) {
      for (const socket of open.get(user) ?? []) if (topics.get(socket)?.has(topic)) send(socket, message);
    },
    /** `session` is the one that the socket was opened with, and ends with. */
    join(user: string, socket: WebSocket, session: string) {
      const own = open.get(user) ?? new Set();
      open.set(user, own.add(socket));
      topics.set(socket, new Set());
      sessions.set(socket, session);
      const [oldest] = own;
      if (own.size > mostSockets) oldest!.terminate();
      let count = 0;
      let since = 0;
      socket.on("message", (frame: unknown) => {
        if (Date.now() - since > 10_000) [count, since] = [0, Date.now()];
        if (++count > mostMessages) return socket.terminate();
        const message = readFrame(String(frame));
        if (message) handlers.get(message.type)?.(user, message, socket);
      });
      socket.on("close", () => {
        own.delete(socket);
        if (!own.size) open.delete(user);
      });
      for (const greeting of greetings) greeting(user, socket);
    },
    /** Ends the sockets of a session, or all of a user when the account is deleted. */
    drop(user: string, session?: string) {
      // After another code than 1000 an app that is signed in again opens a new one.
      for (const socket of open.get(user) ?? [])
        if (!session || sessions.get(socket) === session) socket.close(1008);
    },
  };
}

const readFrame = (frame: string): SocketMessage | undefined => {
  try {
    const message = JSON.parse(frame);
    return typeof message?.type === "string" ? message : undefined;
  } catch {
    return undefined;
  }
};

export type Sockets = ReturnType<typeof createSockets>;
