/*
 * Describes the base without fields; its input handlers do nothing until overridden.
 */
#include "client/rhythm/notes/BaseNoteController.h"

DESCRIBE(BaseNoteController)
