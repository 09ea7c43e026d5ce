/*
 * Defines the two-byte id of a message and the names of its values. MAJOR lists the families, an
 * enumeration for each family lists its numbers, and NUMBERS_OF_FAMILY ties the two together with
 * an overload of FamilyOf. The converting constructor of PacketHeader uses that overload, so code
 * can hand over a single enumerator and get both bytes; Key packs them into one integer, and
 * ToString turns them back into names. The values travel in frames, at bytes 5 and 6 of the head,
 * so a value can't change on one side of the connection alone.
 */
#pragma once

#include "engine/core/Describe.h"

// Message ids. A message is named by its family and its number within the family, one byte each; the numbers of each
// family have names in an enumeration of its own. The gaps belong to messages that this client doesn't have.

// clang-format off: the long ones stay in rows

enum class MAJOR : uint8_t {
    // None has a value but no enumeration of numbers and no FamilyOf, so no named number can lead
    // to it; it is the family of a default-constructed PacketHeader. The values are written out
    // because they are sent as bytes and must not move when a member is added: counted
    // automatically, a new one after Chat would turn Player from 6 into 7.
    None = 0, Account = 1, Chat = 2, Frontend = 3, Gateway = 4, Avatar = 5, Player = 6, MainLobby = 7, Ingame = 8,
    Channel = 9, GameRoom = 10, Purchase = 11, ShoppingMall = 12, Friendships = 13, MailBox = 14, Couple = 15,
    Inventory = 16, Fam = 17, Event = 18, CostumeGacha = 19, Magazine = 20, MainScene = 21, SponsorshipList = 22,
    // There is a gap at 27, and after Tutorial the values jump to 100, 200 and 255, the last being
    // the highest that the underlying uint8_t can hold. A received byte may be one that isn't
    // listed; PacketHeader keeps it as a plain number.
    SponsorshipIngame = 23, Board = 24, PveWaiting = 25, PveIngame = 26, Collection = 28, Tutorial = 29, Common = 100,
    Internal = 200, Test = 255
};
// Applied to MAJOR directly and not through NUMBERS_OF_FAMILY, because a family doesn't belong to
// a family. Since there is no FamilyOf(MAJOR), an expression such as PacketHeader(MAJOR::Chat),
// which lacks a number, doesn't compile.
DESCRIBED_ENUM(MAJOR)

#define NUMBERS_OF_FAMILY(Family, Numbers)                                                                             \
    constexpr MAJOR FamilyOf(Numbers) { return MAJOR::Family; }                                                        \
    DESCRIBED_ENUM(Numbers)

enum class ACCOUNT_MINOR : uint8_t { AuthCheck = 1, GateAuthCheck = 2, GateAuth = 3, GateLogin = 4, FrontLogin = 5 };
// Expands to a constexpr FamilyOf(ACCOUNT_MINOR) that returns MAJOR::Account, and to the
// DESCRIBED_ENUM of the type. The parameter is unnamed because only its type counts: AuthCheck and
// FrontLogin give the same family. The line has to follow its enumeration, which it uses as a
// parameter type. The family is chosen by hand, and a wrong one would compile and put these
// numbers under another family.
NUMBERS_OF_FAMILY(Account, ACCOUNT_MINOR)
enum class CHAT_MINOR : uint8_t {
    Echo = 1, Connect = 2, CreateUserChatRoom = 3, InviteUserChatRoom = 4, LeaveChatRoom = 5, GetChatMessages = 6,
    SetFavoriteChatRoom = 7, SendChatMessage = 8, SetChatRoomReadInfo = 9, NTFUserChatRoomEntered = 10,
    NTFChatRoomLeaved = 11, NTFUserChatRoomInvited = 12, NTFChatMessageReceived = 13, NTFChatUserChanged = 14,
    SetFavoriteChatEmoticon = 15, NTFFamChatRoomInvited = 16, NTFCoupleChatRoomInvited = 17, NTFUserChatRoomCreated = 18
};
NUMBERS_OF_FAMILY(Chat, CHAT_MINOR)
enum class FRONTEND_MINOR : uint8_t {
    // ConnectSession also exists in MAILBOX_MINOR, with the same value 1; only the family
    // separates the two, as {3, 1} and {14, 1}. A number must therefore not be stored or compared
    // without its family.
    ConnectSession = 1, NTFChangedApUpdateFrequencySec = 2, NTFMessageNotification = 3, NTFAppVersionChanged = 4,
    NTFBundleVersionChanged = 5, GetUserLocations = 6
};
NUMBERS_OF_FAMILY(Frontend, FRONTEND_MINOR)
enum class GATEWAY_MINOR : uint8_t {
    Time = 1, GetServers = 2, GateTime = 3, JoinWaitQueueTicket = 4, ValidateWaitQueueTicket = 5
};
NUMBERS_OF_FAMILY(Gateway, GATEWAY_MINOR)
enum class AVATAR_MINOR : uint8_t {
    CheckNick = 1, Create = 2, CurrentInfo = 3, CostumeWear = 4, MyCodyAdd = 5, MyCodyModify = 6, MyCodyRemove = 7,
    MyCodyWear = 8, MyCodyChangeCostume = 9, ChangeNick = 10, ChangeSkinColor = 11, EquipCostumeDeco = 12,
    RemoveCostumeDeco = 13, EquipCoupleCostume = 14
};
NUMBERS_OF_FAMILY(Avatar, AVATAR_MINOR)
enum class PLAYER_MINOR : uint8_t {
    GetData = 1, ItemInventory = 2, GetTargetUserData = 3, SetComment = 4, SetProfileImage = 5, AddBlockUser = 6,
    RemoveBlockUser = 7, ReportUser = 8, UnregisterUser = 9, UseAp = 10, ChargeAp = 11, SetPlayerOptions = 12,
    UnregisterUserReserve = 13, UseCoupon = 14, GetUserBuffInfo = 15, UnregisterUserCancel = 16, FollowUser = 17,
    UnFollowUser = 18, NTFUseAp = 19, NTFBuffUpdate = 20, VipEnter = 21, VIpReward = 22, NTFVipUp = 23,
    TrainingLevelUp = 24
};
NUMBERS_OF_FAMILY(Player, PLAYER_MINOR)
enum class MAINLOBBY_MINOR : uint8_t { EnterRidUvev = 1, LeaveRidUvev = 2, NTFChannelUpdated = 3 };
NUMBERS_OF_FAMILY(MainLobby, MAINLOBBY_MINOR)
enum class INGAME_MINOR : uint8_t {
    // The numbers are not consecutive: after 4 come 14, 16 to 18, 23 to 27, and then 31 and 32.
    // Neither the count of members nor a position can stand in for a value.
    RidUvevIngameStart = 1, NTFRidUvevIngameStart = 2, RidUvevIngameEnd = 3, NTFIngameResults = 4,
    NTFCoupleDanceIngameSyncPerfect = 14, NTFCoupleDanceLovetimeStart = 16, NTFCoupleDanceLovetimeEnd = 17,
    IngameParticipateInPlay = 18, ShowPuzzleEnter = 23, ShowPuzzleStart = 24, ShowPuzzleResult = 25,
    ShowPuzzleUseItem = 26, NtfLegendCrewFeverData = 27, RidUvevIngamePerMadi = 31, NTFRidUvevIngamePerMadi = 32
};
NUMBERS_OF_FAMILY(Ingame, INGAME_MINOR)
enum class CHANNEL_MINOR : uint8_t {
    // Several names recur in GAMEROOM_MINOR with other values: NTFEnterGameRoomDancer is {9, 6}
    // here and {10, 2} there. Code that handles one of them has to match the whole header, since
    // GAMEROOM_MINOR uses 6 as well, for NTFLeaveGameRoomObserver.
    EnterGameChannel = 1, LeaveGameChannel = 2, GetAllRooms = 3, CreateGameRoom = 4, NTFCreateGameRoom = 5,
    NTFEnterGameRoomDancer = 6, NTFEnterGameRoomObserver = 7, NTFLeaveGameRoomDancer = 8, NTFLeaveGameRoomObserver = 9,
    NTFKickGameRoomDancer = 10, NTFKickGameRoomObserver = 11, NTFChangeGameRoomOption = 12,
    NTFGameRoomDancerToObserver = 13, NTFGameRoomObserverToDancer = 14, NTFSetGameRoomDancerSlotState = 15,
    NTFGameRoomRemoved = 16, NTFGameRoomPlayStart = 17, NTFGameRoomPlayEnd = 18
};
NUMBERS_OF_FAMILY(Channel, CHANNEL_MINOR)
enum class GAMEROOM_MINOR : uint8_t {
    EnterGameRoom = 1, NTFEnterGameRoomDancer = 2, NTFEnterGameRoomObserver = 3, LeaveGameRoom = 4,
    NTFLeaveGameRoomDancer = 5, NTFLeaveGameRoomObserver = 6, GiveGameRoomMaster = 7, NTFGiveGameRoomMaster = 8,
    NTFChangedGameRoomMaster = 9, NTFAcquireGameRoomMaster = 10, KickGameRoomDancer = 11, NTFKickGameRoomDancer = 12,
    KickGameRoomObserver = 13, NTFKickGameRoomObserver = 14, ChangeGameRoomOption = 15, NTFChangeGameRoomOption = 16,
    SetGameRoomTeamColor = 17, NTFSetGameRoomTeamColor = 18, GameRoomDancerToObserver = 19,
    NTFGameRoomDancerToObserver = 20, GameRoomObserverToDancer = 21, NTFGameRoomObserverToDancer = 22,
    SetGameRoomDancerSlotState = 23, NTFSetGameRoomDancerSlotState = 24, SetReadyGameRoomUser = 25,
    NTFSetReadyGameRoomUser = 26, NTFGameRoomRemoved = 27, PreStartGameRoom = 28, NTFPreStartGameRoom = 29,
    PreStartInterrupt = 30, NTFPlayStartGameRoom = 31, NTFPlayEndGameRoom = 32, NTFChangePlayerCoupleData = 33,
    NTFChangePlayerFamData = 34, SendChatMessage = 35, NTFChatMessageReceived = 36, NTFGameRoomUserInfoChanged = 37,
    SendGameRoomPromotion = 38, SendGameRoomInvite = 39, GetMissionRewardInfo = 40, NTFGameErrorFailed = 41,
    GetWeddingPartyInfo = 42, NtfWeddingPartyInfoChanged = 43, GetLovePartyInfo = 44, NtfLovePartyInfoChanged = 45,
    SendGameRoomObjectInteractStart = 46, NTFGameRoomObjectInteractStart = 47, SendGameRoomObjectInteractEnd = 48,
    NTFGameRoomObjectInteractEnd = 49, SendGameRoomUserMove = 50, NTFGameRoomUserMove = 51,
    SendGameRoomUserReverseChange = 52, NTFGameRoomUserReverseChange = 53, GetLegendCrewInfo = 54,
    SetLegendCrewInfo = 55, NtfLegendCrewInfoChanged = 56
};
NUMBERS_OF_FAMILY(GameRoom, GAMEROOM_MINOR)
enum class PURCHASE_MINOR : uint8_t {
    EnterStore = 1, EnterFamStore = 2, GetStoreLimitInfo = 3, PurchaseShopProduct = 4,
    // The explicit 9 keeps the later members in place after the gap from 6 to 8; without it the
    // compiler would count on from 5 and give PreparePurchaseAdShopProduct 6.
    PurchaseShopServerLimitProduct = 5, PreparePurchaseAdShopProduct = 9, PreparePurchaseAdShopServerLimitProduct = 10,
    PurchaseAdShopProduct = 11, PurchaseAdShopServerLimitProduct = 12, ReceiveDailyPackageReward = 13,
    PurchaseShopPeriodProduct = 14, PurchaseStarCoinShopProduct = 15, PurchaseSeasonPassTicket = 16,
    PurchaseFamStoreProduct = 17, GetFamSeasonStoreTimeLine = 18, GetNextFamStoreSeasonInfo = 19,
    PurchaseEventPremiumAttendance = 20
};
NUMBERS_OF_FAMILY(Purchase, PURCHASE_MINOR)
enum class SHOPPINGMALL_MINOR : uint8_t {
    EnterCostumeShop = 1, BuyCostume = 2, AddRemoveCart = 3, BuyItem = 4, GradeInfo = 5, BuyMembership = 6,
    UseMembership = 7, MembershipInfo = 8, EnterCoupleShop = 9, BuyCoupleCostume = 10, SetCoupleShopCarts = 11
};
NUMBERS_OF_FAMILY(ShoppingMall, SHOPPINGMALL_MINOR)
enum class FRIENDSHIPS_MINOR : uint8_t {
    FriendList = 1, FriendConnectInfoList = 2, FollowFriendConnectInfoList = 3, FriendRequestSendList = 4,
    FriendRequestSendConnectInfoList = 5, FriendRequestReceiveList = 6, FriendRequestReceiveConnectInfoList = 7,
    AddFriendRequest = 8, NTFAddFriendRequest = 9, AcceptFriendRequest = 10, AcceptAllFriendRequest = 11,
    NTFAcceptFriendRequest = 12, RejectFriendRequest = 13, RejectAllFriendRequest = 14, NTFRejectFriendRequest = 15,
    DeleteFriend = 16, NTFDeleteFriend = 17, FindFriend = 18, SetFriendFavorite = 19
};
NUMBERS_OF_FAMILY(Friendships, FRIENDSHIPS_MINOR)
enum class MAILBOX_MINOR : uint8_t {
    ConnectSession = 1, EnterMailBox = 2, NTFArrivedMail = 3, GetMailPage = 4, ReadMails = 5, DeleteMails = 6,
    DeleteAllReadMails = 7, ReceiveGifts = 8, ArchiveMail = 9, SendMail = 10, SendFamMail = 11, GetRecentContacts = 12,
    EnterMailCategory = 13
};
NUMBERS_OF_FAMILY(MailBox, MAILBOX_MINOR)
enum class COUPLE_MINOR : uint8_t {
    // AddCoupleRequest, AcceptCoupleRequest and DeleteCouple are 4, 8 and 13 here, but 21, 22 and
    // 23 in INTERNAL_MINOR.
    GetInitCoupleData = 1, DetailInfo = 2, CoupleRequestList = 3, AddCoupleRequest = 4, NTFAddCoupleRequest = 5,
    RejectCoupleRequest = 6, NTFRejectCoupleRequest = 7, AcceptCoupleRequest = 8, NTFAcceptCoupleRequest = 9,
    AcceptCoupleRequestInRoom = 10, NTFAcceptCoupleRequestInRoom = 11, RemoveCoupleRequest = 12, DeleteCouple = 13,
    NTFDeleteCouple = 14, VerifyCoupleNickName = 15, UpdateCoupleNickName = 16, NTFChangedCoupleNick = 17,
    UpdateCoupleComments = 18, NTFChangedCoupleComments = 19, NTFChangedCoupleConnection = 20
};
NUMBERS_OF_FAMILY(Couple, COUPLE_MINOR)
enum class INVENTORY_MINOR : uint8_t {
    ItemList = 1, UseItem = 2, UseBuffItem = 3, UseEventBox = 4, UseApRecoveryItem = 5, NTFChangedItemInfo = 6,
    UseLevelResetItem = 7, CostumeDecoPieceCombine = 8, MaterialCombine = 9, UsePromotionTicketItem = 10,
    UseVipPointItem = 11
};
NUMBERS_OF_FAMILY(Inventory, INVENTORY_MINOR)
enum class FAM_MINOR : uint8_t {
    RecommandList = 1, CreateFam = 2, JoinFam = 3, FamEnter = 4, FamInfo = 5, FamUserInfo = 6, FamRankingBoard = 7,
    ChangeFamSetting = 8, ChangeFamMark = 9, FamJoinWaitUser = 10, FamJoinAccept = 11, FamJoinReject = 12,
    LeaveFam = 13, KickUser = 14, ChangeFamPosition = 15, CheckFamName = 16, ChangeFamComment = 17, SearchFam = 18,
    FamStorage = 19, OpenFamCoinTimeLine = 20, EnterFamDocument = 21, GetFamDocumentRange = 22, WriteFamDocument = 23,
    UpdateFamDocument = 24, DeleteFamDocument = 25, SearchFamDocument = 26, SetDocumentAlarm = 27,
    NTFJoinFamComplete = 28, NTFFamKickOut = 29, NTFChangeFamPosition = 30, NTFChangeFamComment = 31,
    NTFChangeFamSetting = 32, NTFChangeFamMark = 33, NTFFamNotice = 34, NTFUpdateFamInventory = 35
};
NUMBERS_OF_FAMILY(Fam, FAM_MINOR)
enum class EVENT_MINOR : uint8_t {
    GetEvents = 1, NTFUpdatedEventNotifications = 2, NTFUpdatedEvents = 3, GetEventAttendanceDetail = 4,
    ReceiveEventAttendanceReward = 5, GetEventMissionDetail = 6, ReceiveEventMissionReward = 7,
    GetEventDailyMissionDetail = 8, ReceiveEventDailyMissionReward = 9, GetEventExchangeDetail = 10,
    ReceiveEventExchangeReward = 11, GetEventDenGachaDetail = 12, ReceiveEventDenGachaFree = 13,
    ReceiveEventDenGachaRuby = 14, GetEventPayMissionDetail = 15, ReceiveEventPayMissionReward = 16,
    GetEventRankingDetail = 17, GetEventRankingRankerList = 18, ReceiveEventRankingReward = 19,
    GetEventSponsorshipDetail = 20, GetEventRockScissorPaperDetail = 21, ReceiveEventRockScissorPaperReward = 22,
    GetEventRouletteDetail = 23, ReceiveEventRouletteReward = 24, ReceiveEventRouletteBonusReward = 25,
    // 28, 29, 32 to 34 and 36 have no member, so a received {18, 36} is a valid PacketHeader that
    // ToString prints as "18.36".
    GetEventFamMissionDetail = 26, ReceiveEventFamMissionReward = 27, GetEventAchievementMissionDetail = 30,
    ReceiveEventAchievementMissionReward = 31, GetSeasonPassInfos = 35, NTFUpdatedSeasonPassNotifications = 37,
    NTFUpdatedSeasonPass = 38, GetSeasonPassDetail = 39, ReceiveSeasonPassReward = 40,
    GetSeasonPassDailyMissionDetail = 41, ReceiveSeasonPassDailyMissionReward = 42,
    GetSeasonPassSeasonMissionDetail = 43, ReceiveSeasonPassSeasonMissionReward = 44,
    GetEventChallengeAttendanceDetail = 45, ReceiveEventChallengeAttendanceReward = 46,
    GetEventPremiumAttendanceDetail = 47, ReceiveEventPremiumAttendanceReward = 48
};
NUMBERS_OF_FAMILY(Event, EVENT_MINOR)
enum class COSTUMEGACHA_MINOR : uint8_t {
    BuyGacha = 1, CompleteReward = 2, ReOpenGacha = 3, UseCarnival = 4, BuyPresentGacha = 5
};
NUMBERS_OF_FAMILY(CostumeGacha, COSTUMEGACHA_MINOR)
enum class MAGAZINE_MINOR : uint8_t { MagazineEnter = 1 };
NUMBERS_OF_FAMILY(Magazine, MAGAZINE_MINOR)
enum class MAINSCENE_MINOR : uint8_t { MainSceneEnter = 1, MainBannerInfo = 2 };
NUMBERS_OF_FAMILY(MainScene, MAINSCENE_MINOR)
enum class SPONSORSHIP_LIST_MINOR : uint8_t {
    Enter = 1, EnterWithProcessResult = 2, NTFStateUpdated = 3, NTFRewardStateUpdated = 4, NTFDataUpdated = 5,
    Leave = 6, ProcessResult = 7
};
NUMBERS_OF_FAMILY(SponsorshipList, SPONSORSHIP_LIST_MINOR)
enum class SPONSORSHIP_INGAME_MINOR : uint8_t {
    Connect = 1, Enter = 2, NTFUserEntered = 3, Support = 4, NTFSupported = 5, MovePositionPlayer = 6,
    NTFPositionChanged = 7, NTFEnded = 8, NTFRoomUserUpdated = 9, NTFRoomSupportUpdated = 10
};
NUMBERS_OF_FAMILY(SponsorshipIngame, SPONSORSHIP_INGAME_MINOR)
enum class BOARD_MINOR : uint8_t {
    EnterBbs = 1, WriteBbsDocument = 2, GetLastBbsDocument = 3, GetRangeBbsDocument = 4, GetRangeRecommendDocument = 5,
    UpdateBbsDocument = 6, DeleteBbsDocument = 7, LikeBbsDocument = 8, SearchBbsDocumentByAuthor = 9,
    ReportBbsDocument = 10
};
NUMBERS_OF_FAMILY(Board, BOARD_MINOR)
enum class PVE_WAITING_MINOR : uint8_t {
    // The values come in four blocks: 1 to 5, 9 and 10, 20 to 26, and 30.
    EnterShowDancer = 1, PrepareStartShowDancer = 2, EnterLordOfStarStage = 3, ResetLordOfStarCoolTime = 4,
    PrepareStartLordOfStar = 5, GetLordOfStarEpisodeReward = 9, GetLordOfStarStageReward = 10, EnterStarAcademy = 20,
    PrepareStartStarAcademyRound = 21, PrepareStartStarAcademyStage = 22, ResetStarAcademyStage = 23,
    ChooseStarAcademyStageRandomBuff = 24, RefreshStarAcademyStageRandomBuff = 25, GetStarAcademyStarMissionReward = 26,
    PrepareStartDancerPromotion = 30
};
NUMBERS_OF_FAMILY(PveWaiting, PVE_WAITING_MINOR)
enum class PVE_INGAME_MINOR : uint8_t {
    Start = 1, ShowDancerPerMadi = 2, ShowDancerResult = 3, LordOfStarPerMadi = 4, NTFLordOfStarNpcOnlyPerMadi = 5,
    NTFLordOfStarMissionChanged = 6, LordOfStarResult = 7, StarAcademyPerMadi = 8, NTFStarAcademyMissionChanged = 9,
    NTFStarAcademyRandomBuffChanged = 10, StarAcademyResult = 11, NTFStarAcademyNpcOnlyPerMadi = 12,
    DancerPromotionPerMadi = 13, DancerPromotionResult = 14
};
NUMBERS_OF_FAMILY(PveIngame, PVE_INGAME_MINOR)
enum class COLLECTION_MINOR : uint8_t { GetAllCollection = 1, RegistCollection = 2, NTFUpdatedCollections = 3 };
NUMBERS_OF_FAMILY(Collection, COLLECTION_MINOR)
enum class TUTORIAL_MINOR : uint8_t { TutorialComplete = 1, TutorialBuyCostume = 2 };
NUMBERS_OF_FAMILY(Tutorial, TUTORIAL_MINOR)
enum class COMMON_MINOR : uint8_t { NTFPingCheck = 1, Ping = 2, NTFKick = 3, NTFKickAll = 4, Close = 5 };
NUMBERS_OF_FAMILY(Common, COMMON_MINOR)
enum class INTERNAL_MINOR : uint8_t {
    // The longest of the lists, 1 to 115 without a gap. A number has to fit the uint8_t behind the
    // enumeration, which leaves room up to 255; a larger constant doesn't compile.
    NTFConnectRequest = 1, NTFConnectAccept = 2, NTFForward = 3, NTFPing = 4, NTFUpdateServer = 5, NTFUpdateChannel = 6,
    NTFRefreshServer = 7, NTFAppVersionChanged = 8, NTFBundleVersionChanged = 9, NTFChangeCsvData = 10,
    NTFScheduleWorkCompleted = 11, UseAp = 12, AddDanceBattleReward = 13, AddOneSideReward = 14, AddMaxBeatReward = 15,
    AddFreeStyleReward = 16, AddExtremeReward = 17, AddPopStarReward = 18, AddCoupleDanceReward = 19, GetFanPoint = 20,
    AddCoupleRequest = 21, AcceptCoupleRequest = 22, DeleteCouple = 23, UpdateCoupleInfo = 24, UpdateFamInfo = 25,
    NTFUserNickChanged = 26, NTFUserProfileChanged = 27, NTFUserAvatarSkinColorChanged = 28,
    NTFUserCostumeOwnChanged = 29, NTFUserAvatarEquipChanged = 30, NTFUserBuffChanged = 31, NTFUserLevelChange = 32,
    NTFUserGradeChange = 33, NTFChatRoomCreated = 34, ChatRoomGetCurrentStateUser = 35,
    ChatRoomGetCurrentStateCouple = 36, ChatRoomGetCurrentStateFam = 37, ChatRoomEnter = 38, ChatRoomLeave = 39,
    ChatRoomInvite = 40, ChatRoomSetFavorite = 41, ChatRoomSendMessage = 42, ChatRoomGetOldMessages = 43,
    ChatRoomSetReadInfo = 44, NTFChatRoomBroadcastMessage = 45, NTFChatRoomBroadcastUserDataChanged = 46,
    NTFAddedMessageNotification = 47, NTFUpdatedMessageNotification = 48, NTFRemoveMessageNotification = 49,
    SendUserMail = 50, SendSystemMail = 51, SendCustomMail = 52, NTFEventUpdated = 53, EventAttendanceStarted = 54,
    EventDenGachaStarted = 55, SendCommand = 56, NTFOpenStateChanged = 57, GroupChatRoomCreate = 58,
    GroupChatRoomEnter = 59, GroupChatRoomLeave = 60, GetRoomList = 61, GetChannelSettingInfo = 62, CreateChannel = 63,
    DeleteChannel = 64, RefreshChannel = 65, NTFChannelSetting = 66, SendGameRoomPromotion = 67,
    SendGameRoomInvite = 68, KickUser = 69, NTFKickAll = 70, NTFRefreshVer = 71, NTFUserBlock = 72,
    GetInventoryItem = 73, UseInventoryItem = 74, UploadCsv = 75, NTFChangedInventoryItem = 76, RefreshServerState = 77,
    NTFChangeHotTimeBuff = 78, NTFSponsorshipStateChanged = 79, NTFSponsorshipRewardStateChanged = 80,
    NTFSponsorshipListUpdateInfoChanged = 81, NTFPveConnectInfoChanged = 82, PveShowDancerResult = 83,
    PveLordOfStarResult = 84, PveStarAcademyResult = 85, PveDancerPromotionResult = 86, ChangeCoupleAvatar = 87,
    RecallItems = 88, RecallMails = 89, NTFCollectionStarted = 90, NTFCollectionUpdated = 91,
    NTFUpdatedGateEncryptKey = 92, GetGateWayEncryptKey = 93, NTFEventDataChanged = 94, NTFUpdateUserConnectLimit = 95,
    NTFWaitQueueOptionChanged = 96, NTFWaitQueueClear = 97, NTFAchievementUpdated = 98, NTFAchievementDataChanged = 99,
    NTFSeasonPassUpdated = 100, NTFSeasonPassDataChanged = 101, UpdateFamInventory = 102, JoinFam = 103, LeaveFam = 104,
    AcceptJoinFam = 105, KickFamUser = 106, AddFamPoint = 107, AddFamCoin = 108, AddFamStorageItem = 109,
    UseFamStorageItem = 110, PurchaseFamLimitProduct = 111, AddLegendCrewResultReward = 112, GetSessionContext = 113,
    GetInventoryItems = 114, CheckDayChange = 115
};
NUMBERS_OF_FAMILY(Internal, INTERNAL_MINOR)
enum class TEST_MINOR : uint8_t {
    // With the family 255 these give the highest keys of the named messages, up to 255004 for
    // RidUvevIngameEnd.
    EditorDeleteAllInventory = 1, ObtainItem = 2, UseMonetaryMoney = 3, RidUvevIngameEnd = 4
};
NUMBERS_OF_FAMILY(Test, TEST_MINOR)

#undef NUMBERS_OF_FAMILY
// clang-format on

struct PacketHeader {
    // Kept as plain bytes and not as enumerators, so that ids without a name can be held and
    // compared too. Zero in both stands for no message. PacketFrame::Write puts Major before
    // Minor, and Read fills them from the same places. Nothing here checks that the pair names a
    // known message, so code that receives a header has to expect any combination.
    uint8_t Major = 0, Minor = 0;

    // Has to be declared, because the other constructors suppress the implicit one, and both the
    // Header member of PacketFrame and the comparison in ToString need it.
    constexpr PacketHeader() = default;
    // Takes the numbers unchecked, family first; both are uint8_t, so the compiler can't notice
    // when they are swapped. PacketFrame::Read uses it for the received bytes, through the braces
    // after .Header. Braces refuse narrowing, so a variable of type int would need a cast there.
    constexpr PacketHeader(uint8_t major, uint8_t minor) : Major(major), Minor(minor) {}
    // A named number knows its family.
    template <class Numbers>
        requires requires(Numbers number) { FamilyOf(number); }
    // Not explicit, so an enumerator can stand where a PacketHeader is expected:
    // PLAYER_MINOR::GetData becomes {6, 1}, as FamilyOf returns MAJOR::Player for its type. The
    // requires clause limits this to types with an overload of FamilyOf, so an int is turned away
    // when the constructor is chosen and not by an error inside it. The casts are needed because
    // scoped enumerations don't convert to integers by themselves; they lose nothing, since the
    // enumerations above are based on uint8_t.
    constexpr PacketHeader(Numbers number)
        : Major(static_cast<uint8_t>(FamilyOf(number))), Minor(static_cast<uint8_t>(number)) {}

    // Different for each pair, because Minor is at most 255 and can't reach the next multiple of
    // 1000: Player.GetData gives 6 * 1000 + 1 = 6001, and the highest possible key is 255255. The
    // bytes are promoted to int before the multiplication, so nothing wraps at 256. Dividing by
    // 1000 gives the family back, and the remainder is the number.
    constexpr int Key() const { return Major * 1000 + Minor; }
    std::string ToString() const; // "Player.GetData"; the numbers where they have no names
    // Compares both bytes, and the compiler derives != from it. Enumerators take part through the
    // converting constructor, so header == CHAT_MINOR::Echo holds only for {2, 1}. Being a friend
    // declared only inside the class, it is found when at least one side is a PacketHeader; two
    // enumerators of different families can't be compared directly.
    friend constexpr bool operator==(PacketHeader, PacketHeader) = default;
};
