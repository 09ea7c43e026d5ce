#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/ShoppingMallTables.h"

class Image;
class Sprite;
class TextLabel;

// The card of a shopping grade. The style `grade-card` makes one of a rectangle.
class ShoppingMallGradeCardUI : public CommonBehaviour {
    COMPONENT(ShoppingMallGradeCardUI, CommonBehaviour)
public:
    void Show(ShoppingMallGradeType grade); // who has none is shown the first one

private:
    std::vector<Shared<Sprite>> _cardSprites; // from Welcome on
    Ref<Image> _cardImage;
    Ref<TextLabel> _gradeText;
};
