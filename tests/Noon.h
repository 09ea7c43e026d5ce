#pragma once

#include "engine/core/DateTime.h"

// When tests begin, whatever the time is: none comes to another day than it began on because somebody started it late.
inline const DateTime Noon = DateTime::UtcNow().Date().AddHours(12);
