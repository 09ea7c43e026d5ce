/*
 * Walks a dancer to a place through the navigation agent, or puts him there at once, while the
 * animator's "Speed" is switched between 1 and 0 to match.
 */
#include "client/rooms/skin/GameRoomPlayerMover.h"

#include "engine/animation/Animator.h"
#include "engine/navigation/NavigationAgent.h"

DESCRIBE(GameRoomPlayerMover, _root, _agent)

void GameRoomPlayerMover::SetSpeed(float speed) {
    if (_animator) _animator->SetFloat("Speed", speed);
}

void GameRoomPlayerMover::SetMove(Vector3 position) {
    if (!_agent->CalculatePath(position).isComplete) return;
    // One walk at a time: an older one would set the speed to 0 while he still walks.
    _move.Stop();
    _move = StartTask(MoveProcess(position));
}

Task<> GameRoomPlayerMover::MoveProcess(Vector3 position) {
    _agent->SetDestination(position);
    SetSpeed(1);
    co_await Wait::NextFrame();
    // A disabled agent ends the wait too.
    co_await Wait::Until(
        [this] { return !_agent->IsEnabled() || _agent->RemainingDistance() <= _agent->StoppingDistance(); });
    SetSpeed(0);
}

void GameRoomPlayerMover::SetMoveImmediately(Vector3 position, float rotateY) {
    _move.Stop();
    SetSpeed(0);
    _agent->Warp(position);
    _root->SetRotation(Quaternion::AngleAxis(rotateY, {0, 1, 0}));
}
