// The store of every feature.
#include "client/net/NetDataManager.h"

#include "client/avatar/AvatarCreateNetData.h"
#include "client/avatar/growth/CollectionNetData.h"
#include "client/avatar/wardrobe/MyCoordiNetData.h"
#include "client/community/CoupleCartNetData.h"
#include "client/community/MacBoardNetData.h"
#include "client/community/couple/CoupleNetData.h"
#include "client/community/magazine/MagazineNetData.h"
#include "client/community/mail/MailBoxNetData.h"
#include "client/community/mail/UserTargetSelectorNetData.h"
#include "client/events/EventNetData.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/fam/FamBoardNetData.h"
#include "client/fam/FamFindNetData.h"
#include "client/fam/FamInfo.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamNetData.h"
#include "client/fam/FamNoticeNetData.h"
#include "client/fam/FamStoreProductNetData.h"
#include "client/items/buff/BuffNetData.h"
#include "client/items/vip/VipNetData.h"
#include "client/lobby/MainBannerNetData.h"
#include "client/login/account/AccountConfictSelectNetData.h"
#include "client/login/account/AccountConflctNetData.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/login/servers/ServerQueueNetData.h"
#include "client/login/session/FrontEndNetData.h"
#include "client/mall/CartNetData.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/ShoppingMallMembershipNetData.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/minigames/showpuzzle/ShowPuzzleNetData.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/net/NetPacketChecker.h"
#include "client/player/AccountInfoNetData.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameType.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/RoomListNetData.h"
#include "client/rooms/modes/LegendCrewNetData.h"
#include "client/shop/StoreProductNetData.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/friends/FriendNetData.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/stages/story/session/PVENetData.h"
#include "client/tutorial/TutorialNetData.h"
#include "protocol/Player.h"

namespace {

// Functions that each clear one store. clearAtLogin serves NetDataManager::Clear, forget serves
// ForgetAnswers. A store gets in when it is first asked for, so the order is that of first use,
// and no Clear may count on another store being emptied before it.
std::vector<void (*)()> clearAtLogin, forget;

// One object for each type: two stores with the same type would be the same.
template <class T> T& Lasting() {
    // Made at the first call and kept until the program ends, so references to it stay valid;
    // clearing empties the object but doesn't replace it. The braces make plain members start at
    // zero.
    static T store{};
    return store;
}

// For who he is, where he is and what he plays. One that nobody has used yet is empty as it is.
template <class T> T& OfOneLogin() {
    // The initializer of a static runs once for each T, so the store is entered once however often
    // it is asked for. T needs a Clear method, which a type used only with Lasting doesn't.
    static T& store = []() -> T& {
        // Captures nothing, for only such a lambda turns into a plain function pointer; the store
        // is found again through its type.
        clearAtLogin.push_back([] { Lasting<T>().Clear(); });
        return Lasting<T>();
    }();
    return store;
}

// For all else that the servers tell. It begins anew after the loss of an answer, too: whoever shows it then asks
// again.
template <class T> T& Learned() {
    // Puts the store on both lists. If FriendNetData is asked for three times, the first call adds
    // one entry to forget and one to clearAtLogin, and the other two add nothing.
    static T& store = []() -> T& {
        forget.push_back([] { Lasting<T>().Clear(); });
        // Goes through OfOneLogin and not straight to Lasting, or the store would be missing from
        // clearAtLogin and keep its contents into the next login.
        return OfOneLogin<T>();
    }();
    return store;
}

} // namespace

void NetDataManager::Clear() {
    // Goes over a copy, because a Clear may ask for a store that nobody has used yet. That adds to
    // clearAtLogin, which can move its elements and would break a loop over the list itself. The
    // store added this way has just been made and can wait for the next round.
    for (void (*clear)() : std::vector(clearAtLogin)) clear();
}
// Stands here because forget is visible only in this file. It empties the stores made with
// Learned; those made with OfOneLogin or Lasting keep what they have.
void NetPacketChecker::ForgetAnswers() {
    for (void (*clear)() : std::vector(forget)) clear();
}

// From here to GameType the stores are on neither list: Clear and ForgetAnswers don't touch them,
// so what they hold stays until somebody overwrites or empties it.
PlayerInfo& NetDataManager::PlayerData() { return Lasting<PlayerInfo>(); }
Messages::PlayerOptions& NetDataManager::PlayerOption() { return Lasting<Messages::PlayerOptions>(); }
// One object serves all callers, so a reference kept from an earlier call shows whatever is
// written for the next user.
Messages::GetTargetUserDataRes& NetDataManager::AnotherUserInfo() { return Lasting<Messages::GetTargetUserDataRes>(); }
FamInfo& NetDataManager::FamInfoPopupNetData() { return Lasting<FamInfo>(); }
// Within a member of NetDataManager the plain name means the function, so the type needs the
// leading ::. VipData below does without, as its name differs from its type.
MyCoordiNetData& NetDataManager::MyCoordiNetData() { return Lasting<::MyCoordiNetData>(); }
CartNetData& NetDataManager::CartNetData() { return Lasting<::CartNetData>(); }
VipNetData& NetDataManager::VipData() { return Lasting<VipNetData>(); }
LordOfStarNetData& NetDataManager::LordOfStarNetData() { return Lasting<::LordOfStarNetData>(); }
TutorialNetData& NetDataManager::Tutorial() { return Lasting<TutorialNetData>(); }
AccountConflctNetData& NetDataManager::AccountConflctNetData() { return Lasting<::AccountConflctNetData>(); }
AccountConfictSelectNetData& NetDataManager::AccountConfictSelectNetData() {
    return Lasting<::AccountConfictSelectNetData>();
}
// The type alone picks the object, and this one is a common type: a second store of bytes made
// with Lasting would share this memory. Such a store needs a type of its own.
std::vector<uint8_t>& NetDataManager::CoupleStoreHash() { return Lasting<std::vector<uint8_t>>(); }
GameType& NetDataManager::GameType() { return Lasting<::GameType>(); }

// Stores made with OfOneLogin are emptied by Clear but survive ForgetAnswers, so a lost answer
// doesn't take away the server, channel or room in use.
AccountInfoNetData& NetDataManager::AccountInfoNetData() { return OfOneLogin<::AccountInfoNetData>(); }
FrontEndNetData& NetDataManager::FrontEndNetData() { return OfOneLogin<::FrontEndNetData>(); }
ServerInfoNetData& NetDataManager::ServerInfoData() { return OfOneLogin<ServerInfoNetData>(); }
ServerQueueNetData& NetDataManager::ServerQueueNetData() { return OfOneLogin<::ServerQueueNetData>(); }
AvatarCreateNetData& NetDataManager::AvatarCreateNetData() { return OfOneLogin<::AvatarCreateNetData>(); }
CoupleCartNetData& NetDataManager::CoupleCartNetData() { return OfOneLogin<::CoupleCartNetData>(); }
ChannelNetData& NetDataManager::ChannelNetData() { return OfOneLogin<::ChannelNetData>(); }
RoomListNetData& NetDataManager::RoomListNetData() { return OfOneLogin<::RoomListNetData>(); }
GameRoomNetData& NetDataManager::GameRoomNetData() { return OfOneLogin<::GameRoomNetData>(); }
ShowDancerNetData& NetDataManager::ShowDancerNetData() { return OfOneLogin<::ShowDancerNetData>(); }
// Stores made with Learned are emptied by ForgetAnswers as well, so code that shows them must cope
// with finding them empty in the middle of a login.
FriendNetData& NetDataManager::FriendNetData() { return Learned<::FriendNetData>(); }
CoupleNetData& NetDataManager::CoupleData() { return Learned<CoupleNetData>(); }
FamNetData& NetDataManager::FamNetData() { return Learned<::FamNetData>(); }
FamFindNetData& NetDataManager::FamFindNetData() { return Learned<::FamFindNetData>(); }
FamJoinNetData& NetDataManager::FamJoinNetData() { return Learned<::FamJoinNetData>(); }
FamNoticeNetData& NetDataManager::FamNoticeNetData() { return Learned<::FamNoticeNetData>(); }
FamBoardNetData& NetDataManager::FamBoardNetData() { return Learned<::FamBoardNetData>(); }
FamStoreProductNetData& NetDataManager::FamStoreProductNetData() { return Learned<::FamStoreProductNetData>(); }
MailBoxNetData& NetDataManager::MailNetData() { return Learned<MailBoxNetData>(); }
UserTargetSelectorNetData& NetDataManager::TargetSelectorNetData() { return Learned<UserTargetSelectorNetData>(); }
ShoppingMallInfoNetData& NetDataManager::ShoppingMallInfoNetData() { return Learned<::ShoppingMallInfoNetData>(); }
ShoppingMallMembershipNetData& NetDataManager::ShoppingMallMembershipNetData() {
    return Learned<::ShoppingMallMembershipNetData>();
}
StoreProductNetData& NetDataManager::StoreProductNetData() { return Learned<::StoreProductNetData>(); }
// Kept through ForgetAnswers, unlike its neighbours: the chat stays when other answers are
// forgotten.
ChatNetData& NetDataManager::ChatNetData() { return OfOneLogin<::ChatNetData>(); }
EventNetData& NetDataManager::EventData() { return Learned<EventNetData>(); }
BuffNetData& NetDataManager::BuffNetData() { return Learned<::BuffNetData>(); }
CostumeGachaNetData& NetDataManager::CostumeGachaNetData() { return Learned<::CostumeGachaNetData>(); }
MagazineNetData& NetDataManager::MagazineNetData() { return Learned<::MagazineNetData>(); }
CollectionNetData& NetDataManager::CollectionNetData() { return Learned<::CollectionNetData>(); }
MainBannerNetData& NetDataManager::MainBannerNetData() { return Learned<::MainBannerNetData>(); }
// This one and the next are also kept until Clear, though they stand among stores that are
// forgotten earlier.
ShowPuzzleNetData& NetDataManager::ShowPuzzleNetData() { return OfOneLogin<::ShowPuzzleNetData>(); }
SponsorChanceNetData& NetDataManager::SponsorChanceNetData() { return OfOneLogin<::SponsorChanceNetData>(); }
MacBoardNetData& NetDataManager::MacBoardNetData() { return Learned<::MacBoardNetData>(); }
// From here on only the season pass is on the forget list; the others last for the whole login.
PVENetData& NetDataManager::PVENetData() { return OfOneLogin<::PVENetData>(); }
StarAcademyNetData& NetDataManager::StarAcademyNetData() { return OfOneLogin<::StarAcademyNetData>(); }
DancerGradePromotionNetData& NetDataManager::DancerGradePromotionNetData() {
    return OfOneLogin<::DancerGradePromotionNetData>();
}
SeasonPassNetData& NetDataManager::SeasonPassNetData() { return Learned<::SeasonPassNetData>(); }
LegendCrewNetData& NetDataManager::LegendCrewNetData() { return OfOneLogin<::LegendCrewNetData>(); }
