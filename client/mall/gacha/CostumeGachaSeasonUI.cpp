/*
 * Builds the list of machines that the player can still draw from and shows it as pages, or an
 * empty notice instead. The list is rebuilt when the panel opens and when an answer may change
 * which machines belong in it; other news only redraws the cards.
 */
#include "client/mall/gacha/CostumeGachaSeasonUI.h"

#include "client/data/CSVDataManager.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/CostumeGachaSeason_ScrollController.h"
#include "client/mall/gacha/book/PopCostumeGachaReOpenList.h"
#include "client/net/NetDataManager.h"

DESCRIBE(CostumeGachaSeasonUI, _scrollController, _emptyObject, OnClickCostumeGachaReOpen)

std::vector<CostumeGachaUtility::MasterRow> CostumeGachaSeasonUI::SeasonGachaList() {
    const CostumeGachaNetData& store = NetDataManager::CostumeGachaNetData();
    std::vector<CostumeGachaUtility::MasterRow> machines;
    for (const CostumeGachaUtility::MasterRow& machine : CSVDataManager::COSTUME_GACHA_MASTER)
        if (!store.IsCostumeGachaComplete(machine->MasterIndex) && store.IsOpenCostumeGacha(machine))
            machines.push_back(machine);
    // The order comes from the machine's number and not from the table, so pages keep their places
    // between reloads.
    std::ranges::stable_sort(machines, {}, [](const auto& machine) { return machine->MasterIndex; });
    return machines;
}

void CostumeGachaSeasonUI::Open() {
    OpenPanel("back_costumegacha");
    LoadScrollData_CostumeGacha();
}

void CostumeGachaSeasonUI::LoadScrollData_CostumeGacha() {
    const auto machines = SeasonGachaList();
    _scrollController->GetObject().SetActive(!machines.empty());
    _emptyObject->SetActive(machines.empty());
    // An empty list is not loaded: the hidden scroller keeps its old pages until machines are
    // there again.
    if (!machines.empty()) _scrollController->LoadPages(machines);
}

void CostumeGachaSeasonUI::OnClickCostumeGachaReOpen() {
    if (auto popup = PopCostumeGachaReOpenList::CreatePopup()) popup->Open();
}

void CostumeGachaSeasonUI::PacketResultCallback(PacketHeader header, int result) {
    if (!Succeeded(result)) return;
    // A claimed last reward removes a machine and a reopening adds one, so the pages are loaded
    // anew from the first. A draw or a carnival changes only what the cards say, and the player
    // stays on his page.
    if (header == COSTUMEGACHA_MINOR::CompleteReward || header == COSTUMEGACHA_MINOR::ReOpenGacha)
        LoadScrollData_CostumeGacha();
    else
        _scrollController->RefreshContentList();
}

void CostumeGachaSeasonUI::OnPlayerChanged(const PlayerChanges& news) {
    if (news.Items) _scrollController->RefreshContentList();
}
