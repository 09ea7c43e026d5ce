#pragma once

#include "client/stages/broadcast/show/chat/StageShowDancerChattingUI.h"
#include "client/stages/story/games/PveContent.h"
#include "engine/tween/TweenHandle.h"

class ReactionMotionController;
class ShowDancerAIChat;
class StageReactionTimeUI;

// A dance on air. Its points fly to the gauge, which counts down to the end of the show; once the audience is moved
// enough it takes its moment: five bars with the crowd, the sponsors' balloons and a burst of chat, and no notes.
class ShowDancerContent : public PveContent {
    COMPONENT(ShowDancerContent, PveContent)
public:
    Event<bool> OnReactionTime; // it begins, and it is over

    void Initialize(GameSystemBase& game) override;
    void SetStartEnableUI() override;
    void GameMusicEnd() override;
    PendingRequest RequestResult() override;
    bool IsClear() const override;
    void ShowResult() override;

    int ShowDancerStageId() const { return _showDancerStageId; } // that is danced: with the result it is the next one
    void PlayFinishAction(bool isMiss);
    void SetTotalScore(int64_t totalScore, int goodIconCount);
    void SetReactionGauge(float reactionTimeGauge);

    static constexpr int ReactionMadiCount = 5, FinishMadiCount = 4;

private:
    using ChatUsers = std::vector<StageShowDancerChattingUI::ReferenceUserInfo>;

    bool IsOver() const; // answers can still come, but the stage belongs to the result
    void AddScore(int64_t addScore);
    void Chat(ShowDancerChatType type);
    ChatUsers SetChatUserInfo() const;
    template <class F> void After(int madiCount, F call);

    void ReactionTimeCallback();
    void PlayBalloons();
    void PlayChatBurst();
    void EndReactionTime();

    Ref<ReactionMotionController> _reactionMotionController;
    Ref<ShowDancerAIChat> _aiChatUI;
    Ref<StageReactionTimeUI> _stageReactionTimeUI;
    Ref<SceneObject> _triumph; // nothing is lacking any more

    int _showDancerStageId = 0;
    int64_t _prevScore = 0;           // up to the last bar that brought any
    TweenHandle _directionDelayTween; // what comes next in a reaction time
};
