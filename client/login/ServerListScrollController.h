#pragma once

#include "client/net/messages/Session.h"
#include "client/ui/TableViewController.h"

class ServerListScrollController : public TableViewController<Messages::UserServerGroupInfo> {
    COMPONENT(ServerListScrollController, TableViewController<Messages::UserServerGroupInfo>)
protected:
    float CellHeightAtIndex(int) override { return _baseheight; }

private:
    float _baseheight = 88;
};
