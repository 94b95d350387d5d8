import { Badge } from "@/widgets/kit/Badge";

/** Stands beside whatever changes by itself while one looks at it. */
export const LiveBadge = () => <Badge text="● LIVE" tone="good" />;
