#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"

class OwnCostumeInfo;

// The rules of the screens on which the player dresses up.
namespace WardrobeUtility {

// He is about to leave such a screen, on which his avatar shows this outfit. When it differs from what he wears, he is
// asked whether to keep it; what he no longer owns comes off in any case. Gives whether he may go now: not while the
// question is open, and not when the servers refuse.
using Question = Task<MessageBoxAnswer> (*)();
Task<MessageBoxAnswer> AskCostumeChange();
Task<bool> CheckCloseAndAvatarChange(EquipAvatarInfo shown, Question ask = &AskCostumeChange);

bool CheckExpireTime(const OwnCostumeInfo& costume); // if the player's time with it is over, a box says so

// Put a decoration on the player's costume and take it off, as far as that is possible; the services' answers tell of
// it. A decoration that is replaced or taken off is lost, so he is asked before.
void EquipDeco(const OwnCostumeInfo& costume, const TableRow<ItemCostumeDecoCSVData>& deco);
void RemoveDeco(const OwnCostumeInfo& costume, const TableRow<ItemCostumeDecoCSVData>& deco);

} // namespace WardrobeUtility
