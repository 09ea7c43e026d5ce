/*
 * Takes the player into a channel step by step: wait for an earlier attempt, look the channel up,
 * leave the old one if it is another, connect to the battle server and ask to be let in. When
 * connecting or entering fails, Forget drops the stored channel, its rooms and the connection
 * together, so none of them outlives the others.
 */
#include "client/rooms/hall/ChannelConnector.h"

#include "client/app/options/OptionDataManager.h"
#include "client/app/scenes/LoadingBlock.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/AccountInfoNetData.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/BattleConnection.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/ChannelPacket.h"
#include "client/rooms/RoomListNetData.h"
#include "client/ui/messages/MessageBoxUtility.h"

bool ChannelConnector::IsIn(int channelID) {
    const auto& channel = NetDataManager::ChannelNetData().ConnectChannelInfo;
    return channel && channel->Id == channelID;
}

Task<bool> ChannelConnector::Enter(int channelID, bool isFollow) {
    const LoadingBlock block;
    co_await Wait::Until([this] { return !_isBusy; });
    // Holds the flag until the coroutine ends, on whichever co_return. If a failed attempt left it
    // set, later ones would wait above for good.
    struct Busy {
        bool& flag;
        explicit Busy(bool& busy) : flag(busy) { flag = true; }
        ~Busy() { flag = false; }
    } const busy(_isBusy);

    // Looked up only after the wait, since the channels may have changed meanwhile.
    const Messages::ChannelSimpleInfo* channel = NetDataManager::ChannelNetData().GetChannelInfo(channelID);
    if (!channel) co_return false;
    if (!co_await Connect(*channel)) co_return false;
    const bool hasEntered =
        co_await PacketManager::GetPacketProc<ChannelPacket>()
            .RequestEnterGameChannel(NetDataManager::PlayerData().UserSeq, OptionDataManager::Instance().LanguageType(),
                                     channelID, isFollow)
            .Succeeds();
    if (!hasEntered) Forget();
    co_return hasEntered;
}

// Takes the channel by value, because the entry that the caller points to may change or go while
// this waits.
Task<bool> ChannelConnector::Connect(Messages::ChannelSimpleInfo channel) {
    // Entering the same channel again skips the leaving, but the service is still registered and
    // connected below.
    if (!IsIn(channel.Id)) co_await Leave();
    NetworkUtility::AddService(NetServiceType::Battle, ProtocolType::Tcp, channel.Host, channel.Port,
                               NetDataManager::AccountInfoNetData().TCPDefaultEncryptKey);
    const auto connection = co_await NetworkUtility::Connect(NetServiceType::Battle);
    if (connection.IsConnected) co_return true;
    Forget();
    MessageBoxUtility::MessageBoxConfirm(connection.ErrorMsg);
    co_return false;
}

// Whatever the server says to that: the next channel must not be entered on its connection.
Task<> ChannelConnector::Leave() {
    // Without a channel or a live connection there is nobody to tell, and only the local state is
    // cleared.
    const bool isInChannel = NetDataManager::ChannelNetData().ConnectChannelInfo.has_value();
    if (isInChannel && BattleConnection::IsConnected())
        co_await PacketManager::GetPacketProc<ChannelPacket>().RequestLeaveGameChannel();
    Forget();
}

void ChannelConnector::Forget() {
    NetDataManager::ChannelNetData().ConnectChannelInfo.reset();
    NetDataManager::RoomListNetData().ClearRoomInfo();
    BattleConnection::End();
}
