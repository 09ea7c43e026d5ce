/*
 * Fills the panel for one training skill from the TrainingInfo handed to Show. Show stores that
 * record first, because the setters after it and the click handler read the skill and its level
 * from there. The texts and sprites come from the training tables through TrainingUtility, and the
 * level-up button depends on the maximum level, the tutorial's free step and what the player owns.
 * The lock part only switches between the cost side and the lock side; whether the skill is locked
 * is decided by the caller.
 */
#include "client/avatar/growth/TrainingDetailInfo.h"

#include "client/items/slots/ObtainItemListUI.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerPacket.h"
#include "client/tutorial/TutorialUtility.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Button.h"

DESCRIBE(TrainingDetailInfo, _bg, _skillImage, _skillAnimator, _nameText, _levelText, _currentLevelText, _currentText,
         _nextLevelText, _nextText, _lockTitleText, _lockConditionText, _nextLevelUpObjectGroup, _lockObjectGroup,
         _levelUpButtonObject, _arrowImage, _freeObject, _levelUpBtn, _materials, _enoughColor, _scarceColor,
         OnClickLevelUp)

using namespace LanguageUtility;
using namespace TrainingUtility;

void TrainingDetailInfo::Show(const Messages::TrainingInfo& skill, bool isLock, const LockProgress& progress) {
    _trainingInfo = skill;
    SetUIInfo();
    SetLevelUpObtainUI();
    SetLockUI(isLock, progress);
}

void TrainingDetailInfo::SetUIInfo() {
    const int level = _trainingInfo.Level;
    // A level without its row gives no medal, and the background then keeps the sprite it had
    // before.
    if (auto medal = GetSprite_Level(Type(), level)) _bg->SetSprite(medal);
    _skillImage->SetSprite(GetSprite_Skill(Type()));
    _skillAnimator->Play("Entrance");
    const std::string nameKey = "skill_" + EnumName(Type());
    _nameText->SetText(GetDescription(nameKey));
    for (const auto& label : {_levelText, _currentLevelText})
        label->SetText(GetDescriptionFormat("training_lv", level));
    _currentText->SetText(GetValueText(Type(), level, GetTrainingShowValueType(Type(), level)));
    const bool isMax = IsMaxLevel(Type(), level);
    // At the highest level there is no next row to read, so both next-level texts change to the
    // fixed maximum texts.
    _nextLevelText->SetText(isMax ? GetDescription("training_status_guide_max")
                                  : GetDescriptionFormat("training_lv", level + 1));
    // The number is that of level + 1, but the choice between percent and plain value comes from
    // the row of the present level.
    _nextText->SetText(isMax ? GetDescription("training_status_guide_max_des")
                             : GetValueText(Type(), level + 1, GetTrainingShowValueType(Type(), level)));
}

void TrainingDetailInfo::SetLevelUpObtainUI() {
    const bool isMax = IsMaxLevel(Type(), _trainingInfo.Level);
    // Free only for the one skill and level that the tutorial names, and only while that tutorial
    // is reported as open. The materials are then hidden and not asked for.
    const bool isFree = Type() == TutorialUtility::TRAINING_SKILL_INFO.Skill &&
                        _trainingInfo.Level == TutorialUtility::TRAINING_SKILL_INFO.Level &&
                        TutorialUtility::HasTutorial(TutorialType::Training, /*checkPlay=*/true);
    auto row = GetTraining_MasterCSVData(Type(), _trainingInfo.Level);
    const MaterialList materials = row ? GetTrainingMaterial(row->MaterialGroupId) : MaterialList();
    ShowMaterials(materials);
    _materials->GetObject().SetActive(!isMax && !isFree);
    _freeObject->SetActive(isFree);
    // The row has to be tested as well as the price: without a row the material list is empty, and
    // CanPay is true for an empty list. A free level-up skips both tests, but the maximum level
    // blocks even that.
    _levelUpBtn->SetInteractable(!isMax && (isFree || (row && CanPay(materials))));
    // Read back from the button, so the arrow cannot disagree with it.
    _arrowImage->SetActive(_levelUpBtn->IsInteractable());
}

void TrainingDetailInfo::ShowMaterials(const MaterialList& materials) {
    std::vector<ObtainItemInfo> items;
    for (const auto& material : materials) items.push_back({material->ObtainType, material->ObtainId, material->Qty});
    // The list has to be set before the loop below, which takes slot i to be the one of
    // materials[i] and replaces its count text.
    _materials->SetItemList(items, /*useOptionIconBtn=*/false);
    for (size_t i = 0; i < materials.size(); ++i) {
        const int64_t owned = GetOwnedQty(*materials[i]);
        // Owning exactly the price is enough: 5 of 5 gets the satisfied text and _enoughColor, 4
        // of 5 the scarcity text and _scarceColor.
        const bool isEnough = owned >= materials[i]->Qty;
        _materials->Slots()[i]->SetObtainQtyText_Custom(
            GetDescriptionFormat(isEnough ? "training_status_levelup_item_satisfy"
                                          : "training_status_levelup_item_scarcity",
                                 owned, materials[i]->Qty),
            isEnough ? _enoughColor : _scarceColor);
    }
}

// The lock group and the level-up group with its button exclude each other. The texts are written
// even for an unlocked skill, where they stay hidden with their group.
void TrainingDetailInfo::SetLockUI(bool isLock, const LockProgress& progress) {
    _lockTitleText->SetText(GetDescription("training_lock_title"));
    _lockConditionText->SetText(GetDescriptionFormat("training_lock_condition", progress.Level, progress.CompleteCount,
                                                     progress.CompleteMaxCount));
    _lockObjectGroup->SetActive(isLock);
    _nextLevelUpObjectGroup->SetActive(!isLock);
    _levelUpButtonObject->SetActive(!isLock);
}

void TrainingDetailInfo::OnClickLevelUp() {
    // Sends the stored record with the level before the rise. Nothing is checked again here; the
    // button's state set in SetLevelUpObtainUI is the only condition.
    PacketManager::GetPacketProc<PlayerPacket>().RequestTrainingLevelUp(_trainingInfo);
}
