/*
 * Goes through the whole machine table and hands those that may be opened again to the shared
 * machine list. It does so on opening and after each successful packet result, so a machine just
 * opened can drop out.
 */
#include "client/mall/gacha/book/PopCostumeGachaReOpenList.h"

#include "client/data/CSVDataManager.h"
#include "client/mall/gacha/book/CostumeGachaBookList.h"

DESCRIBE(PopCostumeGachaReOpenList, _costumeGachaList)

void PopCostumeGachaReOpenList::Open() {
    OpenPop();
    _costumeGachaList->Initialize();
    LoadScrollData_CostumeGacha();
}

void PopCostumeGachaReOpenList::LoadScrollData_CostumeGacha() {
    std::vector<CostumeGachaUtility::MasterRow> machines;
    // The cost is left out of the check, so a machine the player can't afford yet isn't dropped
    // for that.
    for (const CostumeGachaUtility::MasterRow& machine : CSVDataManager::COSTUME_GACHA_MASTER)
        if (CostumeGachaUtility::IsValidCostumeGachaReOpen(machine, /*checkNeedItem=*/false, /*useErrorMsg=*/false))
            machines.push_back(machine);
    _costumeGachaList->ShowMachines(machines, /*resetScrollPosition=*/true);
}

void PopCostumeGachaReOpenList::PacketResultCallback(PacketHeader header, int result) {
    if (Succeeded(result)) LoadScrollData_CostumeGacha();
}
