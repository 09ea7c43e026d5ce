/*
 * Gives scripts a name for each window of the community, so that a line like "open PopMailBox"
 * brings it up. The static objects register themselves as the program starts, and each keeps a
 * function that runs when its name is asked for. Where a window wants data, the function makes it
 * up or reads it from the player.
 */
#include "client/community/board/PopMacBoardWritePost.h"
#include "client/community/board/PopRecommendMacPost.h"
#include "client/community/couple/CoupleAcceptPopUp.h"
#include "client/community/couple/CoupleBreakPopUp.h"
#include "client/community/couple/CoupleInfoPopUp.h"
#include "client/community/couple/CoupleNickNameChangePopUp.h"
#include "client/community/couple/CoupleProposePopUp.h"
#include "client/community/couple/MainCoupleUI.h"
#include "client/community/mail/PopFamMailWrite.h"
#include "client/community/mail/PopMailBox.h"
#include "client/community/mail/PopMailWrite.h"
#include "client/community/mail/PopMailWriteTargetSelector.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "protocol/Couple.h"
#include "tests/playing/Opener.h"

static const Opener mailBox("PopMailBox", [] { PopMailBox::CreatePopup()->Open(); });
static const Opener mail("PopMailWrite", [] { PopMailWrite::CreatePopup()->Open(); });
static const Opener famMail("PopFamMailWrite", [] { PopFamMailWrite::CreatePopup()->Open(); });
static const Opener accepted("CoupleAcceptPopUp", [] { CoupleAcceptPopUp::OpenForPlayer(); });
// The proposer is made up here, so the window can be shown without anybody having asked.
static const Opener proposal("CoupleProposePopUp", [] {
    Messages::UserCoupleRequestInfo proposer;
    proposer.UserNick = "MOONWALKER";
    proposer.UserGrade = 1;
    proposer.Level = 17;
    proposer.AvatarGender = GenderType::M;
    CoupleProposePopUp::CreatePopup()->OpenPop(proposer);
});
static const Opener recipients("PopMailWriteTargetSelector", [] {
    PopMailWriteTargetSelector::CreatePopup()->Open(PopMailWriteTargetSelector::OpenType::MailBox, {});
});
// This one is part of a scene and is looked up instead of created, so the scene that holds it must
// be loaded.
static const Opener couple("MainCouple", [] { FindInScene<MainCoupleUI>()->Open(); });
// The partner's number is read at the moment of opening, so the player's data must have arrived by
// then.
static const Opener coupleCard("CoupleInfoPopUp", [] {
    CoupleInfoPopUp::CreatePopup()->OpenPop(NetDataManager::PlayerData().Couple.CoupleUserSeq(), /*isPreview=*/false,
                                            {});
});
static const Opener coupleName("CoupleNickNameChangePopUp",
                               [] { CoupleNickNameChangePopUp::CreatePopup()->OpenPop("Left Feet"); });
static const Opener parting("CoupleBreakPopUp", [] { CoupleBreakPopUp::CreatePopup()->OpenPop(); });
static const Opener post("PopMacBoardWritePost", [] {
    PopMacBoardWritePost::CreatePopup()->Open({.Board = BbsType::User, .DocType = DocumentType::User});
});
static const Opener recommended("PopRecommendMacPost", [] { PopRecommendMacPost::CreatePopup()->Open(/*author=*/0); });
