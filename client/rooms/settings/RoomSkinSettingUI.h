#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rooms/settings/RoomSkinUI.h"
#include "client/rooms/settings/ViewCopies.h"
#include "protocol/Enums.h"

// The skin of a new room: those that are free, and those that the player has.
class RoomSkinSettingUI : public CommonBehaviour {
    COMPONENT(RoomSkinSettingUI, CommonBehaviour)
public:
    void SetData(int64_t defaultSelectIndex) { _selectSkinIndex = defaultSelectIndex; }
    void EnableUI(bool enable, GameCategory selectGameCategory);
    void SelectSkin(int64_t selectSkinIndex);
    int64_t SelectSkinIndex() const { return _selectSkinIndex; }

private:
    Ref<RoomSkinUI> _roomSkinUI; // the first one
    ViewCopies<RoomSkinUI> _skins;
    int64_t _selectSkinIndex = 0;
};
