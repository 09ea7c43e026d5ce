/*
 * Carries a single-player dance between the client and its server: the start, the bars and the
 * result. Bars go out as JSON inside a message for their kind of stage; the answers are read back
 * into a record, turned into what the game understands and handed to the game that runs. Results
 * go into the net data stores and the player's data instead, where the screens find them. A bar
 * that fits neither the running game nor its category is dropped without a message.
 */
#include "client/stages/story/session/PveIngamePacket.h"

#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/InGameScene.h"
#include "client/rooms/modes/result/RidUvevResultUtility.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/promotion/game/DancerPromotionA_DanceBattle.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"
#include "client/stages/broadcast/show/TutorialSenario_ShowDancer.h"
#include "client/stages/broadcast/show/game/ShowDancerA_DanceBattle.h"
#include "client/stages/broadcast/show/game/ShowDancerMadi.h"
#include "client/stages/broadcast/show/game/ShowDancer_MaxBeat.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/stages/story/games/CampaignGames.h"
#include "client/stages/story/games/CampaignMadi.h"
#include "client/stages/story/session/PVENetData.h"
#include "client/tutorial/TutorialUtility.h"
#include "engine/core/Json.h"
#include "protocol/LordOfStarDataExtensions.h"

using namespace Messages;

PveIngamePacket::PveIngamePacket() : BasePacket(MAJOR::PveIngame) {
    // Handlers come in two shapes: those that take the data alone, and those that first take a
    // result code and check it themselves.
    Receive(&PveIngamePacket::RecvStart, &PveIngamePacket::RecvShowDancerPerMadi,
            &PveIngamePacket::RecvShowDancerResult, &PveIngamePacket::RecvLordOfStarPerMadi,
            &PveIngamePacket::RecvNTFLordOfStarNpcOnlyPerMadi, &PveIngamePacket::RecvLordOfStarResult,
            &PveIngamePacket::RecvStarAcademyPerMadi, &PveIngamePacket::RecvNTFStarAcademyMissionChanged,
            &PveIngamePacket::RecvNTFStarAcademyRandomBuffChanged, &PveIngamePacket::RecvStarAcademyResult,
            &PveIngamePacket::RecvNTFStarAcademyNpcOnlyPerMadi, &PveIngamePacket::RecvDancerPromotionPerMadi,
            &PveIngamePacket::RecvDancerPromotionResult);
}

PendingRequest PveIngamePacket::RequestStart(int64_t userSeq, LanguageType languageType, PveType pveType) {
    // Of the requests here, this one alone asks to close on a timeout.
    return RequestPacket(PveIngameStartReq{.UserSeq = userSeq, .Language = languageType, .PveType = pveType},
                         {.closesOnTimeout = true});
}

void PveIngamePacket::RecvStart(const PveIngameStartRes& data) {
    // This also marks the connection as used, so the next PveConnectProcess drops it and connects
    // again.
    NetDataManager::PVENetData().SetEncryptKey(data.EncryptKey);
}

// ---- Bars

// The game that runs, when it is of that kind: records of arrows and of notes that are touched differ.
template <class Game> static Ref<Game> Running() {
    Ref<InGameScene> scene = SceneBase::Current().As<InGameScene>();
    // Null outside the game scene or when another kind of game runs. An answer that arrives after
    // the scene has changed thus finds no receiver, and the callers skip it.
    return scene ? scene->GameSystemBase().As<Game>() : nullptr;
}

static bool IsArrows(GameCategory category) {
    using enum GameCategory;
    // An arrow category that is missing from this list has its bars dropped in ReadMadi, without
    // an error.
    return std::ranges::count(std::array{DanceBattle, OneSide, Extreme}, category) > 0;
}

// What the servers tell of a bar, where it is of that kind and can be read.
template <class Madi, class Message> static std::optional<Madi> ReadMadi(const Message& data) {
    // Decided while compiling: a record type with a JudgementMadi field counts as one for touched
    // notes. A new record type must keep to this, or its category is compared with the wrong
    // group.
    const bool isTouched = requires(const Madi& madi) { madi.JudgementMadi; };
    const bool isIts = isTouched ? data.Category == GameCategory::MaxBeat : IsArrows(data.Category);
    // The category is checked before the JSON is read, so text of the other kind is not parsed
    // into this record. Text that cannot be read gives an empty optional as well.
    return isIts ? Json::TryRead<Madi>(data.ExtData) : std::nullopt;
}

// The caller names the request type and the record type is deduced, which lets arrow and touch
// records of one stage kind share a message. Nothing but ExtData is filled in.
template <class Request, class Madi> static Request ReportOf(const Madi& madi) {
    Request request;
    request.ExtData = Json::Write(madi);
    return request;
}

// Goes out while the dance runs, so it must not bring up the loading display; the same holds for
// the other bar requests below.
PendingRequest PveIngamePacket::RequestShowDancerPerMadi(const ShowDancerBasicMadiRequest& madi) {
    return RequestPacket(ReportOf<PveIngameShowDancerPerMadiReq>(madi), {.useLoading = false});
}
PendingRequest PveIngamePacket::RequestShowDancerMaxBeatPerMadi(const ShowDancerMaxBeatMadiRequest& madi) {
    return RequestPacket(ReportOf<PveIngameShowDancerPerMadiReq>(madi), {.useLoading = false});
}
PendingRequest PveIngamePacket::RequestLordOfStarPerMadi(const LordOfStarBasicMadiRequest& madi) {
    return RequestPacket(ReportOf<PveIngameLordOfStarPerMadiReq>(madi), {.useLoading = false});
}
PendingRequest PveIngamePacket::RequestLordOfStarMaxBeatPerMadi(const LordOfStarMaxBeatMadiRequest& madi) {
    return RequestPacket(ReportOf<PveIngameLordOfStarPerMadiReq>(madi), {.useLoading = false});
}
PendingRequest PveIngamePacket::RequestStarAcademyPerMadi(const StarAcademyBasicMadiRequest& madi) {
    return RequestPacket(ReportOf<PveIngameStarAcademyPerMadiReq>(madi), {.useLoading = false});
}
PendingRequest PveIngamePacket::RequestStarAcademyMaxBeatPerMadi(const StarAcademyMaxBeatMadiRequest& madi) {
    return RequestPacket(ReportOf<PveIngameStarAcademyPerMadiReq>(madi), {.useLoading = false});
}
PendingRequest PveIngamePacket::RequestDancerPromotionPerMadi(const DancerPromotionBasicMadiRequest& madi) {
    return RequestPacket(ReportOf<PveIngameDancerPromotionPerMadiReq>(madi), {.useLoading = false});
}

static ShowDancerMadi ReadShow(const auto& told) {
    // The targets are stored before the bar reaches the game, so they are there when it handles
    // the bar. Outside the reaction time the targets of the last one stay as they are.
    if (told.IsReactionTime) NetDataManager::ShowDancerNetData().ShowDancerReactionTimeBalloonInfo = told.Targets;
    ShowDancerMadi madi;
    madi.Take(told);
    madi.ReactionTimeGauge = told.ReactionTimeGauge;
    // Asked while compiling, as one template serves both the arrow and the touch record. A record
    // type without this field leaves the default.
    if constexpr (requires { told.SuccessNoteCount; }) madi.SuccessNoteCount = told.SuccessNoteCount;
    return madi;
}

void PveIngamePacket::RecvShowDancerPerMadi(const PveIngameShowDancerPerMadiRes& data) {
    // Game and record must fit together. If the arrow game runs and the message says MaxBeat,
    // ReadMadi gives nothing here and Running gives nothing below, so the bar is ignored.
    if (auto game = Running<ShowDancerA_DanceBattle>())
        if (auto madi = ReadMadi<ShowDancerBasicMadiResponse>(data))
            game->RecvShowDancerJudgementPacketData(ReadShow(*madi));
    if (auto game = Running<ShowDancer_MaxBeat>())
        if (auto madi = ReadMadi<ShowDancerMaxBeatMadiResponse>(data))
            game->RecvShowDancerMaxBeatJudgementPacketData(ReadShow(*madi));
}

void PveIngamePacket::RecvDancerPromotionPerMadi(const PveIngameDancerPromotionPerMadiRes& data) {
    auto game = Running<DancerPromotionA_DanceBattle>();
    auto told = ReadMadi<DancerPromotionBasicMadiResponse>(data);
    // Without the game or a readable record there is nothing to judge, and the bar is left out.
    if (!game || !told) return;
    JudgedMadi madi;
    madi.Take(*told);
    game->RecvDancerPromotionJudgementPacketData(madi);
}

// Touch records tell just whether a note was missed, so a hit of whatever quality becomes Perfect.
static Judgement MissOrNot(bool isMiss) { return isMiss ? Judgement::Miss : Judgement::Perfect; }

static void SetTeams(const auto& madi, TeamMadiResult& player, TeamMadiResult& npc) {
    player.Score = madi.PlayerScore;
    npc.Score = madi.NpcScore;
    // Not every record type has fever. For one without it the branch is not compiled, and total
    // points, fever state and fever points keep their defaults.
    if constexpr (requires { madi.PlayerFeverState; }) {
        player.TotalPoint = madi.PlayerTotalPoint;
        player.FeverState = madi.PlayerFeverState;
        player.FeverPoint = madi.PlayerFeverPoint;
        npc.TotalPoint = madi.NpcTotalPoint;
        npc.FeverState = madi.NpcFeverState;
        npc.FeverPoint = madi.NpcFeverPoint;
    }
}

// Brings four record types, arrows and touch for both campaigns, into one CampaignMadi, so the
// games need not know which campaign has sent the bar.
static CampaignMadi ReadTeams(const auto& madi, bool isNpcOnly) {
    CampaignMadi told{.MotionIndex = madi.MotionIndex, .MissionState = madi.MissionState, .IsNpcOnly = isNpcOnly};
    SetTeams(madi, told.Player, told.Npc);
    // The field NoteViewMadi marks an arrow record here, while ReadMadi looks for JudgementMadi to
    // find a touch record. A record type should have exactly one of the two, or these places
    // disagree about its kind.
    if constexpr (requires { madi.NoteViewMadi; }) {
        told.Madi = madi.NoteViewMadi;
        told.SkillIndex = madi.SkillIndex;
        // The server's number is taken over unchecked, so the values of Judgement must match those
        // that the server sends.
        told.Player.Judgement = static_cast<Judgement>(madi.PlayerJudgement);
        told.Player.XPerfect = madi.PlayerXPerfectCount;
        told.Npc.Judgement = static_cast<Judgement>(madi.NpcJudgement);
        told.Npc.XPerfect = madi.NpcXPerfectCount;
    } else {
        told.Madi = madi.JudgementMadi;
        told.HasFinishNote = madi.HasFinishNote;
        // The XPerfect counts and SkillIndex are not set in this branch and keep their defaults.
        told.Player.Judgement = MissOrNot(madi.PlayerIsMissJudge);
        told.Npc.Judgement = MissOrNot(madi.NpcIsMissJudge);
    }
    return told;
}

// Both campaigns tell the same of a bar. So do their notices of a bar that the player has sat out.
template <class Row, class Notes> static void RecvCampaignMadi(const auto& data, bool isNpcOnly) {
    // Row is the arrow record and Notes the touch record; swapped arguments would make ReadMadi
    // refuse both kinds by their category.
    if (auto game = Running<CampaignArrowGame>())
        if (auto madi = ReadMadi<Row>(data)) game->RecvCampaignMadi(ReadTeams(*madi, isNpcOnly));
    if (auto game = Running<CampaignTouchGame>())
        if (auto madi = ReadMadi<Notes>(data)) game->RecvCampaignMaxBeatMadi(ReadTeams(*madi, isNpcOnly));
}

void PveIngamePacket::RecvLordOfStarPerMadi(const PveIngameLordOfStarPerMadiRes& data) {
    RecvCampaignMadi<LordOfStarBasicMadiResponse, LordOfStarMaxBeatMadiResponse>(data, /*isNpcOnly=*/false);
}

// Falling notes have no bars to be sat out.
void PveIngamePacket::RecvNTFLordOfStarNpcOnlyPerMadi(int result, const PveIngameLordOfStarNpcOnlyPerMadiNtf& data) {
    // A notice with MaxBeat ends here, before its JSON is read. Without the check it would go on
    // to CampaignTouchGame as a bar of the NPC alone.
    if (Succeeded(result) && IsArrows(data.Category))
        RecvCampaignMadi<LordOfStarBasicMadiResponse, LordOfStarMaxBeatMadiResponse>(data, /*isNpcOnly=*/true);
}

void PveIngamePacket::RecvStarAcademyPerMadi(const PveIngameStarAcademyPerMadiRes& data) {
    RecvCampaignMadi<StarAcademyBasicMadiResponse, StarAcademyMaxBeatMadiResponse>(data, /*isNpcOnly=*/false);
}

void PveIngamePacket::RecvNTFStarAcademyNpcOnlyPerMadi(int result, const PveIngameStarAcademyNpcOnlyPerMadiNtf& data) {
    if (Succeeded(result))
        RecvCampaignMadi<StarAcademyBasicMadiResponse, StarAcademyMaxBeatMadiResponse>(data, /*isNpcOnly=*/true);
}

// ---- Results

PendingRequest PveIngamePacket::RequestShowDancerResult() {
    // The result requests carry no score or stars; the outcome comes from the server's answer
    // alone.
    return RequestChange(PveIngameShowDancerResultReq(), {.useLoading = false});
}
PendingRequest PveIngamePacket::RequestLordOfStarResult() {
    return RequestChange(PveIngameLordOfStarResultReq(), {.useLoading = false});
}
// The caller can choose the options here; without them the request runs without the loading
// display, like its neighbours.
PendingRequest PveIngamePacket::RequestStarAcademyResult(RequestOptions options) {
    return RequestChange(PveIngameStarAcademyResultReq(), options);
}
PendingRequest PveIngamePacket::RequestDancerPromotionResult() {
    return RequestChange(PveIngameDancerPromotionResultReq(), {.useLoading = false});
}

void PveIngamePacket::RecvShowDancerResult(const PveIngameShowDancerResultRes& data) {
    // The outcome is noted where the tutorial object exists. Completion is requested in either
    // case, whether the stage was cleared or not, so a lost dance does not bring the tutorial
    // back.
    if (TutorialUtility::HasTutorial(TutorialType::ShowDancer)) {
        if (auto tutorial = TutorialUtility::GetTutorial<TutorialSenario_ShowDancer>(TutorialType::ShowDancer))
            tutorial->PlayResultSucc = data.ResultData.IsClear;
        TutorialUtility::RequestTutorialComplete(TutorialType::ShowDancer);
    }
    const ShowDancerResultData& result = data.ResultData;
    PlayerInfo& player = NetDataManager::PlayerData();
    // Stage, money, level and grade are taken from the answer as they are, without asking IsClear:
    // the server has already worked them out.
    player.ShowDancerStageId = result.StageId;
    player.UpdateMonetaryInfo(result.RewardMonetaryInfo);
    player.SetLevel(result.Level, result.LevelExp, /*checkLevelUp=*/true);
    RidUvevResultUtility::SetDancerGrade(result.UserGradeInfo);
    NetDataManager::ShowDancerNetData().ShowDancerResult = data;
    // Closes the connection once the result is stored, as it serves one game. Whatever still needs
    // this server must come before.
    NetDataManager::PVENetData().PveDisConnectProcess();
    StarAcademyUtility::IsClearShowDancer(result.StageId);
}

// A first clear brings the stage's new state; a later one counts where it has more stars.
static void SetProgress(const LordOfStarResultData& result) {
    using namespace LordOfStarDataExtensions;
    // A reference into the player's own data: the changes below take effect there at once.
    LordOfStarData& progress = NetDataManager::PlayerData().LordOfStarData;
    if (result.IsFirstClear) {
        SetStageState(progress, result.LordOfStarId, result.LastLordOfStarStageRewardState);
        // The last stage moves on only with a first clear, so dancing an older stage again leaves
        // it where it is.
        progress.LastId = result.LastLordOfStarId;
    } else if (result.IsClear && GetStageStarCount(progress, result.LordOfStarId) < GetStarCount(result.MissionState)) {
        using enum LordOfStarStageRewardState;
        // Has to be read before SetStageState overwrites the old state. Say two stars are stored,
        // the reward is taken and the new dance earns three: the state becomes the three-star
        // MissionState joined with ReceiveState. Without this the reward would look as if it could
        // be taken again. With two stars or fewer the old state stays.
        const bool isReceived = GetIsStageClearRewardReceived(progress, result.LordOfStarId);
        SetStageState(progress, result.LordOfStarId, result.MissionState | (isReceived ? ReceiveState : None));
    }
}

void PveIngamePacket::RecvLordOfStarResult(int result, const PveIngameLordOfStarResultRes& data) {
    if (!Succeeded(result)) return; // the game tells
    LordOfStarNetData& store = NetDataManager::LordOfStarNetData();
    store.LordOfStarResult = data.ResultData;
    // Says that a result has come, also for a stage that was not cleared; whether it was is in the
    // stored result.
    store.IsGameClearLordOfStar = true;
    SetProgress(data.ResultData);
}

// Does not close the connection, unlike the show and promotion results. The next PveConnectProcess
// drops it, because RecvStart has emptied `_connectedTo`.
void PveIngamePacket::RecvStarAcademyResult(int result, const PveIngameStarAcademyResultRes& data) {
    // After a refusal the store keeps whatever result it had, so a reader must first know that the
    // request succeeded.
    if (!Succeeded(result)) return NetworkUtility::ShowRefusal("staracademy_error_msg_result");
    NetDataManager::StarAcademyNetData().StarAcademyResultData = data.ResultData;
}

void PveIngamePacket::RecvDancerPromotionResult(const PveIngameDancerPromotionResultRes& data) {
    const DancerPromotionResultData& result = data.ResultData;
    DancerGradePromotionNetData& promotion = NetDataManager::DancerGradePromotionNetData();
    PlayerInfo& player = NetDataManager::PlayerData();
    // The stage is recorded under the grade in which it was danced. This must come before
    // SetDancerGrade takes over the grade from the result, or a promotion could book the stage
    // under the new grade.
    if (result.IsClear)
        promotion.SetPromotionStage({.DancerGrade = player.DancerGrade, .StageIndex = result.StageId, .IsClear = true});
    RidUvevResultUtility::SetDancerGrade(result.UserGradeInfo);
    // The whole message is kept, not just ResultData, for whoever shows the result afterwards.
    promotion.CurrentPlayStageResult = data;
    player.UpdateInventoryInfo(result.RefreshInfo);
    NetDataManager::PVENetData().PveDisConnectProcess();
}
