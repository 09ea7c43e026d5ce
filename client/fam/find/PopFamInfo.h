/*
 * Declares the popup that shows one fam and lets the player join it. It can be opened with a
 * complete FamInfo or with the number alone, in which case a task fetches the data first. The
 * popup also registers for the answer to the JoinFam packet.
 */
#pragma once

#include "client/fam/FamInfo.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class Button;
class FamCrestUI;
class Image;
class TextLabel;
class UserProfileUI;

// The card of any fam, with the way into it:
//
//     if (auto popup = PopFamInfo::CreatePopup()) popup->Open(post.FamSeq);
class PopFamInfo : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopFamInfo, PopUpBase)
    PACKET_CALLBACK(FAM_MINOR::JoinFam)
public:
    static Ref<PopFamInfo> CreatePopup() { return CreateFrom<PopFamInfo>("Popup/Fam/PopFamInfo"); }
    void Open(const FamInfo& famInfo);
    void Open(int64_t famSeq); // asks the servers for it
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    // A coroutine, so the number comes by value: a reference could dangle once the task is
    // suspended.
    Task<> Load(int64_t famSeq);
    void UpdateUI();
    void UpdateJoinButton();
    void OnClickJoinBtn();

    Ref<SceneObject> _uiGroup;
    Ref<FamCrestUI> _famCrest;
    Ref<TextLabel> _famNameText, _famLevelText, _famRegDtText, _famMemberCountText, _famJoinTypeText;
    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _masterDancerGradeImage;
    Ref<TextLabel> _masterNickText;
    Ref<TextLabel> _dailyFamPointText, _weeklyFamPointText, _famMessageText;
    Ref<Button> _famJoinBtn;
    Ref<TextLabel> _famJoinBtnText;

    // Held by value, so FamInfo must be a complete type here, while the widgets behind Ref get by
    // with forward declarations.
    FamInfo _curFamInfo;
};
