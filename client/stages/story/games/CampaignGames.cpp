/*
 * Carries the dances of a campaign between the game and its server. Rows and notes are reported
 * through the CampaignContent, and the answer for a bar comes back to RecvCampaignMadi or
 * RecvCampaignMaxBeatMadi, which moves the dancers of both teams and passes the result to the same
 * content. Answers to rows of arrows are matched by their bar, so the row must still be found in
 * Skills() when its answer arrives.
 */
#include "client/stages/story/games/CampaignGames.h"

#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/stages/story/games/CampaignContent.h"
#include "client/stages/story/games/CampaignMadi.h"
#include "engine/tween/Tween.h"

DESCRIBE(CampaignArrowGame)
DESCRIBE(CampaignExtremeGame)
DESCRIBE(CampaignTouchGame)

static CampaignContent& ContentOf(const Ref<PveContent>& content) { return *content.As<CampaignContent>(); }

// ---- Rows of arrows

void CampaignArrowGame::ReportSkill(const DancedSkill& danced) {
    // Counting comes before the report, so a content that keeps count has this row included when
    // it reports. A row that is sat out goes through SkipSkill and is not counted.
    ContentOf(Content()).CountJudgement(danced.Judgement, /*isRun=*/danced.XPerfectCount > 0);
    ContentOf(Content()).ReportSkill(danced, /*isNpcOnly=*/false, Skills().IsLast(*danced.Skill));
}

void CampaignArrowGame::SkipSkill(int madiIndex, const ArrowSkill& skill) {
    // The report waits for one OnceBeatTime, so the lambda owns its DancedSkill instead of keeping
    // the reference to the parameter. Only the bar and the row are filled in; the rest keeps its
    // defaults, as nobody danced it.
    Tween::DelayedCall(this, OnceBeatTime, [this, missed = DancedSkill{.NoteViewMadi = madiIndex, .Skill = skill}] {
        ContentOf(Content()).ReportSkill(missed, /*isNpcOnly=*/true, Skills().IsLast(*missed.Skill));
    });
}

void CampaignArrowGame::RecvCampaignMadi(const CampaignMadi& madi) {
    ArrowSkill skill = Skills().Find(madi.Madi);
    // An answer for a bar without a row is dropped as a whole, its scores included.
    if (!skill) return;
    constexpr int PlayerSlot = 1; // he sees his own grade on the board
    for (const auto& dancer : GameModeAvatarController()->GameModeAvatarData()) {
        const GameLobbyAvatarDataInfo& info = dancer.GamelobbyAvatarData;
        const bool isPlayerTeam = info.TeamColor == TeamColor::RED;
        // When the player's team sat the row out, its dancers neither show a grade nor dance for
        // this answer, while the blue ones still do both.
        if (isPlayerTeam && madi.IsNpcOnly) continue;
        const TeamMadiResult& team = isPlayerTeam ? madi.Player : madi.Npc;
        GameModeAvatarController()->ShowJudgement(info.slotIndex, team.Judgement, team.XPerfect,
                                                  /*isJudgeMentAction=*/info.slotIndex != PlayerSlot);
        DanceSkill(info.slotIndex, skill, team.IsMiss(), madi.MotionIndex);
    }
    GameModeAvatarController()->ShowAvatarFinishPlaneEffectLordOfStar(skill->IsFinish || skill->IsExtremeFinish,
                                                                      madi.Player.Judgement, madi.Npc.Judgement);
    if (skill->IsFinish) FinishAnswered(skill); // both teams have it now, also when the player sat it out
    ContentOf(Content()).RecvMadi(madi);
}

// A section that follows has the moment already, with lights of its own.
void CampaignExtremeGame::FinishAnswered(const ArrowSkill& finish) {
    if (!IsExtremeAfter(finish)) ExtremeGame::FinishAnswered(finish);
}

// ---- Falling notes

void CampaignTouchGame::NoteJudged(const MaxBeatJudgeMentInfo& judged) {
    // With falling notes the combo tells whether a run is on, where rows of arrows go by their
    // XPerfectCount.
    ContentOf(Content()).CountJudgement(judged.Judgement, /*isRun=*/ComboCount() > 0);
}

void CampaignTouchGame::ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes) {
    // With an EndMadi of 50, reports for bar 49 and later count as the last, so the end does not
    // depend on bar 49 being met exactly.
    ContentOf(Content()).ReportNotes(madi, notes, /*isLast=*/madi.JudgementMadi >= MusicInfo()->EndMadi - 1);
}

void CampaignTouchGame::RecvCampaignMaxBeatMadi(const CampaignMadi& madi) {
    if (madi.HasFinishNote) PlayFinishAction();
    ContentOf(Content()).RecvMadi(madi);
    // Unlike with rows of arrows, no grade is shown for the single dancers here, and IsNpcOnly
    // leaves no one out.
    for (const auto& dancer : GameModeAvatarController()->GameModeAvatarData()) {
        const GameLobbyAvatarDataInfo& info = dancer.GamelobbyAvatarData;
        const TeamMadiResult& team = info.TeamColor == TeamColor::RED ? madi.Player : madi.Npc;
        DanceMotion(info.slotIndex, team.IsMiss(), madi.MotionIndex);
    }
}
