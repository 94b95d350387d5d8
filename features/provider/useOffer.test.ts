/*
 * Checks that saving one part of a consultant's record takes the other part from the backend and
 * not from what this device last saw. The mocked fetch answers each request with the same record
 * and gathers the body of each PUT.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { WellnessConsultant } from "@/domain/provider";
import { useOffer } from "./useOffer";
import type { Portal } from "./usePortal";

jest.mock("@/platform/alert");

test("each of the two saves leaves the other part as another device has changed it meanwhile", async () => {
  const consultant = { video_session_fee: 2000, service_types: ["Grief and Loss"] };
  const sent: object[] = [];
  jest.spyOn(global, "fetch").mockImplementation(async (_url, { method, body } = {}) => {
    if (method === "PUT") sent.push(JSON.parse(body as string));
    return new Response(JSON.stringify({ success: true, consultant }));
  });
  // Older than the mock's record: 1200 in either body would mean that this copy was sent.
  const seen = { video_session_fee: 1200, service_types: [] } as Partial<WellnessConsultant>;
  const portal = { providerUserId: "u1", refresh: async () => {} } as Portal;
  const { result } = renderHook(() => useOffer(seen as WellnessConsultant, portal));

  act(() => result.current.toggleService("Anxiety"));
  await act(() => result.current.saveServices());
  act(() => result.current.change({ chat_session_fee: "₹700" }));
  await act(() => result.current.saveProfile());
  // The mock does not take over what is saved, so the second body has "Grief and Loss" again and
  // not "Anxiety".
  expect(sent).toMatchObject([
    { video_session_fee: 2000, service_types: ["Anxiety"] },
    { video_session_fee: 2000, chat_session_fee: 700, service_types: ["Grief and Loss"] },
  ]);
});
