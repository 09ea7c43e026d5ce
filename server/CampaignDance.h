#pragma once

#include "engine/core/Json.h"
#include "protocol/PveIngame.h"
#include "server/RoomTouch.h"
#include "server/StageGame.h"

// One of the two teams of a campaign's dance. All of it dances as one.
struct CampaignTeam {
    RECORD(CampaignTeam)
    GameDancer Dancer;
    double Danced = 0, MadiDanced = 0; // what it was worth without a fever, in all and in the last bar
    int64_t MadiScore = 0;             // with it
    int TotalPoint = 0;                // for bars that it has won
    LordOfStarFeverState FeverState = LordOfStarFeverState::Off;
    int FeverPoint = 0, FeverMadiCount = 0, FeverCount = 0; // how many bars are left of a fever, and which one it is

    bool IsInFever() const {
        return FeverState == LordOfStarFeverState::Start || FeverState == LordOfStarFeverState::On;
    }
    bool HasMissed() const { return Dancer.LastJudgement == Judgement::Miss; }
    void Count(Judgement judgement, double score);
    void SitOut(); // one bar
    void CountFever();
};

// The player's team against one that the servers play. How good that is, is a part of what a faultless player would
// reach: who is better than that wins. But it never is far away.
//
//     CampaignDance& dance = CampaignDance::Of(caller, game, [&] { return CampaignDance{.Strength = 0.4, …}; });
//     dance.Report<Records>(caller, game, request.ExtData, answer, [&] { return MissionState(caller, dance); });
struct CampaignDance {
    RECORD(CampaignDance)
    double Strength = 0.5;
    int TeamSize = 1;       // of the player
    bool HasFevers = false; // in which a bar counts twice
    DateTime SongStart;     // of the game that it belongs to
    CampaignTeam Player, Npc;
    double FaultlessScore = 0;
    Messages::Judgements FinishJudgements; // of the player

    // Beginners win the first dances of a campaign, and only good dancers the last.
    static double StrengthAt(size_t dancesBefore, size_t dances) {
        return 0.12 + 0.6 * static_cast<double>(dancesBefore) / static_cast<double>(dances);
    }

    template <class Begin> static CampaignDance& Of(Caller& caller, const StageGame& game, Begin begin) {
        CampaignDance& dance = caller.Own<CampaignDance>();
        if (dance.SongStart != game.SongStart) {
            dance = begin();
            dance.SongStart = game.SongStart;
            dance.Player.Dancer.Skills = game.Dancers.front().Skills;
        }
        return dance;
    }

    // Answers a report, in the records of the campaign. A bar that the player has sat out gets an empty answer, and a
    // notice of what the other team has done.
    using Boost = std::function<int64_t(Judgement judgement, int64_t score)>; // what the player's buffs make of a bar
    template <class Records, class MissionState, class Answer>
    void Report(Caller& caller, StageGame& game, const std::string& extData, Answer& answer, MissionState missionState,
                const Boost& boost = {});

private:
    struct Madi {
        ::Judgement Judgement{};
        double Score = 0, MostScore = 0, Progress = 0; // the last one of the song: 1 is its end
        bool IsFinish = false, IsNpcOnly = false;      // the player has sat it out
    };
    struct Row {
        int SkillIndex, NoteViewMadi, NoteLevel, SuccessNoteCount, Judgement;
        bool IsFinish, IsNpcOnly;
    };
    void DanceRow(Caller& caller, StageGame& game, const Row& row, const Boost& boost);
    void DanceNotes(Caller& caller, StageGame& game, int judgementMadi,
                    const std::vector<Messages::MaxBeatMadiNoteNode>& nodes, const Boost& boost);
    void Dance(Caller& caller, const Madi& madi);
    void DanceNpc(Caller& caller, const Madi& madi);
    double KeepInOrder(double score, const Madi& madi) const;
    static int PointsOf(const CampaignTeam& winner, const Madi& madi);
    void GivePoint(const Madi& madi);
    template <class Response, class Request> Response ResponseTo(const Request& madi) const;
};

template <class Records, class MissionState, class Answer>
void CampaignDance::Report(Caller& caller, StageGame& game, const std::string& extData, Answer& answer,
                           MissionState missionState, const Boost& boost) {
    const auto category = game.Options.Category;
    if (game.Options.Category == GameCategory::MaxBeat) {
        auto madi = Json::TryRead<typename Records::Notes>(extData);
        Require(madi, ResultCode::InvalidParameter);
        DanceNotes(caller, game, madi->JudgementMadi, madi->Nodes, boost);
        auto response = ResponseTo<typename Records::NotesAnswer>(*madi);
        response.JudgementMadi = madi->JudgementMadi;
        response.HasFinishNote = madi->HasFinishNote;
        response.PlayerIsMissJudge = madi->IsMissJudge;
        response.NpcIsMissJudge = Npc.HasMissed();
        response.MissionState = missionState();
        answer.Category = category;
        answer.ExtData = Json::Write(response);
        return;
    }
    auto madi = Json::TryRead<typename Records::Row>(extData);
    Require(madi, ResultCode::InvalidParameter);
    DanceRow(caller, game,
             {madi->SkillIndex, madi->NoteViewMadi, madi->NoteLevel, madi->SuccessNoteCount, madi->Judgement,
              madi->IsFinish, madi->IsNpcJudgementOnly},
             boost);
    auto response = ResponseTo<typename Records::RowAnswer>(*madi);
    response.NoteViewMadi = madi->NoteViewMadi;
    response.SkillIndex = madi->SkillIndex;
    response.PlayerJudgement = madi->Judgement;
    response.PlayerXPerfectCount = Player.Dancer.XPerfectCount;
    response.NpcJudgement = static_cast<uint8_t>(Npc.Dancer.LastJudgement);
    response.NpcXPerfectCount = Npc.Dancer.XPerfectCount;
    response.MissionState = missionState();
    if (madi->IsNpcJudgementOnly) {
        typename Records::NpcOnlyNotice notice;
        notice.Category = category;
        notice.ExtData = Json::Write(response);
        return caller.Notify(caller.UserSeq, notice);
    }
    answer.Category = category;
    answer.ExtData = Json::Write(response);
}

template <class Response, class Request> Response CampaignDance::ResponseTo(const Request& madi) const {
    Response response;
    response.MotionIndex = madi.MotionIndex;
    response.PlayerScore = Player.MadiScore;
    response.NpcScore = Npc.MadiScore;
    if constexpr (requires { response.PlayerTotalPoint; }) {
        response.PlayerTotalPoint = Player.TotalPoint;
        response.PlayerFeverState = Player.FeverState;
        response.PlayerFeverPoint = Player.FeverPoint;
        response.NpcTotalPoint = Npc.TotalPoint;
        response.NpcFeverState = Npc.FeverState;
        response.NpcFeverPoint = Npc.FeverPoint;
    }
    return response;
}

// What missions ask for, as their tables write it.
namespace CampaignMissions {

int CountOf(const Messages::Judgements& judgements, const std::string& judgement);
int Number(const std::vector<std::string>& values, size_t index = 0);

// The state of a stage, whose missions name it in that column.
template <class Row, class IsMet>
PveMissionState GetState(Caller& caller, const CampaignDance& dance, int Row::* column, int stage, IsMet isMet) {
    const auto missions = caller.Tables.Rows<Row>().Where([=](const Row& row) { return row.*column == stage; });
    int state = 0; // the missions' flags are the lowest ones
    for (size_t i = 0; i < missions.size(); ++i) state |= isMet(caller, dance, *missions[i]) << i;
    return static_cast<PveMissionState>(state);
}

} // namespace CampaignMissions
