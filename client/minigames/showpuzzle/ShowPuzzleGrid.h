#pragma once

#include "client/base/ObjectPool.h"
#include "client/minigames/showpuzzle/ShowPuzzleBlockItem.h"
#include "client/minigames/showpuzzle/ShowPuzzleUtility.h"

class ShowPuzzlePhaseScriptableObject;

// The blocks on the board: brings them, lets them fall and mixes them.
class ShowPuzzleGrid : public CommonBehaviour {
    COMPONENT(ShowPuzzleGrid, CommonBehaviour)
public:
    void InitBlock(Action<void(int index)> callbackTouch); // a full board

    std::vector<ShowPuzzleUtility::Item> Items() const;
    Ref<ShowPuzzleBlockItem> GetShowPuzzleBlockItem(int index) const; // none when there is no such block
    Shared<Sprite> GetPhaseSprite(PuzzleBlockPhase phase) const;

    void ShuffleBlock(); // until there is something to merge; mostly there is
    void ShiftBlock();   // takes away what has merged and plans who moves where
    Task<> MoveBlocks(); // as planned: first those that were there, then the new ones

private:
    using Block = ObjectPoolWrapper<ShowPuzzleBlockItem>;

    Ref<ShowPuzzleBlockItem> CreateBlock();
    Vector3 GetBlockPosition(int row, int column) const;
    Block TakeBlock(int row, int column);
    void FillColumn(int row, int missing);
    void CreateShuffleAni();
    Task<> MoveBlocks(bool isNew);

    Ref<Transform> _startTr; // the place of the upper left block
    Ref<ShowPuzzleBlockItem> _basePuzzleObject;
    Ref<SceneObject> _basePuzzleBgObject;
    std::vector<Shared<Sprite>> _bgSprites; // of odd and of even places
    Shared<ShowPuzzlePhaseScriptableObject> _showPuzzlePhase;
    float _gridSapcing = 1.885f;
    float _moveDuration = 0.4f;
    float _createRatio = 0.01f, _createDelay = 0.1f, _createDuration = 0.25f; // a block appears a little after another

    ObjectPool<ShowPuzzleBlockItem> _puzzleBlockPool;
    std::vector<Block> _usePuzzleBlockList;
    Action<void(int)> _callbackTouch;
};
