/*
 * Shows and hides the finish display. Either start method turns on the shared group itself, so
 * they work in any order, and DisableUI hides group and effect.
 */
#include "client/rhythm/touch/MaxBeatFinishUI.h"

#include "client/rhythm/stage/titles/RidUvevFinish.h"

DESCRIBE(MaxBeatFinishUI, _uiGroup, _finishNoteTimeEffect, _ridUvevFinish)

void MaxBeatFinishUI::Wake() {
    CommonBehaviour::Wake();
    DisableUI();
}

void MaxBeatFinishUI::Initialized(float bpmSpeed) { _ridUvevFinish->Initialized(bpmSpeed); }

void MaxBeatFinishUI::StartFinishTime() {
    _uiGroup->SetActive(true);
    // Off and on, so that it starts afresh if still active.
    _finishNoteTimeEffect->SetActive(false);
    _finishNoteTimeEffect->SetActive(true);
}

void MaxBeatFinishUI::StartFinishTimeTitle() {
    _uiGroup->SetActive(true);
    _ridUvevFinish->PlayFinish();
}

void MaxBeatFinishUI::DisableUI() {
    _uiGroup->SetActive(false);
    _finishNoteTimeEffect->SetActive(false);
}
