/*
 * Stores the value set on the timing page as the dance battle's judgement option.
 */
#include "client/rhythm/DanceBattleTimingTestUI.h"

#include "client/app/options/OptionDataManager.h"

DESCRIBE(DanceBattleTimingTestUI)

void DanceBattleTimingTestUI::ControlComplete() {
    OptionDataManager::Instance().SetDanceBattleJudgementControlValue(ControlValue());
}
