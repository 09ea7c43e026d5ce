/*
 * Fixes the table's row type to UserServerGroupInfo; the behaviour comes from the base class.
 */
#pragma once

#include "client/net/messages/Session.h"
#include "client/ui/TableViewController.h"

class ServerListScrollController : public TableViewController<Messages::UserServerGroupInfo> {
    COMPONENT(ServerListScrollController, TableViewController<Messages::UserServerGroupInfo>)
};
