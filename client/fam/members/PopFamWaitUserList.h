/*
 * Declares the popup with the applicants of the player's fam, which stays open while they are
 * accepted or rejected one by one.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "protocol/PacketHeader.h"

class FamWaitUserScrollController;

// Who wants to join the player's fam.
class PopFamWaitUserList : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopFamWaitUserList, PopUpBase)
    PACKET_CALLBACK(FAM_MINOR::FamJoinAccept, FAM_MINOR::FamJoinReject)
public:
    static Ref<PopFamWaitUserList> CreatePopup() {
        return CreateFrom<PopFamWaitUserList>("Popup/Fam/PopFamWaitUserList");
    }
    void Open();
    // Reads the list again from the store after each answer, without looking at the result.
    void PacketResultCallback(PacketHeader header, int result) override { UpdateUI(); }

private:
    Task<> Load();
    void UpdateUI();

    // Holds the content and is switched off while Load waits.
    Ref<SceneObject> _uiGroup;
    Ref<FamWaitUserScrollController> _scrollController;
    Ref<SceneObject> _emptyObject;
};
