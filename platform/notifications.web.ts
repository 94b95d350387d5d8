/** A browser page cannot remind anybody once it is closed: here all of it stays quiet. */
const nothing = async () => {};
const no = async () => false;

export const takesPushes = false;
export const mayNotify = no;
export const askToNotify = no;
export const pushToken = nothing;
export const deviceFacts = () => ({});
export const createChannel = nothing;
export const setButtons = nothing;
export const showWhileOpen = () => {};
export const notify = nothing;
export const scheduledIds = async () => [];
export const cancel = nothing;
export const cancelAll = nothing;
export const dismiss = nothing;
export const onArrival = () => ({ remove() {} });
export const onAnswer = onArrival;
export const onAnswerWhileClosed = () => {};
export const getBadge = async () => 0;
export const setBadge = no;
