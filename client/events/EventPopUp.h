#pragma once

#include "client/events/EventUtility.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"

class EventDetailUIBase;
class EventTabListUI;
class Sprite;

// The running events of one kind, each with the panel that its group has:
//
//     EventPopUp::Open(EventUtility::EventPopOpenType::Attendance);
class EventPopUp : public FollowsPlayer<PopUpBase>, public IPacketCallbackBase {
    COMPONENT(EventPopUp, FollowsPlayer<PopUpBase>)
    PACKET_CALLBACK(EVENT_MINOR::NTFUpdatedEvents, EVENT_MINOR::NTFUpdatedEventNotifications)
public:
    using EventPopOpenType = EventUtility::EventPopOpenType;

    // At the first event when none is named. It is seen as soon as the servers have told about that. None comes of it
    // when there is no such event. Where their package is damaged, the player is told, and gets it at the title.
    static Ref<EventPopUp> Open(EventPopOpenType openType, int selectEventIndex = 0);
    static Ref<IPopUp> OpenBySelf_Attendance(); // for the first time today
    static Ref<IPopUp> OpenBySelf_Event();

    static Shared<Sprite> LoadSprite(std::string_view atlas, const std::string& name); // of the events' package

    void SelectTab(int eventIndex);
    void ClosePopUp(bool isUnconditional) override; // refuses while a panel plays something

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;
    void OnDestroyed() override;

private:
    static Ref<IPopUp> OpenBySelf(EventPopOpenType openType, int64_t& lastTime);
    void OpenPop(EventPopOpenType openType, int selectEventIndex);
    void LeaveFor(int eventIndex);
    Task<> SelectTabProcess(int eventIndex);
    void ShowTabs();
    void ShowDetail(int eventIndex);
    void ShowNewReward();
    std::vector<int> GetProgressEventList() const; // in the order of their tabs
    Ref<EventDetailUIBase> GetDetailUIInfo(int eventIndex) const;
    bool IsProcessing() const;
    bool HasReward() const; // the open event

    Ref<SceneObject> _uiGroup; // hidden until there is something to see
    std::vector<Ref<EventDetailUIBase>> _eventDetailUIList;
    Ref<EventTabListUI> _eventTabListUI;
    Ref<EventDetailUIBase> _currentEventDetailUI;
    int _currentEventIndex = 0;
    bool _hasReward = false; // as its page shows it
    EventPopOpenType _openType{};
    TaskHandle _tabTask;
};
