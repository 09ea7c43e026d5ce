#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;
class NavigationAgent;

// Lets one dancer walk through a room in three dimensions.
class GameRoomPlayerMover : public CommonBehaviour {
    COMPONENT(GameRoomPlayerMover, CommonBehaviour)
public:
    const Ref<Transform>& Root() const { return _root; }
    const Ref<NavigationAgent>& Agent() const { return _agent; }
    bool IsMove() const { return _move.IsRunning(); }
    void SetAvatarAnimator(const Ref<Animator>& animator) { _animator = animator; }
    void SetMove(Vector3 position); // nowhere, unless he can get there
    void SetMoveImmediately(Vector3 position, float rotateY);

private:
    Task<> MoveProcess(Vector3 position);
    void SetSpeed(float speed);

    Ref<Transform> _root;
    Ref<NavigationAgent> _agent;
    Ref<Animator> _animator;
    TaskHandle _move;
};
