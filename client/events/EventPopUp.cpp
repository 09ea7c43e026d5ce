/*
 * Runs the event popup: it picks the running events that fit the open type, lists them as tabs and
 * shows the chosen one in the panel for its group. Every choice goes through LeaveFor, whose task
 * asks for the detail and then calls ShowDetail. Notices from the server come back to the same
 * path to refresh the page or move on to another event. _currentEventIndex changes in ShowDetail
 * alone, so until the detail has come it still names the old page.
 */
#include "client/events/EventPopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/events/EventDetailUIBase.h"
#include "client/events/EventNetData.h"
#include "client/events/EventPacket.h"
#include "client/events/EventTabListUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/packages/ResourceLoad.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/scene/ObjectTemplate.h"

DESCRIBE(EventPopUp, _uiGroup, _eventDetailUIList, _eventTabListUI)

static constexpr std::string_view Package = "Event";

// None while its package isn't here.
static Ref<EventPopUp> CreatePopup() {
    auto form = ResourceLoad::Load<ObjectTemplate>(Package, "Event/EventPopUp");
    return form ? Instantiate<EventPopUp>(*form) : nullptr;
}

Ref<EventPopUp> EventPopUp::Open(EventPopOpenType openType, int selectEventIndex) {
    Ref<EventPopUp> popup = CreatePopup();
    if (popup)
        popup->OpenPop(openType, selectEventIndex);
    else
        MessageBoxUtility::SceneChangeMessageBoxConfirm(LanguageUtility::GetDescription("notice_data_damaged"),
                                                        SceneType::Title);
    // Null when the form couldn't be loaded. A popup that is returned may already be closing, as
    // OpenPop closes it when there is no event to show.
    return popup;
}

Ref<IPopUp> EventPopUp::OpenBySelf(EventPopOpenType openType, int64_t& lastTime) {
    // lastTime refers to a field of LocalUserData, so it must be set before Save to be written.
    // Both come before the popup is made, so an attempt that yields no popup counts as well.
    lastTime = DateTime::UtcNow().ticks;
    OffLineDataManager::LocalUserData.Save();
    Ref<EventPopUp> popup = CreatePopup();
    if (popup) popup->OpenPop(openType, 0);
    return popup;
}
Ref<IPopUp> EventPopUp::OpenBySelf_Attendance() {
    return OpenBySelf(EventPopOpenType::Attendance, OffLineDataManager::LocalUserData.LastAutoOpenEventAttendanceTime);
}
Ref<IPopUp> EventPopUp::OpenBySelf_Event() {
    return OpenBySelf(EventPopOpenType::Event, OffLineDataManager::LocalUserData.LastAutoOpenEventTime);
}

Shared<Sprite> EventPopUp::LoadSprite(std::string_view atlas, const std::string& name) {
    // An atlas "Icons" is loaded as "Event/Icons.spriteatlas". The result is null when the atlas
    // can't be loaded.
    auto sprites = ResourceLoad::Load<SpriteAtlas>(Package, "Event/" + std::string(atlas) + ".spriteatlas");
    return sprites ? sprites->GetSprite(name) : nullptr;
}

// ---- The events

std::vector<int> EventPopUp::GetProgressEventList() const {
    const EventNetData& events = NetDataManager::EventData();
    std::vector<int> list;
    for (const Messages::EventInfo& event : events.ProgressEventInfo()) {
        const EventGroupType group = EventUtility::GetEventGroupType(event.EventIndex);
        // The sort below and ShowDetail use the tab info and the panel without a check, so an
        // event that lacks either must be dropped here.
        if (EventUtility::IsValidEventGroupType(_openType, group) && EventUtility::GetEventTabInfo(event.EventIndex) &&
            GetDetailUIInfo(event.EventIndex))
            list.push_back(event.EventIndex);
    }
    // Sorts by tab group, then by end, then by index. Say events 7 and 12 are in group order 1 and
    // end at 900 and 500, and event 3 is in order 2: the list is 12, 7, 3. For fam missions the
    // end counts as 0, which gives 7, 12, 3.
    std::ranges::stable_sort(list, {}, [&](int eventIndex) {
        const int group =
            _eventTabListUI->GetTablSortingIndex(EventUtility::GetEventTabInfo(eventIndex)->EventTabGroup);
        const bool sortsByEnd = _openType != EventPopOpenType::FamMission;
        return std::tuple(group, sortsByEnd ? events.GetProgressEventInfo(eventIndex)->EndDate : 0, eventIndex);
    });
    return list;
}

Ref<EventDetailUIBase> EventPopUp::GetDetailUIInfo(int eventIndex) const {
    const EventGroupType group = EventUtility::GetEventGroupType(eventIndex);
    // The first match wins, so the order of the panels matters if two accept the same group.
    for (const Ref<EventDetailUIBase>& panel : _eventDetailUIList)
        if (panel->IsContainsEventGroupType(group)) return panel;
    return nullptr;
}

// ---- Opening

void EventPopUp::OpenPop(EventPopOpenType openType, int selectEventIndex) {
    // Must be set first, because GetProgressEventList filters and sorts by it.
    _openType = openType;
    // An event that is over is replaced by the first of the list, after the player is told. From
    // here on 0 means that none is chosen.
    if (selectEventIndex != 0 && !NetDataManager::EventData().GetProgressEventInfo(selectEventIndex)) {
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("event_mission_time_over"));
        selectEventIndex = 0;
    }
    if (const std::vector<int> list = GetProgressEventList(); selectEventIndex == 0 && !list.empty())
        selectEventIndex = list.front();
    PopUpBase::OpenPop();
    // An event named by the caller hasn't been through the filter of the list, so its panel is
    // checked here.
    if (GetDetailUIInfo(selectEventIndex))
        SelectTab(selectEventIndex);
    else
        ClosePop();
}

void EventPopUp::SelectTab(int eventIndex) {
    // Ignored while the open panel is busy. LeaveFor is the way round this check.
    if (!IsProcessing()) LeaveFor(eventIndex);
}

void EventPopUp::LeaveFor(int eventIndex) {
    // Ends the wait for an earlier choice. Otherwise a late answer for the first of two quick
    // choices could replace the page of the second.
    _tabTask.Stop();
    _tabTask = StartTask(SelectTabProcess(eventIndex));
}

// The panel stays that of the old event when nothing is learnt about the new one.
Task<> EventPopUp::SelectTabProcess(int eventIndex) {
    if (!GetDetailUIInfo(eventIndex)) co_return;
    const bool isKnown =
        co_await PacketManager::GetPacketProc<EventPacket>().RequestGetEventDetail(eventIndex).Succeeds();
    // Done even if the request failed, so the player still gets the tabs and can choose another
    // event. It happens once; later changes to the tabs come through PacketResultCallback.
    if (!_uiGroup->IsActive()) {
        _uiGroup->SetActive(true);
        ShowTabs();
    }
    if (isKnown) ShowDetail(eventIndex);
}

void EventPopUp::ShowTabs() {
    static constexpr EventGroupType NeverNew[] = {EventGroupType::FamMission, EventGroupType::AchievementMission};
    const EventNetData& events = NetDataManager::EventData();
    std::vector<EventTabListUI::Tab> tabs;
    for (int eventIndex : GetProgressEventList()) {
        const Messages::EventInfo& event = *events.GetProgressEventInfo(eventIndex);
        const TimeSpan age = NetDataManager::ServerTime() - NetworkUtility::ToDateTime(event.StartDate);
        // A tab is new during the first day after its start by server time: after 23 hours it
        // still is, after 25 no longer. The two groups in NeverNew are left out whatever their
        // age.
        const bool canBeNew = !(std::ranges::count(NeverNew, EventUtility::GetEventGroupType(eventIndex)) > 0);
        tabs.push_back({eventIndex, canBeNew && age.TotalDays() < 1, event.IsReward});
    }
    _eventTabListUI->SetEventTab(tabs);
}

// A panel that shows its event anew goes on with what it has asked the player.
void EventPopUp::ShowDetail(int eventIndex) {
    // The index starts at 0, so the first event shown counts as another one.
    const bool isOther = std::exchange(_currentEventIndex, eventIndex) != eventIndex;
    if (!isOther && IsProcessing()) return;
    _eventTabListUI->SetSelectTab(eventIndex);
    // All panels are switched off before one is switched on, so two events that share a panel also
    // start it afresh. A refresh of the same event skips this.
    if (isOther)
        for (const Ref<EventDetailUIBase>& panel : _eventDetailUIList) panel->DisableDetailUI();
    _currentEventDetailUI = GetDetailUIInfo(eventIndex);
    _currentEventDetailUI->EnableDetailUI(eventIndex);
    // Comes after the new index is stored, since HasReward reads it. ShowNewReward compares
    // against this value.
    _hasReward = HasReward();
}

// ---- Changes

void EventPopUp::OnPlayerChanged(const PlayerChanges& news) {
    if (!news.Notices) return;
    for (const Messages::EventInfo& event : NetDataManager::EventData().ProgressEventInfo())
        _eventTabListUI->SetRedDot(event.EventIndex, event.IsReward);
}

void EventPopUp::PacketResultCallback(PacketHeader header, int result) {
    if (header == EVENT_MINOR::NTFUpdatedEventNotifications) return ShowNewReward();
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("event_data_change"));
    const std::vector<int> list = GetProgressEventList();
    ShowTabs();
    if (std::ranges::count(list, _currentEventIndex) > 0) {
        // ShowTabs has replaced the tabs, so the mark on the selected one has to be set again.
        _eventTabListUI->SetSelectTab(_currentEventIndex);
        return SelectTab(_currentEventIndex); // it has changed, too
    }
    if (!list.empty()) LeaveFor(list.front()); // even if the old panel still plays: it ends that by itself
}

// Somebody else may have fulfilled a mission of the open page. News of another event leave its list where it is; but a
// fam hears also when one of several rewards is claimed, and its list is short.
void EventPopUp::ShowNewReward() {
    using enum EventGroupType;
    static constexpr EventGroupType WithMissions[] = {Mission, DailyMission, PayMission, AchievementMission};
    // Stored on each notice, even when no refresh follows, so that only a step from false to true
    // counts as new. Two notices in a row with a reward waiting refresh a mission page at most
    // once.
    const bool hadReward = std::exchange(_hasReward, HasReward());
    const EventGroupType group = EventUtility::GetEventGroupType(_currentEventIndex);
    const bool hasNewReward = std::ranges::count(WithMissions, group) > 0 && _hasReward && !hadReward;
    // While a tab is still loading, a new start would cancel it and could pull the player back to
    // the old page.
    if ((group == FamMission || hasNewReward) && !_tabTask.IsRunning()) SelectTab(_currentEventIndex);
}

bool EventPopUp::HasReward() const {
    // An event that has ended is no longer found and counts as having no reward.
    const Messages::EventInfo* event = NetDataManager::EventData().GetProgressEventInfo(_currentEventIndex);
    return event && event->IsReward;
}

// ---- Closing

bool EventPopUp::IsProcessing() const { return _currentEventDetailUI && _currentEventDetailUI->IsProcessing(); }

void EventPopUp::ClosePopUp(bool isUnconditional) {
    if (isUnconditional || !IsProcessing()) ClosePop();
}

void EventPopUp::OnDestroyed() {
    ResourceLoad::ClearBundle(Package);
    PopUpBase::OnDestroyed();
}
