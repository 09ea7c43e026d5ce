#pragma once

#include "client/net/PacketCallbackBase.h"
#include "protocol/Board.h"

class Button;
class Dropdown;
class Graphic;
class Image;
class RecommendMacBoardAvatar;
class RecommendMacBoardTabUI;
class Selectable;
class Sprite;
class TextLabel;

// People to meet, as they are dressed: some whom the board recommends, whom the player likes, and who like him.
class RecommendMacBoardPanel : public PacketCallbackBase {
    COMPONENT(RecommendMacBoardPanel, PacketCallbackBase)
    PACKET_CALLBACK(BOARD_MINOR::GetRangeRecommendDocument, BOARD_MINOR::LikeBbsDocument)
public:
    void Open(); // with the recommended ones
    void Close() { GetObject().SetActive(false); }
    void SetRecommendMacTab(RecommendType tabType);
    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

private:
    using AuthorDoc = Messages::AuthorDoc;
    static constexpr int RECOMMEND_REQ_COUNT = 40;

    void Request();
    void ShowNobody(); // until the answer is there
    void UpdateRecommendList(bool isRefresh);
    const std::vector<AuthorDoc>& ShownList() const;
    std::vector<AuthorDoc> GetRecommendRandomUserCacheList(bool isRefresh) const;
    void ShowRefreshDelay();
    void OnDropdownChangedSort(int sortIndex);
    void OnRefresh();

    Ref<Image> _bg;
    Shared<Sprite> _recommendMacBgSprite, _interestMacBgSprite, _likeMacBgSprite;
    std::vector<Ref<RecommendMacBoardTabUI>> _recommendMacBoardTabs;
    Ref<RecommendMacBoardAvatar> _recommendMacBoardAvatar;
    Ref<TextLabel> _emptyDesc, _refreshDelayDesc;
    Ref<SceneObject> _bottomUIGroup, _refreshGroup;
    Ref<Selectable> _refreshButton;
    Ref<Dropdown> _sortDropdown; // for the lists that are paged
    RecommendType _curRecommendType{};
    SortType _curSortType{};
    bool _wantsOthers = false; // than those who are shown, once new ones have been fetched
};

class RecommendMacBoardTabUI : public CommonBehaviour {
    COMPONENT(RecommendMacBoardTabUI, CommonBehaviour)
public:
    void SelectTab(RecommendType selectTab);

private:
    void OnClickTab();

    RecommendType _tabType{};
    Ref<Button> _tabBtn;
    std::vector<Ref<Graphic>> _tabGroupGraphics;
    Color _nonSelectColor{0.88235295f, 0.8901961f, 1, 1};
};
