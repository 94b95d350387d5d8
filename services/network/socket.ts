import { useCallback, useEffect, useRef } from "react";
import { AppState } from "react-native";
import { create } from "zustand";
import type { CaseSocketMessage } from "@/domain/emergency";
import { config } from "@/platform/config";
import { onUserChange, signedInId } from "@/stores/auth";
import { isOnline, subscribeToNetworkState } from "./networkState";

const MAX_ATTEMPTS = 5;
const BASE_DELAY = 3000;
const MAX_DELAY = 60_000;

const useConnection = create(() => ({ isConnected: false }));
const listeners = new Set<(message: CaseSocketMessage) => void>();

/**
 * The socket to a person's channel on the backend. Like every request it presents the session by its cookie.
 * After an abnormal close it opens again: five attempts in a row at most, each after twice the wait. The way back to
 * the app, a network that is there again and a screen that begins to listen give it five more.
 */
class ReconnectingSocket {
  private socket?: WebSocket;
  private timer?: ReturnType<typeof setTimeout>;
  private attempts = 0;
  private readonly url: string;
  private readonly foreground = AppState.addEventListener("change", (state) => {
    if (state !== "active" || this.isOpen) return;
    console.log("[WebSocket] App became active, reconnecting...");
    this.restart();
  });
  private readonly stopWatching = subscribeToNetworkState((state) => {
    if (isOnline(state) && this.attempts >= MAX_ATTEMPTS) this.restart();
  });

  constructor(userId: string) {
    this.url = `${config.backendUrl.replace(/^http/, "ws")}/api/ws/${encodeURIComponent(userId)}`;
  }

  private get isOpen() {
    return this.socket?.readyState === WebSocket.OPEN;
  }

  /** Begins a fresh series of attempts, unless it is open already. */
  restart() {
    this.attempts = 0;
    this.connect();
  }

  close(reason: string) {
    const socket = this.socket;
    this.socket = undefined;
    this.foreground.remove();
    this.stopWatching();
    clearTimeout(this.timer);
    socket?.close(1000, reason);
    useConnection.setState({ isConnected: false });
  }

  send(message: CaseSocketMessage) {
    if (this.isOpen) this.socket?.send(JSON.stringify(message));
    else console.warn("[WebSocket] Cannot send message - not connected");
  }

  private connect() {
    if (this.socket) return;
    clearTimeout(this.timer);
    console.log("[WebSocket] Connecting to:", this.url, `(attempt ${this.attempts + 1}/${MAX_ATTEMPTS})`);
    try {
      this.follow(new WebSocket(this.url));
    } catch (error) {
      console.error("[WebSocket] Connection error:", error);
    }
  }

  private follow(socket: WebSocket) {
    this.socket = socket;
    /** Events of a socket that was given up come late and change nothing. */
    const current = () => this.socket === socket;

    socket.onopen = () => {
      if (!current()) return socket.close(1000);
      console.log("[WebSocket] Connected successfully");
      this.attempts = 0;
      useConnection.setState({ isConnected: true });
    };
    socket.onmessage = ({ data }) => {
      const message = current() && read(data);
      if (!message) return;
      console.log("[WebSocket] Received message:", message.type);
      for (const hear of [...listeners]) hear(message);
    };
    socket.onerror = () => {
      if (current()) useConnection.setState({ isConnected: false });
    };
    socket.onclose = ({ code }) => {
      if (!current()) return;
      console.log("[WebSocket] Connection closed:", code);
      this.socket = undefined;
      useConnection.setState({ isConnected: false });
      if (code !== 1000) this.tryAgain();
    };
  }

  private tryAgain() {
    this.attempts++;
    if (this.attempts >= MAX_ATTEMPTS) {
      console.log("[WebSocket] Max reconnection attempts reached. Using polling fallback.");
      return;
    }
    const delay = Math.min(BASE_DELAY * 2 ** (this.attempts - 1), MAX_DELAY);
    console.log(`[WebSocket] Reconnecting in ${delay / 1000}s (attempt ${this.attempts}/${MAX_ATTEMPTS})`);
    this.timer = setTimeout(() => this.connect(), delay);
  }
}

const read = (frame: string): CaseSocketMessage | undefined => {
  try {
    return JSON.parse(frame);
  } catch (error) {
    console.error("[WebSocket] Error parsing message:", error);
  }
};

/** The signed-in person's, for all screens; opened by the first that listens. */
let own: ReconnectingSocket | undefined;

const open = () => {
  const userId = signedInId();
  if (!userId || !listeners.size) return;
  own ??= new ReconnectingSocket(userId);
  own.restart();
};

onUserChange(() => {
  own?.close("Signed out");
  own = undefined;
  open();
});

/** Hears what the backend tells the signed-in person by itself, for as long as the screen stands. */
export function useWebSocket(onMessage: (message: CaseSocketMessage) => void) {
  const { isConnected } = useConnection();
  const latest = useRef(onMessage);
  useEffect(() => {
    latest.current = onMessage;
  });

  useEffect(() => {
    const hear = (message: CaseSocketMessage) => latest.current(message);
    listeners.add(hear);
    open();
    return () => void listeners.delete(hear);
  }, []);

  return {
    isConnected,
    /** Lost when the socket is not open: subscribe whenever `isConnected` turns true. */
    sendMessage: useCallback((message: CaseSocketMessage) => own?.send(message), []),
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
