#pragma once

#include "client/rhythm/GameType.h"
#include "client/rhythm/stage/dancers/StageAvatarFormationSingle.h"
#include "client/rhythm/stage/dancers/StageAvatarFormationTeam.h"
#include "engine/tween/Tween.h"

class AvatarController;

// Knows a formation for every kind of game. They lie below it, switched off, to be copied. During a game the leader has
// the front place.
class StageAvatarFormationController : public CommonBehaviour {
    COMPONENT(StageAvatarFormationController, CommonBehaviour)
public:
    // In the order in which they get their places. False when there is no formation for such a game.
    bool Initialize(const std::vector<GameLobbyAvatarDataInfo>& avatarInfoList, GameType gameType,
                    GameCategory gameCategory, TeamSetting teamSetting, TeamFormationType teamFormationType);
    // None for what is never played.
    Ref<StageAvatarFormationBase> SelectTemplate(int dancerCount, GameType gameType, GameCategory gameCategory,
                                                 TeamSetting teamSetting, TeamFormationType teamFormationType) const;

    // A user index is a slot. Who has no place stays where he is.
    void AttachAvatar(const Ref<AvatarController>& avatar, int userIndex, TeamColor teamColor);
    Ref<Transform> GetMemberTransform(int userIndex, TeamColor teamColor) const;
    Ref<Transform> GetTeamTransform(TeamColor teamColor) const;

    // Who still leads a moment later comes to the front.
    void ChangeFormationToRank(int nextTopUserIndex);
    void ChangeFormationToRank(TeamColor nextTopTeamColor);

private:
    using TeamFormations = std::vector<Ref<StageAvatarFormationTeam>>;

    void OnceHeStaysAhead(int leader, std::function<void()> change);
    bool SwapPositions(const Ref<Transform>& front, const Ref<Transform>& next);

    std::vector<Ref<StageAvatarFormationSingle>> _singleFormations;
    TeamFormations _teamFormations, _coupleTeamFormations, _lordOfStarTeamFormations, _starAcademyTeamFormations,
        _legendCrewTeamFormations;
    float _moveTweenDuration = 0.3f;

    Ref<StageAvatarFormationBase> _currentFormation;
    int _dancerCount = 0;
    TeamFormationType _teamFormationType{};
    TweenHandle _moveTween, _change;
    int _leader = 0; // as the scores say: a slot, or the colour of a team
    int _curTopRankUserIndex = 0;
    TeamColor _curTopRankTeamColor{};
    Vector3 _topRankFormationPosition;
};
