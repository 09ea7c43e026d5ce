/*
 * Describes the list controller, which names no fields or handlers.
 */
#include "client/login/ServerListScrollController.h"

DESCRIBE(ServerListScrollController)
