#pragma once

#include "client/net/PacketCallbackBase.h"
#include "engine/tween/TweenHandle.h"
#include "protocol/Enums.h"

class Animator;
class Image;
class RectTransform;
class Slider;
class Sprite;
class TeamScoreUI;
class TextCountAnimation;

// One side of a dance against a crew.
struct LegendCrewTeamUI {
    RECORD(LegendCrewTeamUI)
    Ref<TeamScoreUI> Board; // a row for each of its dancers
    Ref<TextCountAnimation> TotalText;
    int64_t TotalScore = 0;
};

// The scoreboard of a dance against a crew, with the leading team on top, and the fever: a gauge that grows with every
// row, and the one grade that counts while it is on.
class LegendCrewScoreJudgementEventUI : public PacketCallbackBase {
    COMPONENT(LegendCrewScoreJudgementEventUI, PacketCallbackBase)
    PACKET_CALLBACK(GAMEROOM_MINOR::NTFLeaveGameRoomDancer, GAMEROOM_MINOR::NTFKickGameRoomDancer)
public:
    void Initialized(float bpmSpeed); // for the dancers of the room; 1 is a tempo of 120
    void EnableUI(bool enable) { _uiGroup->SetActive(enable); }

    void TextAnimationInit(int64_t playerTeam, int64_t npcTeam); // the totals, without counting
    void SetScore(int slotIndex, int64_t totalScore);            // of one dancer, without changing the totals
    void UpdateScore(int slotIndex, int64_t addScore);
    void PacketResultCallback(PacketHeader header, int result) override;

    void JudgementEventTween(int sliderValue); // tenths; once it is full, the fever is seen everywhere
    void ClearJudgementEventImage();
    void SetJudgement(Judgement judgement); // the grade that counts for the next row
    void OffJudgement();

protected:
    void Wake() override;

private:
    LegendCrewTeamUI& TeamOf(int slotIndex);
    void FillTeam(LegendCrewTeamUI& team, bool isCrew);
    void UpdateRank();
    float SecondPlace(const Ref<TeamScoreUI>& first) const; // below the leading board
    void MoveGauge(float value, Action<void()> onComplete);
    void ShowFever();
    void HideFever();

    Ref<SceneObject> _uiGroup;
    LegendCrewTeamUI _playerTeam, _npcTeam;
    Color _playerTeamColor, _npcTeamColor;
    float _rankMoveTime = 0.35f;

    Ref<Slider> _slider;
    float _tweenTime = 0.3f;
    Ref<Image> _judgementImage;
    std::vector<Shared<Sprite>> _judgementSprites; // from Bad to Perfect
    Ref<Animator> _judgmentEventAnimator, _judgmentEventLightAnimator;
    Ref<SceneObject> _normalCaption, _eventCaption;

    float _firstPlace = 0; // the height of the leading board
    TweenHandle _judgementGaugeTween;
};
