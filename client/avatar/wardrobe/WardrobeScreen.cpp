#include "client/avatar/wardrobe/WardrobeScreen.h"

#include "client/avatar/wardrobe/WardrobeUtility.h"

DESCRIBE(WardrobeScreen)

void WardrobeScreen::Open() {
    AddPacketBaseCallback();
    _isOpen = true;
}

void WardrobeScreen::Close() {
    _isOpen = false;
    RemovePacketBaseCallback();
}

void WardrobeScreen::OnPlayerChanged(const PlayerChanges& news) {
    if (_isOpen && news.Costumes) OnCostumesChanged();
    if (_isOpen && news.Items) OnItemsChanged();
}

void WardrobeScreen::CheckCloseAndAvatarChange() {
    if (!_leaving.IsRunning()) _leaving = StartTask(Leave());
}

Task<> WardrobeScreen::Leave() {
    if (co_await MayLeave()) SceneMove();
}

Task<bool> WardrobeScreen::MayLeave() { return WardrobeUtility::CheckCloseAndAvatarChange(ShownOutfit()); }
