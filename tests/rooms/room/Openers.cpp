#include "client/app/scenes/SceneLoader.h"
#include "tests/playing/Opener.h"
#include "tests/rooms/room/SampleRoom.h"

// A room without servers: how many dance, where the player is, the category, 2 for teams.
static const Opener room("GameRoom", [](Player&, Words& words) {
    SampleRoom sample;
    sample.dancers = words.TakeNumber();
    sample.playerSlot = words.TakeNumber();
    sample.category = static_cast<GameCategory>(words.TakeNumber());
    sample.teamSetting = static_cast<TeamSetting>(words.TakeNumber());
    sample.observers = 3;
    sample.Enter();
    SceneLoader::SceneLoad(SceneType::ZivOzozEzudUvud);
});
