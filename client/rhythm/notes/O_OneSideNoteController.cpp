/*
 * Describes the one-handed board, which adds no fields or handlers of its own.
 */
#include "client/rhythm/notes/O_OneSideNoteController.h"

DESCRIBE(O_OneSideNoteController)
