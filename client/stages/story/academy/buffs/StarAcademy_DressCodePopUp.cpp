/*
 * Shows the costumes of a stage's dress code for the player's gender, marks those he wears and
 * names the selected one. OpenPopup fills the items and counts the worn ones in the same pass,
 * then selects the first; later touches come back to OnSelectDressCode with a costume's index.
 */
#include "client/stages/story/academy/buffs/StarAcademy_DressCodePopUp.h"

#include "client/items/ObtainTableUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/academy/buffs/StarAcademy_StageUI_DressCodeScrollItem.h"

DESCRIBE(StarAcademy_DressCodePopUp, _instantiateObject, _selectItemNameText, _dressCodeBuffDescText, _equipCountText)

Ref<StarAcademy_DressCodePopUp> StarAcademy_DressCodePopUp::CreatePopup() {
    return CreateFrom<StarAcademy_DressCodePopUp>("Popup/StarAcademy/StarAcademyDressCodePopUp");
}

void StarAcademy_DressCodePopUp::OpenPopup(const StarAcademyUtility::StageRow& stageTableData) {
    OpenPop();
    const PlayerInfo& player = NetDataManager::PlayerData();
    const auto costumes = StarAcademyUtility::GetDressCodeList(stageTableData->DressCodeId, player.Gender);
    auto items = _scrollItemList.Take(_instantiateObject, costumes.size());
    int wornCount = 0;
    for (size_t i = 0; i < costumes.size(); ++i) {
        const bool isWorn = player.EquipAvatar.ContainsCostume(costumes[i]->CostumeIndex);
        items[i]->SetData(costumes[i]->CostumeIndex, isWorn, {this, &StarAcademy_DressCodePopUp::OnSelectDressCode});
        // A bool adds 0 or 1: with two of five costumes worn the text gets 2 and 5.
        wornCount += isWorn;
    }
    // Must follow the loop, since the selection compares the index that SetData stores in each
    // item. Without a costume, 0 stands for no selection.
    OnSelectDressCode(costumes.empty() ? 0 : costumes.front()->CostumeIndex);
    _dressCodeBuffDescText->SetText(StarAcademyUtility::GetDressCodeBuffDescription(*stageTableData));
    _equipCountText->SetText(
        LanguageUtility::GetDescriptionFormat("staracademy_dresscode_wear", wornCount, costumes.size()));
}

void StarAcademy_DressCodePopUp::OnSelectDressCode(int64_t costumeIndex) {
    for (const auto& item : _scrollItemList.Taken()) item->SetSelect(item->CostumeIndex() == costumeIndex);
    auto costume = ObtainTableUtility::GetObtainItemTableData(ObtainType::Costume, costumeIndex);
    // A costume without a row clears the name, so that of an earlier selection doesn't stay.
    _selectItemNameText->SetText(costume ? costume->ItemName() : "");
}
