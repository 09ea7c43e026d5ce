#include "client/community/couple/CoupleAcceptPopUp.h"
#include "client/community/couple/CoupleProposePopUp.h"
#include "client/community/mail/PopFamMailWrite.h"
#include "client/community/mail/PopMailBox.h"
#include "client/community/mail/PopMailWrite.h"
#include "protocol/Couple.h"
#include "tests/playing/Opener.h"

static const Opener mailBox("PopMailBox", [] { PopMailBox::CreatePopup()->Open(); });
static const Opener mail("PopMailWrite", [] { PopMailWrite::CreatePopup()->Open(); });
static const Opener famMail("PopFamMailWrite", [] { PopFamMailWrite::CreatePopup()->Open(); });
static const Opener accepted("CoupleAcceptPopUp", [] { CoupleAcceptPopUp::OpenForPlayer(); });
static const Opener proposal("CoupleProposePopUp", [] {
    Messages::UserCoupleRequestInfo proposer;
    proposer.UserNick = "Moonwalker";
    proposer.UserGrade = 1;
    proposer.Level = 17;
    proposer.AvatarGender = static_cast<uint8_t>(GenderType::M);
    CoupleProposePopUp::CreatePopup()->OpenPop(proposer);
});
