/*
 * Shows the player's level, experience and dancer grade, and below them the list of grades, opened
 * at his own. OpenPop fills the popup from NetDataManager each time it is called and hands the
 * grade to the scroll controller. The cards look back up to this popup for the sprites of their
 * group through GetResourceInfo.
 */
#include "client/player/grade/PopStarGrade.h"

#include "client/app/language/LanguageUtility.h"
#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/player/grade/LevelUtility.h"
#include "client/player/grade/StarGradeScrollController.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopStarGrade::ResourceInfo, GroupType, SlotSprite, SlotCenterSprite, SlotFrameSprite, IsActiveCenterEffect)
DESCRIBE(PopStarGrade, _gradeImage, _expGauge, _expText, _levelText, _scrollController, _resourceInfoList, OnClickGuide)

using LanguageUtility::GetDescriptionFormat;

Ref<PopStarGrade> PopStarGrade::CreatePop() { return CreateFrom<PopStarGrade>("Popup/StarGrade/PopStarGrade"); }

void PopStarGrade::OpenPop() {
    PopUpBase::OpenPop();
    const PlayerInfo& player = NetDataManager::PlayerData();
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, player.DancerGrade);
    _expGauge->SetValue(LevelUtility::GetExpRatio(player.Level, player.LevelExp));
    _expText->SetText(GetDescriptionFormat("result_exp", LevelUtility::GetExpPercent(player.Level, player.LevelExp)));
    _levelText->SetText(GetDescriptionFormat("result_lv", player.Level));
    _scrollController->ShowGrades(player.DancerGrade);
}

// Returns the first entry of the group, or null if the list has none, so callers must check. The
// pointer leads into _resourceInfoList and holds only while that list isn't changed.
const PopStarGrade::ResourceInfo* PopStarGrade::GetResourceInfo(PopStarGradeResourceGroup groupType) const {
    auto found = std::ranges::find(_resourceInfoList, groupType, &ResourceInfo::GroupType);
    return found == _resourceInfoList.end() ? nullptr : &*found;
}

void PopStarGrade::OnClickGuide() { GuideController::Instance()->Show(GuideType::stargrade_guide_btn); }
