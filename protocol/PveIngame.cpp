/*
 * Lists the fields of the messages of a running PvE game and registers each request and
 * notification with the Pve service. Two layers are described: the messages themselves, and the
 * bar reports and answers that travel as text in their ExtData. Only the first layer has rows in
 * the table, since the second never goes out as a message of its own. Where a record derives from
 * another, its line names just the fields it adds, so the line of the base is needed for the
 * complete set.
 */
#include "protocol/PveIngame.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// A list must use the exact member names of the header and has to grow with them. Requests without
// data, such as PveIngameShowDancerResultReq, still have a line with only the type. Further down,
// TableIndex, IsFinish and MotionIndex are listed once for ShowDancerMadiRequestBase and are not
// repeated for the two reports derived from it; the header names the base in their RECORD lines.
// Moving a field between a base and a derived record therefore means changing two lines here.
DESCRIBE(PveIngameStartReq, UserSeq, Language, PveType)
DESCRIBE(PveIngameStartRes, EncryptKey)
DESCRIBE(PveIngameShowDancerPerMadiReq, ExtData)
DESCRIBE(PveIngameShowDancerPerMadiRes, Category, ExtData)
DESCRIBE(ShowDancerResultData, StageId, UserGradeInfo, TotalScore, RewardMonetaryInfo, AddGold, AddBonusGold, Level,
         LevelExp, AddExp, AddBonusExp, IsClear)
DESCRIBE(PveIngameShowDancerResultReq)
DESCRIBE(PveIngameShowDancerResultRes, ResultData, JudgementData)
DESCRIBE(PveIngameLordOfStarPerMadiReq, ExtData)
DESCRIBE(PveIngameLordOfStarPerMadiRes, Category, ExtData)
DESCRIBE(PveIngameLordOfStarNpcOnlyPerMadiNtf, Category, ExtData)
DESCRIBE(PveIngameLordOfStarMissionChangedNtf, MissionState)
DESCRIBE(LordOfStarResultData, LordOfStarId, IsFirstClear, LastLordOfStarId, LastLordOfStarStageRewardState,
         PlayerPoint, NpcPoint, IsClear, MissionState)
DESCRIBE(PveIngameLordOfStarResultReq)
DESCRIBE(PveIngameLordOfStarResultRes, ResultData)
DESCRIBE(PveIngameStarAcademyPerMadiReq, ExtData)
DESCRIBE(PveIngameStarAcademyPerMadiRes, Category, ExtData)
DESCRIBE(PveIngameStarAcademyMissionChangedNtf, MissionState)
DESCRIBE(PveIngameStarAcademyRandomBuffChangedNtf, RandomBuff)
DESCRIBE(StarAcademyResultData, RoundIndex, IsFirstClear, IsFirstClearStage, IsClear, MissionState, RandomBuff,
         PlayerScore, NpcScore)
DESCRIBE(PveIngameStarAcademyResultReq)
DESCRIBE(PveIngameStarAcademyResultRes, ResultData)
DESCRIBE(PveIngameStarAcademyNpcOnlyPerMadiNtf, Category, ExtData)
DESCRIBE(PveIngameDancerPromotionPerMadiReq, ExtData)
DESCRIBE(PveIngameDancerPromotionPerMadiRes, Category, ExtData)
DESCRIBE(DancerPromotionResultData, StageId, UserGradeInfo, TotalScore, IsClear, ObtainList, RefreshInfo)
DESCRIBE(PveIngameDancerPromotionResultReq)
DESCRIBE(PveIngameDancerPromotionResultRes, ResultData, JudgementData)
DESCRIBE(ShowDancerMadiRequestBase, TableIndex, IsFinish, MotionIndex)
DESCRIBE(ShowDancerBasicMadiRequest, NoteViewMadi, SkillIndex, NoteLevel, SuccessNoteCount, Judgement)
DESCRIBE(ShowDancerMaxBeatMadiRequest, JudgementMadi, Nodes, HasFinishNote, IsMissJudge)
DESCRIBE(ShowDancerBalloonInfo, Info, Score)
DESCRIBE(ShowDancerMadiResponseBase, MotionIndex, ReactionTimeGauge, IsReactionTime, Targets)
DESCRIBE(ShowDancerBasicMadiResponse, NoteViewMadi, SkillIndex, Judgement, XPerfectCount, SuccessNoteCount, TotalScore)
DESCRIBE(ShowDancerMaxBeatMadiResponse, JudgementMadi, HasFinishNote, IsMissJudge, TotalScore)
DESCRIBE(LordOfStarMadiRequestBase, TableIndex, MotionIndex, IsFinish, IsLastMadi)
DESCRIBE(LordOfStarBasicMadiRequest, IsNpcJudgementOnly, NoteViewMadi, SkillIndex, NoteLevel, TotalNoteCount,
         SuccessNoteCount, Judgement)
DESCRIBE(LordOfStarMaxBeatMadiRequest, JudgementMadi, Nodes, HasFinishNote, IsMissJudge)
DESCRIBE(LordOfStarMadiResponseBase, MotionIndex, PlayerFeverState, PlayerFeverPoint, NpcFeverState, NpcFeverPoint,
         PlayerScore, PlayerTotalPoint, NpcScore, NpcTotalPoint, MissionState)
DESCRIBE(LordOfStarBasicMadiResponse, NoteViewMadi, SkillIndex, PlayerJudgement, PlayerXPerfectCount, NpcJudgement,
         NpcXPerfectCount)
DESCRIBE(LordOfStarMaxBeatMadiResponse, JudgementMadi, HasFinishNote, PlayerIsMissJudge, NpcIsMissJudge)
DESCRIBE(StarAcademyMadiRequestBase, TableIndex, IsFinish, MotionIndex)
DESCRIBE(StarAcademyBasicMadiRequest, NoteViewMadi, SkillIndex, NoteLevel, TotalNoteCount, SuccessNoteCount, Judgement,
         IsNpcJudgementOnly, IsLastMadi)
DESCRIBE(StarAcademyMaxBeatMadiRequest, JudgementMadi, Nodes, HasFinishNote, IsMissJudge, IsLastMadi)
DESCRIBE(StarAcademyMadiResponseBase, MotionIndex, MotionGrade, PlayerScore, NpcScore, MissionState)
DESCRIBE(StarAcademyBasicMadiResponse, NoteViewMadi, SkillIndex, PlayerJudgement, PlayerXPerfectCount, NpcJudgement,
         NpcXPerfectCount, IsNpcJudgementOnly)
DESCRIBE(StarAcademyMaxBeatMadiResponse, JudgementMadi, HasFinishNote, PlayerIsMissJudge, NpcIsMissJudge)
DESCRIBE(DancerPromotionMadiRequestBase, TableIndex, IsFinish, MotionIndex)
DESCRIBE(DancerPromotionBasicMadiRequest, NoteViewMadi, SkillIndex, NoteLevel, SuccessNoteCount, Judgement)
DESCRIBE(DancerPromotionMadiResponseBase, MotionIndex)
DESCRIBE(DancerPromotionBasicMadiResponse, NoteViewMadi, SkillIndex, Judgement, XPerfectCount, SuccessNoteCount,
         TotalScore)

using enum NetServiceType;
// Holds nine requests and five notifications. The requests are entered without their answers,
// while a notification, which answers nothing, is entered itself; its number begins with NTF. All
// rows name Pve and none has a path, in contrast to the rows for Api in the purchase table. That
// table has the same variable name in the same namespace, which works because static keeps each
// name within its own source file. The object does its work by being constructed, so it must stay
// even though no code here refers to it, and it must stay below the descriptions whose types it
// takes.
static const MessageList messages{
    {PVE_INGAME_MINOR::Start, PveIngameStartReq::StaticType, Pve},
    {PVE_INGAME_MINOR::ShowDancerPerMadi, PveIngameShowDancerPerMadiReq::StaticType, Pve},
    {PVE_INGAME_MINOR::ShowDancerResult, PveIngameShowDancerResultReq::StaticType, Pve},
    {PVE_INGAME_MINOR::LordOfStarPerMadi, PveIngameLordOfStarPerMadiReq::StaticType, Pve},
    {PVE_INGAME_MINOR::NTFLordOfStarNpcOnlyPerMadi, PveIngameLordOfStarNpcOnlyPerMadiNtf::StaticType, Pve},
    {PVE_INGAME_MINOR::NTFLordOfStarMissionChanged, PveIngameLordOfStarMissionChangedNtf::StaticType, Pve},
    {PVE_INGAME_MINOR::LordOfStarResult, PveIngameLordOfStarResultReq::StaticType, Pve},
    {PVE_INGAME_MINOR::StarAcademyPerMadi, PveIngameStarAcademyPerMadiReq::StaticType, Pve},
    {PVE_INGAME_MINOR::NTFStarAcademyMissionChanged, PveIngameStarAcademyMissionChangedNtf::StaticType, Pve},
    {PVE_INGAME_MINOR::NTFStarAcademyRandomBuffChanged, PveIngameStarAcademyRandomBuffChangedNtf::StaticType, Pve},
    {PVE_INGAME_MINOR::StarAcademyResult, PveIngameStarAcademyResultReq::StaticType, Pve},
    {PVE_INGAME_MINOR::NTFStarAcademyNpcOnlyPerMadi, PveIngameStarAcademyNpcOnlyPerMadiNtf::StaticType, Pve},
    {PVE_INGAME_MINOR::DancerPromotionPerMadi, PveIngameDancerPromotionPerMadiReq::StaticType, Pve},
    {PVE_INGAME_MINOR::DancerPromotionResult, PveIngameDancerPromotionResultReq::StaticType, Pve},
};

} // namespace Messages
