#pragma once

#include "client/net/PacketCallbackBase.h"

class EventHeaderUI;

// The panel of one kind of event in the event popup:
//
//     class MissionDetailUI_Roulette : public EventDetailUIBase {
//         COMPONENT(MissionDetailUI_Roulette, EventDetailUIBase)
//         PACKET_CALLBACK(EVENT_MINOR::ReceiveEventRouletteBonusReward) // a reward was taken: draws it anew
//     public:
//         MissionDetailUI_Roulette() : EventDetailUIBase({EventGroupType::Roulette}) {}
//     protected:
//         void RefreshDetailUI() override; // from the store, which has the detail of CurrentEventIndex()
//
// Its template lies in the package "Event", begins with <Include template="Event/Header" name="Header"/>, and stands
// among the panels of Event/EventPopUp. It hears of the servers while it is shown, and its tasks end with that.
class EventDetailUIBase : public PacketCallbackBase {
    COMPONENT(EventDetailUIBase, PacketCallbackBase)
public:
    EventDetailUIBase() = default;
    bool IsContainsEventGroupType(EventGroupType eventGroupType) const;

    virtual void EnableDetailUI(int eventIndex); // the servers have told its detail
    virtual void DisableDetailUI();

    // While something is played that the player has paid for, he can't leave it.
    bool IsProcessing() const { return _isProcessing; }
    virtual void SetProcessing(bool processing) { _isProcessing = processing; }

    void PacketResultCallback(PacketHeader header, int result) override; // after a success

protected:
    explicit EventDetailUIBase(std::vector<EventGroupType> eventGroupTypeList)
        : _eventGroupTypeList(std::move(eventGroupTypeList)) {}

    virtual void OpenDetailUI() { RefreshDetailUI(); } // for another event, or again for the same
    virtual void RefreshDetailUI() {}

    Task<bool> AskToBuy(); // what is sold for the present round

    int CurrentEventIndex() const { return _currentEventIndex; }
    EventHeaderUI& Header() const { return *_header; }

private:
    Ref<EventHeaderUI> _header;
    std::vector<EventGroupType> _eventGroupTypeList; // that it shows
    int _currentEventIndex = 0;
    bool _isProcessing = false;
};
