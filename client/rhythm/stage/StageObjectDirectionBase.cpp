/*
 * Describes the base component, which has no fields to list.
 */
#include "client/rhythm/stage/StageObjectDirectionBase.h"

DESCRIBE(StageObjectDirectionBase)
