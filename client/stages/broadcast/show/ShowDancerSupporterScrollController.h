/*
 * Declares a scrolling list of dancers and the cell that shows one of them. The controller fills
 * the list for a given grade. Each cell keeps its own copy of the data it was handed, so it can
 * draw itself again without asking the list.
 */
#pragma once

#include "client/stages/broadcast/show/ShowDancerFamSupprotInfo.h"
#include "client/ui/lists/TableViewController.h"

class Image;
class TextLabel;
class UserProfileUI;

// Who may dance beside the player: members of his fam first, the best dancers first.
class ShowDancerSupporterScrollController : public TableViewController<ShowDancerFamSupprotInfo> {
    COMPONENT(ShowDancerSupporterScrollController, TableViewController<ShowDancerFamSupprotInfo>)
public:
    void LoadData(int myDancerGrade);
};

class ShowDancerSupporterScrollItem : public TableViewCell<ShowDancerFamSupprotInfo> {
    COMPONENT(ShowDancerSupporterScrollItem, TableViewCell<ShowDancerFamSupprotInfo>)
public:
    void UpdateContent(const ShowDancerFamSupprotInfo& supporter) override;
    // Passes a temporary copy because UpdateContent takes a reference: given _supporter itself, it
    // would read from the field it may be writing.
    void RefreshContent() override { UpdateContent(ShowDancerFamSupprotInfo(_supporter)); }

private:
    void ShowFamMember();
    void ShowSupporter();
    void OnClickItem();

    Ref<UserProfileUI> _profile;
    Ref<Image> _dancerGradeImage;
    Ref<TextLabel> _nickNameText, _labelText;
    Ref<SceneObject> _selectObject; // he is on the stage
    ShowDancerFamSupprotInfo _supporter;
};
