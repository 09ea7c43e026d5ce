/*
 * Keeps one scenario for each tutorial, and a list of the screen parts at which their steps point.
 * Initialize builds the scenarios afresh, taking a registered class where there is one and
 * otherwise a simple scenario made from the table rows. Both stores are shared by the whole
 * program, so progress kept in a scenario outlasts the screen that shows it.
 */
#include "client/tutorial/TutorialManager.h"

#include "client/tutorial/TutorialSenario_Simple.h"

DESCRIBE_ENUM(TutorialTargetObjectType, Circle, Rectangle)

namespace {

std::map<TutorialType, std::shared_ptr<TutorialSenario>> _tutorialList;
// Holds at most one entry for each pair of tutorial and phase, which AddTargetObject ensures.
std::vector<TutorialTargetObjectInfo> _targetObjectList;

auto IsFor(TutorialType tutorial, int phase) {
    return [=](const TutorialTargetObjectInfo& target) { return target.Tutorial == tutorial && target.Phase == phase; };
}

bool IsTutorial(TutorialType type) {
    using enum TutorialType;
    return type != NewPlayer_Start && type != NewPlayer_End && type != MAX;
}

// A registered class wins even if the table has no rows for it. The simple scenario reads its rows
// in its constructor, so the tables must be loaded by now; without rows the result is null and the
// tutorial stays unlisted.
std::shared_ptr<TutorialSenario> MakeSenario(TutorialType tutorial) {
    if (auto own = TutorialSenarioClass::MakeFor(tutorial)) return own;
    auto simple = std::make_shared<TutorialSenario_Simple>(tutorial);
    return simple->HasPhases() ? simple : nullptr;
}

} // namespace

// Resets the progress but keeps the scenarios in the map, so GetTutorial still finds them until
// Initialize replaces them.
void TutorialManager::Clear() {
    for (const auto& [type, senario] : _tutorialList) senario->Clear();
}

void TutorialManager::Initialize() {
    ClearTargetObjectList();
    _tutorialList.clear();
    for (const EnumValue& value : TypeOf<TutorialType>().values) {
        auto tutorial = static_cast<TutorialType>(value.value);
        if (!IsTutorial(tutorial)) continue;
        if (auto senario = MakeSenario(tutorial)) _tutorialList[tutorial] = senario;
    }
}

std::shared_ptr<TutorialSenario> TutorialManager::GetTutorial(TutorialType tutorial) {
    auto found = _tutorialList.find(tutorial);
    return found != _tutorialList.end() ? found->second : nullptr;
}

void TutorialManager::AddTargetObject(const TutorialTargetObjectInfo& target) {
    auto known = std::ranges::find_if(_targetObjectList, IsFor(target.Tutorial, target.Phase));
    if (known != _targetObjectList.end())
        *known = target;
    else
        _targetObjectList.push_back(target);
}

std::optional<TutorialTargetObjectInfo> TutorialManager::GetTargetObject(TutorialType tutorial, int phase) {
    auto found = std::ranges::find_if(_targetObjectList, IsFor(tutorial, phase));
    // An entry whose object is gone counts as none. It stays in the list until its screen adds it
    // again or the list is cleared.
    if (found == _targetObjectList.end() || !found->TargetObject) return std::nullopt;
    return *found;
}

void TutorialManager::ClearTargetObjectList() { _targetObjectList.clear(); }
