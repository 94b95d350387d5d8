/*
 * Offers a button for each known child, one for a child not listed and one for the person, and
 * passes the choice to the host as a single text.
 */
import type { WhoseAnswer, WhoseQuestion } from "@/domain/medication";
import { Button } from "./kit/Button";
import { Text } from "./kit/Text";

/**
 * `children` holds names here, not nested elements; they must differ, being the keys.
 */
interface Props extends WhoseQuestion {
  /**
   * Hears a child's name as it stands, or one of the fixed texts "your child" and "self".
   */
  onAnswer: (patient: WhoseAnswer) => void;
}

/** Asks whom a child's prescription is for, where no name could be read on it. */
export const WhosePrescription = ({ children, onAnswer }: Props) => (
  <>
    <Text>This looks like a child's prescription, and we could not read a name. Who is it for?</Text>
    {children.map((name) => (
      <Button key={name} kind="outline" title={name} onPress={() => onAnswer(name)} />
    ))}
    <Button
      kind="outline"
      title={children.length ? "Another child" : "My child"}
      onPress={() => onAnswer("your child")}
    />
    <Button kind="outline" title="Me" onPress={() => onAnswer("self")} />
  </>
);
