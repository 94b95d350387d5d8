/*
 * Lets a person choose between a clinic visit and a video consultation for one doctor, and shows
 * the known fees. Both choices go through the same helper, which closes the sheet and then opens
 * the next screen; the video choice leads to a "coming soon" page.
 */
import { router } from "expo-router";
import type { Doctor } from "@/domain/doctor";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Row } from "@/widgets/kit/Row";
import { Sheet } from "@/widgets/kit/Sheet";

interface Props {
  doctor: Doctor;
  onClose: () => void;
}

/** How a doctor can be seen, and what that costs. */
export function BookingSheet({ doctor, onClose }: Props) {
  // A fee that is missing or 0 gets no row, and without either fee the whole rates card is left
  // out.
  const { id, name, specialty, inPersonFee, onlineFee } = doctor;
  // Closes first, so that the sheet is not still open when the person comes back.
  const open = (pathname: string, params: Record<string, string>) => {
    onClose();
    router.push({ pathname, params });
  };
  return (
    <Sheet title="Book Appointment" onClose={onClose}>
      <Row icon="👨‍⚕️" title={name} subtitle={specialty} />
      {inPersonFee || onlineFee ? (
        <Card title="💰 Consultation Rates">
          {inPersonFee ? <Fact label="🏥 In-Person" value={`₹${inPersonFee}`} /> : null}
          {onlineFee ? <Fact label="📹 Online" value={`₹${onlineFee}`} /> : null}
        </Card>
      ) : null}
      <Card
        icon="🏥"
        title="In-Person Visit"
        subtitle="Book a clinic visit with date & time"
        onPress={() => open("/main/book-appointment", { doctorId: id, type: "in-person" })}
      />
      <Card
        icon="📹"
        title="Teleconsultation"
        badge={<Badge tone="care" text="Coming Soon" />}
        subtitle="Video consultation from home"
        onPress={() => open("/main/coming-soon", { feature: "Teleconsultation", doctorName: name })}
      />
      <Button kind="plain" title="Cancel" onPress={onClose} />
    </Sheet>
  );
}
