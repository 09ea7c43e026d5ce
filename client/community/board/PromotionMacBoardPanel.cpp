/*
 * Runs the list of a board and the way to a new post. Entering a board empties the shared store
 * and asks the server for entry; that answer requests page 0, and LateUpdate asks for further
 * pages when they are due. Sorting, filtering and searching start over at page 0. Answers come
 * back through PacketResultCallback, which moves the page counter and redraws from the store.
 * Writing runs as a task of its own, which needs today's count of free posts before it opens the
 * writer.
 */
#include "client/community/board/PromotionMacBoardPanel.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/MacBoardNetData.h"
#include "client/community/MacBoardPacket.h"
#include "client/community/board/PopMacBoardWritePost.h"
#include "client/community/board/PromotionMacBoardScrollItemUI.h"
#include "client/fam/FamJoinNetData.h"
#include "client/items/ObtainTableUtility.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/SearchField.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/TextLabel.h"

using LanguageUtility::GetDescription;

DESCRIBE(PromotionMacBoardPanel, _sortDropdown, _emptyObject, _notFoundObject, _search, _searchPlaceHolder,
         _promotionMacBoardScrollController, OnDropdownChangedSort, OnSearch, OnWritePost)

namespace {

MacBoardNetData& Store() { return NetDataManager::MacBoardNetData(); }

// An entry of the sort dropdown. One that names only its text means ChangedDtDesc without a
// filter.
struct Choice {
    const char* languageKey;
    SortType order = SortType::ChangedDtDesc;
    FilterType filter = FilterType::None;
};

// The position in a list is the index in the dropdown, so ShowChoices and OnDropdownChangedSort
// must both read it from here. On the Fam board, index 3 gives ChangedDtDesc with
// WrittenByFamFilter. Couple has no list of its own and uses that of User.
const std::vector<Choice>& ChoicesOf(BbsType board) {
    using enum SortType;
    using enum FilterType;
    static const std::vector<Choice> user = {{"board_sort1_default"},
                                             {"board_sort2_default", LikeDesc},
                                             {"board_sort3_default", LikeAsc},
                                             {"board_sort4_default", ChangedDtDesc, WrittenBySelfFilter},
                                             {"board_sort5_default", ChangedDtDesc, WrittenByFriendFilter}};
    static const std::vector<Choice> fam = {{"board_sort1_fam"},
                                            {"board_sort2_fam", FamLvDesc},
                                            {"board_sort3_fam", FamLvAsc},
                                            {"board_sort4_fam", ChangedDtDesc, WrittenByFamFilter},
                                            {"board_sort5_fam", ChangedDtDesc, WrittenByFriendFamFilter}};
    static const std::vector<Choice> secret = {{"board_sort1_default"},
                                               {"board_sort4_default", ChangedDtDesc, WrittenBySelfFilter}};
    return board == BbsType::Fam ? fam : board == BbsType::Secret ? secret : user;
}

BbsType BoardOf(MacBoardTabType tabType) {
    switch (tabType) {
    case MacBoardTabType::Promotion_Couple: return BbsType::Couple;
    case MacBoardTabType::Promotion_Fam: return BbsType::Fam;
    case MacBoardTabType::Promotion_Secret: return BbsType::Secret;
    default: return BbsType::User;
    }
}

} // namespace

void PromotionMacBoardPanel::Open(MacBoardTabType tabType) {
    GetObject().SetActive(true);
    _bbsType = BoardOf(tabType);
    EnterBoard();
}

void PromotionMacBoardPanel::Close() {
    // Only an open panel is scrolled back to its top; closing it again leaves the list alone.
    if (GetObject().IsActiveSelf()) _promotionMacBoardScrollController->ResetScrollPosition();
    GetObject().SetActive(false);
}

// Nothing of the board before may count or be seen here.
void PromotionMacBoardPanel::EnterBoard() {
    MacBoardNetData& store = Store();
    store.BbsDocumentDic.clear();
    store.HasNext = false;
    store.RemainWriteDocCount = 0;
    store.CountedOn = {};
    store.BlockStartTicks = store.BlockEndTicks = 0;
    _search->Clear();
    ShowChoices();
    UpdateScrollList();
    // The answer reaches PacketResultCallback, which then requests the first page; no posts are
    // asked for here.
    _nextPage.WaitFor(*this, PacketManager::GetPacketProc<MacBoardPacket>().RequestEnterBbs(_bbsType));
}

void PromotionMacBoardPanel::ShowChoices() {
    std::vector<std::string> texts;
    for (const Choice& choice : ChoicesOf(_bbsType)) texts.push_back(GetDescription(choice.languageKey));
    _sortDropdown->SetTexts(texts);
    // With a notification OnDropdownChangedSort would run and request a page before the board is
    // entered.
    _sortDropdown->SetValueWithoutNotify(0);
    // As that callback doesn't run, order and filter are reset by hand. They must agree with entry
    // 0 of each list, which has the defaults.
    _curSortType = SortType::ChangedDtDesc;
    _curFilterType = FilterType::None;
    _sortDropdown->SetInteractable(true);
    _search->GetObject().SetActive(_bbsType != BbsType::Secret);
    _searchPlaceHolder->SetText(
        GetDescription(_bbsType == BbsType::Fam ? "board_search_text_fam" : "board_search_text_character"));
}

void PromotionMacBoardPanel::OnDropdownChangedSort(int sortIndex) {
    const std::vector<Choice>& choices = ChoicesOf(_bbsType);
    // An index past the end falls back to the default choice: index 2 on the Secret board, which
    // has two entries, gives ChangedDtDesc without a filter.
    const Choice choice = sortIndex < std::ssize(choices) ? choices[sortIndex] : Choice();
    _curSortType = choice.order;
    _curFilterType = choice.filter;
    RequestFirstPage();
}

bool PromotionMacBoardPanel::IsSearching() const { return !_search->Words().empty(); }

void PromotionMacBoardPanel::OnSearch() {
    // With words in the field and a filter chosen, the dropdown is locked. With only an order
    // chosen it stays usable, and a search without words frees it again.
    _sortDropdown->SetInteractable(!IsSearching() || _curFilterType == FilterType::None); // a filter stays
    RequestFirstPage();
}

void PromotionMacBoardPanel::RequestFirstPage() {
    // The old posts aren't removed here. While this flag is set, UpdateScrollList doesn't take the
    // store's content for an answer and shows neither notice.
    Store().ClearDic = true;
    _pageCount = 0;
    _emptyObject->SetActive(false); // until the answer is there
    _notFoundObject->SetActive(false);
    RequestPage();
}

// The search field alone decides which request is sent; board, order, filter and page are the same
// for both. Pages count from 0, so after two answers _pageCount is 2 and the third page is asked
// for.
void PromotionMacBoardPanel::RequestPage() {
    auto& service = PacketManager::GetPacketProc<MacBoardPacket>();
    _nextPage.WaitFor(*this, IsSearching() ? service.RequestSearchBbsDocumentByAuthor(_bbsType, _curSortType,
                                                                                      _curFilterType, _pageCount,
                                                                                      _documentCount, _search->Words())
                                           : service.RequestGetRangeBbsDocument(_bbsType, _curSortType, _curFilterType,
                                                                                _pageCount, _documentCount));
}

void PromotionMacBoardPanel::LateUpdate() {
    Base::LateUpdate();
    const int rowCount = static_cast<int>(Store().GetDocList(_bbsType).size());
    // The page counter isn't touched here; it moves on when the answer has arrived.
    if (_nextPage.IsDue(*_promotionMacBoardScrollController, rowCount, Store().HasNext)) RequestPage();
}

// Keeps _pageCount in step with what was read. After two pages it is 2; a deletion sets it to 1,
// so the second page is read again, now ending with the post that used to begin the third.
void PromotionMacBoardPanel::PacketResultCallback(PacketHeader header, int result) {
    if (!Succeeded(result)) return; // the service has said why
    // The entry that WritePost may request ends up here as well, so it also reloads the list.
    if (header == BOARD_MINOR::EnterBbs || header == BOARD_MINOR::WriteBbsDocument) return RequestFirstPage();
    // Counted on success only, so a page that failed keeps its number for the next request.
    if (header == BOARD_MINOR::GetRangeBbsDocument || header == BOARD_MINOR::SearchBbsDocumentByAuthor) ++_pageCount;
    // The next post has moved up to a page that was read, so that page is read again.
    if (header == BOARD_MINOR::DeleteBbsDocument) _pageCount = std::max(0, _pageCount - 1);
    UpdateScrollList();
}

void PromotionMacBoardPanel::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    NetworkUtility::RecvPacketError(header, errorMsg);
}

void PromotionMacBoardPanel::UpdateScrollList() {
    const auto& documents = Store().GetDocList(_bbsType);
    // Tells a board without posts from one that is still waiting: without an entry for the board,
    // or with a clear pending, there is no answer yet and the list stays visible.
    const bool isAnswered = Store().BbsDocumentDic.contains(_bbsType) && !Store().ClearDic;
    const bool isEmpty = isAnswered && documents.empty();
    // At most one of the two notices is active: this one for a board without posts, the other for
    // a search without a hit.
    _emptyObject->SetActive(isEmpty && !IsSearching());
    _notFoundObject->SetActive(isEmpty && IsSearching());
    _promotionMacBoardScrollController->GetObject().SetActive(!isEmpty);
    _promotionMacBoardScrollController->LoadData(_bbsType, documents);
}

// ---- Writing

static DocumentType DocumentOf(BbsType board) {
    // AnonymousUser goes with the Secret board only; PromotionMacBoardScrollItemInfo::IsAnonymous
    // tests for it when the post is shown.
    if (board == BbsType::Fam) return DocumentType::Fam;
    return board == BbsType::Secret ? DocumentType::AnonymousUser : DocumentType::User;
}

static ItemGlobalFuncType TicketOf(BbsType board) {
    // Couple shares the normal ticket with User.
    if (board == BbsType::Fam) return ItemGlobalFuncType::Item_Board_Write_Fam;
    return board == BbsType::Secret ? ItemGlobalFuncType::Item_Board_Write_Secret
                                    : ItemGlobalFuncType::Item_Board_Write_Normal;
}

void PromotionMacBoardPanel::OnWritePost() {
    // Further taps are ignored while the task is waiting for the server.
    if (!_writing.IsRunning()) _writing = StartTask(WritePost());
}

Task<> PromotionMacBoardPanel::WritePost() {
    // OpenWriter reads the count and the block times from the store, so a count that isn't from
    // today is fetched first by entering the board again. If that fails, no popup opens.
    if (!Store().IsCountedToday() &&
        !co_await PacketManager::GetPacketProc<MacBoardPacket>().RequestEnterBbs(_bbsType).Succeeds())
        co_return;
    OpenWriter();
}

// The order of the checks matters: a block comes first, then the right to write for a fam, and
// only then the count. So a ticket is offered only to a player who may write here.
void PromotionMacBoardPanel::OpenWriter() {
    const MacBoardNetData& store = Store();
    const DateTime blockEnd = NetworkUtility::ToDateTime(store.BlockEndTicks);
    // Compared in server time, so the clock of the device has no say; only the message shows local
    // times.
    if (NetDataManager::ServerTime() < blockEnd)
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescriptionFormat(
            "board_pop_post_write_msg_fail1", NetworkUtility::ToDateTime(store.BlockStartTicks).ToLocalTime(),
            blockEnd.ToLocalTime()));
    if (_bbsType == BbsType::Fam && !NetDataManager::FamJoinNetData().IsMaster())
        return MessageBoxUtility::MessageBoxConfirm(GetDescription("board_pop_post_write_msg_fail3"));
    // WriteWithTicket runs later, when the player confirms, and therefore checks the day again.
    if (store.RemainWriteDocCount < 1)
        return MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("board_pop_post_write_msg_fail2"),
                                                          {this, &PromotionMacBoardPanel::WriteWithTicket});
    PopMacBoardWritePost::CreatePopup()->Open({.Board = _bbsType, .DocType = DocumentOf(_bbsType)});
}

void PromotionMacBoardPanel::WriteWithTicket() {
    if (!Store().IsCountedToday()) return OnWritePost(); // since he was asked, there are free posts again
    const auto ticket = ObtainTableUtility::GetObtainItemTableData(TicketOf(_bbsType));
    // Covers both a board for which no ticket item is found and a player who has none left.
    if (!ticket || NetDataManager::PlayerData().ItemInventoryInfo().GetItemTotalQty(ticket) < 1)
        return MessageBoxUtility::MessageBoxConfirm(GetDescription("item_need_ticket"));
    // Nothing is taken from the inventory here. The index only tells the writer which ticket pays
    // for the post.
    PopMacBoardWritePost::CreatePopup()->Open(
        {.Board = _bbsType, .DocType = DocumentOf(_bbsType), .TicketIndex = ticket->Index});
}
