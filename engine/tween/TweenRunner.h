#pragma once

#include "engine/tween/Tween.h"

// Steps all tweens and delayed calls in the order in which they began.
class TweenRunner {
public:
    static TweenRunner& Instance();

    TweenHandle Start(std::unique_ptr<TweenPath> path, float seconds, TweenOptions options);
    void Step(); // once a frame
    void Clear();
    // A scene that was loaded in the last frame made it long, which must not count for what the scene brought.
    bool IsFirstFrameOfScene() const;

private:
    friend class TweenHandle;
    TweenRunner();
    void Advance(RunningTween& tween);
    static void Begin(RunningTween& tween);
    static void Go(RunningTween& tween, float ratio);
    static void End(RunningTween& tween); // at the end of its last pass
    void RemoveEnded();

    std::vector<std::shared_ptr<RunningTween>> _tweens, _ended;
    uint32_t _phase = 0;
    int64_t _loadFrame = -2; // in which a scene was loaded last
};
