#pragma once

#include "client/base/ObjectPool.h"
#include "engine/render/LineRenderer.h"

using MaxBeatSameLinePool = ObjectPool<LineRenderer>;

// The line between two notes that are to be hit together.
class MaxBeatSameLine {
public:
    void Take(MaxBeatSameLinePool& pool); // shows nothing yet
    void Release() { std::exchange(_line, nullptr).Release(); }
    bool IsShown() const { return bool(_line); }
    void Draw(Vector3 from, Vector3 to, float width); // level, halfway between them

private:
    ObjectPoolWrapper<LineRenderer> _line;
};
