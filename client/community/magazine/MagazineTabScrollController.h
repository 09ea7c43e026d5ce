/*
 * Declares the magazine's row of tabs, whose items carry nothing but a page type; texts and
 * pictures are derived from it.
 */
#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/Enums.h"

class Button;
class Image;
class TextLabel;

// The pages that there are today.
class MagazineTabScrollController : public TableViewController<MagazineType> {
    COMPONENT(MagazineTabScrollController, TableViewController<MagazineType>)
};

class MagazineTabScrollItem : public TableViewCell<MagazineType> {
    COMPONENT(MagazineTabScrollItem, TableViewCell<MagazineType>)
public:
    void UpdateContent(MagazineType item) override;
    void SelectContent(MagazineType magazine) override;

private:
    void OnClickSelect();

    Ref<SceneObject> _selectObject;
    Ref<Button> _tabSelectBtn;
    Ref<Image> _tabImage;
    Ref<TextLabel> _tabNameText;
    // Compared with the chosen type in SelectContent and sent to PopMagazine on a touch.
    MagazineType _curItem{};
};
