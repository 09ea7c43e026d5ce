#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/data/CSVTable.h"
#include "client/data/tables/NpcTables.h"

class Sprite;
class UserProfileUI;

// The dancers whom the computer plays.
namespace NpcUtility {

TableRow<NpcCSVData> GetNpcTableData(int npcIndex);
EquipAvatarInfo GetAvatarInfo(const NpcCSVData& row);
EquipAvatarInfo GetAvatarInfo(const SupporterCSVData& row);
Messages::ProfileInfo GetProfileInfo(const NpcCSVData& row);
Shared<Sprite> GetSprite(const NpcCSVData& row); // none when there is no such picture
void ShowProfile(UserProfileUI& profile, const NpcCSVData& row, int64_t frameIndex); // with his level

} // namespace NpcUtility
