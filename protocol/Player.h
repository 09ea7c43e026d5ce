/*
 * Defines the records that client and servers exchange about the player, the lobby's banners and
 * the tutorial, as plain data without logic. Small records such as UserInfo and TrainingInfo are
 * held by value inside the messages. A request derives from RequestBase, its answer from
 * ResponseBase, and a message that comes unasked from NtfBase; PacketHeaderTable tells requests
 * and notifications apart by these bases. A request and its answer must have the same name up to
 * the final "Req" and "Res", or the table won't pair them. Where an answer has result codes of its
 * own, they stand in an enum just above it.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

// The player as others see it.
struct UserInfo : UserIdentity {
    // RECORD goes with a DESCRIBE line in Player.cpp that names the same fields, so a field that
    // is added, renamed or removed here must change there too.
    RECORD(UserInfo, UserIdentity)
    std::string Nick;
    // The field has the name of its type, so the type needs its namespace: inside the struct the
    // bare name would come to mean the field.
    Messages::ProfileInfo ProfileInfo;
    int Grade = 0;
    int64_t Exp = 0;
    int DancerGrade = 0;
    std::string Comment;
    int Level = 0;
    int LevelExp = 0;
    int Vip = 0;
};

// A saved outfit.
struct AvatarCodyInfo {
    RECORD(AvatarCodyInfo)
    std::string Title;
    std::string Memo;
    int Slot = 0;
    std::vector<int64_t> parts; // costumes
};

// Travels as a whole in SetPlayerOptionsReq. A field left unset there holds its zero value and not
// some mark for "unchanged", so fill in all three even to change one.
struct PlayerOptions {
    RECORD(PlayerOptions)
    LanguageType Language{};
    SharedDefine_Option::GameReceiveOptionType ChatInvite{}; // from whom
    SharedDefine_Option::GameReceiveOptionType Mail{};       // from whom
};

struct UserBlock {
    RECORD(UserBlock)
    int64_t BlockTime = 0;
    Messages::UserSimple UserSimple;
};

struct UserCostumeGachaInfo {
    RECORD(UserCostumeGachaInfo)
    std::vector<CostumeGacha> CostumeGachaInfos;
    std::vector<int64_t> CostumeGachaCompletes;
};

struct TrainingInfo {
    RECORD(TrainingInfo)
    SharedDefine_Skill::SkillType SkillType{};
    int Level = 0;
};

// The innermost but one of four levels: LordOfStarData holds an item for a season and difficulty,
// that item holds episodes, and an episode holds its stages. The position in Stages is all that
// this record itself says about which stage is meant.
struct LordOfStarEpisodeData {
    RECORD(LordOfStarEpisodeData)
    uint8_t RewardStep = 0;
    std::vector<LordOfStarStageRewardState> Stages;
};

struct LordOfStarSeasonDifficultyData {
    RECORD(LordOfStarSeasonDifficultyData)
    int Season = 0;
    LordOfStarDifficulty Difficulty{};
    std::vector<LordOfStarEpisodeData> Episodes;
};

struct LordOfStarData {
    RECORD(LordOfStarData)
    int LastId = 0;
    std::vector<LordOfStarSeasonDifficultyData> Items;
};

struct StarAcademyData {
    RECORD(StarAcademyData)
    int64_t NextResetTimeTicks = 0;
    int LastId = 0;
    // Both lists have the same element type, so only the field tells which kind of mission an
    // entry belongs to.
    std::vector<PveMissionState> StarMission;
    std::vector<PveMissionState> RoundMission;
};

struct DancerPromotion {
    RECORD(DancerPromotion)
    int PromotionGrade = 0;
    std::vector<DancePromotionStageInfo> PromotionStageInfos;
};

struct UserPromotion {
    RECORD(UserPromotion)
    bool IsPromotionExecute = false;
    DancerPromotion PromotionInfo;
};

struct UserTutorialInfo {
    RECORD(UserTutorialInfo)
    std::vector<TutorialType> TutorialProgression;
};

struct GetPlayerDataReq : RequestBase {
    RECORD(GetPlayerDataReq, RequestBase)
};
// The whole player, after the login.
enum class PlayerDataResult : int { Success, Refused1, Refused2, Refused3 }; // the servers don't say why
// The one answer here that covers nearly everything about the player. Later messages bring single
// parts again, such as the condition points in UseApPacketRes and UseApPacketNtf or the blocked
// user in AddBlockUserRes, so whoever keeps this data has to merge those in.
struct GetPlayerDataRes : ResponseBase {
    RECORD(GetPlayerDataRes, ResponseBase)
    UserInfo userInfo;
    GenderType avatarGender{};
    std::string skinColor;
    AvatarEquip CurrentEquips;
    std::vector<CostumeInfo> OwnedCostumes;
    std::vector<AvatarCodyInfo> AvatarCodyInfos;
    std::vector<int64_t> CostumeCarts; // in the cart of the mall
    std::vector<ItemInfo> OwnedItems;
    Messages::ShoppingMallGradeInfo ShoppingMallGradeInfo;
    PlayerOptions Option;
    int den = 0;
    int ruby = 0;
    int ap = 0;                   // condition points
    // With 120 here and 300 in ApUpdateFrequencySec, the next points come after 120, 420 and 720
    // seconds.
    int ApRemainSec = 0;          // until the next one
    int ApUpdateFrequencySec = 0; // from one to the next
    int StarCoin = 0;
    int GachaPoint = 0;
    int StageIndex = 0;
    std::vector<UserBlock> UserBlocks;
    bool HasCoupleData = false; // the next two are filled
    Messages::CoupleInfo CoupleInfo;
    UserCoupleInfo OtherUserInfo; // the partner
    Messages::FamInfo FamInfo;
    std::vector<MailCategoryUnreadInfo> MailUnreadInfos;
    int SpecialGradeIndex = 0;
    bool SpecialGradeConfirm = false;
    UserCostumeGachaInfo CostumeGachaInfo;
    Messages::FamNotice FamNotice;
    std::vector<int> RewardPossibleVips; // grades whose reward is waiting
    std::vector<Messages::TrainingInfo> TrainingInfo;
    Messages::LordOfStarData LordOfStarData;
    Messages::StarAcademyData StarAcademyData;
    UserPromotion PromotionInfo;
    UserTutorialInfo TutorialInfo;
};

struct ItemInventoryReq : RequestBase {
    RECORD(ItemInventoryReq, RequestBase)
};
struct ItemInventoryRes : ResponseBase {
    RECORD(ItemInventoryRes, ResponseBase)
    std::vector<ItemInfo> OwnedItems;
};

struct GetTargetUserDataReq : RequestBase {
    RECORD(GetTargetUserDataReq, RequestBase)
    int64_t TargetUserSeq = 0;
};
enum class TargetUserResult : int { Success, NotFound };
// Another player's data. It shares UserInfo, FamInfo and TrainingInfo with GetPlayerDataRes but
// has no money, items, mail or options, and the mall grade is a bare number instead of a
// ShoppingMallGradeInfo.
struct GetTargetUserDataRes : ResponseBase {
    RECORD(GetTargetUserDataRes, ResponseBase)
    Messages::UserInfo UserInfo;
    GenderType Gender{};
    Messages::AvatarInfo AvatarInfo;
    int ShoppingMallGrade = 0;
    SessionLocation Location;
    int64_t ConnectTime = 0;
    int LastClearedStageId = 0;
    bool HasCoupleUser = false;
    CoupleSimple CoupleInfo;
    std::string OtherCoupleUserNick;
    Messages::FamInfo FamInfo;
    MagazineType TopMagazineType{};
    int64_t FollowCount = 0;
    ::FollowIconState FollowIconState{};
    float CollectionCompleteRate = 0;
    std::vector<Messages::TrainingInfo> TrainingInfo;
};

struct SetCommentReq : RequestBase {
    RECORD(SetCommentReq, RequestBase)
    std::string Comment;
};
// The values follow from the order: TooLong is 1 and TooManyLines 2. A name put between them would
// shift the later codes.
enum class SetCommentResult : int { Success, TooLong, TooManyLines };
struct SetCommentRes : ResponseBase {
    RECORD(SetCommentRes, ResponseBase)
};

struct SetProfileImageReq : RequestBase {
    RECORD(SetProfileImageReq, RequestBase)
    SharedDefine_Store::ProfileChangeType ChangeType{};
    int ImageIndex = 0;
    // Base64 turns 3 bytes into 4 characters, so a picture of 30000 bytes takes 40000 here.
    std::string Base64ImageBytes; // the player's own picture
    int64_t FrameIndex = 0;
};
enum class SetProfileImageResult : int { Success, UploadFailed, WrongFormat, WrongSize, TooLittleMoney };
struct SetProfileImageRes : ResponseBase {
    RECORD(SetProfileImageRes, ResponseBase)
    SharedDefine_Store::ProfileChangeType ChangeType{};
    Messages::ProfileInfo ProfileInfo;
    Messages::MonetaryInfo MonetaryInfo;
};

struct AddBlockUserReq : RequestBase {
    RECORD(AddBlockUserReq, RequestBase)
    int64_t userSeq = 0;
};
enum class AddBlockUserResult : int { Success, NotFound };
struct AddBlockUserRes : ResponseBase {
    RECORD(AddBlockUserRes, ResponseBase)
    Messages::UserBlock UserBlock;
};

struct RemoveBlockUserReq : RequestBase {
    RECORD(RemoveBlockUserReq, RequestBase)
    int64_t userSeq = 0;
};
// Names only the user, where AddBlockUserRes brings a whole UserBlock; the entry to drop has to be
// found by this number.
struct RemoveBlockUserRes : ResponseBase {
    RECORD(RemoveBlockUserRes, ResponseBase)
    int64_t userSeq = 0;
};

struct ReportUserReq : RequestBase {
    RECORD(ReportUserReq, RequestBase)
    int64_t UserSeq = 0;
    UserReportGroupType ReportGroupType{};
    UserReportType ReportType{};
    std::string Reason;
    int64_t ChatRoomSeq = 0; // with the next one: the message that is reported
    int64_t ChatMessageSeq = 0;
};
enum class ReportUserResult : int { Success, NotFound, TooLong, TooManyToday, SameUser };
struct ReportUserRes : ResponseBase {
    RECORD(ReportUserRes, ResponseBase)
};

struct UseApPacketReq : RequestBase {
    RECORD(UseApPacketReq, RequestBase)
    ApUsedType Type{};
    int UsedAp = 0;
};
// Has the same two fields as UseApPacketNtf, but arrives as the answer to a request, while the
// notification comes by itself under its own id.
struct UseApPacketRes : ResponseBase {
    RECORD(UseApPacketRes, ResponseBase)
    int CurrentAp = 0;
    int RemainSec = 0;
};

struct ChargeApReq : RequestBase {
    RECORD(ChargeApReq, RequestBase)
};
enum class ChargeApResult : int { Success, Full, NotEnoughRuby };
// The request names no amount, so the new state is read from here: the points, the time until the
// next one and the rubies.
struct ChargeApRes : ResponseBase {
    RECORD(ChargeApRes, ResponseBase)
    int Ap = 0;
    int ApRemainSec = 0;
    int Ruby = 0;
};

struct SetPlayerOptionsReq : RequestBase {
    RECORD(SetPlayerOptionsReq, RequestBase)
    PlayerOptions Options;
};
enum class PlayerOptionsResult : int { Success, Refused };
struct SetPlayerOptionsRes : ResponseBase {
    RECORD(SetPlayerOptionsRes, ResponseBase)
    PlayerOptions Options;
};

// Withdraws the account after a while; the next one calls it off.
struct UnregisterUserReseveReq : RequestBase {
    // Empty, unlike UnregisterUserCancelReq, which carries a Provider and an Id.
    RECORD(UnregisterUserReseveReq, RequestBase)
};
struct UnregisterUserReseveRes : ResponseBase {
    RECORD(UnregisterUserReseveRes, ResponseBase)
};

struct UseCouponReq : RequestBase {
    RECORD(UseCouponReq, RequestBase)
    std::string coupon; // the code that the player typed
};
struct UseCouponRes : ResponseBase {
    RECORD(UseCouponRes, ResponseBase)
    std::vector<GiftItemInfo> ObtainList;
};

struct GetUserBuffInfoReq : RequestBase {
    RECORD(GetUserBuffInfoReq, RequestBase)
};
struct GetUserBuffInfoRes : ResponseBase {
    RECORD(GetUserBuffInfoRes, ResponseBase)
    std::vector<UserBuff> UserBuffs;
};

struct UnregisterUserCancelReq : RequestBase {
    RECORD(UnregisterUserCancelReq, RequestBase)
    ::Provider Provider{};
    std::string Id;
};
struct UnregisterUserCancelRes : ResponseBase {
    RECORD(UnregisterUserCancelRes, ResponseBase)
};

struct FollowUserReq : RequestBase {
    RECORD(FollowUserReq, RequestBase)
    int64_t TargetUser = 0;
};
struct FollowUserRes : ResponseBase {
    RECORD(FollowUserRes, ResponseBase)
    int64_t FollowCount = 0;
};

// Goes out by HTTP, though FollowUserReq uses the socket; both answers bring a FollowCount.
struct UnFollowUserReq : RequestBase {
    RECORD(UnFollowUserReq, RequestBase)
    int64_t TargetUser = 0;
};
struct UnFollowUserRes : ResponseBase {
    RECORD(UnFollowUserRes, ResponseBase)
    int64_t FollowCount = 0;
};

struct UseApPacketNtf : NtfBase {
    RECORD(UseApPacketNtf, NtfBase)
    int CurrentAp = 0;
    int RemainSec = 0;
};

// Carries the same list as GetUserBuffInfoRes. Its base puts it among the received messages under
// an id of its own, with no request to match.
struct GetUserBuffInfoNtf : NtfBase {
    RECORD(GetUserBuffInfoNtf, NtfBase)
    std::vector<UserBuff> UserBuffs;
};

struct VipEnterReq : RequestBase {
    RECORD(VipEnterReq, RequestBase)
};
struct VipEnterRes : ResponseBase {
    RECORD(VipEnterRes, ResponseBase)
    int Vip = 0;
    int64_t VipPoint = 0;
    std::vector<int> RewardPossibleVips;
};

struct VipRewardReq : RequestBase {
    RECORD(VipRewardReq, RequestBase)
    int Vip = 0;
};
// Only 0, 1 and 5 have names. A refusal can also be 2, 3 or 4, so compare with the range from
// First to Last and not with single names.
enum class VipRewardResult : int { Success, First, Last = 5 }; // the servers don't say why
struct VipRewardRes : ResponseBase {
    RECORD(VipRewardRes, ResponseBase)
    std::vector<int> RewardPossibleVips;
};

struct VipUpNtf : NtfBase {
    RECORD(VipUpNtf, NtfBase)
    int Vip = 0;
    std::vector<int> AddRewardVips; // grades whose reward is waiting now
};

struct TrainingLevelUpReq : RequestBase {
    RECORD(TrainingLevelUpReq, RequestBase)
    Messages::TrainingInfo TrainingInfo;
};
// The code 2 has no name: TooFewMaterials is set to 3, which makes TooLittleMoney 4.
enum class TrainingLevelUpResult : int { Success, HighestLevel, TooFewMaterials = 3, TooLittleMoney };
struct TrainingLevelUpRes : ResponseBase {
    RECORD(TrainingLevelUpRes, ResponseBase)
    Messages::TrainingInfo TrainingInfo;
    std::vector<ItemInfo> RefreshItems;
    std::vector<MonetaryInfo> RefreshMoneys;
};

// MainScene: the banners of the lobby

// A banner in the lobby.
struct MainbannerInfo {
    // Sent in two answers, MainSceneEnterRes and MainBannerInfoRes, under the same field name, so
    // a change here affects both.
    RECORD(MainbannerInfo)
    int64_t Index = 0;
    int64_t FrDt = 0;
    int64_t ToDt = 0;
    ::MoveType MoveType{};
    std::string MoveValue;                      // where a touch leads, by MoveType
    ShoppingMallGrade LimitShoppingMallGrade{}; // who sees it
    std::string TitleKey;
    std::string DescriptionKey;
    ::ImageType ImageType{};
};

struct MainSceneEnterReq : RequestBase {
    RECORD(MainSceneEnterReq, RequestBase)
};
struct MainSceneEnterRes : ResponseBase {
    RECORD(MainSceneEnterRes, ResponseBase)
    std::vector<MainbannerInfo> NoticeInfos;
};

struct MainBannerInfoReq : RequestBase {
    RECORD(MainBannerInfoReq, RequestBase)
};
struct MainBannerInfoRes : ResponseBase {
    RECORD(MainBannerInfoRes, ResponseBase)
    std::vector<MainbannerInfo> NoticeInfos;
};

// Tutorial

struct TutorialCompleteReq : RequestBase {
    RECORD(TutorialCompleteReq, RequestBase)
    TutorialType Index{};
};
// Repeats the Index field of the request, so the answer itself says which part of the tutorial it
// is about. UserTutorialInfo lists values of the same type.
struct TutorialCompleteRes : ResponseBase {
    RECORD(TutorialCompleteRes, ResponseBase)
    TutorialType Index{};
};

// Has no field for a costume; what was obtained is read from RefreshInfo in the answer.
struct TutorialBuyCostumeReq : RequestBase {
    RECORD(TutorialBuyCostumeReq, RequestBase)
};
enum class TutorialBuyCostumeResult : int { Success, AlreadyBought };
struct TutorialBuyCostumeRes : ResponseBase {
    RECORD(TutorialBuyCostumeRes, ResponseBase)
    RefreshInventoryInfo RefreshInfo;
};

} // namespace Messages
