#pragma once

#include "client/net/PacketCallbackBase.h"

// A page of the player's fam: see FamSceneJoinFamPanel. It hears of the servers while it is shown.
class FamSceneSubTab : public PacketCallbackBase {
    COMPONENT(FamSceneSubTab, PacketCallbackBase)
public:
    virtual void Open(); // as if it hadn't been there before
    virtual void Close();
    virtual void UpdateUI() {}
};
