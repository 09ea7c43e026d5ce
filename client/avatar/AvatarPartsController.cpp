/*
 * Keeps three things in step: the list of worn parts, the mask of the slots that they cover, and
 * the models on the rig. SetEquip checks a costume and its decoration against the tables, takes
 * off whatever shares a slot with it, has the rig wear the model and records the entry;
 * RemoveParts undoes all of that. Freed slots are filled by SetDefaultParts, which comes back
 * through SetEquip. The layers and the decoration switch are remembered, so that decorations hung
 * later get them too.
 */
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

// Slots are bits, and a costume of several slots has several of them set: 6 meets 2, but not 1.
static bool Meet(PartsType a, PartsType b) { return static_cast<int>(a) & static_cast<int>(b); }
static PartsType Join(PartsType a, PartsType b) {
    return static_cast<PartsType>(static_cast<int>(a) | static_cast<int>(b));
}
// Clears the bits of the others and ignores those that weren't set: 6 without 3 leaves 4.
static PartsType Without(PartsType parts, PartsType others) {
    return static_cast<PartsType>(static_cast<int>(parts) & ~static_cast<int>(others));
}

// ---- To put on

void AvatarPartsController::SetEquip(int64_t costumeIndex, int64_t costumeDecoIndex) {
    Costume costume = GetCostumeTableData(costumeIndex);
    if (!costume || !costume->IsValidGender(_avatarGender)) return;
    Deco deco;
    // For a costume without a place for decorations the index is ignored, and the costume goes on
    // bare.
    if (costumeDecoIndex > 0 && costume->HasDecoSlot) {
        deco = CostumeDecoUtility::GetItemCostumeDecoTableData(costumeDecoIndex);
        if (!deco || !costume->IsValidDeco(deco->CostumeDecoType, deco->Index)) return;
    }
    // Worn with the same decoration, nothing needs to change. With another one the costume goes
    // on: it meets its own slots below, is taken off and is put on anew.
    const EquipPartsInfo* worn = GetEquipParts(costumeIndex);
    if (worn && worn->DecoIndex() == (deco ? deco->Index : 0)) return;

    // Has to happen before the new entry is recorded, or the new part would be found on these
    // slots and be taken off as well.
    OverlapPartsRemoveAndDefaultPartsEquip(costume->CostumeSlotFlag);
    Shared<ObjectTemplate> parts = CostumeUtility::GetPartsObject(*costume);
    if (!parts) return;
    SceneObject& object = _rig->Wear(*parts);
    Ref<PartsDataInfo> info = object.GetComponent<PartsDataInfo>();
    if (!info) info = object.AddComponent<PartsDataInfo>(); // a bare model
    // The mask and the list change together: IsEquipParts reads only the mask,
    // GetEquippartsController only the list.
    _equipPartsInfo = Join(_equipPartsInfo, costume->CostumeSlotFlag);
    SetPartsObject(_equipPartsList.emplace_back(costume, info, deco));
    UpdateAvatarHeight();
}

// A slot that they leave empty and nobody takes gets its default part again.
void AvatarPartsController::OverlapPartsRemoveAndDefaultPartsEquip(PartsType parts) {
    if (!IsEquipParts(parts)) return;
    PartsType freed{};
    // Walks over a copy, since RemoveParts erases from the list itself.
    for (const EquipPartsInfo& worn : GetEquippartsController(parts)) {
        freed = Join(freed, worn.CostumeTableData->CostumeSlotFlag);
        RemoveParts(worn);
    }
    // If a worn part covers 6 and the new one takes 2, 6 is freed and only 4 gets its default
    // part; 2 is left for the newcomer.
    SetDefaultParts(Without(freed, parts));
}

// The gender check is left to SetEquip, which also takes off whatever is in the way of a default
// part.
void AvatarPartsController::SetDefaultParts(PartsType parts) {
    for (int64_t index : _defaultPartsList)
        if (Costume costume = GetCostumeTableData(index); costume && Meet(costume->CostumeSlotFlag, parts))
            SetEquip(index);
}

// What the game adds to what the rig has bound: a decoration at each place for one, and a face that blinks.
void AvatarPartsController::SetPartsObject(EquipPartsInfo& entry) {
    const Ref<PartsDataInfo>& parts = entry.PartsDataInfo;
    if (Shared<ObjectTemplate> deco =
            entry.HasDeco() ? CostumeDecoUtility::GetDecoObject(*entry.CostumeDecoTableData) : nullptr) {
        parts->HangDecorations(*deco);
        parts->SetActive_Deco(_isDecoActive);
        // The decoration was hung after the layers were last set, so they are applied once more.
        _rig->SetLayers(_objectLayer, _sortingLayer, _sortingOrder);
    }
    if (Meet(entry.CostumeTableData->CostumeSlotFlag, PartsType::Face)) {
        _faceAutoBlink = parts->GetComponent<AvatarFaceAutoBlink>();
        // A face that brings its own blinking keeps it.
        if (!_faceAutoBlink) _faceAutoBlink = parts->GetObject().AddComponent<AvatarFaceAutoBlink>();
    }
}

// ---- To take off

void AvatarPartsController::RemoveParts(const EquipPartsInfo& entry) {
    // The entry may be an element of the very list that is erased from below. Slots, index and
    // model are therefore copied out first, and the entry isn't touched afterwards.
    const PartsType slots = entry.CostumeTableData->CostumeSlotFlag;
    const Ref<PartsDataInfo> parts = entry.PartsDataInfo;
    if (Meet(slots, PartsType::Face)) _faceAutoBlink = nullptr;
    _equipPartsInfo = Without(_equipPartsInfo, slots);
    std::erase_if(_equipPartsList, [index = entry.CostumeTableData->Index](const EquipPartsInfo& worn) {
        return worn.CostumeTableData->Index == index;
    });
    if (parts) _rig->TakeOff(parts->GetObject());
}

void AvatarPartsController::RemoveParts(int64_t costumeIndex, bool isEquipDefaultParts) {
    const EquipPartsInfo* worn = GetEquipParts(costumeIndex);
    if (!worn) return;
    // Read before the removal, after which the pointer no longer leads to this entry.
    const PartsType freed = worn->CostumeTableData->CostumeSlotFlag;
    RemoveParts(*worn);
    if (isEquipDefaultParts) SetDefaultParts(freed);
}

// Takes the first one until none is left, because each removal shortens the list and would upset
// an iterator over it.
void AvatarPartsController::RemoveAllParts(bool isEquipDefaultParts) {
    while (!_equipPartsList.empty()) RemoveParts(_equipPartsList.front());
    if (isEquipDefaultParts) DefaultPartsEquipAll();
}

void AvatarPartsController::DefaultPartsEquipAll() {
    // All bits less the covered ones, so what is already worn doesn't meet the mask that selects
    // the default parts.
    SetDefaultParts(Without(static_cast<PartsType>(~0), _equipPartsInfo));
}

// ---- How it looks

void AvatarPartsController::SetSkinColor(Color color) { _rig->SetSkinColor(color); }

void AvatarPartsController::SetLayer(int objectLayer, int canvasSortingLayer, int canvasSortingOrder) {
    _objectLayer = objectLayer;
    _sortingLayer = canvasSortingLayer;
    _sortingOrder = canvasSortingOrder;
    _rig->SetLayers(objectLayer, canvasSortingLayer, canvasSortingOrder);
}

void AvatarPartsController::SetActive_PartsDeco(bool isActive) {
    // Kept for decorations that are put on later; SetPartsObject applies it to them.
    _isDecoActive = isActive;
    for (const EquipPartsInfo& worn : _equipPartsList)
        if (worn.PartsDataInfo) worn.PartsDataInfo->SetActive_Deco(isActive);
}

void AvatarPartsController::SetPause_PartsDeco(bool pause) {
    for (const EquipPartsInfo& worn : _equipPartsList)
        if (worn.PartsDataInfo) worn.PartsDataInfo->SetPause_Deco(pause);
}

void AvatarPartsController::SetActiveFaceAutoBlink(bool isActive) {
    // Without a face there is nothing to switch, and the call has no effect.
    if (_faceAutoBlink) _faceAutoBlink->SetEnabled(isActive);
}

void AvatarPartsController::ResetAvatarHeight() {
    Vector3 position = _heightPositionTransform->LocalPosition();
    position.y = 0;
    _heightPositionTransform->SetLocalPosition(position);
}

void AvatarPartsController::UpdateAvatarHeight() {
    // Starts from zero each time, so that repeated calls don't add the same heels again.
    ResetAvatarHeight();
    Vector3 position = _heightPositionTransform->LocalPosition();
    for (const EquipPartsInfo& worn : _equipPartsList)
        if (worn.PartsDataInfo && Meet(worn.CostumeTableData->CostumeSlotFlag, PartsType::Shoes))
            position.y += worn.PartsDataInfo->GetPartsHeight();
    _heightPositionTransform->SetLocalPosition(position);
}

// The pointer leads into the list and holds only until parts are next put on or taken off.
const AvatarPartsController::EquipPartsInfo* AvatarPartsController::GetEquipParts(int64_t costumeIndex) const {
    for (const EquipPartsInfo& worn : _equipPartsList)
        if (worn.CostumeTableData->Index == costumeIndex) return &worn;
    return nullptr;
}

bool AvatarPartsController::IsEquipParts(PartsType parts) const { return Meet(_equipPartsInfo, parts); }

// Returns copies of the entries, which stay usable while the list changes.
std::vector<AvatarPartsController::EquipPartsInfo>
AvatarPartsController::GetEquippartsController(PartsType parts) const {
    std::vector<EquipPartsInfo> worn = _equipPartsList;
    std::erase_if(worn,
                  [=](const EquipPartsInfo& entry) { return !Meet(entry.CostumeTableData->CostumeSlotFlag, parts); });
    return worn;
}
