/*
 * Takes the player out of a dance room, either back to the list of rooms or to the title. Both
 * ways first put aside the crew's data, the chat and the voice, and change the scene last.
 */
#include "client/rooms/GameRoomExit.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetHeader.h"
#include "client/net/NetworkUtility.h"
#include "client/rooms/GameRoomChat.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/LegendCrewNetData.h"
#include "client/social/voice/VoiceChatManager.h"
#include "protocol/GameCategories.h"

// The rest of the room stays until the next scene has told the player why he is there.
static void PutAside() {
    GameRoomNetData& room = NetDataManager::GameRoomNetData();
    // Only this category sets a crew to dance against. Left in place, it would reach into the next
    // room.
    if (TraitsOf(room.RoomSimpleOptions.Category).IsLegendCrew) {
        NetDataManager::LegendCrewNetData().Clear();
        room.LegendCrewIndex = 0;
        room.LegendCrewRoomDifficulty = LegendCrewDifficulty::None;
    }
    GameRoomChat::Clear();
    VoiceChatManager::Instance().Logout();
}

void GameRoomExit::LeaveRoomProcess() {
    PutAside();
    SceneLoader::LeadAway(SceneType::VizErodEvazUzid);
}

void GameRoomExit::KickTitleProcess() {
    PutAside();
    // The old login's header must go before the title, where a new login begins.
    NetHeader::WebHttpDefaultHeader.RemoveHeader(ExtHeader::Auth);
    NetworkUtility::DisConnectAll();
    SceneLoader::LeadAway(SceneType::Title);
}
