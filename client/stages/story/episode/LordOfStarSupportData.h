#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/NpcTables.h"
#include "protocol/PveWaiting.h"

enum class LordOfStarSupportType : int { Friend, NPC };

// Somebody who can dance in the player's team.
struct LordOfStarSupportData {
    int DataIndex = 0; // its place in the list
    bool IsSelect = false;
    LordOfStarSupportType supportType{};
    Messages::LordOfStarFriendUserData UserData; // of a friend
    TableRow<NpcCSVData> NpcData;                // of a dancer whom the computer plays

    int64_t Index() const { return supportType == LordOfStarSupportType::NPC ? NpcData->Index : UserData.UserSeq; }
    bool IsSamePerson(const LordOfStarSupportData& other) const {
        return supportType == other.supportType && Index() == other.Index();
    }
};
