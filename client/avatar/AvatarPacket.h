/*
 * Declares the traffic about a player's avatar as pairs of methods. A public Request method takes
 * what the caller wants changed or fetched and returns a PendingRequest; the private Recv method
 * of the same name takes the message that answers it. The pairs cover the avatar itself with its
 * name and skin colour, then the clothes and decorations that it wears, then the saved outfits,
 * which are addressed by slot index.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Avatar.h"

// Declared only, because the methods take these types by reference and PartsList holds them
// through shared pointers; whoever builds such arguments includes the full types.
class EquipAvatarInfo;
class EquipCoupleAvatarInfo;
struct EquipCostumeInfo;

// An avatar: its name, its colour, its clothes and the outfits that the player has saved.
class AvatarPacket : public BasePacket {
public:
    using PartsList = std::vector<std::shared_ptr<EquipCostumeInfo>>;

    AvatarPacket();
    PendingRequest RequestAvatarCheckNick(const std::string& nickname);
    PendingRequest RequestAvatarCreate(const std::string& nickname, GenderType genderType,
                                       const std::string& skinColor);
    PendingRequest RequestGetCurretAvatar(int64_t seq);
    PendingRequest RequestChangeNick(const std::string& nickName);
    PendingRequest RequestChangeSkinColor(const std::string& skinColor);

    PendingRequest RequestCostumeWear(const EquipAvatarInfo& equipAvatarInfo); // what the player owns of it
    PendingRequest RequestEquipCoupleCostume(const EquipCoupleAvatarInfo& equipAvatarInfo);
    // Both numbers are indices of things owned, the costume and the decoration, not just one of
    // them.
    PendingRequest RequestEquipCostumeDeco(int64_t ownCostumeIndex, int64_t ownCostumeDecoIndex);
    PendingRequest RequestRemoveCostumeDeco(int64_t ownCostumeIndex, int64_t ownCostumeDecoIndex);

    // Takes texts and parts together, while RequestMyCodyModify carries only the texts of a slot
    // and RequestMyCodyChangeCostume only its parts.
    PendingRequest RequestMyCodyAdd(int slotIndex, const std::string& title, const std::string& msg,
                                    const PartsList& partsList);
    PendingRequest RequestMyCodyModify(int slotIndex, const std::string& title, const std::string& contents);
    PendingRequest RequestMyCodyRemove(int slotIndex);
    PendingRequest RequestMyCodyWear(int slotIndex);
    PendingRequest RequestMyCodyChangeCostume(int slotIndex, const PartsList& partsList);

private:
    void RecvAvatarCheckNick(Messages::CheckNickResult result, const Messages::AvatarCheckNickRes& data);
    void RecvAvatarCreate(Messages::CreateAvatarResult result, const Messages::AvatarCreateRes& data);
    void RecvGetCurretAvatar(Messages::CurrentAvatarResult result, const Messages::AvatarCurrentEqipsRes& data);
    void RecvChangeNick(Messages::ChangeNickResult result, const Messages::AvatarChangeNickRes& data);
    void RecvChangeSkinColor(Messages::ChangeSkinColorResult result, const Messages::AvatarChangeSkinColorRes& data);

    // No separate result is passed here or to the MyCody handlers, only the message.
    void RecvCostumeWear(const Messages::AvatarCostumeWearRes& data);
    void RecvEquipCoupleCostume(Messages::CoupleCostumeResult result, const Messages::CoupleEquipCostumeRes& data);
    void RecvEquipCostumeDeco(ResultCode result, const Messages::AvatarCostumeDecoEquipRes& data);
    void RecvRemoveCostumeDeco(ResultCode result, const Messages::AvatarCostumeDecoRemoveRes& data);

    void RecvMyCodyAdd(const Messages::MyCodyAddRes& data);
    void RecvMyCodyModify(const Messages::MyCodyModifyRes& data);
    void RecvMyCodyRemove(const Messages::MyCodyRemoveRes& data);
    void RecvMyCodyWear(const Messages::MyCodyWearRes& data);
    void RecvMyCodyChangeCostume(const Messages::MyCodyChangeCostumeRes& data);
};
