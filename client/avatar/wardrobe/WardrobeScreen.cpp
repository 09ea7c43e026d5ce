#include "client/avatar/wardrobe/WardrobeScreen.h"

#include "client/avatar/wardrobe/WardrobeUtility.h"

DESCRIBE(WardrobeScreen)

void WardrobeScreen::CheckCloseAndAvatarChange() {
    if (!_leaving.IsRunning()) _leaving = StartTask(Leave());
}

Task<> WardrobeScreen::Leave() {
    if (co_await MayLeave()) SceneMove();
}

Task<bool> WardrobeScreen::MayLeave() { return WardrobeUtility::CheckCloseAndAvatarChange(ShownOutfit()); }
