#pragma once

#include "client/fam/find/FamNamePopUp.h"

class FamCrestUI;

// The master renames his fam, or changes who may join.
class PopFamSetting : public FamNamePopUp {
    COMPONENT(PopFamSetting, FamNamePopUp)
    PACKET_CALLBACK(FAM_MINOR::ChangeFamSetting)
public:
    static Ref<PopFamSetting> CreatePopup() { return CreateFrom<PopFamSetting>("Popup/Fam/PopFamSetting"); }
    void Open();

private:
    void UpdateConfirmBtnUI() override;
    std::string OldName() const override;
    bool IsChangedJoinType() const;
    void OnClickConfirm();

    Ref<FamCrestUI> _crest;
    Ref<SceneObject> _normalConfirmObject, _famNameChangedConfirmObject; // a new name shows its price
};
