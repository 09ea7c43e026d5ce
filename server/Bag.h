#pragma once

#include "server/Caller.h"

// What a user owns: money, points, items and costumes. All paying, granting and taking goes through here.
//
//     Bag bag(caller);                                          // or Bag(caller.For(other))
//     bag.Pay(row->PriceType, row->Price * count, BuyResult::NotEnoughMoney);
//     answer.GiftInfos.push_back(bag.Grant(row->ObtainType, row->ObtainId, row->Qty, row->Period_Min));
//     answer.RefreshInfo = bag.TakeChanges();
//
// The client always learns the new totals: whatever TakeChanges hasn't put into an answer follows by itself, in the
// inventory's notice.
class Bag {
public:
    explicit Bag(Caller owner) : _owner(std::move(owner)) {}

    int Count(ObtainType type, int64_t id); // without what has expired
    int Count(MonetaryType money);
    bool HasForGood(ObtainType type, int64_t id);
    bool IsUseless(ObtainType type, int64_t id); // had only once (HadOnce.h), and he has it for good
    bool IsForFam(ObtainType type, int64_t id);  // granted to him, it goes to his fam

    enum class Gain : uint8_t { Earned, Duel }; // what is won for den in the hand duel counts for no ranking

    // Money and points add up, and so do items that expire at the same moment. Of what is had only once (costumes,
    // frames, skins) the time adds up, and who has it for good gets den. Gives the line for a list of gifts: what has
    // really come.
    Messages::GiftItemInfo Grant(ObtainType type, int64_t id, int count, int periodMin = ForGood);
    Messages::GiftItemInfo Grant(const Messages::GiftItemInfo& gift, Gain gain = Gain::Earned);
    Messages::GiftItemInfo Grant(MonetaryType money, int amount);
    Messages::GiftItemInfo Useful(const Messages::GiftItemInfo& gift); // what Grant would make of it, for later

    // Each refuses when there is too little, and gives what is left.
    Messages::MonetaryInfo Pay(MonetaryType money, int64_t price, Refusal tooLittle = ResultCode::Fail);
    Messages::MonetaryInfo PayFor(ContentPayment content, Refusal tooLittle = ResultCode::Fail); // what its table says
    int Take(ObtainType type, int64_t id, int64_t count, Refusal tooFew = ResultCode::NotFound); // what expires first
    // One of those that expire first; gives their line for an answer.
    Messages::ItemInfo TakeOne(ObtainType type, int64_t id, Refusal none = ResultCode::NotFound);
    Messages::ItemInfo Take(const Messages::ItemInfo& stack, int64_t count, Refusal tooFew = ResultCode::NotFound);

    Messages::RefreshInventoryInfo TakeChanges(); // of this request so far

    static void TellChanges(Caller& caller); // for the realm, at the end of each request

    static constexpr int ForGood = 0;

private:
    std::vector<Messages::ItemInfo> Stacks(ObtainType type, int64_t id); // that hold, those first that expire first
    void Store(const Messages::ItemInfo& stack);

    Caller _owner;
};

// News: the caller has more or less of this than before.
struct BagChanged {
    ObtainType Type;
    int64_t Id;
};

// News: the caller has been granted what no bag holds, such as a fam's coins, boxes and experience.
struct FamGiftGranted {
    Messages::GiftItemInfo Gift;
};
