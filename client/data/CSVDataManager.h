/*
 * Declares the game tables as globals of one namespace, with the functions that fill them. The row
 * types are only named here, so code can mention a table without including all the records.
 * DefaultLoadCSVData belongs to the start of the game. At every login LoadCSVData then calls
 * OnBeforeLoad, replaces the tables in the order of TableFiles, reports each item table through
 * OnItemTableLoaded, makes the derived lists and ends with OnLoaded. Readers ask LoadedDone
 * whether the set is whole.
 */
#pragma once

#include "client/data/BannedWords.h"
#include "client/data/CSVTable.h"

// With its underlying type given, the enum can be a parameter of OnItemTableLoaded without its
// values being known. The definition has to name the same uint8_t.
enum class ObtainType : uint8_t;
// The base of the item records: Load tells by it which tables are reported through
// OnItemTableLoaded.
struct IObtainItemTableData;
// The names alone are enough for the extern lines below. Code that reads a field of a row needs
// the header with the record, as the type is incomplete until then.
struct BuffEffectCSVData;
struct ChartMusicCSVData;
struct ChatMessageColorCSVData;
struct ChatMessageSystemTextKeyCSVData;
struct CollectionMasterCSVData;
struct CollectionMaterialCSVData;
struct CollectionSkillCSVData;
struct ConditionCSVData;
struct ContentPriceCSVData;
struct CostumeCSVData;
struct CostumeGachaCompleteRewardCSVData;
struct CostumeGachaMasterCSVData;
struct CostumeGachaPreviewCSVData;
struct CostumeGachaProbRewardCSVData;
struct CostumeStoreBadgeCSVData;
struct CostumeStoreSaleCSVData;
struct CoupleGradeCSVData;
struct CoupleStoreBadgeMasterCSVData;
struct CoupleStoreSaleCSVData;
struct Couple_CostumeCSVData;
struct Couple_PoseMotionCSVData;
struct Couple_RegistrationCSVData;
struct Couple_RingCSVData;
struct Couple_WallpaperCSVData;
struct DanceMotionCSVData;
struct DancerGradeMasterCSVData;
struct DancerGradePromotionStageCSVData;
struct DancerGradeRewardCSVData;
struct DummyPointCSVData;
struct EmoticonCSVData;
struct EventAttendanceCSVData;
struct EventCSVData;
struct EventChallengeAttendanceMissionCSVData;
struct EventDailyMissionCSVData;
struct EventDenGachaCSVData;
struct EventExchangeCSVData;
struct EventExchangeItemCSVData;
struct EventExchangeMissionCSVData;
struct EventMissionCSVData;
struct EventPackageCSVData;
struct EventPremiumAttendanceCSVData;
struct EventPremiumAttendanceMissionCSVData;
struct EventRankingCSVData;
struct EventRankingRewardCSVData;
struct EventRockScissorPaperCSVData;
struct EventRockScissorPaperRewardCSVData;
struct EventRouletteCSVData;
struct EventRouletteRewardCSVData;
struct EventTabCSVData;
struct FamLevelCSVData;
struct FamStore_NormalProductCSVData;
struct FamStore_SeasonProductCSVData;
struct FollowerCSVData;
struct FreeStyleKeyNoteCSVData;
struct GameRoomSkinInteractiveObjectCSVData;
struct GuideCSVData;
struct ItemCollectionMaterialCSVData;
struct ItemCostumeDecoCSVData;
struct ItemCostumeDecoPieceCSVData;
struct ItemEventBoxCSVData;
struct ItemEventBoxRewardCSVData;
struct ItemFamEventBoxCSVData;
struct ItemGameRoomSkinCSVData;
struct ItemGlobalBuffCSVData;
struct ItemGlobalFunctionalCSVData;
struct ItemGlobalMaterialCSVData;
struct ItemShoppingMallCouponCSVData;
struct ItemShoppingMallFunctionalCSVData;
struct ItemShoppingMallTicketCSVData;
struct ItemShowPuzzleFunctionalCSVData;
struct ItemUserProfileFrameCSVData;
// The row of four tables: NORMAL_NOTE, FINISH_NOTE, ONESIDE_NORMAL_NOTE and ONESIDE_FINISH_NOTE. A
// change of its columns counts for all four files.
struct KeyNoteCSVData;
struct LanguageCSVData;
struct LegendCrewCSVData;
struct LevelCSVData;
struct LocalNotificationCSVData;
struct LordOfStarCSVData;
struct LordOfStar_GameMissionCSVData;
struct LordOfStar_StarMissionCSVData;
struct MacBoardTagCSVData;
struct MaterialCombineCSVData;
struct MonetaryMoneyCSVData;
struct MonetaryPointCSVData;
struct MotionCSVData;
struct MusicCSVData;
struct NpcCSVData;
struct PresentGachaRewardCSVData;
struct ReverseNoteCSVData;
struct SeasonPassCSVData;
struct SeasonPassMissionCSVData;
struct SeasonPassRewardCSVData;
struct SeasonPassTicketProductCSVData;
struct ShoppingMallGradeBenefitCSVData;
struct ShoppingMallGradeConditionCSVData;
struct ShoppingMallGradeSaveCSVData;
struct ShoppingMallGradeScheduleCSVData;
struct ShowDancerCSVData;
struct ShowDancerChatCSVData;
struct ShowPuzzleChatCSVData;
struct SlangCSVData;
struct SponsorChanceCSVData;
struct SponsorChance_RewardCSVData;
struct SponsorChance_SpeechBubbleCSVData;
struct StageCSVData;
struct StarAcademyBuffCSVData;
struct StarAcademyDressCodeCSVData;
struct StarAcademyResetPriceCSVData;
struct StarAcademyRoundCSVData;
struct StarAcademyRoundMissionCSVData;
struct StarAcademyStageCSVData;
struct StarAcademyStarMissionCSVData;
struct StoreGiftCSVData;
struct StoreGoldCSVData;
struct StoreItemCSVData;
struct StoreItemPeriodCSVData;
struct StorePackageDailyCSVData;
struct StorePackageDailyRewardCSVData;
struct StorePackageEventCSVData;
struct StorePackageRelayCSVData;
struct StorePackageRelayDataCSVData;
struct StorePackageRewardCSVData;
struct StoreRubyCSVData;
struct StoreStarCoinCSVData;
struct SupporterCSVData;
struct TrainingLockCSVData;
struct TrainingMasterCSVData;
struct TrainingMaterialCSVData;
struct TutorialCSVData;
struct VIPListCSVData;
struct VIPMasterCSVData;
struct VIPRewardCSVData;

// All game tables, empty until they are loaded. Every login loads them anew. The header that is named above some tables
// has their rows.
namespace CSVDataManager {

// TextTables.h
extern CSVDictionary<std::string, LanguageCSVData> LANGUAGE;
// Has the row type of LANGUAGE but isn't among TableFiles, so no login replaces or empties it.
extern CSVDictionary<std::string, LanguageCSVData> DEFAULT_LANGUAGE; // built in: what can show before the download
extern CSVDictionary<int, LocalNotificationCSVData> LocalNotification;

// TutorialTables.h
extern CSVDictionary<std::string, GuideCSVData> GUIDE;
extern CSVList<TutorialCSVData> TUTORIAL;

// ChatTables.h
extern CSVList<SlangCSVData> SLANG;
// Split from SLANG once all tables are in. A load that fails before that leaves the words of the
// last complete one here, though SLANG itself may be new already.
extern BannedWords SLANG_BOTH, SLANG_LOGIN, SLANG_CHAT; // by their type
extern CSVDictionary<int, ChatMessageColorCSVData> CHAT_MESSAGE_COLOR;
extern CSVDictionary<std::string, ChatMessageSystemTextKeyCSVData> CHAT_MESSAGE_SYSTEM_TEXT_KEY;
extern CSVList<MacBoardTagCSVData> MACBOARD_TAG;

// PlayerTables.h
extern CSVList<ConditionCSVData> CONDITION;
extern CSVList<BuffEffectCSVData> BUFF_EFFECT;
extern CSVList<FollowerCSVData> FOLLOWER;
// User_Level.csv is a common file, while the VIP and DANCERGRADE tables below come from the folder
// of the table language and can differ with it.
extern CSVList<LevelCSVData> LEVEL;
extern CSVList<VIPMasterCSVData> VIP_MASTER;
extern CSVList<VIPRewardCSVData> VIP_REWARD;
extern CSVList<VIPListCSVData> VIP_LIST;
extern CSVList<DancerGradeMasterCSVData> DANCERGRADEMASTER;
extern CSVList<DancerGradeRewardCSVData> DANCERGRADEREWARD;
extern CSVList<DancerGradePromotionStageCSVData> DANCERGRADEPROMOTIONSTAGE;
extern CSVList<ContentPriceCSVData> CONTENT_PRICE;

// GrowthTables.h
extern CSVList<TrainingMasterCSVData> TRAINING_MASTER;
extern CSVList<TrainingMaterialCSVData> TRAINING_MATERIAL;
extern CSVList<TrainingLockCSVData> TRAINING_LOCK;
extern CSVList<CollectionMasterCSVData> COLLECTION_MASTER;
extern CSVList<CollectionMaterialCSVData> COLLECTION_MATERIAL;
extern CSVList<CollectionSkillCSVData> COLLECTION_SKILL;

// ItemTables.h
extern CSVList<MonetaryMoneyCSVData> MONETARY_MONEY;
extern CSVList<MonetaryPointCSVData> MONETARY_POINT;
extern CSVList<DummyPointCSVData> DUMMY_POINT;
extern CSVList<ItemGlobalFunctionalCSVData> ITEM_GLOBAL_FUNCTIONAL;
extern CSVList<ItemGlobalBuffCSVData> ITEM_GLOBAL_BUFF;
extern CSVList<ItemGlobalMaterialCSVData> ITEM_GLOBAL_MATERIAL;
extern CSVList<ItemEventBoxCSVData> ITEM_EVENTBOX;
extern CSVList<ItemFamEventBoxCSVData> ITEM_FAM_EVENTBOX;
extern CSVList<ItemShowPuzzleFunctionalCSVData> ITEM_SHOWPUZZLE_FUNCTIONAL;
extern CSVDictionary<int64_t, ItemUserProfileFrameCSVData> ITEM_USERPROFILE_FRAME;
extern CSVList<ItemCollectionMaterialCSVData> ITEM_COLLECTION_MATERIAL;
// Two files of one row type, Item_Event_Box_Reward.csv and Item_Fam_Event_Box_Reward.csv. They
// stay apart: a search in one table doesn't see the rows of the other.
extern CSVList<ItemEventBoxRewardCSVData> ITEM_EVENTBOX_REWARD, ITEM_FAM_EVENTBOX_REWARD;
extern CSVList<MaterialCombineCSVData> MATERIALCOMBINE;
extern CSVDictionary<int64_t, ItemGameRoomSkinCSVData> ITEM_GAMEROOM_SKIN;
extern CSVDictionary<int64_t, GameRoomSkinInteractiveObjectCSVData> GAMEROOM_SKIN_INTERACTIVE_OBJECT;

// CostumeTables.h
extern CSVDictionary<int64_t, CostumeCSVData> COSTUME;
extern CSVList<ItemCostumeDecoCSVData> ITEM_COSTUME_DECO;
extern CSVDictionary<int64_t, ItemCostumeDecoPieceCSVData> ITEM_COSTUME_DECOPIECE;
// This table and MOTION get an UpdateData call after the last table is loaded, so they aren't
// finished while the loop still runs.
extern CSVList<EmoticonCSVData> EMOTICON;
extern CSVList<MotionCSVData> MOTION;

// ShoppingMallTables.h
extern CSVList<ItemShoppingMallCouponCSVData> ITEM_SHOPPINGMALL_COUPON;
extern CSVList<ItemShoppingMallFunctionalCSVData> ITEM_SHOPPINGMALL_FUNCTIONAL;
extern CSVList<ItemShoppingMallTicketCSVData> ITEM_SHOPPINGMALL_TICKET;
extern CSVList<ShoppingMallGradeSaveCSVData> SHOPPINGMALLGRADE_SAVE;
extern CSVList<ShoppingMallGradeScheduleCSVData> SHOPPINGMALLGRADE_SCHEDULE;
extern CSVList<ShoppingMallGradeConditionCSVData> SHOPPINGMALLGRADE_CONDITION;
extern CSVList<ShoppingMallGradeBenefitCSVData> SHOPPINGMALLGRADE_BENEFIT;
// Gets its UpdateData call after the loop, like COUPLE_COSTUME and COUPLESTORE_BADGEMASTER. Of the
// hooks below, OnLoaded is the first that sees them finished.
extern CSVList<CostumeStoreBadgeCSVData> COSTUMESTORE_BADGE;
extern CSVList<CostumeStoreSaleCSVData> COSTUMESTORE_SALE;

// GachaTables.h
extern CSVList<CostumeGachaMasterCSVData> COSTUME_GACHA_MASTER;
extern CSVList<CostumeGachaProbRewardCSVData> COSTUME_GACHA_PROB_REWARD;
extern CSVList<CostumeGachaCompleteRewardCSVData> COSTUME_GACHA_COMPLETE_REWARD;
extern CSVList<CostumeGachaPreviewCSVData> COSTUME_GACHA_PREVIEW;
extern CSVList<PresentGachaRewardCSVData> PRESENTGACHA_REWARD;

// CoupleTables.h
extern CSVDictionary<int64_t, Couple_CostumeCSVData> COUPLE_COSTUME;
// Goes by an int, unlike the other dictionaries of this group, whose keys are int64_t.
extern CSVDictionary<int, CoupleGradeCSVData> COUPLE_GRADE;
extern CSVList<CoupleStoreBadgeMasterCSVData> COUPLESTORE_BADGEMASTER;
extern CSVList<CoupleStoreSaleCSVData> COUPLESTORE_SALE;
// This table and the three after it are common files; COUPLE_COSTUME and the two COUPLESTORE
// tables come from the folder of the table language.
extern CSVDictionary<int64_t, Couple_RegistrationCSVData> COUPLE_REGISTRATION;
extern CSVDictionary<int64_t, Couple_PoseMotionCSVData> COUPLE_POSEMOTION;
extern CSVDictionary<int64_t, Couple_WallpaperCSVData> COUPLE_WALLPAPER;
extern CSVDictionary<int64_t, Couple_RingCSVData> COUPLE_RING;

// StoreTables.h
extern CSVList<StoreRubyCSVData> STORE_RUBY;
extern CSVList<StoreGoldCSVData> STORE_GOLD;
extern CSVList<StoreItemCSVData> STORE_ITEM;
extern CSVList<StoreGiftCSVData> STORE_GIFT;
extern CSVList<StorePackageEventCSVData> STORE_PACKAGE_EVENT;
// Both have the row type StorePackageRewardCSVData, so one function can take the rows of either.
// STORE_PACKAGE_DAILY_REWARD has a record of its own and doesn't fit there.
extern CSVList<StorePackageRewardCSVData> STORE_PACKAGE_EVENT_REWARD, STORE_PACKAGE_RELAY_REWARD;
extern CSVList<StorePackageRelayCSVData> STORE_PACKAGE_RELAY;
extern CSVList<StorePackageRelayDataCSVData> STORE_PACKAGE_RELAY_DATA;
extern CSVList<StorePackageDailyCSVData> STORE_PACKAGE_DAILY;
extern CSVList<StorePackageDailyRewardCSVData> STORE_PACKAGE_DAILY_REWARD;
extern CSVList<StoreStarCoinCSVData> STORE_STARCOIN;
extern CSVList<StoreItemPeriodCSVData> STORE_PERIOD_ITEM;

// FamTables.h
extern CSVList<FamLevelCSVData> FAM_LEVEL;
extern CSVList<FamStore_NormalProductCSVData> FAMSTORE_NORMAL_PRODUCT;
extern CSVList<FamStore_SeasonProductCSVData> FAMSTORE_SEASON_PRODUCT;

// SeasonPassTables.h
extern CSVList<SeasonPassCSVData> SEASONPASS;
extern CSVList<SeasonPassRewardCSVData> SEASONPASS_REWARD;
// One record for two files, SeasonPass_DailyMission.csv and SeasonPass_SeasonMission.csv: a column
// that is renamed in the record has to be renamed in both.
extern CSVList<SeasonPassMissionCSVData> SEASONPASS_DALIYMISSION, SEASONPASS_SEASONMISSION;
extern CSVList<SeasonPassTicketProductCSVData> SEASONPASS_TICKETPRODUCT;

// EventTables.h
extern CSVDictionary<int, EventTabCSVData> EVENT_TAB;
extern CSVDictionary<int, EventCSVData> EVENT;
// Filled from EventAttendance.csv. The macro line in the .cpp takes the type from the declaration
// of exactly this name, so the two have to change together.
extern CSVDictionary<int, EventAttendanceCSVData> EFVENT_ATTENDANCE;
// Four dictionaries with one row type. Each has its own keys, so the same number can stand for
// different rows in two of them: whoever passes a key on has to pass on which table it belongs to.
extern CSVDictionary<int, EventMissionCSVData> EVENT_MISSION, EVENT_PACKAGE_MISSION, EVENT_FAMMISSION,
    EVENTACHIEVEMENT_MISSION;
extern CSVDictionary<int, EventDailyMissionCSVData> EVENT_DAILY_MISSION;
extern CSVDictionary<int, EventExchangeCSVData> EVENT_EXCHANGE;
extern CSVDictionary<int, EventExchangeItemCSVData> EVENT_EXCHANGE_ITEM;
extern CSVDictionary<int, EventExchangeMissionCSVData> EVENT_EXCHANGE_MISSION;
extern CSVDictionary<int, EventDenGachaCSVData> EVENT_DENGACHA;
// This one and EVENT_RANKING are lists in a group of dictionaries. They have no key type, so their
// rows are looked for by a condition, as with First and Where.
extern CSVList<EventPackageCSVData> EVENT_PACKAGE;
extern CSVList<EventRankingCSVData> EVENT_RANKING;
extern CSVDictionary<int, EventRankingRewardCSVData> EVENT_RANKING_REWARD;
extern CSVDictionary<int, EventRouletteCSVData> EVENT_ROULETTE;
extern CSVDictionary<int, EventRouletteRewardCSVData> EVENT_ROULETTE_REWARD;
extern CSVDictionary<int, EventRockScissorPaperCSVData> EVENT_ROCKSCISSORPAPER;
extern CSVDictionary<int, EventRockScissorPaperRewardCSVData> EVENT_ROCKSCISSORPAPER_REWARD;
extern CSVDictionary<int, EventChallengeAttendanceMissionCSVData> EVENT_CHALLENGEATTENDANCE_MISSION;
extern CSVDictionary<int, EventPremiumAttendanceCSVData> EVENT_PREMIUMATTENDANCE;
extern CSVDictionary<int, EventPremiumAttendanceMissionCSVData> EVENT_PREMIUMATTENDANCE_MISSION;

// MusicTables.h
extern CSVDictionary<int, MusicCSVData> MUSIC;
extern CSVDictionary<int, DanceMotionCSVData> DANCE_MOTION;
extern CSVDictionary<int, ChartMusicCSVData> MAXBEAT_MUSIC, POPSTAR_MUSIC;
extern CSVDictionary<int, StageCSVData> STAGE;
extern CSVList<ReverseNoteCSVData> REVERSENOTE;

// NoteTables.h
extern CSVList<KeyNoteCSVData> NORMAL_NOTE, FINISH_NOTE, ONESIDE_NORMAL_NOTE, ONESIDE_FINISH_NOTE;
extern CSVList<FreeStyleKeyNoteCSVData> FREESTYLE_NOTE;

// NpcTables.h
extern CSVList<SupporterCSVData> SUPPORTER;
extern CSVList<NpcCSVData> NPC;
extern CSVList<LegendCrewCSVData> LEGENDCREW;
// Made by UpdateData from LEGENDCREW, so loading that table alone wouldn't renew them. A row of
// any other game is in neither.
extern std::vector<TableRow<LegendCrewCSVData>> LEGENDCREW_DANCEBATTLE, LEGENDCREW_ONESIDE; // by their game

// CampaignTables.h
extern CSVList<StarAcademyStageCSVData> STARACADEMY_STAGE;
extern CSVList<StarAcademyRoundCSVData> STARACADEMY_ROUND;
// This table, STARACADEMY_RESETPRICE and LORDOFSTAR_GAMEMISSION are common files; the others of
// this group come from the folder of the table language.
extern CSVList<StarAcademyBuffCSVData> STARACADEMY_BUFF;
extern CSVList<StarAcademyDressCodeCSVData> STARACADEMY_DRESSCODE;
extern CSVList<StarAcademyResetPriceCSVData> STARACADEMY_RESETPRICE;
extern CSVList<StarAcademyRoundMissionCSVData> STARACADEMY_ROUNDMISSION;
extern CSVList<StarAcademyStarMissionCSVData> STARACADEMY_STARMISSION;
extern CSVList<LordOfStarCSVData> LORDOFSTAR;
extern CSVList<LordOfStar_GameMissionCSVData> LORDOFSTAR_GAMEMISSION;
extern CSVList<LordOfStar_StarMissionCSVData> LORDOFSTAR_STARMISSION;

// BroadcastTables.h
extern CSVDictionary<int, ShowDancerCSVData> SHOWDANCER;
extern CSVList<ShowDancerChatCSVData> SHOWDANCER_CHAT;
extern CSVList<ShowPuzzleChatCSVData> SHOWPUZZLE_CHAT;
extern CSVList<SponsorChanceCSVData> SPONSORCHANCE;
extern CSVList<SponsorChance_SpeechBubbleCSVData> SPONSORCHANCE_SPEECHBUBBLE;
extern CSVList<SponsorChance_RewardCSVData> SPONSORCHANCE_REWARD;

// Fills DEFAULT_LANGUAGE and nothing else; what LoadedDone says doesn't change by it.
void DefaultLoadCSVData(); // the built-in texts, when the game starts
// The whole set from its package, at every login. A table that isn't there is empty; one that can't be read raises an
// error, and the tables after it stay as they were.
void LoadCSVData();
// Becomes true only when OnLoaded has returned, so code that runs inside one of the three hooks
// still gets false.
bool LoadedDone(); // false while they are loaded, and after an error

// What the features make of the tables; boot/Startup.cpp defines these.
void OnBeforeLoad();
// Called in the middle of the load, right after the table in question was replaced: tables later
// in the order still have their old rows, and the derived lists aren't renewed yet. findItem looks
// into the global table at each call, so it can be kept beyond this load and then finds the rows
// of the next one.
void OnItemTableLoaded(ObtainType obtainType, TableRow<IObtainItemTableData> (*findItem)(int64_t index));
void OnLoaded();

// A file of the package, and what its rows are.
struct TableFile {
    // Points to the string literal of the macro line, which lives as long as the program. A name
    // put together at run time would have to be kept alive elsewhere.
    std::string_view name;
    bool isCommon; // or lies in the folder of the table language
    // The getter and not the description itself, so TypeOf isn't called while the globals are
    // initialised.
    TypeGetter record;
    // Parses the text and replaces the table; if it throws, the table is as before. An empty text
    // is allowed and empties the table.
    void (*load)(std::string_view text);

    std::string Path() const;
};
// Filled while the globals of the .cpp are initialised, so a global initialiser in another file
// may still find it empty.
const std::vector<TableFile>& TableFiles(); // in the order in which they are loaded

} // namespace CSVDataManager
