/*
 * Defines the messages for making, dressing and changing an avatar and for collections, as plain
 * structs. A request is followed by its response, and between them often stands an enum of
 * results; no response here has a field of that type, so whoever reads a result has to pick the
 * matching enum. Numbers start at 0, so one that wasn't filled in looks like a chosen 0. The field
 * lists in Avatar.cpp repeat these names and must change with them.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

struct AvatarCheckNickReq : RequestBase {
    RECORD(AvatarCheckNickReq, RequestBase)
    std::string Nick;
};
// The numbers count up from 0, so a new result belongs at the end, or the later ones shift.
enum class CheckNickResult : int { Free, Taken };
struct AvatarCheckNickRes : ResponseBase {
    RECORD(AvatarCheckNickRes, ResponseBase)
};

struct AvatarCreateReq : RequestBase {
    RECORD(AvatarCreateReq, RequestBase)
    std::string Nick;
    // The braces give it its zero value; without them it could hold anything until it is set.
    GenderType Gender{};
    std::string SkinColor;
};
enum class CreateAvatarResult : int { Success, NickTaken, BadNick, HasAvatar };
struct AvatarCreateRes : ResponseBase {
    RECORD(AvatarCreateRes, ResponseBase)
};

struct AvatarCurrentEqipsReq : RequestBase {
    RECORD(AvatarCurrentEqipsReq, RequestBase)
    int64_t UserSeq = 0;
};
// NoAvatar is numbered by hand, since counting on would give it 1, which has no name here.
enum class CurrentAvatarResult : int { Success, NoAvatar = 2 };
struct AvatarCurrentEqipsRes : ResponseBase {
    RECORD(AvatarCurrentEqipsRes, ResponseBase)
    GenderType Gender{};
    AvatarInfo Avatar;
};

struct AvatarCostumeWearReq : RequestBase {
    RECORD(AvatarCostumeWearReq, RequestBase)
    AvatarEquip EquipInfo;
};
struct AvatarCostumeWearRes : ResponseBase {
    RECORD(AvatarCostumeWearRes, ResponseBase)
    AvatarEquip EquipInfo;
};

struct MyCodyAddReq : RequestBase {
    RECORD(MyCodyAddReq, RequestBase)
    std::vector<int64_t> CodyCostumes;
    int Slot = 0;
    std::string Title;
    std::string Memo;
};
// Has the fields of the request in another order, so one can't be filled from the other by
// position.
struct MyCodyAddRes : ResponseBase {
    RECORD(MyCodyAddRes, ResponseBase)
    std::string Title;
    std::string Memo;
    int Slot = 0;
    std::vector<int64_t> CodyCostumes;
};

// Carries the texts of a slot only; its costumes are exchanged with MyCodyChangeCostumeReq.
struct MyCodyModifyReq : RequestBase {
    RECORD(MyCodyModifyReq, RequestBase)
    int Slot = 0;
    std::string Title;
    std::string Memo;
};
struct MyCodyModifyRes : ResponseBase {
    RECORD(MyCodyModifyRes, ResponseBase)
    int Slot = 0;
    std::string Title;
    std::string Memo;
};

struct MyCodyRemoveReq : RequestBase {
    RECORD(MyCodyRemoveReq, RequestBase)
    int Slot = 0;
};
struct MyCodyRemoveRes : ResponseBase {
    RECORD(MyCodyRemoveRes, ResponseBase)
    int Slot = 0;
};

// Sends only the slot, while AvatarCostumeWearReq sends a whole AvatarEquip; the responses to both
// carry an AvatarEquip.
struct MyCodyWearReq : RequestBase {
    RECORD(MyCodyWearReq, RequestBase)
    int Slot = 0;
};
struct MyCodyWearRes : ResponseBase {
    RECORD(MyCodyWearRes, ResponseBase)
    AvatarEquip WearInfo;
};

struct MyCodyChangeCostumeReq : RequestBase {
    RECORD(MyCodyChangeCostumeReq, RequestBase)
    std::vector<int64_t> CodyCostumes;
    int Slot = 0;
};
struct MyCodyChangeCostumeRes : ResponseBase {
    RECORD(MyCodyChangeCostumeRes, ResponseBase)
    int Slot = 0;
    std::vector<int64_t> CodyCostumes;
};

struct AvatarChangeNickReq : RequestBase {
    RECORD(AvatarChangeNickReq, RequestBase)
    std::string New;
};
enum class ChangeNickResult : int { Success, SameNick, NickTaken, NoTicket };
struct AvatarChangeNickRes : ResponseBase {
    RECORD(AvatarChangeNickRes, ResponseBase)
    std::string Nick;
    // The type is qualified because the field has the same name: without Messages:: the name would
    // change its meaning within the struct, which C++ doesn't allow.
    Messages::ItemInfo ItemInfo;
};

struct AvatarChangeSkinColorReq : RequestBase {
    RECORD(AvatarChangeSkinColorReq, RequestBase)
    std::string SkinColor;
};
enum class ChangeSkinColorResult : int { Success, NoTicket };
struct AvatarChangeSkinColorRes : ResponseBase {
    RECORD(AvatarChangeSkinColorRes, ResponseBase)
    std::string SkinColor;
    Messages::ItemInfo ItemInfo;
};

struct AvatarCostumeDecoEquipReq : RequestBase {
    RECORD(AvatarCostumeDecoEquipReq, RequestBase)
    CostumeSimple EquipDeco;
};
// Brings an item and money besides the costume, unlike the response to a removal, which brings the
// costume alone.
struct AvatarCostumeDecoEquipRes : ResponseBase {
    RECORD(AvatarCostumeDecoEquipRes, ResponseBase)
    CostumeInfo RefreshCostumeInfo;
    ItemInfo RefreshItemInfo;
    MonetaryInfo RefreshMonetaryInfo;
};

struct AvatarCostumeDecoRemoveReq : RequestBase {
    RECORD(AvatarCostumeDecoRemoveReq, RequestBase)
    CostumeSimple RemoveDeco;
};
struct AvatarCostumeDecoRemoveRes : ResponseBase {
    RECORD(AvatarCostumeDecoRemoveRes, ResponseBase)
    CostumeInfo RefreshCostumeInfo;
};

struct CoupleEquipCostumeReq : RequestBase {
    RECORD(CoupleEquipCostumeReq, RequestBase)
    std::vector<uint8_t> Hash; // the couple's
    AvatarEquip EquipInfo;
};
enum class CoupleCostumeResult : int {
    Success,
    CoupleParted,
    HasChanged
}; // by the partner, since the store was entered
struct CoupleEquipCostumeRes : ResponseBase {
    RECORD(CoupleEquipCostumeRes, ResponseBase)
    AvatarEquip EquipStatus;
};

// Collection: costumes collected for ever

struct CollectionBase {
    // Names no base, as this struct has none: it is a part of messages and not one itself.
    RECORD(CollectionBase)
    int64_t CollectionIndex = 0;
    bool IsInfinity = false;
    int64_t EndDate = 0;
    SharedDefine_Skill::CollectionState CollectionState{};
};

// Adds the progress to the common part. Put into a vector of CollectionBase, it would lose
// TakeMaterialIndexs, as only the base would be copied.
struct CollectionInfo : CollectionBase {
    RECORD(CollectionInfo, CollectionBase)
    std::vector<int64_t> TakeMaterialIndexs; // handed in so far
};

struct GetAllCollectionReq : RequestBase {
    RECORD(GetAllCollectionReq, RequestBase)
};
struct GetAllCollectionRes : ResponseBase {
    RECORD(GetAllCollectionRes, ResponseBase)
    std::vector<CollectionBase> CompleteCollections;
    std::vector<CollectionInfo> Collections;
};

// Names the collection but none of the materials; the items concerned come back in
// RefreshItemInfos.
struct RegistCollectionReq : RequestBase {
    RECORD(RegistCollectionReq, RequestBase)
    int64_t CollectionIdx = 0;
};
enum class RegistCollectionResult : int { Success, Expired, AlreadyComplete, LacksMaterials };
// The finished collection comes as a CollectionBase, so without the list of materials, just as in
// CompleteCollections of GetAllCollectionRes.
struct RegistCollectionRes : ResponseBase {
    RECORD(RegistCollectionRes, ResponseBase)
    CollectionBase CompleteCollection;
    std::vector<ItemInfo> RefreshItemInfos;
};

// These collections are new or have changed, those are gone.
struct UpdatedCollectionsNtf : NtfBase {
    RECORD(UpdatedCollectionsNtf, NtfBase)
    std::vector<CollectionInfo> Collections;
    // Numbers only, since a collection that is gone needs no more data, while Collections holds
    // whole entries.
    std::vector<int64_t> RemoveCollections;
};

} // namespace Messages
