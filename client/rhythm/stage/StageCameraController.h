#pragma once

#include "client/rhythm/stage/StageCameraSet.h"

enum class CameraSetType : int { None, Intro, Random, Reaction, Finish, Result, Fixed };
DESCRIBED_ENUM(CameraSetType)

struct StageCameraSetWithStage {
    RECORD(StageCameraSetWithStage)
    int stageIndex = 0;
    std::vector<Ref<StageCameraSet>> camSets;
};

// Films a game: plays the sets of a purpose one after the other, and random ones whenever nothing else is asked for.
class StageCameraController : public CommonBehaviour {
    COMPONENT(StageCameraController, CommonBehaviour)
public:
    static constexpr int DISABLE_PRIORITY = 0, ENABLE_PRIORITY = 10;
    using Sets = std::vector<Ref<StageCameraSet>>; // may have gaps

    void Initialize();
    void Setup(int stageIndex, Action<void(CameraSetType)> onSetFullyFinished);

    // The seconds that it will take; 0 for random sets and for a refusal. Only `isChangeFixed` leaves the fixed camera.
    float PlayWithType(CameraSetType type, bool isChangeFixed);
    float PlayWithTypeInternal(CameraSetType type, bool preventRandomReplay, bool isChangeFixed);
    float GetTotalTimeLength(CameraSetType type) const;
    const Sets& SetsOf(CameraSetType type) const;
    void OnBPMSpeedNormalizedModified(float speedNormalized); // only the reaction follows the tempo
    void DisableAllSet();

protected:
    void Update() override;

private:
    Task<> PlaySequence(Sets sets, CameraSetType setType);
    Task<> PlayRandom(Ref<StageCameraSet> camSet);
    Ref<StageCameraSet> DrawRandomSet();
    void SetEnableSet(const Ref<StageCameraSet>& camSet, bool enable);

    std::vector<StageCameraSetWithStage> _introGroupTaggedByStage;
    Sets _randomSet, _reactionSet, _finishSet, _resultSet, _fixedSet;

    Sets _allManagedSet, _currentIntroSet;
    Ref<StageCameraSet> _prevSet;
    TaskHandle _playing;
    Action<void(CameraSetType)> _onSetFullyFinished;
    int _prevRandomIndex = -1;
    bool _switchToRandomCam = false;
    CameraSetType _currentCamTypePlaying = CameraSetType::None;
};
