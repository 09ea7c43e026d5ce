/*
 * Takes all that the tables give or sell and checks that it is worth something to a new player:
 * not owned already, turned into Den when owned for good, usable as a membership, or with enough
 * left to choose from. Items are granted straight into a bag inside Act, while use and purchase go
 * through requests sent after it. Players are made afresh for each gender or item, so what one
 * check grants doesn't spoil another.
 */
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/ShoppingMallTables.h"
#include "protocol/ShoppingMall.h"
#include "server/Accounts.h"
#include "tests/data/TableRows.h"
#include "tests/server/ServersFixture.h"

namespace {

using namespace Messages;
using TableRows::NamedItem;

// What all tables give and sell, in the hands of new players.
struct Gifts : ServersFixture {
    // The id is built from gender and name, so a test that needs several players of one gender
    // must pass different names. The account is made before signing in because it has to have the
    // wanted gender.
    int64_t NewPlayer(GenderType gender, const std::string& name = "") {
        const std::string id = "new" + EnumName(gender) + name;
        Act(0, [&](Caller& caller) { Accounts::Make(caller, {Provider::Guest, id, gender}); });
        return SignIn(id);
    }
    const std::vector<NamedItem> given = TableRows::GivenItems();
};

// Both genders are tried, since what a player starts with may depend on it.
TEST_F(Gifts, AreNothingThatEverybodyHasFromTheFirstDay) {
    for (GenderType gender : {GenderType::F, GenderType::M})
        Act(NewPlayer(gender), [&](Caller& caller) {
            for (const NamedItem& item : given)
                EXPECT_FALSE(Bag(caller).IsUseless(item.type, item.index)) << item.place << " " << item.index;
        });
}

TEST_F(Gifts, BringDenToWhoHasThemForGood) {
    int checked = 0;
    Act(NewPlayer(GenderType::F), [&](Caller& caller) {
        Bag bag(caller);
        for (const NamedItem& item : given) {
            // The first grant makes the player own the item; things for a fam are left out. What
            // is still useful afterwards can be had more than once and is skipped.
            if (!bag.IsForFam(item.type, item.index)) bag.Grant(item.type, item.index, 1);
            if (!bag.IsUseless(item.type, item.index)) continue;
            const int before = bag.Count(MonetaryType::Den);
            // The second grant must come back as money, and the bag must grow by just the amount
            // that the answer names.
            const GiftItemInfo got = bag.Grant(item.type, item.index, 1);
            EXPECT_EQ(got.ObtainType, ObtainType::Monetary_Money) << item.place;
            EXPECT_EQ(bag.Count(MonetaryType::Den), before + got.ItemQty) << item.place;
            ++checked;
        }
    });
    // Guards against a loop that skips nearly everything and passes without having checked
    // anything.
    EXPECT_GT(checked, 30);
}

TEST_F(Gifts, RaiseAShoppingGradeWhereTheyAreAMembership) {
    // A set, because the same membership can be given in several places and needs only one trial.
    std::set<int64_t> memberships;
    for (const NamedItem& item : given)
        if (item.type == ObtainType::Item_ShoppingMall_Functional) memberships.insert(item.index);
    EXPECT_GT(memberships.size(), 2);
    for (int64_t membership : memberships) {
        // A player of his own for each, so that a grade raised by one membership can't get in the
        // way of the next.
        const int64_t user = NewPlayer(GenderType::F, std::to_string(membership));
        ShoppingmallMembershipUseReq use;
        Act(user, [&](Caller& caller) {
            Bag(caller).Grant(ObtainType::Item_ShoppingMall_Functional, membership, 1);
            // Takes the item just granted, so it relies on Grant adding it at the end of the list.
            use.UseItemInfo = caller.Account().Player.OwnedItems.back();
        });
        EXPECT_EQ(Send(user, use), 0) << membership;
    }
}

// Each is for at least two things that he doesn't have yet.
TEST_F(Gifts, LeaveAChoiceToWhoHasATicket) {
    constexpr int Choice = 2;
    for (GenderType gender : {GenderType::F, GenderType::M}) {
        const int64_t user = NewPlayer(gender);
        // Rows and indexes are collected first, because the purchases are requests and are sent
        // outside Act.
        std::vector<TableRow<ItemShoppingMallTicketCSVData>> tickets;
        std::vector<int64_t> costumes;
        Act(user, [&](Caller& caller) {
            for (const auto& ticket : caller.Tables.Rows<ItemShoppingMallTicketCSVData>())
                if (ticket->TargetCostumeGrade != CostumeShopType::Couple) tickets.push_back(ticket);
            for (const auto& costume : caller.Tables.Rows<CostumeCSVData>()) costumes.push_back(costume->Index);
        });
        for (const auto& ticket : tickets) {
            const ObtainType type = ticket->ObtainType;
            // The same player goes through all tickets and keeps what he got, so each later ticket
            // must still offer him something else.
            Act(user, [&](Caller& caller) { Bag(caller).Grant(ticket->ObtainType, ticket->Index, Choice); });
            int taken = 0;
            for (int64_t costume : costumes)
                for (bool isOnSale : {false, true}) {
                    const BuyCostume line{
                        .Index = costume, .Period = static_cast<uint8_t>(ticket->PeriodType), .Sale = isOnSale};
                    taken += Send(user, CostumeBuyReq{.BuyCostumes = {line},
                                                      .UseTicket = true,
                                                      .TicketInfo = {type, ticket->Index, "", 1, true}}) == 0;
                }
            EXPECT_EQ(taken, Choice) << ticket->ItemName() << ", " << EnumName(gender);
        }
    }
}

} // namespace
