export { DrZivantaChat as default } from "@/features/assistant/DrZivantaChat";
