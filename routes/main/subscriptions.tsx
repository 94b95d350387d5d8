export { SubscriptionsScreen as default } from "@/features/plans/SubscriptionsScreen";
