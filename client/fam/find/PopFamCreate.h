/*
 * Declares the popup that founds a fam; the base class closes it when CreateFam succeeds.
 */
#pragma once

#include "client/fam/find/FamNamePopUp.h"

// Founds a fam.
class PopFamCreate : public FamNamePopUp {
    COMPONENT(PopFamCreate, FamNamePopUp)
    PACKET_CALLBACK(FAM_MINOR::CreateFam)
public:
    static Ref<PopFamCreate> CreatePopup() { return CreateFrom<PopFamCreate>("Popup/Fam/PopFamCreate"); }
    void Open();

private:
    void UpdateConfirmBtnUI() override;
    void OnClickConfirm();
};
