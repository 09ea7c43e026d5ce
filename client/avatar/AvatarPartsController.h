#pragma once

#include "client/avatar/PartsDataInfo.h"
#include "client/base/CommonBehaviour.h"
#include "client/data/tables/CostumeTables.h"

class AvatarFaceAutoBlink;
class Rig;

// Puts an avatar together: the parts that it wears, the decorations on them, and where a slot has nothing the part that
// every avatar of its gender has there. AvatarController is the one who dresses it; the figure's Rig binds each part to
// the bones, springs and places of its names.
class AvatarPartsController : public CommonBehaviour {
    COMPONENT(AvatarPartsController, CommonBehaviour)
public:
    struct EquipPartsInfo {
        TableRow<CostumeCSVData> CostumeTableData;
        Ref<::PartsDataInfo> PartsDataInfo;
        TableRow<ItemCostumeDecoCSVData> CostumeDecoTableData; // none without a decoration
        bool HasDeco() const { return bool(CostumeDecoTableData); }
        int64_t DecoIndex() const { return HasDeco() ? CostumeDecoTableData->Index : 0; }
    };

    GenderType Gender() const { return _avatarGender; }

    // What doesn't suit the avatar, or a decoration that doesn't suit the costume, leaves everything as it was.
    void SetEquip(int64_t costumeIndex, int64_t costumeDecoIndex = 0);
    void RemoveParts(int64_t costumeIndex, bool isEquipDefaultParts);
    void RemoveAllParts(bool isEquipDefaultParts);
    void DefaultPartsEquipAll(); // wherever nothing else is worn
    void Initialize() { RemoveAllParts(/*isEquipDefaultParts=*/true); }
    void Clear() { RemoveAllParts(/*isEquipDefaultParts=*/false); }

    void SetSkinColor(Color color);
    // Screens draw an avatar between their canvases, by their sorting layers and orders.
    void SetLayer(int objectLayer, int canvasSortingLayer, int canvasSortingOrder);
    void SetActive_PartsDeco(bool isActive);
    void SetPause_PartsDeco(bool pause);
    void SetActiveFaceAutoBlink(bool isActive);
    void ResetAvatarHeight(); // without its heels

    const std::vector<EquipPartsInfo>& GetEquipPartsList() const { return _equipPartsList; }
    const EquipPartsInfo* GetEquipParts(int64_t costumeIndex) const; // none when it isn't worn
    // Whether, and what, it wears on any of these.
    bool IsEquipParts(PartsType parts) const;
    std::vector<EquipPartsInfo> GetEquippartsController(PartsType parts) const;

private:
    void OverlapPartsRemoveAndDefaultPartsEquip(PartsType parts);
    void SetDefaultParts(PartsType parts);
    void SetPartsObject(EquipPartsInfo& entry);
    void RemoveParts(const EquipPartsInfo& entry);
    void UpdateAvatarHeight();

    GenderType _avatarGender{};
    std::vector<int64_t> _defaultPartsList;
    Ref<Rig> _rig;
    Ref<Transform> _heightPositionTransform; // raised by high heels

    std::vector<EquipPartsInfo> _equipPartsList; // in the order in which they were put on
    PartsType _equipPartsInfo{};                 // all that they cover
    Ref<AvatarFaceAutoBlink> _faceAutoBlink;
    bool _isDecoActive = true;
    int _objectLayer = 0, _sortingLayer = 0, _sortingOrder = 0;
};
