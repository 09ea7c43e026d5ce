/*
 * Handles what dressing screens share: it passes on player changes while open and puts one
 * question before every way out. Derived screens supply the outfit, the question or the way back
 * by overriding.
 */
#include "client/avatar/wardrobe/WardrobeScreen.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/avatar/wardrobe/WardrobeUtility.h"
#include "client/avatar/wardrobe/dressroom/DressroomScene_FoldoutGroupUI.h"

DESCRIBE(WardrobeScreen, _foldoutGroupUI)

void WardrobeScreen::Open() {
    AddPacketBaseCallback();
    _isOpen = true;
}

void WardrobeScreen::Close() {
    _isOpen = false;
    RemovePacketBaseCallback();
}

void WardrobeScreen::OnPlayerChanged(const PlayerChanges& news) {
    // _isOpen is tested again for the items, since the costume handler may have closed the screen.
    if (_isOpen && news.Costumes) OnCostumesChanged();
    if (_isOpen && news.Items) OnItemsChanged();
}

void WardrobeScreen::FoldoutActionBtnGroup(bool appear, bool action) {
    if (_foldoutGroupUI) _foldoutGroupUI->FoldoutAction(action, appear);
}

TaskHandle WardrobeScreen::CheckCloseAndAvatarChange(std::optional<SceneType> target) {
    // While a departure is under way a further call gets that same task, and its own target is
    // ignored. Otherwise two questions could be open at once.
    if (!_leaving.IsRunning()) _leaving = StartTask(Leave(target.value_or(WayBack())));
    return _leaving;
}

Task<> WardrobeScreen::Leave(SceneType target) {
    // A no from MayLeave ends the task without a move, and the next call can ask again.
    if (co_await MayLeave()) SceneMove(target);
}

SceneType WardrobeScreen::WayBack() const { return SceneType::Main; }
void WardrobeScreen::SceneMove(SceneType target) { SceneLoader::SceneLoad(target); }

Task<bool> WardrobeScreen::MayLeave() { return WardrobeUtility::CheckCloseAndAvatarChange(ShownOutfit()); }
