/*
 * Puts one avatar on a stand for each collection of a machine and lets them pose in turn. Open
 * fixes the number of stands by the player's own gender, and SelectGender dresses them for either
 * gender and starts the poses anew. The rows are grouped by collection, and group i goes to stand
 * i.
 */
#include "client/mall/gacha/machine/PopCostumeGachaPreview.h"

#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/AvatarWindow.h"
#include "client/base/UniqueRandom.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/ui/Image.h"

DESCRIBE(PopCostumeGachaPreview, _stands, _genderChangeBtnImage, _myGenderBtnSprite, _otherGenderBtnSprite,
         OnClickChangeGender)

void PopCostumeGachaPreview::Open(int64_t costumeGachaMasterIndex) {
    OpenPop();
    _curMasterTableData = CostumeGachaUtility::GetCostumeGachaMasterTableData(costumeGachaMasterIndex);
    if (!_curMasterTableData) return ClosePop();
    const GenderType own = NetDataManager::PlayerData().Gender;
    // The smaller number wins: 6 collections on 4 stands show 4 avatars, and 2 collections leave
    // two of the stands hidden. It isn't counted again when the gender changes.
    _avatarCount = static_cast<int>(std::min(SortList(own).size(), _stands.size()));
    for (int i = 0; i < std::ssize(_stands); ++i) _stands[i]->GetObject().SetActive(i < _avatarCount);
    SelectGender(own);
}

std::vector<PopCostumeGachaPreview::Group> PopCostumeGachaPreview::SortList(GenderType gender) const {
    auto groups = CostumeGachaUtility::GroupByCollection(
        CostumeGachaUtility::GetCostumeGachaPreviewList(_curMasterTableData->MasterIndex, gender));
    // Copied into a vector, so that SelectGender can pick a group by the number of its stand.
    return {groups.begin(), groups.end()};
}

void PopCostumeGachaPreview::SelectGender(GenderType gender) {
    _curGenderType = gender;
    const PlayerInfo& player = NetDataManager::PlayerData();
    _genderChangeBtnImage->SetSprite(gender == player.Gender ? _myGenderBtnSprite : _otherGenderBtnSprite);
    const std::vector<Group> groups = SortList(gender);
    for (int i = 0; i < _avatarCount; ++i) {
        EquipAvatarInfo outfit(gender);
        // The skin is the player's for both genders.
        outfit.SetSkinOf(player.EquipAvatar);
        // The other gender may have fewer collections than there are stands in use; an avatar
        // beyond them is shown without costumes from the machine.
        if (i < std::ssize(groups))
            for (const auto& row : groups[i].second) outfit.EquipCostume(row->CostumeIndex, row->TwinkleIndex);
        _stands[i]->Show(outfit);
    }
    // The former poses may still be running. Left alone, they would go on playing clips of the old
    // gender on the avatars just changed.
    _show.Stop();
    _show = StartTask(Pose(gender, _avatarCount));
}

Task<> PopCostumeGachaPreview::Pose(GenderType gender, int avatarCount) {
    // In seconds. The blend is shorter than the pause, so one avatar has settled before the next
    // begins; three avatars start at about 0, 0.8 and 1.6.
    constexpr float Blend = 0.25f, Pause = 0.8f;
    UniqueRandom places(0, avatarCount);
    for (int i = 1; i <= avatarCount; ++i) {
        // The loop counts the clips while the stand is drawn at random, so pose 1 needn't belong
        // to the first stand.
        const Ref<AvatarController> avatar = _stands[places.Get()]->Avatar();
        // The 0 is fixed text and not padding: 3 ends in _03, but 10 would end in _010.
        const std::string name = Format("PopPreviewAvatar_{0}_0{1}", EnumName(gender), i);
        const auto clip = AvatarUtility::GetAvatarAnimationClip(
            gender, name, AvatarUtility::AnimationSubFolderType::DefaultMotion, /*isDefaultResource=*/true);
        // Without an avatar or a clip the pose is left out, but the pause still follows, so the
        // rhythm of the others is kept.
        if (avatar && clip) avatar->AvatarAnimator()->CrossFade(clip, Blend);
        co_await Wait::Seconds(Pause);
    }
}

void PopCostumeGachaPreview::OnClickChangeGender() {
    SelectGender(_curGenderType == GenderType::F ? GenderType::M : GenderType::F);
}
