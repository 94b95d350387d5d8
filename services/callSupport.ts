import { showAlert } from "@/platform/alert";
import { config } from "@/platform/config";
import { dial } from "@/platform/links";

/** Calls the people who help to choose a service, where whoever runs the app has given their number. */
export const callSupport = () =>
  config.supportPhone
    ? dial(config.supportPhone)
    : showAlert("Not Yet Available", "We have no phone line yet. In an emergency, call 112.");
