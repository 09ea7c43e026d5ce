#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/RectTransform.h"

// Where things may pop up, next to each other as far as there is room. Places are those of the zones' own parent.
namespace SpawnZones {

constexpr int RANDOMIZE_POS_MAX_TRY_CNT = 40;

// For something of that size; a place that covers none of the others, if one can be found. There must be a zone.
Vector2 GetSpawnPos(const std::vector<Ref<RectTransform>>& zones, Vector2 size, const std::vector<Rect>& others);

} // namespace SpawnZones
