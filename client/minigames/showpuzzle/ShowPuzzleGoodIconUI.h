#pragma once

#include "client/base/ObjectPool.h"
#include "client/minigames/showpuzzle/LikeIconUI.h"

// Sends likes from where they were earned to where they are counted.
class ShowPuzzleGoodIconUI : public CommonBehaviour {
    COMPONENT(ShowPuzzleGoodIconUI, CommonBehaviour)
public:
    void CreatePool();

    // `directionAfterEvent` is called whenever one arrives, or with `isOnce` only for the first one.
    void PlayGoodIconUI(Vector3 startPosition, int count, Action<void()> directionAfterEvent = {},
                        bool isOnce = false) {
        PlayGoodIconUI(std::vector{startPosition}, count, std::move(directionAfterEvent), isOnce);
    }
    // Each from one of the places.
    void PlayGoodIconUI(const std::vector<Vector3>& startPositions, int count, Action<void()> directionAfterEvent = {},
                        bool isOnce = false);

    float MaxTime() const { return _maxTime; } // of the longest flight so far

private:
    Ref<LikeIconUI> CreateIcon();
    float FlightTime();
    void Play(Vector3 startPos, Action<void()> directionAfterEvent);

    std::vector<Ref<Transform>> _startPoints; // their distances decide how long the flights are
    std::vector<Ref<Transform>> _midPoints;   // that pull at the curves
    Ref<Transform> _endPoint;
    TweenEaseType _moveEaseType = TweenEaseType::easeInQuad;
    float _lightEffectTime = 0.5f, _bombEffectTime = 0.5f;
    float _scaleMinValue = 0.7f, _scaleMaxValue = 1.2f;
    float _velocity = 7; // units of the world in a second
    float _randomRatio = 1;
    Ref<LikeIconUI> _baseLikeIconObject;
    Ref<SceneObject> _likeIconPoolRootObject;

    float _maxTime = 0;
    ObjectPool<LikeIconUI> _likeIocnPool;
};
