export { OnDemandParamedicScreen as default } from "@/features/paramedic/OnDemandParamedicScreen";
