/*
 * Shows a ranking event either as a preview or as the running or closed ranking. OpenDetailUI
 * chooses the panel by the stored state. The preview shows rewards and a countdown; the other
 * panel sets the header and then draws the player's standing and the best rankers through
 * RefreshDetailUI. When the preview's countdown ends, the popup is told to select this event's
 * tab. The helpers that dereference Ranking() rely on their callers having found a record.
 */
#include "client/events/ranking/MissionDetailUI_Ranking.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/CommonUtility.h"
#include "client/events/EventHeaderUI.h"
#include "client/events/EventNetData.h"
#include "client/events/EventPacket.h"
#include "client/events/EventPopUp.h"
#include "client/events/ranking/EventRankingUtility.h"
#include "client/events/ranking/MissionDetailUI_Ranking_RankerUI.h"
#include "client/events/ranking/PopRankEventInfo.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(EventRankReadynfo, _eventIndex, _bgSprite, _avatarSprite, _commingSoonColor)
DESCRIBE(MissionDetailUI_Ranking, _readyEventUI, _eventRankReadyList, _readyBgImg, _readyAvatarImg,
         _eventCommingSoonText, _eventCommingTimeText, _missionRewardUI, _mainEventUI, _myRankText, _missionDescText,
         _missionCountText, _getRewardButton, _rewardRedDotObj, _rewardRecvObj, _rankerUIList, OnClickGetReward,
         OnClickRankInfo)

using LanguageUtility::GetDescription, LanguageUtility::GetDescriptionFormat;

// Null when no record is stored for the event. The pointer isn't kept in a field; the methods look
// it up anew.
static const Messages::EventRanking* Ranking(int eventIndex) {
    return NetDataManager::EventData().EventRanking.Find(eventIndex);
}

void MissionDetailUI_Ranking::OpenDetailUI() {
    const Messages::EventRanking* ranking = Ranking(CurrentEventIndex());
    // Without a record the state is None, so both panels are hidden and nothing is filled.
    const auto state = ranking ? ranking->State : RankingEventState::None;
    // A closed ranking uses the same panel as a running one, since the standing and the reward are
    // shown there.
    const bool isRunning = state == RankingEventState::InProgress || state == RankingEventState::End;
    _readyEventUI->SetActive(state == RankingEventState::Ready);
    _mainEventUI->SetActive(isRunning);
    if (state == RankingEventState::Ready) ShowReady();
    if (isRunning) ShowRunning();
}

void MissionDetailUI_Ranking::ShowReady() {
    Header().HideRemainTime();
    ShowReadyArt();
    _missionRewardUI->SetItemList(
        ObtainItemInfo::ListOf(EventRankingUtility::GetEventRankingReadyRewardInfos(CurrentEventIndex())));
    // The record is dereferenced without a check, since ShowReady is called only by OpenDetailUI
    // after it has found one in state Ready.
    Countdown::Show(*_eventCommingTimeText, {.end = NetworkUtility::ToDateTime(Ranking(CurrentEventIndex())->StartTime),
                                             .keys = {"event_mission_coming_time_1", "event_mission_coming_time_2",
                                                      "event_mission_coming_time_3", "event_mission_coming_time_4"},
                                             .endKey = "",
                                             .onEnd = {this, &MissionDetailUI_Ranking::BeginCounting}});
}

// The template's own art is for all that have none.
void MissionDetailUI_Ranking::ShowReadyArt() {
    // The projection compares the index with the _eventIndex of the entries; if two have the same,
    // the first is used.
    auto art = std::ranges::find(_eventRankReadyList, CurrentEventIndex(), &EventRankReadynfo::_eventIndex);
    if (art == _eventRankReadyList.end()) return;
    _readyBgImg->SetSprite(art->_bgSprite);
    _readyAvatarImg->SetSprite(art->_avatarSprite);
    _eventCommingSoonText->SetColor(art->_commingSoonColor);
}

void MissionDetailUI_Ranking::BeginCounting() { GetComponentInParent<EventPopUp>()->SelectTab(CurrentEventIndex()); }

void MissionDetailUI_Ranking::ShowRunning() {
    const Messages::EventRanking& ranking = *Ranking(CurrentEventIndex());
    if (ranking.State == RankingEventState::End) {
        Header().SetNextLine(GetDescription("event_ranking_closed"));
    } else {
        // If the event has no tab row, the header's next line isn't set here.
        if (auto tab = EventUtility::GetEventTabInfo(CurrentEventIndex()))
            Header().SetNextLine(tab->TitleDescription_NextLine());
        Header().SetRemainTime(NetworkUtility::ToDateTime(ranking.EndTime),
                               {this, &MissionDetailUI_Ranking::RefreshDetailUI});
    }
    RefreshDetailUI();
}

void MissionDetailUI_Ranking::RefreshDetailUI() {
    // Guards ShowMyRank and ShowRankers, which dereference the record. A refresh can also come
    // without OpenDetailUI, such as from the header's remaining time.
    if (!Ranking(CurrentEventIndex())) return;
    ShowMyRank();
    ShowRankers();
}

void MissionDetailUI_Ranking::ShowMyRank() {
    const Messages::EventRanking& ranking = *Ranking(CurrentEventIndex());
    const bool isEnd = ranking.State == RankingEventState::End;
    const bool isTaken = ranking.RewardState == EventItemState::RewardReceived;
    // The state Cleared isn't enough: with a count of 0 the button stays visible but can't be
    // pressed, and the red dot is off.
    const bool canTake = ranking.MyRank.Value != 0 && ranking.RewardState == EventItemState::Cleared;
    _getRewardButton->GetObject().SetActive(!isTaken);
    _getRewardButton->SetInteractable(canTake);
    _rewardRedDotObj->SetActive(canTake);
    _rewardRecvObj->SetActive(isTaken);
    // A rank below 1 means the player has no place; the text then depends on whether the ranking
    // is over.
    _myRankText->SetText(ranking.MyRank.Rank > 0
                             ? GetDescriptionFormat("event_user_ranking_count", ranking.MyRank.Rank)
                             : GetDescription(isEnd ? "event_user_ranking_unable" : "event_user_ranking_challenge"));
    const auto row = EventRankingUtility::GetEventRankingInfo(CurrentEventIndex());
    _missionDescText->SetText(row ? EventRankingUtility::GetMissionDescText(row->MissionType) : "");
    _missionCountText->SetText(GetDescriptionFormat("event_ranking_mission_count",
                                                    CommonUtility::ConvertToSimbolNumber(ranking.MyRank.Value)));
}

void MissionDetailUI_Ranking::ShowRankers() {
    const auto& rankers = Ranking(CurrentEventIndex())->Rankers;
    // The loop goes through the slots, not the rankers, so that unused slots are emptied: with 3
    // slots and 2 rankers, the last slot gets InitRankerInfo. Rankers beyond the slots aren't
    // shown here.
    for (size_t i = 0; i < _rankerUIList.size(); ++i)
        if (i < rankers.size())
            _rankerUIList[i]->SetRankerInfo(rankers[i]);
        else
            _rankerUIList[i]->InitRankerInfo();
}

void MissionDetailUI_Ranking::OnClickGetReward() {
    PacketManager::GetPacketProc<EventPacket>().RequestReceiveEventRankingReward(CurrentEventIndex());
}

void MissionDetailUI_Ranking::OnClickRankInfo() {
    // Further clicks are dropped until the running task has ended.
    if (!_rankInfo.IsRunning()) _rankInfo = StartTask(OpenRankInfo());
}

Task<> MissionDetailUI_Ranking::OpenRankInfo() {
    const auto row = EventRankingUtility::GetEventRankingInfo(CurrentEventIndex());
    // The popup's award list reads stored ranks, so the request must succeed before the popup
    // opens. RankCount is also the number of places that list is filled up to.
    if (!row || !co_await PacketManager::GetPacketProc<EventPacket>()
                     .RequestGetEventRankingRankerList(CurrentEventIndex(), /*pageIndex=*/0, row->RankCount)
                     .Succeeds())
        co_return;
    if (auto popup = PopRankEventInfo::CreatePopup()) popup->Open(CurrentEventIndex());
}
