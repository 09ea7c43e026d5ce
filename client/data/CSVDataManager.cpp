/*
 * Defines the game tables, ties each to a file name and fills them from one content package. While
 * the globals are initialised, each macro line adds a TableFile to the list; LoadCSVData later
 * walks that list in order, reads each text and calls the stored load function, which parses it
 * and replaces the table. When all of them are in, UpdateData makes the word and crew lists, and
 * OnLoaded tells the features. The done flag is set last, so an error on the way leaves it false.
 */
#include "client/data/CSVDataManager.h"

#include "client/app/language/SupportLanguageInfo.h"
#include "client/data/CSVParser.h"
#include "client/data/tables/BroadcastTables.h"
#include "client/data/tables/CampaignTables.h"
#include "client/data/tables/ChatTables.h"
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/CoupleTables.h"
#include "client/data/tables/EventTables.h"
#include "client/data/tables/FamTables.h"
#include "client/data/tables/GachaTables.h"
#include "client/data/tables/GrowthTables.h"
#include "client/data/tables/ItemTables.h"
#include "client/data/tables/MusicTables.h"
#include "client/data/tables/NoteTables.h"
#include "client/data/tables/NpcTables.h"
#include "client/data/tables/PlayerTables.h"
#include "client/data/tables/SeasonPassTables.h"
#include "client/data/tables/StoreTables.h"
#include "client/data/tables/TextTables.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "engine/content/Content.h"

namespace CSVDataManager {

// Takes its type from the header as the macros below do, but without Listed: it has no entry in
// the list of files, so LoadCSVData never replaces it.
decltype(DEFAULT_LANGUAGE) DEFAULT_LANGUAGE;
BannedWords SLANG_BOTH, SLANG_LOGIN, SLANG_CHAT;
std::vector<TableRow<LegendCrewCSVData>> LEGENDCREW_DANCEBATTLE, LEGENDCREW_ONESIDE;

static bool _resourceLoadedDone = false;

// Needs no body, as it is named only inside decltype. The compiler deduces T, the row type, from
// the table; a CSVDictionary fits as well because it derives from the list.
template <class T> static T RecordOf(const CSVList<T>&);

// The row of an item: in a list that names it twice the first one.
template <auto& table> static TableRow<IObtainItemTableData> FindItem(int64_t index) {
    // Asks the compiler whether this table can look up a number. One that can't is searched row by
    // row for the Index, so a call costs more the longer the list is.
    if constexpr (requires { table.Find(index); })
        return table.Find(index);
    else
        return table.First([index](const IObtainItemTableData& row) { return row.Index == index; });
}

template <auto& table> static void Load(std::string_view text) {
    using Record = decltype(RecordOf(table));
    // The new table is built in full before it is assigned. When the text can't be parsed the
    // constructor throws, and the old rows stay.
    table = std::remove_reference_t<decltype(table)>(text);
    // A default record is made just to ask for its ObtainType, so an empty table is reported, too.
    if constexpr (std::derived_from<Record, IObtainItemTableData>)
        OnItemTableLoaded(Record().ObtainType, FindItem<table>);
}

// Has to stand above the tables: globals of one file are initialised from top to bottom, and the
// definitions below push into it while that happens.
static std::vector<TableFile> files;
const std::vector<TableFile>& TableFiles() { return files; }

template <auto& table> static auto Listed(std::string_view name, bool isCommon) {
    files.push_back({name, isCommon, &TypeOf<decltype(RecordOf(table))>, Load<table>});
    // An empty table to start with. The one named as the template argument is used only for its
    // type and address, as it is still being initialised here.
    return std::remove_reference_t<decltype(table)>();
}

// A line defines a table of the header and names its file, so there is no table that the login forgets.
#define COMMON_TABLE(table, name) decltype(table) table = Listed<table>(name, /*isCommon=*/true)
// With false, Path takes the folder of the table language instead of Common. The choice has to
// match the place of the file in the package: a wrong one leads to a path that isn't there, and so
// to an empty table instead of an error.
#define LANGUAGE_TABLE(table, name) decltype(table) table = Listed<table>(name, /*isCommon=*/false)

// The order of these lines is the order of loading. When a table fails, those above it have their
// new rows already.
COMMON_TABLE(LANGUAGE, "Language.csv");
COMMON_TABLE(MONETARY_MONEY, "Monetary_Money.csv");
COMMON_TABLE(MONETARY_POINT, "Monetary_Point.csv");
COMMON_TABLE(DUMMY_POINT, "Dummy_Point.csv");
COMMON_TABLE(ITEM_GLOBAL_FUNCTIONAL, "Item_Global_Functional.csv");
COMMON_TABLE(ITEM_GLOBAL_BUFF, "Item_Global_Buff.csv");
COMMON_TABLE(ITEM_GLOBAL_MATERIAL, "Item_Global_Material.csv");
LANGUAGE_TABLE(COSTUME, "Costume.csv");
COMMON_TABLE(ITEM_SHOPPINGMALL_COUPON, "Item_ShoppingMall_Coupon.csv");
COMMON_TABLE(ITEM_SHOPPINGMALL_FUNCTIONAL, "Item_ShoppingMall_Functional.csv");
COMMON_TABLE(ITEM_SHOPPINGMALL_TICKET, "Item_ShoppingMall_Ticket.csv");
LANGUAGE_TABLE(ITEM_EVENTBOX, "Item_Event_Box.csv");
LANGUAGE_TABLE(ITEM_FAM_EVENTBOX, "Item_Fam_Event_Box.csv");
LANGUAGE_TABLE(ITEM_COSTUME_DECO, "Item_Costume_Deco.csv");
COMMON_TABLE(ITEM_SHOWPUZZLE_FUNCTIONAL, "Item_ShowPuzzle_Functional.csv");
LANGUAGE_TABLE(ITEM_USERPROFILE_FRAME, "Item_UserProfileFrame.csv");
COMMON_TABLE(ITEM_COSTUME_DECOPIECE, "Item_Costume_DecoPiece.csv");
LANGUAGE_TABLE(COUPLE_COSTUME, "Couple_Costume.csv");
LANGUAGE_TABLE(ITEM_COLLECTION_MATERIAL, "Item_Collection_Material.csv");
LANGUAGE_TABLE(MUSIC, "Music.csv");
COMMON_TABLE(NORMAL_NOTE, "NormalNote.csv");
COMMON_TABLE(FINISH_NOTE, "FinishNote.csv");
LANGUAGE_TABLE(DANCE_MOTION, "DanceMotion.csv");
COMMON_TABLE(SHOWDANCER, "ShowDancer.csv");
COMMON_TABLE(SHOWDANCER_CHAT, "ShowDancerChat.csv");
COMMON_TABLE(SUPPORTER, "Supporter.csv");
LANGUAGE_TABLE(SLANG, "Slang.csv");
LANGUAGE_TABLE(EMOTICON, "Emoticon.csv");
LANGUAGE_TABLE(MOTION, "Motion.csv");
COMMON_TABLE(ONESIDE_NORMAL_NOTE, "OneSideNormalNote.csv");
COMMON_TABLE(ONESIDE_FINISH_NOTE, "OneSideFinishNote.csv");
LANGUAGE_TABLE(ITEM_EVENTBOX_REWARD, "Item_Event_Box_Reward.csv");
LANGUAGE_TABLE(ITEM_FAM_EVENTBOX_REWARD, "Item_Fam_Event_Box_Reward.csv");
COMMON_TABLE(SHOPPINGMALLGRADE_SAVE, "ShoppingMall_Save.csv");
LANGUAGE_TABLE(SHOPPINGMALLGRADE_SCHEDULE, "ShoppingGrade_Schedule.csv");
LANGUAGE_TABLE(SHOPPINGMALLGRADE_CONDITION, "ShoppingGrade_Condition.csv");
LANGUAGE_TABLE(SHOPPINGMALLGRADE_BENEFIT, "ShoppingGrade_Benefit.csv");
COMMON_TABLE(GUIDE, "Guide.csv");
LANGUAGE_TABLE(MAXBEAT_MUSIC, "MaxbeatMusic.csv");
LANGUAGE_TABLE(POPSTAR_MUSIC, "PopstarMusic.csv");
LANGUAGE_TABLE(COSTUMESTORE_BADGE, "CostumeBadgeMaster.csv");
LANGUAGE_TABLE(COSTUMESTORE_SALE, "CostumeStoreSale.csv");
COMMON_TABLE(COUPLE_GRADE, "CoupleGrade.csv");
COMMON_TABLE(CONDITION, "Condition.csv");
LANGUAGE_TABLE(STORE_RUBY, "Store_Ruby.csv");
LANGUAGE_TABLE(STORE_GOLD, "Store_Gold.csv");
LANGUAGE_TABLE(STORE_ITEM, "Store_Item.csv");
LANGUAGE_TABLE(STORE_GIFT, "Store_Gift.csv");
LANGUAGE_TABLE(STORE_PACKAGE_EVENT, "Store_Package_Event.csv");
LANGUAGE_TABLE(STORE_PACKAGE_EVENT_REWARD, "Store_Package_Event_Reward.csv");
LANGUAGE_TABLE(STORE_PACKAGE_RELAY, "Store_Package_Relay.csv");
LANGUAGE_TABLE(STORE_PACKAGE_RELAY_DATA, "Store_Package_Relay_Data.csv");
LANGUAGE_TABLE(STORE_PACKAGE_RELAY_REWARD, "Store_Package_Relay_Reward.csv");
LANGUAGE_TABLE(STORE_PACKAGE_DAILY, "Store_Package_Daily.csv");
LANGUAGE_TABLE(STORE_PACKAGE_DAILY_REWARD, "Store_Package_Daily_Reward.csv");
LANGUAGE_TABLE(STORE_STARCOIN, "Store_StarCoin.csv");
COMMON_TABLE(EVENT_TAB, "EventTab.csv");
LANGUAGE_TABLE(EVENT, "Event.csv");
LANGUAGE_TABLE(EFVENT_ATTENDANCE, "EventAttendance.csv");
LANGUAGE_TABLE(EVENT_MISSION, "EventMission.csv");
LANGUAGE_TABLE(EVENT_DAILY_MISSION, "EventDailyMission.csv");
LANGUAGE_TABLE(EVENT_EXCHANGE, "EventExchange.csv");
LANGUAGE_TABLE(EVENT_EXCHANGE_ITEM, "EventExchangeItem.csv");
LANGUAGE_TABLE(EVENT_EXCHANGE_MISSION, "EventExchangeMission.csv");
LANGUAGE_TABLE(EVENT_DENGACHA, "EventDenGacha.csv");
LANGUAGE_TABLE(EVENT_PACKAGE, "EventPackage.csv");
LANGUAGE_TABLE(EVENT_PACKAGE_MISSION, "EventPackageMission.csv");
LANGUAGE_TABLE(EVENT_RANKING, "EventRanking.csv");
LANGUAGE_TABLE(EVENT_RANKING_REWARD, "EventRankingReward.csv");
LANGUAGE_TABLE(EVENT_ROULETTE, "EventRoulette.csv");
LANGUAGE_TABLE(EVENT_ROULETTE_REWARD, "EventRouletteReward.csv");
LANGUAGE_TABLE(EVENT_ROCKSCISSORPAPER, "EventRockScissorPaper.csv");
LANGUAGE_TABLE(EVENT_ROCKSCISSORPAPER_REWARD, "EVentRockScissorPaperReward.csv");
LANGUAGE_TABLE(EVENT_FAMMISSION, "EventFamMission.csv");
LANGUAGE_TABLE(EVENT_CHALLENGEATTENDANCE_MISSION, "EventChallengeAttendanceMission.csv");
LANGUAGE_TABLE(EVENT_PREMIUMATTENDANCE, "EventPremiumAttendance.csv");
LANGUAGE_TABLE(EVENT_PREMIUMATTENDANCE_MISSION, "EventPremiumAttendanceMission.csv");
LANGUAGE_TABLE(LocalNotification, "Local_push.csv");
COMMON_TABLE(BUFF_EFFECT, "Buff_Effect.csv");
LANGUAGE_TABLE(COSTUME_GACHA_MASTER, "Costume_Gacha_Master.csv");
LANGUAGE_TABLE(COSTUME_GACHA_PROB_REWARD, "Costume_Gacha_Prob_Reward.csv");
LANGUAGE_TABLE(COSTUME_GACHA_COMPLETE_REWARD, "Costume_Gacha_Complete_Reward.csv");
LANGUAGE_TABLE(COSTUME_GACHA_PREVIEW, "Costume_Gacha_Preview.csv");
COMMON_TABLE(FREESTYLE_NOTE, "FreeStyleNote.csv");
COMMON_TABLE(CHAT_MESSAGE_COLOR, "ChatMessageColor.csv");
COMMON_TABLE(CHAT_MESSAGE_SYSTEM_TEXT_KEY, "ChatMessageSystemTextKey.csv");
COMMON_TABLE(SHOWPUZZLE_CHAT, "ShowPuzzleChat.csv");
COMMON_TABLE(FOLLOWER, "Follower.csv");
COMMON_TABLE(LEVEL, "User_Level.csv");
LANGUAGE_TABLE(PRESENTGACHA_REWARD, "PresentGacha_Prob_Reward.csv");
LANGUAGE_TABLE(VIP_MASTER, "VIP_Master.csv");
LANGUAGE_TABLE(VIP_REWARD, "VIP_Reward.csv");
LANGUAGE_TABLE(VIP_LIST, "VIP_List.csv");
LANGUAGE_TABLE(SPONSORCHANCE, "SponsorChance.csv");
COMMON_TABLE(SPONSORCHANCE_SPEECHBUBBLE, "SponsorChanceSpeechBubble.csv");
LANGUAGE_TABLE(SPONSORCHANCE_REWARD, "SponsorChanceReward.csv");
COMMON_TABLE(MACBOARD_TAG, "MacBoard_Tag.csv");
COMMON_TABLE(NPC, "Npc.csv");
LANGUAGE_TABLE(TRAINING_MASTER, "Training_Master.csv");
LANGUAGE_TABLE(TRAINING_MATERIAL, "Training_Material.csv");
LANGUAGE_TABLE(TRAINING_LOCK, "Training_Lock.csv");
COMMON_TABLE(MATERIALCOMBINE, "Material_Combine.csv");
LANGUAGE_TABLE(COUPLESTORE_BADGEMASTER, "Couple_Costume_BadgeMaster.csv");
LANGUAGE_TABLE(COUPLESTORE_SALE, "Couple_Costume_StoreSale.csv");
COMMON_TABLE(COUPLE_REGISTRATION, "Couple_Registration.csv");
COMMON_TABLE(COUPLE_POSEMOTION, "Couple_PoseMotion.csv");
COMMON_TABLE(COUPLE_WALLPAPER, "Couple_Wallpaper.csv");
COMMON_TABLE(COUPLE_RING, "Couple_Ring.csv");
LANGUAGE_TABLE(COLLECTION_MASTER, "Collection_Master.csv");
COMMON_TABLE(COLLECTION_MATERIAL, "Collection_Material.csv");
COMMON_TABLE(COLLECTION_SKILL, "Collection_Skill.csv");
LANGUAGE_TABLE(STORE_PERIOD_ITEM, "Store_PeriodItem.csv");
COMMON_TABLE(ITEM_GAMEROOM_SKIN, "Item_GameRoomSkin.csv");
COMMON_TABLE(GAMEROOM_SKIN_INTERACTIVE_OBJECT, "GameRoomSkinInteractiveObject.csv");
LANGUAGE_TABLE(STARACADEMY_STAGE, "StarAcademy.csv");
LANGUAGE_TABLE(STARACADEMY_ROUND, "StarAcademy_Round.csv");
COMMON_TABLE(STARACADEMY_BUFF, "StarAcademy_Buff.csv");
LANGUAGE_TABLE(STARACADEMY_DRESSCODE, "StarAcademy_DressCode.csv");
COMMON_TABLE(STARACADEMY_RESETPRICE, "StarAcademy_ResetPrice.csv");
LANGUAGE_TABLE(STARACADEMY_ROUNDMISSION, "StarAcademy_RoundMission.csv");
LANGUAGE_TABLE(STARACADEMY_STARMISSION, "StarAcademy_StarMission.csv");
LANGUAGE_TABLE(LORDOFSTAR, "LordOfStar.csv");
COMMON_TABLE(LORDOFSTAR_GAMEMISSION, "LordOfStar_GameMIssion.csv");
LANGUAGE_TABLE(LORDOFSTAR_STARMISSION, "LordOfStar_StarMission.csv");
COMMON_TABLE(STAGE, "Ingame_AvailableStage.csv");
LANGUAGE_TABLE(DANCERGRADEMASTER, "DancerGradeMaster.csv");
LANGUAGE_TABLE(DANCERGRADEREWARD, "DancerGradeReward.csv");
LANGUAGE_TABLE(DANCERGRADEPROMOTIONSTAGE, "DancerGradePromotionStage.csv");
COMMON_TABLE(TUTORIAL, "Tutorial.csv");
LANGUAGE_TABLE(EVENTACHIEVEMENT_MISSION, "EventAchievementMission.csv");
COMMON_TABLE(REVERSENOTE, "ReverseNote.csv");
LANGUAGE_TABLE(SEASONPASS, "SeasonPass.csv");
LANGUAGE_TABLE(SEASONPASS_REWARD, "SeasonPass_Reward.csv");
LANGUAGE_TABLE(SEASONPASS_DALIYMISSION, "SeasonPass_DailyMission.csv");
LANGUAGE_TABLE(SEASONPASS_SEASONMISSION, "SeasonPass_SeasonMission.csv");
LANGUAGE_TABLE(SEASONPASS_TICKETPRODUCT, "SeasonPass_TicketProduct.csv");
COMMON_TABLE(CONTENT_PRICE, "ContentPrice.csv");
COMMON_TABLE(FAM_LEVEL, "Fam_Level.csv");
LANGUAGE_TABLE(FAMSTORE_NORMAL_PRODUCT, "Fam_Normal_Store_Item.csv");
LANGUAGE_TABLE(FAMSTORE_SEASON_PRODUCT, "Fam_Season_Store_Item.csv");
LANGUAGE_TABLE(LEGENDCREW, "LegendCrew.csv");

std::string TableFile::Path() const {
    std::string folder = isCommon ? "Common" : EnumName(SupportLanguageInfo::TableLanguageType());
    return "TableData/" + folder + "/" + std::string(name);
}

// Reads through Content and not from the package, so it works before any login. The path is the
// same one that LANGUAGE has in the package.
void DefaultLoadCSVData() {
    DEFAULT_LANGUAGE = CSVDictionary<std::string, LanguageCSVData>(Content::ReadBytes("TableData/Common/Language.csv"));
}

// Runs after the last table is in, because it reads the whole of SLANG and LEGENDCREW; run
// earlier, it would sort the rows of the load before.
static void UpdateData() {
    // Goes by an exact match: a word of the type Both gets into SLANG_BOTH alone, not into the
    // lists for login and chat as well.
    auto slang = [](SlangType type) {
        return BannedWords(SLANG.Where([=](const SlangCSVData& row) { return row.Slangtype == type; }));
    };
    SLANG_BOTH = slang(SlangType::Both);
    SLANG_LOGIN = slang(SlangType::Login);
    SLANG_CHAT = slang(SlangType::Chat);
    auto crews = [](GameCategory game) {
        return LEGENDCREW.Where([=](const LegendCrewCSVData& row) { return row.GameCategory == game; });
    };
    LEGENDCREW_DANCEBATTLE = crews(GameCategory::DanceBattle_LegendCrew);
    LEGENDCREW_ONESIDE = crews(GameCategory::OneSide_LegendCrew);

    // Needed after each load, since Load has put fresh tables in the place of those that were
    // updated before.
    EMOTICON.UpdateData();
    MOTION.UpdateData();
    COSTUMESTORE_BADGE.UpdateData();
    COUPLE_COSTUME.UpdateData();
    COUPLESTORE_BADGEMASTER.UpdateData();
}

// A null package and a path that it doesn't have both give an empty text, and so an empty table.
// An error while reading is passed on and ends the load.
static std::string ReadTable(const std::shared_ptr<ContentPackage>& package, const std::string& path) {
    try {
        return package && package->Contains(path) ? package->Read(path) : "";
    } catch (const std::exception&) {
        AssetBundleManager::Instance().DeleteCachingData("TableData"); // the next login fetches it anew
        // Rethrown as it is: LoadCSVData adds the path only to a DataParserException, and others
        // reach its caller unchanged.
        throw;
    }
}

void LoadCSVData() {
    // Cleared before the first table changes, so that LoadedDone doesn't report a half-replaced
    // set as complete.
    _resourceLoadedDone = false;
    OnBeforeLoad();
    std::shared_ptr<ContentPackage> package = AssetBundleManager::Instance().Load("TableData");
    size_t rowsLeft = CSVParser::MaxRows; // for all together: each of them could bring so many
    for (const TableFile& file : TableFiles()) {
        std::string path = file.Path();
        try {
            const std::string text = ReadTable(package, path);
            // Counts line ends before the parsing, so that too large a set is refused before its
            // rows take memory. A \r\n counts twice: 300 lines that end so take 600 off rowsLeft.
            const size_t rows = std::ranges::count_if(text, [](char c) { return c == '\n' || c == '\r'; });
            // Compared before the subtraction, as rowsLeft has no sign and would wrap round to a
            // huge number. It throws inside the try, and so gets the path of the table that went
            // over.
            if (rows > rowsLeft) throw DataParserException("the tables have more than a million rows");
            rowsLeft -= rows;
            file.load(text);
        } catch (const DataParserException& error) {
            // The parser knows only the text, so the path is added here, as in
            // TableData/Common/Npc.csv: a line has more than ten thousand cells.
            throw DataParserException(path + ": " + error.what());
        }
    }
    // Goes before OnLoaded, so that the features find the derived lists ready.
    UpdateData();
    OnLoaded();
    _resourceLoadedDone = true;
}

bool LoadedDone() { return _resourceLoadedDone; }

} // namespace CSVDataManager
