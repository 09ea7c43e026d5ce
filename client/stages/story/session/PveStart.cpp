/*
 * Provides the steps that take a prepared stage into the game scene: fetch the song, connect and
 * start, change the scene. Connect relies on PVENetData already holding the prepared server, and
 * the scene should change only after it has returned true.
 */
#include "client/stages/story/session/PveStart.h"

#include "client/app/options/OptionDataManager.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetReason.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/MusicUtility.h"
#include "client/stages/story/session/PVENetData.h"
#include "client/stages/story/session/PveIngamePacket.h"
#include "client/ui/messages/MessageBoxUtility.h"

void PveStart::DownloadMusic(int musicIndex, std::string errorFormat) {
    if (MusicUtility::IsCachedMusic(musicIndex)) return;
    // Copies the index and the format, because the download can fail after this function has
    // returned.
    auto tell = [=](const std::string& error) {
        MessageBoxUtility::MessageBoxConfirm(Format(errorFormat, musicIndex, NetReason::Translate(error)));
    };
    MusicUtility::DownloadMusic(musicIndex, {}, Action<void(std::string)>::WithoutOwner(tell), {});
}

Task<bool> PveStart::Connect(PveType pveType) {
    // The start request travels over this connection, so it must stand first.
    if (!co_await NetDataManager::PVENetData().PveConnectProcess()) co_return false;
    co_return co_await PacketManager::GetPacketProc<PveIngamePacket>()
        .RequestStart(NetDataManager::PlayerData().UserSeq, OptionDataManager::Instance().LanguageType(), pveType)
        .Succeeds();
}

void PveStart::EnterGame(GameType gameType) {
    // Set before loading, so that the new scene can read it.
    NetDataManager::GameType() = gameType;
    SceneLoader::SceneLoad(SceneType::InGame);
}
