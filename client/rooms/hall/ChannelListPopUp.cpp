/*
 * Shows the channels and leads the player to the one he clicks or to the recommended one; both
 * ways go through SetSelectChannel, which starts the connection and closes the list. Notices about
 * channels bring the list up to date while it is open.
 */
#include "client/rooms/hall/ChannelListPopUp.h"

#include "client/net/NetDataManager.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/hall/ChannelScrollController.h"
#include "client/rooms/hall/VizErodEvazUzidScene.h"

DESCRIBE(ChannelListPopUp, _vizErodEvazUzidScene, _channelScrollController, OnClickRecommandChannel)

void ChannelListPopUp::OpenPop(int connectChannelID, int recommandChannelID) {
    // A second call while it is open changes neither the list nor the selection.
    if (_isOpen) return;
    _isOpen = true;
    PopUpBase::OpenPop();
    _channelScrollController->LoadData(/*scrollInit=*/true);
    _channelScrollController->SelectedChannel(connectChannelID, recommandChannelID);
}

void ChannelListPopUp::ClosePop() {
    _isOpen = false;
    PopUpBase::ClosePop();
}

void ChannelListPopUp::SetSelectChannel(int channelID) {
    _vizErodEvazUzidScene->ConnectChannel(channelID);
    ClosePop();
}

void ChannelListPopUp::OnClickRecommandChannel() {
    SetSelectChannel(NetDataManager::ChannelNetData().GetRecommandChannelID());
}

void ChannelListPopUp::PacketResultCallback(PacketHeader, int) {
    ChannelNetData& channels = NetDataManager::ChannelNetData();
    // Reads the flag and clears it in one go, so an added or removed channel causes one reload and
    // not one at each later notice.
    if (std::exchange(channels.AddorRemoveChannel, false))
        _channelScrollController->LoadData(/*scrollInit=*/false);
    else
        _channelScrollController->RefreshContentList();
    _channelScrollController->SetRecommnadChannelUI(channels.GetRecommandChannelID());
}
