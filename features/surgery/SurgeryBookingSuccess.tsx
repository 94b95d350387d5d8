import { router } from "expo-router";
import { dayOf } from "@/domain/date";
import { surgeryJourney } from "@/domain/surgery";
import { showAlert } from "@/platform/alert";
import { dial } from "@/platform/links";
import { RequestError } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { openTab, useParams } from "@/services/navigation";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { Timeline } from "@/widgets/kit/Timeline";

/** What follows a booked consultation, up to the recovery. What is not known yet has words that always hold. */
export function SurgeryBookingSuccess() {
  const { bookingId, doctorName, surgeryType } = useParams("bookingId", "doctorName", "surgeryType");
  const found = useAnswer(
    "GET /api/elective-surgery/booking/:bookingId",
    { bookingId },
    { doing: "loading booking" },
  );
  if (bookingId && found.loading)
    return (
      <Screen>
        <Loading text="Loading booking details..." />
      </Screen>
    );
  // Without a network the booking stands all the same. One that nobody knows was never made.
  if (found.failed && found.error instanceof RequestError && found.error.kind === "missing")
    return (
      <Screen title="Surgery Booking">
        <Empty
          icon="🔍"
          title="This booking was not found"
          text="It may have been made with another account."
          action={{ title: "View All Surgeries", onPress: () => router.push("/main/elective-surgery") }}
        />
      </Screen>
    );

  const { booking, timeline = [] } = found.data ?? {};
  const surgeon = doctorName || booking?.doctor_name || "our specialist";
  const admission = booking?.preferred_date;
  const journey = timeline.length
    ? timeline
    : surgeryJourney({ surgery: surgeryType, booked: dayOf(new Date()), admission });
  const callSupport = () =>
    booking?.hospital_phone
      ? dial(booking.hospital_phone)
      : showAlert(
          "Call Support",
          "A coordinator calls you within 24 hours, at the number that you gave. If you feel very unwell before that, call 112.",
        );
  return (
    <Screen title="Booking Confirmed">
      <Card>
        <Hero
          icon="✅"
          title="Surgery Consultation Booked!"
          text={`Your consultation with ${surgeon} has been scheduled.`}
        >
          {bookingId ? (
            <>
              <Text kind="small" tone="dim">
                Booking ID
              </Text>
              <Text kind="strong" selectable style={{ fontFamily: "monospace" }}>
                {bookingId}
              </Text>
            </>
          ) : null}
        </Hero>
      </Card>
      <Card title="🗓️ What's Next?">
        <Rows>
          <Row
            title="Coordinator Call"
            subtitle="Our surgery coordinator will call you within 24 hours to confirm details"
          />
          <Row
            title="Pre-Surgery Tests"
            subtitle="Blood tests and medical fitness evaluation will be scheduled"
          />
          <Row
            title="Hospital Admission"
            subtitle={admission ? `Tentative date: ${admission}` : "Date will be confirmed by coordinator"}
          />
        </Rows>
      </Card>
      <Card title="📋 Surgery Journey">
        <Timeline
          entries={journey.map(({ title, description, status, date }) => ({
            title,
            text: description,
            note: date ?? undefined,
            stage: status,
          }))}
        />
      </Card>
      <Notice
        icon="🏥"
        title="Yorva Zidezu Care Hub"
        text="Once you're admitted, track your treatment status, medications, doctor visits, and more in real-time through Care Hub."
      />
      <Card
        icon="🏠"
        title="Post-Discharge Recovery"
        subtitle="After surgery, get an AI-powered recovery plan with medication tracking, exercises, diet plans, and daily check-ins."
        onPress={() => router.push("/main/post-discharge-care")}
      />
      <Button title="Go to Care Hub" onPress={() => openTab("/main/care-hub")} />
      <Button
        kind="outline"
        title="View All Surgeries"
        onPress={() => router.push("/main/elective-surgery")}
      />
      <Button kind="plain" title="Back to Home" onPress={() => openTab("/main/home")} />
      <Card title="Need Help?">
        <Text>Our surgery coordinators are available 24/7 to assist you.</Text>
        <Button kind="outline" title="Call Support" onPress={callSupport} />
      </Card>
    </Screen>
  );
}
