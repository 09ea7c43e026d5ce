/*
 * Gives the player, lobby and tutorial records their descriptions and puts their requests and
 * notifications on the list behind PacketHeaderTable. The DESCRIBE lines name a type with its own
 * fields; the MessageList at the end ties a message id to such a type, to a service and, for HTTP,
 * to a path. That list is filled while the program's globals are initialised, and the table reads
 * it at the first lookup. Answers appear only among the descriptions, since the table finds an
 * answer by the name of its request.
 */
#include "protocol/Player.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// The type comes first, then its own fields in the order of the struct; what UserInfo inherits
// from UserIdentity isn't repeated. A record without fields, such as GetPlayerDataReq, still has
// its line, because the list below needs its type. The names matter elsewhere too: the table swaps
// the "Req" at the end of a request's name for "Res", so AddBlockUserReq leads to AddBlockUserRes.
// UnregisterUserReseveReq and UnregisterUserReseveRes have to stay spelled alike for this, and
// renaming just one of a pair would leave the table without an entry for the answer.
DESCRIBE(UserInfo, Nick, ProfileInfo, Grade, Exp, DancerGrade, Comment, Level, LevelExp, Vip)
DESCRIBE(AvatarCodyInfo, Title, Memo, Slot, parts)
DESCRIBE(PlayerOptions, Language, ChatInvite, Mail)
DESCRIBE(UserBlock, BlockTime, UserSimple)
DESCRIBE(UserCostumeGachaInfo, CostumeGachaInfos, CostumeGachaCompletes)
DESCRIBE(TrainingInfo, SkillType, Level)
DESCRIBE(LordOfStarEpisodeData, RewardStep, Stages)
DESCRIBE(LordOfStarSeasonDifficultyData, Season, Difficulty, Episodes)
DESCRIBE(LordOfStarData, LastId, Items)
DESCRIBE(StarAcademyData, NextResetTimeTicks, LastId, StarMission, RoundMission)
DESCRIBE(DancerPromotion, PromotionGrade, PromotionStageInfos)
DESCRIBE(UserPromotion, IsPromotionExecute, PromotionInfo)
DESCRIBE(UserTutorialInfo, TutorialProgression)
DESCRIBE(GetPlayerDataReq)
DESCRIBE(GetPlayerDataRes, userInfo, avatarGender, skinColor, CurrentEquips, OwnedCostumes, AvatarCodyInfos,
         CostumeCarts, OwnedItems, ShoppingMallGradeInfo, Option, den, ruby, ap, ApRemainSec, ApUpdateFrequencySec,
         StarCoin, GachaPoint, StageIndex, UserBlocks, HasCoupleData, CoupleInfo, OtherUserInfo, FamInfo,
         MailUnreadInfos, SpecialGradeIndex, SpecialGradeConfirm, CostumeGachaInfo, FamNotice, RewardPossibleVips,
         TrainingInfo, LordOfStarData, StarAcademyData, PromotionInfo, TutorialInfo)
DESCRIBE(ItemInventoryReq)
DESCRIBE(ItemInventoryRes, OwnedItems)
DESCRIBE(GetTargetUserDataReq, TargetUserSeq)
DESCRIBE(GetTargetUserDataRes, UserInfo, Gender, AvatarInfo, ShoppingMallGrade, Location, ConnectTime,
         LastClearedStageId, HasCoupleUser, CoupleInfo, OtherCoupleUserNick, FamInfo, TopMagazineType, FollowCount,
         FollowIconState, CollectionCompleteRate, TrainingInfo)
DESCRIBE(SetCommentReq, Comment)
DESCRIBE(SetCommentRes)
DESCRIBE(SetProfileImageReq, ChangeType, ImageIndex, Base64ImageBytes, FrameIndex)
DESCRIBE(SetProfileImageRes, ChangeType, ProfileInfo, MonetaryInfo)
DESCRIBE(AddBlockUserReq, userSeq)
DESCRIBE(AddBlockUserRes, UserBlock)
DESCRIBE(RemoveBlockUserReq, userSeq)
DESCRIBE(RemoveBlockUserRes, userSeq)
DESCRIBE(ReportUserReq, UserSeq, ReportGroupType, ReportType, Reason, ChatRoomSeq, ChatMessageSeq)
DESCRIBE(ReportUserRes)
DESCRIBE(UseApPacketReq, Type, UsedAp)
DESCRIBE(UseApPacketRes, CurrentAp, RemainSec)
DESCRIBE(ChargeApReq)
DESCRIBE(ChargeApRes, Ap, ApRemainSec, Ruby)
DESCRIBE(SetPlayerOptionsReq, Options)
DESCRIBE(SetPlayerOptionsRes, Options)
DESCRIBE(UnregisterUserReseveReq)
DESCRIBE(UnregisterUserReseveRes)
DESCRIBE(UseCouponReq, coupon)
DESCRIBE(UseCouponRes, ObtainList)
DESCRIBE(GetUserBuffInfoReq)
DESCRIBE(GetUserBuffInfoRes, UserBuffs)
DESCRIBE(UnregisterUserCancelReq, Provider, Id)
DESCRIBE(UnregisterUserCancelRes)
DESCRIBE(FollowUserReq, TargetUser)
DESCRIBE(FollowUserRes, FollowCount)
DESCRIBE(UnFollowUserReq, TargetUser)
DESCRIBE(UnFollowUserRes, FollowCount)
DESCRIBE(UseApPacketNtf, CurrentAp, RemainSec)
DESCRIBE(GetUserBuffInfoNtf, UserBuffs)
DESCRIBE(VipEnterReq)
DESCRIBE(VipEnterRes, Vip, VipPoint, RewardPossibleVips)
DESCRIBE(VipRewardReq, Vip)
DESCRIBE(VipRewardRes, RewardPossibleVips)
DESCRIBE(VipUpNtf, Vip, AddRewardVips)
DESCRIBE(TrainingLevelUpReq, TrainingInfo)
DESCRIBE(TrainingLevelUpRes, TrainingInfo, RefreshItems, RefreshMoneys)
DESCRIBE(MainbannerInfo, Index, FrDt, ToDt, MoveType, MoveValue, LimitShoppingMallGrade, TitleKey, DescriptionKey,
         ImageType)
DESCRIBE(MainSceneEnterReq)
DESCRIBE(MainSceneEnterRes, NoticeInfos)
DESCRIBE(MainBannerInfoReq)
DESCRIBE(MainBannerInfoRes, NoticeInfos)
DESCRIBE(TutorialCompleteReq, Index)
DESCRIBE(TutorialCompleteRes, Index)
DESCRIBE(TutorialBuyCostumeReq)
DESCRIBE(TutorialBuyCostumeRes, RefreshInfo)

using enum NetServiceType;
// A row holds the id, the function that returns the record's type, the service and perhaps a path.
// StaticType is handed over without a call; the table calls it when it is built. A path makes
// Protocol() return Http, its absence Tcp: SetComment goes out by HTTP, AddBlockUser over a
// socket. Related requests can differ, as FollowUser uses the socket and UnFollowUser HTTP. A new
// request needs one row and none for its answer; a notification needs its own. An id or path
// shared by two requests, or a record listed twice, makes the first lookup throw.
static const MessageList messages{
    {PLAYER_MINOR::GetData, GetPlayerDataReq::StaticType, Api, "/api/player/get-data"},
    {PLAYER_MINOR::ItemInventory, ItemInventoryReq::StaticType, Api, "/api/player/inventory"},
    {PLAYER_MINOR::GetTargetUserData, GetTargetUserDataReq::StaticType, Api, "/api/player/get-target-user-data"},
    {PLAYER_MINOR::SetComment, SetCommentReq::StaticType, Api, "/api/player/set-comment"},
    {PLAYER_MINOR::SetProfileImage, SetProfileImageReq::StaticType, Api, "/api/player/set-profile-image"},
    {PLAYER_MINOR::AddBlockUser, AddBlockUserReq::StaticType, FrontEnd},
    {PLAYER_MINOR::RemoveBlockUser, RemoveBlockUserReq::StaticType, FrontEnd},
    {PLAYER_MINOR::ReportUser, ReportUserReq::StaticType, Api, "/api/player/report-user"},
    {PLAYER_MINOR::UseAp, UseApPacketReq::StaticType, FrontEnd},
    {PLAYER_MINOR::ChargeAp, ChargeApReq::StaticType, FrontEnd},
    {PLAYER_MINOR::SetPlayerOptions, SetPlayerOptionsReq::StaticType, Api, "/api/player/set-player-options"},
    {PLAYER_MINOR::UnregisterUserReserve, UnregisterUserReseveReq::StaticType, Api,
     "/api/player/unregister-user-reserve"},
    {PLAYER_MINOR::UseCoupon, UseCouponReq::StaticType, FrontEnd},
    {PLAYER_MINOR::GetUserBuffInfo, GetUserBuffInfoReq::StaticType, FrontEnd},
    {PLAYER_MINOR::UnregisterUserCancel, UnregisterUserCancelReq::StaticType, Api,
     "/api/player/unregister-user-cancel"},
    {PLAYER_MINOR::FollowUser, FollowUserReq::StaticType, FrontEnd},
    {PLAYER_MINOR::UnFollowUser, UnFollowUserReq::StaticType, Api, "/api/player/request-unfollow"},
    {PLAYER_MINOR::NTFUseAp, UseApPacketNtf::StaticType, FrontEnd},
    {PLAYER_MINOR::NTFBuffUpdate, GetUserBuffInfoNtf::StaticType, FrontEnd},
    {PLAYER_MINOR::VipEnter, VipEnterReq::StaticType, Api, "/api/player/vip-enter"},
    {PLAYER_MINOR::VIpReward, VipRewardReq::StaticType, Api, "/api/player/vip-reward"},
    {PLAYER_MINOR::NTFVipUp, VipUpNtf::StaticType, FrontEnd},
    {PLAYER_MINOR::TrainingLevelUp, TrainingLevelUpReq::StaticType, Api, "/api/player/training-level-up"},
    {MAINSCENE_MINOR::MainSceneEnter, MainSceneEnterReq::StaticType, Api, "/api/mainscene/enter"},
    {MAINSCENE_MINOR::MainBannerInfo, MainBannerInfoReq::StaticType, Api, "/api/mainscene/main-bannerinfo"},
    {TUTORIAL_MINOR::TutorialComplete, TutorialCompleteReq::StaticType, Api, "/api/tutorial/tutorial-complete"},
    {TUTORIAL_MINOR::TutorialBuyCostume, TutorialBuyCostumeReq::StaticType, Api, "/api/tutorial/tutorial-buycostume"},
};

} // namespace Messages
