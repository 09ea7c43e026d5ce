#include "client/player/PlayerPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/options/OptionDataManager.h"
#include "client/guild/FamJoinNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/statusbar/StatusBarUI.h"

using namespace Messages;

PlayerPacket::PlayerPacket() : BasePacket(MAJOR::Player) {
    Receive(&PlayerPacket::RecvGetData);
    Receive(&PlayerPacket::RecvSetPlayerOptions);
    Receive(&PlayerPacket::RecvUnregisterUserReserve);
    Receive(&PlayerPacket::RecvUnregisterUserCancel);
}

PendingRequest PlayerPacket::RequestGetData() { return RequestPacket(GetPlayerDataReq()); }

PendingRequest PlayerPacket::RequestSetPlayerOptions(uint8_t languageType,
                                                     SharedDefine_Option::GameReceiveOptionType chatInvite,
                                                     SharedDefine_Option::GameReceiveOptionType mail) {
    return RequestPacket(SetPlayerOptionsReq{.Options = {.Language = languageType,
                                                         .ChatInvite = static_cast<uint8_t>(chatInvite),
                                                         .Mail = static_cast<uint8_t>(mail)}});
}

PendingRequest PlayerPacket::RequestUnregisterUserReserve() { return RequestPacket(UnregisterUserReseveReq()); }

PendingRequest PlayerPacket::RequestUnregisterUserCancel(::Provider provider, const std::string& providerID) {
    return RequestPacket(UnregisterUserCancelReq{.Provider = provider, .Id = providerID});
}

static void SetPlayerOption(const PlayerOptions& options) {
    NetDataManager::PlayerOption() = options;
    auto language = static_cast<LanguageType>(options.Language);
    if (LanguageUtility::IsSupportLanguageType(language)) // in any other the game would have no texts
        OptionDataManager::Instance().SetLanguageType(language);
}

void PlayerPacket::RecvGetData(const GetPlayerDataRes& data) {
    PlayerInfo& player = NetDataManager::PlayerData();
    player = {};
    player.UserSeq = data.userInfo.UserSeq;
    player.NickName = data.userInfo.Nick;
    player.Comment = data.userInfo.Comment;
    player.Gender = static_cast<GenderType>(data.avatarGender);
    player.Level = data.userInfo.Level;
    player.LevelExp = data.userInfo.LevelExp;
    player.DancerGrade = data.userInfo.DancerGrade;
    player.Vip = data.userInfo.Vip;
    player.ProfileInfo = data.userInfo.ProfileInfo;
    player.TrainingInfoList = data.TrainingInfo;
    player.Ap = data.ap;
    player.ApUpdateFrequencySec = data.ApUpdateFrequencySec;
    player.ApUpdateRemainSec = static_cast<float>(data.ApRemainSec);
    player.OwnedCostumes = data.OwnedCostumes;
    if (StatusBarUI::Instance()) StatusBarUI::Instance()->SetApCalculateProcess();
    NetDataManager::FamJoinNetData().SetFamInfo(data.FamInfo);
    SetPlayerOption(data.Option);
}

void PlayerPacket::RecvSetPlayerOptions(const SetPlayerOptionsRes& data) { SetPlayerOption(data.Options); }
