/*
 * Runs a play of the puzzle from the opened board to the reported score. A touch goes to a merge
 * or, while an item is chosen, to that item, and both run as tasks that span animations or server
 * answers. _touchWait shuts the board and the item buttons while such a task works, so it has to
 * be cleared at the end, except after the last merge, when _isStart is false as well. The grid
 * holds the blocks; this code tells it when to drop, move and mix them, in that order.
 */
#include "client/minigames/showpuzzle/ShowPuzzleController.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneBase.h"
#include "client/app/screen/CameraManager.h"
#include "client/app/sound/SoundManager.h"
#include "client/items/InventoryUtility.h"
#include "client/lobby/BGMPlayer.h"
#include "client/minigames/showpuzzle/ShowPuzzleGoodIconUI.h"
#include "client/minigames/showpuzzle/ShowPuzzleGrid.h"
#include "client/minigames/showpuzzle/ShowPuzzleItemUtility.h"
#include "client/minigames/showpuzzle/ShowPuzzleLikeUI.h"
#include "client/minigames/showpuzzle/ShowPuzzleNetData.h"
#include "client/minigames/showpuzzle/ShowPuzzleResult.h"
#include "client/minigames/showpuzzle/ShowPuzzleScreenUI.h"
#include "client/minigames/showpuzzle/ShowPuzzleUseItem.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/hud/InGamePauseUI.h"
#include "client/rhythm/notes/InputManager.h"
#include "client/rooms/modes/IngamePacket.h"
#include "client/shop/buy/PopStoreItemBuy.h"
#include "client/stages/broadcast/show/chat/AIChat.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/animation/Animator.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ShowPuzzleController, _inputManager, _grid, _screen, _aiChat, _puzzleGoodIcon, _like, _pauseUI,
         _showPuzzleResult, _titleTxt, _touchText, _touchUpAnim, _blockUpAnim, _mergeAnim, _touchUpAnimState,
         _blockUpAnimState, _mergeAnimState, _showPuzzleItemList, _doubleItemBg, _mergeDuration, OnCancelUseItem)

void ShowPuzzleController::Open() {
    _inputManager->InputCheckCamera = CameraManager::Instance()->GetCamera(UICameraType::UIDefaultCamera);
    _inputManager->IsCheck = true;
    const std::string& nickName = NetDataManager::PlayerData().NickName;
    _titleTxt->SetText(LanguageUtility::GetDescriptionFormat("showpuzzle_screen_title", nickName));
    _touchText->SetText(std::to_string(_touchCount));
    _like->Show(0);
    _playTime = NetDataManager::ServerTime();
    _puzzleGoodIcon->CreatePool();
    _screen->ShowPlayer();
    _aiChat->StartChat(nickName, ShowPuzzleChatType::WaitingRoom);
    LeaveItemMode();
    _grid->InitBlock({this, &ShowPuzzleController::TouchBlock});
    _pauseUI->EnableUI(true);
    _pauseUI->SetInteractablePauseButton(true);
    // Set last, as TouchBlock and Event_UseItem turn everything away until then.
    _isStart = true;
}

// ---- Merging

static FXSound TouchSound(size_t mergeCount) {
    // The highest threshold reached decides, so 12 blocks give the third sound, and one or none
    // the last.
    return mergeCount >= 20   ? FXSound::Showpuzzle_break_01_a
           : mergeCount >= 15 ? FXSound::Showpuzzle_break_02_a
           : mergeCount >= 10 ? FXSound::Showpuzzle_break_03_a
           : mergeCount >= 5  ? FXSound::Showpuzzle_break_04_a
           : mergeCount >= 2  ? FXSound::Showpuzzle_break_05_a
                              : FXSound::Showpuzzle_break_06_a;
}

// A touch that finds nothing to merge still sounds but costs nothing, as only MergeBlockProcess
// counts it. In item mode the block becomes the item's target instead, and one at Max is passed
// over.
void ShowPuzzleController::TouchBlock(int blockIndex) {
    if (!_isStart || _touchWait || GameManager::Instance().IsPause() || _touchCount <= 0) return;
    const Block block = _grid->GetShowPuzzleBlockItem(blockIndex);
    if (!block) return;
    if (_isUseItem) {
        if (block->ItemData()->Phase < PuzzleBlockPhase::Max) StartTask(ShowPuzzleUseItemProcess(block));
        return;
    }
    std::vector<ShowPuzzleUtility::Item> mergeList = ShowPuzzleUtility::MergeCheck(_grid->Items(), block->ItemData());
    SoundManager::Instance().Play(TouchSound(mergeList.size()));
    if (!mergeList.empty()) StartTask(MergeBlockProcess(block, std::move(mergeList)));
}

Task<> ShowPuzzleController::MergeBlockProcess(Block selectItem, std::vector<ShowPuzzleUtility::Item> mergeList) {
    constexpr float Rest = 0.01f;
    _touchWait = true;
    // Read before MergeInto raises the block, since score and likes go by the phase that was
    // merged.
    const int mergePhase = static_cast<int>(selectItem->ItemData()->Phase);
    const int mergeCount = static_cast<int>(mergeList.size());
    _likeScore = std::min(ShowPuzzleUtility::MaxScore,
                          _likeScore + ShowPuzzleUtility::CalculateLikeScore(mergePhase, mergeCount));
    SetTouchCount();
    const Action<void()> countUp(this, [this, mergePhase] { _like->SetScoreTextUpTween(mergePhase); });
    for (const ShowPuzzleUtility::Item& item : mergeList)
        _puzzleGoodIcon->PlayGoodIconUI(_grid->GetShowPuzzleBlockItem(item->Index)->GetTransform().Position(),
                                        ShowPuzzleUtility::GetMergeRatio(mergeCount), countUp);
    // MaxTime grows while the likes are sent, so it has to be asked after the loop.
    const double landed = Clock::Time() + _puzzleGoodIcon->MaxTime(); // all likes have, by then
    const Vector3 place = selectItem->GetTransform().Position();
    MergeInto(*selectItem, mergeList);
    co_await Wait::Seconds(_mergeDuration + Rest);
    _mergeAnim->GetTransform().SetPosition(place);
    _mergeAnim->Play(_mergeAnimState);
    // For a touched block at Max the effect was never started, and ShiftBlock is about to release
    // it.
    if (!selectItem->ItemData()->IsMerge) selectItem->LevelUpEffect(/*isActive=*/false);
    _grid->ShiftBlock();
    co_await _grid->MoveBlocks();
    // The task ends here with _touchWait still set; a board that is played out needs no further
    // pair.
    if (_touchCount <= 0) co_return co_await GameEndProcess();
    // Comes after the falls, because mixing sets positions outright and would clash with a move
    // under way.
    _grid->ShuffleBlock();
    co_await Wait::Seconds(static_cast<float>(landed - Clock::Time()));
    _touchWait = false;
}

// The touched block stays and rises. One that can't rise any more goes with the others.
void ShowPuzzleController::MergeInto(ShowPuzzleBlockItem& selectItem,
                                     const std::vector<ShowPuzzleUtility::Item>& mergeList) {
    const PuzzleBlockPhase phase = selectItem.ItemData()->Phase;
    if (phase < PuzzleBlockPhase::Max) {
        selectItem.LevelUp(1, _grid->GetPhaseSprite(static_cast<PuzzleBlockPhase>(static_cast<int>(phase) + 1)));
        selectItem.LevelUpEffect(/*isActive=*/true);
    }
    // Only marked blocks fly, so the touched one stays put while it rises. Local positions will
    // do, because the grid is the parent of all blocks.
    for (const ShowPuzzleUtility::Item& item : mergeList)
        if (item->IsMerge)
            _grid->GetShowPuzzleBlockItem(item->Index)
                ->MergeTween(selectItem.GetTransform().LocalPosition(), _mergeDuration);
}

// The two counts part ways once an item adds touches: after 10 touches 30 are left and 10 used,
// and an item worth 5 makes that 35 and still 10. The used count goes to the server with the
// result and with each item.
void ShowPuzzleController::SetTouchCount() {
    ++_checkTouchCount;
    --_touchCount;
    _touchText->SetText(std::to_string(_touchCount));
}

static std::string_view TextOf(const RequestResult& refusal) {
    using enum Messages::ShowPuzzleResultResult;
    // The last text serves for every failure that isn't one of the three refusals.
    return refusal.Is(OtherGame)         ? "showpuzzle_ingame_result_error_01"
           : refusal.Is(ImpossibleScore) ? "showpuzzle_ingame_result_error_02"
           : refusal.Is(NotRunning)      ? "showpuzzle_ingame_result_error_03"
                                         : "showpuzzle_result_missing";
}

// However it ends, there is nothing left to do on the board.
Task<> ShowPuzzleController::GameEndProcess() {
    // Shuts board and items first, so nothing more can be played while the answer is awaited.
    _isStart = false;
    const ShowPuzzleNetData& puzzle = NetDataManager::ShowPuzzleNetData();
    const RequestResult result = co_await PacketManager::GetPacketProc<IngamePacket>().ReqShowPuzzleResult(
        puzzle.ShowPuzzleKey, _likeScore, _checkTouchCount);
    co_await Wait::Until([] { return !GameManager::Instance().IsPause(); }); // the result would stand still
    if (result.IsSuccess()) co_return OpenResult();
    if (result.IsDiscarded()) co_return;
    MessageBoxUtility::SceneChangeMessageBoxConfirm(LanguageUtility::GetDescription(TextOf(result)),
                                                    SceneType::ShowPuzzleReady);
}

void ShowPuzzleController::OpenResult() {
    if (BGMPlayer::Instance()->IsPlay()) BGMPlayer::Instance()->StopBgm();
    _pauseUI->SetInteractablePauseButton(false);
    _showPuzzleResult->Show({.Result = NetDataManager::ShowPuzzleNetData().ShowPuzzleResult, .PlayTime = _playTime});
}

// ---- Items

void ShowPuzzleController::OnPlayerChanged(const PlayerChanges& news) {
    if (news.Items) InitPuzzleItem();
    if (news.Everything) SceneBase::Current()->AllClosePopUp(); // a shop that he has opened may have sold it already
}

// Binds the buttons anew and marks the chosen one, so it has to follow each change of _isUseItem
// or _useItemIdx.
void ShowPuzzleController::InitPuzzleItem() {
    for (const Ref<ShowPuzzleUseItem>& button : _showPuzzleItemList)
        button->SetItem({this, &ShowPuzzleController::Event_UseItem},
                        /*isChosen=*/_isUseItem && button->ItemIndex() == _useItemIdx);
}

// An item that raises a block only sets the mode here and is used by the next TouchBlock; another
// kind asks at once. Choosing a second item while the first still waits for its block replaces it.
void ShowPuzzleController::Event_UseItem(int64_t itemIdx, bool isEnough) {
    if (!_isStart || _touchWait) return;
    if (!isEnough) return BuyItem(itemIdx);
    auto item = ShowPuzzleItemUtility::GetShowPuzzleItemInfo(itemIdx);
    if (!item) return;
    const bool needsBlock = item->ItemShowPuzzleFuncType == ItemShowPuzzleFuncType::ShowPuzzle_Block_Up;
    _isUseItem = true;
    _useItemIdx = itemIdx;
    _doubleItemBg->SetActive(needsBlock);
    InitPuzzleItem();
    if (!needsBlock) StartTask(AskTouchUp());
}

void ShowPuzzleController::BuyItem(int64_t itemIdx) {
    // Held until the shop popup calls back, so that no touch reaches the board meanwhile.
    _touchWait = true;
    PopStoreItemBuy::CreatePopup()->Open(ObtainType::Item_ShowPuzzle_Functional, itemIdx,
                                         {this, [this] { _touchWait = false; }});
}

Task<> ShowPuzzleController::AskTouchUp() {
    _touchWait = true;
    const std::string question = LanguageUtility::GetDescription("showpuzzle_ingame_touchitem_use");
    if (co_await MessageBoxUtility::AskConfirmCancel(question) == MessageBoxAnswer::Confirm)
        co_await ShowPuzzleUseItemProcess(nullptr);
    // Runs after either answer. If the item has worked, UseItemResult has done this already and a
    // second time changes nothing; if the request failed, the choice is dropped here.
    LeaveItemMode();
}

// Uses the item at the server first and on the board only if that worked. When the answer is lost,
// the stock decides: with 3 before and 2 now the item counts as used, with 3 still it doesn't.
// After a failure a block item stays chosen.
Task<> ShowPuzzleController::ShowPuzzleUseItemProcess(Block target) {
    _touchWait = true;
    if (const int64_t had = CountItem()) {
        const Messages::ItemInfo item = InventoryUtility::MyInventory()
                                            .GetItem(ObtainType::Item_ShowPuzzle_Functional, _useItemIdx)
                                            ->ServerItemInfo();
        const RequestResult result = co_await PacketManager::GetPacketProc<IngamePacket>().ReqShowPuzzleUseItem(
            NetDataManager::ShowPuzzleNetData().ShowPuzzleKey, _checkTouchCount, item);
        result.ShowLoss();
        if (result.IsSuccess() || (result.IsLost() && CountItem() < had)) // it has worked at the servers
            co_return UseItemResult(target);
    }
    _touchWait = false; // another block may have more luck
}

int64_t ShowPuzzleController::CountItem() const {
    return InventoryUtility::MyInventory().GetItemTotalQty(ObtainType::Item_ShowPuzzle_Functional, _useItemIdx);
}

void ShowPuzzleController::UseItemResult(const Block& target) {
    auto item = ShowPuzzleItemUtility::GetShowPuzzleItemInfo(_useItemIdx);
    if (item && item->ItemShowPuzzleFuncType == ItemShowPuzzleFuncType::ShowPuzzle_Block_Up && target) {
        _blockUpAnim->GetTransform().SetPosition(target->GetTransform().Position());
        _blockUpAnim->Play(_blockUpAnimState);
        SoundManager::Instance().Play(FXSound::Showpuzzle_item_Multiplication_a);
        // Worked out before LevelUp changes the block: Phase_3 with a Value of 2 gives Phase_5.
        // Likes and touches stay as they are.
        const int phase = static_cast<int>(target->ItemData()->Phase) + item->Value;
        target->LevelUp(item->Value, _grid->GetPhaseSprite(static_cast<PuzzleBlockPhase>(phase)));
        target->LevelUpEffect(/*isActive=*/false);
        // The new phase may have parted the last pair, so the board is checked again.
        _grid->ShuffleBlock();
    }
    if (item && item->ItemShowPuzzleFuncType == ItemShowPuzzleFuncType::ShowPuzzle_Touch_Up) {
        _touchUpAnim->Play(_touchUpAnimState);
        SoundManager::Instance().Play(FXSound::Showpuzzle_item_plus5_a);
        _touchCount += item->Value;
        _touchText->SetText(std::to_string(_touchCount));
    }
    LeaveItemMode();
}

// The check is needed because LeaveItemMode clears _touchWait: cancelling during a merge or a
// request would open the board too early.
void ShowPuzzleController::OnCancelUseItem() {
    if (!_touchWait) LeaveItemMode();
}

void ShowPuzzleController::LeaveItemMode() {
    _isUseItem = false;
    _useItemIdx = 0;
    _touchWait = false;
    _doubleItemBg->SetActive(false);
    InitPuzzleItem();
}
