/*
 * Keeps the list of blocks in play, backed by a pool, and finds them by the index in their data,
 * not by their place in the list. After a merge ShiftBlock comes first, which releases the marked
 * blocks and plans the falls, then MoveBlocks, which plays them, and then ShuffleBlock, which
 * needs a full board at rest. A row index counts from the left here, and a column index from
 * above.
 */
#include "client/minigames/showpuzzle/ShowPuzzleGrid.h"

#include "client/minigames/showpuzzle/ShowPuzzlePhaseScriptableObject.h"
#include "engine/core/Random.h"
#include "engine/render/SpriteRenderer.h"

using namespace ShowPuzzleUtility;

DESCRIBE(ShowPuzzleGrid, _startTr, _basePuzzleObject, _basePuzzleBgObject, _bgSprites, _showPuzzlePhase, _gridSapcing,
         _moveDuration, _createRatio, _createDelay, _createDuration)

void ShowPuzzleGrid::InitBlock(Action<void(int)> callbackTouch) {
    _callbackTouch = std::move(callbackTouch);
    _puzzleBlockPool.InitializeCreateCount = BlockCount;
    _puzzleBlockPool.OnRelease = [](Ref<ShowPuzzleBlockItem> block) { block->GetObject().SetActive(false); };
    _puzzleBlockPool.SetOnCreate({this, &ShowPuzzleGrid::CreateBlock});
    for (int index = 1; index <= BlockCount; ++index) {
        TakeBlock(GetRow(index), GetColumn(index));
        SceneObject& ground = Instantiate(*_basePuzzleBgObject, &GetObject());
        // Odd places get the first sprite and even ones the second, which on a board five wide
        // makes a chequered ground.
        ground.GetComponent<SpriteRenderer>()->SetSprite(_bgSprites.at(index % 2 == 0));
        ground.GetTransform().SetLocalPosition(GetBlockPosition(GetRow(index), GetColumn(index)));
        ground.SetActive(true);
    }
    CreateShuffleAni();
    // A random board may have nothing to merge.
    ShuffleBlock();
}

Ref<ShowPuzzleBlockItem> ShowPuzzleGrid::CreateBlock() {
    Ref<ShowPuzzleBlockItem> block = Instantiate(_basePuzzleObject, &GetObject());
    block->GetObject().SetActive(false);
    return block;
}

// The data are made anew each time, so a block from the pool doesn't bring along the marks of its
// last use.
ShowPuzzleGrid::Block ShowPuzzleGrid::TakeBlock(int row, int column) {
    const PuzzleBlockPhase phase = GetDefautPhase();
    const Block block = _puzzleBlockPool.Take();
    block.Value()->SetItem(
        std::make_shared<ShowPuzzleItemData>(ShowPuzzleItemData{.Index = GetIndex(row, column),
                                                                .RowIndex = row,
                                                                .ColumnIndex = column,
                                                                .Phase = phase,
                                                                .PhaseSprite = GetPhaseSprite(phase)}),
        _callbackTouch);
    block.Value()->GetTransform().SetLocalPosition(GetBlockPosition(row, column));
    _usePuzzleBlockList.push_back(block);
    return block;
}

// Row leads to the right and column down: from a start at 0, 0 with a spacing of 1.885, row 3 and
// column 2 lie at 3.77, -1.885.
Vector3 ShowPuzzleGrid::GetBlockPosition(int row, int column) const {
    const Vector3 start = _startTr->LocalPosition();
    return {start.x + _gridSapcing * (row - 1), start.y - _gridSapcing * (column - 1), 0};
}

std::vector<Item> ShowPuzzleGrid::Items() const {
    std::vector<Item> items;
    for (const Block& block : _usePuzzleBlockList) items.push_back(block.Value()->ItemData());
    return items;
}

Ref<ShowPuzzleBlockItem> ShowPuzzleGrid::GetShowPuzzleBlockItem(int index) const {
    for (const Block& block : _usePuzzleBlockList)
        if (block.Value()->ItemData()->Index == index) return block.Value();
    // Tells FillColumn that a place is empty.
    return nullptr;
}

Shared<Sprite> ShowPuzzleGrid::GetPhaseSprite(PuzzleBlockPhase phase) const {
    return _showPuzzlePhase->GetShowPuzzleSphaseSprite(phase);
}

// ---- Mixing

// There are more blocks than phases, so some arrangement has a pair.
void ShowPuzzleGrid::ShuffleBlock() {
    if (CheckPlayAblePuzzle(Items())) return;
    do {
        for (Block& block : _usePuzzleBlockList)
            std::swap(block, _usePuzzleBlockList[Random::Range(0, static_cast<int>(_usePuzzleBlockList.size()))]);
        // Numbers the blocks by their new place in the list. Only data change until an arrangement
        // passes; the transforms follow once, after the loop.
        for (int i = 0; i < std::ssize(_usePuzzleBlockList); ++i) {
            ShowPuzzleItemData& item = *_usePuzzleBlockList[i].Value()->ItemData();
            item.Index = i + 1;
            item.RowIndex = GetRow(item.Index);
            item.ColumnIndex = GetColumn(item.Index);
        }
    } while (!CheckPlayAblePuzzle(Items()));
    for (const Block& block : _usePuzzleBlockList) {
        const ShowPuzzleItemData& item = *block.Value()->ItemData();
        block.Value()->GetTransform().SetLocalPosition(GetBlockPosition(item.RowIndex, item.ColumnIndex));
    }
    CreateShuffleAni();
}

// By default the first block starts after 0.11 seconds and the twenty-fifth after 0.35. Nothing
// here waits for the end.
void ShowPuzzleGrid::CreateShuffleAni() {
    float delay = _createDelay;
    for (const Block& block : _usePuzzleBlockList) block.Value()->ShuffleAni(delay += _createRatio, _createDuration);
}

// ---- Falling

void ShowPuzzleGrid::ShiftBlock() {
    for (int row = 1; row <= GridValue; ++row) {
        const size_t gone = std::erase_if(_usePuzzleBlockList, [=](const Block& block) {
            const ShowPuzzleItemData& item = *block.Value()->ItemData();
            if (!item.IsMerge || item.RowIndex != row) return false;
            block.Release();
            return true;
        });
        // Refills only when erase_if is done, since FillColumn adds to the same list.
        if (gone > 0) FillColumn(row, static_cast<int>(gone));
    }
}

// Goes from the bottom up, so that a block is sent only to a place already free or its own. With
// columns 3 and 5 gone, 4 falls to 5, 2 to 4 and 1 to 3, and the two new blocks fill columns 1 and
// 2.
void ShowPuzzleGrid::FillColumn(int row, int missing) {
    int lowestFree = GridValue;
    for (int column = GridValue; column > 0; --column)
        if (Ref<ShowPuzzleBlockItem> block = GetShowPuzzleBlockItem(GetIndex(row, column))) {
            block->SetMoveBlock(lowestFree, GetIndex(row, lowestFree), /*isNew=*/false, GetBlockPosition(row, column),
                                GetBlockPosition(row, lowestFree));
            --lowestFree;
        }
    // Six places up puts even column 5 at -1, above the board, and gives all new blocks the same
    // way to fall.
    constexpr int RowsAbove = GridValue + 1;
    for (int column = 1; column <= missing; ++column) {
        Ref<ShowPuzzleBlockItem> block = TakeBlock(row, column).Value();
        const Vector3 start = GetBlockPosition(row, column - RowsAbove);
        block->GetTransform().SetLocalPosition(start);
        block->SetMoveBlock(column, GetIndex(row, column), /*isNew=*/true, start, GetBlockPosition(row, column));
    }
}

Task<> ShowPuzzleGrid::MoveBlocks() {
    co_await MoveBlocks(/*isNew=*/false);
    co_await MoveBlocks(/*isNew=*/true);
}

Task<> ShowPuzzleGrid::MoveBlocks(bool isNew) {
    constexpr float Rest = 0.01f;
    bool isAnyMoving = false;
    for (const Block& block : _usePuzzleBlockList) {
        if (block.Value()->IsNew() != isNew || !block.Value()->ItemData()->IsShift) continue;
        block.Value()->StarMoveTween(_moveDuration);
        isAnyMoving = true;
    }
    // Waits slightly longer than the move takes, and not at all when nothing moves.
    if (isAnyMoving) co_await Wait::Seconds(_moveDuration + Rest);
}
