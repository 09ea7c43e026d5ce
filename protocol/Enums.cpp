/*
 * Lists the names of the values of the shared enums, one DESCRIBE_ENUM for each type. There is no
 * logic here and no state; the lists are grouped by subject, from services and accounts through
 * rooms, games, chat, mail and events to the result codes. The enums that live in a SharedDefine
 * namespace follow at the end, each group inside its own namespace. The lists give names and no
 * numbers, so a position in a list must not be taken for the value of an enum. When an enum gains
 * or loses a value, its list has to be changed with it.
 */
#include "protocol/Enums.h"

// The first name is not the same throughout: many lists begin with None, but ResultCode begins
// with Success, Judgement with Invalid and ConditionFlags with Null. Look-alikes differ too.
// RoomState has a None that ChannelRoomState lacks, and LordOfStarFeverState one that
// LegendCrewFeverState lacks, so a cast between such types is no substitute for a mapping. Some
// lists close with Max or MAX, which code that walks through the names must allow for. Names such
// as _100_TO_120 carry an underscore because a C++ name cannot begin with a digit.
DESCRIBE_ENUM(NetServiceType, None, Gate, Auth, Api, Mail, FrontEnd, Battle, Chatting, Sponsorship, Pve, Fam, Internal)
DESCRIBE_ENUM(ProtocolType, None, Tcp, Http, WebSocket)

DESCRIBE_ENUM(Provider, None, Guest, Google, IOS, Apple, SocialNet, Email, GoogleEmail)
DESCRIBE_ENUM(BuildType, None, KoreaBuild, EnglishBuild, ThaiBuild)
DESCRIBE_ENUM(OSType, None, Android, IOS)
DESCRIBE_ENUM(ServerState, None, Stopped, Maintenance, Open)
DESCRIBE_ENUM(AppGroupOpenState, None, Step1, Step2, Step3, Step0)
DESCRIBE_ENUM(KickReasonResult, None, KickedByTimeout, KickedByInvalidRequest, KickedByNewSession, KickedByMaintainance,
              KickedByAppVersionNotMatch, KickedByBlockUser, KickedByChannelClose, KickedByInvalidUser)
DESCRIBE_ENUM(SessionLocationType, None, Disconnected, Frontend, Lobby, Channel, GameRoom, ShowDancer, ShowPuzzle,
              SponsorChanceList, SponsorChanceInGame, LordOfStar, StarAcademy, DancerPromotion)
DESCRIBE_ENUM(SceneLocationType, None, MainLobby, InGame, All, NotInGame)
DESCRIBE_ENUM(MessageNotificationType, None, SystemMessage, SystemMessageKey, SystemMessageKeyValue,
              SystemMessageKeyValue2)
DESCRIBE_ENUM(LanguageTargetType, Korea, English, Thai, Max)
DESCRIBE_ENUM(LanguageType, Korean, English, Japanese, Indonesian, ChineseSimplified, ChineseTraditional, Portuguese,
              Spanish, Arabic, Russian, Thai, French, German, Italian, Turkish, Vietnamese, Max)

DESCRIBE_ENUM(GenderType, None, M, F, P)
DESCRIBE_ENUM(UserPointType, None, Ap_Point, Costume_Gacha_Point, StarCoin_Point)
DESCRIBE_ENUM(TutorialType, NewPlayer_Start, ShowDancer, Dancinghall, Training, ShoppingMall, NewPlayer_End, Condition,
              Couple, Fam, ShowPuzzle, Collection, LordOfStar, StarAcademy, SeasonCostume, MAX)
DESCRIBE_ENUM(FriendFlags, None, IsFavorite)
DESCRIBE_ENUM(FollowIconState, Mine, AlreadyFollow, NotFollow)
DESCRIBE_ENUM(UserReportGroupType, None, Normal, Chat, Bbs)
DESCRIBE_ENUM(UserReportType, None, ObsceneComment, Spam, AbuseComment, Etc)
DESCRIBE_ENUM(ApUsedType, None, DancebattlePlay, MaxbeatPlay, PopstarPlay)
DESCRIBE_ENUM(BuffType, None, HotTime, UserItem)

DESCRIBE_ENUM(ImageType, None, Image, SkelAnim)
DESCRIBE_ENUM(MoveType, None, Web, InGame, StorePackageRecommend)
DESCRIBE_ENUM(MoveValue, None, Main, Riduvev, Showdancer, Shoppingmall, Collection, Couple, Fam, Mail, Item, Event,
              CoupleStore, SeasonPass, Store)

DESCRIBE_ENUM(ObtainType, None, Monetary_Money, Monetary_Point, Costume, Item_Global_Functional, Item_Global_Buff,
              Item_ShoppingMall_Coupon, Item_ShoppingMall_Functional, Item_Couple_Functional, Item_Event_Box,
              Item_Costume_Deco, Item_ShowPuzzle_Functional, Item_ShoppingMall_Ticket, Item_UserProfileFrame,
              Item_Costume_DecoPiece, Item_Global_Material, Item_Collection_Material, Couple_Costume,
              Item_GameRoom_Skin, Item_Fam_Event_Box, Dummy_Point)
DESCRIBE_ENUM(ObtainFlags, Monetary, Costume, Item)
DESCRIBE_ENUM(MonetaryType, None, Ruby, Den)
DESCRIBE_ENUM(MonetaryPointType, None, CouplePoint, FamCoin, ShoppingPoint, CostumeGacha_Point, StarCoin)
DESCRIBE_ENUM(DummyPointType, None, FamExp)
DESCRIBE_ENUM(ContentPayment, None, Profile_Change_Custom, Profile_Change_Capture, Create_Fam, Change_Fam_Name)
DESCRIBE_ENUM(ItemUseType, None, Immediately, Immediately_One, Etc)
DESCRIBE_ENUM(ItemGameRoomSkinType, None, Free, Fix)

DESCRIBE_ENUM(CostumeSlotType, None, Hair, Jacket, Pants, Shoes, Face, Hand, Bag, HairAcc, FaceAcc, Necklace, Earring,
              Set, Emoticon, Motion, Pet)
DESCRIBE_ENUM(CoupleCostumeSlotType, None, Ring, Wallpaper, PoseMotion, Registration)
DESCRIBE_ENUM(CostumeShopType, None, Normal, Department, Luxury, Collection, Couple)
DESCRIBE_ENUM(ShoppingMallGrade, None, Welcome, Silver, Gold, Black, SpecialBlack, RoyalBlack)
DESCRIBE_ENUM(StoreCategory, None, Package, DailyPackage, Normal)
DESCRIBE_ENUM(StoreNormalCategory, None, Ruby, Item, Gift)
DESCRIBE_ENUM(StorePackageCategory, None, Recommend, Event, Starter, Relay)
DESCRIBE_ENUM(StoreEventPackageCategory, None, Event, Starter)
DESCRIBE_ENUM(StoreProductPriceType, None, Ruby, Ad, StarCoin, Gold, FamTicket_1)
DESCRIBE_ENUM(StoreViewType, NotOnView, OnView, TutorialView)

DESCRIBE_ENUM(ChannelState, None, Stopped, SoftOpen, Full, Opened, Warning)
DESCRIBE_ENUM(ChannelRoomState, Waiting, Playing, Full)
DESCRIBE_ENUM(ChannelRoomChangeType, None, RoomAdded, RoomRemoved, RoomOptionChanged, DancerSlotUserAdded,
              DancerSlotUserRemoved, ObserverCountChanged, RoomStateChanged)
DESCRIBE_ENUM(RoomState, None, Waiting, Playing, Full)
DESCRIBE_ENUM(RoomAccessLevel, None, Public, Private)
DESCRIBE_ENUM(RoomObservingOptions, None, AllowAll, DenyAll, AllowFamAndFriends, Default)
DESCRIBE_ENUM(RoomChangeType, None, RoomOptionChanged, DancerSlotUserAdded, DancerSlotUserRemoved,
              DancerSlotDataChanged, DancerSlotUserDataChanged, DancerSlotUserAvatarChanged, ObserverAdded,
              ObserverRemoved, RoomStateChanged, DancerSlotUserInfoChanged, ObserverUserInfoChanged,
              DancerSlotUserInteractObjectStart, DancerSlotUserInteractObjectEnd, DancerSlotUserPositionChanged)
DESCRIBE_ENUM(RoomUserChangeType, None, CoupleAccepted, CoupleInfoChanged, CoupleRemoved, FamJoined, FamInfoChanged,
              FamRemoved)
DESCRIBE_ENUM(RoomSlotFlags, None, Locked)
DESCRIBE_ENUM(RoomStartReason, None, DontReady, WrongSettings, WrongTeamFormation, NotEnoughTeam)
DESCRIBE_ENUM(DancerSlotUserState, Default, Moved, Interacting)
DESCRIBE_ENUM(UserState, None, Wating, Ready, Playing, Result)
DESCRIBE_ENUM(ReadyState, None, Ready, Non_Ready)
DESCRIBE_ENUM(GameRoomUserPermissions, None, EnablePlayDancing, EnableObserving, EnableRoomSettings, Master, Dancer,
              Observer)
DESCRIBE_ENUM(GameRoomKickReason, None, Kick, NoStart, Disconnected, ObservingPermissionDenied, IngameStartTimeout,
              IngameResultTimeout, RemoveDancerOnPlaying, IngameResultFast, InvalidUser)
DESCRIBE_ENUM(GameRoomRemovedReason, None, AllLeaved, RemoveByGm, NotPlayerOnPlaying, NotCoupleOnPlaying)
DESCRIBE_ENUM(TeamColor, None, BLUE, RED, GREEN)
DESCRIBE_ENUM(TeamSetting, None, Private, Team)
DESCRIBE_ENUM(TeamFormationType, NONE, TWO_TWO, TWO_TWO_TWO, THREE_THREE, TWO, ONE_TWO, ONE_THREE, TWO_ONE, TWO_THREE,
              THREE_ONE, THREE_TWO)

DESCRIBE_ENUM(GameCategory, None, DanceBattle, OneSide, MaxBeat, Popstar, CoupleBattle, Extreme, FreeStyle,
              WeddingParty, LoveParty, DanceBattle_LegendCrew, OneSide_LegendCrew)
DESCRIBE_ENUM(Gamemode, None, A_dancebattle_2key_easy, A_dancebattle_2key_normal, A_dancebattle_2key_hard,
              A_dancebattle_4key_easy, A_dancebattle_4key_normal, A_dancebattle_4key_hard, A_classic_2key_easy,
              A_classic_2key_normal, A_classic_2key_hard, A_classic_4key_easy, A_classic_4key_normal,
              A_classic_4key_hard, O_dancebattle_2key_easy, O_dancebattle_2key_normal, O_dancebattle_2key_hard,
              O_dancebattle_3key_easy, O_dancebattle_3key_normal, O_dancebattle_3key_hard, O_dancebattle_4key_easy,
              O_dancebattle_4key_normal, O_dancebattle_4key_hard, O_classic_2key_easy, O_classic_2key_normal,
              O_classic_2key_hard, O_classic_3key_easy, O_classic_3key_normal, O_classic_3key_hard, O_classic_4key_easy,
              O_classic_4key_normal, O_classic_4key_hard, A_coupledance_2key_easy, A_coupledance_2key_normal,
              A_coupledance_2key_hard, A_coupledance_4key_easy, A_coupledance_4key_normal, A_coupledance_4key_hard,
              maxbeat_2key_easy, maxbeat_2key_normal, maxbeat_2key_hard, maxbeat_4key_easy, maxbeat_4key_normal,
              maxbeat_4key_hard, popstar_easy, popstar_normal, popstar_hard, E_dancebattle_2key_easy,
              E_dancebattle_2key_normal, E_dancebattle_2key_hard, E_dancebattle_4key_easy, E_dancebattle_4key_normal,
              E_dancebattle_4key_hard, E_classic_2key_easy, E_classic_2key_normal, E_classic_2key_hard,
              E_classic_4key_easy, E_classic_4key_normal, E_classic_4key_hard, F_classic_2key_easy,
              F_classic_2key_normal, F_classic_2key_hard, F_classic_4key_easy, F_classic_4key_normal,
              F_classic_4key_hard, weddingparty_4key_normal, loveparty_2key_normal, loveparty_4key_normal,
              A_LegendCrew_2key_easy, A_LegendCrew_2key_normal, A_LegendCrew_2key_hard, A_LegendCrew_4key_easy,
              A_LegendCrew_4key_normal, A_LegendCrew_4key_hard, A_LegendCrew_classic_2key_easy,
              A_LegendCrew_classic_2key_normal, A_LegendCrew_classic_2key_hard, A_LegendCrew_classic_4key_easy,
              A_LegendCrew_classic_4key_normal, A_LegendCrew_classic_4key_hard, O_LegendCrew_2key_easy,
              O_LegendCrew_2key_normal, O_LegendCrew_2key_hard, O_LegendCrew_3key_easy, O_LegendCrew_3key_normal,
              O_LegendCrew_3key_hard, O_LegendCrew_4key_easy, O_LegendCrew_4key_normal, O_LegendCrew_4key_hard,
              O_LegendCrew_classic_2key_easy, O_LegendCrew_classic_2key_normal, O_LegendCrew_classic_2key_hard,
              O_LegendCrew_classic_3key_easy, O_LegendCrew_classic_3key_normal, O_LegendCrew_classic_3key_hard,
              O_LegendCrew_classic_4key_easy, O_LegendCrew_classic_4key_normal, O_LegendCrew_classic_4key_hard)
DESCRIBE_ENUM(BpmType, None, UNDER_100, _100_TO_120, _120_TO_140, _140_TO_160, OVER_160)
DESCRIBE_ENUM(KeyNoteDifficulty, None, Easy, Normal, Hard)
DESCRIBE_ENUM(KeyNoteType, None, Key_2, Key_3, Key_4, Key_6)
DESCRIBE_ENUM(ReverseNoteLevel, None, Level_1, Level_2, Level_3, Level_4, Level_5, Level_6, Level_7, Level_8, Level_9,
              Level_10, Level_11)
DESCRIBE_ENUM(Judgement, Invalid, Miss, Bad, Cool, Great, Perfect, Max)
DESCRIBE_ENUM(MaxBeatJudgeMentNoteType, None, Short, Slide, Finish, Long)
DESCRIBE_ENUM(PopStarNoteNodeType, None, Normal, Slide, Hold, Tracking, Finish, TrackingLong)
DESCRIBE_ENUM(ConditionFlags, Null, SumScore, SumSyncPerfect, SumPerfect)
DESCRIBE_ENUM(MissionConditionType, None, SumScore, SumSyncPerfect, SumPerfect)

DESCRIBE_ENUM(PveType, None, ShowDancer, LordOfStar, StarAcademy, DancerPromotion, ShowPuzzle, LegendCrew)
DESCRIBE_ENUM(PveMissionState, None, Mission1, Mission2, Mission3, ReceiveState)
DESCRIBE_ENUM(ShowDancerTargetType, Mine, FamMember, Supporter)
DESCRIBE_ENUM(LegendCrewDifficulty, None, Easy, Normal, Hard)
DESCRIBE_ENUM(LegendCrewFeverState, Off, Start, On, End)
DESCRIBE_ENUM(LordOfStarDifficulty, None, Normal, Hard, Master)
DESCRIBE_ENUM(LordOfStarFeverState, None, Off, Start, On, End)
DESCRIBE_ENUM(LordOfStarGameMissionType, None, Victory, OverScore, WithDancerGrade, WithSupporter, OverJudgement,
              UnderJudgement, XPerfectCount, ComboCount, FeverCount)
DESCRIBE_ENUM(LordOfStarStageRewardState, None, Star1, Star2, Star3, ReceiveState)
DESCRIBE_ENUM(StarAcademyBuffType, None, JudgementScore)
DESCRIBE_ENUM(StarAcademyRoundMissionType, None, Victory, OverScore, OverRank, OverScoreGap, NoCostumeBuff,
              OverJudgementCount, UnderJudgementCount, UnderXPerfectCount, FinishJudgementCount, NoFinishJudgement)
DESCRIBE_ENUM(StarAcademyRoundType, Npc, Event, Reward, Boss)
DESCRIBE_ENUM(StarAcademyStageConditionType, None, OverShowPuzzleStage, OverShowDancerStage, OverLoadOfStarStage,
              OverUserDancerGrade, OverUserLevel)

DESCRIBE_ENUM(ChatMessageType, None, Text, Emoticon, Image, MotionText, GameRoomInvite, SystemLeavePrivateChat,
              SystemText, SystemTextKey, SystemTextKeyValue, SystemTextKeyValue2, SystemTextKeyValueWithUserSeq)
DESCRIBE_ENUM(ChatRoomType, None, World, GameRoom, UserChat, FamChat, CoupleChat, Promotion)
DESCRIBE_ENUM(ChatUserFlags, None, IsFavorite)
DESCRIBE_ENUM(MailCategory, None, System, Fam, UserSent, UserRecv, Archived)
DESCRIBE_ENUM(MailType, None, SystemNotice, SystemEvent, SystemGift, UserMail, SentUserMail, FamNotice)
DESCRIBE_ENUM(MailFlags, None, IsRead, IsInfinity, IsObtained, IsCanceled)
DESCRIBE_ENUM(MailIconType, None, SystemNotice, SystemGift, NormalMail, FamNotice, GradeReward, EventRankingReward,
              Anonymous, SeasonPassReward)
DESCRIBE_ENUM(MailTraceType, None, SendFamMail, SendUserMail, PurchaseRubyReward, PurchaseRubyBonusReward,
              PurchaseItemReward, PurchaseGiftReward, PurchaseEventPackageReward, PurchaseRelayPackageReward,
              PurchaseDailyPackageReward, ShoppingMallGradeBenefitReward, PresentGachaReward, CouponReward,
              VipEnterReward, ShoppingMallMembershipReward, SpecialGradeReward, SponsorChanceReward,
              LordOfStarEpisodeStarMissionReward, StarAcademyStarMissionReward, StarAcademyStageClearReward,
              StarAcademyRoundClearReward, PurchaseGoldReward, PurchaseGoldBonusReward,
              DancerPromotionDancerGradeUpReward, TutorialReward, SeasonPassTicketReward,
              AchievementReceiveMissionReward, LegendCrewReward, GmTool, Test, LordOfStarStageClearReward)
DESCRIBE_ENUM(RecentContactType, None, Mail, Gift)
DESCRIBE_ENUM(BbsType, User, Fam, Couple, Secret)
DESCRIBE_ENUM(DocumentType, User, Fam, AnonymousUser, RecommendUser)
DESCRIBE_ENUM(FilterType, None, WrittenBySelfFilter, WrittenByFamFilter, WrittenByFriendFilter,
              WrittenByFriendFamFilter)
DESCRIBE_ENUM(SortType, ChangedDtDesc, LikeDesc, LikeAsc, FamLvDesc, FamLvAsc)
DESCRIBE_ENUM(RecommendType, RandomUser, SentLikeFromMe, ReceivedLikeFromOther)
DESCRIBE_ENUM(MagazineType, None, AllBuyCostume, PlayRidUvev, ClearShowDancer, UseDen, UseRuby, UseCondition,
              AddFamPoint, AddCouplePoint, ClearShowPuzzle, AddStarCoin, Max)

DESCRIBE_ENUM(EventGroupType, None, Attendance, Mission, DailyMission, Exchange, DenGacha, PayMission, Ranking,
              SponsorChance, Rock, Roulette, FamMission, SeasonPass, AchievementMission, ChallengeAttendance,
              PremiumAttendance)
DESCRIBE_ENUM(EventCycleType, None, NoCycle, Daily, Weekly, Monthly, Day14)
DESCRIBE_ENUM(EventItemState, None, Cleared, NotCleared, RewardReceived)
DESCRIBE_ENUM(EventPremiumType, None, Free, Paid)
DESCRIBE_ENUM(EventUserType, None, AllUser, NormalUser, NewUser, ReturnUser)
DESCRIBE_ENUM(AchievementGroupType, None, Mission)
DESCRIBE_ENUM(MissionType, None, ClearMission, RentCostume, BuyCostume, PlayRidUvev, ClearShowDancer, UseDen, UseRuby,
              UseCondition, ChargeRuby, ChargeCondition, AddDen, AddRuby, AddPoint, MakeFriends, ClearAllDailyMission,
              ClearDailyMission, ClearShowPuzzle, FollowGet, FollowGive, ClearLordOfStar, ClearStarAcademy, ChargeGold)
DESCRIBE_ENUM(RankingEventState, None, Ready, InProgress, End)
DESCRIBE_ENUM(RankingEventRankMarkerType, None, NoChanged, Up, Down)
DESCRIBE_ENUM(RockScissorPaperRuleType, None, MonetaryWithRate, MonetaryWithoutRate, TicketWithRate, TicketWithoutRate,
              OnlyFree, FreeWithMonetary)
DESCRIBE_ENUM(RockScissorPaperResultType, None, Win, Draw, Lose)
DESCRIBE_ENUM(RoulettePlayCountType, None, OnePlay, FivePlay)
DESCRIBE_ENUM(SeasonPassType, None, Free, Royal, Premium)
DESCRIBE_ENUM(SeasonPassEventType, None, SeasonDetail, SeasonMission, DailyMission)
DESCRIBE_ENUM(SeasonPassRewardType, None, Free, Paid, Bonus)

DESCRIBE_ENUM(
    ResultCode, Success, InvalidToken, PrevToken, ExpiredToken, NotAuthorized, NotConnected, NotSupportedPacket,
    ServerError, VerifyPermissionsFailed, NotSupportedFeature, NotWhiteIp, InvalidParameter, Fail, Timeout, NotFound,
    InvalidLanguage, RedLockAcquireFailed, AlreadyConnectedUser, Slang, ProviderVerifyFail, InvalidBuildType,
    InvalidCsvIndex, NotFoundSessionContextData, InternalFail, InternalRecallNotSupported, InvalidUserSession,
    CoupleUserNotFound, CoupleNotMember, CoupleRequestNotFound, CoupleNotFound, CoupleRingNotFound, AlreadyCouple,
    AlreadyPreemptCoupleNick, DuplicateCoupleNick, AlreadyChangedCoupleCostumeData, CoupleNickChangeFailed,
    AlreadyTargetUserCouple, UserNotFound, UserPointNotFound, WalletNotFound, AlreadyPreemptNick, NotPreemptNick,
    DuplicatedNick, MismatchCostumeGender, CostumeNotFound, ExpiredCostume, UserContextDataNotFound,
    CoupleCostumeNotFound, CoupleCostumePeriodOverLimit, ChannelNotFound, AlreadyChannelEntered, ChannelUserLimitExceed,
    ChannelRoomLimitExceed, RoomNotFound, AlreadyRoomEntered, RoomUserLimitExceed, MismatchAccessCode, RoomUserNotFound,
    NotRequiredAccessCode, UserPermissionDenied, RoomObservingDisabled, RoomObservingPermissionDenied, DancerNotFound,
    ObserverNotFound, DancerSlotLimitExceed, ObserverSlotLimitExceed, IsMasterFailed, TargetIsMine, RequiredTeam,
    IsDancerAloneFailed, RoomMissionAlreadyClear, IsUserSlotFailed, AlreadyInteractingObject,
    OtherUserInteractingObject, UserIsNotDancer, GameRoomSkinCanNotMove, UserIsNotInteractingObject,
    NotSupportedGameMode, PveLegendCrewInvalidGameRoomContext, PveLegendCrewInvalidMadi, NotFoundPveContext,
    LegendCrewTicketNotFound, MusicNotFound, NotMatchTeamRatio, NotMatchGenderRatio, RidUvevNotFinished,
    WeddingTicketNotFound, WeddingAloneFailed, WeddingTicketTargetNotFound, WeddingPartyMissionAlreadyClear,
    LovePartyTicketNotFound, LovePartyTicketTargetNotFound, LovePartyAloneFailed, LovePartyMissionAlreadyClear,
    LegendCrewInvalidGameCategory, NotFoundStageData, LegendCrewDataNotFound, BpmTypeInvalidIndex, ChatRoomNotFound,
    ChatRoomAlreadyExists, ChatRoomUserNotFound, ChatUserNotFound, ChatIsQuicklySendMessage,
    ChatRoomNotImplementedFeature, ChatRoomNameLengthLimitExceed, ChatRoomAlreadyEntered, UserChatRoomCountLimitExceed,
    UserChatRoomUserCountLimitExceed, ChatMessageNotFound, ChatUnavailable, ChatRoomTypeMismatch,
    TargetUserChatRoomCountLimitExceed, ChatMessageInvalidType, ChatMessageInvalidData, ChatMessageLengthLimitExceed,
    ChatMessageEmoticonNotAvailable, MailNotFound, MailExpired, MailInvalidCategory, MailArchiveMailCountLimitOver,
    BlockUserInvalidParameter, AlreadyBlockedUserByOther, AlreadyBlockedUserByMe, StoreProductNotFound,
    StoreProductMismatchPriceType, StoreProductNotForSaleByIsView, StoreProductNotForSaleByTime,
    StoreProductNotForSaleByStarGrade, StoreProductNotForSaleByLevel, StoreProductInvalidGender, StoreNotEnoughCost,
    StoreNotEnoughRuby, StoreProductLimitOverAtUser, StoreProductLimitOverAtServer, StoreNotEnoughAd,
    StoreProductInvalidCount, StoreGiftUserNotNotFound, StoreGiftBlockUser, StoreProductAlreadyPurchased,
    StoreProductInvalidRelayPackageOrder, StoreProductDailyPackageNotPurchased, StoreProductDailyPackageDayNotChanged,
    StoreProductDailyPackageInitialRewardAlreadyReceived, StoreProductDailyPackageAllReceived,
    StoreProductNotForSaleByVip, StoreProductWrongPeriod, StoreProductWrongSaleData, StoreTicketNotUse,
    StoreWrongObtainType, StoreWrongObtainId, StoreDataNotFound, StoreTicketNotMatchPeriod, StoreTicketNotFound,
    StoreTicketExpired, StoreProductPeriodNotDefine, StoreProductNotForSaleByType, StoreNotEnoughStarCoin,
    StoreProductLimitOverAtFam, StoreFamSeasonNotFound, StoreFamSeasonNotOpen, StoreFamSeasonProductMisMatch,
    StoreFamSeasonDataNotMatched, StoreFamSeasonRewardNotExist, StoreFamProductNotAccess, StoreFamSeasonNotPassRelay,
    StoreFamSeasonMaxRelayId, InventoryItemNotFound, InventoryItemExpired, InventoryItemNotEnough,
    InventoryWalletNotEnough, InventoryUseEventBoxInvalidData, CouponNotFound, CouponUsed, CouponExpired,
    CouponUnavailable, CouponUnderMinPrice, CouponNotMatchPriceType, CouponUnderMinGrade, EventNotFound, EventNotActive,
    EventInvalidData, EventNotCondition, EventAttendanceAlreadyAttend, EventAttendanceRewardNotCleared,
    EventAttendanceAlreadyReceivedReward, EventMissionNotFound, EventMissionNotCleared,
    EventMissionAlreadyReceivedReward, EventDailyMissionNotFound, EventDailyMissionNotCleared,
    EventDailyMissionAlreadyReceivedReward, EventExchangeNotFound, EventExchangeLimitExceed,
    EventExchangeEventPointInsufficient, EventDenGachaNotFound, EventDenGachaFreeTimeInsufficient,
    EventDenGachaRubyCountLimitExceed, EventDenGachaRubyInsufficient, EventRankingNotFound, EventRankingIsNotEnded,
    EventRankingRewardNotCondition, EventRankingRewardAlreadyReceived, EventRankingNotReadyOrCalculating,
    EventRankingRewardDataNotFound, EventRockScissorPaperGachaNotFound, EventRockScissorPaperNotDefineResult,
    EventRockScissorPaperNotDefineGameType, EventRockScissorPaperOverRate, EventRockScissorPaperEndFreePlay,
    EventRockScissorPaperRewardDataNotFound, EventRouletteRewardDataNotFound, EventRouletteOverPlayCount,
    EventRouletteInvalidFreePlayParameter, EventRouletteBonusPointNotEnough, EventRouletteBonusRewardNonActive,
    EventFamMissionAlreadyReceiveReward, EventFamMissionNotCleared, EventFamMissionNotFound,
    EventFamMissionReceiveRewardError, EventChallengeAttendanceNotCleared, EventChallengeAttendanceAlreadyReceived,
    EventPremiumAttendanceAlreadyPurchase, EventPremiumAttendanceNotCleared, EventPremiumAttendanceNotPurchase,
    EventPremiumAttendanceAlreadyReceived, EventPremiumAttendanceRewardNotExists, CostumeGachaNotActive,
    CostumeGachaComplete, CostumeGachaCompleteReward, CostumeGachaNotComplete, CostumeGachaNotEnoughCost,
    CostumeGachaBuyNotFound, CostumeGachaNotExchange, CostumeGachaExchangeNotEnoughPoint, CostumeGachaExistCostume,
    CostumeGachaNotReOpen, CostumeGachaActiveSeason, CostumeGachaActiveCarnival, CostumeDecoCostumeNotExistDecoSlot,
    CostumeDecoDiffDecoType, CostumeDecoExistSameDecoEquipCostume, CostumeDecoNotEnoughCost, FamNotFound,
    FamUserNotFound, FamInvalidPermissions, FamAlreadySetAlarmDoc, FamDocumentDeleted, FamAlreadySetOffAlarmDoc,
    FamNotSetAlarmDoc, AlreadyFollow, FollowUserNotFound, NotFollowing, SponsorChanceNotFound, SponsorChanceNotOpened,
    SponsorChanceEnded, SponsorChancePlayerSlotLimitExceed, SponsorChanceObserverSlotLimitExceed,
    SponsorChanceIsNotPlayer, SponsorChanceUserNotFound, SponsorChanceAlreadyPlayer, SponsorChanceMonetaryInsufficient,
    SponsorChanceSupportFailed, SponsorChanceProcessRewardsFailed, PveShowDancerInvalidGameCategory,
    PveShowDancerDataNotFound, PveShowDancerInvalidSupporter, PveShowDancerInvalidMadi,
    PveShowDancerWrongCalculateScore, PveShowDancerInvalidItem, PveLordOfStarStartDataNotFound,
    PveLordOfStarDataNotFound, PveLordOfStarInvalidMadi, PveStarAcademyStartDataNotFound, PveStarAcademyDataNotFound,
    PveStarAcademyInvalidMadi, PveDancerPromotionStartDataNotFound, PveDancerPromotionDataNotFound,
    PveDancerPromotionInvalidMadi, PveDancerPromotionDataNotMatch, PveDancerPromotionNotMatchedCondition,
    PveDancerPromotionAlreadyClearStage, PveDancerPromotionNotExpireTicket, BbsDocumentNotFound, BbsAuthorNotMatch,
    BbsAlreadyLikeDoc, BbsAuthorNotFound, BbsSelfDocLikeFail, BbsWriteCountNotEnough, AchievementNotFound,
    AchievementNotActive, AchievementInvalidData, AchievementNotCondition, AchievementMissionNotFound,
    AchievementMissionNotCleared, AchievementMissionAlreadyReceivedReward, SeasonPassNotFound, SeasonPassNotActive,
    SeasonPassInvalidData, SeasonPassAlreadyPurchaseTicket, SeasonPassNotCleared, SeasonPassBuyTicketMoneyInsufficient,
    SeasonPassLockedReward, SeasonPassMissionNotFound, SeasonPassMissionNotCleared,
    SeasonPassMissionAlreadyReceivedReward, SeasonPassDailyMissionNotFound, SeasonPassDailyMissionNotCleared,
    SeasonPassDailyMissionAlreadyReceivedReward, SeasonPassSeasonMissionNotFound, SeasonPassSeasonMissionNotCleared,
    SeasonPassSeasonMissionAlreadyReceivedReward)

namespace SharedDefine_Fam {
// The macros stand inside the namespace, so the types can be named without a prefix.
// FamBoardFilter is not the FilterType above: it begins with Recently where the other has None,
// and it has no filter for the fam. WrittenByFriendFilter is therefore third in this list and
// fourth in that one, and the two should be matched by name. FamPosition goes up from Normal
// through SubMaster to Master.
DESCRIBE_ENUM(FamBoardAlarmType, None, SetAlarmDocument, ChangeAlarmDocument, ReleaseAlarmDocument)
DESCRIBE_ENUM(FamBoardFilter, Recently, WrittenBySelfFilter, WrittenByFriendFilter)
DESCRIBE_ENUM(FamCoinTimeLineType, None, FamCoinUse, FamCoinGet)
DESCRIBE_ENUM(FamContentsType, None, FamMission, FamEventBox)
DESCRIBE_ENUM(FamJoinType, None, Free, Approval)
DESCRIBE_ENUM(FamNoticeType, None, FamJoinUser, NewFamDocument)
DESCRIBE_ENUM(FamPosition, None, Normal, SubMaster, Master)
DESCRIBE_ENUM(MarkType, None, Pattern, BackGround, Accent)
} // namespace SharedDefine_Fam

namespace SharedDefine_Option {
// The two options do not share one scale. The one for games has a middle step, FamFriend, between
// All and Denied, while the one for pushes knows just Allow and Denied. Denied is thus the fourth
// name in the first list and the third in the second, so a setting of one kind should not be cast
// to the other.
DESCRIBE_ENUM(GameReceiveOptionType, None, All, FamFriend, Denied)
DESCRIBE_ENUM(PushReceiveOptionType, None, Allow, Denied)
} // namespace SharedDefine_Option

namespace SharedDefine_Skill {
// SkillType names the judgements from Perfect down to Bad, while Judgement above runs upward from
// Miss to Perfect; turning one into the other needs a mapping by name. SkillType also has
// ShowDancer, LordOfStar, StarAcademy and LegendCrew in common with PveType, again at other
// places. A collection is described by three separate enums, its category, its state and its type,
// each with a None of its own. SkillCategoryType ends with Max, which follows the two real
// categories, Judgement and Contents.
DESCRIBE_ENUM(AddValueType, None, Percent, Value)
DESCRIBE_ENUM(CollectionCategoryType, None, Costume, Event, Couple, DancerGrade)
DESCRIBE_ENUM(CollectionState, None, Normal, CanRegister, Complete, TimeOut)
DESCRIBE_ENUM(CollectionType, None, Period, Time, Unlimited)
DESCRIBE_ENUM(SkillCategoryType, None, Judgement, Contents, Max)
DESCRIBE_ENUM(SkillClassifyType, None, Training, Collection)
DESCRIBE_ENUM(SkillType, None, Perfect, Great, Cool, Bad, ShowDancer, LordOfStar, StarAcademy, LegendCrew)
} // namespace SharedDefine_Skill

namespace SharedDefine_SponsorChance {
// Removed occurs in two of these enums, as a state and as a reason for closing. The state only
// says Ended, while the reason tells TimeEnd from SoldOut, so the one cannot be worked out from
// the other. SponsorChancePurchaseType has the same names in the same order as MonetaryType, but
// it is a type of its own. SponsorChanceRewardGrade puts Special before Normal, so a comparison by
// order would not rank the better grade higher.
DESCRIBE_ENUM(SponsorChanceCloseReason, None, TimeEnd, SoldOut, Removed)
DESCRIBE_ENUM(SponsorChancePurchaseType, None, Ruby, Den)
DESCRIBE_ENUM(SponsorChanceRewardGrade, None, Special, Normal)
DESCRIBE_ENUM(SponsorChanceRewardState, None, Sufficient, Insufficient)
DESCRIBE_ENUM(SponsorChanceState, None, Wait, Open, Ended, Removed)
DESCRIBE_ENUM(SponsorChanceUserState, None, Player, Observer, Left)
} // namespace SharedDefine_SponsorChance

namespace SharedDefine_Store {
// These add to the store enums further up and do not replace them. StoreProductType tells the
// daily, event and relay packages apart in a single list, where StoreCategory and
// StorePackageCategory divide the goods over two levels. GameRoomSkinObtainType begins with
// Default and has no None, unlike the others in this namespace, so an unset value cannot be told
// by that name. It is also distinct from ItemGameRoomSkinType, which has None, Free and Fix. The
// amounts are called Qty_1 to Qty_3 since a bare digit is no C++ name.
DESCRIBE_ENUM(FamStoreType, None, FamNormalStore, FamSeasonStore)
DESCRIBE_ENUM(GameRoomSkinObtainType, Default, Sale, DedicatedMode)
DESCRIBE_ENUM(ProfileChangeType, None, DefaultImage, CustomImage, CaptureImage, ProfileFrame)
DESCRIBE_ENUM(StoreItemBuyType, None, Qty_1, Qty_2, Qty_3)
DESCRIBE_ENUM(StoreProductLimitType, None, Day, Week, Month, Count, UnLimit)
DESCRIBE_ENUM(StoreProductType, None, Ruby, Item, Gift, PackageDaily, PackageEvent, PackageRelay, EventPayMission,
              GameRoomSkin, Gold, StarCoinItem)
} // namespace SharedDefine_Store
