/*
 * Shows the posts of the fam's board page by page, with a choice of order and a search by author.
 * Opening the tab, sorting, searching and a post just written all go through RequestFirstPage,
 * which empties the shared store and starts at page 0. LateUpdate then asks for further pages as
 * the list is scrolled. Answers reach PacketResultCallback, which moves _pageCount on and lets
 * UpdateUI draw what the store holds. Writing runs as a task of its own, which makes sure of the
 * number of posts left before it opens the popup.
 */
#include "client/fam/board/FamSceneSubTab_FamBoard.h"

#include "client/app/language/LanguageUtility.h"
#include "client/fam/FamBoardNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/board/FamSceneBoardScrollController.h"
#include "client/fam/board/PopFamBoardWritePost.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/net/ServerDay.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/SearchField.h"
#include "engine/ui/Dropdown.h"

using LanguageUtility::GetDescription;
using SharedDefine_Fam::FamBoardFilter;

DESCRIBE(FamSceneSubTab_FamBoard, _sortDropDown, _search, _emptyObject, _famSceneBoardScrollController,
         OnDropdownChangedSort, OnSearch, OnWritePost)

static FamBoardNetData& Store() { return NetDataManager::FamBoardNetData(); }
static FamPacket& Service() { return PacketManager::GetPacketProc<FamPacket>(); }

void FamSceneSubTab_FamBoard::Open() {
    _search->Clear();
    _curSortType = FamBoardFilter::Recently;
    _sortDropDown->SetTexts(
        {GetDescription("fam_board_sort1"), GetDescription("fam_board_sort2"), GetDescription("fam_board_sort3")});
    // Without notice, or the change would ask for the first page here and again at the end of
    // Open.
    _sortDropDown->SetValueWithoutNotify(0);
    Store().Clear();
    FamSceneSubTab::Open();
    Service().RequestEnterFamBoard();
    // The day is noted when the request goes out, not when it is answered.
    _enteredOn = ServerDay::Today();
    RequestFirstPage();
}

// What he has written may be there, though the answer was lost.
void FamSceneSubTab_FamBoard::OnPlayerChanged(const PlayerChanges& news) {
    if (news.Everything) RequestFirstPage();
}

// Another choice, and nothing of the one before.
void FamSceneSubTab_FamBoard::RequestFirstPage() {
    Store().Clear();
    _pageCount = 0;
    // Has to be false again before UpdateUI next runs, or the empty notice would show while the
    // first page is still on its way.
    _isAnswered = false;
    _famSceneBoardScrollController->ResetScrollPosition();
    _famSceneBoardScrollController->GetObject().SetActive(false);
    _emptyObject->SetActive(false); // until the answer is there
    RequestPage();
}

void FamSceneSubTab_FamBoard::RequestPage() {
    const std::string& author = _search->Words();
    _nextPage.WaitFor(
        *this, author.empty() ? Service().RequestGetFamDocRange(_pageCount, _documentCount, _curSortType)
                              : Service().RequestSearchFamDocument(author, _pageCount, _documentCount, _curSortType));
}

void FamSceneSubTab_FamBoard::LateUpdate() {
    Base::LateUpdate();
    const int rowCount = static_cast<int>(Store().FamDocumentList.size());
    // HasNext ends the paging: without it the last page would be followed by requests for pages
    // that don't exist.
    if (_nextPage.IsDue(*_famSceneBoardScrollController, rowCount, Store().HasNext)) RequestPage();
}

// Pages count from 0, so _pageCount is both the number of pages read and the next one to ask for.
// With three pages of 8 read it is 3. After a post is deleted, the one at index 24 moves to 23,
// which is on page 2, so the count goes back to 2. A refused search counts as an answered page,
// which lets the empty notice appear.
void FamSceneSubTab_FamBoard::PacketResultCallback(PacketHeader header, int result) {
    // A refused search has found nothing. What else is refused changes nothing here.
    if (!Succeeded(result) && header != FAM_MINOR::SearchFamDocument) return;
    if (header == FAM_MINOR::WriteFamDocument) return RequestFirstPage();
    if (header == FAM_MINOR::GetFamDocumentRange || header == FAM_MINOR::SearchFamDocument) {
        ++_pageCount;
        _isAnswered = true;
    }
    // The next post may have moved up to a page that was read, so that page is read again.
    if (header == FAM_MINOR::DeleteFamDocument || header == FAM_MINOR::SetDocumentAlarm)
        _pageCount = std::max(0, _pageCount - 1);
    UpdateUI();
}

void FamSceneSubTab_FamBoard::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    NetworkUtility::RecvPacketError(header, errorMsg);
}

void FamSceneSubTab_FamBoard::UpdateUI() {
    const auto& documents = Store().FamDocumentList;
    _emptyObject->SetActive(_isAnswered && documents.empty()); // news of the fam may have come first
    _famSceneBoardScrollController->GetObject().SetActive(!documents.empty());
    _famSceneBoardScrollController->LoadData(documents);
}

// The index is cast straight to the filter, so the order of the texts set in Open must follow the
// values of FamBoardFilter. An index above the last filter falls back to Recently.
void FamSceneSubTab_FamBoard::OnDropdownChangedSort(int sortIndex) {
    _curSortType = sortIndex <= static_cast<int>(FamBoardFilter::WrittenByFriendFilter)
                       ? static_cast<FamBoardFilter>(sortIndex)
                       : FamBoardFilter::Recently;
    RequestFirstPage();
}

void FamSceneSubTab_FamBoard::OnWritePost() {
    // A second click while the task still waits for its answer must not start another.
    if (!_writing.IsRunning()) _writing = StartTask(WritePost());
}

// How many he has left may be unknown, or of yesterday.
Task<> FamSceneSubTab_FamBoard::WritePost() {
    if (Store().RemainCount < 1 || _enteredOn != ServerDay::Today()) {
        RequestResult result = co_await Service().RequestEnterFamBoard();
        result.ShowLoss();
        // A lost answer has no code to show, so only a real refusal is reported here.
        if (result.IsAnswered() && !result.IsSuccess())
            NetworkUtility::RecvPacketResultError(FAM_MINOR::EnterFamDocument, *result.Code());
        if (!result.IsSuccess()) co_return;
        _enteredOn = ServerDay::Today();
    }
    if (Store().RemainCount < 1)
        MessageBoxUtility::MessageBoxConfirm(GetDescription("fam_board_pop_write_msg"));
    else if (auto popup = PopFamBoardWritePost::CreatePopup())
        popup->Open();
}
