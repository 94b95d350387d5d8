import { act, renderHook, waitFor } from "@testing-library/react-native";
import { useDataCache } from "./networkHooks";

test("what was fetched once is shown at once, and stays when it cannot be fetched again", async () => {
  const first = renderHook(() => useDataCache("tips", async () => "fresh"));
  await waitFor(() =>
    expect(first.result.current).toMatchObject({ data: "fresh", isStale: false, loading: false }),
  );
  first.unmount();

  const fetcher = jest.fn().mockRejectedValue(new Error("no answer"));
  const { result } = renderHook(() => useDataCache("tips", fetcher));
  await waitFor(() => expect(result.current).toMatchObject({ data: "fresh", isStale: true, loading: false }));
  expect(fetcher).not.toHaveBeenCalled();
  await act(() => result.current.refresh());
  expect(result.current).toMatchObject({ data: "fresh", isStale: true, error: new Error("no answer") });
});
