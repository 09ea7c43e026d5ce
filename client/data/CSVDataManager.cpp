#include "client/data/CSVDataManager.h"

#include "client/app/language/SupportLanguageInfo.h"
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

// clang-format off: a list of names
#define DEFINE_TABLE(name) decltype(name) name;
DESCRIBE_EACH(DEFINE_TABLE, DEFAULT_LANGUAGE, LANGUAGE, MONETARY_MONEY, MONETARY_POINT, DUMMY_POINT,
              ITEM_GLOBAL_FUNCTIONAL, ITEM_GLOBAL_BUFF, ITEM_GLOBAL_MATERIAL, COSTUME, ITEM_SHOPPINGMALL_COUPON,
              ITEM_SHOPPINGMALL_FUNCTIONAL, ITEM_SHOPPINGMALL_TICKET, ITEM_EVENTBOX, ITEM_FAM_EVENTBOX,
              ITEM_COSTUME_DECO, ITEM_SHOWPUZZLE_FUNCTIONAL, ITEM_USERPROFILE_FRAME, ITEM_COSTUME_DECOPIECE,
              COUPLE_COSTUME, ITEM_COLLECTION_MATERIAL, MUSIC, NORMAL_NOTE, FINISH_NOTE, DANCE_MOTION, SHOWDANCER,
              SHOWDANCER_CHAT, SUPPORTER, SLANG, EMOTICON, MOTION, ONESIDE_NORMAL_NOTE, ONESIDE_FINISH_NOTE,
              ITEM_EVENTBOX_REWARD, ITEM_FAM_EVENTBOX_REWARD, SHOPPINGMALLGRADE_SAVE, SHOPPINGMALLGRADE_SCHEDULE,
              SHOPPINGMALLGRADE_CONDITION, SHOPPINGMALLGRADE_BENEFIT, GUIDE, MAXBEAT_MUSIC, POPSTAR_MUSIC,
              COSTUMESTORE_BADGE, COSTUMESTORE_SALE, COUPLE_GRADE, CONDITION, STORE_RUBY, STORE_GOLD, STORE_ITEM,
              STORE_GIFT, STORE_PACKAGE_EVENT, STORE_PACKAGE_EVENT_REWARD, STORE_PACKAGE_RELAY,
              STORE_PACKAGE_RELAY_DATA, STORE_PACKAGE_RELAY_REWARD, STORE_PACKAGE_DAILY, STORE_PACKAGE_DAILY_REWARD,
              STORE_STARCOIN, EVENT_TAB, EVENT, EFVENT_ATTENDANCE, EVENT_MISSION, EVENT_DAILY_MISSION, EVENT_EXCHANGE,
              EVENT_EXCHANGE_ITEM, EVENT_EXCHANGE_MISSION, EVENT_DENGACHA, EVENT_PACKAGE, EVENT_PACKAGE_MISSION,
              EVENT_RANKING, EVENT_RANKING_REWARD, EVENT_ROULETTE)
DESCRIBE_EACH(DEFINE_TABLE, EVENT_ROULETTE_REWARD, EVENT_ROCKSCISSORPAPER, EVENT_ROCKSCISSORPAPER_REWARD,
              EVENT_FAMMISSION, EVENT_CHALLENGEATTENDANCE_MISSION, EVENT_PREMIUMATTENDANCE,
              EVENT_PREMIUMATTENDANCE_MISSION, LocalNotification, BUFF_EFFECT, COSTUME_GACHA_MASTER,
              COSTUME_GACHA_PROB_REWARD, COSTUME_GACHA_COMPLETE_REWARD, COSTUME_GACHA_PREVIEW, FREESTYLE_NOTE,
              CHAT_MESSAGE_COLOR, CHAT_MESSAGE_SYSTEM_TEXT_KEY, SHOWPUZZLE_CHAT, FOLLOWER, LEVEL, PRESENTGACHA_REWARD,
              VIP_MASTER, VIP_REWARD, VIP_LIST, SPONSORCHANCE, SPONSORCHANCE_SPEECHBUBBLE, SPONSORCHANCE_REWARD,
              MACBOARD_TAG, NPC, TRAINING_MASTER, TRAINING_MATERIAL, TRAINING_LOCK, MATERIALCOMBINE,
              COUPLESTORE_BADGEMASTER, COUPLESTORE_SALE, COUPLE_REGISTRATION, COUPLE_POSEMOTION, COUPLE_WALLPAPER,
              COUPLE_RING, COLLECTION_MASTER, COLLECTION_MATERIAL, COLLECTION_SKILL, STORE_PERIOD_ITEM,
              ITEM_GAMEROOM_SKIN, GAMEROOM_SKIN_INTERACTIVE_OBJECT, STARACADEMY_STAGE, STARACADEMY_ROUND,
              STARACADEMY_BUFF, STARACADEMY_DRESSCODE, STARACADEMY_RESETPRICE, STARACADEMY_ROUNDMISSION,
              STARACADEMY_STARMISSION, LORDOFSTAR, LORDOFSTAR_GAMEMISSION, LORDOFSTAR_STARMISSION, STAGE,
              DANCERGRADEMASTER, DANCERGRADEREWARD, DANCERGRADEPROMOTIONSTAGE, TUTORIAL, EVENTACHIEVEMENT_MISSION,
              REVERSENOTE, SEASONPASS, SEASONPASS_REWARD, SEASONPASS_DALIYMISSION, SEASONPASS_SEASONMISSION,
              SEASONPASS_TICKETPRODUCT, CONTENT_PRICE, FAM_LEVEL, FAMSTORE_NORMAL_PRODUCT, FAMSTORE_SEASON_PRODUCT,
              LEGENDCREW)
// clang-format on
std::vector<TableRow<SlangCSVData>> SLANG_BOTH, SLANG_LOGIN, SLANG_CHAT;
std::vector<TableRow<LegendCrewCSVData>> LEGENDCREW_DANCEBATTLE, LEGENDCREW_ONESIDE;

static bool _resourceLoadedDone = false;

template <class T> static T RecordOf(const CSVList<T>&);

// The row of an item: in a list that names it twice the first one.
template <auto& table> static TableRow<IObtainItemTableData> FindItem(int64_t index) {
    if constexpr (requires { table.Find(index); }) return table.Find(index);
    else return table.First([index](const IObtainItemTableData& row) { return row.Index == index; });
}

template <auto& table> static void Load(std::string_view text) {
    using Record = decltype(RecordOf(table));
    table = std::remove_reference_t<decltype(table)>(text);
    if constexpr (std::derived_from<Record, IObtainItemTableData>)
        OnItemTableLoaded(Record().ObtainType, FindItem<table>);
}

template <auto& table> static TableFile Language(std::string_view name) {
    return {name, false, &TypeOf<decltype(RecordOf(table))>, Load<table>};
}
template <auto& table> static TableFile Common(std::string_view name) {
    TableFile file = Language<table>(name);
    file.isCommon = true;
    return file;
}

const std::vector<TableFile>& TableFiles() {
    static const std::vector<TableFile> files = {
        Common<LANGUAGE>("Language.csv"),
        Common<MONETARY_MONEY>("Monetary_Money.csv"),
        Common<MONETARY_POINT>("Monetary_Point.csv"),
        Common<DUMMY_POINT>("Dummy_Point.csv"),
        Common<ITEM_GLOBAL_FUNCTIONAL>("Item_Global_Functional.csv"),
        Common<ITEM_GLOBAL_BUFF>("Item_Global_Buff.csv"),
        Common<ITEM_GLOBAL_MATERIAL>("Item_Global_Material.csv"),
        Language<COSTUME>("Costume.csv"),
        Common<ITEM_SHOPPINGMALL_COUPON>("Item_ShoppingMall_Coupon.csv"),
        Common<ITEM_SHOPPINGMALL_FUNCTIONAL>("Item_ShoppingMall_Functional.csv"),
        Common<ITEM_SHOPPINGMALL_TICKET>("Item_ShoppingMall_Ticket.csv"),
        Language<ITEM_EVENTBOX>("Item_Event_Box.csv"),
        Language<ITEM_FAM_EVENTBOX>("Item_Fam_Event_Box.csv"),
        Language<ITEM_COSTUME_DECO>("Item_Costume_Deco.csv"),
        Common<ITEM_SHOWPUZZLE_FUNCTIONAL>("Item_ShowPuzzle_Functional.csv"),
        Language<ITEM_USERPROFILE_FRAME>("Item_UserProfileFrame.csv"),
        Common<ITEM_COSTUME_DECOPIECE>("Item_Costume_DecoPiece.csv"),
        Language<COUPLE_COSTUME>("Couple_Costume.csv"),
        Language<ITEM_COLLECTION_MATERIAL>("Item_Collection_Material.csv"),
        Language<MUSIC>("Music.csv"),
        Common<NORMAL_NOTE>("NormalNote.csv"),
        Common<FINISH_NOTE>("FinishNote.csv"),
        Language<DANCE_MOTION>("DanceMotion.csv"),
        Common<SHOWDANCER>("ShowDancer.csv"),
        Common<SHOWDANCER_CHAT>("ShowDancerChat.csv"),
        Common<SUPPORTER>("Supporter.csv"),
        Language<SLANG>("Slang.csv"),
        Language<EMOTICON>("Emoticon.csv"),
        Language<MOTION>("Motion.csv"),
        Common<ONESIDE_NORMAL_NOTE>("OneSideNormalNote.csv"),
        Common<ONESIDE_FINISH_NOTE>("OneSideFinishNote.csv"),
        Language<ITEM_EVENTBOX_REWARD>("Item_Event_Box_Reward.csv"),
        Language<ITEM_FAM_EVENTBOX_REWARD>("Item_Fam_Event_Box_Reward.csv"),
        Common<SHOPPINGMALLGRADE_SAVE>("ShoppingMall_Save.csv"),
        Language<SHOPPINGMALLGRADE_SCHEDULE>("ShoppingGrade_Schedule.csv"),
        Language<SHOPPINGMALLGRADE_CONDITION>("ShoppingGrade_Condition.csv"),
        Language<SHOPPINGMALLGRADE_BENEFIT>("ShoppingGrade_Benefit.csv"),
        Common<GUIDE>("Guide.csv"),
        Language<MAXBEAT_MUSIC>("MaxbeatMusic.csv"),
        Language<POPSTAR_MUSIC>("PopstarMusic.csv"),
        Language<COSTUMESTORE_BADGE>("CostumeBadgeMaster.csv"),
        Language<COSTUMESTORE_SALE>("CostumeStoreSale.csv"),
        Common<COUPLE_GRADE>("CoupleGrade.csv"),
        Common<CONDITION>("Condition.csv"),
        Language<STORE_RUBY>("Store_Ruby.csv"),
        Language<STORE_GOLD>("Store_Gold.csv"),
        Language<STORE_ITEM>("Store_Item.csv"),
        Language<STORE_GIFT>("Store_Gift.csv"),
        Language<STORE_PACKAGE_EVENT>("Store_Package_Event.csv"),
        Language<STORE_PACKAGE_EVENT_REWARD>("Store_Package_Event_Reward.csv"),
        Language<STORE_PACKAGE_RELAY>("Store_Package_Relay.csv"),
        Language<STORE_PACKAGE_RELAY_DATA>("Store_Package_Relay_Data.csv"),
        Language<STORE_PACKAGE_RELAY_REWARD>("Store_Package_Relay_Reward.csv"),
        Language<STORE_PACKAGE_DAILY>("Store_Package_Daily.csv"),
        Language<STORE_PACKAGE_DAILY_REWARD>("Store_Package_Daily_Reward.csv"),
        Language<STORE_STARCOIN>("Store_StarCoin.csv"),
        Common<EVENT_TAB>("EventTab.csv"),
        Language<EVENT>("Event.csv"),
        Language<EFVENT_ATTENDANCE>("EventAttendance.csv"),
        Language<EVENT_MISSION>("EventMission.csv"),
        Language<EVENT_DAILY_MISSION>("EventDailyMission.csv"),
        Language<EVENT_EXCHANGE>("EventExchange.csv"),
        Language<EVENT_EXCHANGE_ITEM>("EventExchangeItem.csv"),
        Language<EVENT_EXCHANGE_MISSION>("EventExchangeMission.csv"),
        Language<EVENT_DENGACHA>("EventDenGacha.csv"),
        Language<EVENT_PACKAGE>("EventPackage.csv"),
        Language<EVENT_PACKAGE_MISSION>("EventPackageMission.csv"),
        Language<EVENT_RANKING>("EventRanking.csv"),
        Language<EVENT_RANKING_REWARD>("EventRankingReward.csv"),
        Language<EVENT_ROULETTE>("EventRoulette.csv"),
        Language<EVENT_ROULETTE_REWARD>("EventRouletteReward.csv"),
        Language<EVENT_ROCKSCISSORPAPER>("EventRockScissorPaper.csv"),
        Language<EVENT_ROCKSCISSORPAPER_REWARD>("EVentRockScissorPaperReward.csv"),
        Language<EVENT_FAMMISSION>("EventFamMission.csv"),
        Language<EVENT_CHALLENGEATTENDANCE_MISSION>("EventChallengeAttendanceMission.csv"),
        Language<EVENT_PREMIUMATTENDANCE>("EventPremiumAttendance.csv"),
        Language<EVENT_PREMIUMATTENDANCE_MISSION>("EventPremiumAttendanceMission.csv"),
        Language<LocalNotification>("Local_push.csv"),
        Common<BUFF_EFFECT>("Buff_Effect.csv"),
        Language<COSTUME_GACHA_MASTER>("Costume_Gacha_Master.csv"),
        Language<COSTUME_GACHA_PROB_REWARD>("Costume_Gacha_Prob_Reward.csv"),
        Language<COSTUME_GACHA_COMPLETE_REWARD>("Costume_Gacha_Complete_Reward.csv"),
        Language<COSTUME_GACHA_PREVIEW>("Costume_Gacha_Preview.csv"),
        Common<FREESTYLE_NOTE>("FreeStyleNote.csv"),
        Common<CHAT_MESSAGE_COLOR>("ChatMessageColor.csv"),
        Common<CHAT_MESSAGE_SYSTEM_TEXT_KEY>("ChatMessageSystemTextKey.csv"),
        Common<SHOWPUZZLE_CHAT>("ShowPuzzleChat.csv"),
        Common<FOLLOWER>("Follower.csv"),
        Common<LEVEL>("User_Level.csv"),
        Language<PRESENTGACHA_REWARD>("PresentGacha_Prob_Reward.csv"),
        Language<VIP_MASTER>("VIP_Master.csv"),
        Language<VIP_REWARD>("VIP_Reward.csv"),
        Language<VIP_LIST>("VIP_List.csv"),
        Language<SPONSORCHANCE>("SponsorChance.csv"),
        Common<SPONSORCHANCE_SPEECHBUBBLE>("SponsorChanceSpeechBubble.csv"),
        Language<SPONSORCHANCE_REWARD>("SponsorChanceReward.csv"),
        Common<MACBOARD_TAG>("MacBoard_Tag.csv"),
        Common<NPC>("Npc.csv"),
        Language<TRAINING_MASTER>("Training_Master.csv"),
        Language<TRAINING_MATERIAL>("Training_Material.csv"),
        Language<TRAINING_LOCK>("Training_Lock.csv"),
        Common<MATERIALCOMBINE>("Material_Combine.csv"),
        Language<COUPLESTORE_BADGEMASTER>("Couple_Costume_BadgeMaster.csv"),
        Language<COUPLESTORE_SALE>("Couple_Costume_StoreSale.csv"),
        Common<COUPLE_REGISTRATION>("Couple_Registration.csv"),
        Common<COUPLE_POSEMOTION>("Couple_PoseMotion.csv"),
        Common<COUPLE_WALLPAPER>("Couple_Wallpaper.csv"),
        Common<COUPLE_RING>("Couple_Ring.csv"),
        Language<COLLECTION_MASTER>("Collection_Master.csv"),
        Common<COLLECTION_MATERIAL>("Collection_Material.csv"),
        Common<COLLECTION_SKILL>("Collection_Skill.csv"),
        Language<STORE_PERIOD_ITEM>("Store_PeriodItem.csv"),
        Common<ITEM_GAMEROOM_SKIN>("Item_GameRoomSkin.csv"),
        Common<GAMEROOM_SKIN_INTERACTIVE_OBJECT>("GameRoomSkinInteractiveObject.csv"),
        Language<STARACADEMY_STAGE>("StarAcademy.csv"),
        Language<STARACADEMY_ROUND>("StarAcademy_Round.csv"),
        Common<STARACADEMY_BUFF>("StarAcademy_Buff.csv"),
        Language<STARACADEMY_DRESSCODE>("StarAcademy_DressCode.csv"),
        Common<STARACADEMY_RESETPRICE>("StarAcademy_ResetPrice.csv"),
        Language<STARACADEMY_ROUNDMISSION>("StarAcademy_RoundMission.csv"),
        Language<STARACADEMY_STARMISSION>("StarAcademy_StarMission.csv"),
        Language<LORDOFSTAR>("LordOfStar.csv"),
        Common<LORDOFSTAR_GAMEMISSION>("LordOfStar_GameMIssion.csv"),
        Language<LORDOFSTAR_STARMISSION>("LordOfStar_StarMission.csv"),
        Common<STAGE>("Ingame_AvailableStage.csv"),
        Language<DANCERGRADEMASTER>("DancerGradeMaster.csv"),
        Language<DANCERGRADEREWARD>("DancerGradeReward.csv"),
        Language<DANCERGRADEPROMOTIONSTAGE>("DancerGradePromotionStage.csv"),
        Common<TUTORIAL>("Tutorial.csv"),
        Language<EVENTACHIEVEMENT_MISSION>("EventAchievementMission.csv"),
        Common<REVERSENOTE>("ReverseNote.csv"),
        Language<SEASONPASS>("SeasonPass.csv"),
        Language<SEASONPASS_REWARD>("SeasonPass_Reward.csv"),
        Language<SEASONPASS_DALIYMISSION>("SeasonPass_DailyMission.csv"),
        Language<SEASONPASS_SEASONMISSION>("SeasonPass_SeasonMission.csv"),
        Language<SEASONPASS_TICKETPRODUCT>("SeasonPass_TicketProduct.csv"),
        Common<CONTENT_PRICE>("ContentPrice.csv"),
        Common<FAM_LEVEL>("Fam_Level.csv"),
        Language<FAMSTORE_NORMAL_PRODUCT>("Fam_Normal_Store_Item.csv"),
        Language<FAMSTORE_SEASON_PRODUCT>("Fam_Season_Store_Item.csv"),
        Language<LEGENDCREW>("LegendCrew.csv"),
    };
    return files;
}

std::string TableFile::Path() const {
    std::string folder = isCommon ? "Common" : EnumName(SupportLanguageInfo::TableLanguageType());
    return "TableData/" + folder + "/" + std::string(name);
}

void DefaultLoadCSVData() {
    DEFAULT_LANGUAGE = CSVDictionary<std::string, LanguageCSVData>(Content::ReadBytes("TableData/Common/Language.csv"));
}

static void UpdateData() {
    auto slang = [](SlangType type) {
        return SLANG.Where([=](const SlangCSVData& row) { return row.Slangtype == type; });
    };
    SLANG_BOTH = slang(SlangType::Both);
    SLANG_LOGIN = slang(SlangType::Login);
    SLANG_CHAT = slang(SlangType::Chat);
    auto crews = [](GameCategory game) {
        return LEGENDCREW.Where([=](const LegendCrewCSVData& row) { return row.GameCategory == game; });
    };
    LEGENDCREW_DANCEBATTLE = crews(GameCategory::DanceBattle_LegendCrew);
    LEGENDCREW_ONESIDE = crews(GameCategory::OneSide_LegendCrew);

    EMOTICON.UpdateData();
    MOTION.UpdateData();
    COSTUMESTORE_BADGE.UpdateData();
    COUPLE_COSTUME.UpdateData();
    COUPLESTORE_BADGEMASTER.UpdateData();
}

static std::string ReadTable(const std::shared_ptr<ContentPackage>& package, const std::string& path) {
    try {
        return package && package->Contains(path) ? package->Read(path) : "";
    } catch (const std::exception&) {
        AssetBundleManager::Instance().DeleteCachingData("TableData"); // the next login fetches it anew
        throw;
    }
}

void LoadCSVData() {
    _resourceLoadedDone = false;
    OnBeforeLoad();
    std::shared_ptr<ContentPackage> package = AssetBundleManager::Instance().Load("TableData");
    for (const TableFile& file : TableFiles()) {
        std::string path = file.Path();
        try {
            file.load(ReadTable(package, path));
        } catch (const DataParserException& error) {
            throw DataParserException(path + ": " + error.what());
        }
    }
    UpdateData();
    OnLoaded();
    _resourceLoadedDone = true;
}

bool LoadedDone() { return _resourceLoadedDone; }

} // namespace CSVDataManager
