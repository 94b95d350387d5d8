import { router } from "expo-router";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { counted } from "@/domain/number";
import { space } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { IconButton } from "@/widgets/kit/IconButton";
import { LongList } from "@/widgets/kit/LongList";
import { Row } from "@/widgets/kit/Row";
import { Screen } from "@/widgets/kit/Screen";
import { SearchField } from "@/widgets/kit/SearchField";
import { Empty, Loaded } from "@/widgets/kit/States";
import { ConsultantCard } from "./ConsultantCard";
import { ConsultantFilters } from "./ConsultantFilters";
import {
  activeFiltersCount,
  EXPERIENCE_FILTERS,
  EXPERT_TYPE_FILTERS,
  type Filters,
  isWanted,
  NO_FILTERS,
} from "./consultants";

const openConsultant = (id: string) =>
  router.push({ pathname: "/main/mental-wellness/consultant-details", params: { id } });

/** The experts whom patients can talk to. */
export function MentalHealthConsultants() {
  const { type = "all" } = useParams("type");
  const [filters, setFilters] = useState(NO_FILTERS);
  const [isOpen, setOpen] = useState(false);
  const { name, place, experience, mode } = filters;
  const consultants = useAnswer(
    "GET /api/wellness/consultants",
    {
      query: {
        expert_type: type === "all" ? undefined : type,
        mode: mode === "all" ? undefined : mode,
      },
    },
    { take: "consultants", doing: "fetching consultants", steady: true },
  );

  const shown = consultants.data?.filter((consultant) => isWanted(consultant, filters));
  const active = activeFiltersCount(filters);
  const change = (changes: Partial<Filters>) => setFilters((now) => ({ ...now, ...changes }));
  const clearAllFilters = () => setFilters(NO_FILTERS);
  const typed = name || place;

  return (
    <Screen
      title={EXPERT_TYPE_FILTERS.find(({ id }) => id === type)?.label ?? "All Experts"}
      subtitle={
        consultants.isFormer ? "Finding experts..." : shown && `${counted(shown.length, "expert")} available`
      }
      right={
        <IconButton icon="⚙️" label="Filters" count={active} onPress={() => setOpen(true)} flush="right" />
      }
      refresh={consultants}
    >
      <SearchField
        label="Search by name"
        placeholder="Search by name..."
        value={name}
        onChange={(name) => change({ name })}
      />
      <Chips
        strip
        label="Kind of expert"
        options={EXPERT_TYPE_FILTERS}
        value={type}
        onChange={(type) => router.setParams({ type })}
      />
      <View style={styles.line}>
        <View style={styles.place}>
          <Field
            hideLabel
            label="City or state"
            placeholder="📍 City/State..."
            value={place}
            onChange={(place) => change({ place })}
          />
        </View>
        <Button
          kind="soft"
          title={`⏱️ ${EXPERIENCE_FILTERS.find(({ id }) => id === experience)?.label} ▼`}
          onPress={() => setOpen(true)}
        />
      </View>
      {active ? (
        <Row
          kind="label"
          title={`${counted(active, "filter")} active`}
          right={<Button kind="plain" title="Clear All" onPress={clearAllFilters} />}
        />
      ) : null}
      <Loaded load={consultants} loading="Finding experts..." failed="The experts could not be loaded.">
        {() =>
          shown?.length ? (
            <LongList items={shown} keyOf={({ id }) => id}>
              {(consultant) => <ConsultantCard consultant={consultant} onOpen={openConsultant} />}
            </LongList>
          ) : (
            <Empty
              icon="👨‍⚕️"
              title="No Experts Found"
              text={
                typed ? "Try adjusting your search or filters" : "Check back soon for verified professionals!"
              }
              action={
                typed || experience !== "all"
                  ? { title: "Clear Filters", onPress: clearAllFilters }
                  : undefined
              }
            />
          )
        }
      </Loaded>
      {isOpen ? (
        <ConsultantFilters
          filters={filters}
          onChange={change}
          onClear={clearAllFilters}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  place: { flexGrow: 1, flexBasis: 130 },
});
