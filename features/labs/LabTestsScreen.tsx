/*
 * Lets a person fill one cart with tests and scans and book it, once the service check has
 * answered. Where the service is not offered, a page explaining this lies over the catalogue. The
 * cart holds ids and has three sources: names in the route, ticks on cards and tests found on a
 * prescription. Names and total are looked up from those ids in the loaded catalogue. Booking runs
 * through one function for both the total bar and the prescription sheet, and a finished booking
 * empties the cart and reloads the list of bookings.
 */
import { router } from "expo-router";
import { useState } from "react";
import type { LabTestCatalogueItem } from "@/domain/lab";
import { showAlert } from "@/platform/alert";
import { useReducedMotion } from "@/platform/motion";
import { useAnswer } from "@/services/load";
import { goBack, useParams } from "@/services/navigation";
import { scheduleFollowUpNotification } from "@/services/notifications";
import { useServiceCheck } from "@/services/serviceAvailability";
import { useUserId } from "@/stores/auth";
import { ComingSoonPage } from "@/widgets/ComingSoonPage";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { IconButton } from "@/widgets/kit/IconButton";
import { Notice } from "@/widgets/kit/Notice";
import { Overlay } from "@/widgets/kit/Overlay";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { TickCard } from "@/widgets/kit/TickCard";
import { TotalBar } from "@/widgets/kit/TotalBar";
import { ServiceCheck } from "@/widgets/ServiceCheck";
import { BookTestsSheet } from "./BookTestsSheet";
import { CatalogueBookings } from "./CatalogueBookings";
import {
  chosenItems,
  idsNamed,
  itemsIn,
  LISTS,
  type List,
  type Place,
  testTypeOf,
  totalOf,
} from "./catalogue";
import { PrescriptionSheet } from "./PrescriptionSheet";
import { usePrescription } from "./usePrescription";

const TITLE = "Lab Tests & Scans";

/**
 * The ids double as keys of LISTS, so the literal types from "as const" are what lets a chosen tab
 * index it.
 */
const PLACES = [
  { id: "home", icon: "🏠", label: "Home Collection" },
  { id: "center", icon: "🏥", label: "Diagnostic Center" },
] as const;

/** Tests and scans by kind, where they are offered. */
export function LabTestsScreen() {
  const offer = useServiceCheck("pathology");
  const [isExplained, setExplained] = useState(false);
  const reduced = useReducedMotion();

  // This return must stay below the three hooks, which have to run in the same order on each
  // render. Past it, offer.data is known to exist.
  if (!offer.data) return <ServiceCheck title={TITLE} offer={offer} />;
  const leave = () => {
    // Leaving also dismisses the overlay, so it does not depend on the navigation to go away.
    // Closing the overlay by itself only dismisses it and leaves the catalogue usable.
    setExplained(true);
    goBack();
  };
  return (
    <>
      <Catalogue />
      <Overlay
        label="Not offered here yet"
        visible={!offer.data.available && !isExplained}
        animationType={reduced ? "none" : "slide"}
        onRequestClose={() => setExplained(true)}
      >
        <ComingSoonPage
          serviceName="Lab Tests & Pathology Services"
          serviceType="pathology"
          pincode={offer.data.pincode ?? undefined}
          onGoBack={leave}
        />
      </Overlay>
    </>
  );
}

/** Tests from all lists are booked together; a photographed prescription fills the cart. */
function Catalogue() {
  const userId = useUserId();
  const { recommendedTest, taskTitle, preselectedTests } = useParams(
    "recommendedTest",
    "taskTitle",
    "preselectedTests",
  );
  const doing = "loading data";
  const catalogue = useAnswer("GET /api/lab-tests/categories", {}, { take: "categories", doing });
  const bookings = useAnswer("GET /api/lab-tests/bookings/:userId", { userId }, { take: "bookings", doing });
  // These get cards of their own above the lists. Being recommended ticks nothing; only
  // preselectedTests goes into the cart.
  const recommended = chosenItems(catalogue.data, idsNamed(catalogue.data, recommendedTest));
  const [place, setPlace] = useState<Place>("home");
  const [list, setList] = useState<List>("blood_tests");
  // Undefined means untouched, and an empty array means emptied on purpose. Only undefined falls
  // back to the tests named in the route, which is why clearing the cart sets [] here: undefined
  // would bring those tests back.
  const [changed, setCart] = useState<readonly string[]>();
  /** Until the person changes it, what a record has asked for. */
  const wanted = idsNamed(catalogue.data, preselectedTests);
  const cart = changed ?? wanted;
  const [isBooking, setBooking] = useState(false);
  // Found tests are added to the cart, not put in its place. The default parameter covers an
  // untouched cart: with a and b preselected and b and c found, the result is a, b, c, the Set
  // dropping the second b.
  const prescription = usePrescription((found) =>
    setCart((now = wanted) => [...new Set([...now, ...found])]),
  );
  const items = chosenItems(catalogue.data, cart);

  /** What needs a machine takes the whole cart to the center. */
  const book = () => {
    // The first center list that holds anything from the cart, or undefined when none does.
    const scans = LISTS.center.find(({ id }) =>
      itemsIn(catalogue.data, id).some((item) => cart.includes(item.id)),
    );
    // Someone already on the center tab keeps the list they were looking at.
    if (place === "home" && scans) {
      // Place and list change together because the booking sheet's test type is worked out from
      // both. One home test and one scan in the cart thus go out as a single center booking of the
      // scan's kind.
      setPlace("center");
      setList(scans.id);
    }
    setBooking(true);
  };

  const remind = async () => {
    prescription.close();
    // The reminder carries names, not ids, because idsNamed reads them back from the route when it
    // is opened. They are encoded so that a character such as & in a name cannot cut the query
    // short. The cart itself stays as it is.
    const names = items.map(({ name }) => name);
    // Tomorrow they stand in the cart again.
    const route = `/main/lab-tests?preselectedTests=${encodeURIComponent(names.join(","))}`;
    const isSet = await scheduleFollowUpNotification("🧪 Book your lab tests", names.join(", "), 24, {
      route,
    });
    if (isSet) showAlert("Reminder Set", "We'll remind you to book these tests tomorrow.");
    else
      showAlert(
        "No Reminder",
        "This device lets us send no reminders. Allow notifications in its settings, or book the tests now.",
      );
  };

  const offered = ({ id, name, description, price, tests }: LabTestCatalogueItem) => (
    <TickCard
      key={id}
      title={name}
      subtitle={description}
      parts={tests ? `Includes: ${tests.length} tests` : undefined}
      price={{ value: `₹${price}` }}
      value={cart.includes(id)}
      onChange={(chosen) => {
        // Taking the id out first keeps it from standing in the cart twice. The first tick or
        // untick also turns preselected tests into the person's own choice: with a and b
        // preselected, unticking a stores just b.
        const others = cart.filter((each) => each !== id);
        setCart(chosen ? [...others, id] : others);
      }}
    />
  );

  return (
    <>
      <Screen
        title={TITLE}
        subtitle="Home collection & diagnostic centers"
        right={<IconButton icon="📤" label="Upload Prescription" onPress={prescription.read} flush="right" />}
        footer={
          cart.length ? (
            <TotalBar
              parts={[`${cart.length} tests selected`]}
              total={`₹${totalOf(items)}`}
              action={{ title: "Proceed to Book", onPress: book }}
            />
          ) : null
        }
      >
        {recommendedTest || taskTitle ? (
          <Notice
            icon="👶"
            title="From Mom & Baby ZaveRoz"
            text={`Recommended: ${recommendedTest || taskTitle}\nSearch or browse below to book this test`}
          />
        ) : null}
        {recommended.map(offered)}
        <Card
          testID="book-lab-test-btn"
          icon="🔬"
          title="Book Lab Test"
          subtitle="Find best labs • AI recommendations • Home collection"
          onPress={() => router.push("/main/lab-booking")}
        />
        <Card
          testID="compare-lab-prices-btn"
          icon="⚖️"
          title="Compare Prices"
          subtitle="Compare up to 3 labs • Find best value"
          onPress={() => router.push("/main/lab-compare")}
        />
        <Card
          icon="📋"
          title="Upload Prescription"
          subtitle="AI reads & suggests tests automatically"
          onPress={prescription.read}
        />
        <Tabs
          label="Where the tests are done"
          options={PLACES}
          value={place}
          onChange={(next) => {
            setPlace(next);
            // Each place has its own lists, so the kind chosen under the other tab may not exist
            // here. The first one of the new place is taken.
            setList(LISTS[next][0].id);
          }}
        />
        <Chips strip label="Kind of test" options={LISTS[place]} value={list} onChange={setList} />
        <Section title={place === "home" ? "Home Sample Collection" : "Visit Diagnostic Center"}>
          <Loaded load={catalogue} failed="The tests could not be loaded.">
            {(all) => itemsIn(all, list).map(offered)}
          </Loaded>
        </Section>
        <CatalogueBookings bookings={bookings} />
      </Screen>
      <BookTestsSheet
        visible={isBooking}
        testType={testTypeOf(place, list)}
        testIds={cart}
        items={items}
        onClose={() => setBooking(false)}
        onBooked={() => {
          setBooking(false);
          setCart([]);
          bookings.refresh();
        }}
      />
      {prescription.isOpen ? (
        <PrescriptionSheet
          busy={prescription.busy}
          analysis={prescription.analysis}
          onClose={prescription.close}
          onBook={() => {
            // The prescription sheet goes first, so that it and the booking sheet are not open
            // together.
            prescription.close();
            book();
          }}
          onRemind={remind}
          onSkip={() => {
            prescription.close();
            prescription.forget();
            // Skipping empties the whole cart, including tests ticked by hand or preselected by
            // the route. Merely closing the sheet keeps them.
            setCart([]);
          }}
        />
      ) : null}
    </>
  );
}
