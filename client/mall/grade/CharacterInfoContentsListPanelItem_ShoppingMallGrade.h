#pragma once

#include "client/player/profile/CharacterInfoContentsListPanelItem_Base.h"

class ShoppingMallGradeCardUI;

// The user's shopping grade; it leads to what that grade brings. To the eyes of a black member all cards glitter.
class CharacterInfoContentsListPanelItem_ShoppingMallGrade : public CharacterInfoContentsListPanelItem_Base {
    COMPONENT(CharacterInfoContentsListPanelItem_ShoppingMallGrade, CharacterInfoContentsListPanelItem_Base)
protected:
    void SetData() override;
    void OnSearchMore() override;

private:
    ShoppingMallGrade Grade() const;

    Ref<ShoppingMallGradeCardUI> _gradeCard;
    Ref<SceneObject> _gradeEffectGroup;
};
