/*
 * Fetches the magazine's pages and shows them as tabs, one page open at a time. Open hides
 * everything and keeps the wanted tab and the way of opening in fields, since Load needs them
 * after its wait for the servers. Load then either hands over to LoadScrollList, which ends by
 * selecting the first tab, or closes the popup.
 */
#include "client/community/magazine/PopMagazine.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/ListExtension.h"
#include "client/community/magazine/MagazineNetData.h"
#include "client/community/magazine/MagazinePacket.h"
#include "client/community/magazine/MagazineTabScrollController.h"
#include "client/community/magazine/MagazineUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"

DESCRIBE(PopMagazine, _uiGroup, _raycastBlockImage, _tabScrollController, _magazineUIList)

Ref<IPopUp> PopMagazine::OpenBySelf() {
    // Saved before the popup is created, so the time counts even when none comes up.
    OffLineDataManager::LocalUserData.LastAutoOpenMagazineTime = DateTime::UtcNow().ticks;
    OffLineDataManager::LocalUserData.Save();
    Ref<PopMagazine> popup = CreatePopup();
    if (popup) popup->Open(MagazineType::None, OpenType::Main);
    return popup;
}

void PopMagazine::Open(MagazineType magazine, OpenType openType) {
    OpenPop();
    _uiGroup->SetActive(false);
    _raycastBlockImage->SetActive(false);
    for (const Ref<MagazineUI>& page : _magazineUIList) page->Close();
    _firstOpenTab = magazine;
    _openType = openType;
    StartTask(Load());
}

Task<> PopMagazine::Load() {
    const RequestResult result = co_await PacketManager::GetPacketProc<MagazinePacket>().RequestMagazineEnter();
    result.ShowLoss();
    const bool isEmpty = NetDataManager::MagazineNetData().MagazineInfoList.empty();
    if (result.IsSuccess() && !isEmpty) co_return LoadScrollList(_firstOpenTab);
    // An answered refusal shows a message either way. Success without pages does so only for a
    // Button opening; one by itself closes silently.
    if (result.IsAnswered() && !(result.IsSuccess() && _openType == OpenType::Main))
        MessageBoxUtility::MessageBoxConfirm(
            LanguageUtility::GetDescription(result.IsSuccess() ? "magazine_error_nodata" : "magazine_error_confirm"));
    ClosePop();
}

// In another order each time.
void PopMagazine::LoadScrollList(MagazineType magazine) {
    std::vector<MagazineType> tabs;
    for (const Messages::MagazineInfo& page : NetDataManager::MagazineNetData().MagazineInfoList)
        tabs.push_back(page.MagazineType);
    ListExtension::Shuffle(tabs);
    // The wanted tab moves to the front: B out of C, A, B gives B, C, A. One that isn't listed
    // changes nothing.
    if (std::erase(tabs, magazine) > 0) tabs.insert(tabs.begin(), magazine);
    _uiGroup->SetActive(true);
    _raycastBlockImage->SetActive(true);
    _tabScrollController->LoadData(tabs);
    _tabScrollController->ResetScrollPosition();
    // Needs at least one tab, which Load has checked.
    OnSelectTab(tabs.front());
}

void PopMagazine::OnSelectTab(MagazineType magazine) {
    // Must run before _curMagazineType changes, as it finds the old page by it.
    for (const Ref<MagazineUI>& page : _magazineUIList)
        if (page->CurMagazineType() == _curMagazineType) page->Close();
    _curMagazineType = magazine;
    for (const Ref<MagazineUI>& page : _magazineUIList)
        if (page->CurMagazineType() == magazine) page->Open();
    _tabScrollController->SelectContent(magazine);
}
