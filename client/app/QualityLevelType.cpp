/*
 * Registers the enumerators of QualityLevelType with the engine's description macro.
 */
#include "client/app/QualityLevelType.h"

DESCRIBE_ENUM(QualityLevelType, Low, Medium, High, MAX)
