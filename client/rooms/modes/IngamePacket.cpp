/*
 * Sends the requests of a dance game and of the show puzzle, and takes in what the server tells
 * about them. Bars of every mode travel as JSON text inside one common message; the category of a
 * notice picks the type to read, and the bar reaches the running game only if that game is of the
 * matching class. Data for late observers and for the puzzle goes to the stores of NetDataManager,
 * while items, level and money go to the player's data. A puzzle start yields a key, which the
 * later item and result requests carry.
 */
#include "client/rooms/modes/IngamePacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/tables/ChatTables.h"
#include "client/data/tables/ItemTables.h"
#include "client/items/ObtainTableUtility.h"
#include "client/items/condition/PlayerConditionUtility.h"
#include "client/minigames/showpuzzle/ShowPuzzleNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/InGameScene.h"
#include "client/rooms/GameRoomChat.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/RidUvevPlayUtility.h"
#include "client/rooms/modes/couple/RidUvevA_CoupleDance.h"
#include "client/rooms/modes/freestyle/FreeStyleGauge.h"
#include "client/rooms/modes/legendcrew/RidUvevA_LegendCrewDanceBattle.h"
#include "client/rooms/modes/result/RidUvevResultUtility.h"
#include "client/rooms/modes/touch/MaxBeat_DanceBattle.h"
#include "client/rooms/modes/touch/PopStar_DanceBattle.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/core/Format.h"
#include "engine/core/Json.h"
#include "protocol/GameCategories.h"

using namespace Messages;

IngamePacket::IngamePacket() : BasePacket(MAJOR::Ingame) {
    // Registers the handlers with the base class; a new one has to be added to this list. Some
    // take a result before the data and decide themselves what a failure means, others take the
    // data alone.
    Receive(&IngamePacket::RecvRidUvevIngameStart, &IngamePacket::RecvNTFRidUvevIngameStart,
            &IngamePacket::RecvRidUvevIngamePerMadi, &IngamePacket::RecvNTFRidUvevIngamePerMadi,
            &IngamePacket::RecvRidUvevIngameEnd, &IngamePacket::RecvNTFIngameResults,
            &IngamePacket::RecvIngameParticipateInPlay, &IngamePacket::RecvNTFCoupleDanceIngameSyncPerfect,
            &IngamePacket::RecvNTFCoupleDanceLovetimeStart, &IngamePacket::RecvNTFCoupleDanceLovetimeEnd,
            &IngamePacket::RecvShowPuzzleEnter, &IngamePacket::RecvShowPuzzleStart, &IngamePacket::RecvShowPuzzleResult,
            &IngamePacket::RecvShowPuzzleUseItem);
}

// The game that runs, when it is of that kind.
template <class Game = GameSystemBase> static Ref<Game> Running() {
    // Null outside an InGameScene, and also when the game there is of another class, so callers
    // must test it. Without a template argument it accepts any game.
    Ref<InGameScene> scene = SceneBase::Current().As<InGameScene>();
    return scene ? scene->GameSystemBase().As<Game>() : nullptr;
}

PendingRequest IngamePacket::RequestRidUvevIngameStart() {
    return RequestPacket(RidUvevIngameStartReq(), {.useLoading = false});
}
PendingRequest IngamePacket::RequestIngameParticipateInPlay() {
    return RequestPacket(RidUvevIngameParticipateInPlayReq(), {.useLoading = false});
}
PendingRequest IngamePacket::RequestRidUvevIngameEnd(int roomID) {
    return RequestPacket(RidUvevIngameEndReq{.RoomId = roomID});
}

// The body of this template is visible only in this file, so other files can't send a new kind of
// bar through it. Each kind needs a plain method like those below.
template <class Madi> PendingRequest IngamePacket::RequestPerMadi(const Madi& madi) {
    return RequestPacket(RidUvevIngamePerMadiReq{.ExtData = Json::Write(madi)}, {.useLoading = false});
}
PendingRequest IngamePacket::RequestRidUvevIngamePerMadi(const RidUvevBasicMadiRequest& madi) {
    return RequestPerMadi(madi);
}
PendingRequest IngamePacket::RequestCoupleDanceIngamePerMadi(const RidUvevCoupleDanceMadiRequest& madi) {
    return RequestPerMadi(madi);
}
PendingRequest IngamePacket::RequestRidUvevFreeStyleIngamePerMadi(const RidUvevFreeStyleMadiRequest& madi) {
    return RequestPerMadi(madi);
}
PendingRequest IngamePacket::RequestLegendCrewIngamePerMadi(const RidUvevLegendCrewMadiRequest& madi) {
    return RequestPerMadi(madi);
}
PendingRequest IngamePacket::RequestMaxBeatIngamePerMadi(const RidUvevMaxBeatMadiRequest& madi) {
    return RequestPerMadi(madi);
}
PendingRequest IngamePacket::RequestPopstarIngamePerMadi(const RidUvevPopstarMadiRequest& madi) {
    return RequestPerMadi(madi);
}

PendingRequest IngamePacket::ReqShowPuzzleEnter() { return RequestPacket(ShowPuzzleEnterReq()); }
// Start, result and item use go through RequestChange, entry through RequestPacket. The answers to
// these three alter what the player has: items, condition, level or money.
PendingRequest IngamePacket::ReqShowPuzzleStart(bool useTicket) {
    return RequestChange(ShowPuzzleStartReq{.UseTicket = useTicket});
}
PendingRequest IngamePacket::ReqShowPuzzleResult(int showPuzzleKey, int totalScore, int totalTouchCount) {
    return RequestChange(ShowPuzzleResultReq{
        .ShowPuzzleKey = showPuzzleKey, .TotalScore = totalScore, .TotalTouchCount = totalTouchCount});
}
PendingRequest IngamePacket::ReqShowPuzzleUseItem(int showPuzzleKey, int totalTouchCount, const ItemInfo& useItem) {
    return RequestChange(
        ShowPuzzleUseItemReq{.ShowPuzzleKey = showPuzzleKey, .TotalTouchCount = totalTouchCount, .UseItem = useItem});
}

// ---- Bars

static void RecvMadi(GameSystemBase& game, const auto& told) {
    // The general case, for modes whose bar needs nothing beyond what Take reads. Overload
    // resolution prefers the exact versions below. Were one of them removed, its mode would still
    // compile through this one if Take accepts the type, but would lose its extra fields.
    JudgedMadi madi;
    madi.Take(told);
    game.RecvJudgementPacketData(madi);
}
static void RecvMadi(GameSystemBase& game, const RidUvevFreeStyleMadiResponse& told) {
    JudgedMadi madi;
    madi.Take(told);
    // Set after Take, so that Take can't overwrite it. The general version never sets this flag.
    madi.HasFinishNote = FreeStyleLevels::IsFinish(static_cast<NoteLevel>(told.NoteLevel));
    game.RecvJudgementPacketData(madi);
}
static void RecvMadi(RidUvevA_CoupleDance& game, const RidUvevCoupleDanceMadiResponse& told) {
    // The wider type carries the love time state along with the judgement, so the game gets both
    // in one call.
    CoupleDanceMadi madi;
    madi.Take(told);
    madi.IsActivatedLoveTime = told.IsActivatedLoveTime;
    madi.LoveTimeGauge = told.LoveTimeGauge;
    game.RecvJudgementPacketData(madi);
}
static void RecvMadi(RidUvevA_LegendCrewDanceBattle& game, const RidUvevLegendCrewMadiResponse& told) {
    LegendCrewMadi madi;
    madi.Take(told);
    madi.AddScore = told.PlayerScore;
    madi.FeverState = told.PlayerFeverState;
    madi.FeverNextJudgement = static_cast<Judgement>(told.FeverNextJudgement);
    // Legend crew games take their bars through a method of their own, not through
    // RecvJudgementPacketData.
    game.RecvLegendCrewJudgementPacketData(madi);
}

// To the game that runs, when it is of the kind that understands it.
template <class Game, class Madi> static void HandOn(const std::string& madi) {
    // The text is parsed only once a fitting game is found. A bar that arrives after the player
    // has left the stage is dropped unread.
    if (Ref<Game> game = Running<Game>()) RecvMadi(*game, Json::Read<Madi>(madi));
}

void IngamePacket::RecvNTFRidUvevIngamePerMadi(const RidUvevIngamePerMadiNtf& data) {
    const std::string& madi = data.ExtData;
    // The category chooses both the class asked for and the type read, and the two must fit each
    // other. If a CoupleBattle bar arrives while a Popstar game runs, HandOn asks for
    // RidUvevA_CoupleDance, gets null and drops it. There is no default label, so a category
    // without a case is ignored.
    switch (data.Category) {
    case GameCategory::None: return;
    case GameCategory::DanceBattle:
    case GameCategory::OneSide:
    case GameCategory::Extreme:
    case GameCategory::WeddingParty:
    case GameCategory::LoveParty: return HandOn<GameSystemBase, RidUvevBasicMadiResponse>(madi);
    case GameCategory::FreeStyle: return HandOn<GameSystemBase, RidUvevFreeStyleMadiResponse>(madi);
    case GameCategory::CoupleBattle: return HandOn<RidUvevA_CoupleDance, RidUvevCoupleDanceMadiResponse>(madi);
    case GameCategory::MaxBeat: return HandOn<MaxBeat_DanceBattle, RidUvevMaxBeatMadiResponse>(madi);
    case GameCategory::Popstar: return HandOn<PopStar_DanceBattle, RidUvevPopstarMadiResponse>(madi);
    case GameCategory::DanceBattle_LegendCrew:
    case GameCategory::OneSide_LegendCrew:
        return HandOn<RidUvevA_LegendCrewDanceBattle, RidUvevLegendCrewMadiResponse>(madi);
    }
}

// A bar that met the results on its way counts no more. That needs no words.
void IngamePacket::RecvRidUvevIngamePerMadi(int result, const RidUvevIngamePerMadiRes&) {
    const Ref<GameSystemBase> game = Running();
    // If no game runs at all, the failure is still reported.
    if (!Succeeded(result) && !(game && game->HasResults()))
        NetworkUtility::RecvPacketResultError(INGAME_MINOR::RidUvevIngamePerMadi, result);
}

void IngamePacket::RecvRidUvevIngameEnd(int, const RidUvevIngameEndRes&) {
    GameRoomChat::SayForNow(ChatSystemType::game_end);
}

// Who gets no results isn't left on the stage.
void IngamePacket::RecvNTFIngameResults(int result, const IngameResultsNtf& data) {
    if (!Succeeded(result)) NetworkUtility::RecvPacketResultError(INGAME_MINOR::NTFIngameResults, result);
    // ReceiveResults is not called for a failed answer. It can also turn down a successful one by
    // returning false; then the player leaves without the error of the line above.
    if (!Succeeded(result) || !RidUvevResultUtility::ReceiveResults(data, Running()))
        RidUvevPlayUtility::LeaveWithoutResults();
}

// Refused, it leads back to the room.
void IngamePacket::RecvIngameParticipateInPlay(int result, const RidUvevIngameParticipateInPlayRes& data) {
    // A refusal leaves the observer data in the room as it was.
    if (!Succeeded(result)) return;
    GameRoomNetData& room = NetDataManager::GameRoomNetData();
    // Rounds to whole milliseconds before narrowing to float: 12.34567 becomes 12345.67, then
    // 12346, then 12.346.
    auto playTime = static_cast<float>(std::round(data.ElapsedTimeSec * 1000) / 1000);
    room.ObserverEntranceInGamePlayTime = playTime;
    room.ObserverEntranceInGameScoreData = data.CurrentScores;
    // Both are cleared first, so that nothing from an earlier entry in another mode stays behind.
    // At most the one that fits the present mode is filled below.
    room.ObserverEntranceInGameLegendCrewData = {};
    room.ObserverEntranceInGameCoupleDanceData = {};
    const std::string& more = data.ModeData.ExtData;
    // Text that can't be read gives a default object instead of a failure, so the observer still
    // gets in, without the details of the mode.
    if (TraitsOf(data.ModeData.Mode).IsLegendCrew)
        room.ObserverEntranceInGameLegendCrewData =
            Json::TryRead<LegendCrewParticipateExtData>(more).value_or(LegendCrewParticipateExtData());
    if (data.ModeData.Mode == GameCategory::CoupleBattle)
        room.ObserverEntranceInGameCoupleDanceData =
            Json::TryRead<CoupleModeParticipateExtData>(more).value_or(CoupleModeParticipateExtData());
}

void IngamePacket::RecvNTFCoupleDanceIngameSyncPerfect(const CoupleDanceIngameSyncPerfectNtf& data) {
    // This asks for CoupleGameSystem, while the love time notices below need RidUvevA_CoupleDance.
    if (auto game = Running<CoupleGameSystem>())
        game->RecvSyncPerfect(data.SlotIndex, data.SyncPerfectInfo.SyncPerfectCount);
}
void IngamePacket::RecvNTFCoupleDanceLovetimeStart(const CoupleDanceLovetimeStartNtf& data) {
    // Start and end share one method of the game and differ only in the flag.
    if (auto game = Running<RidUvevA_CoupleDance>()) game->RecvLoveLoveState(data.SlotIndex, /*isLoveLoveTime=*/true);
}
void IngamePacket::RecvNTFCoupleDanceLovetimeEnd(const CoupleDanceLovetimeEndNtf& data) {
    if (auto game = Running<RidUvevA_CoupleDance>()) game->RecvLoveLoveState(data.SlotIndex, /*isLoveLoveTime=*/false);
}

void IngamePacket::RecvShowPuzzleEnter(const ShowPuzzleEnterRes& data) {
    ShowPuzzleNetData& puzzle = NetDataManager::ShowPuzzleNetData();
    // The answer is const, so it is copied whole before the ranks are moved out of the copy.
    // Afterwards read them from ShowPuzzleRankInfoList; those inside ShowPuzzleEnterInfo can no
    // longer be relied on.
    puzzle.ShowPuzzleEnterInfo = data;
    puzzle.ShowPuzzleRankInfoList = std::move(puzzle.ShowPuzzleEnterInfo.ShowPuzzleRanks);
}

// Each refusal has a text with its number.
static void ShowRefusalOf(PacketHeader header, int result, int last, const char* key) {
    // Results from 1 to last have their own text, with the number in two digits: 3 with the key
    // showpuzzle_list_start_error gives showpuzzle_list_start_error_03. Anything else goes to the
    // general error, so a new refusal needs both its text and a place within last.
    if (result > 0 && result <= last) return NetworkUtility::ShowRefusal(Format("{0}_{1:00}", key, result));
    NetworkUtility::RecvPacketResultError(header, result);
}

void IngamePacket::RecvShowPuzzleStart(ShowPuzzleStartResult result, const ShowPuzzleStartRes& data) {
    if (result != ShowPuzzleStartResult::Success)
        return ShowRefusalOf(INGAME_MINOR::ShowPuzzleStart, ResultNumber(result),
                             ResultNumber(ShowPuzzleStartResult::LastRefusal), "showpuzzle_list_start_error");
    ShowPuzzleNetData& puzzle = NetDataManager::ShowPuzzleNetData();
    puzzle.ShowPuzzleKey = data.ShowPuzzleKey;
    // ItemInfo is used only if a ticket was spent. The condition is set after every successful
    // start, with or without a ticket.
    if (data.UseTicket) NetDataManager::PlayerData().UpdateItemInventoryInfo(data.ItemInfo);
    PlayerConditionUtility::SetCondition(data.Ap, data.ApRemainSec);
}

void IngamePacket::RecvShowPuzzleResult(ShowPuzzleResultResult result, const ShowPuzzleResultRes& data) {
    using enum ShowPuzzleResultResult;
    // These three must be sorted out before the next check, which would show the general error for
    // them too.
    if (result == OtherGame || result == ImpossibleScore || result == NotRunning)
        return; // the board says so, and leads out
    if (result != Success) return NetworkUtility::RecvPacketResultError(INGAME_MINOR::ShowPuzzleResult, result);
    NetDataManager::ShowPuzzleNetData().ShowPuzzleResult = data;
    PlayerInfo& player = NetDataManager::PlayerData();
    // Level and experience are handed on as the answer gives them; nothing is added up here.
    player.SetLevel(data.Level, data.LevelExp, /*checkLevelUp=*/true);
    player.UpdateMonetaryInfo(data.RewardMonetaryInfo);
    RidUvevResultUtility::SetDancerGrade(data.UserGradeInfo);
}

void IngamePacket::RecvShowPuzzleUseItem(ShowPuzzleUseItemResult result, const ShowPuzzleUseItemRes& data) {
    if (result != ShowPuzzleUseItemResult::Success)
        return ShowRefusalOf(INGAME_MINOR::ShowPuzzleUseItem, ResultNumber(result),
                             ResultNumber(ShowPuzzleUseItemResult::LastRefusal), "showpuzzle_ingame_item_error");
    // The inventory is updated before the item is looked up, so the new stock counts even if the
    // lookup finds nothing.
    NetDataManager::PlayerData().UpdateItemInventoryInfo(data.ItemInfo);
    auto item = ObtainTableUtility::GetObtainItemTableData(ObtainType::Item_ShowPuzzle_Functional, data.ItemInfo.ItemId)
                    .As<ItemShowPuzzleFunctionalCSVData>();
    // Null if no entry of this kind is found for the item. Then only the message is left out.
    if (!item) return;
    // The two types have fixed texts, not built from the table entry. Another type would pass
    // without a message.
    if (item->ItemShowPuzzleFuncType == ItemShowPuzzleFuncType::ShowPuzzle_Touch_Up)
        SnackMessageUtility::SetSnackMessage(
            LanguageUtility::GetDescription("msg_snack_item_use_success_ShowPuzzle_Touch_Up_5"));
    if (item->ItemShowPuzzleFuncType == ItemShowPuzzleFuncType::ShowPuzzle_Block_Up)
        SnackMessageUtility::SetSnackMessage(
            LanguageUtility::GetDescription("msg_snack_item_use_success_ShowPuzzle_Block_Up_1"));
}
