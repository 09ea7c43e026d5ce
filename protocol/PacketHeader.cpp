/*
 * Gives message ids the names that PacketHeader::ToString prints. The enumerations are listed here
 * name by name, and their descriptions are gathered once into a table that leads from a family's
 * byte to the description of its numbers. ToString looks up Major in that table, searches the
 * description for Minor, and falls back to bare digits when either step finds nothing. A new
 * family therefore touches several places that have to agree: MAJOR and the enumeration of its
 * numbers in the header, its list of names here, and the list of types inside ToString.
 */
#include "protocol/PacketHeader.h"

// These lists carry names without values, while the values stand in the header, so a member that
// is added or renamed there has to be changed here too. Names are scoped by their enumeration, and
// the same one may occur in several lists: NTFKickAll is 4 in COMMON_MINOR and 70 in
// INTERNAL_MINOR, and RidUvevIngameEnd is 3 in INGAME_MINOR and 4 in TEST_MINOR. The spelling has
// to follow the header to the letter, as with VIpReward and NTFChatRoomLeaved.
DESCRIBE_ENUM(MAJOR, None, Account, Chat, Frontend, Gateway, Avatar, Player, MainLobby, Ingame, Channel, GameRoom,
              Purchase, ShoppingMall, Friendships, MailBox, Couple, Inventory, Fam, Event, CostumeGacha, Magazine,
              MainScene, SponsorshipList, SponsorshipIngame, Board, PveWaiting, PveIngame, Collection, Tutorial, Common,
              Internal, Test)
DESCRIBE_ENUM(ACCOUNT_MINOR, AuthCheck, GateAuthCheck, GateAuth, GateLogin, FrontLogin)
DESCRIBE_ENUM(CHAT_MINOR, Echo, Connect, CreateUserChatRoom, InviteUserChatRoom, LeaveChatRoom, GetChatMessages,
              SetFavoriteChatRoom, SendChatMessage, SetChatRoomReadInfo, NTFUserChatRoomEntered, NTFChatRoomLeaved,
              NTFUserChatRoomInvited, NTFChatMessageReceived, NTFChatUserChanged, SetFavoriteChatEmoticon,
              NTFFamChatRoomInvited, NTFCoupleChatRoomInvited, NTFUserChatRoomCreated)
DESCRIBE_ENUM(FRONTEND_MINOR, ConnectSession, NTFChangedApUpdateFrequencySec, NTFMessageNotification,
              NTFAppVersionChanged, NTFBundleVersionChanged, GetUserLocations)
DESCRIBE_ENUM(GATEWAY_MINOR, Time, GetServers, GateTime, JoinWaitQueueTicket, ValidateWaitQueueTicket)
DESCRIBE_ENUM(AVATAR_MINOR, CheckNick, Create, CurrentInfo, CostumeWear, MyCodyAdd, MyCodyModify, MyCodyRemove,
              MyCodyWear, MyCodyChangeCostume, ChangeNick, ChangeSkinColor, EquipCostumeDeco, RemoveCostumeDeco,
              EquipCoupleCostume)
DESCRIBE_ENUM(PLAYER_MINOR, GetData, ItemInventory, GetTargetUserData, SetComment, SetProfileImage, AddBlockUser,
              RemoveBlockUser, ReportUser, UnregisterUser, UseAp, ChargeAp, SetPlayerOptions, UnregisterUserReserve,
              UseCoupon, GetUserBuffInfo, UnregisterUserCancel, FollowUser, UnFollowUser, NTFUseAp, NTFBuffUpdate,
              VipEnter, VIpReward, NTFVipUp, TrainingLevelUp)
DESCRIBE_ENUM(MAINLOBBY_MINOR, EnterRidUvev, LeaveRidUvev, NTFChannelUpdated)
DESCRIBE_ENUM(INGAME_MINOR, RidUvevIngameStart, NTFRidUvevIngameStart, RidUvevIngameEnd, NTFIngameResults,
              NTFCoupleDanceIngameSyncPerfect, NTFCoupleDanceLovetimeStart, NTFCoupleDanceLovetimeEnd,
              IngameParticipateInPlay, ShowPuzzleEnter, ShowPuzzleStart, ShowPuzzleResult, ShowPuzzleUseItem,
              NtfLegendCrewFeverData, RidUvevIngamePerMadi, NTFRidUvevIngamePerMadi)
DESCRIBE_ENUM(CHANNEL_MINOR, EnterGameChannel, LeaveGameChannel, GetAllRooms, CreateGameRoom, NTFCreateGameRoom,
              NTFEnterGameRoomDancer, NTFEnterGameRoomObserver, NTFLeaveGameRoomDancer, NTFLeaveGameRoomObserver,
              NTFKickGameRoomDancer, NTFKickGameRoomObserver, NTFChangeGameRoomOption, NTFGameRoomDancerToObserver,
              NTFGameRoomObserverToDancer, NTFSetGameRoomDancerSlotState, NTFGameRoomRemoved, NTFGameRoomPlayStart,
              NTFGameRoomPlayEnd)
DESCRIBE_ENUM(GAMEROOM_MINOR, EnterGameRoom, NTFEnterGameRoomDancer, NTFEnterGameRoomObserver, LeaveGameRoom,
              NTFLeaveGameRoomDancer, NTFLeaveGameRoomObserver, GiveGameRoomMaster, NTFGiveGameRoomMaster,
              NTFChangedGameRoomMaster, NTFAcquireGameRoomMaster, KickGameRoomDancer, NTFKickGameRoomDancer,
              KickGameRoomObserver, NTFKickGameRoomObserver, ChangeGameRoomOption, NTFChangeGameRoomOption,
              SetGameRoomTeamColor, NTFSetGameRoomTeamColor, GameRoomDancerToObserver, NTFGameRoomDancerToObserver,
              GameRoomObserverToDancer, NTFGameRoomObserverToDancer, SetGameRoomDancerSlotState,
              NTFSetGameRoomDancerSlotState, SetReadyGameRoomUser, NTFSetReadyGameRoomUser, NTFGameRoomRemoved,
              PreStartGameRoom, NTFPreStartGameRoom, PreStartInterrupt, NTFPlayStartGameRoom, NTFPlayEndGameRoom,
              NTFChangePlayerCoupleData, NTFChangePlayerFamData, SendChatMessage, NTFChatMessageReceived,
              NTFGameRoomUserInfoChanged, SendGameRoomPromotion, SendGameRoomInvite, GetMissionRewardInfo,
              NTFGameErrorFailed, GetWeddingPartyInfo, NtfWeddingPartyInfoChanged, GetLovePartyInfo,
              NtfLovePartyInfoChanged, SendGameRoomObjectInteractStart, NTFGameRoomObjectInteractStart,
              SendGameRoomObjectInteractEnd, NTFGameRoomObjectInteractEnd, SendGameRoomUserMove, NTFGameRoomUserMove,
              SendGameRoomUserReverseChange, NTFGameRoomUserReverseChange, GetLegendCrewInfo, SetLegendCrewInfo,
              NtfLegendCrewInfoChanged)
DESCRIBE_ENUM(PURCHASE_MINOR, EnterStore, EnterFamStore, GetStoreLimitInfo, PurchaseShopProduct,
              PurchaseShopServerLimitProduct, PreparePurchaseAdShopProduct, PreparePurchaseAdShopServerLimitProduct,
              PurchaseAdShopProduct, PurchaseAdShopServerLimitProduct, ReceiveDailyPackageReward,
              PurchaseShopPeriodProduct, PurchaseStarCoinShopProduct, PurchaseSeasonPassTicket, PurchaseFamStoreProduct,
              GetFamSeasonStoreTimeLine, GetNextFamStoreSeasonInfo, PurchaseEventPremiumAttendance)
DESCRIBE_ENUM(SHOPPINGMALL_MINOR, EnterCostumeShop, BuyCostume, AddRemoveCart, BuyItem, GradeInfo, BuyMembership,
              UseMembership, MembershipInfo, EnterCoupleShop, BuyCoupleCostume, SetCoupleShopCarts)
DESCRIBE_ENUM(FRIENDSHIPS_MINOR, FriendList, FriendConnectInfoList, FollowFriendConnectInfoList, FriendRequestSendList,
              FriendRequestSendConnectInfoList, FriendRequestReceiveList, FriendRequestReceiveConnectInfoList,
              AddFriendRequest, NTFAddFriendRequest, AcceptFriendRequest, AcceptAllFriendRequest,
              NTFAcceptFriendRequest, RejectFriendRequest, RejectAllFriendRequest, NTFRejectFriendRequest, DeleteFriend,
              NTFDeleteFriend, FindFriend, SetFriendFavorite)
DESCRIBE_ENUM(MAILBOX_MINOR, ConnectSession, EnterMailBox, NTFArrivedMail, GetMailPage, ReadMails, DeleteMails,
              DeleteAllReadMails, ReceiveGifts, ArchiveMail, SendMail, SendFamMail, GetRecentContacts,
              EnterMailCategory)
DESCRIBE_ENUM(COUPLE_MINOR, GetInitCoupleData, DetailInfo, CoupleRequestList, AddCoupleRequest, NTFAddCoupleRequest,
              RejectCoupleRequest, NTFRejectCoupleRequest, AcceptCoupleRequest, NTFAcceptCoupleRequest,
              AcceptCoupleRequestInRoom, NTFAcceptCoupleRequestInRoom, RemoveCoupleRequest, DeleteCouple,
              NTFDeleteCouple, VerifyCoupleNickName, UpdateCoupleNickName, NTFChangedCoupleNick, UpdateCoupleComments,
              NTFChangedCoupleComments, NTFChangedCoupleConnection)
DESCRIBE_ENUM(INVENTORY_MINOR, ItemList, UseItem, UseBuffItem, UseEventBox, UseApRecoveryItem, NTFChangedItemInfo,
              UseLevelResetItem, CostumeDecoPieceCombine, MaterialCombine, UsePromotionTicketItem, UseVipPointItem)
DESCRIBE_ENUM(FAM_MINOR, RecommandList, CreateFam, JoinFam, FamEnter, FamInfo, FamUserInfo, FamRankingBoard,
              ChangeFamSetting, ChangeFamMark, FamJoinWaitUser, FamJoinAccept, FamJoinReject, LeaveFam, KickUser,
              ChangeFamPosition, CheckFamName, ChangeFamComment, SearchFam, FamStorage, OpenFamCoinTimeLine,
              EnterFamDocument, GetFamDocumentRange, WriteFamDocument, UpdateFamDocument, DeleteFamDocument,
              SearchFamDocument, SetDocumentAlarm, NTFJoinFamComplete, NTFFamKickOut, NTFChangeFamPosition,
              NTFChangeFamComment, NTFChangeFamSetting, NTFChangeFamMark, NTFFamNotice, NTFUpdateFamInventory)
DESCRIBE_ENUM(EVENT_MINOR, GetEvents, NTFUpdatedEventNotifications, NTFUpdatedEvents, GetEventAttendanceDetail,
              ReceiveEventAttendanceReward, GetEventMissionDetail, ReceiveEventMissionReward,
              GetEventDailyMissionDetail, ReceiveEventDailyMissionReward, GetEventExchangeDetail,
              ReceiveEventExchangeReward, GetEventDenGachaDetail, ReceiveEventDenGachaFree, ReceiveEventDenGachaRuby,
              GetEventPayMissionDetail, ReceiveEventPayMissionReward, GetEventRankingDetail, GetEventRankingRankerList,
              ReceiveEventRankingReward, GetEventSponsorshipDetail, GetEventRockScissorPaperDetail,
              ReceiveEventRockScissorPaperReward, GetEventRouletteDetail, ReceiveEventRouletteReward,
              ReceiveEventRouletteBonusReward, GetEventFamMissionDetail, ReceiveEventFamMissionReward,
              GetEventAchievementMissionDetail, ReceiveEventAchievementMissionReward, GetSeasonPassInfos,
              NTFUpdatedSeasonPassNotifications, NTFUpdatedSeasonPass, GetSeasonPassDetail, ReceiveSeasonPassReward,
              GetSeasonPassDailyMissionDetail, ReceiveSeasonPassDailyMissionReward, GetSeasonPassSeasonMissionDetail,
              ReceiveSeasonPassSeasonMissionReward, GetEventChallengeAttendanceDetail,
              ReceiveEventChallengeAttendanceReward, GetEventPremiumAttendanceDetail,
              ReceiveEventPremiumAttendanceReward)
DESCRIBE_ENUM(COSTUMEGACHA_MINOR, BuyGacha, CompleteReward, ReOpenGacha, UseCarnival, BuyPresentGacha)
DESCRIBE_ENUM(MAGAZINE_MINOR, MagazineEnter)
DESCRIBE_ENUM(MAINSCENE_MINOR, MainSceneEnter, MainBannerInfo)
DESCRIBE_ENUM(SPONSORSHIP_LIST_MINOR, Enter, EnterWithProcessResult, NTFStateUpdated, NTFRewardStateUpdated,
              NTFDataUpdated, Leave, ProcessResult)
DESCRIBE_ENUM(SPONSORSHIP_INGAME_MINOR, Connect, Enter, NTFUserEntered, Support, NTFSupported, MovePositionPlayer,
              NTFPositionChanged, NTFEnded, NTFRoomUserUpdated, NTFRoomSupportUpdated)
DESCRIBE_ENUM(BOARD_MINOR, EnterBbs, WriteBbsDocument, GetLastBbsDocument, GetRangeBbsDocument,
              GetRangeRecommendDocument, UpdateBbsDocument, DeleteBbsDocument, LikeBbsDocument,
              SearchBbsDocumentByAuthor, ReportBbsDocument)
DESCRIBE_ENUM(PVE_WAITING_MINOR, EnterShowDancer, PrepareStartShowDancer, EnterLordOfStarStage, ResetLordOfStarCoolTime,
              PrepareStartLordOfStar, GetLordOfStarEpisodeReward, GetLordOfStarStageReward, EnterStarAcademy,
              PrepareStartStarAcademyRound, PrepareStartStarAcademyStage, ResetStarAcademyStage,
              ChooseStarAcademyStageRandomBuff, RefreshStarAcademyStageRandomBuff, GetStarAcademyStarMissionReward,
              PrepareStartDancerPromotion)
DESCRIBE_ENUM(PVE_INGAME_MINOR, Start, ShowDancerPerMadi, ShowDancerResult, LordOfStarPerMadi,
              NTFLordOfStarNpcOnlyPerMadi, NTFLordOfStarMissionChanged, LordOfStarResult, StarAcademyPerMadi,
              NTFStarAcademyMissionChanged, NTFStarAcademyRandomBuffChanged, StarAcademyResult,
              NTFStarAcademyNpcOnlyPerMadi, DancerPromotionPerMadi, DancerPromotionResult)
DESCRIBE_ENUM(COLLECTION_MINOR, GetAllCollection, RegistCollection, NTFUpdatedCollections)
DESCRIBE_ENUM(TUTORIAL_MINOR, TutorialComplete, TutorialBuyCostume)
DESCRIBE_ENUM(COMMON_MINOR, NTFPingCheck, Ping, NTFKick, NTFKickAll, Close)
DESCRIBE_ENUM(INTERNAL_MINOR, NTFConnectRequest, NTFConnectAccept, NTFForward, NTFPing, NTFUpdateServer,
              NTFUpdateChannel, NTFRefreshServer, NTFAppVersionChanged, NTFBundleVersionChanged, NTFChangeCsvData,
              NTFScheduleWorkCompleted, UseAp, AddDanceBattleReward, AddOneSideReward, AddMaxBeatReward,
              AddFreeStyleReward, AddExtremeReward, AddPopStarReward, AddCoupleDanceReward, GetFanPoint,
              AddCoupleRequest, AcceptCoupleRequest, DeleteCouple, UpdateCoupleInfo, UpdateFamInfo, NTFUserNickChanged,
              NTFUserProfileChanged, NTFUserAvatarSkinColorChanged, NTFUserCostumeOwnChanged, NTFUserAvatarEquipChanged,
              NTFUserBuffChanged, NTFUserLevelChange, NTFUserGradeChange, NTFChatRoomCreated,
              ChatRoomGetCurrentStateUser, ChatRoomGetCurrentStateCouple, ChatRoomGetCurrentStateFam, ChatRoomEnter,
              ChatRoomLeave, ChatRoomInvite, ChatRoomSetFavorite, ChatRoomSendMessage, ChatRoomGetOldMessages,
              ChatRoomSetReadInfo, NTFChatRoomBroadcastMessage, NTFChatRoomBroadcastUserDataChanged,
              NTFAddedMessageNotification, NTFUpdatedMessageNotification, NTFRemoveMessageNotification, SendUserMail,
              SendSystemMail, SendCustomMail, NTFEventUpdated, EventAttendanceStarted, EventDenGachaStarted,
              SendCommand, NTFOpenStateChanged, GroupChatRoomCreate, GroupChatRoomEnter, GroupChatRoomLeave,
              GetRoomList, GetChannelSettingInfo, CreateChannel, DeleteChannel, RefreshChannel, NTFChannelSetting,
              SendGameRoomPromotion, SendGameRoomInvite, KickUser, NTFKickAll, NTFRefreshVer, NTFUserBlock,
              GetInventoryItem, UseInventoryItem, UploadCsv, NTFChangedInventoryItem, RefreshServerState,
              NTFChangeHotTimeBuff, NTFSponsorshipStateChanged, NTFSponsorshipRewardStateChanged,
              NTFSponsorshipListUpdateInfoChanged, NTFPveConnectInfoChanged, PveShowDancerResult, PveLordOfStarResult,
              PveStarAcademyResult, PveDancerPromotionResult, ChangeCoupleAvatar, RecallItems, RecallMails,
              NTFCollectionStarted, NTFCollectionUpdated, NTFUpdatedGateEncryptKey, GetGateWayEncryptKey,
              NTFEventDataChanged, NTFUpdateUserConnectLimit, NTFWaitQueueOptionChanged, NTFWaitQueueClear,
              NTFAchievementUpdated, NTFAchievementDataChanged, NTFSeasonPassUpdated, NTFSeasonPassDataChanged,
              UpdateFamInventory, JoinFam, LeaveFam, AcceptJoinFam, KickFamUser, AddFamPoint, AddFamCoin,
              AddFamStorageItem, UseFamStorageItem, PurchaseFamLimitProduct, AddLegendCrewResultReward,
              GetSessionContext, GetInventoryItems, CheckDayChange)
DESCRIBE_ENUM(TEST_MINOR, EditorDeleteAllInventory, ObtainItem, UseMonetaryMoney, RidUvevIngameEnd)

template <class... Numbers> static std::unordered_map<uint8_t, const TypeInfo*> ByFamily() {
    // Expands to one pair for each type of the pack. Numbers() is a value of zero, which names no
    // message; it is only there to select the right overload of FamilyOf, whose answer depends on
    // the type alone. With ACCOUNT_MINOR and CHAT_MINOR the map leads from 1 to the description of
    // the first and from 2 to that of the second. It keeps addresses and copies no description, so
    // the descriptions have to outlive it. Two types of the same family would share a key, and the
    // map would keep just one of them.
    return {{static_cast<uint8_t>(FamilyOf(Numbers())), &TypeOf<Numbers>()}...};
}

// Finds the name in two steps, family first and then number, because a number means something only
// inside its family: 1 is GetData in Player and Echo in Chat. {6, 1} gives "Player.GetData", {8,
// 5} gives "8.5" since INGAME_MINOR skips from 4 to 14, and {27, 1} gives "27.1" since MAJOR has
// no 27. The result is either two names or two numbers and not a mixture, so even a known family
// appears in digits when its number is unknown.
std::string PacketHeader::ToString() const {
    // Built on the first call and shared by the later ones. The language makes this initialization
    // run once even when several threads arrive together, and afterwards the map is only read. The
    // types can stand in any order, because each one brings its own family through FamilyOf. The
    // list holds one enumeration for each member of MAJOR except None. Leaving a family out would
    // still compile, but its messages would then be printed in digits.
    static const auto numbers =
        ByFamily<ACCOUNT_MINOR, CHAT_MINOR, FRONTEND_MINOR, GATEWAY_MINOR, AVATAR_MINOR, PLAYER_MINOR, MAINLOBBY_MINOR,
                 INGAME_MINOR, CHANNEL_MINOR, GAMEROOM_MINOR, PURCHASE_MINOR, SHOPPINGMALL_MINOR, FRIENDSHIPS_MINOR,
                 MAILBOX_MINOR, COUPLE_MINOR, INVENTORY_MINOR, FAM_MINOR, EVENT_MINOR, COSTUMEGACHA_MINOR,
                 MAGAZINE_MINOR, MAINSCENE_MINOR, SPONSORSHIP_LIST_MINOR, SPONSORSHIP_INGAME_MINOR, BOARD_MINOR,
                 PVE_WAITING_MINOR, PVE_INGAME_MINOR, COLLECTION_MINOR, TUTORIAL_MINOR, COMMON_MINOR, INTERNAL_MINOR,
                 TEST_MINOR>();
    // None has no enumeration of numbers, so the table has no entry for 0, and the empty header
    // would come out as "0.0" without this line. Only the pair {0, 0} is meant: a header such as
    // {0, 5} goes on to the lookup, misses, and gives "0.5". No named message can be caught here,
    // as the numbers of the families begin at 1.
    if (*this == PacketHeader()) return "None.None";
    // Uses find because operator[] isn't available on a const map, and on a mutable one it would
    // add a null entry for each unknown family. Major can hold any byte, since PacketFrame::Read
    // fills it straight from the received data, so a miss is an ordinary outcome here and not an
    // error.
    auto family = numbers.find(Major);
    // The numbers have gaps and can't serve as positions, hence the search by value: in
    // PURCHASE_MINOR, PreparePurchaseAdShopProduct is the sixth member but has the value 9. The
    // cast to MAJOR yields a named member, because the family was found in the table, and the keys
    // of the table come from FamilyOf. When no value matches, the loop ends without returning and
    // control reaches the digits below.
    if (family != numbers.end())
        for (const EnumValue& number : family->second->values)
            if (number.value == Minor) return EnumName(static_cast<MAJOR>(Major)) + "." + std::string(number.name);
    // Reached by an unknown family as well as by an unknown number in a known one. The bytes are
    // converted to a wider integer for std::to_string and so appear as decimal digits, not as
    // characters: {9, 19} gives "9.19", because CHANNEL_MINOR ends at 18. Both parts stay visible,
    // so that two messages without names can still be told apart.
    return std::to_string(Major) + "." + std::to_string(Minor);
}
