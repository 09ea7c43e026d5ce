#include "client/data/tables/CostumeTables.h"
#include "server/Bag.h"
#include "server/Listeners.h"

static void GrantFirst(Caller& caller, EmoticonActionType type, int count) {
    for (TableRow<EmoticonCSVData> emoticon : caller.Tables.Rows<EmoticonCSVData>())
        if (emoticon->EmoticonType == type && count-- > 0)
            Bag(caller).Grant(ObtainType::Costume, emoticon->_costumeIndex, 1);
}

// Everybody begins with the faces that a first chat needs, and one that moves.
static void GrantFirstEmoticons(Caller& caller, const AccountMade&) {
    GrantFirst(caller, EmoticonActionType::Normal, 5);
    GrantFirst(caller, EmoticonActionType::Action, 1);
}
static const Listeners listeners(&GrantFirstEmoticons);
