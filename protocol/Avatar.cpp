/*
 * Describes the fields of the avatar and collection messages and lists the messages with their
 * service and, where they have one, their path. The descriptions pair each struct of Avatar.h with
 * the names of its fields; the list then refers to the types of the requests and of the one
 * notification. Both parts have to be kept in step with the header when a message is added or
 * changes.
 */
#include "protocol/Avatar.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// The fields stand in the order of their declaration in the struct. Those of a base aren't
// repeated: CollectionInfo lists only TakeMaterialIndexs, and its RECORD names CollectionBase. A
// message with nothing of its own, such as AvatarCheckNickRes, is described by its name alone.
DESCRIBE(AvatarCheckNickReq, Nick)
DESCRIBE(AvatarCheckNickRes)
DESCRIBE(AvatarCreateReq, Nick, Gender, SkinColor)
DESCRIBE(AvatarCreateRes)
DESCRIBE(AvatarCurrentEqipsReq, UserSeq)
DESCRIBE(AvatarCurrentEqipsRes, Gender, Avatar)
DESCRIBE(AvatarCostumeWearReq, EquipInfo)
DESCRIBE(AvatarCostumeWearRes, EquipInfo)
DESCRIBE(MyCodyAddReq, CodyCostumes, Slot, Title, Memo)
DESCRIBE(MyCodyAddRes, Title, Memo, Slot, CodyCostumes)
DESCRIBE(MyCodyModifyReq, Slot, Title, Memo)
DESCRIBE(MyCodyModifyRes, Slot, Title, Memo)
DESCRIBE(MyCodyRemoveReq, Slot)
DESCRIBE(MyCodyRemoveRes, Slot)
DESCRIBE(MyCodyWearReq, Slot)
DESCRIBE(MyCodyWearRes, WearInfo)
DESCRIBE(MyCodyChangeCostumeReq, CodyCostumes, Slot)
DESCRIBE(MyCodyChangeCostumeRes, Slot, CodyCostumes)
DESCRIBE(AvatarChangeNickReq, New)
DESCRIBE(AvatarChangeNickRes, Nick, ItemInfo)
DESCRIBE(AvatarChangeSkinColorReq, SkinColor)
DESCRIBE(AvatarChangeSkinColorRes, SkinColor, ItemInfo)
DESCRIBE(AvatarCostumeDecoEquipReq, EquipDeco)
DESCRIBE(AvatarCostumeDecoEquipRes, RefreshCostumeInfo, RefreshItemInfo, RefreshMonetaryInfo)
DESCRIBE(AvatarCostumeDecoRemoveReq, RemoveDeco)
DESCRIBE(AvatarCostumeDecoRemoveRes, RefreshCostumeInfo)
DESCRIBE(CoupleEquipCostumeReq, Hash, EquipInfo)
DESCRIBE(CoupleEquipCostumeRes, EquipStatus)
DESCRIBE(CollectionBase, CollectionIndex, IsInfinity, EndDate, CollectionState)
DESCRIBE(CollectionInfo, TakeMaterialIndexs)
DESCRIBE(GetAllCollectionReq)
DESCRIBE(GetAllCollectionRes, CompleteCollections, Collections)
DESCRIBE(RegistCollectionReq, CollectionIdx)
DESCRIBE(RegistCollectionRes, CompleteCollection, RefreshItemInfos)
DESCRIBE(UpdatedCollectionsNtf, Collections, RemoveCollections)

using enum NetServiceType;
// No response has an entry here. The nick check alone goes to Auth, the other avatar messages go
// to Api, and the three of collections go to FrontEnd without a path. A path can't be derived from
// the enumerator: MyCodyModify belongs to edit-cody. Being at namespace scope, the list is built
// with the program's other static objects, without a call from here.
static const MessageList messages{
    {AVATAR_MINOR::CheckNick, AvatarCheckNickReq::StaticType, Auth, "/api/avatar/check-nick"},
    {AVATAR_MINOR::Create, AvatarCreateReq::StaticType, Api, "/api/avatar/create"},
    {AVATAR_MINOR::CurrentInfo, AvatarCurrentEqipsReq::StaticType, Api, "/api/avatar/info"},
    {AVATAR_MINOR::CostumeWear, AvatarCostumeWearReq::StaticType, Api, "/api/avatar/costume/wear-costume"},
    {AVATAR_MINOR::MyCodyAdd, MyCodyAddReq::StaticType, Api, "/api/avatar/add-cody"},
    {AVATAR_MINOR::MyCodyModify, MyCodyModifyReq::StaticType, Api, "/api/avatar/edit-cody"},
    {AVATAR_MINOR::MyCodyRemove, MyCodyRemoveReq::StaticType, Api, "/api/avatar/remove-cody"},
    {AVATAR_MINOR::MyCodyWear, MyCodyWearReq::StaticType, Api, "/api/avatar/costume/wear-cody"},
    {AVATAR_MINOR::MyCodyChangeCostume, MyCodyChangeCostumeReq::StaticType, Api, "/api/avatar/change-cody"},
    {AVATAR_MINOR::ChangeNick, AvatarChangeNickReq::StaticType, Api, "/api/avatar/change-nick"},
    {AVATAR_MINOR::ChangeSkinColor, AvatarChangeSkinColorReq::StaticType, Api, "/api/avatar/change-skin-color"},
    {AVATAR_MINOR::EquipCostumeDeco, AvatarCostumeDecoEquipReq::StaticType, Api, "/api/avatar/costume/wear-deco"},
    {AVATAR_MINOR::RemoveCostumeDeco, AvatarCostumeDecoRemoveReq::StaticType, Api, "/api/avatar/costume/remove-deco"},
    {AVATAR_MINOR::EquipCoupleCostume, CoupleEquipCostumeReq::StaticType, Api, "/api/avatar/couple-costume/wear"},
    {COLLECTION_MINOR::GetAllCollection, GetAllCollectionReq::StaticType, FrontEnd},
    {COLLECTION_MINOR::RegistCollection, RegistCollectionReq::StaticType, FrontEnd},
    {COLLECTION_MINOR::NTFUpdatedCollections, UpdatedCollectionsNtf::StaticType, FrontEnd},
};

} // namespace Messages
