/*
 * Describes the fields of the shared records and holds those of their methods that are more than a
 * line: places to and from text, the flags of UserDetail, the list of what an avatar wears, and a
 * gift as text. SessionLocation::Parse reads what ToString writes, so the two must change
 * together.
 */
#include "protocol/Models.h"

#include "engine/core/Format.h"
#include "engine/core/Text.h"

namespace Messages {

// A derived record lists only its own fields: UserSimple leaves out UserSeq, which is described
// here with UserIdentity and reached through the base named in RECORD.
DESCRIBE(UserIdentity, UserSeq)
DESCRIBE(ProfileInfo, ImageIndex, ProfileUrl, HashKey, FrameIndex)
DESCRIBE(UserSimple, ProfileInfo, UserNick, UserGrade, AvatarGender, Level, LevelExp)
DESCRIBE(SessionLocation, Type, Value, Value2, ValueString)
DESCRIBE(UserSimpleInfo, Session, ConnectTime)
DESCRIBE(CoupleIdentity, CoupleSeq)
DESCRIBE(CoupleSimple, CoupleNick)
DESCRIBE(FamIdentity, FamSeq)
DESCRIBE(FamMark, MarkPattern, MarkBackground, MarkAccent)
DESCRIBE(FamSimple, FamName, FamMark)
DESCRIBE(UserDetail, Flags, UserInfo, CoupleInfo, UserFamInfo)
DESCRIBE(CostumeSimple, Type, CostumeId, DecoId)
DESCRIBE(AvatarEquip, Parts, Motion)
DESCRIBE(AvatarInfo, AvatarSkinColor, AvatarEquips)
DESCRIBE(UserCoupleInfo, CurrentAvatarInfo)
DESCRIBE(UserContactInfo, IsCouple, CoupleSimpleInfo, FriendUserSimpleInfos, FamUserSimpleInfos, RecentUserSimpleInfos)
DESCRIBE(CostumeInfo, CostumeSimple, isInfinity, toDt)
DESCRIBE(ItemInfo, ItemType, ItemId, UniqueKey, ItemQty, isInfinity, ToDt)
DESCRIBE(GiftItemInfo, ObtainType, ItemId, ItemQty, PeriodMin)
DESCRIBE(MonetaryInfo, Monetary, Index, Amount)
DESCRIBE(PointInfo, Index, Amount)
DESCRIBE(RefreshInventoryInfo, ItemList, CostumeList, PointList, MoneyList)
DESCRIBE(UserBuff, BuffId, BuffValue, ExpirationTimeTicks)
DESCRIBE(ShoppingMallGradeInfo, Grade, ScheduleId, SeasonPoint, GradeFrDt, GradeToDt)
DESCRIBE(CostumeGacha, CostumeGachaIdx, IsReOpen, IsCarnival, ToDt)
DESCRIBE(DancePromotionStageInfo, DancerGrade, StageIndex, StageExpireDtTicks, IsClear)
DESCRIBE(CoupleInfo, Grade, Exp, NickName, Comments, RegDt, IsWedding, WeddingRegDt, Equips, Members, Hash)
DESCRIBE(FamInfo, Level, Exp, Comments, JoinType, MasterInfo, CurrUser, MaxUser, DailyFp, WeeklyFp, RegDt, FamCoin)
DESCRIBE(FamNotice, NoticeList)
DESCRIBE(FamUserInfo, UserInfo, DailyFp, WeeklyFp, Position)
DESCRIBE(MailCategoryUnreadInfo, Category, HasUnread)
DESCRIBE(EventBase, EventIndex)
DESCRIBE(EventPremiumAttendanceItem, AttendanceIndex, FreeState, PaidState)
DESCRIBE(EventPremiumAttendance, IsBuy, CurDay, Items)
DESCRIBE_ENUM(UserDetail::SimpleType, UserSimple, CoupleSimple, FamSimple)

std::string SessionLocation::ToString() const {
    // The type is written as a number, because Parse reads a number back.
    return Format("{0}:{1}:{2}:{3}", static_cast<int>(Type), Value, Value2, ValueString);
}

SessionLocation SessionLocation::Parse(std::string_view text) {
    std::vector<std::string> parts = Text::Split(text, ":");
    // Too few parts, as in an empty text or "5:1:7", count as being nowhere and raise no error.
    // Only a text with all its parts can throw below.
    if (parts.size() < 4) return {};
    SessionLocation location{.ValueString = parts[3]};
    // Type is read as a uint8_t straight into the enumeration, so this has to follow if the size
    // of SessionLocationType ever changes.
    if (!ParseText(TypeOf<uint8_t>(), parts[0], &location.Type) ||
        !ParseText(TypeOf<int>(), parts[1], &location.Value) || !ParseText(TypeOf<int>(), parts[2], &location.Value2))
        throw std::invalid_argument("no place in the game: " + std::string(text));
    return location;
}

// Sets the flag along with the value. Whoever assigns CoupleInfo directly must call SetFlags too,
// or the couple counts as absent.
void UserDetail::SetCoupleInfo(Messages::CoupleSimple couple) {
    CoupleInfo = std::move(couple);
    SetFlags(SimpleType::CoupleSimple);
}

void UserDetail::SetFamInfo(Messages::FamSimple fam) {
    UserFamInfo = std::move(fam);
    SetFlags(SimpleType::FamSimple);
}

// Only adds flags and can't clear any: starting from 1, a couple makes 3 and a fam then 7. The
// casts are needed because an enum class has no | of its own.
void UserDetail::SetFlags(SimpleType flags) {
    Flags = static_cast<SimpleType>(static_cast<uint16_t>(Flags) | static_cast<uint16_t>(flags));
}

// Leaves out parts and motions whose number is 0 or less, so the list may be empty. DecoId isn't
// included, and a costume worn twice is listed twice.
std::vector<int64_t> AvatarEquip::ToEquipIds() const {
    std::vector<int64_t> ids;
    for (const CostumeSimple& part : Parts)
        if (part.CostumeId > 0) ids.push_back(part.CostumeId);
    if (Motion > 0) ids.push_back(Motion);
    return ids;
}

// Covers the same four fields that == compares, so equal gifts give equal texts. An ItemId of 255
// is written FF, without leading zeros.
std::string GiftItemInfo::ToString() const {
    return Format("{0:X}|{1:X}|{2:X}|{3:X}", static_cast<int>(ObtainType), ItemId, ItemQty, PeriodMin);
}

} // namespace Messages
