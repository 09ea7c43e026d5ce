/*
 * Lets the player choose a position for one member and asks before sending the choice. Open copies
 * the member, selects his present position and fills the texts. Each later choice only changes
 * _selectPosition and the marks, and confirming builds the question from it. The popup stays open
 * after the request until the ChangeFamPosition answer closes it.
 */
#include "client/fam/members/PopFamMemberPositionSetting.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/FamUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopFamMemberPositionSetting, _userProfileUI, _userDancerGradeImage, _userNickText, _famPositionText,
         _dailyFamPointText, _weeklyFamPointText, _masterText, _subMasterText, _memberText, _masterSelectBtn,
         _subMasterSelectBtn, _memberSelectBtn, _masterSelectIconObject, _subMasterSelectIconObject,
         _memberSelectIconObject, SetSelectFamPosition, OnClickConfrim)

using enum SharedDefine_Fam::FamPosition;

void PopFamMemberPositionSetting::Open(const FamUserInfo& famUserInfo) {
    OpenPop();
    // A copy, because the caller passes a reference into the member list and the confirm handler
    // still needs the member much later.
    _userInfo = famUserInfo;
    // Starts from the present position, so its button is the one that cannot be pressed at first.
    SetSelectFamPosition(famUserInfo.FamPosition);
    UpdateUI();
}

void PopFamMemberPositionSetting::SetSelectFamPosition(FamPosition selectPosition) {
    _selectPosition = selectPosition;
    // The chosen position has its mark shown and its button disabled; the other two have it the
    // other way round. All three are set on each call, which also clears the previous choice.
    auto show = [&](const Ref<Button>& button, const Ref<SceneObject>& mark, FamPosition position) {
        button->SetInteractable(position != selectPosition);
        mark->SetActive(position == selectPosition);
    };
    show(_masterSelectBtn, _masterSelectIconObject, Master);
    show(_subMasterSelectBtn, _subMasterSelectIconObject, SubMaster);
    show(_memberSelectBtn, _memberSelectIconObject, Normal);
}

// Gives the name of the position followed by the count and the limit, so 2 of 4 ends in 2/4.
static std::string LineOf(SharedDefine_Fam::FamPosition position, int count, int limit) {
    return Format("{0} {1:n0}/{2:n0}", FamUtility::GetLanguage_FamPosition(position, /*useColorCode=*/false), count,
                  limit);
}

void PopFamMemberPositionSetting::UpdateUI() {
    _userProfileUI->SetProfile(_userInfo.UserSimpleNetData(), /*useLevel=*/true);
    DancerGradeUtility::SetSpriteDancerGrade(_userDancerGradeImage, _userInfo.DancerGrade);
    _userNickText->SetText(_userInfo.NickName);
    _famPositionText->SetText(FamUtility::GetLanguage_FamPosition(_userInfo.FamPosition, /*useColorCode=*/false));
    _dailyFamPointText->SetText(Format("{0:n0}", _userInfo.DailyFamPoint));
    _weeklyFamPointText->SetText(Format("{0:n0}", _userInfo.WeeklyFamPoint));

    const FamJoinNetData& own = NetDataManager::FamJoinNetData();
    // Counted from the member list at this moment, through a projection on FamPosition. The figure
    // is not renewed while the popup is open.
    const auto subMasters = std::ranges::count(own.MemberList, SubMaster, &FamUserInfo::FamPosition);
    // A fam has one master, so this line is fixed.
    _masterText->SetText(LineOf(Master, 1, 1));
    _subMasterText->SetText(LineOf(SubMaster, static_cast<int>(subMasters), SharedDefine_Fam::MAX_FAM_SUBMASTER));
    // CurrUser is the size of the whole fam, so the master and the sub masters are included in
    // this figure.
    _memberText->SetText(LineOf(Normal, own.Fam.CurrUser, own.Fam.MaxUser));
}

// Yields the text key of the question for the chosen position, not for the present one.
static std::string_view QuestionFor(SharedDefine_Fam::FamPosition position) {
    switch (position) {
    case Normal: return "fam_we_following";
    case SubMaster: return "fam_we_name";
    case Master: return "fam_we_entrust";
    default: return "";
    }
}

void PopFamMemberPositionSetting::OnClickConfrim() {
    const std::string_view question = QuestionFor(_selectPosition);
    // Without a question nothing is asked and nothing is sent.
    if (question.empty()) return;
    MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescriptionFormat(question, _userInfo.NickName),
                                               {this, [this] {
                                                    // An unchanged position sends no packet, so no
                                                    // answer would come to close the popup; it has to
                                                    // close itself here.
                                                    if (_selectPosition == _userInfo.FamPosition) return ClosePop();
                                                    PacketManager::GetPacketProc<FamPacket>().RequestChangeFamPosition(
                                                        _userInfo.UserSeq, _selectPosition);
                                                }});
}
