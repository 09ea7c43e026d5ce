#pragma once

#include "client/minigames/showpuzzle/ShowPuzzleItemData.h"
#include "client/rhythm/notes/ObjectInput.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"

class Animator;
class SortingGroup;
class SpriteRenderer;

// A block that can be touched. What is new about it, its data know at once; it gets there by its moves.
class ShowPuzzleBlockItem : public CommonBehaviour, public IObjectInputDown {
    COMPONENT(ShowPuzzleBlockItem, CommonBehaviour)
public:
    void SetItem(Shared<ShowPuzzleItemData> itemData, Action<void(int index)> callbackTouch);
    const Shared<ShowPuzzleItemData>& ItemData() const { return _itemData; }
    bool IsNew() const { return _isNew; } // and hasn't landed yet

    void LevelUp(int value, const Shared<Sprite>& phaseSprite); // which shows with the end of its effect
    void LevelUpEffect(bool isActive);
    void MergeTween(Vector3 position, float duration); // into the block there
    void SetMoveBlock(int column, int index, bool isNew, Vector3 start, Vector3 end);
    void StarMoveTween(float duration);
    void ShuffleAni(float delay, float duration);

    bool ValidInputDown() const override { return true; }
    void InputDown(Vector3 pos) override;

protected:
    void Wake() override;

private:
    void ShowPhase();
    void Land();

    Ref<SceneObject> _inputCheckObject;
    Ref<SpriteRenderer> _spriteRender;
    Ref<SortingGroup> _sortingGroup;
    Ref<SceneObject> _mergeEffectImg;
    Ref<Animator> _removeAnim;
    std::string _removeAnimaState = "Remove";
    int _defaultOrder = 3, _mergeBlockOrder = 4, _levelUpBlockOrder = 5;
    TweenEaseType _moveTweenType = TweenEaseType::easeOutBounce, _mergeTweenType = TweenEaseType::easeInQuad;

    Shared<ShowPuzzleItemData> _itemData;
    Action<void(int)> _callbackTouch;
    bool _isNew = false;
    Vector3 _starPos, _endPos;
    TweenHandle _moveTween, _createShuffleTween;
};
