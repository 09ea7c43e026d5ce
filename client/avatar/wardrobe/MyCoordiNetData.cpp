/*
 * Keeps saved outfits in an unsorted list and finds them by slot number with a linear search.
 */
#include "client/avatar/wardrobe/MyCoordiNetData.h"

#include <algorithm>
#include <utility>

MyCoordiInfo* MyCoordiNetData::GetMyCoordiInfo(int slotIndex) {
    auto found = std::ranges::find(myCoordiInfoList, slotIndex, &MyCoordiInfo::slotIndex);
    return found == myCoordiInfoList.end() ? nullptr : &*found;
}

const MyCoordiInfo* MyCoordiNetData::GetMyCoordiInfo(int slotIndex) const {
    // The cast is harmless because the other overload only searches and changes nothing.
    return const_cast<MyCoordiNetData*>(this)->GetMyCoordiInfo(slotIndex);
}

void MyCoordiNetData::AddMyCoordiInfo(MyCoordiInfo info) {
    // Overwriting a known slot keeps one entry per slot; a new entry may move the list and
    // invalidate pointers handed out earlier.
    MyCoordiInfo* known = GetMyCoordiInfo(info.slotIndex);
    (known ? *known : myCoordiInfoList.emplace_back()) = std::move(info);
}

void MyCoordiNetData::RemoveMyCoordiInfo(int slotIndex) {
    auto found = std::ranges::find(myCoordiInfoList, slotIndex, &MyCoordiInfo::slotIndex);
    if (found != myCoordiInfoList.end()) myCoordiInfoList.erase(found);
}
