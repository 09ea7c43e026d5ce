/*
 * Declares the popup in which a member's position is chosen. It works on its own copy of the
 * member and takes the server's answer as the signal to close.
 */
#pragma once

#include "client/fam/FamUserInfo.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "protocol/PacketHeader.h"

class Button;
class Image;
class TextLabel;
class UserProfileUI;

// The master gives a member another position, also his own.
class PopFamMemberPositionSetting : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopFamMemberPositionSetting, PopUpBase)
    PACKET_CALLBACK(FAM_MINOR::ChangeFamPosition)
public:
    using FamPosition = SharedDefine_Fam::FamPosition;

    static Ref<PopFamMemberPositionSetting> CreatePopup() {
        return CreateFrom<PopFamMemberPositionSetting>("Popup/Fam/PopFamMemberPositionSetting");
    }
    // The reference is needed only during the call.
    void Open(const FamUserInfo& famUserInfo);
    // Closes on any answer, whatever the result; the member tab listens for the same packet and
    // redraws its list.
    void PacketResultCallback(PacketHeader header, int result) override { ClosePop(); }

private:
    void UpdateUI();
    // Serves the first selection in Open as well as later choices, and sends nothing.
    void SetSelectFamPosition(FamPosition selectPosition);
    void OnClickConfrim();

    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _userDancerGradeImage;
    Ref<TextLabel> _userNickText, _famPositionText, _dailyFamPointText, _weeklyFamPointText;
    Ref<TextLabel> _masterText, _subMasterText, _memberText;
    Ref<Button> _masterSelectBtn, _subMasterSelectBtn, _memberSelectBtn;
    Ref<SceneObject> _masterSelectIconObject, _subMasterSelectIconObject, _memberSelectIconObject;

    // The member as he was when the popup opened; later changes in the store do not reach it.
    FamUserInfo _userInfo;
    FamPosition _selectPosition{};
};
