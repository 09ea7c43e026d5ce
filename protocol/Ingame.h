/*
 * Defines the data exchanged around a running game: start and end, the reports for each bar,
 * results, joining in mid-game and the show puzzle. Data that depends on the game mode travels in
 * two layers, an outer message with a string ExtData and an inner record written into that string
 * as JSON. For a bar, a client sends RidUvevIngamePerMadiReq with the request record of its mode,
 * and the players hear of it through RidUvevIngamePerMadiNtf with the matching response record.
 * The field lists in Ingame.cpp have to be kept in step with the structs here. Most members have
 * default values, so a fresh record starts out zero, false or empty.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"
#include "protocol/Room.h"

namespace Messages {

struct RidUvevIngameStartReq : RequestBase {
    RECORD(RidUvevIngameStartReq, RequestBase)
};
struct RidUvevIngameStartRes : ResponseBase {
    RECORD(RidUvevIngameStartRes, ResponseBase)
};
struct RidUvevIngameStartNtf : NtfBase {
    RECORD(RidUvevIngameStartNtf, NtfBase)
};

struct RidUvevIngameEndReq : RequestBase {
    RECORD(RidUvevIngameEndReq, RequestBase)
    int RoomId = 0;
};
struct RidUvevIngameEndRes : ResponseBase {
    RECORD(RidUvevIngameEndRes, ResponseBase)
};

// Category has to be read before ExtData is parsed, since it decides which record the text holds.
struct IngameResultsNtf : NtfBase {
    RECORD(IngameResultsNtf, NtfBase)
    GameCategory Category{};
    std::string ExtData; // see below
};

struct SyncPerfect {
    RECORD(SyncPerfect)
    int MadiIndex = 0;
    int SyncPerfectCount = 0;
};

// One message covers several slots: SlotIndex is a list, and the single SyncPerfectInfo applies to
// all slots in it.
struct CoupleDanceIngameSyncPerfectNtf : NtfBase {
    RECORD(CoupleDanceIngameSyncPerfectNtf, NtfBase)
    std::vector<uint8_t> SlotIndex;
    SyncPerfect SyncPerfectInfo;
};

struct CoupleDanceLovetimeStartNtf : NtfBase {
    RECORD(CoupleDanceLovetimeStartNtf, NtfBase)
    std::vector<uint8_t> SlotIndex;
};

struct CoupleDanceLovetimeEndNtf : NtfBase {
    RECORD(CoupleDanceLovetimeEndNtf, NtfBase)
    std::vector<uint8_t> SlotIndex;
};

struct CurrentScore {
    RECORD(CurrentScore)
    uint8_t SlotIndex = 0;
    int64_t UserSeq = 0;
    int64_t TotalScore = 0;
};

// Carried within RidUvevIngameParticipateInPlayRes as ModeData. Check for an empty ExtData before
// parsing, then pick the record by Mode.
struct ParticipateExtData {
    RECORD(ParticipateExtData)
    GameCategory Mode{};
    std::string ExtData; // a …ParticipateExtData of the mode; may be empty
};

struct RidUvevIngameParticipateInPlayReq : RequestBase {
    RECORD(RidUvevIngameParticipateInPlayReq, RequestBase)
};
struct RidUvevIngameParticipateInPlayRes : ResponseBase {
    RECORD(RidUvevIngameParticipateInPlayRes, ResponseBase)
    double ElapsedTimeSec = 0; // of the song
    std::vector<CurrentScore> CurrentScores;
    ParticipateExtData ModeData;
};

struct ShowPuzzleRankInfo {
    RECORD(ShowPuzzleRankInfo)
    int Rank = 0;
    UserSimple UserInfo;
    int64_t LikeScore = 0;
};

struct ShowPuzzleEnterReq : RequestBase {
    RECORD(ShowPuzzleEnterReq, RequestBase)
};
struct ShowPuzzleEnterRes : ResponseBase {
    RECORD(ShowPuzzleEnterRes, ResponseBase)
    int MaxPlayCount = 0;
    int TodayPlayCount = 0;
    int64_t ShowPuzzleLike = 0;
    std::vector<ShowPuzzleRankInfo> ShowPuzzleRanks;
};

struct ShowPuzzleStartReq : RequestBase {
    RECORD(ShowPuzzleStartReq, RequestBase)
    bool UseTicket = false;
};
// The refusals have numbered texts.
enum class ShowPuzzleStartResult : int { Success, NoFreePlay, NoTicket, LastRefusal = 4 };
// The result codes above are Success 0, NoFreePlay 1, NoTicket 2 and LastRefusal 4, so 3 lies
// inside the range of refusals without a name.
struct ShowPuzzleStartRes : ResponseBase {
    RECORD(ShowPuzzleStartRes, ResponseBase)
    int ShowPuzzleKey = 0; // names this game in the requests that follow
    bool UseTicket = false;
    int Ap = 0;
    int ApRemainSec = 0;
    // The type is qualified because the member has the same name; inside this struct a plain
    // ItemInfo means the member. The ::Judgement and ::TeamColor members further down are written
    // that way for the same reason.
    Messages::ItemInfo ItemInfo;
};

struct UserDancerGrade {
    RECORD(UserDancerGrade)
    int DancerGrade = 0;
    bool hasPromotionChance = false;
};

struct ShowPuzzleResultReq : RequestBase {
    RECORD(ShowPuzzleResultReq, RequestBase)
    int ShowPuzzleKey = 0;
    // An int, while scores such as CurrentScore::TotalScore are int64_t, so a value copied from
    // those has to fit into the smaller type.
    int TotalScore = 0;
    int TotalTouchCount = 0;
};
// The board has numbered texts for the first refusals.
enum class ShowPuzzleResultResult : int { Success, OtherGame, ImpossibleScore, NotRunning = 100 };
struct ShowPuzzleResultRes : ResponseBase {
    RECORD(ShowPuzzleResultRes, ResponseBase)
    int AddDen = 0;
    int AddDenBonus = 0;
    UserDancerGrade UserGradeInfo;
    MonetaryInfo RewardMonetaryInfo;
    int TotalScore = 0;
    int Level = 0;
    int LevelExp = 0;
    int AddExp = 0;
    int AddExpBonus = 0;
};

struct ShowPuzzleUseItemReq : RequestBase {
    RECORD(ShowPuzzleUseItemReq, RequestBase)
    int ShowPuzzleKey = 0;
    int TotalTouchCount = 0;
    ItemInfo UseItem;
};
// Codes run from Success 0 to LastRefusal 4. LastRefusal is numbered automatically, so a name
// inserted before it moves it up by one. NotRunning is 1 here but 100 in ShowPuzzleResultResult,
// so a code has a meaning only together with its request.
enum class ShowPuzzleUseItemResult : int { Success, NotRunning, UnknownItem, NoItem, LastRefusal }; // likewise
struct ShowPuzzleUseItemRes : ResponseBase {
    RECORD(ShowPuzzleUseItemRes, ResponseBase)
    Messages::ItemInfo ItemInfo;
};

// Carries no Category, unlike the notification. The receiver has to know the mode of the running
// game from elsewhere before it can choose the record to parse.
struct RidUvevIngamePerMadiReq : RequestBase {
    RECORD(RidUvevIngamePerMadiReq, RequestBase)
    std::string ExtData; // see below
};
struct RidUvevIngamePerMadiRes : ResponseBase {
    RECORD(RidUvevIngamePerMadiRes, ResponseBase)
};
struct RidUvevIngamePerMadiNtf : NtfBase {
    RECORD(RidUvevIngamePerMadiNtf, NtfBase)
    GameCategory Category{};
    std::string ExtData; // see below
};

// How often each grade was reached.
struct Judgements {
    // All counts start at 0, so a new value is a neutral start for summing with the operators
    // below.
    RECORD(Judgements)
    int XPerfectCount = 0;
    int PerfectCount = 0;
    int GreatCount = 0;
    int CoolCount = 0;
    int BadCount = 0;
    int MissCount = 0;
    int InvalidCount = 0;

    // Takes four of the seven counts. With 1 XPerfect, 3 Perfect, 2 Great, 1 Bad and 2 Miss the
    // result is 3 + 2 + 0 + 1 = 6; XPerfect, Miss and Invalid do not enter it.
    int TotalCount() const { return PerfectCount + GreatCount + CoolCount + BadCount; }
    Judgements& operator+=(const Judgements& other); // but for the invalid ones
    Judgements& operator+=(Judgement judgement);
};

// What a client reports of a bar, as JSON in RidUvevIngamePerMadiReq::ExtData: the record of the mode

struct RidUvevMadiRequestBase {
    RECORD(RidUvevMadiRequestBase)
    int TableIndex = 0;
    bool IsFinish = false;
    int MotionIndex = 0;
};

struct RidUvevBasicMadiRequest : RidUvevMadiRequestBase {
    RECORD(RidUvevBasicMadiRequest, RidUvevMadiRequestBase)
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    // Level, count and judgement are plain bytes, so a received value may match no enumerator.
    // Cast Judgement before passing it to Judgements::operator+=, which ignores values it has no
    // case for.
    uint8_t NoteLevel = 0;
    uint8_t SuccessNoteCount = 0;
    uint8_t Judgement = 0;        // ::Judgement
    uint8_t ReverseNoteLevel = 0; // ::ReverseNoteLevel
    uint8_t ReverseNoteSuccessCount = 0;
};

// Adds no fields, so its content is that of the basic request; the separate type keeps the mode
// apart in code. The FreeStyle request below does the same.
struct RidUvevCoupleDanceMadiRequest : RidUvevBasicMadiRequest {
    RECORD(RidUvevCoupleDanceMadiRequest, RidUvevBasicMadiRequest)
};
struct RidUvevFreeStyleMadiRequest : RidUvevBasicMadiRequest {
    RECORD(RidUvevFreeStyleMadiRequest, RidUvevBasicMadiRequest)
};

struct MaxBeatMadiNoteNode {
    RECORD(MaxBeatMadiNoteNode)
    MaxBeatJudgeMentNoteType NoteType{};
    ::Judgement Judgement{};
    int NoteLength = 0;
};

// Holds a list of notes, each with its own type, judgement and length, where the basic request has
// one Judgement for the whole report. An empty list is a valid value of the type.
struct RidUvevMaxBeatMadiRequest : RidUvevMadiRequestBase {
    RECORD(RidUvevMaxBeatMadiRequest, RidUvevMadiRequestBase)
    int JudgementMadi = 0;
    std::vector<MaxBeatMadiNoteNode> Nodes;
    bool HasFinishNote = false;
    bool IsMissJudge = false;
};

struct RidUvevPopstarMadiNoteNode {
    RECORD(RidUvevPopstarMadiNoteNode)
    PopStarNoteNodeType NodeType{};
    ::Judgement Judgement{};
    int NoteLength = 0;
};

// Has no HasFinishNote, unlike the MaxBeat request, so that field of RidUvevPopstarMadiResponse
// cannot be copied from here.
struct RidUvevPopstarMadiRequest : RidUvevMadiRequestBase {
    RECORD(RidUvevPopstarMadiRequest, RidUvevMadiRequestBase)
    int JudgementMadi = 0;
    std::vector<RidUvevPopstarMadiNoteNode> Nodes;
    bool IsMissJudge = false;
};

// Same three fields as RidUvevMadiRequestBase but no relation to it. Code written for one base
// does not accept the other, and a field added to one does not appear in the other.
struct PveLegendCrewMadiRequestBase {
    RECORD(PveLegendCrewMadiRequestBase)
    int TableIndex = 0;
    bool IsFinish = false;
    int MotionIndex = 0;
};

struct RidUvevLegendCrewMadiRequest : PveLegendCrewMadiRequestBase {
    RECORD(RidUvevLegendCrewMadiRequest, PveLegendCrewMadiRequestBase)
    uint8_t IsNpcJudgementOnly = 0;
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    uint8_t NoteLevel = 0;
    uint8_t Judgement = 0; // ::Judgement
    uint8_t SuccessNoteCount = 0;
};

// What every client hears of a bar, as JSON in RidUvevIngamePerMadiNtf::ExtData. MaxBeat, Popstar, CoupleBattle,
// FreeStyle and the two of the legend crew have records of their own; all other categories use
// RidUvevBasicMadiResponse.

struct RidUvevMadiResponseBase {
    // SlotIndex and UserSeq say whose bar this is, which a receiver needs because the notification
    // around it has no such fields.
    RECORD(RidUvevMadiResponseBase)
    uint8_t SlotIndex = 0;
    int64_t UserSeq = 0;
    int MotionIndex = 0;
};

struct RidUvevBasicMadiResponse : RidUvevMadiResponseBase {
    RECORD(RidUvevBasicMadiResponse, RidUvevMadiResponseBase)
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    uint8_t Judgement = 0; // ::Judgement
    int XPerfectCount = 0;
    int64_t TotalScore = 0;
};

// Extends the basic response, so score and judgement come from there and only the love time state
// is added.
struct RidUvevCoupleDanceMadiResponse : RidUvevBasicMadiResponse {
    RECORD(RidUvevCoupleDanceMadiResponse, RidUvevBasicMadiResponse)
    bool IsActivatedLoveTime = false;
    float LoveTimeGauge = 0;
};

struct RidUvevFreeStyleMadiResponse : RidUvevBasicMadiResponse {
    RECORD(RidUvevFreeStyleMadiResponse, RidUvevBasicMadiResponse)
    uint8_t NoteLevel = 0;
};

struct RidUvevMaxBeatMadiResponse : RidUvevMadiResponseBase {
    RECORD(RidUvevMaxBeatMadiResponse, RidUvevMadiResponseBase)
    int JudgementMadi = 0;
    bool HasFinishNote = false;
    bool IsMissJudge = false;
    int64_t TotalScore = 0;
};

struct RidUvevPopstarMadiResponse : RidUvevMadiResponseBase {
    RECORD(RidUvevPopstarMadiResponse, RidUvevMadiResponseBase)
    int JudgementMadi = 0;
    bool HasFinishNote = false;
    bool IsMissJudge = false;
    int64_t TotalScore = 0;
};

// Stands apart from RidUvevMadiResponseBase although it repeats its fields. PlayerScore here and
// TotalScore in the derived record are separate values, and both have to be filled in.
struct PveLegendCrewMadiResponseBase {
    RECORD(PveLegendCrewMadiResponseBase)
    uint8_t SlotIndex = 0;
    int64_t UserSeq = 0;
    int MotionIndex = 0;
    int64_t PlayerScore = 0;
    LegendCrewFeverState PlayerFeverState{};
    int RemainFeverMadiCount = 0;
    uint8_t FeverNextJudgement = 0; // Judgement
};

struct RidUvevLegendCrewMadiResponse : PveLegendCrewMadiResponseBase {
    RECORD(RidUvevLegendCrewMadiResponse, PveLegendCrewMadiResponseBase)
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    uint8_t Judgement = 0; // ::Judgement
    int XPerfectCount = 0;
    int64_t TotalScore = 0;
};

// The results, as JSON in IngameResultsNtf::ExtData. LoveParty and WeddingParty have one of their own; all other
// categories use RidUvevIngameResultsNtf.

struct GameResultPerPlayer {
    RECORD(GameResultPerPlayer)
    int Rank = 0;
    int64_t UserSeq = 0;
    std::string NickName;
    int64_t TotalScore = 0;
    ::TeamColor TeamColor{};
    Judgements JudgementResults;
    // This string sits inside text that is itself JSON in IngameResultsNtf::ExtData, so the data
    // is encoded twice. A writer has to finish this inner record before encoding the results, and
    // a reader parses the results first and this string afterwards.
    std::string ExtData; // MaxbeatGameResultPerPlayer or PopstarGameResultPerPlayer in those modes
};

struct GameResultRewardInfo {
    RECORD(GameResultRewardInfo)
    int64_t UserSeq = 0;
    UserDancerGrade UserGradeInfo;
    // Default and bonus amounts are kept apart and nothing here adds them up; 100 and 20 arrive as
    // two numbers, not as 120.
    int DefaultDen = 0;
    int BonusDen = 0;
    int DefaultExp = 0;
    int BonusExp = 0;
    std::string ExtData; // a …RewardExtData of the mode; may be empty
    std::vector<UserBuff> UserBuffs;
};

// Despite its name it has no NtfBase and no row in the message table, as it is sent inside another
// message. PlayResults covers many players, but RewardInfo holds the rewards of one, named by its
// UserSeq, so rewards for several players take several of these records.
struct RidUvevIngameResultsNtf {
    RECORD(RidUvevIngameResultsNtf)
    RoomSimpleOptions SimpleOptions;
    std::vector<GameResultPerPlayer> PlayResults;
    GameResultRewardInfo RewardInfo;
};

struct MaxbeatGameResultPerPlayer {
    RECORD(MaxbeatGameResultPerPlayer)
    bool IsMaxPerfect = false;
    bool IsMaxCombo = false;
};

// Has the same fields as the MaxBeat record, so parsing with the wrong type may go unnoticed; go
// by the mode.
struct PopstarGameResultPerPlayer {
    RECORD(PopstarGameResultPerPlayer)
    bool IsMaxPerfect = false;
    bool IsMaxCombo = false;
};

struct CoupleResultRewardExtData {
    RECORD(CoupleResultRewardExtData)
    int DefaultCp = 0;
    int BonusCp = 0;
};

struct StarCoinResultRewardExtData {
    RECORD(StarCoinResultRewardExtData)
    int DefaultStarCoin = 0;
    int BonusStarCoin = 0;
};

struct LegendCrewResultRewardExtData {
    RECORD(LegendCrewResultRewardExtData)
    std::vector<GiftItemInfo> RewardInfos;
};

struct RoomUserAvatar {
    RECORD(RoomUserAvatar)
    UserSimple UserInfo;
    Messages::AvatarInfo AvatarInfo;
};

// Also an inner record without NtfBase. It has no scores or rewards, so code that handles results
// must not expect the fields of RidUvevIngameResultsNtf.
struct PartyIngameResultsNtf {
    RECORD(PartyIngameResultsNtf)
    bool IsClear = false;
    std::vector<RoomUserAvatar> Dancers;
    std::vector<RoomUserAvatar> Observers;
    int RefreshCoupleGrade = 0;
};

// What a client that joins a running game learns, as JSON in ParticipateExtData::ExtData: of the legend crew, and of
// CoupleBattle

struct LegendCrewNpcInfo {
    RECORD(LegendCrewNpcInfo)
    int SlotIndex = 0;
    int64_t TotalScore = 0;
};

struct LegendCrewParticipateExtData {
    RECORD(LegendCrewParticipateExtData)
    std::vector<LegendCrewNpcInfo> UserList;
};

// Repeats the gauge and activation flag of RidUvevCoupleDanceMadiResponse, so a client that missed
// the earlier bars can start from the current state. SlotIndex ties each entry to a player.
struct UserLoveTimeInfo {
    RECORD(UserLoveTimeInfo)
    int SlotIndex = 0;
    bool IsActivatedLoveTime = false;
    int LastLoveTimeMadiIndex = 0;
    float LoveTimeGauge = 0;
    int SyncPerfectCount = 0;
};

struct CoupleModeParticipateExtData {
    RECORD(CoupleModeParticipateExtData)
    std::vector<UserLoveTimeInfo> LoveTimeGaugeInfos;
};

} // namespace Messages
