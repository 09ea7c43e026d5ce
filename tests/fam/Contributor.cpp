#include "server/Accounts.h"
#include "server/Bag.h"
#include "server/FamList.h"

// A simple member of somebody else's fam, for which he has won a chest.
static const Given contributor("Contributor", [](Caller& caller) {
    constexpr int64_t PartyChest = 2;
    FamList& list = caller.World.Common<FamList>();
    const auto fam = std::ranges::find(list.Fams, "SoftShoes", [](const auto& fam) { return fam.second.Name; });
    list.Enter(caller, fam->first, caller.UserSeq, Fams::FamPosition::Normal);
    Bag(caller).Grant(ObtainType::Item_Fam_Event_Box, PartyChest, 1);
});
