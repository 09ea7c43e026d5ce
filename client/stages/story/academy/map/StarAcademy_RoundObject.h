#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"
#include "engine/ui/EventSystem.h"

class Animator;
class Image;
class StarAcademy_StageMap;

// A round on the path of a stage. What happens there is up to its kind; the player must stand on it first.
class StarAcademy_RoundObject : public CommonBehaviour, public IPointerClickHandler {
    COMPONENT(StarAcademy_RoundObject, CommonBehaviour)
public:
    void Initialize(StarAcademyUtility::RoundRows currTableList, StarAcademy_StageMap& stageMap);
    void SetClearRound();   // behind the player
    void SetUnClearRound(); // ahead of him
    void SetSelectRound();  // the next one
    void SetStarCount(int count);

    void InputDown(); // touched, or arrived at
    void OnPointerClick(PointerEventData&) override { InputDown(); }

    const StarAcademyUtility::RoundRows& CurrTableList() const { return _currTableList; } // of an event: all choices
    int RoundIndex() const { return _currTableList.front()->RoundIndex; }

protected:
    virtual void PlayRound() {}      // the player stands on it
    virtual void ShowClearRound() {} // he has cleared it
    StarAcademy_StageMap& StageMap() const { return *_stageMap; }

private:
    void SetLook(bool isClear, bool hasItem, bool isSelected);

    Ref<SceneObject> _unClearObject, _clearObject;
    Ref<SceneObject> _itemObject; // the prize on it, where one is shown
    Ref<Animator> _selectAnimator;
    Ref<SceneObject> _starCountObject; // hidden until there are some
    std::vector<Ref<Image>> _starCountSpriteList;
    Shared<Sprite> _starCountOnSprite, _starCountOffSprite;

    StarAcademyUtility::RoundRows _currTableList;
    Ref<StarAcademy_StageMap> _stageMap;
};
