/*
 * Finds or makes the account of somebody who signs in, and sets up its level, clothes and
 * belongings. SignIn looks for a known account first, then for a guest id that names a prepared
 * account, and otherwise makes a plain one. Prepared accounts are made like others and then go
 * through the steps stored under their name, which Given objects can extend. Most functions act on
 * the account of the Caller they get, so a new account is worked on through a Caller of its own.
 */
#include "server/Accounts.h"

#include "client/data/LevelTable.h"
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/PlayerTables.h"
#include "client/data/tables/ShoppingMallTables.h"
#include "protocol/EncryptProvider.h"
#include "server/Bag.h"
#include "server/Listeners.h"
#include "server/Profile.h"

#include <random>

namespace {

// Depends on the account's gender, so the avatar has to be made before.
std::vector<TableRow<CostumeCSVData>> SoldCostumes(Caller& caller) {
    GenderType gender = caller.Account().Gender();
    return caller.Tables.Rows<CostumeCSVData>().Where(
        [gender](const CostumeCSVData& costume) { return costume.IsStoreView() && costume.IsValidGender(gender); });
}

// Works for a table whose rows have an ObtainType and an Index; an empty table grants nothing.
template <class Row> void GrantEachOf(Caller& caller, int count) {
    for (TableRow<Row> item : caller.Tables.Rows<Row>()) Bag(caller).Grant(item->ObtainType, item->Index, count);
}

// Runs as a step of Given::Apply, after MakeNamed has made the avatar that SoldCostumes needs.
void MakeVeteran(Caller& caller) {
    constexpr int Level = 25, Taste = 100, Rubies = 50'000, Den = 5'000'000, Points = 5'000, ItemsOfEach = 20;
    caller.Account().Player.userInfo.Comment = "Dancing since the first beat.";
    Accounts::SetLevel(caller, Level);
    Accounts::Dress(caller, Taste);
    Bag bag(caller);
    bag.Grant(MonetaryType::Ruby, Rubies);
    bag.Grant(MonetaryType::Den, Den);
    for (TableRow<MonetaryPointCSVData> point : caller.Tables.Rows<MonetaryPointCSVData>())
        if (point->PointType != MonetaryPointType::CouplePoint) // his couples begin with none
            bag.Grant(point->ObtainType, point->Index, Points);
    GrantEachOf<ItemGlobalFunctionalCSVData>(caller, ItemsOfEach);
    GrantEachOf<ItemGlobalBuffCSVData>(caller, ItemsOfEach);
    GrantEachOf<ItemGlobalMaterialCSVData>(caller, ItemsOfEach);
    GrantEachOf<ItemEventBoxCSVData>(caller, ItemsOfEach);
    GrantEachOf<ItemShoppingMallCouponCSVData>(caller, ItemsOfEach);
    GrantEachOf<ItemShoppingMallTicketCSVData>(caller, ItemsOfEach);
    GrantEachOf<ItemShoppingMallFunctionalCSVData>(caller, ItemsOfEach);
    // By odd index: of 101 and 102, only 101 is granted here.
    for (TableRow<CostumeCSVData> costume : SoldCostumes(caller))
        if (costume->Index % 2 == 1) bag.Grant(ObtainType::Costume, costume->Index, 1); // the rest is left to buy
}

// A static inside a function is built at its first use, so Given objects in other source files can
// add steps during static initialisation, whatever the order of the files. Newcomer has an empty
// list, which makes the name known without any step. std::less<> permits a search by string_view
// without building a string.
auto& StepsByName() {
    static std::map<std::string, std::vector<void (*)(Caller&)>, std::less<>> steps{{"Newcomer", {}},
                                                                                    {"Veteran", {&MakeVeteran}}};
    return steps;
}

// Goes by the described values of the enum, so a tutorial added there counts as done without a
// change here. MAX only bounds the enum and is left out.
void CompleteTutorials(Messages::GetPlayerDataRes& player) {
    player.TutorialInfo.TutorialProgression.clear();
    for (const EnumValue& tutorial : TypeOf<TutorialType>().values)
        if (tutorial.value != static_cast<int>(TutorialType::MAX))
            player.TutorialInfo.TutorialProgression.push_back(static_cast<TutorialType>(tutorial.value));
}

// The steps get the new account's Caller, not the one that signs in. The nick replaces the one
// from Make, so listeners to AccountMade still see the earlier one.
UserAccount& MakeNamed(Caller& caller, const std::string& name) {
    Caller named = Accounts::Make(caller, {Provider::Guest, name, GenderType::F});
    named.Account().Player.userInfo.Nick = name;
    CompleteTutorials(named.Account().Player);
    Given::Apply(named, name);
    return named.Account();
}

} // namespace

// Steps run in the order they were added; a name not seen before becomes a known account by this.
Given::Given(const char* name, void (*add)(Caller&)) { StepsByName()[name].push_back(add); }

bool Given::IsKnown(std::string_view name) { return StepsByName().contains(name); }

void Given::Apply(Caller& caller, std::string_view name) {
    if (!IsKnown(name)) throw std::logic_error("no account is named " + std::string(name));
    for (auto add : StepsByName().find(name)->second) add(caller);
}

Caller Accounts::Make(Caller& caller, Origin origin) {
    UserAccount& account = caller.World.AddAccount();
    account.Provider = origin.provider;
    account.Id = origin.id;
    Messages::GetPlayerDataRes& player = account.Player;
    player.userInfo.Nick = "Dancer" + std::to_string(account.UserSeq());
    player.userInfo.Level = player.userInfo.DancerGrade = 1;
    player.den = 100'000;
    player.ruby = 1'000;
    player.ap = 100;
    player.ApUpdateFrequencySec = 300;
    Caller owner = caller.For(account.UserSeq());
    // Announced once the starting values are in place, but before there is an avatar.
    owner.Announce(AccountMade());
    if (origin.gender != GenderType::None) MakeAvatar(owner, origin.gender, "F3CFB3");
    return owner;
}

void Accounts::MakeAvatar(Caller& caller, GenderType gender, const std::string& skinColor) {
    Messages::GetPlayerDataRes& player = caller.Account().Player;
    player.avatarGender = gender;
    player.skinColor = skinColor;
    // Comes last, so that listeners find the gender and the skin colour already set.
    caller.Announce(AvatarMade());
}

// The search comes first, so a prepared account is made once and found again at the next sign-in.
// The prepared names count only for guests; with another provider the same id gives a plain
// account. An empty id is replaced by a generated key.
static UserAccount& FindOrMake(Caller& caller, Provider provider, const std::string& id) {
    if (const UserAccount* known = caller.World.Find(provider, id)) return caller.World.Account(known->UserSeq());
    if (provider == Provider::Guest && Given::IsKnown(id)) return MakeNamed(caller, id);
    return Accounts::Make(caller, {provider, id.empty() ? EncryptProvider::CreateKey() : id}).Account();
}

UserAccount& Accounts::SignIn(Caller& caller, Provider provider, const std::string& id) {
    UserAccount& account = FindOrMake(caller, provider, id);
    // Until the account counts as a player, each sign-in sets the registration time anew; after
    // that it stays.
    if (!account.IsPlayer()) account.RegDt = caller.Now().ticks;
    return account;
}

void Accounts::SetLevel(Caller& caller, int level) {
    Messages::UserInfo& user = caller.Account().Player.userInfo;
    user.Level = level;
    user.LevelExp = 0;
    user.DancerGrade = 1;
    // Climbs within a single pass and so needs the rows in ascending order of grade. With made-up
    // rows 1 to 2 from level 10 and 2 to 3 from level 20, level 25 ends at grade 3 and level 15 at
    // grade 2.
    for (TableRow<DancerGradeMasterCSVData> grade : caller.Tables.Rows<DancerGradeMasterCSVData>())
        if (grade->Grade == user.DancerGrade && level >= grade->ConditionLevel)
            user.DancerGrade = grade->NextDancerGrade;
}

void Accounts::AddLevelExp(Caller& caller, int exp) {
    Messages::UserInfo& user = caller.Account().Player.userInfo;
    const auto grown = LevelTable::AddExp(caller.Tables.Rows<LevelCSVData>(), user.Level, user.LevelExp, exp);
    user.Level = grown.Level;
    user.LevelExp = grown.Exp;
    // One announcement however many levels were gained, and only after the new level is stored.
    if (grown.LevelUpCount > 0) caller.Announce(FaceChanged());
}

// The same taste gives the same clothes as long as the table and the gender stay the same:
// std::mt19937 yields a fixed sequence for a seed, and the remainder avoids the distributions,
// whose results differ between libraries.
void Accounts::Dress(Caller& caller, int taste) {
    using enum CostumeSlotType;
    std::mt19937 random(static_cast<unsigned>(taste));
    // The basic slots come first, so accessories choose from what these leave over. Each accessory
    // has a chance of one in four.
    std::vector<CostumeSlotType> slots{Hair, Face, Jacket, Pants, Shoes};
    for (CostumeSlotType accessory : {HairAcc, FaceAcc, Necklace, Earring, Hand, CostumeSlotType::Bag})
        if (random() % 4 == 0) slots.push_back(accessory);

    std::vector<TableRow<CostumeCSVData>> left = SoldCostumes(caller);
    std::vector<Messages::CostumeSimple>& worn = caller.Account().Player.CurrentEquips.Parts;
    worn.clear();
    for (CostumeSlotType slot : slots) {
        std::vector<TableRow<CostumeCSVData>> fitting = left;
        std::erase_if(fitting, [slot](const auto& costume) { return !costume->ContainsSlotType(slot); });
        // Nothing may be left when an earlier choice already took this slot, as a costume that
        // covers several slots does.
        if (fitting.empty()) continue;
        TableRow<CostumeCSVData> chosen = fitting[random() % fitting.size()];
        // Drops whatever would share a slot with the chosen costume, so that no two worn ones
        // overlap. The costume is granted before it is worn; the class is written ::Bag because
        // the using enum makes the plain name a slot here.
        std::erase_if(left, [&](const auto& costume) { return costume->CheckOverlabSlot(*chosen); });
        ::Bag(caller).Grant(ObtainType::Costume, chosen->Index, 1);
        worn.push_back({.CostumeId = chosen->Index});
    }
}
