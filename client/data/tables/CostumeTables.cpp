/*
 * Ties costumes, decorations, emoticons and motions to their columns and works out what follows
 * from them. A costume row lists its slots; Initialize condenses them into one slot, a set of part
 * flags and a broad type, which the other checks rely on. Emoticons and motions hold only a
 * costume index, and UpdateData turns it into a row of the costume table. So the costume table has
 * to be filled before UpdateData runs.
 */
#include "client/data/tables/CostumeTables.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/SupportLanguageInfo.h"
#include "client/data/CSVDataManager.h"

DESCRIBE_ENUM(EmoticonActionType, None, Normal, Action)

DESCRIBE(CostumeCSVData, (ItemSlotBgType, MayBeEmpty), (FileFolder, Key("CostumeFileFolder")), Gender,
         (CostumeSlotList, Key("CostumeSlotType")), (CostumeGrade, Key("CostumeShopType")),
         (_storeView, Key("StoreView")), PriceType, Price, (Thumb, Key("CostumeFileName")),
         (HasDecoSlot, Key("IsDecoSlot")), (DecoIndexList, Key("DecoIndex")))
DESCRIBE(ItemCostumeDecoCSVData, (TabType, Key("ItemTabType")), (CostumeDecoType, Key("CostumeSlotType")),
         (FileName, Key("DecoEffect")))
DESCRIBE(ItemCostumeDecoPieceCSVData, (TabType, Key("ItemTabType")), (CostumeDecoType, Key("CostumePiece_SlotType")),
         (NeedNum, Key("Piece_Composite_Num")), (Thumb_Random, Key("ItemThumbnail_Random")))
DESCRIBE(EmoticonCSVData, (_index, Key("Index")), (_costumeIndex, Key("CostumeIndex")), EmoticonType, IsSpeechBubble,
         SpeechBubbleFileName)
DESCRIBE(MotionCSVData, (_costumeIndex, Key("CostumeIndex")), UseMotionCommand,
         (MotionCommandLanguageKey, Key("MotionCommand")))

CostumeUtility::CostumeType CostumeUtility::GetCostumeType(CostumeSlotType slot) {
    // Whatever isn't an emoticon, a motion or a pet counts as Parts, and that includes Set and
    // None.
    switch (slot) {
    case CostumeSlotType::Emoticon: return CostumeType::Emoticon;
    case CostumeSlotType::Motion: return CostumeType::Motion;
    case CostumeSlotType::Pet: return CostumeType::Pet;
    default: return CostumeType::Parts;
    }
}

PartsType CostumeUtility::ConvertToPartsType(CostumeSlotType slot) {
    // Slots that aren't a single part of the body, such as Set or Pet, give None. As None is 0,
    // they add nothing when the flags are combined.
    switch (slot) {
    case CostumeSlotType::Hair: return PartsType::Hair;
    case CostumeSlotType::Jacket: return PartsType::Jacket;
    case CostumeSlotType::Pants: return PartsType::Pants;
    case CostumeSlotType::Shoes: return PartsType::Shoes;
    case CostumeSlotType::Face: return PartsType::Face;
    case CostumeSlotType::Hand: return PartsType::Hand;
    case CostumeSlotType::Bag: return PartsType::Bag;
    case CostumeSlotType::HairAcc: return PartsType::HairAcc;
    case CostumeSlotType::FaceAcc: return PartsType::FaceAcc;
    case CostumeSlotType::Necklace: return PartsType::Necklace;
    case CostumeSlotType::Earring: return PartsType::Earring;
    default: return PartsType::None;
    }
}

// Has to run after the columns are filled, as it reads HasDecoSlot and CostumeSlotList.
void CostumeCSVData::Initialize() {
    // Comes before the early return, so that a costume without slots gets it too.
    if (HasDecoSlot) OptionViewType = ItemOptionViewType::DecoSlot;
    if (CostumeSlotList.empty()) return;
    // Depends on the order of CostumeSlotType: values after Set don't count as worn.
    auto isWorn = [](CostumeSlotType slot) { return slot != CostumeSlotType::None && slot <= CostumeSlotType::Set; };
    // A single slot is taken as it is. Several worn slots make a Set, while a list that mixes in
    // something not worn leaves CostumeSlot at its initial value.
    if (CostumeSlotList.size() == 1)
        CostumeSlot = CostumeSlotList[0];
    else if (std::ranges::all_of(CostumeSlotList, isWorn))
        CostumeSlot = CostumeSlotType::Set;
    int flags = 0;
    // Each part is a bit of its own, so a slot listed twice does no harm. Jacket and Pants give 4
    // | 8 = 12.
    for (CostumeSlotType slot : CostumeSlotList) flags |= static_cast<int>(CostumeUtility::ConvertToPartsType(slot));
    CostumeSlotFlag = static_cast<PartsType>(flags);
    // Must follow the choice of CostumeSlot above. A Set becomes Parts.
    CostumeType = CostumeUtility::GetCostumeType(CostumeSlot);
}

bool CostumeCSVData::IsDefaultCostume() const {
    // Indices 1 to 5 are the defaults for F and 6 to 10 those for any other gender value, so these
    // rows must keep their indices.
    return Gender == GenderType::F ? Index >= 1 && Index <= 5 : Index >= 6 && Index <= 10;
}

bool CostumeCSVData::ContainsSlotType(CostumeSlotType slot) const {
    // None and Set are refused even if they stand in the list, since neither is a part that two
    // costumes could share.
    return slot != CostumeSlotType::None && slot != CostumeSlotType::Set &&
           std::ranges::find(CostumeSlotList, slot) != CostumeSlotList.end();
}

bool CostumeCSVData::CheckOverlabSlot(const CostumeCSVData& target) const {
    // One shared part is enough: a costume of Jacket and Pants overlaps with one of Pants alone. A
    // costume without slots overlaps with nothing.
    return std::ranges::any_of(target.CostumeSlotList, [&](CostumeSlotType slot) { return ContainsSlotType(slot); });
}

bool CostumeCSVData::IsValidDeco(CostumeSlotType decoType, int64_t decoIndex) const {
    // The type is compared with the condensed slot, not with the list, so a costume of several
    // parts takes decorations for Set and not for one of its parts.
    return decoType != CostumeSlotType::None && HasDecoSlot && decoType == CostumeSlot &&
           std::ranges::find(DecoIndexList, decoIndex) != DecoIndexList.end();
}

// Call it again if the costume table is filled anew, as the row found here is kept.
void EmoticonCSVData::UpdateData() { CostumeTableData = CSVDataManager::COSTUME.Find(_costumeIndex); }
void MotionCSVData::UpdateData() { CostumeTableData = CSVDataManager::COSTUME.Find(_costumeIndex); }

// Looks for the command anywhere in the text, with case counting: "hi" is also found in "this".
// UseMotionCommand isn't looked at here and is left to the caller.
bool MotionCSVData::IsContainsMotioncommand(std::string_view data) const {
    return std::ranges::any_of(SupportLanguageInfo::SupportLanguageTypeList(), [&](LanguageType language) {
        std::string command = LanguageUtility::GetDescription(MotionCommandLanguageKey, language);
        // A language without a command must be passed over, because an empty string is found in
        // every text.
        return !command.empty() && data.find(command) != data.npos;
    });
}
