/*
 * Fixes the table view's element type to a server group, leaving the behaviour to the base.
 */
#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/Session.h"

class ServerListScrollController : public TableViewController<Messages::UserServerGroupInfo> {
    COMPONENT(ServerListScrollController, TableViewController<Messages::UserServerGroupInfo>)
};
