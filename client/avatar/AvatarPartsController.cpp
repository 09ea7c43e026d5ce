#include "client/avatar/AvatarPartsController.h"

#include "client/avatar/AvatarFaceAutoBlink.h"
#include "client/avatar/CostumeDecoUtility.h"
#include "client/avatar/CostumeUtility.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/figure/Rig.h"

DESCRIBE(AvatarPartsController, _avatarGender, _defaultPartsList, _rig, _heightPositionTransform)

using CostumeUtility::GetCostumeTableData;
using Costume = TableRow<CostumeCSVData>;
using Deco = TableRow<ItemCostumeDecoCSVData>;

static bool Meet(PartsType a, PartsType b) { return static_cast<int>(a) & static_cast<int>(b); }
static PartsType Without(PartsType parts, PartsType others) {
    return static_cast<PartsType>(static_cast<int>(parts) & ~static_cast<int>(others));
}

void AvatarPartsController::SetEquip(int64_t costumeIndex, int64_t costumeDecoIndex) {
    Costume costume = GetCostumeTableData(costumeIndex);
    if (!costume || !costume->IsValidGender(_avatarGender)) return;
    Deco deco;
    if (costumeDecoIndex > 0 && costume->HasDecoSlot) {
        deco = CostumeDecoUtility::GetItemCostumeDecoTableData(costumeDecoIndex);
        if (!deco || !costume->IsValidDeco(deco->CostumeDecoType, deco->Index)) return;
    }
    const EquipPartsInfo* worn = GetEquipParts(costumeIndex);
    if (worn && worn->DecoIndex() == (deco ? deco->Index : 0)) return;

    RemoveOverlappingParts(costume->CostumeSlotFlag);
    Shared<ObjectTemplate> parts = CostumeUtility::GetPartsObject(*costume);
    if (!parts) return;
    SceneObject& object = _rig->Wear(*parts);
    EquipPartsInfo& entry = _equipPartsList.emplace_back(costume, object.GetComponent<PartsDataInfo>(), deco);
    HangDecorations(entry);
    if (Meet(costume->CostumeSlotFlag, PartsType::Face)) {
        _faceAutoBlink = object.GetComponent<AvatarFaceAutoBlink>();
        if (!_faceAutoBlink) _faceAutoBlink = object.AddComponent<AvatarFaceAutoBlink>();
    }
    UpdateAvatarHeight();
}

// Each place for one gets its own copy.
void AvatarPartsController::HangDecorations(EquipPartsInfo& entry) {
    Shared<ObjectTemplate> deco =
        entry.HasDeco() ? CostumeDecoUtility::GetDecoObject(*entry.CostumeDecoTableData) : nullptr;
    if (!deco || !entry.PartsDataInfo) return;
    entry.PartsDataInfo->HangDecorations(*deco);
    entry.PartsDataInfo->SetActive_Deco(_isDecoActive);
    _rig->SetLayers(_objectLayer, _sortingLayer, _sortingOrder);
}

// A slot that they leave empty and nobody takes gets its default part again.
void AvatarPartsController::RemoveOverlappingParts(PartsType parts) {
    int freed = 0;
    for (size_t i = 0; i < _equipPartsList.size();) {
        const PartsType worn = _equipPartsList[i].CostumeTableData->CostumeSlotFlag;
        if (!Meet(worn, parts)) {
            ++i;
            continue;
        }
        freed |= static_cast<int>(worn);
        RemoveParts(_equipPartsList.begin() + i);
    }
    SetDefaultParts(Without(static_cast<PartsType>(freed), parts));
}

void AvatarPartsController::SetDefaultParts(PartsType parts) {
    for (int64_t index : _defaultPartsList)
        if (Costume costume = GetCostumeTableData(index); costume && Meet(costume->CostumeSlotFlag, parts))
            SetEquip(index);
}

void AvatarPartsController::RemoveParts(std::vector<EquipPartsInfo>::iterator entry) {
    Ref<PartsDataInfo> parts = entry->PartsDataInfo;
    if (Meet(entry->CostumeTableData->CostumeSlotFlag, PartsType::Face)) _faceAutoBlink = nullptr;
    _equipPartsList.erase(entry);
    if (parts) _rig->TakeOff(parts->GetObject());
}

void AvatarPartsController::RemoveParts(int64_t costumeIndex, bool isEquipDefaultParts) {
    auto entry = std::ranges::find_if(_equipPartsList,
                                      [=](const auto& worn) { return worn.CostumeTableData->Index == costumeIndex; });
    if (entry == _equipPartsList.end()) return;
    const PartsType freed = entry->CostumeTableData->CostumeSlotFlag;
    RemoveParts(entry);
    if (isEquipDefaultParts) SetDefaultParts(freed);
}

void AvatarPartsController::RemoveAllParts(bool isEquipDefaultParts) {
    while (!_equipPartsList.empty()) RemoveParts(_equipPartsList.begin());
    if (isEquipDefaultParts) FillEmptySlots();
}

void AvatarPartsController::FillEmptySlots() {
    int worn = 0;
    for (const EquipPartsInfo& entry : _equipPartsList)
        worn |= static_cast<int>(entry.CostumeTableData->CostumeSlotFlag);
    SetDefaultParts(static_cast<PartsType>(~worn));
}

void AvatarPartsController::SetSkinColor(Color color) { _rig->SetSkinColor(color); }

void AvatarPartsController::SetLayer(int objectLayer, int canvasSortingLayer, int canvasSortingOrder) {
    _objectLayer = objectLayer;
    _sortingLayer = canvasSortingLayer;
    _sortingOrder = canvasSortingOrder;
    _rig->SetLayers(objectLayer, canvasSortingLayer, canvasSortingOrder);
}

void AvatarPartsController::SetActive_PartsDeco(bool isActive) {
    _isDecoActive = isActive;
    for (const EquipPartsInfo& worn : _equipPartsList)
        if (worn.PartsDataInfo) worn.PartsDataInfo->SetActive_Deco(isActive);
}

void AvatarPartsController::SetPause_PartsDeco(bool pause) {
    for (const EquipPartsInfo& worn : _equipPartsList)
        if (worn.PartsDataInfo) worn.PartsDataInfo->SetPause_Deco(pause);
}

void AvatarPartsController::SetActiveFaceAutoBlink(bool isActive) {
    if (_faceAutoBlink) _faceAutoBlink->SetEnabled(isActive);
}

void AvatarPartsController::ResetAvatarHeight() {
    Vector3 position = _heightPositionTransform->LocalPosition();
    position.y = 0;
    _heightPositionTransform->SetLocalPosition(position);
}

void AvatarPartsController::UpdateAvatarHeight() {
    ResetAvatarHeight();
    Vector3 position = _heightPositionTransform->LocalPosition();
    for (const EquipPartsInfo& worn : _equipPartsList)
        if (worn.PartsDataInfo && Meet(worn.CostumeTableData->CostumeSlotFlag, PartsType::Shoes))
            position.y += worn.PartsDataInfo->GetPartsHeight();
    _heightPositionTransform->SetLocalPosition(position);
}

const AvatarPartsController::EquipPartsInfo* AvatarPartsController::GetEquipParts(int64_t costumeIndex) const {
    for (const EquipPartsInfo& worn : _equipPartsList)
        if (worn.CostumeTableData->Index == costumeIndex) return &worn;
    return nullptr;
}
