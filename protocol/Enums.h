/*
 * Fixes the numbers by which client and servers name states, kinds, flags and results in their
 * records. An enumerator without a stated number is one more than the one above it, so inserting,
 * removing or moving one shifts those after it, up to the next stated number, and both sides then
 * read different meanings. The underlying type counts too: changing uint8_t to int would move
 * whatever follows the value in a record. Enumerations that specialise IsFlagSet are sets of bits
 * and get the operators and HasFlag; the others are plain alternatives that don't combine. Each
 * enumeration is also handed to DESCRIBED_ENUM once it is defined.
 */
#pragma once

#include "engine/core/Describe.h"

// The enumerations that client and servers share. A record writes one as its number, in the size that it has here. A
// value that this client doesn't know stays the number it is: whoever switches over an enumeration or looks into a
// table with it has an answer for others, too.

// Sets of flags: mail.MailFlags |= MailFlags::IsRead; if (HasFlag(mail.MailFlags, MailFlags::IsRead)) …
template <class T> constexpr bool IsFlagSet = false;
// Restricts the operators below to types whose IsFlagSet is true. An enumeration joins by
// specialising that variable after its own definition and before the first operator is used on it.
// Without the constraint the templates would match other enumerations as well, and joining two
// GameCategory values by mistake would compile.
template <class T>
concept FlagSet = IsFlagSet<T>;
// A scoped enumeration has no bit operators of its own, so both values go through int and back.
// For MailFlags, IsRead | IsObtained is 1 | 4 = 5, a number without a name. That is a valid value,
// since an enumeration with a fixed underlying type can hold each number of that type. In a
// one-byte enumeration the highest usable bit is 128; the cast back would drop a higher one.
template <FlagSet T> constexpr T operator|(T a, T b) {
    return static_cast<T>(static_cast<int>(a) | static_cast<int>(b));
}
// Keeps the bits that both sides have: with MailFlags, 5 & 4 gives IsObtained and 5 & 2 gives
// None. The result is a T again, and a scoped enumeration doesn't turn into a bool, which is why
// conditions go through HasFlag. There is no operator~ here, so clearing a flag takes casts to a
// number and back.
template <FlagSet T> constexpr T operator&(T a, T b) {
    return static_cast<T>(static_cast<int>(a) & static_cast<int>(b));
}
// Builds on operator| and returns a itself, so the result can be used further. Setting a flag that
// is already there changes nothing: 5 | 4 stays 5.
template <FlagSet T> constexpr T& operator|=(T& a, T b) { return a = a | b; }
// One shared bit is enough; the bits of flag needn't all be present. For single bits there is no
// difference, but HasFlag(Dancer, Master) of GameRoomUserPermissions is 1 & 5 = 1 and so true. To
// ask for a whole combination, compare (flags & flag) == flag. Asking for a zero value such as
// None gives false, even when flags is empty.
template <FlagSet T> constexpr bool HasFlag(T flags, T flag) { return (flags & flag) != T{}; }

// Counts from None at 0 to Fam at 10. A new service belongs after Fam, where it gets 11 and leaves
// the others as they are.
enum class NetServiceType : int {
    None,
    Gate,
    Auth,
    Api, // over HTTP
    Mail,
    FrontEnd,
    Battle,
    Chatting,
    Sponsorship,
    Pve, // over sockets
    Fam,
    // Stands apart from the counted values, so an array indexed by service can't be sized by the
    // number of names; 11 to 99 have none.
    Internal = 100
};
DESCRIBED_ENUM(NetServiceType)
enum class ProtocolType : int { None, Tcp, Http, WebSocket };
DESCRIBED_ENUM(ProtocolType)

// Accounts, servers and sessions

enum class Provider : uint8_t { None, Guest, Google, IOS, Apple, SocialNet, Email, GoogleEmail };
// IOS (3) and Apple (4) are different providers, as are Google (2) and GoogleEmail (7).
// Provider::IOS also isn't OSType::IOS, which is 2, so the two enumerations can't be cast into
// each other.
DESCRIBED_ENUM(Provider)
enum class BuildType : uint8_t { None, KoreaBuild, EnglishBuild, ThaiBuild };
DESCRIBED_ENUM(BuildType)
enum class OSType : uint8_t { None, Android, IOS };
DESCRIBED_ENUM(OSType)
enum class ServerState : uint8_t { None, Stopped = 101, Maintenance, Open = 201 };
// Maintenance counts on from Stopped and is 102. The values are too far apart for a small table,
// and zero means None, not Stopped.
DESCRIBED_ENUM(ServerState)
enum class AppGroupOpenState : uint8_t { None, Step1, Step2, Step3, Step0 = 255 };
// Step0 is 255 and therefore greater than Step3, so comparing steps with < puts it last instead of
// first. As 255 is the highest number a uint8_t holds, an enumerator added after Step0 needs a
// number of its own or it won't compile.
DESCRIBED_ENUM(AppGroupOpenState)
enum class KickReasonResult : int {
    None,
    KickedByTimeout,
    KickedByInvalidRequest,
    KickedByNewSession,
    KickedByMaintainance,
    KickedByAppVersionNotMatch,
    KickedByBlockUser,
    KickedByChannelClose,
    KickedByInvalidUser
};
DESCRIBED_ENUM(KickReasonResult)
enum class SessionLocationType : uint8_t {
    None,
    Disconnected,
    Frontend,
    Lobby,
    Channel,
    GameRoom,
    ShowDancer,
    ShowPuzzle,
    SponsorChanceList,
    SponsorChanceInGame,
    LordOfStar,
    StarAcademy,
    DancerPromotion
};
DESCRIBED_ENUM(SessionLocationType)
enum class SceneLocationType : uint8_t { None = 0, MainLobby = 1, InGame = 2, All = 3, NotInGame = MainLobby };
// Each specialisation says inline itself, because constexpr alone doesn't make a variable in a
// namespace inline; this way the header can be included in many source files and still define one
// variable. In SceneLocationType, All is MainLobby | InGame, 1 | 2 = 3. NotInGame is a second name
// for 1, so a switch can't have a case for both it and MainLobby.
template <> inline constexpr bool IsFlagSet<SceneLocationType> = true;
DESCRIBED_ENUM(SceneLocationType)
enum class MessageNotificationType : uint8_t {
    None,
    SystemMessage,
    SystemMessageKey,
    SystemMessageKeyValue,
    SystemMessageKeyValue2
};
DESCRIBED_ENUM(MessageNotificationType)
enum class LanguageTargetType : int { Korea, English, Thai, Max };
// There is no None here, so a zeroed LanguageTargetType reads as Korea. The numbers are one less
// than those of BuildType: Thai is 2 and ThaiBuild is 3, so going from one to the other takes a
// mapping and not a cast.
DESCRIBED_ENUM(LanguageTargetType)
// Of the texts.
enum class LanguageType : uint8_t {
    // Zero is a real language here, so a field that was never filled in reads as Korean. The
    // numbers differ from LanguageTargetType: Thai is 10 here and 2 there.
    Korean,
    English,
    Japanese,
    Indonesian,
    ChineseSimplified,
    ChineseTraditional,
    Portuguese,
    Spanish,
    Arabic,
    Russian,
    Thai,
    French,
    German,
    Italian,
    Turkish,
    Vietnamese,
    // Is 16, the number of languages above it, as long as it stays last and the list starts at 0
    // without gaps. It isn't a language itself: an index into a table of this size must be less
    // than Max.
    Max
};
DESCRIBED_ENUM(LanguageType)

// Players

enum class GenderType : uint8_t { None, M, F, P };
DESCRIBED_ENUM(GenderType)
enum class UserPointType : int { None = -1, Ap_Point, Costume_Gacha_Point, StarCoin_Point };
// UserPointType puts None at -1, which makes Ap_Point 0. A zeroed variable therefore means a real
// kind of point, and a table indexed by this type needs a check for None first.
DESCRIBED_ENUM(UserPointType)
enum class TutorialType : int {
    // The first five run from 0 to 4, and zero is already a step of its own. There is no value for
    // "no tutorial".
    NewPlayer_Start,
    ShowDancer,
    Dancinghall,
    Training,
    ShoppingMall,
    // Jumps to 20, which leaves 5 to 19 without names. The numbering goes on from here, so
    // Condition is 21 and SeasonCostume 28.
    NewPlayer_End = 20,
    Condition,
    Couple,
    Fam,
    ShowPuzzle,
    Collection,
    LordOfStar,
    StarAcademy,
    SeasonCostume,
    // Lies above the others but doesn't count them: 14 names come before it. An array of this size
    // has unused places, and a loop up to MAX meets numbers that have no name.
    MAX = 100
};
DESCRIBED_ENUM(TutorialType)
enum class FriendFlags : uint8_t { None = 0, IsFavorite = 1 };
// Has the same numbers as ChatUserFlags, but is a type of its own: the operators take two values
// of one type, so mixing friends' and chat users' flags doesn't compile.
template <> inline constexpr bool IsFlagSet<FriendFlags> = true;
DESCRIBED_ENUM(FriendFlags)
enum class FollowIconState : uint8_t { Mine, AlreadyFollow, NotFollow };
// Zero is Mine in FollowIconState, so an unset value isn't neutral but says that the entry is the
// player's own.
DESCRIBED_ENUM(FollowIconState)
enum class UserReportGroupType : uint8_t { None, Normal, Chat, Bbs };
DESCRIBED_ENUM(UserReportGroupType)
enum class UserReportType : uint8_t { None, ObsceneComment, Spam, AbuseComment, Etc = 255 };
// Etc takes the highest number of a byte. New kinds of report therefore go before it, where
// AbuseComment is 3 and the next one becomes 4.
DESCRIBED_ENUM(UserReportType)
// What condition points were spent on.
enum class ApUsedType : int { None, DancebattlePlay, MaxbeatPlay, PopstarPlay };
DESCRIBED_ENUM(ApUsedType)
enum class BuffType : int { None, HotTime, UserItem };
DESCRIBED_ENUM(BuffType)

// Banners

enum class ImageType : uint8_t { None, Image, SkelAnim };
DESCRIBED_ENUM(ImageType)
enum class MoveType : uint8_t { None, Web, InGame, StorePackageRecommend };
DESCRIBED_ENUM(MoveType)
enum class MoveValue : uint8_t {
    None,
    Main,
    Riduvev,
    Showdancer,
    Shoppingmall,
    Collection,
    Couple,
    Fam,
    Mail,
    Item,
    Event,
    CoupleStore,
    SeasonPass,
    Store
};
DESCRIBED_ENUM(MoveValue)

// Items and money

// What kind of thing an item, a price or a reward is.
enum class ObtainType : uint8_t {
    // Counts to 8 for Item_Couple_Functional; 9 has no name. The items aren't one closed range:
    // Couple_Costume is 18, between Item_Collection_Material (17) and Item_GameRoom_Skin (19). A
    // test from the first item to the last would take it for an item, so kinds must be told apart
    // by name.
    None,
    Monetary_Money,
    Monetary_Point,
    Costume,
    Item_Global_Functional,
    Item_Global_Buff,
    Item_ShoppingMall_Coupon,
    Item_ShoppingMall_Functional,
    Item_Couple_Functional,
    Item_Event_Box = 10,
    Item_Costume_Deco,
    Item_ShowPuzzle_Functional,
    Item_ShoppingMall_Ticket,
    Item_UserProfileFrame,
    Item_Costume_DecoPiece,
    Item_Global_Material,
    Item_Collection_Material,
    Couple_Costume,
    Item_GameRoom_Skin,
    Item_Fam_Event_Box,
    // Far from the counted values, which end at 20, and still within a byte. Code that switches
    // over the kinds must not take the highest number for the last item.
    Dummy_Point = 200
};
DESCRIBED_ENUM(ObtainType)
enum class ObtainFlags : uint8_t { Monetary, Costume, Item };
// ObtainFlags holds plain numbers and not bits: Monetary is 0, Costume 1 and Item 2. It doesn't
// specialise IsFlagSet, so | and HasFlag don't compile for it, and values are compared with ==.
DESCRIBED_ENUM(ObtainFlags)
enum class MonetaryType : uint8_t { None, Ruby, Den };
DESCRIBED_ENUM(MonetaryType)
enum class MonetaryPointType : int { None, CouplePoint, FamCoin, ShoppingPoint, CostumeGacha_Point, StarCoin };
// The points have other numbers here than in UserPointType: StarCoin is 5 and StarCoin_Point there
// is 2; CostumeGacha_Point is 4 and Costume_Gacha_Point there is 1. A value must be translated by
// name between the two.
DESCRIBED_ENUM(MonetaryPointType)
enum class DummyPointType : int { None, FamExp };
DESCRIBED_ENUM(DummyPointType)
enum class ContentPayment : int { None, Profile_Change_Custom, Profile_Change_Capture, Create_Fam, Change_Fam_Name };
DESCRIBED_ENUM(ContentPayment)
enum class ItemUseType : int { None, Immediately, Immediately_One, Etc };
DESCRIBED_ENUM(ItemUseType)
enum class ItemGameRoomSkinType : int { None, Free, Fix };
DESCRIBED_ENUM(ItemGameRoomSkinType)

// Costumes and stores

// Where a costume is worn.
enum class CostumeSlotType : uint8_t {
    // The slots run from Hair at 1 to Pet at 15 and there is no Max. An array indexed directly by
    // slot needs 16 places, the first of them for None.
    None,
    Hair,
    Jacket,
    Pants,
    Shoes,
    Face,
    Hand,
    Bag,
    HairAcc,
    FaceAcc,
    Necklace,
    Earring,
    Set,
    Emoticon,
    Motion,
    Pet
};
DESCRIBED_ENUM(CostumeSlotType)
enum class CoupleCostumeSlotType : uint8_t { None, Ring, Wallpaper, PoseMotion, Registration };
DESCRIBED_ENUM(CoupleCostumeSlotType)
enum class CostumeShopType : int { None, Normal, Department, Luxury, Collection, Couple };
DESCRIBED_ENUM(CostumeShopType)
enum class ShoppingMallGrade : uint8_t { None, Welcome, Silver, Gold, Black, SpecialBlack, RoyalBlack };
DESCRIBED_ENUM(ShoppingMallGrade)
enum class StoreCategory : uint8_t { None, Package, DailyPackage, Normal };
DESCRIBED_ENUM(StoreCategory)
enum class StoreNormalCategory : uint8_t { None, Ruby, Item, Gift };
DESCRIBED_ENUM(StoreNormalCategory)
enum class StorePackageCategory : uint8_t { None, Recommend, Event, Starter, Relay };
DESCRIBED_ENUM(StorePackageCategory)
enum class StoreEventPackageCategory : uint8_t { None, Event = 2, Starter };
// Starts at 2 so that Event and Starter have the same numbers, 2 and 3, as in
// StorePackageCategory. Without the stated number, Event would be 1, which is Recommend there.
DESCRIBED_ENUM(StoreEventPackageCategory)
enum class StoreProductPriceType : uint8_t { None, Ruby, Ad = 3, StarCoin, Gold, FamTicket_1 };
// StoreProductPriceType has no name for 2, the number that Den has in MonetaryType. Ruby is 1 in
// both, but from there on they part, so a price type can't be cast to a MonetaryType.
DESCRIBED_ENUM(StoreProductPriceType)
enum class StoreViewType : int { NotOnView, OnView, TutorialView };
DESCRIBED_ENUM(StoreViewType)

// Channels and rooms

enum class ChannelState : uint8_t { None, Stopped, SoftOpen, Full, Opened = 100, Warning };
// The numbers of ChannelState aren't a scale. Full is 3 and lies below Opened at 100, while
// Warning is 101, so a comparison such as >= Opened picks out Opened and Warning only.
DESCRIBED_ENUM(ChannelState)
enum class ChannelRoomState : uint8_t { Waiting, Playing, Full };
// ChannelRoomState has no None: Waiting is 0, Playing 1 and Full 2.
DESCRIBED_ENUM(ChannelRoomState)
// What changed in a room of the channel list; one record each, see RoomChanges.h.
enum class ChannelRoomChangeType : uint8_t {
    None,
    RoomAdded,
    RoomRemoved,
    RoomOptionChanged,
    DancerSlotUserAdded,
    DancerSlotUserRemoved,
    ObserverCountChanged,
    RoomStateChanged
};
DESCRIBED_ENUM(ChannelRoomChangeType)
enum class RoomState : uint8_t { None, Waiting, Playing, Full };
// RoomState starts with None and so is one ahead of ChannelRoomState. A cast would turn Playing
// from the channel list (1) into Waiting here (1); converting takes a mapping or adding 1.
DESCRIBED_ENUM(RoomState)
enum class RoomAccessLevel : uint8_t { None, Public, Private };
DESCRIBED_ENUM(RoomAccessLevel)
enum class RoomObservingOptions : int {
    // Zero means that no option is set, which isn't the same as Default. A member that should
    // start with the default must be given it; zeroing it yields None.
    None = 0,
    AllowAll = 1,
    DenyAll = 2,
    AllowFamAndFriends = 4,
    // A second name for 1, so a switch can't have cases for both Default and AllowAll. The type
    // doesn't rule out contradictions either: AllowAll | DenyAll compiles and is 3, so code that
    // reads the options has to settle which bit it looks at first.
    Default = AllowAll
};
template <> inline constexpr bool IsFlagSet<RoomObservingOptions> = true;
DESCRIBED_ENUM(RoomObservingOptions)
// What changed in the room that the player is in; one record each, see RoomChanges.h.
enum class RoomChangeType : uint8_t {
    // Numbered separately from ChannelRoomChangeType, although names recur: RoomStateChanged is 9
    // here and 7 there, DancerSlotUserAdded is 2 here and 4 there. The number alone doesn't tell
    // which record follows; one must also know which of the two lists it came from.
    None,
    RoomOptionChanged,
    DancerSlotUserAdded,
    DancerSlotUserRemoved,
    DancerSlotDataChanged,
    DancerSlotUserDataChanged,
    DancerSlotUserAvatarChanged,
    ObserverAdded,
    ObserverRemoved,
    RoomStateChanged,
    DancerSlotUserInfoChanged,
    ObserverUserInfoChanged,
    DancerSlotUserInteractObjectStart,
    DancerSlotUserInteractObjectEnd,
    DancerSlotUserPositionChanged
};
DESCRIBED_ENUM(RoomChangeType)
// What changed in a room user's couple or fam; one record each, see RoomChanges.h.
enum class RoomUserChangeType : uint8_t {
    None,
    // The changes to a couple are 4 to 6 and those to a fam 10 to 12. The numbers 1 to 3 and 7 to
    // 9 have no names, so a table indexed by this type needs entries for the gaps.
    CoupleAccepted = 4,
    CoupleInfoChanged,
    CoupleRemoved,
    FamJoined = 10,
    FamInfoChanged,
    FamRemoved
};
DESCRIBED_ENUM(RoomUserChangeType)
enum class RoomSlotFlags : uint8_t { None = 0, Locked = 1 };
template <> inline constexpr bool IsFlagSet<RoomSlotFlags> = true;
DESCRIBED_ENUM(RoomSlotFlags)
enum class RoomStartReason : uint8_t { None, DontReady, WrongSettings, WrongTeamFormation, NotEnoughTeam };
DESCRIBED_ENUM(RoomStartReason)
enum class DancerSlotUserState : uint8_t { Default, Moved, Interacting };
DESCRIBED_ENUM(DancerSlotUserState)
enum class UserState : uint8_t { None, Wating, Ready, Playing, Result };
DESCRIBED_ENUM(UserState)
enum class ReadyState : uint8_t { None, Ready, Non_Ready };
// ReadyState isn't a truth value: Non_Ready is 2, so a test for nonzero would take it for ready.
// Ready is 1 here but 2 in UserState, where Wating comes first.
DESCRIBED_ENUM(ReadyState)
enum class GameRoomUserPermissions : uint8_t {
    // No bit is set, so HasFlag answers false for each permission.
    None = 0,
    EnablePlayDancing = 1,
    EnableObserving = 2,
    EnableRoomSettings = 4,
    // Is EnablePlayDancing | EnableRoomSettings, 1 | 4 = 5, and doesn't include EnableObserving.
    // As Master shares bit 1 with Dancer, HasFlag(permissions, Master) is true for a plain dancer
    // too. To recognise a master, test EnableRoomSettings, which gives 5 & 4 = 4 for Master and 1
    // & 4 = 0 for Dancer.
    Master = 5,
    Dancer = EnablePlayDancing,
    Observer = EnableObserving
};
template <> inline constexpr bool IsFlagSet<GameRoomUserPermissions> = true;
DESCRIBED_ENUM(GameRoomUserPermissions)
enum class GameRoomKickReason : uint8_t {
    // Not interchangeable with KickReasonResult, which is an int and has other meanings for the
    // same numbers: 3 is Disconnected here and KickedByNewSession there.
    None,
    Kick,
    NoStart,
    Disconnected,
    ObservingPermissionDenied,
    IngameStartTimeout,
    IngameResultTimeout,
    RemoveDancerOnPlaying,
    IngameResultFast,
    InvalidUser
};
DESCRIBED_ENUM(GameRoomKickReason)
enum class GameRoomRemovedReason : uint8_t { None, AllLeaved, RemoveByGm, NotPlayerOnPlaying, NotCoupleOnPlaying };
DESCRIBED_ENUM(GameRoomRemovedReason)
enum class TeamColor : uint8_t { None, BLUE, RED, GREEN };
DESCRIBED_ENUM(TeamColor)
enum class TeamSetting : uint8_t { None, Private, Team };
DESCRIBED_ENUM(TeamSetting)
// How teams stand, in rooms and against computer dancers.
enum class TeamFormationType : uint8_t {
    // The order within a name matters: ONE_TWO is 5 and TWO_ONE is 7. The numbers don't follow the
    // size of the teams, as TWO, a single team, is 4 and comes after THREE_THREE at 3. Sizes
    // therefore can't be computed from the value.
    NONE,
    TWO_TWO,
    TWO_TWO_TWO,
    THREE_THREE,
    TWO,
    ONE_TWO,
    ONE_THREE,
    TWO_ONE,
    TWO_THREE,
    THREE_ONE,
    THREE_TWO
};
DESCRIBED_ENUM(TeamFormationType)

// Games

enum class GameCategory : uint8_t {
    // OneSide is 2 and MaxBeat 4, so 3 has no name. LoveParty is 10, and the two LegendCrew
    // categories follow at 20 and 21.
    None,
    DanceBattle,
    OneSide,
    MaxBeat = 4,
    Popstar,
    CoupleBattle,
    Extreme,
    FreeStyle,
    WeddingParty,
    LoveParty,
    DanceBattle_LegendCrew = 20,
    OneSide_LegendCrew
};
DESCRIBED_ENUM(GameCategory)
enum class Gamemode : uint8_t {
    // From 1 to 63 the modes come in threes of easy, normal and hard, so (mode - 1) % 3 gives the
    // difficulty: A_classic_2key_hard is 9, and 8 % 3 = 2 means hard. This holds only up to
    // F_classic_4key_hard. A mode inserted among them shifts the ones behind it and breaks the
    // pattern.
    None,
    A_dancebattle_2key_easy,
    A_dancebattle_2key_normal,
    A_dancebattle_2key_hard,
    A_dancebattle_4key_easy,
    A_dancebattle_4key_normal,
    A_dancebattle_4key_hard,
    A_classic_2key_easy,
    A_classic_2key_normal,
    A_classic_2key_hard,
    A_classic_4key_easy,
    A_classic_4key_normal,
    A_classic_4key_hard,
    // The O_ modes have a 3key group between 2key and 4key and so take nine numbers for each
    // style, where the A_ modes take six. The distance from an A_ mode to its O_ counterpart is
    // therefore not constant: 12 for dancebattle_2key_easy (1 and 13), but 15 for
    // dancebattle_4key_easy (4 and 19).
    O_dancebattle_2key_easy,
    O_dancebattle_2key_normal,
    O_dancebattle_2key_hard,
    O_dancebattle_3key_easy,
    O_dancebattle_3key_normal,
    O_dancebattle_3key_hard,
    O_dancebattle_4key_easy,
    O_dancebattle_4key_normal,
    O_dancebattle_4key_hard,
    O_classic_2key_easy,
    O_classic_2key_normal,
    O_classic_2key_hard,
    O_classic_3key_easy,
    O_classic_3key_normal,
    O_classic_3key_hard,
    O_classic_4key_easy,
    O_classic_4key_normal,
    O_classic_4key_hard,
    A_coupledance_2key_easy,
    A_coupledance_2key_normal,
    A_coupledance_2key_hard,
    A_coupledance_4key_easy,
    A_coupledance_4key_normal,
    A_coupledance_4key_hard,
    maxbeat_2key_easy,
    maxbeat_2key_normal,
    maxbeat_2key_hard,
    maxbeat_4key_easy,
    maxbeat_4key_normal,
    maxbeat_4key_hard,
    popstar_easy,
    popstar_normal,
    popstar_hard,
    E_dancebattle_2key_easy,
    E_dancebattle_2key_normal,
    E_dancebattle_2key_hard,
    E_dancebattle_4key_easy,
    E_dancebattle_4key_normal,
    E_dancebattle_4key_hard,
    E_classic_2key_easy,
    E_classic_2key_normal,
    E_classic_2key_hard,
    E_classic_4key_easy,
    E_classic_4key_normal,
    E_classic_4key_hard,
    F_classic_2key_easy,
    F_classic_2key_normal,
    F_classic_2key_hard,
    F_classic_4key_easy,
    F_classic_4key_normal,
    F_classic_4key_hard,
    // The party modes are 90 to 92 and exist as normal only, so the rule of three doesn't apply to
    // them: (90 - 1) % 3 would give 2, which is hard.
    weddingparty_4key_normal = 90,
    loveparty_2key_normal,
    loveparty_4key_normal,
    // The threes start again at 110, with another offset: here (mode - 110) % 3 gives the
    // difficulty. A_LegendCrew_4key_hard is 115, and 5 % 3 = 2 is hard. The list ends at 139,
    // which leaves room up to 255 in its byte.
    A_LegendCrew_2key_easy = 110,
    A_LegendCrew_2key_normal,
    A_LegendCrew_2key_hard,
    A_LegendCrew_4key_easy,
    A_LegendCrew_4key_normal,
    A_LegendCrew_4key_hard,
    A_LegendCrew_classic_2key_easy,
    A_LegendCrew_classic_2key_normal,
    A_LegendCrew_classic_2key_hard,
    A_LegendCrew_classic_4key_easy,
    A_LegendCrew_classic_4key_normal,
    A_LegendCrew_classic_4key_hard,
    O_LegendCrew_2key_easy,
    O_LegendCrew_2key_normal,
    O_LegendCrew_2key_hard,
    O_LegendCrew_3key_easy,
    O_LegendCrew_3key_normal,
    O_LegendCrew_3key_hard,
    O_LegendCrew_4key_easy,
    O_LegendCrew_4key_normal,
    O_LegendCrew_4key_hard,
    O_LegendCrew_classic_2key_easy,
    O_LegendCrew_classic_2key_normal,
    O_LegendCrew_classic_2key_hard,
    O_LegendCrew_classic_3key_easy,
    O_LegendCrew_classic_3key_normal,
    O_LegendCrew_classic_3key_hard,
    O_LegendCrew_classic_4key_easy,
    O_LegendCrew_classic_4key_normal,
    O_LegendCrew_classic_4key_hard
};
DESCRIBED_ENUM(Gamemode)
enum class BpmType : uint8_t { None, UNDER_100, _100_TO_120, _120_TO_140, _140_TO_160, OVER_160 };
// The names start with an underscore where a digit would come first, which an identifier can't
// have. Neighbouring ranges of BpmType share their limit: 120 is in the name of both _100_TO_120
// and _120_TO_140, so these names don't settle where a song of exactly 120 belongs.
DESCRIBED_ENUM(BpmType)
enum class KeyNoteDifficulty : int { None, Easy, Normal, Hard };
DESCRIBED_ENUM(KeyNoteDifficulty)
enum class KeyNoteType : int { None, Key_2 = 2, Key_3, Key_4, Key_6 = 6 };
// In KeyNoteType the number is the count of keys in the name, 2, 3, 4 or 6, so a cast to int gives
// the count. The stated numbers keep it so; 1 and 5 have no name.
DESCRIBED_ENUM(KeyNoteType)
enum class ReverseNoteLevel : int {
    None,
    Level_1,
    Level_2,
    Level_3,
    Level_4,
    Level_5,
    Level_6,
    Level_7,
    Level_8,
    Level_9,
    Level_10,
    Level_11
};
DESCRIBED_ENUM(ReverseNoteLevel)
// The grade of a note or a bar. Max is the number of grades.
enum class Judgement : int { Invalid = -1, Miss, Bad, Cool, Great, Perfect, Max };
// The numbers rise from Miss (0) to Perfect (4), so grades can be compared, as in judgement >=
// Judgement::Cool. Max is 5 and fits as the size of a table. Invalid is -1 and must be ruled out
// before a judgement serves as an index.
DESCRIBED_ENUM(Judgement)
enum class MaxBeatJudgeMentNoteType : int { None, Short, Slide, Finish, Long };
DESCRIBED_ENUM(MaxBeatJudgeMentNoteType)
enum class PopStarNoteNodeType : int { None, Normal, Slide, Hold, Tracking, Finish, TrackingLong };
// Numbered differently from MaxBeatJudgeMentNoteType: Slide is 2 in both, but Finish is 5 here and
// 3 there. Both are ints, so a mix-up after a cast to int goes unnoticed.
DESCRIBED_ENUM(PopStarNoteNodeType)
enum class ConditionFlags : int { Null = 0, SumScore = 2, SumSyncPerfect = 4, SumPerfect = 8 };
// Each flag is the bit at the position that MissionConditionType gives the same name: SumScore is
// 1 there and 1 << 1 = 2 here, SumPerfect is 3 there and 1 << 3 = 8 here. Bit 1 stays free because
// position 0 is None. A new condition needs an entry in both to keep this relation.
template <> inline constexpr bool IsFlagSet<ConditionFlags> = true;
DESCRIBED_ENUM(ConditionFlags)
enum class MissionConditionType : uint8_t { None, SumScore, SumSyncPerfect, SumPerfect };
DESCRIBED_ENUM(MissionConditionType)

// Games for one player

enum class PveType : uint8_t { None, ShowDancer, LordOfStar, StarAcademy, DancerPromotion, ShowPuzzle, LegendCrew };
DESCRIBED_ENUM(PveType)
enum class PveMissionState : uint8_t { None = 0, Mission1 = 1, Mission2 = 2, Mission3 = 4, ReceiveState = 8 };
// The missions are bits, so Mission3 is 4, while 3 means that missions 1 and 2 are both set. With
// all three the value is 1 | 2 | 4 = 7, and 15 with ReceiveState. A mission's number must be
// turned into its bit, 1 << (n - 1), before it is tested.
template <> inline constexpr bool IsFlagSet<PveMissionState> = true;
DESCRIBED_ENUM(PveMissionState)
enum class ShowDancerTargetType : uint8_t { Mine, FamMember, Supporter };
DESCRIBED_ENUM(ShowDancerTargetType)
enum class LegendCrewDifficulty : int { None, Easy, Normal, Hard };
DESCRIBED_ENUM(LegendCrewDifficulty)
enum class LegendCrewFeverState : uint8_t { Off = 1, Start, On, End };
// Zero has no name in LegendCrewFeverState, since Off is stated as 1. From Off to End the numbers
// are the same as in LordOfStarFeverState, which has None at 0.
DESCRIBED_ENUM(LegendCrewFeverState)
enum class LordOfStarDifficulty : uint8_t { None, Normal, Hard, Master };
// Hard is 2 here but 3 in LegendCrewDifficulty, which has Easy in first place. This type is also
// one byte wide and the other an int, so neither the number nor the size carries over.
DESCRIBED_ENUM(LordOfStarDifficulty)
enum class LordOfStarFeverState : uint8_t { None, Off, Start, On, End };
DESCRIBED_ENUM(LordOfStarFeverState)
enum class LordOfStarGameMissionType : uint8_t {
    None,
    Victory,
    OverScore,
    WithDancerGrade,
    WithSupporter,
    OverJudgement,
    UnderJudgement,
    XPerfectCount,
    ComboCount,
    FeverCount
};
DESCRIBED_ENUM(LordOfStarGameMissionType)
enum class LordOfStarStageRewardState : uint8_t { None = 0, Star1 = 1, Star2 = 2, Star3 = 4, ReceiveState = 8 };
// Uses the same bits as PveMissionState: stars 1 and 3 together are 1 | 4 = 5. So the number of
// stars isn't the value itself but the number of bits set below ReceiveState.
template <> inline constexpr bool IsFlagSet<LordOfStarStageRewardState> = true;
DESCRIBED_ENUM(LordOfStarStageRewardState)
enum class StarAcademyBuffType : int { None, JudgementScore };
DESCRIBED_ENUM(StarAcademyBuffType)
enum class StarAcademyRoundMissionType : int {
    // Agrees with LordOfStarGameMissionType only up to OverScore at 2; 3 is OverRank here and
    // WithDancerGrade there. Code that handles both needs a separate switch for each.
    None,
    Victory,
    OverScore,
    OverRank,
    OverScoreGap,
    NoCostumeBuff,
    OverJudgementCount,
    UnderJudgementCount,
    UnderXPerfectCount,
    FinishJudgementCount,
    NoFinishJudgement
};
DESCRIBED_ENUM(StarAcademyRoundMissionType)
enum class StarAcademyRoundType : int { Npc, Event, Reward, Boss };
// Npc is 0 in StarAcademyRoundType, so a zeroed round is a round against an Npc and not an unset
// one.
DESCRIBED_ENUM(StarAcademyRoundType)
enum class StarAcademyStageConditionType : int {
    None,
    OverShowPuzzleStage,
    OverShowDancerStage,
    OverLoadOfStarStage,
    OverUserDancerGrade,
    OverUserLevel
};
DESCRIBED_ENUM(StarAcademyStageConditionType)

// Chat, mail, board and magazine

enum class ChatMessageType : uint8_t {
    None,
    Text,
    Emoticon,
    Image,
    MotionText,
    // MotionText above is 4, and the rest stand in blocks. SystemText to SystemTextKeyValue2 are
    // 91 to 94, and SystemTextKeyValueWithUserSeq is 103, outside that run, so a range check from
    // 91 to 94 misses it.
    GameRoomInvite = 71,
    SystemLeavePrivateChat = 81,
    SystemText = 91,
    SystemTextKey,
    SystemTextKeyValue,
    SystemTextKeyValue2,
    SystemTextKeyValueWithUserSeq = 103
};
DESCRIBED_ENUM(ChatMessageType)
enum class ChatRoomType : uint8_t { None, World, GameRoom, UserChat, FamChat, CoupleChat, Promotion };
DESCRIBED_ENUM(ChatRoomType)
enum class ChatUserFlags : uint8_t { None = 0, IsFavorite = 1 };
template <> inline constexpr bool IsFlagSet<ChatUserFlags> = true;
DESCRIBED_ENUM(ChatUserFlags)
enum class MailCategory : uint8_t { None, System, Fam, UserSent, UserRecv, Archived };
DESCRIBED_ENUM(MailCategory)
enum class MailType : uint8_t {
    None,
    SystemNotice,
    SystemEvent,
    SystemGift,
    // The types stand in blocks: system mail 1 to 3, users' mail 10 and 11, fam mail 20. A new
    // type can be added at the end of its block without moving the next one, because each block
    // starts with a stated number.
    UserMail = 10,
    SentUserMail,
    FamNotice = 20
};
DESCRIBED_ENUM(MailType)
enum class MailFlags : uint8_t { None = 0, IsRead = 1, IsInfinity = 2, IsObtained = 4, IsCanceled = 8 };
// The four flags use the lower half of the byte, so the next free ones are 16, 32, 64 and 128.
// They are independent of each other: a mail that is read and obtained has 1 | 4 = 5.
template <> inline constexpr bool IsFlagSet<MailFlags> = true;
DESCRIBED_ENUM(MailFlags)
enum class MailIconType : uint8_t {
    // Names that MailType has too carry other numbers here: SystemGift is 2 and not 3, FamNotice
    // is 4 and not 20. An icon therefore can't be had by casting a mail's type.
    None,
    SystemNotice,
    SystemGift,
    NormalMail,
    FamNotice,
    GradeReward,
    EventRankingReward,
    Anonymous,
    SeasonPassReward
};
DESCRIBED_ENUM(MailIconType)
enum class MailTraceType : uint8_t {
    None,
    SendFamMail,
    SendUserMail,
    PurchaseRubyReward,
    PurchaseRubyBonusReward,
    PurchaseItemReward,
    PurchaseGiftReward,
    PurchaseEventPackageReward,
    PurchaseRelayPackageReward,
    PurchaseDailyPackageReward,
    ShoppingMallGradeBenefitReward,
    PresentGachaReward,
    // Skips 12; the later stated numbers skip 18 and 20 in the same way. Without them the
    // following reasons would move down and be taken for others.
    CouponReward = 13,
    VipEnterReward,
    ShoppingMallMembershipReward,
    SpecialGradeReward,
    SponsorChanceReward,
    LordOfStarEpisodeStarMissionReward = 19,
    StarAcademyStarMissionReward = 21,
    StarAcademyStageClearReward,
    StarAcademyRoundClearReward,
    PurchaseGoldReward,
    PurchaseGoldBonusReward,
    DancerPromotionDancerGradeUpReward,
    TutorialReward,
    SeasonPassTicketReward,
    AchievementReceiveMissionReward,
    LegendCrewReward,
    GmTool = 210,
    Test = 230,
    // A second name for 19. Because counting goes on from the enumerator above, one added below
    // this line without a number would become 20 and not 231, and a second one would collide with
    // StarAcademyStarMissionReward at 21. New reasons belong further up or need a stated number.
    LordOfStarStageClearReward = LordOfStarEpisodeStarMissionReward
};
DESCRIBED_ENUM(MailTraceType)
enum class RecentContactType : int { None, Mail, Gift };
DESCRIBED_ENUM(RecentContactType)
enum class BbsType : int { User, Fam, Couple, Secret };
DESCRIBED_ENUM(BbsType)
enum class DocumentType : int { User, Fam, AnonymousUser, RecommendUser };
DESCRIBED_ENUM(DocumentType)
enum class FilterType : int {
    None,
    WrittenBySelfFilter,
    WrittenByFamFilter,
    WrittenByFriendFilter,
    WrittenByFriendFamFilter
};
DESCRIBED_ENUM(FilterType)
enum class SortType : int { ChangedDtDesc, LikeDesc, LikeAsc, FamLvDesc, FamLvAsc };
DESCRIBED_ENUM(SortType)
enum class RecommendType : int { RandomUser, SentLikeFromMe, ReceivedLikeFromOther };
DESCRIBED_ENUM(RecommendType)
// What a page of the magazine ranks.
enum class MagazineType : uint8_t {
    None,
    AllBuyCostume,
    PlayRidUvev,
    ClearShowDancer,
    UseDen,
    UseRuby,
    UseCondition,
    AddFamPoint,
    AddCouplePoint,
    ClearShowPuzzle,
    AddStarCoin,
    // Is 11 and counts None as well: there are ten kinds of page, 1 to 10. A table of size Max can
    // be indexed directly, but a loop over the pages starts at 1.
    Max
};
DESCRIBED_ENUM(MagazineType)

// Events and the season pass

enum class EventGroupType : uint8_t {
    None,
    Attendance,
    Mission,
    DailyMission,
    Exchange,
    DenGacha,
    PayMission,
    Ranking,
    SponsorChance,
    Rock,
    Roulette,
    FamMission,
    SeasonPass,
    AchievementMission,
    ChallengeAttendance,
    PremiumAttendance
};
DESCRIBED_ENUM(EventGroupType)
enum class EventCycleType : uint8_t { None, NoCycle, Daily, Weekly, Monthly, Day14 };
DESCRIBED_ENUM(EventCycleType)
enum class EventItemState : uint8_t { None, Cleared, NotCleared, RewardReceived };
// The numbers of EventItemState don't follow progress: Cleared is 1 and NotCleared 2. A test such
// as >= Cleared would be true for an item that isn't cleared, so compare by name.
DESCRIBED_ENUM(EventItemState)
enum class EventPremiumType : uint8_t { None, Free, Paid };
DESCRIBED_ENUM(EventPremiumType)
enum class EventUserType : uint8_t { None, AllUser, NormalUser, NewUser, ReturnUser };
DESCRIBED_ENUM(EventUserType)
enum class AchievementGroupType : uint8_t { None, Mission };
DESCRIBED_ENUM(AchievementGroupType)
enum class MissionType : uint8_t {
    None,
    ClearMission,
    RentCostume,
    BuyCostume,
    PlayRidUvev,
    ClearShowDancer,
    UseDen,
    UseRuby,
    UseCondition,
    ChargeRuby,
    ChargeCondition,
    AddDen,
    AddRuby,
    AddPoint,
    // AddPoint is 13, so 14 has no name, and the list goes on to ChargeGold at 23. Names shared
    // with MagazineType have other numbers: PlayRidUvev is 4 here and 2 there.
    MakeFriends = 15,
    ClearAllDailyMission,
    ClearDailyMission,
    ClearShowPuzzle,
    FollowGet,
    FollowGive,
    ClearLordOfStar,
    ClearStarAcademy,
    ChargeGold
};
DESCRIBED_ENUM(MissionType)
enum class RankingEventState : uint8_t { None, Ready, InProgress, End };
DESCRIBED_ENUM(RankingEventState)
enum class RankingEventRankMarkerType : uint8_t { None, NoChanged, Up, Down };
DESCRIBED_ENUM(RankingEventRankMarkerType)
enum class RockScissorPaperRuleType : uint8_t {
    None,
    MonetaryWithRate,
    MonetaryWithoutRate,
    TicketWithRate,
    TicketWithoutRate,
    OnlyFree,
    FreeWithMonetary
};
DESCRIBED_ENUM(RockScissorPaperRuleType)
enum class RockScissorPaperResultType : int { None = -1, Win, Draw, Lose };
// Zero is Win in RockScissorPaperResultType. A result that isn't known yet must be set to None,
// which is -1; a zeroed one would read as a victory.
DESCRIBED_ENUM(RockScissorPaperResultType)
enum class RoulettePlayCountType : int { None, OnePlay, FivePlay = 5 };
// The number is the count of plays, 1 or 5, which is why FivePlay is stated. RoulettePlayCountType
// can thus be cast to int to get the count.
DESCRIBED_ENUM(RoulettePlayCountType)
enum class SeasonPassType : uint8_t { None, Free, Royal, Premium };
DESCRIBED_ENUM(SeasonPassType)
enum class SeasonPassEventType : int { None, SeasonDetail, SeasonMission, DailyMission };
DESCRIBED_ENUM(SeasonPassEventType)
enum class SeasonPassRewardType : uint8_t { None, Free, Paid, Bonus };
// Free is 1 in this type, in SeasonPassType and in EventPremiumType, but 2 is Paid here and Royal
// in SeasonPassType. A pass and a reward can't be matched by comparing their numbers.
DESCRIBED_ENUM(SeasonPassRewardType)

// What a server answers to a request. Everything but Success is a failure, the two positive ones too.
enum class ResultCode : int {
    // session and permissions
    Success = 0,
    // Each code states its number, so unlike in most lists above a line can be added or moved here
    // without shifting others. The price is that nothing objects to a number used twice: it
    // compiles and simply makes two names for one code.
    InvalidToken = -1,
    PrevToken = -2,
    ExpiredToken = -3,
    NotAuthorized = -4,
    NotConnected = -5,
    NotSupportedPacket = -6,
    ServerError = -7,
    VerifyPermissionsFailed = -8,
    NotSupportedFeature = -9,
    NotWhiteIp = -10,
    // common
    InvalidParameter = -101,
    Fail = -102,
    Timeout = -103,
    NotFound = -104,
    InvalidLanguage = -105,
    RedLockAcquireFailed = -106,
    AlreadyConnectedUser = -107,
    Slang = -108,
    ProviderVerifyFail = -109,
    // With this code and the next, 110 and 111, a check for code < 0 would let a failure pass as a
    // success. Compare with Success instead.
    InvalidBuildType = 110,
    InvalidCsvIndex = 111,
    NotFoundSessionContextData = -112,
    // inside the servers
    InternalFail = -201,
    InternalRecallNotSupported = -202,
    InvalidUserSession = -203,
    // couples
    CoupleUserNotFound = -601,
    CoupleNotMember = -602,
    CoupleRequestNotFound = -603,
    CoupleNotFound = -604,
    CoupleRingNotFound = -605,
    AlreadyCouple = -606,
    AlreadyPreemptCoupleNick = -607,
    DuplicateCoupleNick = -608,
    AlreadyChangedCoupleCostumeData = -609,
    CoupleNickChangeFailed = -610,
    AlreadyTargetUserCouple = -611,
    // users and costumes
    UserNotFound = -1001,
    UserPointNotFound = -1002,
    WalletNotFound = -1003,
    AlreadyPreemptNick = -1004,
    NotPreemptNick = -1005,
    DuplicatedNick = -1006,
    MismatchCostumeGender = -1007,
    CostumeNotFound = -1008,
    ExpiredCostume = -1009,
    UserContextDataNotFound = -1010,
    CoupleCostumeNotFound = -1011,
    CoupleCostumePeriodOverLimit = -1012,
    // channels
    ChannelNotFound = -2001,
    AlreadyChannelEntered = -2002,
    ChannelUserLimitExceed = -2003,
    ChannelRoomLimitExceed = -2004,
    // rooms
    RoomNotFound = -3001,
    // The same number as AlreadyChannelEntered, -2002, and so outside the range of the other room
    // codes. A switch can't have a case for each, and a message chosen by number is the same for
    // both; only the request that was answered tells whether a channel or a room was meant.
    AlreadyRoomEntered = AlreadyChannelEntered,
    RoomUserLimitExceed = -3003,
    MismatchAccessCode = -3004,
    RoomUserNotFound = -3005,
    // The lines aren't in strict order of their numbers: -3016 stands before -3006. Look through
    // the whole block before choosing a new number, as the neighbouring line doesn't show the next
    // free one.
    NotRequiredAccessCode = -3016,
    UserPermissionDenied = -3006,
    RoomObservingDisabled = -3007,
    RoomObservingPermissionDenied = -3008,
    DancerNotFound = -3009,
    ObserverNotFound = -3010,
    DancerSlotLimitExceed = -3011,
    ObserverSlotLimitExceed = -3012,
    IsMasterFailed = -3013,
    TargetIsMine = -3014,
    RequiredTeam = -3015,
    IsDancerAloneFailed = -3017,
    RoomMissionAlreadyClear = -3018,
    IsUserSlotFailed = -3019,
    AlreadyInteractingObject = -3020,
    OtherUserInteractingObject = -3021,
    UserIsNotDancer = -3022,
    GameRoomSkinCanNotMove = -3023,
    UserIsNotInteractingObject = -3024,
    NotSupportedGameMode = -3026,
    PveLegendCrewInvalidGameRoomContext = -3027,
    PveLegendCrewInvalidMadi = -3028,
    NotFoundPveContext = -3029,
    LegendCrewTicketNotFound = -3030,
    // games
    MusicNotFound = -4001,
    NotMatchTeamRatio = -4002,
    NotMatchGenderRatio = -4003,
    RidUvevNotFinished = -4004,
    WeddingTicketNotFound = -4005,
    WeddingAloneFailed = -4006,
    WeddingTicketTargetNotFound = -4007,
    WeddingPartyMissionAlreadyClear = -4008,
    LovePartyTicketNotFound = -4009,
    LovePartyTicketTargetNotFound = -4010,
    LovePartyAloneFailed = -4011,
    LovePartyMissionAlreadyClear = -4012,
    LegendCrewInvalidGameCategory = -4013,
    NotFoundStageData = -4014,
    LegendCrewDataNotFound = -4015,
    BpmTypeInvalidIndex = -4016,
    // chat
    ChatRoomNotFound = -5001,
    ChatRoomAlreadyExists = -5002,
    ChatRoomUserNotFound = -5003,
    ChatUserNotFound = -5004,
    ChatIsQuicklySendMessage = -5005,
    ChatRoomNotImplementedFeature = -5006,
    ChatRoomNameLengthLimitExceed = -5007,
    ChatRoomAlreadyEntered = -5008,
    UserChatRoomCountLimitExceed = -5009,
    UserChatRoomUserCountLimitExceed = -5010,
    ChatMessageNotFound = -5011,
    ChatUnavailable = -5012,
    ChatRoomTypeMismatch = -5013,
    TargetUserChatRoomCountLimitExceed = -5014,
    ChatMessageInvalidType = -5101,
    ChatMessageInvalidData = -5102,
    ChatMessageLengthLimitExceed = -5103,
    ChatMessageEmoticonNotAvailable = -5104,
    // mail and blocked users
    MailNotFound = -6001,
    MailExpired = -6002,
    MailInvalidCategory = -6003,
    MailArchiveMailCountLimitOver = -6004,
    BlockUserInvalidParameter = -6201,
    AlreadyBlockedUserByOther = -6202,
    AlreadyBlockedUserByMe = -6203,
    // stores
    StoreProductNotFound = -7001,
    StoreProductMismatchPriceType = -7002,
    StoreProductNotForSaleByIsView = -7003,
    StoreProductNotForSaleByTime = -7004,
    StoreProductNotForSaleByStarGrade = -7005,
    StoreProductNotForSaleByLevel = -7006,
    StoreProductInvalidGender = -7007,
    StoreNotEnoughCost = -7008,
    StoreNotEnoughRuby = -7009,
    StoreProductLimitOverAtUser = -7010,
    StoreProductLimitOverAtServer = -7011,
    StoreNotEnoughAd = -7012,
    StoreProductInvalidCount = -7013,
    StoreGiftUserNotNotFound = -7014,
    StoreGiftBlockUser = -7015,
    StoreProductAlreadyPurchased = -7016,
    StoreProductInvalidRelayPackageOrder = -7017,
    StoreProductDailyPackageNotPurchased = -7018,
    StoreProductDailyPackageDayNotChanged = -7019,
    StoreProductDailyPackageInitialRewardAlreadyReceived = -7020,
    StoreProductDailyPackageAllReceived = -7024,
    StoreProductNotForSaleByVip = -7025,
    StoreProductWrongPeriod = -7026,
    StoreProductWrongSaleData = -7027,
    StoreTicketNotUse = -7028,
    StoreWrongObtainType = -7029,
    StoreWrongObtainId = -7030,
    StoreDataNotFound = -7031,
    StoreTicketNotMatchPeriod = -7032,
    StoreTicketNotFound = -7033,
    StoreTicketExpired = -7034,
    StoreProductPeriodNotDefine = -7035,
    StoreProductNotForSaleByType = -7036,
    StoreNotEnoughStarCoin = -7037,
    StoreProductLimitOverAtFam = -7038,
    StoreFamSeasonNotFound = -7039,
    StoreFamSeasonNotOpen = -7040,
    StoreFamSeasonProductMisMatch = -7041,
    StoreFamSeasonDataNotMatched = -7042,
    StoreFamSeasonRewardNotExist = -7043,
    StoreFamProductNotAccess = -7044,
    StoreFamSeasonNotPassRelay = -7045,
    StoreFamSeasonMaxRelayId = -7046,
    // inventory
    InventoryItemNotFound = -7201,
    InventoryItemExpired = -7202,
    InventoryItemNotEnough = -7203,
    InventoryWalletNotEnough = -7204,
    InventoryUseEventBoxInvalidData = -7210,
    // coupons
    CouponNotFound = -7401,
    CouponUsed = -7402,
    CouponExpired = -7403,
    CouponUnavailable = -7404,
    CouponUnderMinPrice = -7405,
    CouponNotMatchPriceType = -7406,
    CouponUnderMinGrade = -7407,
    // events
    EventNotFound = -8001,
    EventNotActive = -8002,
    EventInvalidData = -8003,
    EventNotCondition = -8004,
    // From here the tens tell the kind of event: -810x attendance, -811x missions, -812x daily
    // missions, -813x exchange, and so on to -819x. The last digit has no common meaning: -8101 is
    // a repeated attendance, while -8111 is a mission that wasn't found.
    EventAttendanceAlreadyAttend = -8101,
    EventAttendanceRewardNotCleared = -8102,
    EventAttendanceAlreadyReceivedReward = -8103,
    EventMissionNotFound = -8111,
    EventMissionNotCleared = -8112,
    EventMissionAlreadyReceivedReward = -8113,
    EventDailyMissionNotFound = -8121,
    EventDailyMissionNotCleared = -8122,
    EventDailyMissionAlreadyReceivedReward = -8123,
    EventExchangeNotFound = -8131,
    EventExchangeLimitExceed = -8132,
    EventExchangeEventPointInsufficient = -8133,
    EventDenGachaNotFound = -8141,
    EventDenGachaFreeTimeInsufficient = -8142,
    EventDenGachaRubyCountLimitExceed = -8143,
    EventDenGachaRubyInsufficient = -8144,
    EventRankingNotFound = -8151,
    EventRankingIsNotEnded = -8152,
    EventRankingRewardNotCondition = -8153,
    EventRankingRewardAlreadyReceived = -8154,
    EventRankingNotReadyOrCalculating = -8155,
    EventRankingRewardDataNotFound = -8156,
    EventRockScissorPaperGachaNotFound = -8161,
    EventRockScissorPaperNotDefineResult = -8162,
    EventRockScissorPaperNotDefineGameType = -8163,
    EventRockScissorPaperOverRate = -8164,
    EventRockScissorPaperEndFreePlay = -8165,
    EventRockScissorPaperRewardDataNotFound = -8166,
    EventRouletteRewardDataNotFound = -8171,
    EventRouletteOverPlayCount = -8172,
    EventRouletteInvalidFreePlayParameter = -8173,
    EventRouletteBonusPointNotEnough = -8174,
    EventRouletteBonusRewardNonActive = -8175,
    EventFamMissionAlreadyReceiveReward = -8181,
    EventFamMissionNotCleared = -8182,
    EventFamMissionNotFound = -8183,
    EventFamMissionReceiveRewardError = -8184,
    EventChallengeAttendanceNotCleared = -8191,
    EventChallengeAttendanceAlreadyReceived = -8192,
    // Premium attendance starts at -8200 itself, where the groups before it start with a 1 at the
    // end. A range check has to include the round number.
    EventPremiumAttendanceAlreadyPurchase = -8200,
    EventPremiumAttendanceNotCleared = -8201,
    EventPremiumAttendanceNotPurchase = -8202,
    EventPremiumAttendanceAlreadyReceived = -8203,
    EventPremiumAttendanceRewardNotExists = -8204,
    // costume gacha
    CostumeGachaNotActive = -8301,
    CostumeGachaComplete = -8302,
    CostumeGachaCompleteReward = -8303,
    CostumeGachaNotComplete = -8304,
    CostumeGachaNotEnoughCost = -8305,
    CostumeGachaBuyNotFound = -8306,
    CostumeGachaNotExchange = -8307,
    CostumeGachaExchangeNotEnoughPoint = -8308,
    CostumeGachaExistCostume = -8309,
    CostumeGachaNotReOpen = -8310,
    CostumeGachaActiveSeason = -8311,
    CostumeGachaActiveCarnival = -8312,
    // costume decorations
    CostumeDecoCostumeNotExistDecoSlot = -8401,
    CostumeDecoDiffDecoType = -8402,
    CostumeDecoExistSameDecoEquipCostume = -8403,
    CostumeDecoNotEnoughCost = -8404,
    // fams
    FamNotFound = -8501,
    FamUserNotFound = -8502,
    FamInvalidPermissions = -8503,
    FamAlreadySetAlarmDoc = -8504,
    FamDocumentDeleted = -8505,
    FamAlreadySetOffAlarmDoc = -8506,
    FamNotSetAlarmDoc = -8507,
    // following
    AlreadyFollow = -8601,
    FollowUserNotFound = -8602,
    NotFollowing = -8603,
    // sponsorship
    SponsorChanceNotFound = -8701,
    SponsorChanceNotOpened = -8702,
    SponsorChanceEnded = -8703,
    SponsorChancePlayerSlotLimitExceed = -8704,
    SponsorChanceObserverSlotLimitExceed = -8705,
    SponsorChanceIsNotPlayer = -8706,
    SponsorChanceUserNotFound = -8707,
    SponsorChanceAlreadyPlayer = -8708,
    SponsorChanceMonetaryInsufficient = -8709,
    SponsorChanceSupportFailed = -8710,
    SponsorChanceProcessRewardsFailed = -8711,
    // single-player
    PveShowDancerInvalidGameCategory = -8801,
    PveShowDancerDataNotFound = -8802,
    PveShowDancerInvalidSupporter = -8803,
    PveShowDancerInvalidMadi = -8804,
    PveShowDancerWrongCalculateScore = -8805,
    PveShowDancerInvalidItem = -8806,
    PveLordOfStarStartDataNotFound = -8807,
    PveLordOfStarDataNotFound = -8808,
    PveLordOfStarInvalidMadi = -8809,
    PveStarAcademyStartDataNotFound = -8810,
    PveStarAcademyDataNotFound = -8811,
    PveStarAcademyInvalidMadi = -8812,
    PveDancerPromotionStartDataNotFound = -8820,
    PveDancerPromotionDataNotFound = -8821,
    PveDancerPromotionInvalidMadi = -8822,
    PveDancerPromotionDataNotMatch = -8823,
    PveDancerPromotionNotMatchedCondition = -8824,
    PveDancerPromotionAlreadyClearStage = -8825,
    PveDancerPromotionNotExpireTicket = -8826,
    // board
    BbsDocumentNotFound = -8901,
    BbsAuthorNotMatch = -8902,
    BbsAlreadyLikeDoc = -8903,
    BbsAuthorNotFound = -8904,
    BbsSelfDocLikeFail = -8905,
    BbsWriteCountNotEnough = -8906,
    // achievements
    AchievementNotFound = -9001,
    AchievementNotActive = -9002,
    AchievementInvalidData = -9003,
    AchievementNotCondition = -9004,
    AchievementMissionNotFound = -9011,
    AchievementMissionNotCleared = -9012,
    AchievementMissionAlreadyReceivedReward = -9013,
    // season pass
    SeasonPassNotFound = -9021,
    SeasonPassNotActive = -9022,
    SeasonPassInvalidData = -9023,
    SeasonPassAlreadyPurchaseTicket = -9024,
    SeasonPassNotCleared = -9025,
    SeasonPassBuyTicketMoneyInsufficient = -9026,
    SeasonPassLockedReward = -9027,
    SeasonPassMissionNotFound = -9031,
    SeasonPassMissionNotCleared = -9032,
    // The same number as SeasonPassInvalidData, -9023, so a switch can't have a case for both and
    // a text looked up by number serves both. The daily and the season missions have codes of
    // their own for this, -9043 and -9053.
    SeasonPassMissionAlreadyReceivedReward = SeasonPassInvalidData,
    SeasonPassDailyMissionNotFound = -9041,
    SeasonPassDailyMissionNotCleared = -9042,
    SeasonPassDailyMissionAlreadyReceivedReward = -9043,
    SeasonPassSeasonMissionNotFound = -9051,
    SeasonPassSeasonMissionNotCleared = -9052,
    SeasonPassSeasonMissionAlreadyReceivedReward = -9053
};
DESCRIBED_ENUM(ResultCode)

namespace SharedDefine_Fam {
// These limits are compiled in, so a change takes effect only in code that is built again. Being
// constexpr in a namespace, they are local to each source file, and the header can define them
// without clashes.
constexpr int MAX_FAM_SUBMASTER = 5;
constexpr int FAM_WRITE_DOCUMENT_PER_DAY = 5;
constexpr int Max_FAM_RANKER = 100;
enum class FamBoardAlarmType : int { None, SetAlarmDocument, ChangeAlarmDocument, ReleaseAlarmDocument };
DESCRIBED_ENUM(FamBoardAlarmType)
enum class FamBoardFilter : int { Recently, WrittenBySelfFilter, WrittenByFriendFilter };
// FamBoardFilter isn't a shorter FilterType: WrittenByFriendFilter is 2 here and 3 there, and 2
// there means WrittenByFamFilter. Zero is Recently, a real choice, where FilterType has None.
DESCRIBED_ENUM(FamBoardFilter)
enum class FamCoinTimeLineType : uint8_t { None, FamCoinUse, FamCoinGet };
DESCRIBED_ENUM(FamCoinTimeLineType)
enum class FamContentsType : uint8_t { None, FamMission, FamEventBox };
DESCRIBED_ENUM(FamContentsType)
enum class FamJoinType : uint8_t { None, Free, Approval };
DESCRIBED_ENUM(FamJoinType)
enum class FamNoticeType : uint8_t { None, FamJoinUser, NewFamDocument };
DESCRIBED_ENUM(FamNoticeType)
enum class FamPosition : uint8_t { None, Normal, SubMaster = 90, Master = 100 };
// The numbers rise with the rank, so position >= FamPosition::SubMaster holds for SubMaster (90)
// and Master (100) but not for Normal (1). A rank added in between needs a number that keeps this
// order.
DESCRIBED_ENUM(FamPosition)
enum class MarkType : int { None, Pattern, BackGround, Accent };
DESCRIBED_ENUM(MarkType)
} // namespace SharedDefine_Fam

namespace SharedDefine_Option {
// Denied is 3 here and 2 in PushReceiveOptionType, where 1 is Allow. The same byte thus means
// FamFriend for the one and Denied for the other, so the two options mustn't share code that works
// on plain numbers.
enum class GameReceiveOptionType : uint8_t { None, All, FamFriend, Denied };
DESCRIBED_ENUM(GameReceiveOptionType)
enum class PushReceiveOptionType : uint8_t { None, Allow, Denied };
DESCRIBED_ENUM(PushReceiveOptionType)
} // namespace SharedDefine_Option

namespace SharedDefine_Skill {
enum class AddValueType : int { None, Percent, Value };
DESCRIBED_ENUM(AddValueType)
enum class CollectionCategoryType : int { None, Costume, Event, Couple, DancerGrade };
DESCRIBED_ENUM(CollectionCategoryType)
enum class CollectionState : uint8_t { None, Normal, CanRegister, Complete, TimeOut };
DESCRIBED_ENUM(CollectionState)
enum class CollectionType : int { None, Period, Time, Unlimited };
DESCRIBED_ENUM(CollectionType)
enum class SkillCategoryType : int { None, Judgement, Contents, Max };
// Max is 3 in SkillCategoryType and includes None, so there are two real categories, 1 and 2.
DESCRIBED_ENUM(SkillCategoryType)
enum class SkillClassifyType : int { None, Training, Collection };
DESCRIBED_ENUM(SkillClassifyType)
enum class SkillType : uint8_t {
    None,
    // The grades run against Judgement: Perfect is 1 and Bad 4 here, while Bad is 1 and Perfect 4
    // there. For these four, 5 minus one number gives the other, as Great is 2 here and 3 there.
    // Miss has no counterpart, since 5 - 0 = 5 has no name here.
    Perfect,
    Great,
    Cool,
    Bad,
    // Starts the contents at 10, apart from the grades. They aren't numbered as in PveType:
    // LordOfStar is 11 here and 2 there, LegendCrew 13 here and 6 there.
    ShowDancer = 10,
    LordOfStar,
    StarAcademy,
    LegendCrew
};
DESCRIBED_ENUM(SkillType)
} // namespace SharedDefine_Skill

namespace SharedDefine_SponsorChance {
enum class SponsorChanceCloseReason : uint8_t { None, TimeEnd, SoldOut, Removed };
DESCRIBED_ENUM(SponsorChanceCloseReason)
enum class SponsorChancePurchaseType : int { None, Ruby, Den };
// Ruby and Den have the numbers 1 and 2 of MonetaryType, but SponsorChancePurchaseType is an int
// and that one a single byte. In a record they can't replace each other.
DESCRIBED_ENUM(SponsorChancePurchaseType)
enum class SponsorChanceRewardGrade : int { None, Special, Normal };
DESCRIBED_ENUM(SponsorChanceRewardGrade)
enum class SponsorChanceRewardState : uint8_t { None, Sufficient, Insufficient };
DESCRIBED_ENUM(SponsorChanceRewardState)
enum class SponsorChanceState : uint8_t { None, Wait, Open, Ended, Removed };
// Removed is 4 as a state and 3 as a SponsorChanceCloseReason, so the reason can't be copied into
// the state by number.
DESCRIBED_ENUM(SponsorChanceState)
enum class SponsorChanceUserState : uint8_t { None, Player, Observer, Left };
DESCRIBED_ENUM(SponsorChanceUserState)
} // namespace SharedDefine_SponsorChance

namespace SharedDefine_Store {
enum class FamStoreType : uint8_t { None, FamNormalStore, FamSeasonStore };
DESCRIBED_ENUM(FamStoreType)
enum class GameRoomSkinObtainType : int { Default, Sale, DedicatedMode };
DESCRIBED_ENUM(GameRoomSkinObtainType)
enum class ProfileChangeType : uint8_t { None, DefaultImage, CustomImage, CaptureImage, ProfileFrame };
DESCRIBED_ENUM(ProfileChangeType)
enum class StoreItemBuyType : uint8_t { None, Qty_1, Qty_2, Qty_3 };
DESCRIBED_ENUM(StoreItemBuyType)
enum class StoreProductLimitType : int { None, Day, Week, Month, Count, UnLimit };
// StoreProductLimitType tells None (0) from UnLimit (5). Code that asks whether a limit applies
// has to consider both, since a test for zero alone doesn't recognise UnLimit.
DESCRIBED_ENUM(StoreProductLimitType)
enum class StoreProductType : uint8_t {
    None,
    // Ruby, Item and Gift are 1 to 3, as in StoreNormalCategory; from PackageDaily at 4 on, the
    // numbers have no counterpart there. A cast to that category is therefore meaningful for these
    // three only.
    Ruby,
    Item,
    Gift,
    PackageDaily,
    PackageEvent,
    PackageRelay,
    EventPayMission,
    GameRoomSkin,
    // Is 9 as a kind of product, while Gold as a StoreProductPriceType is 5. What is sold and what
    // it is paid with are numbered independently.
    Gold,
    StarCoinItem
};
DESCRIBED_ENUM(StoreProductType)
} // namespace SharedDefine_Store
