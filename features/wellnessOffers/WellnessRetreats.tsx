import { router } from "expo-router";
import { useState } from "react";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { Chips } from "@/widgets/kit/Chips";
import { LongList } from "@/widgets/kit/LongList";
import { Screen } from "@/widgets/kit/Screen";
import { SearchField } from "@/widgets/kit/SearchField";
import { Empty, Loaded } from "@/widgets/kit/States";
import { RetreatCard } from "./RetreatCard";
import { isFound, PROGRAM_TYPE_FILTERS } from "./retreats";

const openRetreat = (id: string) =>
  router.push({ pathname: "/main/mental-wellness/retreat-details", params: { id } });

/** The retreats that have not begun yet. */
export function WellnessRetreats() {
  const { type = "all" } = useParams("type");
  const [text, setText] = useState("");
  const retreats = useAnswer(
    "GET /api/wellness/retreats",
    { query: { program_type: type === "all" ? undefined : type } },
    { take: "retreats", doing: "fetching retreats", steady: true },
  );
  return (
    <Screen
      title="🏔️ Wellness Retreats"
      subtitle={retreats.isFormer ? "Finding retreats..." : "Find your perfect escape"}
      refresh={retreats}
    >
      <SearchField
        label="Search by name or city"
        placeholder="Search by name, city..."
        value={text}
        onChange={setText}
      />
      <Chips
        strip
        label="Kind of retreat"
        options={PROGRAM_TYPE_FILTERS}
        value={type}
        onChange={(type) => router.setParams({ type })}
      />
      <Loaded load={retreats} loading="Finding retreats..." failed="The retreats could not be loaded.">
        {(list) => {
          const shown = list.filter((retreat) => isFound(retreat, text));
          if (shown.length)
            return (
              <LongList items={shown} keyOf={({ id }) => id}>
                {(retreat) => <RetreatCard retreat={retreat} onOpen={openRetreat} />}
              </LongList>
            );
          return (
            <Empty
              icon="🏕️"
              title="No Retreats Found"
              text={text ? "Try adjusting your search" : "Check back soon for upcoming retreats!"}
            />
          );
        }}
      </Loaded>
    </Screen>
  );
}
