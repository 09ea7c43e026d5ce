/*
 * Shows the fam's coin history, from the stored list or after the servers answer. A refusal or a
 * lost answer clears the list and closes the popup.
 */
#include "client/fam/scene/PopFamCoinTimeLine.h"

#include "client/fam/FamNetData.h"
#include "client/fam/scene/FamCoinTimeLineScrollController.h"
#include "client/net/NetDataManager.h"

DESCRIBE(PopFamCoinTimeLine, _scrollController, _emptyObject)

void PopFamCoinTimeLine::Open() {
    OpenPop();
    // Hidden until the list is known, or waiting would look like an empty history.
    _emptyObject->SetActive(false);
    // If a refresh is under way, PacketResultCallback draws instead.
    if (!NetDataManager::FamNetData().FamCoinTimeLine.CheckRefresh()) UpdateUI();
}

void PopFamCoinTimeLine::PacketResultCallback(PacketHeader header, int result) {
    if (Succeeded(result))
        UpdateUI();
    else
        GiveUp();
}

void PopFamCoinTimeLine::GiveUp() {
    NetDataManager::FamNetData().FamCoinTimeLine.Clear(); // the next visit asks again
    ClosePop();
}

void PopFamCoinTimeLine::UpdateUI() {
    std::vector<std::string> lines;
    for (const auto& line : NetDataManager::FamNetData().FamCoinTimeLine.TimeLineList)
        lines.push_back(line.GetLanguage());
    _emptyObject->SetActive(lines.empty());
    _scrollController->LoadData(lines);
}
