#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;
class DollyCart;
class VirtualCamera;

enum class FinishConditionType : int { Track, Timer, Animator };
DESCRIBED_ENUM(FinishConditionType)

// What says how long a set takes.
struct FinishVarGroup {
    RECORD(FinishVarGroup)
    FinishConditionType type = FinishConditionType::Track;
    float desiredTime = 0, aniTotalLength = 0;
};

// One shot of the stage: a virtual camera with whatever moves it.
class StageCameraSet : public CommonBehaviour {
    COMPONENT(StageCameraSet, CommonBehaviour)
public:
    static constexpr float INVALID_SPEED = -1;

    float TotalAnimationTime() const; // seconds for one pass

    // With `sync` it takes over, or leaves, at the end of the frame.
    void EnableCameraSet(bool enable, bool sync, int priority);
    void Replay(int priority) { EnableCameraSet(/*enable=*/true, /*sync=*/false, priority); }
    void ApplySpeed(float normalizedBPMSpeed);

protected:
    void Wake() override;

private:
    Task<> DelaySetActive(bool enable, int priority);
    void Switch(bool enable, int priority);
    void TryRetrieveOriCartSpeed();

    Ref<SceneObject> _objectGroup;
    Ref<VirtualCamera> _virtualCamera;
    Ref<DollyCart> _dollyCart;
    std::vector<Ref<Animator>> _anims;
    FinishVarGroup _finishVarGroup;
    float _desiredPlaySpeed = 1;

    float _configuredBPMSpeed = 1, _cartOriSpeed = INVALID_SPEED;
    TaskHandle _syncCo;
    bool _isEnable = false;
};
