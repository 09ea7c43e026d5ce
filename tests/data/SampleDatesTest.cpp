/*
 * Holds the dates in the sample tables against the current time, so that the sample content
 * doesn't run out unnoticed. ReadOffers finds the date columns through the type information of a
 * table's record and turns each row into a span. The test then judges each table by its spans and
 * passes over those that have none.
 */
#include "client/data/CSVDataManager.h"
#include "engine/content/Content.h"
#include "engine/core/DateTime.h"

#include <gtest/gtest.h>

namespace {

// Both ends belong to the offer. A row with a single date has it as its end, with a default
// DateTime as the beginning.
struct Offer {
    DateTime from, to;
    bool HoldsAt(DateTime time) const { return from <= time && time <= to; }
};

// A row's last date is its end, and the one before that its beginning.
std::vector<Offer> ReadOffers(const CSVDataManager::TableFile& file) {
    CSVRows rows(file.record(), Content::ReadBytes("packages/" + file.Path()));
    std::vector<Offer> offers;
    for (size_t row = 0; row < rows.Count(); ++row) {
        Offer offer;
        // Each date found pushes the former one forward: A, B, C leave the span from B to C.
        // Members of a record come before those of its base, so a date in the base counts as
        // later.
        for (const TypeInfo* type = &file.record(); type; type = type->base ? &type->base() : nullptr)
            for (const Member& member : type->members)
                if (!member.IsMethod() && &member.type() == &TypeOf<DateTime>())
                    offer = {offer.to, *static_cast<const DateTime*>(member.In(rows.At(row)))};
        // Rows without a date in the last place are left out, which leaves tables without date
        // columns empty.
        if (offer.to != DateTime()) offers.push_back(offer);
    }
    return offers;
}

TEST(SampleContent, IsOnOfferTodayAndInTenYearsBesideAnExampleThatHasEnded) {
    const std::set<std::string_view> datedByTheServers{"EventExchange.csv", "SeasonPass.csv"}; // whatever these say
    const DateTime today = DateTime::UtcNow(), inTenYears = today.AddMonths(120);
    int datedTables = 0;
    for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles()) {
        std::vector<Offer> offers = ReadOffers(file);
        if (offers.empty()) continue;
        ++datedTables;
        SCOPED_TRACE(file.name);
        EXPECT_TRUE(std::ranges::any_of(offers, [&](const Offer& offer) { return offer.HoldsAt(today); }));
        EXPECT_TRUE(std::ranges::any_of(offers, [&](const Offer& offer) { return offer.HoldsAt(inTenYears); }));
        auto hasNext = [&](const Offer& offer) { // as one season follows the other
            // As the end still belongs to the offer, the next one is looked for a second later:
            // after 23:59:59 comes 00:00:00.
            const DateTime then = offer.to.AddSeconds(1);
            return std::ranges::any_of(offers, [&](const Offer& next) { return next.HoldsAt(then); });
        };
        // What runs today must last the ten years or be followed at once by another row.
        for (const Offer& offer : offers)
            EXPECT_TRUE(!offer.HoldsAt(today) || offer.HoldsAt(inTenYears) || hasNext(offer));
        if (!datedByTheServers.contains(file.name))
            EXPECT_TRUE(std::ranges::any_of(offers, [&](const Offer& offer) { return offer.to < today; }));
    }
    EXPECT_GE(datedTables, 8);
}

} // namespace
