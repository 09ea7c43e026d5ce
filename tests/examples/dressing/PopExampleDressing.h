#pragma once

#include "client/ui/PopUpBase.h"
#include "protocol/Enums.h"

class AvatarWindow;
class UserProfileUI;

// An avatar in a window, which the player turns and dresses, and a profile picture.
class PopExampleDressing : public PopUpBase {
    COMPONENT(PopExampleDressing, PopUpBase)
public:
    static Ref<PopExampleDressing> CreatePopup() {
        return CreateFrom<PopExampleDressing>("Popup/Example/PopExampleDressing");
    }
    void Open();

private:
    void OnClickGender(GenderType gender);
    void OnClickCostume(int64_t costume);
    void OnClickUndress();

    Ref<AvatarWindow> _dancer;
    Ref<UserProfileUI> _profile;
};
