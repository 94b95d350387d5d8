export { AIDoctorChatScreen as default } from "@/features/aiDoctor/AIDoctorChatScreen";
