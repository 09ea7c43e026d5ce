#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/ui/lists/TableViewCell.h"

class Image;
class TextLabel;

// A stage in the list: its picture, its name and, while it is locked, what opens it.
class StarAcademy_StageScrollItemUI : public TableViewCell<StarAcademyUtility::StageRow> {
    COMPONENT(StarAcademy_StageScrollItemUI, TableViewCell<StarAcademyUtility::StageRow>)
public:
    void UpdateContent(const StarAcademyUtility::StageRow& stage) override;
    void SelectContent(const StarAcademyUtility::StageRow& selected) override;

private:
    void OnClickSelection();

    Ref<Image> _stageImage;
    Ref<SceneObject> _lockObject, _selectionObject;
    Ref<TextLabel> _lockClearNameText, _stageNameText;

    StarAcademyUtility::StageRow _currStageInfo;
};
