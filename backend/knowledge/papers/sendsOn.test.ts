import { sendsOn } from "./sendsOn";

test.each([
  ["now", "Turant zila aspatal le jayein"],
  ["now", "For SNCU"],
  ["now", "Shifted to the district hospital by 108"],
  ["now", "Please admit her and start antibiotics after taking cultures"],
  ["now", "Please admit him today"],
  ["now", "Sent to Sankara Nethralaya - go now"],
  ["now", "Kindly take patient to PGI tonight"],
  ["today", "Sent to surgery dept of Krishna Medical College today"],
  ["today", "To be shown at Indira Gandhi Institute today"],
  ["today", "Ref: Ortho, Civil Hosp., urgent"],
  ["today", "RIG not available here, have it at district hospital today"],
  ["now", "Advice: Go to the nearest hospital immediately"],
  ["today", "Pt to be admitted today under medicine"],
  ["today", "Advised admission, family wants home Rx - risk explained"],
  ["soon", "TSP to higher centre"],
  ["soon", "ICT now, Anti-D at 28 weeks - refer GH"],
  ["soon", "Admit"],
  // Only if something happens
  ["if", "Refer to GMC if SpO2 falls below 90"],
  [undefined, "Black stool, fainting: go to casualty at once"],
  ["if", "Go to a hospital at once for the worst headache of your life, or weakness of one side"],
  ["if", "In emergency go to the nearest hospital"],
  // On another day
  [undefined, "Please admit Mr Rao for hernia repair on 12 January"],
  [undefined, "Patient was shifted to ward from ICU on day 3"],
  // Nobody is sent
  [undefined, "No need for admission at present"],
  [undefined, "Medicines before admission: Tab. Telma 40"],
  [undefined, "Referred by Dr. Kulkarni, City Hospital"],
  [undefined, "Ref: Dr. Kulkarni, City Hospital   Priority: Urgent"],
  [undefined, "Sample sent to Civil Hospital today"],
  [undefined, "Seen at Civil Hospital today, sent home"],
  [undefined, "Refer to the table below for normal values"],
  [undefined, "Sugar < 70: 3 tsp sugar in water at once"],
])("%s is how soon somebody is sent on by %j", (soon, said) => {
  expect(sendsOn(said)).toBe(soon);
});
