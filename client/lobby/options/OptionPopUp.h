#pragma once

#include "client/lobby/options/OptionTabUIBase.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class OptionTabGameUI;
class OptionTabReceiveUI;
class Toggle;

// Everything that the player can set. Most of it counts at once; what the servers keep is sent when this closes, or
// when the phone is turned off.
class OptionPopUp : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(OptionPopUp, PopUpBase)
    PACKET_CALLBACK(PLAYER_MINOR::RemoveBlockUser, PLAYER_MINOR::SetPlayerOptions)
public:
    static Ref<OptionPopUp> CreatePopup() { return CreateFrom<OptionPopUp>("Popup/Option/OptionPopUp"); }
    void Open();
    void SelectTab(OptionPopTabType tabType);
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnApplicationPause(bool isPaused) override;
    void OnDestroyed() override;

private:
    void SetQCOptionMenu();
    bool IsSelected(OptionPopTabType tabType) const;
    void SendMessageSettings() const;
    Toggle& TabButton(OptionPopTabType tabType) const;

    std::vector<Ref<Toggle>> _tabButtons; // in the order of OptionPopTabType, from Audio on
    Ref<OptionTabUIBase> _blockTab;
    Ref<OptionTabReceiveUI> _receiveTab;
    Ref<OptionTabGameUI> _gameTab;
    LanguageType _language{}; // in which this was opened
};
