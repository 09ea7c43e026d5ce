// "room OneSide O_dancebattle_3key_easy 4": from the hall into a room of one's own, in which that is danced to that
// song.
#include "client/net/PacketManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rooms/ChannelPacket.h"
#include "tests/playing/Command.h"

static const Command room("room", [](Player& player, Words& words) {
    Messages::RoomSettingOptions options{.RoomTitle = "Let's dance!", .AccessLevel = RoomAccessLevel::Public};
    options.Category = ParseEnum<GameCategory>(words.Take()).value();
    const GameCategoryResourceAsset* kind = GameModeResourceUtility::GetGameCategoryInfo(options.Category);
    if (!kind) throw std::runtime_error("the game knows no mode " + EnumName(options.Category));
    options.TeamSetting = kind->IsOnlyTeam ? TeamSetting::Team : TeamSetting::Private;
    options.GameMode = ParseEnum<Gamemode>(words.Take()).value();
    options.MusicIndex = static_cast<int>(words.TakeNumber());
    PacketManager::GetPacketProc<ChannelPacket>().RequestCreateGameRoom(options, "");
    player.WaitFor("GameRoom");
});
