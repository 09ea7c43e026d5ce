/*
 * Shows the first page of the player's fam and lets those with the permission edit its message.
 * UpdateUI redraws the whole page through three parts, which PacketResultCallback also calls one
 * by one. The click handlers open popups and keep no state here; the only state of the page's own
 * is _shownMessage.
 */
#pragma once

#include "client/fam/scene/FamSceneSubTab.h"
#include "client/player/FollowsPlayer.h"
#include "protocol/PacketHeader.h"

class Button;
class FamCrestUI;
class Image;
class InputField;
class TextLabel;
class UserProfileUI;

// The card of the player's fam, what he is in it, and its message.
class FamSceneSubTab_Main : public FollowsPlayer<FamSceneSubTab> {
    COMPONENT(FamSceneSubTab_Main, FollowsPlayer<FamSceneSubTab>)
    PACKET_CALLBACK(FAM_MINOR::FamUserInfo, FAM_MINOR::ChangeFamSetting, FAM_MINOR::ChangeFamComment)
public:
    void Open() override;
    void UpdateUI() override;
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    // Any news redraws everything, even while the player types, because UpdateFamMessage spares a
    // focused field and an unsent text.
    void OnPlayerChanged(const PlayerChanges&) override { UpdateUI(); }

private:
    void UpdateFamInfo();
    void UpdateFamExp();
    void UpdateFamMessage();
    void UpdateMyInfo();
    void OnInputEnd_FamMessage(const std::string& message);
    void OnClickFamSetting();
    void OnClickFamMail();
    void OnClickFamStorage();
    void OnClickFamCoinTimeLine();

    Ref<FamCrestUI> _famCrest;
    Ref<TextLabel> _famNameText, _famLevelText;
    Ref<Image> _famExpGagueImage;
    Ref<TextLabel> _famExpText;
    Ref<Image> _famCoinThumbImage;
    Ref<TextLabel> _famCoinText;
    Ref<TextLabel> _famMasterNickText, _famRegDtText, _famMemberCountText, _famJoinTypeText;
    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _myDancerGradeImage;
    Ref<TextLabel> _myNickText, _dailyFamPointText, _weeklyFamPointText;
    Ref<InputField> _famMessageInput;
    Ref<TextLabel> _famMessagePlaceholderText;
    Ref<Button> _famSettingBtn, _famMailBtn;

    // Written only by UpdateFamMessage. Updating it while an unsent text is kept would make that
    // text look untouched.
    std::string _shownMessage; // what the player found in the field
};
