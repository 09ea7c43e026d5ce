/*
 * Lets the player try frames around his present picture and confirm one that he may use. OpenTab
 * lists the plain frame and the viewable ones from the table, and loads the player's picture,
 * which the cells borrow for their previews. A tapped cell calls Select, which stores the pick in
 * _choice, and ShowChoice then redraws the preview, the texts, the button and the cells.
 */
#include "client/avatar/profile/ProfileChange_Frame.h"

#include "client/avatar/profile/PopProfileChange.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/avatar/profile/UserProfileUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/pictures/DownLoadImageManager.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Button.h"

DESCRIBE(ProfileChange_FrameScrollItemUI, _userProfileUI, _nameText, _selectObject, _useObject, _lockObject,
         OnClickSelect)
DESCRIBE(ProfileChange_FrameScrollItem)
DESCRIBE(ProfileChange_FrameScrollController)
DESCRIBE(ProfileChange_Frame, _curUserProfileUI, _nameText, _desText, _confirmBtn, _scrollController, OnClickConfirm)

// The plain one is no item.
static std::string NameOf(int64_t frameIndex) {
    // An index without a table row gets the plain frame's name.
    auto frame = UserProfileUtility::GetItemUserProfileFrameTableData(frameIndex);
    return frame ? frame->ItemName() : LanguageUtility::GetDescription("profile_frame_plain");
}

// ---- A frame to choose

void ProfileChange_FrameScrollItemUI::UpdateContent(int64_t frameIndex) {
    _frameIndex = frameIndex;
    _nameText->SetText(NameOf(frameIndex));
    // This marks the frame in the player's profile, while RefreshContent marks the one being
    // tried; they differ until a change goes through.
    _useObject->SetActive(frameIndex == NetDataManager::PlayerData().ProfileInfo.FrameIndex);
    RefreshContent();
}

void ProfileChange_FrameScrollItemUI::RefreshContent() {
    const Ref<ProfileChange_Frame> tab = GetComponentInParent<ProfileChange_Frame>();
    // The default picture stands in until the player's own is loaded. The previews are drawn here
    // and not in UpdateContent, so a refresh is enough to swap it.
    const Shared<Sprite>& picture = tab->CurUserProfileCharacterSprite();
    _userProfileUI->SetProfile_Custom(picture ? picture : DownLoadImageManager::DefaultProfileSprite(),
                                      /*useFrame=*/true, _frameIndex);
    _selectObject->SetActive(tab->Choice().FrameIndex() == _frameIndex);
    _lockObject->SetActive(!ProfileChangeInfo::CanUseFrame(_frameIndex));
}

void ProfileChange_FrameScrollItemUI::OnClickSelect() {
    GetComponentInParent<ProfileChange_Frame>()->Select(_frameIndex);
}

// ---- The tab

void ProfileChange_Frame::OpenTab() {
    GetObject().SetActive(true);
    _choice.ResetMyProfile();
    // The plain frame has no row in the table, so it is put in by hand, ahead of the others.
    std::vector<int64_t> frames{UserProfileUtility::DefaultProfileFrameIndex};
    for (const auto& frame : CSVDataManager::ITEM_USERPROFILE_FRAME)
        if (frame->View()) frames.push_back(frame->Index);
    _scrollController->LoadItems(frames);

    const PlayerInfo& player = NetDataManager::PlayerData();
    DownLoadImageManager::GetProfileImage(_curUserProfileUI->ProfileImage(), player.ProfileInfo, player.UserSeq,
                                          player.Gender, {this, [this](const Shared<Sprite>& picture) {
                                                              _curUserProfileCharacterSprite = picture;
                                                              // The cells take their picture from the tab, so they
                                                              // have to be refreshed once it has arrived.
                                                              ShowChoice();
                                                          }});
    // Name, frame and button don't wait for the picture.
    ShowChoice();
}

void ProfileChange_Frame::Select(int64_t frameIndex) {
    _choice.PickFrame(frameIndex);
    ShowChoice();
}

void ProfileChange_Frame::ShowChoice() {
    // Just the frame image is redrawn, as the picture beneath it is filled by GetProfileImage.
    UserProfileUtility::GetProfileFrame(_curUserProfileUI->FrameImage(), _choice.FrameIndex());
    auto frame = UserProfileUtility::GetItemUserProfileFrameTableData(_choice.FrameIndex());
    _nameText->SetText(NameOf(_choice.FrameIndex()));
    _desText->SetText(frame ? frame->Descript() : "");
    // A locked frame can be previewed, but it leaves the button off.
    _confirmBtn->SetInteractable(_choice.IsChangedFrame() && ProfileChangeInfo::CanUseFrame(_choice.FrameIndex()));
    _scrollController->RefreshContentList();
}

void ProfileChange_Frame::OnClickConfirm() {
    // Asked again at the tap, since the button shows the state of the last ShowChoice. If the
    // frame can't be used now, a message appears and the redraw brings button and locks up to
    // date.
    if (ProfileChangeInfo::CanUseFrame(_choice.FrameIndex())) return _choice.Request();
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("costumegacha_error_deco_equip_msg_4"));
    ShowChoice();
}
