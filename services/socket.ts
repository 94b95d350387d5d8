import { useCallback, useEffect, useRef, useState } from "react";
import { AppState } from "react-native";
import type { CaseSocketMessage } from "@/domain/emergency";
import { config } from "@/platform/config";
import { useUserId } from "@/stores/auth";

interface SocketEvents {
  onMessage(message: CaseSocketMessage): void;
  onConnection?(isConnected: boolean): void;
}

const MAX_ATTEMPTS = 5;
const BASE_DELAY = 3000;
const MAX_DELAY = 60_000;

/**
 * A socket to the user's channel on the backend. Like every request it presents the session by its cookie.
 * After an abnormal close it opens again: five attempts in a row at most, each after twice the wait.
 */
class ReconnectingSocket {
  private socket?: WebSocket;
  private timer?: ReturnType<typeof setTimeout>;
  private attempts = 0;
  private readonly url: string;

  constructor(
    userId: string,
    private readonly events: SocketEvents,
    /** Begins its lines on the console: a screen can have more than one. */
    private readonly name: string,
  ) {
    this.url = `${config.backendUrl.replace(/^http/, "ws")}/api/ws/${encodeURIComponent(userId)}`;
  }

  get isConnected() {
    return this.socket?.readyState === WebSocket.OPEN;
  }

  connect() {
    if (this.socket) return;
    clearTimeout(this.timer);
    if (this.attempts >= MAX_ATTEMPTS) {
      console.log(`${this.name} Max reconnection attempts reached. Stopping.`);
      return;
    }
    console.log(`${this.name} Connecting to:`, this.url, `(attempt ${this.attempts + 1}/${MAX_ATTEMPTS})`);
    try {
      this.follow(new WebSocket(this.url));
    } catch (error) {
      console.error(`${this.name} Connection error:`, error);
    }
  }

  /** Begins a fresh series of attempts. */
  restart() {
    this.attempts = 0;
    this.connect();
  }

  /** Ends the socket; only `restart` opens it again. */
  close(reason: string) {
    const socket = this.socket;
    this.socket = undefined;
    this.attempts = MAX_ATTEMPTS;
    clearTimeout(this.timer);
    socket?.close(1000, reason);
    this.events.onConnection?.(false);
  }

  send(message: CaseSocketMessage) {
    if (this.isConnected) this.socket?.send(JSON.stringify(message));
    else console.warn(`${this.name} Cannot send message - not connected`);
  }

  private follow(socket: WebSocket) {
    this.socket = socket;
    /** Events of a socket that was given up come late and change nothing. */
    const current = () => this.socket === socket;

    socket.onopen = () => {
      if (!current()) return socket.close(1000);
      console.log(`${this.name} Connected successfully`);
      this.attempts = 0;
      this.events.onConnection?.(true);
    };
    socket.onmessage = ({ data }) => {
      const message = current() && this.read(data);
      if (message) this.events.onMessage(message);
    };
    socket.onerror = () => {
      if (current()) this.events.onConnection?.(false);
    };
    socket.onclose = ({ code }) => {
      if (!current()) return;
      console.log(`${this.name} Connection closed:`, code);
      this.socket = undefined;
      this.events.onConnection?.(false);
      if (code !== 1000) this.tryAgain();
    };
  }

  private tryAgain() {
    this.attempts++;
    if (this.attempts >= MAX_ATTEMPTS) {
      console.log(`${this.name} Max reconnection attempts reached. Using polling fallback.`);
      return;
    }
    const delay = Math.min(BASE_DELAY * 2 ** (this.attempts - 1), MAX_DELAY);
    console.log(`${this.name} Reconnecting in ${delay / 1000}s (attempt ${this.attempts}/${MAX_ATTEMPTS})`);
    this.timer = setTimeout(() => this.connect(), delay);
  }

  private read(frame: string): CaseSocketMessage | undefined {
    try {
      return JSON.parse(frame);
    } catch (error) {
      console.error(`${this.name} Error parsing message:`, error);
    }
  }
}

/** The signed-in user's socket, for as long as the screen stands. */
export function useWebSocket(onMessage?: (message: CaseSocketMessage) => void, name = "[WebSocket]") {
  const userId = useUserId();
  const [isConnected, setConnected] = useState(false);
  const [lastMessage, setLastMessage] = useState<CaseSocketMessage>();
  const socket = useRef<ReconnectingSocket>(undefined);
  const listener = useRef(onMessage);
  useEffect(() => {
    listener.current = onMessage;
  });

  useEffect(() => {
    if (!userId) return;
    const hear = (message: CaseSocketMessage) => {
      console.log(`${name} Received message:`, message.type);
      setLastMessage(message);
      listener.current?.(message);
    };
    const own = new ReconnectingSocket(userId, { onConnection: setConnected, onMessage: hear }, name);
    socket.current = own;
    own.connect();
    const foreground = AppState.addEventListener("change", (state) => {
      if (state !== "active" || own.isConnected) return;
      console.log(`${name} App became active, reconnecting...`);
      own.restart();
    });
    return () => {
      foreground.remove();
      own.close("Component unmounted");
      socket.current = undefined;
    };
  }, [userId, name]);

  return {
    isConnected,
    lastMessage,
    /** Lost when the socket is not open: subscribe whenever `isConnected` turns true. */
    sendMessage: useCallback((message: CaseSocketMessage) => socket.current?.send(message), []),
    connect: useCallback(() => socket.current?.connect(), []),
    disconnect: useCallback(() => socket.current?.close("User disconnected"), []),
  };
}

/** Calls `load` at once and then again and again while it is enabled. For what a screen shows, see `useLoad`. */
export function usePolling(load: () => unknown, interval = 5000, enabled = true) {
  useEffect(() => {
    if (!enabled) return;
    load();
    const timer = setInterval(load, interval);
    return () => clearInterval(timer);
  }, [load, interval, enabled]);
}
