#pragma once

#include "client/community/board/MacBoardSceneUI.h"
#include "client/net/PacketCallbackBase.h"
#include "client/ui/lists/NextPageCheck.h"
#include "protocol/Enums.h"

class Dropdown;
class PromotionMacBoardScrollController;
class SearchField;
class TextLabel;

// One of the four boards: its posts in the order that the player wants, or those of an author, and the way to write
// one.
class PromotionMacBoardPanel : public PacketCallbackBase {
    COMPONENT(PromotionMacBoardPanel, PacketCallbackBase)
    PACKET_CALLBACK(BOARD_MINOR::EnterBbs, BOARD_MINOR::WriteBbsDocument, BOARD_MINOR::GetRangeBbsDocument,
                    BOARD_MINOR::UpdateBbsDocument, BOARD_MINOR::DeleteBbsDocument, BOARD_MINOR::LikeBbsDocument,
                    BOARD_MINOR::SearchBbsDocumentByAuthor)
public:
    void Open(MacBoardTabType tabType);
    void Close();
    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

protected:
    void LateUpdate() override;

private:
    void EnterBoard();
    void ShowChoices();
    void RequestFirstPage(); // its answer takes the place of what is shown
    void RequestPage();
    void UpdateScrollList();
    bool IsSearching() const;

    void OnDropdownChangedSort(int sortIndex);
    void OnSearch();
    void OnWritePost();
    Task<> WritePost();
    void OpenWriter();
    void WriteWithTicket();

    Ref<Dropdown> _sortDropdown;
    Ref<SceneObject> _emptyObject, _notFoundObject;
    Ref<SearchField> _search;
    Ref<TextLabel> _searchPlaceHolder;
    Ref<PromotionMacBoardScrollController> _promotionMacBoardScrollController;

    static constexpr int _documentCount = 8; // of a page
    BbsType _bbsType{};
    SortType _curSortType{};
    FilterType _curFilterType{};
    int _pageCount = 0; // the next page
    NextPageCheck _nextPage;
    TaskHandle _writing;
};
