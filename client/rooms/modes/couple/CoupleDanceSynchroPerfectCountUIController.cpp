/*
 * Keeps one counter for each team colour, copied from a template and placed under a common parent.
 * Wake hides the template and the parent, so counters can be created and set early and appear only
 * after SetEnableUI(true). Counts and releases for a colour without a counter are ignored.
 */
#include "client/rooms/modes/couple/CoupleDanceSynchroPerfectCountUIController.h"

#include "client/rooms/modes/couple/CoupleDanceSynchroPerfectCountUI.h"

DESCRIBE(CoupleDanceSynchroPerfectCountUIController, _instantiateObject, _useParent)

void CoupleDanceSynchroPerfectCountUIController::Wake() {
    CommonBehaviour::Wake();
    _instantiateObject->GetObject().SetActive(false);
    SetEnableUI(false);
}

void CoupleDanceSynchroPerfectCountUIController::SetEnableUI(bool enable) { _useParent->SetActive(enable); }

void CoupleDanceSynchroPerfectCountUIController::CreateSynchroPerfectCountUI(TeamColor teamColor,
                                                                             const Ref<Transform>& transform) {
    // Partners share a colour, so a caller that goes through all dancers asks twice for each
    // couple; the second call ends here.
    if (_useObjectList.contains(teamColor)) return;
    Ref<CoupleDanceSynchroPerfectCountUI> counter = Instantiate(_instantiateObject, &*_useParent);
    _useObjectList[teamColor] = counter;
    // The template was switched off in Wake, so the copy is switched on itself. It starts at 0,
    // which keeps its group hidden until the first count.
    counter->GetObject().SetActive(true);
    counter->SetCount(0);
    counter->SetFollowTransform(transform);
}

void CoupleDanceSynchroPerfectCountUIController::SetSynchroPerfectCount(TeamColor teamColor, int count) {
    if (auto counter = _useObjectList.find(teamColor); counter != _useObjectList.end())
        counter->second->SetCount(count);
}

void CoupleDanceSynchroPerfectCountUIController::ReleaseObject(TeamColor teamColor) {
    auto counter = _useObjectList.find(teamColor);
    if (counter == _useObjectList.end()) return;
    // The object is destroyed before the entry is erased, because erasing invalidates the iterator
    // that leads to it. Afterwards the colour can get a new counter.
    Destroy(counter->second->GetObject());
    _useObjectList.erase(counter);
}
