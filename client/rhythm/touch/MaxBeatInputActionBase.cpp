/*
 * Registers the base of the button actions; its start and stop do nothing.
 */
#include "client/rhythm/touch/MaxBeatInputActionBase.h"

DESCRIBE(MaxBeatInputActionBase)
