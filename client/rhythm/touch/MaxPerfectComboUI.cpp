/*
 * Keeps two banners hidden from the start and plays either of them on request.
 */
#include "client/rhythm/touch/MaxPerfectComboUI.h"

DESCRIBE(MaxPerfectComboUI, _maxComboUIGroup, _maxPerfectUIGroup, _resultDelayTime)

void MaxPerfectComboUI::Wake() {
    CommonBehaviour::Wake();
    DisableUI();
}

static void Restart(SceneObject& banner) {
    // Switching on an object that is already on changes nothing, so it goes off first to play
    // again.
    banner.SetActive(false);
    banner.SetActive(true);
}

void MaxPerfectComboUI::StartMaxComboAnimation() { Restart(*_maxComboUIGroup); }
void MaxPerfectComboUI::StartMaxPerfectAnimation() { Restart(*_maxPerfectUIGroup); }

void MaxPerfectComboUI::DisableUI() {
    _maxComboUIGroup->SetActive(false);
    _maxPerfectUIGroup->SetActive(false);
}
