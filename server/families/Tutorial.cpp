/*
 * Keeps the list of tutorials that a player has done, and gives the costumes and gifts that belong
 * to the one in the mall. Both requests end in SetDone, which also records the end of the new
 * player's tutorials once all parts are there. The mall's part can't be completed by the plain
 * request, as its costumes would then be left out. The Given entries at the end bring an account
 * to a chosen point of this progress.
 */
#include "client/data/tables/CostumeTables.h"
#include "protocol/Player.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Listeners.h"
#include "server/Mail.h"

using namespace Messages;

// Together these make up NewPlayer_End; their order doesn't matter to SetDone.
static const TutorialType NewPlayer[] = {TutorialType::ShowDancer, TutorialType::Dancinghall, TutorialType::Training,
                                         TutorialType::ShoppingMall};

static std::vector<TutorialType>& Progression(Caller& caller) {
    return caller.Account().Player.TutorialInfo.TutorialProgression;
}

static bool IsDone(Caller& caller, TutorialType tutorial) {
    return std::ranges::count(Progression(caller), tutorial) > 0;
}

static void SetDone(Caller& caller, TutorialType tutorial) {
    // Doing a tutorial again adds no second entry, but the check for the end still runs.
    if (!IsDone(caller, tutorial)) Progression(caller).push_back(tutorial);
    bool isLast = std::ranges::all_of(NewPlayer, [&](TutorialType part) { return IsDone(caller, part); });
    // Calls itself once at most: in the inner call NewPlayer_End is already in the list.
    if (isLast && !IsDone(caller, TutorialType::NewPlayer_End)) SetDone(caller, TutorialType::NewPlayer_End);
}

static void TutorialComplete(Caller& caller, const TutorialCompleteReq& request, TutorialCompleteRes& answer) {
    TutorialType tutorial = request.Index;
    Require(tutorial > TutorialType::NewPlayer_Start && tutorial < TutorialType::MAX, ResultCode::InvalidParameter);
    // The end follows from its parts in SetDone and can't be claimed by a client.
    Require(tutorial != TutorialType::NewPlayer_End, ResultCode::InvalidParameter);
    Require(tutorial != TutorialType::ShoppingMall, ResultCode::InvalidParameter); // that one ends with its costume
    SetDone(caller, tutorial);
    answer.Index = request.Index;
}

static void TutorialBuyCostume(Caller& caller, const TutorialBuyCostumeReq&, TutorialBuyCostumeRes& answer) {
    // This entry is what keeps the costumes and the mail from being given twice.
    Require(!IsDone(caller, TutorialType::ShoppingMall), TutorialBuyCostumeResult::AlreadyBought);
    GenderType gender = caller.Account().Gender();
    Bag bag(caller);
    for (TableRow<CostumeCSVData> costume : caller.Tables.Rows<CostumeCSVData>())
        if (costume->IsTutorialItem() && costume->IsValidGender(gender))
            bag.Grant(ObtainType::Costume, costume->Index, 1);
    SetDone(caller, TutorialType::ShoppingMall);
    // The answer shows the costumes; the money goes by mail.
    answer.RefreshInfo = bag.TakeChanges();
    constexpr int Rubies = 1, Den = 2; // their places among the money
    SendGifts(caller, "mail_tutorial_gift",
              {{ObtainType::Monetary_Money, Rubies, 50}, {ObtainType::Monetary_Money, Den, 10'000}});
}

static const Answers answers(&TutorialComplete, &TutorialBuyCostume);

// Has all the tutorials of single features before her.
static void ForgetTutorials(Caller& caller) {
    Progression(caller).clear();
    // The fourth call adds NewPlayer_End by itself, so the list has five entries.
    for (TutorialType tutorial : NewPlayer) SetDone(caller, tutorial);
}
static const Given pupil("Pupil", &ForgetTutorials);

// Comes there for the first time.
template <TutorialType Place> static void Forget(Caller& caller) {
    // The end has to go with the place, and comes back when SetDone finds all parts again. Fam is
    // no such part: if the four are there, the next tutorial done, whichever it is, brings the end
    // back.
    std::erase(Progression(caller), Place);
    std::erase(Progression(caller), TutorialType::NewPlayer_End);
}
static const Given beginner("Beginner", &Forget<TutorialType::Dancinghall>);
static const Given customer("Customer", &Forget<TutorialType::ShoppingMall>);
static const Given stranger("Stranger", &Forget<TutorialType::Fam>);
