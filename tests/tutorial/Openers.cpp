/*
 * Defines openers for two popups by name; each takes its arguments from the words that follow, in
 * the order in which it reads them.
 */
#include "client/tutorial/TutorialUtility.h"
#include "client/tutorial/senario/PopSenarioUI.h"
#include "tests/playing/Opener.h"

static const Opener senario("PopSenarioUI", [](Player&, Words& words) {
    PopSenarioUI::CreatePopup()->OpenPop(SenarioUtility::SenarioType::LoadOfStar, /*isDefaultResource=*/false,
                                         words.Take());
});
static const Opener tutorial("PopTutorialUI", [](Player&, Words& words) { // open PopTutorialUI Dancinghall 2
    TutorialType type = ParseEnum<TutorialType>(words.Take()).value();
    // The phase has to fit into eight bits: 256 would become 0.
    TutorialManager::GetTutorial(type)->PlayTutorialPhaseSingle(static_cast<uint8_t>(words.TakeNumber()));
});
