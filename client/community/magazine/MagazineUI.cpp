/*
 * Shows one page of the magazine: posed avatars, their profiles and texts that type themselves.
 * The page type set on the component selects the data, the poses and the popup that a touch opens.
 * Open reads the page from the shared MagazineNetData, fills the places and starts the typing;
 * Close hides the avatars and switches the object off.
 */
#include "client/community/magazine/MagazineUI.h"

#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/community/couple/CoupleInfoPopUp.h"
#include "client/community/magazine/MagazineNetData.h"
#include "client/fam/find/PopFamInfo.h"
#include "client/net/NetDataManager.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MagazineStatusUI, _nicknameText, _dancerGradeImage, _userProfileUI)
DESCRIBE(MagazineUI, _magazineType, _titleText, _tabHeadText, _commentText, _avatarPositions, _magazineStatusUIs,
         OnClickSelect)

void MagazineStatusUI::SetProfileUI(const Messages::UserSimple& userInfo) {
    _nicknameText->SetText(userInfo.UserNick);
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, userInfo.UserGrade);
    _userProfileUI->SetProfile(userInfo, /*useLevel=*/true);
}

void MagazineUI::Open() {
    GetObject().SetActive(true);
    _titleText->SetText(MagazineNetData::GetLanguage_Title(_magazineType));
    const Messages::MagazineInfo* page = NetDataManager::MagazineNetData().GetMagazineInfo(_magazineType);
    // Without a page the number is 0 and the list of people is empty, so the places are hidden
    // while title and texts still appear.
    _seq = page ? page->Seq : 0;
    ShowPeople(page ? page->AvatarInfos : std::vector<Messages::MagazineUserInfo>());
    StartTask(Type());
}

// In the first moment of the pose, as in a photo.
static void Pose(AvatarWindow& window, const Messages::MagazineUserInfo& person, const std::string& poseName) {
    const GenderType gender = person.UserInfo.AvatarGender;
    EquipAvatarInfo outfit(gender);
    outfit.SetEquipAvatarInfo(person.AvatarInfo);
    window.Show(outfit);
    const Ref<AvatarController> avatar = window.Avatar();
    // The window may have no avatar even after Show; then there is nothing to pose.
    if (!avatar) return;
    if (auto clip = AvatarUtility::GetAvatarAnimationClip(
            gender, poseName, AvatarUtility::AnimationSubFolderType::MagazineMotion, /*isDefaultResource=*/false))
        avatar->AvatarAnimator()->Play(clip);
    // Stopping right after Play holds the clip at its start. This happens without a clip too, so
    // the avatar stands still either way.
    avatar->SetAniResumePause(/*isActive=*/false, /*springActiveControll=*/true, /*decoActiveControll=*/true);
}

// Of several people the later ones stand nearer.
static void StandInDepth(const std::vector<Ref<AvatarWindow>>& places) {
    constexpr float Step = 50;
    float depth = 0;
    for (const Ref<AvatarWindow>& place : places) {
        const Vector3 position = place->GetTransform().LocalPosition();
        // Three places get the depths 0, -50 and -100. The depth is set, not added to, so opening
        // the page again doesn't move them further.
        place->GetTransform().SetLocalPosition({position.x, position.y, depth});
        depth -= Step;
    }
}

void MagazineUI::ShowPeople(const std::vector<Messages::MagazineUserInfo>& people) {
    if (_magazineType == MagazineType::AddFamPoint) StandInDepth(_avatarPositions);
    // Goes by places, not people: people beyond the last place are left out, and places left over
    // are hidden. With three places, two people and one status, the first gets pose and profile,
    // the second only a pose, and the third is hidden.
    for (size_t i = 0; i < _avatarPositions.size(); ++i) {
        const bool isThere = i < people.size();
        if (isThere)
            Pose(*_avatarPositions[i], people[i], PoseOf(i, people[i].UserInfo.AvatarGender));
        else
            _avatarPositions[i]->Hide();
        if (i >= _magazineStatusUIs.size()) continue;
        _magazineStatusUIs[i]->GetObject().SetActive(isThere);
        if (isThere) _magazineStatusUIs[i]->SetProfileUI(people[i].UserInfo);
    }
}

std::string MagazineUI::PoseOf(size_t place, GenderType gender) const {
    // Places count from 0 and the animations from 1, so the first place takes
    // animation_magazine_fam_1.
    if (_magazineType == MagazineType::AddFamPoint) return Format("animation_magazine_fam_{0}", place + 1);
    // A couple is posed by gender and not by place, so the order in which the two arrive doesn't
    // matter.
    if (_magazineType == MagazineType::AddCouplePoint)
        return gender == GenderType::F ? "animation_magazine_couple_f" : "animation_magazine_couple_m";
    // The remaining types have a pose for the first place only.
    if (place > 0) return "";
    switch (_magazineType) {
    case MagazineType::AllBuyCostume: return "animation_magazine_costume";
    case MagazineType::PlayRidUvev: return "animation_magazine_move";
    case MagazineType::ClearShowDancer: return "animation_magazine_show";
    case MagazineType::UseDen:
    case MagazineType::UseRuby: return "animation_magazine_seat";
    case MagazineType::UseCondition: return "animation_magazine_condition";
    case MagazineType::ClearShowPuzzle: return "animation_magazineshowpuzzle_seat";
    case MagazineType::AddStarCoin: return "animation_magazine_fan";
    default: return "";
    }
}

// Letter by letter, whatever the length of a frame.
static Task<> TypeText(Ref<TextLabel> label, std::string text) {
    constexpr double SecondsForOne = 0.02;
    const double begin = Clock::Time();
    const int length = Text::Length(text);
    // The count comes from the time passed, not from the number of frames: 0.05 seconds after the
    // start it is 1 + 2 = 3 letters. A slow frame simply shows several more at once.
    for (int shown = 1; shown < length; shown = 1 + static_cast<int>((Clock::Time() - begin) / SecondsForOne)) {
        label->SetText(Text::Substring(text, 0, shown));
        co_await Wait::NextFrame();
    }
    // The loop ends before the full length is shown, so the whole text is set here. A text of no
    // or one letter skips the loop and comes straight to this line.
    label->SetText(text);
}

Task<> MagazineUI::Type() {
    // Both are emptied before the first wait, or an earlier comment would stand there while the
    // head is being typed.
    _tabHeadText->SetText("");
    _commentText->SetText("");
    co_await TypeText(_tabHeadText, MagazineNetData::GetLanguage_TabHead(_magazineType));
    co_await Wait::Seconds(0.2f);
    co_await TypeText(_commentText, NetDataManager::MagazineNetData().GetLanguage_Comment(_magazineType));
}

void MagazineUI::Close() {
    for (const Ref<AvatarWindow>& avatar : _avatarPositions) avatar->Hide();
    GetObject().SetActive(false); // and the typing ends
}

void MagazineUI::OnClickSelect() {
    // The page's number belongs to a fam, a couple or a user, depending on the type, so each kind
    // must go to its own popup. If the popup can't be created, the touch does nothing.
    switch (_magazineType) {
    case MagazineType::AddFamPoint:
        if (Ref<PopFamInfo> fam = PopFamInfo::CreatePopup()) fam->Open(_seq);
        return;
    case MagazineType::AddCouplePoint:
        if (Ref<CoupleInfoPopUp> couple = CoupleInfoPopUp::CreatePopup())
            couple->OpenPop(_seq, /*isPreview=*/false, {});
        return;
    default:
        if (Ref<PopCharacterInfo> profile = PopCharacterInfo::CreatePopup()) profile->OpenPopup(_seq);
    }
}
