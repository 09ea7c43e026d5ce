#pragma once

#include "client/rooms/settings/RoomSettingUIType.h"
#include "client/ui/PopUpBase.h"
#include "protocol/Room.h"

class Button;
class RoomDefaultSettingUI;
class RoomDifficultySettingUI;
class RoomMusicSettingUI;
class RoomStageSettingUI;

// The button of a page.
struct RoomSettingButtonInfo {
    RECORD(RoomSettingButtonInfo)
    RoomSettingUIType UIType{};
    Ref<Button> Button;
};

// The settings of the room, for its master. OK sends all of them at once; the room changes when the server says so.
class RoomSettingChangePop : public PopUpBase {
    COMPONENT(RoomSettingChangePop, PopUpBase)
public:
    void OpenPop(RoomSettingUIType settingUIType, const Messages::RoomSimpleOptions& currentRoomSettingInfo,
                 const std::string& password);

private:
    void SetSettingType(RoomSettingUIType settingUIType);
    void HidePagesWithoutChoice(GameCategory category);
    void FollowCategory(); // what is chosen next is for that one
    Messages::RoomSettingOptions GetSettings() const;
    void OnClickRoomSetting();

    std::vector<RoomSettingButtonInfo> _settingButtons;
    Ref<RoomDefaultSettingUI> _roomDefaultSettingUI;
    Ref<RoomMusicSettingUI> _roomMusicSettingUI;
    Ref<RoomDifficultySettingUI> _roomDifficultySettingUI;
    Ref<RoomStageSettingUI> _roomStageSettingUI;

    GameCategory _category{};  // for which the other pages are
    int64_t _gameRoomSkin = 0; // stays as it is
};
