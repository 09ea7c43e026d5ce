/*
 * Gives access to the client's stores through functions that return references, so that services
 * and screens work on the same objects. Some stores last from one login to the next, the others
 * begin anew. Their types are only declared here, so code that touches a store's members has to
 * include the header that defines it. The servers' clock stands beside them and has to be set
 * before its time means anything.
 */
#pragma once

#include "engine/core/DateTime.h"

// The definition must have the same underlying type, or the two declarations clash.
enum class GameType : int;
struct AccountConfictSelectNetData;
struct AccountConflctNetData;
struct AccountInfoNetData;
struct AvatarCreateNetData;
class BuffNetData;
struct CartNetData;
struct ChannelNetData;
struct ChatNetData;
class CollectionNetData;
struct CostumeGachaNetData;
struct CoupleCartNetData;
struct CoupleNetData;
struct DancerGradePromotionNetData;
struct EventNetData;
struct FamBoardNetData;
struct FamFindNetData;
struct FamInfo;
struct FamJoinNetData;
struct FamNetData;
struct FamNoticeNetData;
struct FamStoreProductNetData;
struct FriendNetData;
struct FrontEndNetData;
struct GameRoomNetData;
struct LegendCrewNetData;
struct LordOfStarNetData;
struct MacBoardNetData;
struct MagazineNetData;
struct MailBoxNetData;
struct MainBannerNetData;
struct MyCoordiNetData;
struct PVENetData;
class PlayerInfo;
struct RoomListNetData;
struct SeasonPassNetData;
class ServerInfoNetData;
struct ServerQueueNetData;
struct ShoppingMallInfoNetData;
struct ShoppingMallMembershipNetData;
struct ShowDancerNetData;
struct ShowPuzzleNetData;
struct SponsorChanceNetData;
struct StarAcademyNetData;
struct StoreProductNetData;
class TutorialNetData;
struct UserTargetSelectorNetData;
class VipNetData;
namespace Messages {
// Declared inside Messages, since a declaration at global scope would name a different type.
struct GetTargetUserDataRes;
struct PlayerOptions;
} // namespace Messages

// What the servers have told: one store for each feature, filled by its service and read by its screens. The
// stores themselves are in boot/Stores.cpp.
namespace NetDataManager {

// These last; a new login brings them up to date.
PlayerInfo& PlayerData();
Messages::PlayerOptions& PlayerOption();
Messages::GetTargetUserDataRes& AnotherUserInfo();
FamInfo& FamInfoPopupNetData();
::MyCoordiNetData& MyCoordiNetData();
::CartNetData& CartNetData();
// No :: is needed where function and type have different names. Where they share one, the plain
// name means the function inside this namespace, and only :: reaches the type.
VipNetData& VipData();
::CoupleCartNetData& CoupleCartNetData();
::LordOfStarNetData& LordOfStarNetData();
TutorialNetData& Tutorial();
::AccountConflctNetData& AccountConflctNetData();
::AccountConfictSelectNetData& AccountConfictSelectNetData();

std::vector<uint8_t>& CoupleStoreHash();
::GameType& GameType(); // what is being played

// These begin anew with every login.
::AccountInfoNetData& AccountInfoNetData();
::FrontEndNetData& FrontEndNetData();
ServerInfoNetData& ServerInfoData();
::ServerQueueNetData& ServerQueueNetData();
::AvatarCreateNetData& AvatarCreateNetData();
::ChannelNetData& ChannelNetData();
::RoomListNetData& RoomListNetData();
::GameRoomNetData& GameRoomNetData();
::ShowDancerNetData& ShowDancerNetData();
::FriendNetData& FriendNetData();
CoupleNetData& CoupleData();
::FamNetData& FamNetData();
::FamFindNetData& FamFindNetData();
::FamJoinNetData& FamJoinNetData();
::FamNoticeNetData& FamNoticeNetData();
::FamBoardNetData& FamBoardNetData();
::FamStoreProductNetData& FamStoreProductNetData();
MailBoxNetData& MailNetData();
UserTargetSelectorNetData& TargetSelectorNetData();
::ShoppingMallInfoNetData& ShoppingMallInfoNetData();
::ShoppingMallMembershipNetData& ShoppingMallMembershipNetData();
::StoreProductNetData& StoreProductNetData();
::ChatNetData& ChatNetData();
EventNetData& EventData();
::BuffNetData& BuffNetData();
::CostumeGachaNetData& CostumeGachaNetData();
::MagazineNetData& MagazineNetData();
::CollectionNetData& CollectionNetData();
::MainBannerNetData& MainBannerNetData();
::ShowPuzzleNetData& ShowPuzzleNetData();
::SponsorChanceNetData& SponsorChanceNetData();
::MacBoardNetData& MacBoardNetData();
::PVENetData& PVENetData();
::StarAcademyNetData& StarAcademyNetData();
::DancerGradePromotionNetData& DancerGradePromotionNetData();
::SeasonPassNetData& SeasonPassNetData();
::LegendCrewNetData& LegendCrewNetData();
void Clear();

// Goes on in real time since the servers last set it.
DateTime ServerTime();
// Each call replaces the starting point. Set to 12:00:00, the clock gives 12:00:10 ten seconds
// later; setting 12:00:09 at that moment moves it back a second, so two readings needn't be in
// ascending order. Before the first call it counts from a default DateTime.
void SetServerTime(DateTime time);

} // namespace NetDataManager
