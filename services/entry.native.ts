import "expo-router/entry";
import { onAnswerWhileClosed } from "@/platform/notifications";
import { answerWhileClosed } from "./notificationActions";

// Here, because Android also starts the app without a screen: then no other file is read.
onAnswerWhileClosed(answerWhileClosed);
