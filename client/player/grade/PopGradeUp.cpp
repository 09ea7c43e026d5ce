/*
 * Shows the old and the new dancer grade side by side in an animated popup.
 * CheckPopOpen_DancerGradeUp reads the waiting rise from the player's data, creates the popup and
 * opens it with both grades.
 */
#include "client/player/grade/PopGradeUp.h"

#include "client/app/sound/SoundManager.h"
#include "client/base/CommonUtility.h"
#include "client/data/tables/PlayerTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopGradeUp::GradeGroup, Icon, Name, NameText)
DESCRIBE(PopGradeUp, _preGrade, _curGrade, _animator, _animationState)

Ref<PopGradeUp> PopGradeUp::CreatePopup() { return CreateFrom<PopGradeUp>("Popup/GradeUp/PopGradeUp"); }

Ref<IPopUp> PopGradeUp::CheckPopOpen_DancerGradeUp() {
    PlayerInfo& player = NetDataManager::PlayerData();
    // Reads and clears the mark in one step, so a rise is shown once however often this is asked.
    if (!std::exchange(player.HasPopOpenDancerGradeUp, false)) return nullptr;
    Ref<PopGradeUp> popup = CreatePopup();
    if (popup) popup->OpenPop(player.PreDancerGrade, player.DancerGrade);
    return popup;
}

void PopGradeUp::OpenPop(int preGradeIndex, int curGradeIndex) {
    SoundManager::Instance().Play(FXSound::Grade_get);
    Celebrate();
    _preGrade.Show(preGradeIndex);
    _curGrade.Show(curGradeIndex);
    _animator->Play(_animationState);
}

void PopGradeUp::GradeGroup::Show(int grade) const {
    DancerGradeUtility::SetSpriteDancerGradeIcon(Icon, grade);
    DancerGradeUtility::SetSpriteDancerGradeName(Name, grade);
    // SetSprite has only disabled the image; this switches its whole object off or on.
    Icon->GetObject().SetActive(Icon->GetSprite() != nullptr);
    TableRow<DancerGradeMasterCSVData> row = DancerGradeUtility::GetDancerGradeInfo(grade);
    NameText->SetText(row ? row->DancerGradeName() : "");
    // An unknown grade has an empty text, so its colour can stay as it was.
    if (row) NameText->SetColor(CommonUtility::StringToColor(row->DancerGradeNameColor()));
}
