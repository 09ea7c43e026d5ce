#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "protocol/Room.h"

class Image;
class PlayerScoreUI;
class RankBadge;
class RectTransform;
class Sprite;

// A team on the scoreboard, with a row for each of its dancers.
class TeamScoreUI : public CommonBehaviour {
    COMPONENT(TeamScoreUI, CommonBehaviour)
public:
    using PlayerList = std::vector<const Messages::RoomUserDancer*>;

    void Initialize(); // nobody's
    void SetTeamScoreUI(::TeamColor teamColor, const PlayerList& playerList, int rank, int maxMemberCount,
                        Color scoreColor);
    void SetTeamScore(int64_t userSeq, int64_t totalScore);
    void SetRank(int rank);
    void SetRankAnimaion();
    void Remove(int slotIndex);
    void SetInitializeIsMe(bool isMe); // shows the board before anybody is on it

    // What couples have besides.
    void EnableCoupleDanceUI();
    void SetCoupleDanceGauge(float rate); // percent
    void SetCoupleDanceLoveLoveTime(bool isLoveLoveTime);

    ::TeamColor TeamColor() const { return _currentTeamColor; }
    int CurrentRank() const { return _currentRank; }
    int64_t CurrentScore() const; // of all its dancers
    Ref<PlayerScoreUI> GetPlayerScoreUI(int64_t userSeq) const;

private:
    Ref<SceneObject> _uiGroup;
    Ref<Image> _bgImage;
    Shared<Sprite> _defaultBgSprite, _myTeamBgSprite;
    Ref<RankBadge> _rank;
    std::vector<Ref<PlayerScoreUI>> _playerScoreUIList;
    float _boardHeight = 16, _minLayoutValue = 40; // heights without dancers, and for each of them
    Ref<SceneObject> _coupleDanceUIGroup, _loveloveTimeBGObject;
    Ref<RectTransform> _coupleGaugeRectTransform;
    float _coupleGaugeMaxValue = 57; // its height when it is full

    ::TeamColor _currentTeamColor{};
    int _currentRank = 0;
};
