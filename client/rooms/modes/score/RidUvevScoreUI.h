#pragma once

#include "client/net/PacketCallbackBase.h"
#include "client/rhythm/hud/ScorePulse.h"
#include "engine/core/OrderedMap.h"
#include "engine/core/Vector.h"
#include "protocol/Room.h"

class PlayerScoreUI;
class RectTransform;
class TeamScoreUI;
class TextCountAnimation;
class TextLabel;

// The large total at the top of the screen, of one dancer or one team.
struct UpperScoreUI {
    RECORD(UpperScoreUI)
    Ref<SceneObject> RootObject;
    Ref<TextLabel> ScoreText;
    Ref<TextCountAnimation> ScoreCountAni;
    ::TeamColor TeamColor{};
};
// Those of all teams.
struct TeamUpperScoreUI {
    RECORD(TeamUpperScoreUI)
    Ref<SceneObject> RootObject;
    std::vector<UpperScoreUI> ScoreUIData;
};
struct TeamColorData {
    RECORD(TeamColorData)
    ::TeamColor TeamColor{};
    Color ScoreColor;
};

// The scoreboard of a dance in a room: a row for each dancer, or a board for each team, in the order of their totals.
//
//     int leader = _ridUvevScoreUI->SetPrivateScore(userSeq, totalScore);
//     _gameModeAvatarController->ChangeFormationToRank(leader);
class RidUvevScoreUI : public PacketCallbackBase {
    COMPONENT(RidUvevScoreUI, PacketCallbackBase)
    PACKET_CALLBACK(GAMEROOM_MINOR::NTFLeaveGameRoomDancer, GAMEROOM_MINOR::NTFKickGameRoomDancer)
public:
    using PlayerData = OrderedMap<int, Messages::RoomUserDancer>; // by slot

    void Initialize(TeamFormationType teamFormationType, TeamSetting teamSetting, const PlayerData& playerData);
    void EnableUI(bool enable);
    int SetPrivateScore(int64_t userID, int64_t totalScore); // the slot of the best one; -1 when he isn't listed
    TeamColor SetTeamScore(TeamColor teamColor, int64_t userSeq, int64_t totalScore); // the best team
    void RemoveScoreUI(int slotIndex);
    void PacketResultCallback(PacketHeader header, int result) override;

    void EnaleCoupleDanceGaugeUI();
    void SetCoupleDanceGauge(TeamColor teamColor, float gaugeRate); // percent
    void SetCoupleDanceLoveLoveTime(TeamColor teamColor, bool isLoveLoveTime);

private:
    void InitializeTeams(TeamFormationType teamFormationType, const PlayerData& playerData);
    void InitializeUpperTeamScores(TeamFormationType teamFormationType, const std::vector<TeamColor>& teams);
    void InitializePlayers(const PlayerData& playerData);
    template <class Row> const Row& RankRows(const std::vector<Ref<Row>>& rows); // the first one afterwards
    void PlaceAtRank(RectTransform& row, int rank, bool glides);
    void SetUpperScore(const UpperScoreUI& upper, int64_t score);
    void UpdateUpperTeamScores(TeamColor teamColor, int64_t score);
    Ref<TeamScoreUI> FindTeam(TeamColor teamColor) const;
    Color ScoreColorOf(TeamColor teamColor) const;

    Ref<SceneObject> _uiGroup;
    Ref<SceneObject> _privateScoreUIGroup, _teamScoreUIGroup;
    std::vector<Ref<PlayerScoreUI>> _privateScoreUIList;
    std::vector<Ref<TeamScoreUI>> _teamScoreUIList;
    float _rankSpacing = 8;      // between two rows
    float _rankMoveTime = 0.35f; // in which they change places
    UpperScoreUI _privateUpperScoreUI;
    TeamUpperScoreUI _teamUpperScoreUIList_Team_Team, _teamUpperScoreUIList_Team_Team_Team;
    std::vector<TeamColorData> _teamColorList;
    int _teamUpperScoreUIMyFontSize = 56, _teamUpperScoreUIOtherFontSize = 36; // of the best team and of the others
    ScorePulse _scorePulse;                                                    // of a total

    TeamSetting _teamSetting{};
    const TeamUpperScoreUI* _currentTeamUpperScoreUI = nullptr; // none where there is one total, or none at all
};
