/*
 * Resolves one costume machine into the title and the odds that the inherited popup shows. A
 * machine whose master row is not found still opens the popup, but with an empty title, and the
 * odds asked for depend on the player's own gender as well as on the machine.
 */
#include "client/mall/gacha/machine/PopCostumeGachaProbability.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/obtain/ObtainProbUtility.h"
#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(PopCostumeGachaProbability)

void PopCostumeGachaProbability::Open(int64_t costumeGachaMasterIndex) {
    const auto machine = CostumeGachaUtility::GetCostumeGachaMasterTableData(costumeGachaMasterIndex);
    PopObtainProbInfo::Open(
        machine ? LanguageUtility::GetDescriptionFormat("costumegacha_popup_prob_info_gachainfo", machine->Title())
                : "",
        ObtainProbUtility::CostumeGachaOdds(costumeGachaMasterIndex, NetDataManager::PlayerData().Gender));
}
