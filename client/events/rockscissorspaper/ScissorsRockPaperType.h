/*
 * Numbers the hands so that a random pick can run from Scissors up to, but without, Max.
 */
#pragma once

#include "engine/core/Describe.h"

enum class ScissorsRockPaperType : int { None, Scissors, Rock, Paper, Max };
DESCRIBED_ENUM(ScissorsRockPaperType)
