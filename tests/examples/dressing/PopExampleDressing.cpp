/*
 * Shows a dancer beside a profile and passes clicks on to them: gender changes both, costumes only
 * the dancer.
 */
#include "tests/examples/dressing/PopExampleDressing.h"

#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/profile/UserProfileUI.h"

DESCRIBE(PopExampleDressing, _dancer, _profile, OnClickGender, OnClickCostume, OnClickUndress)

void PopExampleDressing::Open() {
    OpenPop();
    OnClickGender(GenderType::F);
}

// Dancer and profile are set together so that they agree. Open comes through here too, which gives
// the pop-up its first dancer.
void PopExampleDressing::OnClickGender(GenderType gender) {
    _dancer->Show(gender);
    _profile->SetProfile({.ImageIndex = 1}, /*userSn=*/1001, gender, /*useFrame=*/true, /*useLevel=*/true,
                         /*level=*/25);
}

void PopExampleDressing::OnClickCostume(int64_t costume) { _dancer->Avatar()->EquipCostume(costume); }
void PopExampleDressing::OnClickUndress() { _dancer->Avatar()->RemoveAllCostume(); }
