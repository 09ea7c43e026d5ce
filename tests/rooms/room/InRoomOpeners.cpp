/*
 * Gives each pop-up of the hall and of a room a name under which a test can open it without
 * clicking its way there. The lambdas run only when a name is opened and look the pop-up up in the
 * scene at that moment, so the right scene must be loaded first. The two party pop-ups differ:
 * they are created on the spot from made-up people.
 */
#include "client/net/NetDataManager.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/hall/ChannelListPopUp.h"
#include "client/rooms/hall/RoomFilterPopUp.h"
#include "client/rooms/hall/RoomPassWordPopUp.h"
#include "client/rooms/hall/RoomSearchPopUp.h"
#include "client/rooms/modes/couple/party/PartyClearPop.h"
#include "client/rooms/room/GameRoomInvitePop.h"
#include "client/rooms/room/GameRoomObserverListPop.h"
#include "client/rooms/room/GameRoomPromotionPop.h"
#include "client/rooms/room/ReversePop.h"
#include "tests/playing/Opener.h"

// In the hall.
static const Opener channels("ChannelListPopUp", [] { FindInScene<ChannelListPopUp>()->OpenPop(1, 2); });
static const Opener filter("RoomFilterPopUp", [] { FindInScene<RoomFilterPopUp>()->OpenPop(); });
static const Opener code("RoomPassWordPopUp", [] { FindInScene<RoomPassWordPopUp>()->OpenPop({}); });
static const Opener search("RoomSearchPopUp", [] { FindInScene<RoomSearchPopUp>()->OpenPop(); });

// In a room.
static const Opener invitation("GameRoomInvitePop", [] { FindInScene<GameRoomInvitePop>()->OpenPop("Let's dance!"); });
static const Opener observers("GameRoomObserverListPop", [] { FindInScene<GameRoomObserverListPop>()->OpenPop(); });
static const Opener promotion("GameRoomPromotionPop", [] {
    // The options come from the store, so what is promoted depends on the room entered before;
    // SampleRoom::Enter fills them.
    FindInScene<GameRoomPromotionPop>()->OpenPop(NetDataManager::GameRoomNetData().RoomSimpleOptions);
});
static const Opener reverse("ReversePop", [] { FindInScene<ReversePop>()->OpenPop(); });

// One CreatePopup serves both names, and the flag picks which it makes. The man goes first.
static void Celebrate(bool isWedding) {
    Messages::UserSimple he, she;
    he.UserSeq = 1002;
    he.UserNick = "Jun";
    he.UserGrade = 3;
    he.Level = 21;
    he.AvatarGender = GenderType::M;
    she.UserSeq = 1001;
    she.UserNick = "Mina";
    she.UserGrade = 2;
    she.Level = 17;
    she.AvatarGender = GenderType::F;
    PartyClearPop::CreatePopup(isWedding)->OpenPop(1, he, she);
}
static const Opener wedding("WeddingClearPop", [] { Celebrate(/*isWedding=*/true); });
static const Opener loveParty("LovePartyClearPop", [] { Celebrate(/*isWedding=*/false); });
