import { dial } from "@/platform/links";
import { Button } from "../kit/Button";

/** Wherever helpers may not find the place. */
export const CallAndSayWhere = ({ what = "where you are" }) => (
  <Button kind="danger" title={`📞 Call 112 and say ${what}`} onPress={() => dial("112")} />
);
