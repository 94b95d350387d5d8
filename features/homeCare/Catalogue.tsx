/*
 * Shows the price list of one kind of care and hands the chosen option back through onChoose; it
 * keeps no state of its own. The hero, figures, cards and info box are all filled from the service
 * object, so a new kind of care needs new data and not new layout. Each option becomes a card with
 * its price badge on the right and, at its foot, the duration or else the number of sessions
 * beside the call to act.
 */
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Hero } from "@/widgets/kit/Hero";
import { Price } from "@/widgets/kit/Price";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Steps } from "@/widgets/kit/Steps";
import { Text } from "@/widgets/kit/Text";
import { CardGrid } from "./CardGrid";
import type { AtHomeService, AtHomeServiceOption } from "./service";

interface Props {
  service: AtHomeService;
  onChoose: (option: AtHomeServiceOption) => void;
}

/** What can be had of one kind of care, and what it costs. */
export const Catalogue = ({ service, onChoose }: Props) => {
  // The defaults step in where a service leaves a field undefined. An option of 25000 then shows
  // "₹25000", while advanced care brings its own badge and shows "₹25000+" with "Request →" at the
  // foot. Without info the closing card is left out.
  const { badge = (price: number) => `₹${price}`, cardFooter = "Book Now →", info } = service;
  return (
    <Screen wide title={service.title}>
      <Hero {...service.hero} />
      <Figures figures={service.benefits.map(([value, label]) => ({ value, label }))} />
      <Section title={service.catalogueTitle}>
        <CardGrid>
          {service.options.map((option) => (
            <Card
              key={option.id}
              icon={option.icon}
              title={option.name}
              subtitle={option.description}
              right={<Price value={badge(option.price)} />}
              onPress={() => onChoose(option)}
              style={styles.card}
            >
              <View style={styles.foot}>
                {option.duration || option.sessions ? (
                  <Text kind="small">{option.duration ?? option.sessions}</Text>
                ) : null}
                <Text kind="label" tone="action">
                  {cardFooter}
                </Text>
              </View>
            </Card>
          ))}
        </CardGrid>
      </Section>
      {info ? (
        <Card title={info.title}>
          {info.steps ? <Steps steps={info.steps.map((title) => ({ title }))} /> : null}
          {info.lines?.map((line) => (
            <Text key={line}>✓ {line}</Text>
          ))}
        </Card>
      ) : null}
    </Screen>
  );
};

/**
 * The foot may wrap, so a long duration and the call to act can fall onto two lines instead of
 * squeezing each other.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1 },
  foot: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: space.m },
});
