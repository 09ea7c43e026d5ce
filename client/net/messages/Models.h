/*
 * Plain records from which messages are put together: users, couples, fams, avatars, possessions
 * and events. RECORD names each struct and, where there is one, its base. Small identity records
 * hold just a sequence number; larger ones inherit from them or hold other records as members, so
 * a UserSimpleInfo also serves where a UserSimple or a UserIdentity is wanted. Fields have
 * defaults, so a fresh record never holds stray values.
 */
#pragma once

#include "client/net/messages/Message.h"

namespace Messages {

struct UserIdentity {
    RECORD(UserIdentity)
    int64_t UserSeq = 0;
};

struct ProfileInfo {
    RECORD(ProfileInfo)
    int ImageIndex = 0;
    std::string ProfileUrl;
    std::string HashKey;
    int64_t FrameIndex = 0;
};

struct UserSimple : UserIdentity {
    RECORD(UserSimple, UserIdentity)
    Messages::ProfileInfo ProfileInfo;
    std::string UserNick;
    int UserGrade = 0;
    uint8_t AvatarGender = 0;
    int Level = 0;
    int LevelExp = 0;
};

struct SessionLocation {
    RECORD(SessionLocation)
    uint8_t Type = 0;
    int Value = 0;
    int Value2 = 0;
    std::string ValueString;
};

struct UserSimpleInfo : UserSimple {
    RECORD(UserSimpleInfo, UserSimple)
    SessionLocation Session;
    int64_t ConnectTime = 0;
};

struct CoupleIdentity {
    RECORD(CoupleIdentity)
    int64_t CoupleSeq = 0;
};

struct CoupleSimple : CoupleIdentity {
    RECORD(CoupleSimple, CoupleIdentity)
    std::string CoupleNick;
};

struct FamIdentity {
    RECORD(FamIdentity)
    int64_t FamSeq = 0;
};

struct FamMark {
    RECORD(FamMark)
    int64_t MarkPattern = 0;
    int64_t MarkBackground = 0;
    int64_t MarkAccent = 0;
};

struct FamSimple : FamIdentity {
    RECORD(FamSimple, FamIdentity)
    std::string FamName;
    // The type needs its namespace here, because the member has the same name and hides it inside
    // the struct. ProfileInfo in UserSimple and CostumeSimple in CostumeInfo are written so for
    // the same reason.
    Messages::FamMark FamMark;
};

struct UserDetail {
    // Each value is a bit of its own, so one number can name several parts: 1 + 4 = 5 is the user
    // and the fam. A new value must be the next free power of two.
    enum class SimpleType : uint16_t { UserSimple = 1, CoupleSimple = 2, FamSimple = 4 };
    RECORD(UserDetail)
    SimpleType Flags = SimpleType::UserSimple;
    // All three parts exist as members whatever Flags holds, so a CoupleSeq of 0 may be no more
    // than the default.
    UserSimple UserInfo;
    CoupleSimple CoupleInfo;
    FamSimple UserFamInfo;
};
DESCRIBED_ENUM(UserDetail::SimpleType)

struct CostumeSimple {
    // Type starts as the number of ObtainType::Costume and not as 0, unlike the type fields of
    // ItemInfo and GiftItemInfo. The cast is needed because the field is a bare byte.
    RECORD(CostumeSimple)
    uint8_t Type = static_cast<uint8_t>(ObtainType::Costume);
    int64_t CostumeId = 0;
    int64_t DecoId = 0;
};

struct AvatarEquip {
    RECORD(AvatarEquip)
    std::vector<CostumeSimple> Parts;
    int64_t Motion = 0;
};

struct AvatarInfo {
    RECORD(AvatarInfo)
    std::string AvatarSkinColor;
    AvatarEquip AvatarEquips;
};

struct UserCoupleInfo : UserDetail {
    RECORD(UserCoupleInfo, UserDetail)
    AvatarInfo CurrentAvatarInfo;
};

struct UserContactInfo {
    RECORD(UserContactInfo)
    bool IsCouple = false;
    // One user and not a list, so it is there with its defaults even when IsCouple is false; the
    // lists below can simply be empty.
    UserSimple CoupleSimpleInfo;
    std::vector<UserSimple> FriendUserSimpleInfos;
    std::vector<UserSimple> FamUserSimpleInfos;
    std::vector<UserSimple> RecentUserSimpleInfos;
};

struct CostumeInfo {
    RECORD(CostumeInfo)
    Messages::CostumeSimple CostumeSimple;
    bool isInfinity = false;
    // Spelled toDt here but ToDt in ItemInfo, which matters to whoever copies code from one to the
    // other.
    int64_t toDt = 0;
};

struct ItemInfo {
    RECORD(ItemInfo)
    uint8_t ItemType = 0;
    int64_t ItemId = 0;
    std::string UniqueKey;
    int ItemQty = 0;
    bool isInfinity = false;
    int64_t ToDt = 0;
};

struct GiftItemInfo {
    // Inside this struct the field ObtainType hides the enum of that name, which can only be
    // reached with its scope written out.
    RECORD(GiftItemInfo)
    uint8_t ObtainType = 0;
    int64_t ItemId = 0;
    int ItemQty = 0;
    int PeriodMin = 0;
};

struct MonetaryInfo {
    RECORD(MonetaryInfo)
    MonetaryType Monetary{};
    int64_t Index = 0;
    int Amount = 0;
};

struct PointInfo {
    RECORD(PointInfo)
    int64_t Index = 0;
    int Amount = 0;
};

// Each kind of possession has its own list, because the elements differ: points and money carry an
// index and an amount, items and costumes an end date as well.
struct RefreshInventoryInfo {
    RECORD(RefreshInventoryInfo)
    std::vector<ItemInfo> ItemList;
    std::vector<CostumeInfo> CostumeList;
    std::vector<PointInfo> PointList;
    std::vector<MonetaryInfo> MoneyList;
};

struct UserBuff {
    RECORD(UserBuff)
    int64_t BuffId = 0;
    int BuffValue = 0;
    // A point in time in ticks, as NetworkUtility::ToDateTime takes it; the default 0 means that
    // there is none.
    int64_t ExpirationTimeTicks = 0;
};

struct ShoppingMallGradeInfo {
    RECORD(ShoppingMallGradeInfo)
    uint8_t Grade = 0;
    int64_t ScheduleId = 0;
    int SeasonPoint = 0;
    int64_t GradeFrDt = 0;
    int64_t GradeToDt = 0;
};

struct CostumeGacha {
    RECORD(CostumeGacha)
    int64_t CostumeGachaIdx = 0;
    bool IsReOpen = false;
    bool IsCarnival = false;
    int64_t ToDt = 0;
};

struct DancePromotionStageInfo {
    RECORD(DancePromotionStageInfo)
    int DancerGrade = 0;
    int StageIndex = 0;
    int64_t StageExpireDtTicks = 0;
    bool IsClear = false;
};

// Extends the identity and not CoupleSimple. So the name is NickName here and CoupleNick there,
// and this can't be passed where a CoupleSimple is wanted.
struct CoupleInfo : CoupleIdentity {
    RECORD(CoupleInfo, CoupleIdentity)
    int Grade = 0;
    int64_t Exp = 0;
    std::string NickName;
    std::string Comments;
    int64_t RegDt = 0;
    bool IsWedding = false;
    int64_t WeddingRegDt = 0;
    std::vector<int64_t> Equips;
    std::vector<int64_t> Members;
    std::vector<uint8_t> Hash;
};

// Unlike CoupleInfo, this extends the simple form: name and mark are inherited, and it can be
// passed as a FamSimple.
struct FamInfo : FamSimple {
    RECORD(FamInfo, FamSimple)
    int Level = 0;
    int64_t Exp = 0;
    std::string Comments;
    uint8_t JoinType = 0;
    UserSimple MasterInfo;
    int CurrUser = 0;
    int MaxUser = 0;
    int DailyFp = 0;
    int WeeklyFp = 0;
    int64_t RegDt = 0;
    int FamCoin = 0;
};

struct FamNotice {
    RECORD(FamNotice)
    std::vector<uint8_t> NoticeList;
};

// Holds the user as a member instead of inheriting from it, so the sequence number is found at
// UserInfo.UserSeq.
struct FamUserInfo {
    RECORD(FamUserInfo)
    UserSimpleInfo UserInfo;
    int DailyFp = 0;
    int WeeklyFp = 0;
    uint8_t Position = 0;
};

struct MailCategoryUnreadInfo {
    RECORD(MailCategoryUnreadInfo)
    uint8_t Category = 0;
    bool HasUnread = false;
};

struct EventBase {
    RECORD(EventBase)
    int EventIndex = 0;
};

struct EventPremiumAttendanceItem {
    RECORD(EventPremiumAttendanceItem)
    int AttendanceIndex = 0;
    uint8_t FreeState = 0;
    uint8_t PaidState = 0;
};

// IsBuy stands once for the whole event, while every item has a free and a paid state of its own.
struct EventPremiumAttendance : EventBase {
    RECORD(EventPremiumAttendance, EventBase)
    bool IsBuy = false;
    int CurDay = 0;
    std::vector<EventPremiumAttendanceItem> Items;
};

} // namespace Messages
