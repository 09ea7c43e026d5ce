/*
 * Attaches a field list to each message and record of the in-game protocol, implements the two
 * ways of adding to a Judgements tally, and builds the table that ties message numbers to types
 * and services. A record's DESCRIBE line names the fields it declares itself; inherited ones stand
 * with the base, so RidUvevBasicMadiResponse leaves out SlotIndex, UserSeq and MotionIndex. The
 * table lists requests and notifications, while responses appear in the DESCRIBE lines alone.
 * Records that travel as JSON inside an ExtData string are described too but have no table entry,
 * since they are not sent as messages of their own.
 */
#include "protocol/Ingame.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// One line per type that has a RECORD in the header. A field added to a struct has to be added to
// its line here as well, and a renamed one changed in both places. Empty argument lists belong to
// types that add no fields to their base.
DESCRIBE(RidUvevIngameStartReq)
DESCRIBE(RidUvevIngameStartRes)
DESCRIBE(RidUvevIngameStartNtf)
DESCRIBE(RidUvevIngameEndReq, RoomId)
DESCRIBE(RidUvevIngameEndRes)
DESCRIBE(IngameResultsNtf, Category, ExtData)
DESCRIBE(SyncPerfect, MadiIndex, SyncPerfectCount)
DESCRIBE(CoupleDanceIngameSyncPerfectNtf, SlotIndex, SyncPerfectInfo)
DESCRIBE(CoupleDanceLovetimeStartNtf, SlotIndex)
DESCRIBE(CoupleDanceLovetimeEndNtf, SlotIndex)
DESCRIBE(CurrentScore, SlotIndex, UserSeq, TotalScore)
DESCRIBE(ParticipateExtData, Mode, ExtData)
DESCRIBE(RidUvevIngameParticipateInPlayReq)
DESCRIBE(RidUvevIngameParticipateInPlayRes, ElapsedTimeSec, CurrentScores, ModeData)
DESCRIBE(ShowPuzzleRankInfo, Rank, UserInfo, LikeScore)
DESCRIBE(ShowPuzzleEnterReq)
DESCRIBE(ShowPuzzleEnterRes, MaxPlayCount, TodayPlayCount, ShowPuzzleLike, ShowPuzzleRanks)
DESCRIBE(ShowPuzzleStartReq, UseTicket)
DESCRIBE(ShowPuzzleStartRes, ShowPuzzleKey, UseTicket, Ap, ApRemainSec, ItemInfo)
DESCRIBE(UserDancerGrade, DancerGrade, hasPromotionChance)
DESCRIBE(ShowPuzzleResultReq, ShowPuzzleKey, TotalScore, TotalTouchCount)
DESCRIBE(ShowPuzzleResultRes, AddDen, AddDenBonus, UserGradeInfo, RewardMonetaryInfo, TotalScore, Level, LevelExp,
         AddExp, AddExpBonus)
DESCRIBE(ShowPuzzleUseItemReq, ShowPuzzleKey, TotalTouchCount, UseItem)
DESCRIBE(ShowPuzzleUseItemRes, ItemInfo)
DESCRIBE(RidUvevIngamePerMadiReq, ExtData)
DESCRIBE(RidUvevIngamePerMadiRes)
DESCRIBE(RidUvevIngamePerMadiNtf, Category, ExtData)
DESCRIBE(Judgements, XPerfectCount, PerfectCount, GreatCount, CoolCount, BadCount, MissCount, InvalidCount)
DESCRIBE(RidUvevMadiRequestBase, TableIndex, IsFinish, MotionIndex)
DESCRIBE(RidUvevBasicMadiRequest, NoteViewMadi, SkillIndex, NoteLevel, SuccessNoteCount, Judgement, ReverseNoteLevel,
         ReverseNoteSuccessCount)
DESCRIBE(RidUvevCoupleDanceMadiRequest)
DESCRIBE(RidUvevFreeStyleMadiRequest)
DESCRIBE(MaxBeatMadiNoteNode, NoteType, Judgement, NoteLength)
DESCRIBE(RidUvevMaxBeatMadiRequest, JudgementMadi, Nodes, HasFinishNote, IsMissJudge)
DESCRIBE(RidUvevPopstarMadiNoteNode, NodeType, Judgement, NoteLength)
DESCRIBE(RidUvevPopstarMadiRequest, JudgementMadi, Nodes, IsMissJudge)
DESCRIBE(PveLegendCrewMadiRequestBase, TableIndex, IsFinish, MotionIndex)
DESCRIBE(RidUvevLegendCrewMadiRequest, IsNpcJudgementOnly, NoteViewMadi, SkillIndex, NoteLevel, Judgement,
         SuccessNoteCount)
DESCRIBE(RidUvevMadiResponseBase, SlotIndex, UserSeq, MotionIndex)
DESCRIBE(RidUvevBasicMadiResponse, NoteViewMadi, SkillIndex, Judgement, XPerfectCount, TotalScore)
DESCRIBE(RidUvevCoupleDanceMadiResponse, IsActivatedLoveTime, LoveTimeGauge)
DESCRIBE(RidUvevFreeStyleMadiResponse, NoteLevel)
DESCRIBE(RidUvevMaxBeatMadiResponse, JudgementMadi, HasFinishNote, IsMissJudge, TotalScore)
DESCRIBE(RidUvevPopstarMadiResponse, JudgementMadi, HasFinishNote, IsMissJudge, TotalScore)
DESCRIBE(PveLegendCrewMadiResponseBase, SlotIndex, UserSeq, MotionIndex, PlayerScore, PlayerFeverState,
         RemainFeverMadiCount, FeverNextJudgement)
DESCRIBE(RidUvevLegendCrewMadiResponse, NoteViewMadi, SkillIndex, Judgement, XPerfectCount, TotalScore)
DESCRIBE(GameResultPerPlayer, Rank, UserSeq, NickName, TotalScore, TeamColor, JudgementResults, ExtData)
DESCRIBE(GameResultRewardInfo, UserSeq, UserGradeInfo, DefaultDen, BonusDen, DefaultExp, BonusExp, ExtData, UserBuffs)
DESCRIBE(RidUvevIngameResultsNtf, SimpleOptions, PlayResults, RewardInfo)
DESCRIBE(MaxbeatGameResultPerPlayer, IsMaxPerfect, IsMaxCombo)
DESCRIBE(PopstarGameResultPerPlayer, IsMaxPerfect, IsMaxCombo)
DESCRIBE(CoupleResultRewardExtData, DefaultCp, BonusCp)
DESCRIBE(StarCoinResultRewardExtData, DefaultStarCoin, BonusStarCoin)
DESCRIBE(LegendCrewResultRewardExtData, RewardInfos)
DESCRIBE(RoomUserAvatar, UserInfo, AvatarInfo)
DESCRIBE(PartyIngameResultsNtf, IsClear, Dancers, Observers, RefreshCoupleGrade)
DESCRIBE(LegendCrewNpcInfo, SlotIndex, TotalScore)
DESCRIBE(LegendCrewParticipateExtData, UserList)
DESCRIBE(UserLoveTimeInfo, SlotIndex, IsActivatedLoveTime, LastLoveTimeMadiIndex, LoveTimeGauge, SyncPerfectCount)
DESCRIBE(CoupleModeParticipateExtData, LoveTimeGaugeInfos)

Judgements& Judgements::operator+=(const Judgements& other) {
    // Adds field by field, so a tally of 3 Perfect and 1 Miss plus one of 2 Perfect and 1 Bad
    // gives 5 Perfect, 1 Bad and 1 Miss. Adding a tally to itself doubles these six counts,
    // because each statement reads and writes a single field. A new grade needs a line here, or
    // its count is lost when tallies are merged.
    XPerfectCount += other.XPerfectCount;
    PerfectCount += other.PerfectCount;
    GreatCount += other.GreatCount;
    CoolCount += other.CoolCount;
    BadCount += other.BadCount;
    MissCount += other.MissCount;
    // Returning the left side lets additions be chained.
    return *this;
}

// Counts a single judged result by raising one field by 1. XPerfectCount has no case here, so it
// grows through the other overload or by direct assignment, and a caller that wants it raised must
// do that itself.
Judgements& Judgements::operator+=(Judgement judgement) {
    switch (judgement) {
    case Judgement::Miss: ++MissCount; break;
    case Judgement::Bad: ++BadCount; break;
    case Judgement::Cool: ++CoolCount; break;
    case Judgement::Great: ++GreatCount; break;
    // Raises PerfectCount alone; three calls with Perfect give PerfectCount 3 and leave
    // XPerfectCount as it was.
    case Judgement::Perfect: ++PerfectCount; break;
    // Any other value changes nothing, InvalidCount included. A number cast from a message to
    // Judgement can therefore be passed in without disturbing the tally, but it also leaves no
    // trace.
    default: break;
    }
    return *this;
}

using enum NetServiceType;
// Each row gives the message number, the type and the service that handles it, with a path as well
// for the Api row. The bare service names rely on the using enum above. Nothing else here reads
// the list, so its effect comes from being constructed during static initialisation, and this
// object file has to be linked in. Being static, it does not clash with lists of the same name in
// other sources.
static const MessageList messages{
    {INGAME_MINOR::RidUvevIngameStart, RidUvevIngameStartReq::StaticType, Battle},
    {INGAME_MINOR::NTFRidUvevIngameStart, RidUvevIngameStartNtf::StaticType, Battle},
    {INGAME_MINOR::RidUvevIngameEnd, RidUvevIngameEndReq::StaticType, Battle},
    {INGAME_MINOR::NTFIngameResults, IngameResultsNtf::StaticType, Battle},
    {INGAME_MINOR::NTFCoupleDanceIngameSyncPerfect, CoupleDanceIngameSyncPerfectNtf::StaticType, Battle},
    {INGAME_MINOR::NTFCoupleDanceLovetimeStart, CoupleDanceLovetimeStartNtf::StaticType, Battle},
    {INGAME_MINOR::NTFCoupleDanceLovetimeEnd, CoupleDanceLovetimeEndNtf::StaticType, Battle},
    {INGAME_MINOR::IngameParticipateInPlay, RidUvevIngameParticipateInPlayReq::StaticType, Battle},
    {INGAME_MINOR::ShowPuzzleEnter, ShowPuzzleEnterReq::StaticType, Api, "/api/ingame/show-puzzle/enter"},
    {INGAME_MINOR::ShowPuzzleStart, ShowPuzzleStartReq::StaticType, FrontEnd},
    {INGAME_MINOR::ShowPuzzleResult, ShowPuzzleResultReq::StaticType, FrontEnd},
    {INGAME_MINOR::ShowPuzzleUseItem, ShowPuzzleUseItemReq::StaticType, FrontEnd},
    {INGAME_MINOR::RidUvevIngamePerMadi, RidUvevIngamePerMadiReq::StaticType, Battle},
    {INGAME_MINOR::NTFRidUvevIngamePerMadi, RidUvevIngamePerMadiNtf::StaticType, Battle},
};

} // namespace Messages
