/*
 * Declares the messages of a running PvE game for four contents: ShowDancer, LordOfStar,
 * StarAcademy and DancerPromotion. A game begins with the start message, whose answer brings the
 * key for the socket; then a report goes out for each bar, and a result request ends it. The
 * messages of a bar are thin envelopes: their ExtData holds the JSON of one of the Madi records in
 * the second half, and Category in the answer tells which one to parse. Notifications bring
 * changes that no request asked for. A new field of a bar report thus belongs in a Madi record,
 * not in the envelope.
 */
#pragma once

#include "protocol/Ingame.h"
#include "protocol/Message.h"
#include "protocol/Models.h"
#include "protocol/PveWaiting.h"

namespace Messages {

// Has to come first, as the key for the later traffic on the socket is in its answer. PveType is
// written with :: because the field of the same name hides the type inside the struct.
struct PveIngameStartReq : RequestBase {
    RECORD(PveIngameStartReq, RequestBase)
    int64_t UserSeq = 0;
    LanguageType Language{};
    ::PveType PveType{};
};
struct PveIngameStartRes : ResponseBase {
    RECORD(PveIngameStartRes, ResponseBase)
    std::string EncryptKey; // from now on, on this socket
};

// Has no Category, unlike its answer, so the text in ExtData doesn't come with a mark that says
// whether it is a Basic or a MaxBeat report.
struct PveIngameShowDancerPerMadiReq : RequestBase {
    RECORD(PveIngameShowDancerPerMadiReq, RequestBase)
    std::string ExtData;
};
struct PveIngameShowDancerPerMadiRes : ResponseBase {
    RECORD(PveIngameShowDancerPerMadiRes, ResponseBase)
    GameCategory Category{};
    std::string ExtData;
};

// The bonus amounts have fields of their own beside AddGold and AddExp, so a display can show them
// apart. TotalScore is an int here but an int64_t in the answers to bars.
struct ShowDancerResultData {
    RECORD(ShowDancerResultData)
    int StageId = 0;
    UserDancerGrade UserGradeInfo;
    int TotalScore = 0;
    MonetaryInfo RewardMonetaryInfo;
    int AddGold = 0;
    int AddBonusGold = 0;
    int Level = 0;
    int LevelExp = 0;
    int AddExp = 0;
    int AddBonusExp = 0;
    bool IsClear = false;
};

// Carries no score and no stage: the sender only asks, and the answer states both.
struct PveIngameShowDancerResultReq : RequestBase {
    RECORD(PveIngameShowDancerResultReq, RequestBase)
};
struct PveIngameShowDancerResultRes : ResponseBase {
    RECORD(PveIngameShowDancerResultRes, ResponseBase)
    ShowDancerResultData ResultData;
    Judgements JudgementData;
};

struct PveIngameLordOfStarPerMadiReq : RequestBase {
    RECORD(PveIngameLordOfStarPerMadiReq, RequestBase)
    std::string ExtData;
};
struct PveIngameLordOfStarPerMadiRes : ResponseBase {
    RECORD(PveIngameLordOfStarPerMadiRes, ResponseBase)
    GameCategory Category{};
    std::string ExtData;
};

// Has the same two fields as the answer to a bar but derives from NtfBase, so it arrives without a
// request and can't be matched to a report that was sent.
struct PveIngameLordOfStarNpcOnlyPerMadiNtf : NtfBase {
    RECORD(PveIngameLordOfStarNpcOnlyPerMadiNtf, NtfBase)
    GameCategory Category{};
    std::string ExtData;
};

struct PveIngameLordOfStarMissionChangedNtf : NtfBase {
    RECORD(PveIngameLordOfStarMissionChangedNtf, NtfBase)
    PveMissionState MissionState{};
};

// MissionState has the type LordOfStarStageRewardState here, while the notification above and the
// answers to bars use PveMissionState under the same name. The two can't be assigned to each other
// without a conversion. LastLordOfStarId and its reward state describe the player's progress,
// which may belong to another stage than LordOfStarId.
struct LordOfStarResultData {
    RECORD(LordOfStarResultData)
    int LordOfStarId = 0;
    bool IsFirstClear = false;
    int LastLordOfStarId = 0;
    LordOfStarStageRewardState LastLordOfStarStageRewardState{};
    int PlayerPoint = 0;
    int NpcPoint = 0;
    bool IsClear = false;
    LordOfStarStageRewardState MissionState{}; // the stars of this game
};

struct PveIngameLordOfStarResultReq : RequestBase {
    RECORD(PveIngameLordOfStarResultReq, RequestBase)
};
struct PveIngameLordOfStarResultRes : ResponseBase {
    RECORD(PveIngameLordOfStarResultRes, ResponseBase)
    LordOfStarResultData ResultData;
};

struct PveIngameStarAcademyPerMadiReq : RequestBase {
    RECORD(PveIngameStarAcademyPerMadiReq, RequestBase)
    std::string ExtData;
};
struct PveIngameStarAcademyPerMadiRes : ResponseBase {
    RECORD(PveIngameStarAcademyPerMadiRes, ResponseBase)
    GameCategory Category{};
    std::string ExtData;
};

struct PveIngameStarAcademyMissionChangedNtf : NtfBase {
    RECORD(PveIngameStarAcademyMissionChangedNtf, NtfBase)
    PveMissionState MissionState{};
};

struct PveIngameStarAcademyRandomBuffChangedNtf : NtfBase {
    // RandomBuff is a list in spite of its singular name, and may be empty.
    RECORD(PveIngameStarAcademyRandomBuffChangedNtf, NtfBase)
    std::vector<int> RandomBuff;
};

// IsFirstClear and IsFirstClearStage are separate from IsClear: both are false when a stage is won
// once more, so only IsClear tells whether this game was won.
struct StarAcademyResultData {
    RECORD(StarAcademyResultData)
    int RoundIndex = 0;
    bool IsFirstClear = false;
    bool IsFirstClearStage = false;
    bool IsClear = false;
    PveMissionState MissionState{};
    std::vector<int> RandomBuff;
    int64_t PlayerScore = 0;
    int64_t NpcScore = 0;
};

struct PveIngameStarAcademyResultReq : RequestBase {
    RECORD(PveIngameStarAcademyResultReq, RequestBase)
};
struct PveIngameStarAcademyResultRes : ResponseBase {
    RECORD(PveIngameStarAcademyResultRes, ResponseBase)
    StarAcademyResultData ResultData;
};

struct PveIngameStarAcademyNpcOnlyPerMadiNtf : NtfBase {
    RECORD(PveIngameStarAcademyNpcOnlyPerMadiNtf, NtfBase)
    GameCategory Category{};
    std::string ExtData;
};

struct PveIngameDancerPromotionPerMadiReq : RequestBase {
    RECORD(PveIngameDancerPromotionPerMadiReq, RequestBase)
    std::string ExtData;
};
struct PveIngameDancerPromotionPerMadiRes : ResponseBase {
    RECORD(PveIngameDancerPromotionPerMadiRes, ResponseBase)
    GameCategory Category{};
    std::string ExtData;
};

// What was won comes as items and an inventory update, where ShowDancerResultData has amounts of
// gold and experience.
struct DancerPromotionResultData {
    RECORD(DancerPromotionResultData)
    int StageId = 0;
    UserDancerGrade UserGradeInfo;
    int64_t TotalScore = 0;
    bool IsClear = false;
    std::vector<GiftItemInfo> ObtainList;
    RefreshInventoryInfo RefreshInfo;
};

struct PveIngameDancerPromotionResultReq : RequestBase {
    RECORD(PveIngameDancerPromotionResultReq, RequestBase)
};
struct PveIngameDancerPromotionResultRes : ResponseBase {
    RECORD(PveIngameDancerPromotionResultRes, ResponseBase)
    DancerPromotionResultData ResultData;
    Judgements JudgementData;
};

// Reports of a bar and their answers, as JSON in the ExtData of the messages above. Each content has a record for arrow
// notes (Basic) and one for falling notes (MaxBeat); a response tells by its category: MaxBeat is the latter.

struct ShowDancerMadiRequestBase {
    // The base holds what both kinds of report share, so code that needs only these fields can
    // take either. IsFinish and the position in the song are set anew for each report.
    RECORD(ShowDancerMadiRequestBase)
    int TableIndex = 0;
    bool IsFinish = false;
    int MotionIndex = 0;
};

struct ShowDancerBasicMadiRequest : ShowDancerMadiRequestBase {
    RECORD(ShowDancerBasicMadiRequest, ShowDancerMadiRequestBase)
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    uint8_t NoteLevel = 0;
    uint8_t SuccessNoteCount = 0;
    // Kept as a byte, so an enum value has to be cast on the way in and out. The field hides the
    // enum's name in this struct, which is why the type is written ::Judgement.
    uint8_t Judgement = 0; // ::Judgement
};

struct ShowDancerMaxBeatMadiRequest : ShowDancerMadiRequestBase {
    RECORD(ShowDancerMaxBeatMadiRequest, ShowDancerMadiRequestBase)
    int JudgementMadi = 0;
    // The notes of the bar one by one, where the Basic report has just a count and one judgement.
    // An empty list is a bar without reported notes.
    std::vector<MaxBeatMadiNoteNode> Nodes;
    bool HasFinishNote = false;
    bool IsMissJudge = false;
};

// What flies up beside a dancer.
struct ShowDancerBalloonInfo {
    RECORD(ShowDancerBalloonInfo)
    ShowDancerInfo Info;
    int64_t Score = 0;
};

// TotalScore is not here but in both derived answers, so code that holds only the base can show
// the gauge and the balloons but not the score.
struct ShowDancerMadiResponseBase {
    RECORD(ShowDancerMadiResponseBase)
    int MotionIndex = 0;
    float ReactionTimeGauge = 0;
    bool IsReactionTime = false;
    std::vector<ShowDancerBalloonInfo> Targets;
};

struct ShowDancerBasicMadiResponse : ShowDancerMadiResponseBase {
    RECORD(ShowDancerBasicMadiResponse, ShowDancerMadiResponseBase)
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    uint8_t Judgement = 0; // ::Judgement
    int XPerfectCount = 0;
    uint8_t SuccessNoteCount = 0;
    int64_t TotalScore = 0;
};

struct ShowDancerMaxBeatMadiResponse : ShowDancerMadiResponseBase {
    RECORD(ShowDancerMaxBeatMadiResponse, ShowDancerMadiResponseBase)
    int JudgementMadi = 0;
    bool HasFinishNote = false;
    bool IsMissJudge = false;
    int64_t TotalScore = 0;
};

// IsLastMadi is part of the base in this content. StarAcademy has it in each derived report
// instead, and the other two contents don't have it, so shared code can't rely on finding it in
// one place.
struct LordOfStarMadiRequestBase {
    RECORD(LordOfStarMadiRequestBase)
    int TableIndex = 0;
    int MotionIndex = 0;
    bool IsFinish = false;
    bool IsLastMadi = false;
};

struct LordOfStarBasicMadiRequest : LordOfStarMadiRequestBase {
    RECORD(LordOfStarBasicMadiRequest, LordOfStarMadiRequestBase)
    bool IsNpcJudgementOnly = false;
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    uint8_t NoteLevel = 0;
    // Together with SuccessNoteCount this gives the share of notes hit, for example 6 of 8. Both
    // are bytes, so neither can go above 255.
    uint8_t TotalNoteCount = 0;
    uint8_t SuccessNoteCount = 0;
    uint8_t Judgement = 0; // ::Judgement
};

struct LordOfStarMaxBeatMadiRequest : LordOfStarMadiRequestBase {
    RECORD(LordOfStarMaxBeatMadiRequest, LordOfStarMadiRequestBase)
    int JudgementMadi = 0;
    std::vector<MaxBeatMadiNoteNode> Nodes;
    bool HasFinishNote = false;
    bool IsMissJudge = false;
};

// Compare it with PlayerFeverPoint or NpcFeverPoint, which fill up separately. For a gauge, divide
// as float: 10000 of 40000 is 0.25, but 0 when both stay int.
constexpr int FullFeverPoint = 40000; // of a team of the star episodes: its fever begins

// Each side has a score and a total of points as separate fields, with the score in 64 bits and
// the points in an int. The fever state is sent along with its points, so the receiver needn't
// work it out.
struct LordOfStarMadiResponseBase {
    RECORD(LordOfStarMadiResponseBase)
    int MotionIndex = 0;
    LordOfStarFeverState PlayerFeverState{};
    int PlayerFeverPoint = 0;
    LordOfStarFeverState NpcFeverState{};
    int NpcFeverPoint = 0;
    int64_t PlayerScore = 0;
    int PlayerTotalPoint = 0;
    int64_t NpcScore = 0;
    int NpcTotalPoint = 0;
    PveMissionState MissionState{};
};

struct LordOfStarBasicMadiResponse : LordOfStarMadiResponseBase {
    RECORD(LordOfStarBasicMadiResponse, LordOfStarMadiResponseBase)
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    uint8_t PlayerJudgement = 0; // Judgement
    int PlayerXPerfectCount = 0;
    uint8_t NpcJudgement = 0; // Judgement
    int NpcXPerfectCount = 0;
};

// Each side has its own miss flag, while HasFinishNote and JudgementMadi exist once because both
// sides play the same bar.
struct LordOfStarMaxBeatMadiResponse : LordOfStarMadiResponseBase {
    RECORD(LordOfStarMaxBeatMadiResponse, LordOfStarMadiResponseBase)
    int JudgementMadi = 0;
    bool HasFinishNote = false;
    bool PlayerIsMissJudge = false;
    bool NpcIsMissJudge = false;
};

struct StarAcademyMadiRequestBase {
    RECORD(StarAcademyMadiRequestBase)
    int TableIndex = 0;
    bool IsFinish = false;
    int MotionIndex = 0;
};

struct StarAcademyBasicMadiRequest : StarAcademyMadiRequestBase {
    RECORD(StarAcademyBasicMadiRequest, StarAcademyMadiRequestBase)
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    uint8_t NoteLevel = 0;
    uint8_t TotalNoteCount = 0;
    uint8_t SuccessNoteCount = 0;
    uint8_t Judgement = 0; // ::Judgement
    bool IsNpcJudgementOnly = false;
    bool IsLastMadi = false;
};

struct StarAcademyMaxBeatMadiRequest : StarAcademyMadiRequestBase {
    RECORD(StarAcademyMaxBeatMadiRequest, StarAcademyMadiRequestBase)
    int JudgementMadi = 0;
    std::vector<MaxBeatMadiNoteNode> Nodes;
    bool HasFinishNote = false;
    bool IsMissJudge = false;
    bool IsLastMadi = false;
};

// MotionGrade takes the place that the fever fields have in LordOfStar; there are no total points
// here, so the sides are compared by score.
struct StarAcademyMadiResponseBase {
    RECORD(StarAcademyMadiResponseBase)
    int MotionIndex = 0;
    uint8_t MotionGrade = 0;
    int64_t PlayerScore = 0;
    int64_t NpcScore = 0;
    PveMissionState MissionState{};
};

struct StarAcademyBasicMadiResponse : StarAcademyMadiResponseBase {
    RECORD(StarAcademyBasicMadiResponse, StarAcademyMadiResponseBase)
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    uint8_t PlayerJudgement = 0; // Judgement
    int PlayerXPerfectCount = 0;
    uint8_t NpcJudgement = 0; // Judgement
    int NpcXPerfectCount = 0;
    // Repeats the flag of the request, so the receiver can tell an answer about the opponent
    // alone. The LordOfStar answer doesn't have it.
    bool IsNpcJudgementOnly = false;
};

struct StarAcademyMaxBeatMadiResponse : StarAcademyMadiResponseBase {
    RECORD(StarAcademyMaxBeatMadiResponse, StarAcademyMadiResponseBase)
    int JudgementMadi = 0;
    bool HasFinishNote = false;
    bool PlayerIsMissJudge = false;
    bool NpcIsMissJudge = false;
};

// This content has only the Basic pair of records and none for MaxBeat, although its messages
// carry a Category like the others.
struct DancerPromotionMadiRequestBase {
    RECORD(DancerPromotionMadiRequestBase)
    int TableIndex = 0;
    bool IsFinish = false;
    int MotionIndex = 0;
};

struct DancerPromotionBasicMadiRequest : DancerPromotionMadiRequestBase {
    RECORD(DancerPromotionBasicMadiRequest, DancerPromotionMadiRequestBase)
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    uint8_t NoteLevel = 0;
    uint8_t SuccessNoteCount = 0;
    uint8_t Judgement = 0; // ::Judgement
};

// Holds just the motion; the score stands in the derived answer. The base keeps the same shape as
// in the other contents and leaves a place for fields that a second kind of answer would share.
struct DancerPromotionMadiResponseBase {
    RECORD(DancerPromotionMadiResponseBase)
    int MotionIndex = 0;
};

struct DancerPromotionBasicMadiResponse : DancerPromotionMadiResponseBase {
    RECORD(DancerPromotionBasicMadiResponse, DancerPromotionMadiResponseBase)
    int NoteViewMadi = 0;
    int SkillIndex = 0;
    uint8_t Judgement = 0; // ::Judgement
    int XPerfectCount = 0;
    uint8_t SuccessNoteCount = 0;
    int64_t TotalScore = 0;
};

} // namespace Messages
