/*
 * Registers the list component, which has no described fields of its own.
 */
#include "client/login/servers/ServerListScrollController.h"

DESCRIBE(ServerListScrollController)
