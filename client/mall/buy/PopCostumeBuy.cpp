#include "client/mall/buy/PopCostumeBuy.h"

DESCRIBE(PopCostumeBuy)

void PopCostumeBuy::Open(const TableRow<CostumeCSVData>&) { OpenPop(); }
void PopCostumeBuy::Open(const TableRow<Couple_CostumeCSVData>&) { OpenPop(); }

void PopCostumeBuy::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) ClosePop();
}
