/*
 * Declares the row for one applicant, with its accept and reject buttons.
 */
#pragma once

#include "client/fam/members/FamWaitUserScrollController.h"

class Image;
class TextLabel;
class UserProfileUI;

// Somebody who wants to join the player's fam.
class FamWaitUserScrollItem : public TableViewCell<int64_t> {
    COMPONENT(FamWaitUserScrollItem, TableViewCell<int64_t>)
public:
    void UpdateContent(int64_t userSeq) override;
    // Looks the applicant up again by the stored number, so it shows what the store holds now.
    void RefreshContent() override { UpdateContent(_curUserSeq); }

private:
    void OnClickAccept();
    void OnClickReject();

    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _userDancerGradeImage;
    Ref<TextLabel> _userNickText;
    int64_t _curUserSeq = 0;
};
