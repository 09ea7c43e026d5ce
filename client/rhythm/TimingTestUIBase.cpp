#include "client/rhythm/TimingTestUIBase.h"

DESCRIBE(TimingTestUIBase)
