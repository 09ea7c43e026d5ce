/*
 * Stores the value set on this page as the option for one-sided judgement.
 */
#include "client/rhythm/OneSideTimingTestUI.h"

#include "client/app/options/OptionDataManager.h"

DESCRIBE(OneSideTimingTestUI)

void OneSideTimingTestUI::ControlComplete() {
    OptionDataManager::Instance().SetOneSideJudgementControlValue(ControlValue());
}
