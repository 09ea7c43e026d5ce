/*
 * Lists the level names; keep them in step with the enum.
 */
#include "client/app/options/QualityLevelType.h"

DESCRIBE_ENUM(QualityLevelType, Low, Medium, High, MAX)
