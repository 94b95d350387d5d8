import { goHome } from "@/services/navigation";
import { IconButton } from "../kit/IconButton";

/** The way home at the right end of a header. */
export const HomeButton = () => <IconButton icon="🏠" label="Home" onPress={goHome} flush="right" />;
