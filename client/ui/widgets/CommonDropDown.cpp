/*
 * Plays a sound as the list opens and closes, and registers the dropdown as a pop-up for just as
 * long as its list is there.
 */
#include "client/ui/widgets/CommonDropDown.h"

#include "client/app/sound/SoundManager.h"

DESCRIBE(CommonDropDown, _clickSound, _clickSoundVolume)

void CommonDropDown::OnPointerClick(PointerEventData& data) {
    Base::OnPointerClick(data);
    // Asked after the base, since not every click opens the list.
    if (IsOpen()) AddPopUpIInterface();
    PlayClick();
}

void CommonDropDown::DestroyBlocker(const Ref<SceneObject>& blocker) {
    RemovePopUpIInterface();
    Base::DestroyBlocker(blocker);
    PlayClick();
}

void CommonDropDown::PlayClick() const {
    if (IsInteractable()) SoundManager::Instance().Play(_clickSound, _clickSoundVolume);
}
