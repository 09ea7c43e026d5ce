/*
 * Shows either the gauge or the finish panel, depending on the level. It stays hidden and empty
 * from Wake until the game mode enables it, and the mode sets kind and fill separately.
 */
#include "client/rooms/modes/freestyle/FreeStyleGaugeUI.h"

#include "client/rooms/modes/freestyle/FreeStylePatterns.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"

DESCRIBE(FreeStyleGaugeUI, _uiGroup, _gaugeGroup, _finishGroup, _gaugeImage, _finishText, _finishLight)

void FreeStyleGaugeUI::Wake() {
    CommonBehaviour::Wake();
    SetEnableUI(false);
    SetGauge(0);
}

void FreeStyleGaugeUI::SetEnableUI(bool enable) { _uiGroup->SetActive(enable); }
void FreeStyleGaugeUI::SetGauge(float gaugeRate) { _gaugeImage->SetFillAmount(gaugeRate); }

static const char* TitleOf(NoteLevel level) {
    return level == NoteLevel::Level_TripleFinish   ? "freestyle_triple_finish"
           : level == NoteLevel::Level_DoubleFinish ? "freestyle_double_finish"
                                                    : "freestyle_finish";
}

// The two groups exclude each other. A normal level stops here; a finish also gets its title and
// restarts the flash, so each call with a finish level flashes again.
void FreeStyleGaugeUI::SetGaugeUIType(NoteLevel noteLevel) {
    bool isFinish = FreeStyleLevels::IsFinish(noteLevel);
    _gaugeGroup->SetActive(!isFinish);
    _finishGroup->SetActive(isFinish);
    if (!isFinish) return;
    _finishText->SetLanguage(TitleOf(noteLevel));
    _finishLight->Play("Flash");
}
