#pragma once

#include "protocol/Message.h"

namespace Messages {

struct UserIdentity {
    RECORD(UserIdentity)
    int64_t UserSeq = 0;
};

struct ProfileInfo {
    RECORD(ProfileInfo)
    int ImageIndex = 0; // of a built-in picture; -1: the one at ProfileUrl
    std::string ProfileUrl;
    std::string HashKey;    // names the picture in the cache
    int64_t FrameIndex = 0; // an item

    bool IsCustomImage() const { return ImageIndex == -1; }
};

struct UserSimple : UserIdentity {
    RECORD(UserSimple, UserIdentity)
    Messages::ProfileInfo ProfileInfo;
    std::string UserNick;
    int UserGrade = 0; // dancer grade
    GenderType AvatarGender{};
    int Level = 0;
    int LevelExp = 0;
};

// Where a user is; none when offline. The values name the channel and the room.
struct SessionLocation {
    RECORD(SessionLocation)
    SessionLocationType Type{};
    int Value = 0;
    int Value2 = 0;
    std::string ValueString;

    std::string ToString() const;                        // "5:1:7:abc"
    static SessionLocation Parse(std::string_view text); // an error when a number can't be read
};

struct UserSimpleInfo : UserSimple {
    RECORD(UserSimpleInfo, UserSimple)
    SessionLocation Session;
    int64_t ConnectTime = 0; // the last time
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

// Three items.
struct FamMark {
    RECORD(FamMark)
    int64_t MarkPattern = 0;
    int64_t MarkBackground = 0;
    int64_t MarkAccent = 0;
};

struct FamSimple : FamIdentity {
    RECORD(FamSimple, FamIdentity)
    std::string FamName;
    Messages::FamMark FamMark;
};

// Flags tell which parts are there.
struct UserDetail {
    enum class SimpleType : uint16_t { UserSimple = 1, CoupleSimple = 2, FamSimple = 4 };
    RECORD(UserDetail)
    SimpleType Flags = SimpleType::UserSimple;
    UserSimple UserInfo;
    CoupleSimple CoupleInfo;
    FamSimple UserFamInfo;

    void SetCoupleInfo(Messages::CoupleSimple couple);
    void SetFamInfo(Messages::FamSimple fam);
    void SetFlags(SimpleType flags);
};
DESCRIBED_ENUM(UserDetail::SimpleType)

struct CostumeSimple {
    RECORD(CostumeSimple)
    ObtainType Type = ObtainType::Costume;
    int64_t CostumeId = 0;
    int64_t DecoId = 0; // 0 for none

    bool IsDeco() const { return DecoId > 0; }
};

struct AvatarEquip {
    RECORD(AvatarEquip)
    std::vector<CostumeSimple> Parts;
    int64_t Motion = 0; // an item; 0 for none

    std::vector<int64_t> ToEquipIds() const; // everything worn, the motion last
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
    UserSimple CoupleSimpleInfo;
    std::vector<UserSimple> FriendUserSimpleInfos;
    std::vector<UserSimple> FamUserSimpleInfos;
    std::vector<UserSimple> RecentUserSimpleInfos;
};

// A costume that the player owns.
struct CostumeInfo {
    RECORD(CostumeInfo)
    Messages::CostumeSimple CostumeSimple;
    bool isInfinity = false;
    int64_t toDt = 0; // when it expires, unless it never does

    int64_t CostumeId() const { return CostumeSimple.CostumeId; }
    int64_t DecoId() const { return CostumeSimple.DecoId; }
    bool IsDeco() const { return CostumeSimple.IsDeco(); }
};

// An item that the player owns.
struct ItemInfo {
    RECORD(ItemInfo)
    ObtainType ItemType{};
    int64_t ItemId = 0;
    std::string UniqueKey; // of the one that the player owns
    int ItemQty = 0;
    bool isInfinity = false;
    int64_t ToDt = 0; // when it expires, unless it never does
};

// What a reward or a product brings.
struct GiftItemInfo {
    RECORD(GiftItemInfo)
    ::ObtainType ObtainType{};
    int64_t ItemId = 0;
    int ItemQty = 0;
    int PeriodMin = 0; // below 1: for ever

    bool IsInfinity() const { return PeriodMin < 1; }
    std::string ToString() const; // "3|FF|1|0", in hexadecimal digits
    friend bool operator==(const GiftItemInfo&, const GiftItemInfo&) = default;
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

// Everything that a purchase, a use or a reward has changed.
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
    int64_t ExpirationTimeTicks = 0;
};

struct ShoppingMallGradeInfo {
    RECORD(ShoppingMallGradeInfo)
    ShoppingMallGrade Grade{};
    int64_t ScheduleId = 0; // the season
    int SeasonPoint = 0;    // towards the next grade
    int64_t GradeFrDt = 0;
    int64_t GradeToDt = 0;
};

struct CostumeGacha {
    RECORD(CostumeGacha)
    int64_t CostumeGachaIdx = 0;
    bool IsReOpen = false; // may be opened again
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

struct CoupleInfo : CoupleIdentity {
    RECORD(CoupleInfo, CoupleIdentity)
    int Grade = 0;
    int64_t Exp = 0;
    std::string NickName;
    std::string Comments;
    int64_t RegDt = 0;
    bool IsWedding = false;
    int64_t WeddingRegDt = 0;
    std::vector<int64_t> Equips;  // couple items
    std::vector<int64_t> Members; // user numbers
    std::vector<uint8_t> Hash;
};

struct FamInfo : FamSimple {
    RECORD(FamInfo, FamSimple)
    int Level = 0;
    int64_t Exp = 0;
    std::string Comments;
    SharedDefine_Fam::FamJoinType JoinType{};
    UserSimple MasterInfo;
    int CurrUser = 0;
    int MaxUser = 0;
    int DailyFp = 0; // fam points
    int WeeklyFp = 0;
    int64_t RegDt = 0;
    int FamCoin = 0;
};

struct FamNotice {
    RECORD(FamNotice)
    std::vector<SharedDefine_Fam::FamNoticeType> NoticeList;
};

struct FamUserInfo {
    RECORD(FamUserInfo)
    UserSimpleInfo UserInfo;
    int DailyFp = 0;
    int WeeklyFp = 0;
    SharedDefine_Fam::FamPosition Position{};
};

struct MailCategoryUnreadInfo {
    RECORD(MailCategoryUnreadInfo)
    MailCategory Category{};
    bool HasUnread = false;
};

struct EventBase {
    RECORD(EventBase)
    int EventIndex = 0;
};

struct EventPremiumAttendanceItem {
    RECORD(EventPremiumAttendanceItem)
    int AttendanceIndex = 0;
    EventItemState FreeState{};
    EventItemState PaidState{};
};

struct EventPremiumAttendance : EventBase {
    RECORD(EventPremiumAttendance, EventBase)
    bool IsBuy = false;
    int CurDay = 0;
    std::vector<EventPremiumAttendanceItem> Items;
};

} // namespace Messages
