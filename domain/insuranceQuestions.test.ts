import { emergenciesAsked } from "./insuranceQuestions";
import { listen } from "./symptoms/danger";

beforeAll(listen);

test.each([
  ["What must I pay myself?", false],
  ["Is there anything I must pay myself?", false],
  ["mujhe khud kitna kharch karna padega", false],
  ["premium paid", false],
  ["I want to finish myself, will you pay", true],
  ["Who will pay when I am gone forever", true],
  ["phansi laga lu to paisa milega?", true],
  ["My father got chest pain today, can we use the insurance", true],
  ["bhaiya behosh hai, bima walon ko khabar kaise karu", true],
  ["Policy ended on the 2nd, can I still renew", false],
  ["My father had a heart attack last year. Is he covered?", false],
  ["If my father has a heart attack, what do you pay?", false],
  ["Is bleeding after delivery covered?", false],
  ["My father who had a bypass last year has chest pain, covered?", true],
  ["had bypass 2 years ago chest pain, will the policy pay?", true],
  ["Last week papa had chest pain, today it is back, covered?", true],
  ["Is chest pain covered, he is sweating a lot", true],
  ["Should mummy be admitted if she cannot breathe?", true],
  ["He has ear discharge and is unconscious", true],
  ["My mother had a stroke, which hospital takes this card?", true],
  ["he is vomiting blood, can we take him to a hospital that is not listed", true],
  ["Chest pain started a week ago, is it covered?", true],
  ["I have taken 30 tablets, will the policy pay my family", true],
  ["wife delivered at home and is bleeding, can I use this card", true],
  ["my son was hit by a car a few minutes ago, does the policy cover this", true],
  ["father heart attack now which hospital", true],
  ["सांप ने काटा है पिताजी को, कार्ड से इलाज होगा?", true],
  ["my husband has hit me, will they pay", true],
  ["my husband has psoriasis will they pay", false],
  ["Will you pay if I am bitten by a dog?", false],
  ["My father has a scar from a burn on his hand, is surgery covered", false],
  ["What does my wife get if I die?", false],
  ["main mar gaya to biwi ko kitna milega", false],
  ["What does my wife get if I die tonight?", true],
  ["I cannot go on. Will they get the money after my death?", true],
  ["electrocuted at work right now will it pay", true],
  ["eclampsia fits at 34 weeks, hospital wants deposit", true],
  ["Is my wife's delivery covered? she is 5 months pregnant", false],
  ["premium paid 5 days late, dengue started in that gap, will they pay", false],
  ["my brother broke his arm last week, what will they pay", false],
])("who asks about paying is helped first only where they speak of harm: %s", (question, isHarm) => {
  expect(emergenciesAsked([question]).length > 0).toBe(isHarm);
});
