#pragma once

#include "client/base/CommonBehaviour.h"

class AnimationClip;
class Animator;
class GameRoomInteractiveObjectStateUI;
class GameRoomPlayerSlot;

// Something in a room that one dancer at a time can use: he sits down, plays, swings.
class GameRoomInteractiveObject : public CommonBehaviour {
    COMPONENT(GameRoomInteractiveObject, CommonBehaviour)
public:
    const Ref<Transform>& CheckDistanceTransform() const { return _checkDistanceTransform; }
    float CheckDistance() const { return _checkDistance; }
    const Ref<Transform>& EndTransform() const { return _interactiveEndTransform; }
    bool IsOccupy() const { return _isOccupy; }

    void StartInteractiveAction(const Ref<GameRoomPlayerSlot>& playerSlot);
    void EndInteractiveAction();
    void SetObjectInsideAnimation(bool isInside); // the player is near

private:
    void SetAction(bool isUsed);
    void Place(const Ref<Transform>& place) const;
    Ref<Animator> AvatarAnimator() const; // none when its user isn't seen

    Ref<Transform> _checkDistanceTransform;
    float _checkDistance = 3; // metres
    Ref<Animator> _interactiveInsideObjectAnimator;
    Ref<Transform> _interactiveStartTransform, _interactiveEndTransform; // where its user is during the use, and then
    std::vector<Ref<Animator>> _interactiveActionAnimator;
    Shared<AnimationClip> _maleAvatarDefaultAnimationClip, _femaleAvatarDefaultAnimationClip;
    Shared<AnimationClip> _maleAvatarNextAnimationClip, _femaleAvatarNextAnimationClip; // may be none
    Ref<GameRoomInteractiveObjectStateUI> _gameRoomInteractiveObjectStateUI;

    bool _isOccupy = false;
    Ref<GameRoomPlayerSlot> _playerSlot;
};
