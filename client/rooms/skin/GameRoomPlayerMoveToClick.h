#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

class GameRoomPlayerMover;

// A short touch on the floor asks the server to let the player walk there.
class GameRoomPlayerMoveToClick : public CommonBehaviour {
    COMPONENT(GameRoomPlayerMoveToClick, CommonBehaviour)
public:
    void SetEnable(bool enable) { _isEnable = enable; }

protected:
    void LateUpdate() override;

private:
    void Click(Vector2 screen);
    std::optional<float> FaceOfWay(Vector3 target) const; // his direction at its end; none: he can't go there
    void ShowMarker(const Ref<SceneObject>& marker);
    void HideMarkers();

    Ref<SceneObject> _inValidPositionObject, _validPositionObject;
    float _validPositionActiveTime = 1;
    float _clickDelayTime = 2; // seconds after a request
    Ref<GameRoomPlayerMover> _player;
    bool _isEnable = false;
    double _touchBeganTime = 0, _nextClickTime = 0;
    TweenHandle _validPositionActionTween;
};
