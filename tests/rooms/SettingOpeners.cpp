/*
 * Opens three popups about the settings of a room without going through the screens that lead to
 * them. The first two are made from their templates; the third is made by its own class and finds
 * its crew in the shared room data.
 */
#include "client/app/scenes/SceneBase.h"
#include "client/net/NetDataManager.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/hall/CreateRoomPopUp.h"
#include "client/rooms/modes/legendcrew/LegendCrewRoomInfoPop.h"
#include "client/rooms/settings/RoomSettingChangePop.h"
#include "engine/scene/ObjectTemplate.h"
#include "tests/playing/Opener.h"

// In a room they lie in its scene.
static const Opener create("CreateRoomPopUp", [] {
    Instantiate<CreateRoomPopUp>(*ObjectTemplate::Load("Hall/CreateRoomPopUp"))->OpenPop();
});
static const Opener settings("RoomSettingChangePop", [] {
    // Stands in for the settings of a room, which the popup gets as an argument.
    Messages::RoomSimpleOptions options;
    options.Category = GameCategory::DanceBattle;
    options.GameMode = Gamemode::A_dancebattle_4key_normal;
    options.RoomTitle = "Let's dance!";
    options.WatchingOptions = RoomObservingOptions::AllowAll;
    options.TeamSetting = TeamSetting::Private;
    options.BpmType = BpmType::_100_TO_120;
    Instantiate<RoomSettingChangePop>(*ObjectTemplate::Load("Room/RoomSettingChangePop"))
        ->OpenPop(RoomSettingUIType::Default, options, "");
});
static const Opener crews("LegendCrewRoomInfoPop", [](Player&, Words& words) {
    // OpenPop takes no argument here, so category and crew index are written to the shared room
    // data first. They stay there after the popup is closed.
    GameRoomNetData& room = NetDataManager::GameRoomNetData();
    room.RoomSimpleOptions.Category = GameCategory::DanceBattle_LegendCrew;
    room.LegendCrewIndex = static_cast<int64_t>(words.TakeNumber());
    LegendCrewRoomInfoPop::CreatePopup()->OpenPop();
});
