#pragma once

#include "client/ui/PopUpBase.h"
#include "protocol/Room.h"

class Button;
class RoomDefaultSettingUI;
class RoomSkinSettingUI;

enum class RoomCreateUIType : int { None, Default, Skin };
DESCRIBED_ENUM(RoomCreateUIType)

// The button of a page.
struct RoomCreateButtonInfo {
    RECORD(RoomCreateButtonInfo)
    RoomCreateUIType UIType{};
    Ref<Button> Button;
};

// A new room: what is danced in it, its name, its code, who may watch, and its skin.
class CreateRoomPopUp : public PopUpBase {
    COMPONENT(CreateRoomPopUp, PopUpBase)
public:
    void OpenPop();
    void OnClickConfirm();

private:
    void SetSettingType(RoomCreateUIType settingUIType);
    void SetTutorialData(const std::string& roomName);
    bool HasTicket(GameCategory category);
    void GoToStore();
    Task<> CreateRoom(Messages::RoomSettingOptions settings, std::string password);

    std::vector<RoomCreateButtonInfo> _roomCreateButtonInfo;
    Ref<RoomDefaultSettingUI> _roomDefaultSettingUI;
    Ref<RoomSkinSettingUI> _roomSkinSettingUI;
    Ref<RectTransform> _tutorial_confirmBtnObject;
    TaskHandle _creating;
};
