#pragma once

#include "engine/core/Describe.h"

// What a dance belongs to.
enum class GameType : int { None, ShowDancer, RidUvev, ShowPuzzle, StarAcademy, LordOfStar, DancerPromotion };
DESCRIBED_ENUM(GameType)
