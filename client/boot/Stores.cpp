#include "client/net/NetDataManager.h"

#include "client/avatar/AvatarCreateNetData.h"
#include "client/avatar/growth/CollectionNetData.h"
#include "client/avatar/wardrobe/MyCoordiNetData.h"
#include "client/community/CoupleCartNetData.h"
#include "client/community/CoupleNetData.h"
#include "client/community/MacBoardNetData.h"
#include "client/community/MagazineNetData.h"
#include "client/community/MailBoxNetData.h"
#include "client/community/UserTargetSelectorNetData.h"
#include "client/events/EventNetData.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/guild/FamBoardNetData.h"
#include "client/guild/FamFindNetData.h"
#include "client/guild/FamInfo.h"
#include "client/guild/FamJoinNetData.h"
#include "client/guild/FamNetData.h"
#include "client/guild/FamNoticeNetData.h"
#include "client/guild/FamStoreProductNetData.h"
#include "client/items/BuffNetData.h"
#include "client/items/VipNetData.h"
#include "client/lobby/MainBannerNetData.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/login/servers/ServerQueueNetData.h"
#include "client/login/session/FrontEndNetData.h"
#include "client/mall/CartNetData.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/ShoppingMallMembershipNetData.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/minigames/showpuzzle/ShowPuzzleNetData.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/player/AccountInfoNetData.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameType.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/RoomListNetData.h"
#include "client/rooms/modes/LegendCrewNetData.h"
#include "client/shop/StoreProductNetData.h"
#include "client/social/ChatNetData.h"
#include "client/social/FriendNetData.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"
#include "client/stages/session/PVENetData.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/tutorial/TutorialNetData.h"
#include "engine/core/Clock.h"
#include "protocol/Player.h"

static std::vector<void (*)()> forgetStore;

// Each store is made on first use.
template <class T> static T& Store() {
    static std::unique_ptr<T> store;
    if (!store) {
        store = std::make_unique<T>();
        forgetStore.push_back([] { store = nullptr; });
    }
    return *store;
}

void NetDataManager::Restart() {
    for (void (*forget)() : std::exchange(forgetStore, {})) forget();
    SetServerTime({});
}

PlayerInfo& NetDataManager::PlayerData() { return Store<PlayerInfo>(); }
Messages::PlayerOptions& NetDataManager::PlayerOption() { return Store<Messages::PlayerOptions>(); }
Messages::GetTargetUserDataRes& NetDataManager::AnotherUserInfo() { return Store<Messages::GetTargetUserDataRes>(); }
AccountInfoNetData& NetDataManager::AccountInfoNetData() { return Store<::AccountInfoNetData>(); }
FrontEndNetData& NetDataManager::FrontEndNetData() { return Store<::FrontEndNetData>(); }
ServerInfoNetData& NetDataManager::ServerInfoData() { return Store<ServerInfoNetData>(); }
ServerQueueNetData& NetDataManager::ServerQueueNetData() { return Store<::ServerQueueNetData>(); }
AvatarCreateNetData& NetDataManager::AvatarCreateNetData() { return Store<::AvatarCreateNetData>(); }
ChannelNetData& NetDataManager::ChannelNetData() { return Store<::ChannelNetData>(); }
RoomListNetData& NetDataManager::RoomListNetData() { return Store<::RoomListNetData>(); }
GameRoomNetData& NetDataManager::GameRoomNetData() { return Store<::GameRoomNetData>(); }
ShowDancerNetData& NetDataManager::ShowDancerNetData() { return Store<::ShowDancerNetData>(); }
FriendNetData& NetDataManager::FriendNetData() { return Store<::FriendNetData>(); }
CoupleNetData& NetDataManager::CoupleData() { return Store<CoupleNetData>(); }
FamNetData& NetDataManager::FamNetData() { return Store<::FamNetData>(); }
FamFindNetData& NetDataManager::FamFindNetData() { return Store<::FamFindNetData>(); }
FamJoinNetData& NetDataManager::FamJoinNetData() { return Store<::FamJoinNetData>(); }
FamNoticeNetData& NetDataManager::FamNoticeNetData() { return Store<::FamNoticeNetData>(); }
FamInfo& NetDataManager::FamInfoPopupNetData() { return Store<FamInfo>(); }
FamBoardNetData& NetDataManager::FamBoardNetData() { return Store<::FamBoardNetData>(); }
FamStoreProductNetData& NetDataManager::FamStoreProductNetData() { return Store<::FamStoreProductNetData>(); }
MailBoxNetData& NetDataManager::MailNetData() { return Store<MailBoxNetData>(); }
UserTargetSelectorNetData& NetDataManager::TargetSelectorNetData() { return Store<UserTargetSelectorNetData>(); }
MyCoordiNetData& NetDataManager::MyCoordiNetData() { return Store<::MyCoordiNetData>(); }
CartNetData& NetDataManager::CartNetData() { return Store<::CartNetData>(); }
ShoppingMallInfoNetData& NetDataManager::ShoppingMallInfoNetData() { return Store<::ShoppingMallInfoNetData>(); }
ShoppingMallMembershipNetData& NetDataManager::ShoppingMallMembershipNetData() {
    return Store<::ShoppingMallMembershipNetData>();
}
StoreProductNetData& NetDataManager::StoreProductNetData() { return Store<::StoreProductNetData>(); }
ChatNetData& NetDataManager::ChatNetData() { return Store<::ChatNetData>(); }
EventNetData& NetDataManager::EventData() { return Store<EventNetData>(); }
BuffNetData& NetDataManager::BuffNetData() { return Store<::BuffNetData>(); }
CostumeGachaNetData& NetDataManager::CostumeGachaNetData() { return Store<::CostumeGachaNetData>(); }
MagazineNetData& NetDataManager::MagazineNetData() { return Store<::MagazineNetData>(); }
MainBannerNetData& NetDataManager::MainBannerNetData() { return Store<::MainBannerNetData>(); }
ShowPuzzleNetData& NetDataManager::ShowPuzzleNetData() { return Store<::ShowPuzzleNetData>(); }
VipNetData& NetDataManager::VipData() { return Store<VipNetData>(); }
SponsorChanceNetData& NetDataManager::SponsorChanceNetData() { return Store<::SponsorChanceNetData>(); }
MacBoardNetData& NetDataManager::MacBoardNetData() { return Store<::MacBoardNetData>(); }
PVENetData& NetDataManager::PVENetData() { return Store<::PVENetData>(); }
CoupleCartNetData& NetDataManager::CoupleCartNetData() { return Store<::CoupleCartNetData>(); }
CollectionNetData& NetDataManager::CollectionNetData() { return Store<::CollectionNetData>(); }
LordOfStarNetData& NetDataManager::LordOfStarNetData() { return Store<::LordOfStarNetData>(); }
StarAcademyNetData& NetDataManager::StarAcademyNetData() { return Store<::StarAcademyNetData>(); }
DancerGradePromotionNetData& NetDataManager::DancerGradePromotionNetData() {
    return Store<::DancerGradePromotionNetData>();
}
TutorialNetData& NetDataManager::Tutorial() { return Store<TutorialNetData>(); }
SeasonPassNetData& NetDataManager::SeasonPassNetData() { return Store<::SeasonPassNetData>(); }
LegendCrewNetData& NetDataManager::LegendCrewNetData() { return Store<::LegendCrewNetData>(); }
std::vector<uint8_t>& NetDataManager::CoupleStoreHash() { return Store<std::vector<uint8_t>>(); }
GameType& NetDataManager::GameType() { return Store<::GameType>(); }

void NetDataManager::Clear() {
    AccountInfoNetData().Clear();
    FrontEndNetData().Clear();
    ServerInfoData().Clear();
    ServerQueueNetData().Clear();
    AvatarCreateNetData().Clear();
    ChannelNetData().Clear();
    RoomListNetData().Clear();
    GameRoomNetData().Clear();
    ShowDancerNetData().Clear();
    FriendNetData().Clear();
    CoupleData().Clear();
    FamNetData().Clear();
    FamFindNetData().Clear();
    FamJoinNetData().Clear();
    FamNoticeNetData().Clear();
    FamBoardNetData().Clear();
    FamStoreProductNetData().Clear();
    MailNetData().Clear();
    TargetSelectorNetData().Clear();
    ShoppingMallInfoNetData().Clear();
    ShoppingMallMembershipNetData().Clear();
    StoreProductNetData().Clear();
    ChatNetData().Clear();
    EventData().Clear();
    BuffNetData().Clear();
    CostumeGachaNetData().Clear();
    MagazineNetData().Clear();
    MainBannerNetData().Clear();
    ShowPuzzleNetData().Clear();
    SponsorChanceNetData().Clear();
    MacBoardNetData().Clear();
    PVENetData().Clear();
    StarAcademyNetData().Clear();
    DancerGradePromotionNetData().Clear();
    SeasonPassNetData().Clear();
    LegendCrewNetData().Clear();
}

static DateTime serverTime;
static double updateServerTime = 0;

DateTime NetDataManager::ServerTime() { return serverTime.AddSeconds(Clock::Uptime() - updateServerTime); }

void NetDataManager::SetServerTime(DateTime time) {
    serverTime = time;
    updateServerTime = Clock::Uptime();
}
