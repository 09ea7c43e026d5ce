#pragma once

#include "client/avatar/AvatarManager.h"
#include "client/base/UniqueRandom.h"
#include "client/rhythm/GameType.h"
#include "client/rhythm/stage/dancers/GameLobbyAvatarDataInfo.h"

class AnimationClip;
class HeadArrowController;
class JudgeMentAvatarEffectController;
class ObjectPositionTracker;
class StageAvatarFormationController;

// The dancers of a game: brings them onto the stage, and has them dance, miss, win and lose. A slot without a dancer
// changes nothing.
class GameModeAvatarController : public CommonBehaviour {
    COMPONENT(GameModeAvatarController, CommonBehaviour)
public:
    static constexpr int MaxPlayCount = 6;

    struct GameModeAvatarInfo {
        GameLobbyAvatarDataInfo GamelobbyAvatarData;
        AvatarManager::Loan GameModeAvatar;
        TaskHandle waitTransitionCor; // a motion that waits until the dancer can begin it

        void ClearWaitTransitionCor() { waitTransitionCor.Stop(); }
        void Clear(); // gives the avatar back
    };

    void Initialize(); // before the dancers come, and again when the game takes over
    // False when there is no formation for such a game: then nobody comes. Who has no place in it doesn't come either.
    bool SetAvatarInfo(std::vector<GameLobbyAvatarDataInfo> avatarBaseList, GameType gameType,
                       GameCategory gameCategory, TeamSetting teamSetting, TeamFormationType teamFormationType);
    void RemoveAvatar(int slotIndex);
    void RemoveAllAvatar();

    // The dancers as they were placed, the leader first. A pointer holds until one of them goes.
    std::vector<GameModeAvatarInfo>& GameModeAvatarData() { return _gameModeAvatarData; }
    GameModeAvatarInfo* GetAvatarInfo(int slotIndex);
    Ref<Transform> GetSlotIndexAvatarPositionTransform(int slotIndex); // its place in the formation
    const Ref<StageAvatarFormationController>& FormationController() const { return _formationController; }
    void ChangeFormationToRank(int currentRankerIndex); // a slot
    void ChangeFormationToRank(TeamColor currentRankerTeamColor);

    // A clip that isn't there is that of the index.
    void PlayAnimation(int slotIndex, const Shared<AnimationClip>& clip, int motionIndex);
    void PlayAnimationMiss(int slotIndex);
    void PlayAnimationIdleAllAvatar();
    void PlayResultMotion(bool success);
    void RidUvevPlayResultMotion() { PlayResultMotion(/*success=*/true); }
    void ChangeSpeedCallback(float speed); // 1 is for 120 beats a minute
    float Speed() const { return _speed; }

    // The marker over the player's own dancer, in the games that have one.
    void SetHeadArrow();
    void SetEnableArrow(bool isenable);
    // Without `isJudgeMentAction` only a run of Perfects shows.
    void ShowJudgement(int slotIndex, Judgement judgement, int xPerfect, bool isJudgeMentAction);
    void ShowAvatarFinishPlaneEffect(int slotIndex, bool isFinish, Judgement judgement);
    void ShowAvatarFinishPlaneEffectLordOfStar(bool isFinish, Judgement playerJudgment, Judgement npcJudgement);
    void PushChatMessage(int slotIndex, const std::string& message);
    void PushChatEmoticon(int slotIndex, int64_t emoticonIndex);

private:
    // What women and men have each of their own.
    struct GenderMotions {
        std::vector<Shared<AnimationClip>> female, male;
        Shared<AnimationClip> Get(GenderType gender, int index = 0) const; // none when there is no such one
    };

    static GenderMotions LoadMotions(const char* name, int count);
    void LoadClips();
    void TargetFinishEffects();
    void PlaceAvatar(GameLobbyAvatarDataInfo dancer);
    void PlayIdle(const GameModeAvatarInfo& dancer);
    void PlayMiss(const GameModeAvatarInfo& dancer);
    void PlayDance(const Ref<AvatarController>& avatar, const Shared<AnimationClip>& clip, int motionIndex);
    Task<> PlayDanceLater(AvatarManager::Loan avatar, Shared<AnimationClip> clip, int motionIndex);
    Ref<AvatarController> AvatarOf(int slotIndex);
    Ref<AvatarController> AvatarWithArrow();
    void SetFinishEffect(int slotIndex, bool isShown);

    Ref<StageAvatarFormationController> _formationController;
    Ref<JudgeMentAvatarEffectController> _judgeMentAvatarEffectController;
    Ref<HeadArrowController> _headArrowController;
    std::vector<Ref<ObjectPositionTracker>> _finishAvatarEffects; // from slot 1 on

    std::vector<GameModeAvatarInfo> _gameModeAvatarData;
    GenderMotions _resultMotions, _resultFailMotions, _missMotions, _idleMotions;
    UniqueRandom _resultMotionRandom{0, 0}, _resultFailMaleMoationRandom{0, 0}, _resultFailFemaleMoationRandom{0, 0};
    float _speed = 0;
};
