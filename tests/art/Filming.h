#pragma once

#include "client/rhythm/stage/StageCameraController.h"

// What the tests of stages and of their shots share.
namespace Filming {

std::vector<CameraSetType> SharedPurposes(); // whose sets serve every stage: an intro flies over its own

// What every stage leaves free.
inline constexpr Bounds CamerasRoom{{0, 1.8f, -3.2f}, {7.2f, 3.5f, 11.2f}};
inline constexpr Bounds DancersRoom{{0, 1.3f, 0.2f}, {8.4f, 2.5f, 4}};
bool IsIn(const Bounds& room, Vector3 point);

// Calls back while the camera shows each of some moments of the set, from its first to its last.
void Film(StageCameraSet& set, int moments, const std::function<void()>& look);

} // namespace Filming
