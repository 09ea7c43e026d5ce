/*
 * Holds the progress of a tutorial and opens the screen that plays its steps. A play call clears
 * the list, lets the subclass fill it through UpdatePlayTutorialPhase, and hands it to the popup.
 * The screen reports back through OnPhaseStart and OnPhaseEnd, which move the current phase and
 * settle completion. The registry at the end lets subclasses announce themselves before the
 * manager asks for them.
 */
#include "client/tutorial/TutorialSenario.h"

#include "client/tutorial/PopTutorialUI.h"
#include "client/tutorial/TutorialManager.h"

void TutorialSenario::Initialize(uint8_t startPhase, uint8_t completePhase, uint8_t completeRequestPhase) {
    _startPhase = startPhase;
    _completePhase = completePhase;
    _completeRequestPhase = completeRequestPhase;
}

bool TutorialSenario::IsPlay() const {
    // With start 1 and complete 9, the phases 1 to 8 count as playing; 0, before the first step,
    // does not.
    return !_isComplete && _startPhase <= _currentPhase && _currentPhase <= _completePhase;
}

void TutorialSenario::PlayTutorialPhaseSingle(uint8_t phase) {
    _playPhaseList.clear();
    UpdatePlayTutorialPhase(phase);
    OpenTutorialUI();
}

void TutorialSenario::PlayTutorialPhase(const std::vector<uint8_t>& phases) {
    if (phases.empty()) return;
    auto next = std::ranges::find_if(phases, [this](uint8_t phase) { return IsValidPhase(phase); });
    // With phases {3, 4}, a current phase of 2 plays 3 and a current phase of 3 plays 4. If
    // neither comes next, it begins again at 3.
    PlayTutorialPhaseSingle(next != phases.end() ? *next : std::ranges::min(phases));
}

void TutorialSenario::OnPhaseStart(uint8_t phase, const Row&) { SetCurrentPhase(phase); }

// Reads the current phase, not the argument, so OnPhaseStart must have run for this step. With
// complete at 9, the end of phase 8 completes the tutorial.
void TutorialSenario::OnPhaseEnd(uint8_t, const Row&) { _isComplete = NextPhase() == _completePhase; }

void TutorialSenario::Clear() {
    _currentPhase = 0;
    _isComplete = _isGivenUp = false;
    _playPhaseList.clear();
}

uint8_t TutorialSenario::GetDefaultNextPhase(uint8_t phase) const {
    // The complete phase follows itself, so the count stops there.
    return phase == _completePhase ? phase : static_cast<uint8_t>(phase + 1);
}

void TutorialSenario::SetCurrentPhase(uint8_t phase) { _currentPhase = phase; }

void TutorialSenario::OpenTutorialUI() {
    if (_playPhaseList.empty()) return;
    _isGivenUp = false;
    // Passes the shared pointer from the manager, so the scenario has to be registered there under
    // this tutorial.
    if (Ref<PopTutorialUI> screen = PopTutorialUI::CreatePopup())
        screen->StartPlaySequence(TutorialManager::GetTutorial(Tutorial), _playPhaseList);
}

namespace {
struct KnownClass {
    TutorialSenarioClass::Phases phases;
    TutorialSenarioClass::Make make;
};
std::map<TutorialType, KnownClass>& Classes() {
    // Built at first use, because the registering objects are static in other .cpp files and the
    // order in which those are initialized is not fixed.
    static std::map<TutorialType, KnownClass> classes;
    return classes;
}
} // namespace

TutorialSenarioClass::TutorialSenarioClass(TutorialType tutorial, Phases phases, Make make) {
    Classes()[tutorial] = {phases, make};
}

std::shared_ptr<TutorialSenario> TutorialSenarioClass::MakeFor(TutorialType tutorial) {
    auto found = Classes().find(tutorial);
    if (found == Classes().end()) return nullptr;
    std::shared_ptr<TutorialSenario> senario = found->second.make();
    const Phases& phases = found->second.phases;
    // The numbers arrive after construction, so a subclass made here cannot use them in its
    // constructor.
    senario->Initialize(phases.start, phases.complete, phases.completeRequest);
    return senario;
}
