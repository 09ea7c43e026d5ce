#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/minigames/showpuzzle/ShowPuzzleUtility.h"
#include "client/player/FollowsPlayer.h"
#include "engine/core/DateTime.h"
#include "engine/task/Task.h"

class Animator;
class InGamePauseUI;
class InputManager;
class ShowPuzzleAIChat;
class ShowPuzzleBlockItem;
class ShowPuzzleGoodIconUI;
class ShowPuzzleGrid;
class ShowPuzzleLikeUI;
class ShowPuzzleResult;
class ShowPuzzleScreenUI;
class ShowPuzzleUseItem;
class TextLabel;

// The puzzle of a broadcast: touched, a block takes in all that hangs together with it and has its phase, and rises by
// one. That earns likes and costs one of the touches; with the last one the play is over.
class ShowPuzzleController : public FollowsPlayer<CommonBehaviour> {
    COMPONENT(ShowPuzzleController, FollowsPlayer<CommonBehaviour>)
public:
    void Open();
    void TouchBlock(int blockIndex);

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    using Block = Ref<ShowPuzzleBlockItem>;

    // Merging
    Task<> MergeBlockProcess(Block selectItem, std::vector<ShowPuzzleUtility::Item> mergeList);
    void MergeInto(ShowPuzzleBlockItem& selectItem, const std::vector<ShowPuzzleUtility::Item>& mergeList);
    void SetTouchCount();
    Task<> GameEndProcess();
    void OpenResult();

    // Items
    void InitPuzzleItem();
    void Event_UseItem(int64_t itemIdx, bool isEnough);
    void BuyItem(int64_t itemIdx);
    Task<> AskTouchUp();
    Task<> ShowPuzzleUseItemProcess(Block target); // none for an item that needs no block
    int64_t CountItem() const;                     // the one that is chosen
    void UseItemResult(const Block& target);
    void OnCancelUseItem();
    void LeaveItemMode();

    Ref<InputManager> _inputManager;
    Ref<ShowPuzzleGrid> _grid;
    Ref<ShowPuzzleScreenUI> _screen;
    Ref<ShowPuzzleAIChat> _aiChat;
    Ref<ShowPuzzleGoodIconUI> _puzzleGoodIcon;
    Ref<ShowPuzzleLikeUI> _like;
    Ref<InGamePauseUI> _pauseUI;
    Ref<ShowPuzzleResult> _showPuzzleResult;
    Ref<TextLabel> _titleTxt, _touchText;
    Ref<Animator> _touchUpAnim, _blockUpAnim, _mergeAnim;
    std::string _touchUpAnimState = "Show", _blockUpAnimState = "Show", _mergeAnimState = "Show";
    std::vector<Ref<ShowPuzzleUseItem>> _showPuzzleItemList;
    Ref<SceneObject> _doubleItemBg; // asks for a block
    float _mergeDuration = 0.3f;

    int _touchCount = 40, _checkTouchCount = 0; // left, and used
    int _likeScore = 0;
    bool _isStart = false, _touchWait = false; // the play runs; the board takes no touch
    bool _isUseItem = false;                   // the item waits for its block or its answer
    int64_t _useItemIdx = 0;
    DateTime _playTime; // since when
};
