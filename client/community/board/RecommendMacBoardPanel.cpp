/*
 * Shows avatars from one of three lists, chosen by tab, with the fetched lists and the current
 * random selection kept in the shared MacBoardNetData store. A tab change either draws what the
 * store has or sends a request, whose answer comes back through the packet callbacks; both ways
 * end in UpdateRecommendList. The two lists of likes are handed on whole and can be sorted,
 * whereas the random list is cut to four people and has a refresh button with a waiting time.
 * _wantsOthers carries the player's wish for new faces from the click to the answer.
 */
#include "client/community/board/RecommendMacBoardPanel.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/ListExtension.h"
#include "client/community/MacBoardNetData.h"
#include "client/community/MacBoardPacket.h"
#include "client/community/board/RecommendMacBoardAvatar.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

DESCRIBE(RecommendMacBoardPanel, _bg, _recommendMacBgSprite, _interestMacBgSprite, _likeMacBgSprite,
         _recommendMacBoardTabs, _recommendMacBoardAvatar, _emptyDesc, _refreshDelayDesc, _bottomUIGroup, _refreshGroup,
         _refreshButton, _sortDropdown, OnDropdownChangedSort, OnRefresh)
DESCRIBE(RecommendMacBoardTabUI, _tabType, _tabBtn, _tabGroupGraphics, _nonSelectColor, OnClickTab)

static MacBoardNetData& Store() { return NetDataManager::MacBoardNetData(); }

void RecommendMacBoardPanel::Open() {
    GetObject().SetActive(true);
    _sortDropdown->SetTexts({GetDescription("board_sort2_default"), GetDescription("board_sort3_default")});
    SetRecommendMacTab(RecommendType::RandomUser);
}

void RecommendMacBoardPanel::SetRecommendMacTab(RecommendType tabType) {
    _curRecommendType = tabType;
    _curSortType = SortType::ChangedDtDesc;
    // Set silently, or the change would run OnDropdownChangedSort and send a request of its own.
    _sortDropdown->SetValueWithoutNotify(0);
    for (const auto& tab : _recommendMacBoardTabs) tab->SelectTab(tabType);
    _bg->SetSprite(tabType == RecommendType::RandomUser       ? _recommendMacBgSprite
                   : tabType == RecommendType::SentLikeFromMe ? _interestMacBgSprite
                                                              : _likeMacBgSprite);
    // A list that needs no update is drawn at once from the store, and the random one keeps the
    // people it had.
    if (!Store().IsVaildUpdate(tabType)) return UpdateRecommendList(/*isRefresh=*/false);
    ShowNobody();
    Request();
}

void RecommendMacBoardPanel::ShowNobody() {
    _recommendMacBoardAvatar->GetObject().SetActive(false);
    _emptyDesc->GetObject().SetActive(false);
    _bottomUIGroup->SetActive(false);
    _sortDropdown->GetObject().SetActive(false);
}

void RecommendMacBoardPanel::Request() {
    PacketManager::GetPacketProc<MacBoardPacket>().RequestGetRangeRecommendDocument(_curRecommendType, _curSortType,
                                                                                    RECOMMEND_REQ_COUNT);
}

// The first one is the order in which the servers have them anyway.
void RecommendMacBoardPanel::OnDropdownChangedSort(int sortIndex) {
    // Entry 0 becomes the sort value 1 and entry 1 the value 2, so the texts set in Open must keep
    // the order of the enum.
    _curSortType = static_cast<SortType>(sortIndex + 1);
    Request();
}

// After a refusal or a loss there are still those who were fetched before. Whoever comes back to a list finds it in the
// usual order, so one in the other order has to be fetched again.
void RecommendMacBoardPanel::PacketResultCallback(PacketHeader header, int) {
    // A like goes past UpdateRecommendList, so it neither picks other people nor uses up
    // _wantsOthers.
    if (header == BOARD_MINOR::LikeBbsDocument) return _recommendMacBoardAvatar->RefreshLikes(ShownList());
    if (_curSortType == SortType::LikeAsc) Store().SetExprTick(_curRecommendType, 0);
    UpdateRecommendList(std::exchange(_wantsOthers, false));
}

void RecommendMacBoardPanel::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    if (header == BOARD_MINOR::LikeBbsDocument) return; // the post itself tells of it
    // The wish is used up by a failure too; otherwise it would swap the people at some later
    // answer.
    UpdateRecommendList(std::exchange(_wantsOthers, false));
    NetworkUtility::RecvPacketError(header, errorMsg);
}

static const char* EmptyKey(RecommendType type) {
    if (type == RecommendType::RandomUser) return "board_tap1_none";
    return type == RecommendType::SentLikeFromMe ? "board_tap2_none" : "board_tap3_none";
}

void RecommendMacBoardPanel::UpdateRecommendList(bool isRefresh) {
    const std::vector<AuthorDoc>& list = Store().GetRecommendList(_curRecommendType);
    const bool isRandom = _curRecommendType == RecommendType::RandomUser;
    _emptyDesc->GetObject().SetActive(list.empty());
    _emptyDesc->SetText(GetDescription(EmptyKey(_curRecommendType)));
    _recommendMacBoardAvatar->GetObject().SetActive(!list.empty());
    _bottomUIGroup->SetActive(!list.empty());
    _refreshGroup->SetActive(!list.empty() && isRandom);
    _sortDropdown->GetObject().SetActive(!list.empty() && !isRandom);
    if (list.empty()) return;
    // Has to come before ShownList, which reads this cache for the random tab.
    if (isRandom) Store().RecommendCacheList = GetRecommendRandomUserCacheList(isRefresh);
    _recommendMacBoardAvatar->LoadData(_curRecommendType, ShownList());
    if (isRandom) ShowRefreshDelay();
}

const std::vector<Messages::AuthorDoc>& RecommendMacBoardPanel::ShownList() const {
    return _curRecommendType == RecommendType::RandomUser ? Store().RecommendCacheList
                                                          : Store().GetRecommendList(_curRecommendType);
}

// Who is shown stays until the player asks for others; then nobody comes twice before all have been there.
std::vector<Messages::AuthorDoc> RecommendMacBoardPanel::GetRecommendRandomUserCacheList(bool isRefresh) const {
    constexpr size_t count = RecommendMacBoardAvatar::RowCountLimit;
    std::vector<AuthorDoc> fetched = Store().GetRecommendList(RecommendType::RandomUser);
    std::vector<AuthorDoc> shown = Store().RecommendCacheList;
    if (!isRefresh) {
        // The first time nothing is shown yet, so the first four of the fetched order are taken,
        // unshuffled; with three fetched, all three.
        std::vector<AuthorDoc>& list = shown.empty() ? fetched : shown;
        list.resize(std::min(list.size(), count));
        return list;
    }
    ListExtension::Shuffle(fetched);
    // With 4 shown and the same 4 fetched, leaving out the shown ones would leave nobody, so the
    // exclusion is dropped and they come again in shuffled order. With 40 fetched, the shown 4
    // among them, 36 remain and 4 of those are taken.
    if (shown.size() >= fetched.size()) shown.clear();
    std::erase_if(fetched, [&](const AuthorDoc& author) {
        return std::ranges::any_of(
            shown, [&](const AuthorDoc& other) { return other.Content.User.UserSeq == author.Content.User.UserSeq; });
    });
    fetched.resize(std::min(fetched.size(), count));
    return fetched;
}

void RecommendMacBoardPanel::OnRefresh() {
    const DateTime now = NetDataManager::ServerTime();
    // Set before either branch, because redrawing the random list starts the countdown from this
    // value.
    Store().RefreshDelay = now.AddMinutes(10);
    // Past the expiry a new list is fetched and the swap waits for the answer; before it, the
    // people at hand are enough and are shuffled at once.
    _wantsOthers = now > NetworkUtility::ToDateTime(Store().GetExprTick(_curRecommendType));
    if (_wantsOthers)
        Request();
    else
        UpdateRecommendList(/*isRefresh=*/true);
}

void RecommendMacBoardPanel::ShowRefreshDelay() {
    const bool isWaiting = Countdown::Show(
        *_refreshDelayDesc, {.end = Store().RefreshDelay,
                             .format = {this,
                                        [](TimeSpan left) {
                                            // Above one minute the whole minutes are raised by
                                            // one, so 9.5 minutes read as 10; from one minute down
                                            // whole seconds are shown, so 45.8 seconds read as 45.
                                            return left.TotalMinutes() > 1
                                                       ? GetDescriptionFormat("pitch_button_wait_minute",
                                                                              static_cast<int>(left.TotalMinutes()) + 1)
                                                       : GetDescriptionFormat("pitch_button_wait",
                                                                              static_cast<int>(left.TotalSeconds()));
                                        }},
                             .endKey = "",
                             .onEnd = {this, [this] { _refreshButton->SetInteractable(true); }}});
    _refreshButton->SetInteractable(!isWaiting);
}

void RecommendMacBoardTabUI::OnClickTab() {
    GetComponentInParent<RecommendMacBoardPanel>()->SetRecommendMacTab(_tabType);
}

void RecommendMacBoardTabUI::SelectTab(RecommendType selectTab) {
    const bool isSelected = selectTab == _tabType;
    // The chosen tab can't be clicked, which keeps it from loading its own list again.
    _tabBtn->SetInteractable(!isSelected);
    _tabBtn->GetComponent<Graphic>()->SetAlpha(isSelected ? 1 : 0.5f);
    for (const auto& graphic : _tabGroupGraphics) graphic->SetColor(isSelected ? Color{} : _nonSelectColor);
}
