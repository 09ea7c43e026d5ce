/*
 * Shows one block of the puzzle board and animates its falling, merging, levelling up and
 * shuffling in. SetItem must come first, because the other steps read and write the item data it
 * stores. A move takes two calls: SetMoveBlock notes the target, and StarMoveTween later plays it.
 * Merged blocks are only switched off, and the next move or shuffle brings them back.
 */
#include "client/minigames/showpuzzle/ShowPuzzleBlockItem.h"

#include "client/rhythm/notes/InputManager.h"
#include "engine/animation/Animator.h"
#include "engine/render/SortingGroup.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/tween/Tween.h"

DESCRIBE(ShowPuzzleBlockItem, _inputCheckObject, _spriteRender, _sortingGroup, _mergeEffectImg, _removeAnim,
         _removeAnimaState, _defaultOrder, _mergeBlockOrder, _levelUpBlockOrder, _moveTweenType, _mergeTweenType)

void ShowPuzzleBlockItem::Wake() {
    Base::Wake();
    if (InputManager::Instance())
        InputManager::Instance()->AddInputObject(_inputCheckObject, Ref<IObjectInputBase>(this));
}

void ShowPuzzleBlockItem::InputDown(Vector3 pos) {
    const bool isSeen = _spriteRender->GetColor().a > 0; // not yet while the blocks are being shuffled
    // The index is read at the touch, so a moved block reports its new place as soon as
    // SetMoveBlock has run.
    if (_itemData && isSeen) _callbackTouch(_itemData->Index);
}

void ShowPuzzleBlockItem::SetItem(Shared<ShowPuzzleItemData> itemData, Action<void(int)> callbackTouch) {
    // A tween left from the block's last use would go on moving, fading or hiding it under its new
    // item.
    _moveTween.Cancel();
    _createShuffleTween.Cancel();
    _itemData = std::move(itemData);
    _itemData->IsMerge = false;
    _callbackTouch = std::move(callbackTouch);
    _removeAnim->Play("Idle");
    // Also draws the new item and restores the default order, so it has to follow the assignment
    // of _itemData.
    LevelUpEffect(/*isActive=*/false);
}

void ShowPuzzleBlockItem::ShowPhase() {
    _spriteRender->SetSprite(_itemData->PhaseSprite);
    _spriteRender->SetColor({1, 1, 1, 1});
}

// Changes the data but not the picture: the new sprite shows when LevelUpEffect(false) calls
// ShowPhase. A value of 2 lifts phase 1 to 3, and the caller must pass the sprite that fits the
// result.
void ShowPuzzleBlockItem::LevelUp(int value, const Shared<Sprite>& phaseSprite) {
    _itemData->IsMerge = false;
    _itemData->Phase = static_cast<PuzzleBlockPhase>(static_cast<int>(_itemData->Phase) + value);
    _itemData->PhaseSprite = phaseSprite;
    _sortingGroup->SetSortingOrder(_levelUpBlockOrder);
}

void ShowPuzzleBlockItem::LevelUpEffect(bool isActive) {
    _mergeEffectImg->SetActive(isActive);
    if (isActive) return;
    ShowPhase();
    _sortingGroup->SetSortingOrder(_defaultOrder);
}

// Moves the block from where it stands into the merge position and hides it on arrival.
void ShowPuzzleBlockItem::MergeTween(Vector3 position, float duration) {
    _moveTween.Cancel();
    _removeAnim->Play(_removeAnimaState);
    _sortingGroup->SetSortingOrder(_mergeBlockOrder);
    _mergeEffectImg->SetActive(true);
    auto vanish = [this] { GetObject().SetActive(false); };
    _moveTween =
        Tween::LocalMove(GetTransform(), position, duration, {.ease = _mergeTweenType, .onEnd = {this, vanish}});
}

void ShowPuzzleBlockItem::SetMoveBlock(int column, int index, bool isNew, Vector3 start, Vector3 end) {
    _itemData->ColumnIndex = column;
    _itemData->Index = index;
    // Marks the move as pending; the block stays where it is until StarMoveTween.
    _itemData->IsShift = true;
    _isNew = isNew;
    _starPos = start;
    _endPos = end;
}

void ShowPuzzleBlockItem::StarMoveTween(float duration) {
    // Taking the flag back makes the call harmless for blocks that have no move pending, and a
    // second call doesn't replay the fall.
    if (!std::exchange(_itemData->IsShift, false)) return;
    _itemData->IsMerge = false;
    // The block may have been switched off by a merge before it falls in again.
    GetObject().SetActive(true);
    ShowPhase();
    _moveTween.Cancel();
    // A bounce would throw a new one, which falls from far above, out of the board again.
    const TweenEaseType ease = _isNew ? TweenEaseType::easeInQuad : _moveTweenType;
    _moveTween = Tween::LocalMove(GetTransform(), {_starPos, _endPos}, duration,
                                  {.ease = ease, .onEnd = {this, &ShowPuzzleBlockItem::Land}});
}

void ShowPuzzleBlockItem::Land() {
    _sortingGroup->SetSortingOrder(_defaultOrder);
    _isNew = false;
}

void ShowPuzzleBlockItem::ShuffleAni(float delay, float duration) {
    GetObject().SetActive(true);
    // Made transparent at once, because the fade only starts after its delay. Until then InputDown
    // ignores touches.
    _spriteRender->SetColor({1, 1, 1, 0});
    _createShuffleTween.Cancel();
    _createShuffleTween = Tween::Fade(*_spriteRender, {0, 1}, duration, {.delay = delay});
}
