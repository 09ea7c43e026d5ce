#pragma once

#include "client/base/CommonBehaviour.h"

class ObjectLookAtTracker;

// The bubble over a thing that can be used: it shows while the player is near.
class GameRoomInteractiveObjectStateUI : public CommonBehaviour {
    COMPONENT(GameRoomInteractiveObjectStateUI, CommonBehaviour)
public:
    void SetInteractiveState(bool isInside) { _uiGroup->SetActive(isInside); }

protected:
    void Wake() override;
    void Start() override;

private:
    Ref<SceneObject> _uiGroup;
    Ref<ObjectLookAtTracker> _objectLookAtTracker;
};
