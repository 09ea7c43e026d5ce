#pragma once

#include "engine/task/Task.h"
#include "protocol/Enums.h"

enum class GameType : int;

// How every stage for one player begins. A screen prepares its own stage, and does what else belongs in between:
//
//     Task<> PopStage::Start() {
//         PveStart::DownloadMusic(row->MusicIndex, "[PopStage] {0} / {1}");
//         auto& waiting = PacketManager::GetPacketProc<PveWaitingPacket>();
//         if (!co_await waiting.RequestPrepareStartDancerPromotion(row->Index).Succeeds()) co_return;
//         if (!co_await PveStart::Connect(PveType::DancerPromotion)) co_return;
//         PveStart::EnterGame(GameType::DancerPromotion);
//     }
//
// Whenever it ends early the player has been told why, and can start again.
namespace PveStart {

// The song arrives meanwhile; the dance waits for it. An error shows as `errorFormat`, with the song and the reason.
void DownloadMusic(int musicIndex, std::string errorFormat);
Task<bool> Connect(PveType pveType); // to the server of the prepared stage, and begins a game there
void EnterGame(GameType gameType);

} // namespace PveStart
