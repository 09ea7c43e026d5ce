// What players wear of what they own: their clothes, the outfits that they have saved, and decorations.
#include "client/data/tables/CostumeTables.h"
#include "engine/core/Text.h"
#include "protocol/Avatar.h"
#include "protocol/Inventory.h"
#include "protocol/Limits.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Listeners.h"

using namespace Messages;

namespace {

// Outfits have the slots 1 to 10. The price is in den and is paid for each decoration put on.
constexpr int SavedOutfits = 10, DecoPrice = 5000;

CostumeInfo* FindOwned(Caller& caller, int64_t costumeId) {
    // Entries whose type differs from that of a fresh CostumeSimple are passed over, even if their
    // id fits. The pointer leads into the account, so SetDeco can change the costume through it.
    for (CostumeInfo& costume : caller.Account().Player.OwnedCostumes)
        if (costume.CostumeId() == costumeId && costume.CostumeSimple.Type == CostumeSimple().Type) return &costume;
    return nullptr;
}

CostumeInfo& OwnedCostume(Caller& caller, int64_t costumeId) {
    CostumeInfo* costume = FindOwned(caller, costumeId);
    Require(costume, ResultCode::CostumeNotFound);
    // A costume that ends exactly now has expired. One without an end is not asked for its date.
    Require(costume->isInfinity || costume->toDt > caller.Now().ticks, ResultCode::ExpiredCostume);
    return *costume;
}

TableRow<CostumeCSVData> RowOf(Caller& caller, int64_t costumeId, CostumeUtility::CostumeType type) {
    // Checks what the table says of the costume, not whether the player has it; that is for
    // OwnedCostume. A wrong type or gender gets the same result as an unknown id.
    TableRow<CostumeCSVData> row = caller.Tables.Find<CostumeCSVData>(costumeId);
    Require(row && row->CostumeType == type && row->IsValidGender(caller.Account().Gender()),
            ResultCode::CostumeNotFound);
    return row;
}

void RequireFitting(Caller& caller, const std::vector<int64_t>& costumes) {
    std::vector<TableRow<CostumeCSVData>> parts;
    // Each part is held against all those before it, so every pair is looked at once. The same
    // costume twice is refused, as are two that overlap in their slots. An empty list fits.
    for (int64_t costume : costumes) {
        TableRow<CostumeCSVData> part = RowOf(caller, costume, CostumeUtility::CostumeType::Parts);
        for (const TableRow<CostumeCSVData>& other : parts)
            Require(other->Index != part->Index && !other->CheckOverlabSlot(*part), ResultCode::InvalidParameter);
        parts.push_back(part);
    }
}

// Keeps the ids alone. What else the client says of its parts, such as their decorations, is
// dropped, and WearParts takes it from the owned costumes.
std::vector<int64_t> IdsOf(const std::vector<CostumeSimple>& parts) {
    std::vector<int64_t> ids;
    for (const CostumeSimple& part : parts) ids.push_back(part.CostumeId);
    return ids;
}

void WearParts(Caller& caller, const std::vector<int64_t>& costumes) {
    RequireFitting(caller, costumes);
    std::vector<CostumeSimple>& worn = caller.Account().Player.CurrentEquips.Parts;
    worn.clear();
    // These are copies of the owned entries, decoration included. From here on each worn costume
    // is held in two places.
    for (int64_t costume : costumes) worn.push_back(OwnedCostume(caller, costume).CostumeSimple);
}

void SetDeco(Caller& caller, CostumeInfo& costume, int64_t deco) {
    // Both the owned costume and its worn copy must change, or the player would go on showing the
    // old decoration until he dresses again. If the costume isn't worn, the loop finds nothing.
    costume.CostumeSimple.DecoId = deco;
    for (CostumeSimple& part : caller.Account().Player.CurrentEquips.Parts)
        if (part.CostumeId == costume.CostumeId()) part.DecoId = deco;
}

// Gives nullptr for a free slot. The pointer leads into the vector and is good until an outfit is
// added or removed.
AvatarCodyInfo* FindOutfit(Caller& caller, int slot) {
    std::vector<AvatarCodyInfo>& outfits = caller.Account().Player.AvatarCodyInfos;
    auto found = std::ranges::find(outfits, slot, &AvatarCodyInfo::Slot);
    return found == outfits.end() ? nullptr : &*found;
}

AvatarCodyInfo& SavedOutfit(Caller& caller, int slot) {
    AvatarCodyInfo* outfit = FindOutfit(caller, slot);
    Require(outfit, ResultCode::NotFound);
    return *outfit;
}

void RequireShort(const std::string& title, const std::string& memo) {
    // Used both for saving and for renaming, so that neither way gets round the limits.
    Require(Text::Length(title) <= Limits::OutfitTitle && Text::Length(memo) <= Limits::OutfitMemo,
            ResultCode::InvalidParameter);
}

} // namespace

static void CostumeWear(Caller& caller, const AvatarCostumeWearReq& request, AvatarCostumeWearRes& answer) {
    AvatarEquip& worn = caller.Account().Player.CurrentEquips;
    WearParts(caller, IdsOf(request.EquipInfo.Parts));
    worn.Motion = request.EquipInfo.Motion;
    // 0 stands for no motion and needs no check. For others the two calls are made for their
    // refusals, and their results are not needed: the table must know it as a motion for this
    // gender, and the player must own it unexpired.
    if (worn.Motion != 0) {
        RowOf(caller, worn.Motion, CostumeUtility::CostumeType::Motion);
        OwnedCostume(caller, worn.Motion);
    }
    answer.EquipInfo = worn;
}

static void MyCodyAdd(Caller& caller, const MyCodyAddReq& request, MyCodyAddRes& answer) {
    Require(request.Slot >= 1 && request.Slot <= SavedOutfits, ResultCode::InvalidParameter);
    Require(!request.CodyCostumes.empty(), ResultCode::InvalidParameter);
    RequireShort(request.Title, request.Memo);
    // Asks only whether the parts go together, not whether they are owned. An outfit can thus
    // outlast a costume that expires; WearParts checks that when it is put on.
    RequireFitting(caller, request.CodyCostumes);
    AvatarCodyInfo* outfit = FindOutfit(caller, request.Slot);
    // A used slot is overwritten, so there is never more than one outfit for a slot through this
    // request.
    if (!outfit) outfit = &caller.Account().Player.AvatarCodyInfos.emplace_back();
    *outfit = {request.Title, request.Memo, request.Slot, request.CodyCostumes};
    answer.Title = outfit->Title;
    answer.Memo = outfit->Memo;
    answer.Slot = outfit->Slot;
    answer.CodyCostumes = outfit->parts;
}

static void MyCodyModify(Caller& caller, const MyCodyModifyReq& request, MyCodyModifyRes& answer) {
    RequireShort(request.Title, request.Memo);
    AvatarCodyInfo& outfit = SavedOutfit(caller, request.Slot);
    answer.Slot = request.Slot;
    // Changes the texts alone; the costumes have their own request.
    answer.Title = outfit.Title = request.Title;
    answer.Memo = outfit.Memo = request.Memo;
}

static void MyCodyRemove(Caller& caller, const MyCodyRemoveReq& request, MyCodyRemoveRes& answer) {
    // Called for its refusal: without it, erasing from a free slot would pass as a success.
    SavedOutfit(caller, request.Slot);
    std::erase_if(caller.Account().Player.AvatarCodyInfos,
                  [&](const AvatarCodyInfo& outfit) { return outfit.Slot == request.Slot; });
    answer.Slot = request.Slot;
}

static void MyCodyWear(Caller& caller, const MyCodyWearReq& request, MyCodyWearRes& answer) {
    // The parts are handed over by reference, which holds because WearParts changes what is worn
    // and not the saved outfits. The motion stays as it was, since an outfit has none.
    WearParts(caller, SavedOutfit(caller, request.Slot).parts);
    answer.WearInfo = caller.Account().Player.CurrentEquips;
}

static void MyCodyChangeCostume(Caller& caller, const MyCodyChangeCostumeReq& request, MyCodyChangeCostumeRes& answer) {
    Require(!request.CodyCostumes.empty(), ResultCode::InvalidParameter);
    RequireFitting(caller, request.CodyCostumes);
    answer.Slot = request.Slot;
    // SavedOutfit refuses a free slot, so this can't make a new outfit. As with saving, nobody
    // asks yet whether the costumes are owned.
    answer.CodyCostumes = SavedOutfit(caller, request.Slot).parts = request.CodyCostumes;
}

static void EquipCostumeDeco(Caller& caller, const AvatarCostumeDecoEquipReq& request,
                             AvatarCostumeDecoEquipRes& answer) {
    int64_t wanted = request.EquipDeco.DecoId;
    CostumeInfo& costume = OwnedCostume(caller, request.EquipDeco.CostumeId);
    TableRow<CostumeCSVData> row = caller.Tables.Find<CostumeCSVData>(costume.CostumeId());
    // The decoration must pass three checks against the table: the costume has a place for one,
    // the item is a decoration, and its type suits this costume.
    Require(row && row->HasDecoSlot, ResultCode::CostumeDecoCostumeNotExistDecoSlot);
    TableRow<ItemCostumeDecoCSVData> deco =
        caller.Tables.FindItem(ObtainType::Item_Costume_Deco, wanted).As<ItemCostumeDecoCSVData>();
    Require(deco, ResultCode::InventoryItemNotFound);
    Require(row->IsValidDeco(deco->CostumeDecoType, wanted), ResultCode::CostumeDecoDiffDecoType);
    // Otherwise the player would lose an item and den for no change.
    Require(costume.DecoId() != wanted, ResultCode::CostumeDecoExistSameDecoEquipCostume);

    Bag bag(caller);
    // The new decoration leaves the bag. The one that was on the costume is overwritten below and
    // doesn't come back to it.
    bag.Take(ObtainType::Item_Costume_Deco, wanted, 1, ResultCode::InventoryItemNotFound);
    bag.Pay(MonetaryType::Den, DecoPrice, ResultCode::CostumeDecoNotEnoughCost);
    SetDeco(caller, costume, wanted);
    RefreshInventoryInfo changes = bag.TakeChanges();
    answer.RefreshCostumeInfo = costume;
    // Counts on the changes holding an item and a money entry, which the Take and the Pay above
    // stand for.
    answer.RefreshItemInfo = changes.ItemList.front();
    answer.RefreshMonetaryInfo = changes.MoneyList.front();
}

// The decoration is lost.
static void RemoveCostumeDeco(Caller& caller, const AvatarCostumeDecoRemoveReq& request,
                              AvatarCostumeDecoRemoveRes& answer) {
    CostumeInfo& costume = OwnedCostume(caller, request.RemoveDeco.CostumeId);
    // The request must name the decoration that is on the costume now. One meant for an earlier
    // decoration thus can't destroy its successor.
    Require(costume.IsDeco() && costume.DecoId() == request.RemoveDeco.DecoId, ResultCode::InvalidParameter);
    // 0 is no decoration, in the owned costume as in the worn copy.
    SetDeco(caller, costume, 0);
    answer.RefreshCostumeInfo = costume;
}

static void CombinePieces(Caller& caller, const CostumeDecoPieceCombineReq& request,
                          CostumeDecoPieceCombineRes& answer) {
    // The upper limit also bounds the draws below, and a count of 0 or less would take no pieces.
    Require(request.Count >= 1 && request.Count <= Limits::ItemsAtOnce, ResultCode::InvalidParameter);
    auto pieces = caller.Tables.FindItem(ObtainType::Item_Costume_DecoPiece, request.UseItem.ItemId)
                      .As<ItemCostumeDecoPieceCSVData>();
    // With a need of 0 the decorations would cost nothing.
    Require(pieces && pieces->NeedNum > 0, ResultCode::InvalidParameter);
    auto results = caller.Tables.Rows<ItemCostumeDecoCSVData>().Where(
        [&](const auto& deco) { return deco.CostumeDecoType == pieces->CostumeDecoType; });
    // Must come before the pieces are taken and before the draw, which needs at least one result
    // to choose from.
    Require(!results.empty(), ResultCode::InvalidCsvIndex);

    Bag bag(caller);
    // Multiplied in 64 bits, so that a large count can't overflow. 4 combinations at 10 pieces
    // take 40.
    bag.Take(pieces->ObtainType, pieces->Index, int64_t{request.Count} * pieces->NeedNum,
             ResultCode::InventoryItemNotEnough);
    // Equal draws are gathered into one gift: drawing A, B, A, A, B gives 3 of A and 2 of B, in
    // two entries instead of five.
    std::map<int64_t, int> made;
    for (int i = 0; i < request.Count; ++i) ++made[results[caller.Random(static_cast<int>(results.size()))]->Index];
    for (auto [deco, count] : made) answer.GiftInfos.push_back(bag.Grant(ObtainType::Item_Costume_Deco, deco, count));
    answer.RefreshInventoryInfo = bag.TakeChanges();
}

// Of each kind the two that cost least den: something to change into from the first day on. What costs rubies is worth
// a way to the mall.
static void GiveFirstClothes(Caller& caller, const AvatarMade&) {
    constexpr int OfEachKind = 2, Decorations = 3, Pieces = 35;
    GenderType gender = caller.Account().Gender();
    auto sold = caller.Tables.Rows<CostumeCSVData>().Where([gender](const CostumeCSVData& costume) {
        return costume.IsStoreView() && costume.IsValidGender(gender) && costume.PriceType == MonetaryType::Den;
    });
    // The sort is stable, so costumes of equal price stay in the table's order and everybody of
    // one gender gets the same.
    std::ranges::stable_sort(sold, {}, [](const auto& costume) { return costume->Price; });
    std::map<CostumeSlotType, int> given;
    Bag bag(caller);
    // The count for a slot starts at 0 and rises after the comparison. For prices 100, 200 and 300
    // in one slot the counts are 0, 1 and 2, and the third is not given. This relies on the
    // cheapest coming first.
    for (const TableRow<CostumeCSVData>& costume : sold)
        if (given[costume->CostumeSlot]++ < OfEachKind) bag.Grant(costume->ObtainType, costume->Index, 1);
    // Unlike the clothes, decorations and pieces are given for every row, whatever their type.
    for (TableRow<ItemCostumeDecoCSVData> deco : caller.Tables.Rows<ItemCostumeDecoCSVData>())
        bag.Grant(deco->ObtainType, deco->Index, Decorations);
    for (TableRow<ItemCostumeDecoPieceCSVData> piece : caller.Tables.Rows<ItemCostumeDecoPieceCSVData>())
        bag.Grant(piece->ObtainType, piece->Index, Pieces);
}

static const Answers answers(&CostumeWear, &MyCodyAdd, &MyCodyModify, &MyCodyRemove, &MyCodyWear, &MyCodyChangeCostume,
                             &EquipCostumeDeco, &RemoveCostumeDeco, &CombinePieces);
static const Listeners listeners(&GiveFirstClothes);
