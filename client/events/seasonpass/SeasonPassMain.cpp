/*
 * Runs the season pass screen: it loads data before showing it, switches tabs, claims mission
 * rewards and follows changes of the season. Requests go out through EventPacket, whose handlers
 * fill the shared store, and a tab is opened once its requests have succeeded. Notices and
 * purchases lead back to OpenTab, so they load afresh in the same way as a tap. One task handle
 * covers loading and another the claim, so a claim goes on while tabs change.
 */
#include "client/events/seasonpass/SeasonPassMain.h"

#include "client/events/EventPacket.h"
#include "client/events/seasonpass/SeasonMissionScrollController.h"
#include "client/events/seasonpass/SeasonPassTabBase.h"
#include "client/events/seasonpass/SeasonPassTabUI.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "engine/render/Sprite.h"

DESCRIBE(SeasonPassMain, _uiGroup, _selectTabButtons, _tabs, _pointBgSprite, _pointSprite, OnClickGuide)

static const SeasonPassNetData& Store() { return NetDataManager::SeasonPassNetData(); }

Ref<SeasonPassMain> SeasonPassMain::CreatePop() { return CreateFrom<SeasonPassMain>("Popup/SeasonPass/PopSeasonPass"); }

// ---- Opening

void SeasonPassMain::OpenSeasonPass() {
    // Nothing is visible until Enter has its answer.
    _uiGroup->SetActive(false);
    StartTask(Enter());
}

Task<> SeasonPassMain::Enter() {
    auto& service = PacketManager::GetPacketProc<EventPacket>();
    // On failure OpenPanel hasn't been called yet, so the object is destroyed directly instead of
    // being closed as a panel.
    if (!co_await service.RequestGetSeasonPassDetail(Store().CurrentSeasonIndex).Succeeds())
        co_return DestroyNow(GetObject());
    _uiGroup->SetActive(true);
    OpenPanel("back_seasonpass");
    UpdateNotice();
    // The detail has just arrived, so this skips OpenTab, which would ask for it a second time.
    OpenTabSetting(SeasonPassTab::Reward);
}

// ---- Tabs

void SeasonPassMain::OpenTab(SeasonPassTab tabType) {
    // Without this, an earlier and slower load could finish last and put its tab over the one
    // chosen later.
    _loading.Stop();
    _loading = StartTask(Load(tabType));
}

// The tab before stays until there is something to show.
Task<> SeasonPassMain::Load(SeasonPassTab tabType) {
    // Set before the first wait, so a notice that comes in during the load is compared with the
    // tab that was asked for.
    _currentTab = tabType;
    auto& service = PacketManager::GetPacketProc<EventPacket>();
    // Read once before any wait, so that all requests of one load belong to the same sets. An
    // index of 0 means there is none, and its request is skipped.
    const int season = Store().CurrentSeasonIndex, daily = Store().CurrentDaliyMissionIndex,
              missions = Store().CurrentSeasonMissionIndex;
    bool isLoaded = true;
    // The reward tab asks for the detail each time, the mission tabs only while the store has
    // none. Opening the daily missions thus sends two requests at first, and one when the detail
    // is there.
    if (season != 0 && (tabType == SeasonPassTab::Reward || !Store().SeasonPassDetail))
        isLoaded = co_await service.RequestGetSeasonPassDetail(season).Succeeds();
    if (isLoaded && tabType == SeasonPassTab::DailyMission && daily != 0)
        isLoaded = co_await service.RequestGetSeasonPassDailyMissionDetail(daily).Succeeds();
    if (isLoaded && tabType == SeasonPassTab::SeasonMission && missions != 0)
        isLoaded = co_await service.RequestGetSeasonPassSeasonMissionDetail(missions).Succeeds();
    if (!isLoaded) co_return Close();
    OpenTabSetting(tabType);
}

void SeasonPassMain::OpenTabSetting(SeasonPassTab tabType) {
    _currentTab = tabType;
    for (const auto& button : _selectTabButtons) button->SetSelectTab(tabType);
    // The open tab is closed too, so choosing the same tab again opens it anew with the fresh
    // data.
    for (const auto& tab : _tabs) tab->CloseTab();
    for (const auto& tab : _tabs)
        if (tab->TabType() == tabType) tab->OpenTab();
}

void SeasonPassMain::UpdateNotice() {
    for (const auto& button : _selectTabButtons) button->UpdateNotice();
}

// ---- Rewards of missions

void SeasonPassMain::ReceiveReward(const SeasonMissionScrollItemData& mission) {
    // One claim at a time: taps on any mission are dropped until the answer is in.
    if (!_receiving.IsRunning()) _receiving = StartTask(Receive(mission));
}

// Taken by value, because the task goes on after the tap while the row may already show another
// mission.
Task<> SeasonPassMain::Receive(SeasonMissionScrollItemData mission) {
    auto& service = PacketManager::GetPacketProc<EventPacket>();
    // Anything that isn't daily is sent as a mission of the season.
    PendingRequest request =
        mission.MissionType == EventCycleType::Daily
            ? service.RequestReceiveSeasonPassDailyMissionReward(mission.SeasonInadex, mission.MissionIndex)
            : service.RequestReceiveSeasonPassSeasonMissionReward(mission.SeasonInadex, mission.MissionIndex);
    // The handler of the answer has already dealt with the refusal, so nothing more is shown here.
    if (!co_await std::move(request).Succeeds()) co_return;
    // The handlers for missions open no popup, unlike the one for the track, so the points are
    // shown from here. The amount is the one in the row that was tapped.
    if (Ref<PopObtainItem> popup = PopObtainItem::CreatePopup())
        popup->Open(
            std::vector<PopObtainItem::CustomItemInfo>{
                {.BGSprite = _pointBgSprite, .ItemSprite = _pointSprite, .Qty = mission.SeasonPassPoint}},
            PopObtainInfoType::Default);
}

// ---- What it hears of

void SeasonPassMain::PacketResultCallback(PacketHeader header, int result) {
    if (result != 0) return;
    // The reward tab always asks for the detail again, and that answer renews IsBuyPass after the
    // purchase.
    if (header == PURCHASE_MINOR::PurchaseSeasonPassTicket) OpenTab(SeasonPassTab::Reward);
    if (header == EVENT_MINOR::NTFUpdatedSeasonPassNotifications) RefreshTab();
    if (header == EVENT_MINOR::NTFUpdatedSeasonPass) ChangeSeason();
}

// A new day, a new season, or the end of the last one.
void SeasonPassMain::ChangeSeason() {
    // With no season left there is nothing to load, so the screen closes.
    if (Store().CurrentSeasonIndex != 0)
        OpenTab(_currentTab);
    else
        Close();
}

// The tab that is open may be the one that has changed.
void SeasonPassMain::RefreshTab() {
    for (int index : Store().UpdataIndexList) {
        const TableRow<SeasonPassCSVData> row = SeasonPassUtility::GetSeasonPassData(index);
        if (!row) continue;
        // Every type other than the two kinds of missions counts as the reward tab.
        const SeasonPassTab tab = row->TableType == SeasonPassEventType::DailyMission    ? SeasonPassTab::DailyMission
                                  : row->TableType == SeasonPassEventType::SeasonMission ? SeasonPassTab::SeasonMission
                                                                                         : SeasonPassTab::Reward;
        // One load renews the whole tab, so the first match ends the search. Changes to other tabs
        // need no load now, since opening them asks the servers.
        if (tab == _currentTab) return OpenTab(tab);
    }
}

void SeasonPassMain::OnClickGuide() { GuideController::Instance()->Show(GuideType::seasonpass_guide_btn); }
