/*
 * Quality levels in rising order; other code compares and clamps them.
 */
#pragma once

#include "engine/core/Describe.h"

enum class QualityLevelType : int { Low, Medium, High, MAX };
DESCRIBED_ENUM(QualityLevelType)
