#pragma once

#include "client/player/grade/StarGradeScrollController.h"

class Image;
class StarGradeRewardScrollController;
class TextLabel;

// The card of a grade: its badge, how it is reached, and what it brings. Only the selected one is in full light.
class StarGradeScrollItem : public TableViewCell<StarGradeInfo> {
    COMPONENT(StarGradeScrollItem, TableViewCell<StarGradeInfo>)
public:
    void UpdateContent(const StarGradeInfo& grade) override;
    void SelectContent(const StarGradeInfo& selected) override;

private:
    void ShowResources();
    bool IsNeighbourOf(const StarGradeInfo& selected) const;
    void OnClickSelect();

    Ref<SceneObject> _card;
    Ref<Image> _slotImage, _slotCenterImage, _slotFrameImage, _gradeImage, _thumbImage, _overlay;
    Ref<SceneObject> _centerEffect, _selectButton, _rewardTitle;
    Ref<TextLabel> _nameText, _levelText, _promotionText;
    Ref<StarGradeRewardScrollController> _rewardScrollController;
    StarGradeInfo _grade;
    bool _hasCenterEffect = false;
};
