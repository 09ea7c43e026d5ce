#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Player.h"

// Tells the servers which tutorials are done.
class TutorialPacket : public BasePacket {
public:
    TutorialPacket();
    PendingRequest RequestTutorialComplete(TutorialType tutorial);
    PendingRequest RequestTutorialBuyCostume(); // the free costume, with which the mall's tutorial is done

private:
    void RecvTutorialComplete(const Messages::TutorialCompleteRes& data);
    void RecvTutorialBuyCostume(Messages::TutorialBuyCostumeResult result, const Messages::TutorialBuyCostumeRes& data);
};
