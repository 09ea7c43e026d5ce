/*
 * Runs the popup with the player's VIP progress and the rewards of one grade at a time. OpenPop
 * starts Enter, which waits for the servers, picks the player's own grade and draws both parts:
 * ShowPlayer the progress, ShowGrade the page of the grade in _currentData. The arrows change
 * _currentData and draw the page again, and a claim renews only the state of the reward.
 */
#include "client/items/vip/PopVip.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/items/vip/VipNetData.h"
#include "client/items/vip/VipRewardInfoScrollController.h"
#include "client/items/vip/VipUtility.h"
#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerPacket.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopVip, _uiGroup, _vipImage, _progressGauge, _progressText, _nextLevelText, _maxLevelText, _vipRewardTitleText,
         _vipRewardInfoScrollController, _vipRewardItemList, _leftArrowGroup, _leftRedDot, _rightArrowGroup,
         _rightRedDot, _rewardGetButton, _rewardCompleteGroup, OnClickLeftArrow, OnClickRightArrow, OnClickGetReward,
         OnClickGuide)

using LanguageUtility::GetDescriptionFormat;

// The data must be there already: this dereferences an optional, so call it only after the request
// in Enter has succeeded.
static const VipNetData::VipPopSetData& Player() { return *NetDataManager::VipData().GetVipData(); }

// Takes the last row for the highest grade, which holds only while the table is sorted by Vip in
// rising order.
static int MaxVip() {
    const CSVList<VIPMasterCSVData>& grades = VipUtility::GetVipMasterList();
    return grades.IsEmpty() ? 0 : grades[grades.Count() - 1]->Vip;
}

static std::vector<Messages::GiftItemInfo> RewardsOf(const VIPMasterCSVData& grade) {
    std::vector<Messages::GiftItemInfo> rewards;
    for (const TableRow<VIPRewardCSVData>& row : VipUtility::GetVIPRewardList(grade.Vip_RewardGroupId))
        rewards.push_back({row->obtainType, row->obtainId, row->qty, row->period_min});
    return rewards;
}

Ref<PopVip> PopVip::CreatePopup() { return CreateFrom<PopVip>("Popup/Vip/PopVip"); }

void PopVip::OpenPop() {
    PopUpBase::OpenPop();
    // The contents stay hidden until Enter has a grade to show.
    _uiGroup->SetActive(false);
    StartTask(Enter());
}

Task<> PopVip::Enter() {
    if (!co_await PacketManager::GetPacketProc<PlayerPacket>().RequestVipEnter().Succeeds()) co_return ClosePop();
    _currentData = VipUtility::GetVipMaster(Player().Vip);
    // Everything drawn below reads _currentData, so a grade that the table lacks closes the popup.
    if (!_currentData) co_return ClosePop();
    _uiGroup->SetActive(true);
    ShowPlayer();
    ShowGrade();
}

// Needs _currentData to be the player's own grade, as it is in Enter. After a step with an arrow,
// the points would be measured against another grade.
void PopVip::ShowPlayer() {
    const int64_t points = Player().VipValue;
    const int require = _currentData->Require;
    const bool isMax = _currentData->Vip >= MaxVip();
    _vipImage->SetSprite(VipUtility::GetVIPGradeSprite(_currentData->Vip));
    _maxLevelText->GetObject().SetActive(isMax);
    _nextLevelText->GetObject().SetActive(!isMax);
    // With 250 points and a Require of 1000 the gauge stands at 0.25. The lower bound of 1 avoids
    // a division by zero when Require is 0.
    _progressGauge->SetValue(isMax ? 1 : static_cast<float>(points) / static_cast<float>(std::max(1, require)));
    if (isMax) return _progressText->SetText(GetDescriptionFormat("vip_gauge_max", points));
    _nextLevelText->SetText(GetDescriptionFormat("vip_gauge_guide", require - points, _currentData->Vip + 1));
    _progressText->SetText(GetDescriptionFormat("vip_gauge", points, require));
}

void PopVip::ShowGrade() {
    _leftArrowGroup->SetActive(_currentData->Vip > 0);
    _rightArrowGroup->SetActive(_currentData->Vip < MaxVip());
    _vipRewardTitleText->SetText(GetDescriptionFormat("vip_reward", _currentData->Vip));
    std::vector<std::string> benefits;
    for (const TableRow<VIPListCSVData>& line : VipUtility::GetVipGroupLIst(_currentData->Vip_ListGroupId))
        benefits.push_back(line->LanguageKey);
    _vipRewardInfoScrollController->LoadData(benefits);
    _vipRewardInfoScrollController->ResetScrollPosition();
    _vipRewardItemList->SetItemList(ObtainItemInfo::ListOf(RewardsOf(*_currentData)));
    ShowRewardState();
}

void PopVip::ShowRewardState() {
    const int shown = _currentData->Vip;
    const std::vector<int>& possible = Player().RewardPossibleVips;
    // Say the player has grade 3 and can claim 1 and 3. Page 3 has an active button, page 5 a
    // disabled one as it is still above the player, and page 2 counts as complete if it has
    // rewards. On page 2 both red dots are lit, for 1 and for 3.
    const bool canClaim = std::ranges::count(possible, shown) > 0, isAbove = Player().Vip < shown;
    _rewardGetButton->GetObject().SetActive(canClaim || isAbove);
    _rewardGetButton->SetInteractable(canClaim);
    _rewardCompleteGroup->SetActive(!canClaim && !isAbove && !RewardsOf(*_currentData).empty());
    _leftRedDot->SetActive(std::ranges::any_of(possible, [shown](int vip) { return vip < shown; }));
    _rightRedDot->SetActive(std::ranges::any_of(possible, [shown](int vip) { return vip > shown; }));
}

void PopVip::OnClickLeftArrow() {
    // If the table has no such grade, the page stays where it is.
    if (TableRow<VIPMasterCSVData> grade = VipUtility::GetVipMaster(_currentData->Vip - 1)) _currentData = grade;
    ShowGrade();
}

void PopVip::OnClickRightArrow() {
    if (TableRow<VIPMasterCSVData> grade = VipUtility::GetVipMaster(_currentData->Vip + 1)) _currentData = grade;
    ShowGrade();
}

void PopVip::OnClickGetReward() {
    // A second click while a claim is under way does nothing, so one claim runs at a time.
    if (!_claiming.IsRunning()) _claiming = StartTask(GetReward());
}

Task<> PopVip::GetReward() {
    // The arrows still work during the wait and may change _currentData. Keeping the row here
    // makes the popup list the rewards that were claimed, while ShowRewardState draws the page
    // that is on screen by then.
    const TableRow<VIPMasterCSVData> claimed = _currentData;
    if (!co_await PacketManager::GetPacketProc<PlayerPacket>().RequestVipReward(claimed->Vip).Succeeds()) co_return;
    ShowRewardState();
    if (Ref<PopObtainItem> popup = PopObtainItem::CreatePopup())
        popup->Open(RewardsOf(*claimed), PopObtainInfoType::Event);
}

void PopVip::OnClickGuide() { GuideController::Instance()->Show(GuideType::vip_guide_btn); }
