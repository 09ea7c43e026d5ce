/*
 * Looks up a box by type and index, then describes it and lists its rewards. Open keeps the table
 * row, since the button for the odds reads it later.
 */
#include "client/items/boxes/PopEventBoxInfo.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/obtain/ObtainProbUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopEventBoxInfo, _probInfoBtnObject, OnClickProbInfo)

static std::string Describe(const ItemEventBoxCSVData& box) {
    using LanguageUtility::GetDescriptionFormat;
    // Random and Select texts also get MaxRewardCount, Fix just the name; another type leaves the
    // text empty.
    switch (box.EventBoxType) {
    case ItemEventBoxType::Random:
        return GetDescriptionFormat("pop_eventboxinfo_random_des", box.ItemName(), box.MaxRewardCount);
    case ItemEventBoxType::Select:
        return GetDescriptionFormat("pop_eventboxinfo_select_des", box.ItemName(), box.MaxRewardCount);
    case ItemEventBoxType::Fix: return GetDescriptionFormat("pop_eventboxinfo_fix_des", box.ItemName());
    default: return "";
    }
}

void PopEventBoxInfo::Open(int64_t eventBoxIndex, ObtainType eventBoxObtainType) {
    OpenPop();
    _curEventBoxTableData =
        ObtainTableUtility::GetObtainItemTableData<ItemEventBoxCSVData>(eventBoxObtainType, eventBoxIndex);
    // The popup is already open by now, so an unknown box has to close it again. Returning also
    // keeps the lines below from reading an empty row.
    if (!_curEventBoxTableData) return ClosePop();
    _probInfoBtnObject->SetActive(_curEventBoxTableData->EventBoxType == ItemEventBoxType::Random);
    _desText->SetText(Describe(*_curEventBoxTableData));
    ShowBox(*_curEventBoxTableData);
}

void PopEventBoxInfo::OnClickProbInfo() { ObtainProbUtility::OpenEventBox(*_curEventBoxTableData); }
