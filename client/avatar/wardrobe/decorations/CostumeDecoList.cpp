/*
 * Turns decorations into grid entries, marks the one whose index matches the chosen one, and
 * refreshes the cells when the player's items change.
 */
#include "client/avatar/wardrobe/decorations/CostumeDecoList.h"

DESCRIBE(CostumeDecoRow)
DESCRIBE(CostumeDecoList)

void CostumeDecoList::ShowDecos(const std::vector<Deco>& decos, const Deco& selected) {
    std::vector<CostumeDecoEntry> entries;
    for (const Deco& deco : decos) entries.push_back({selected && deco->Index == selected->Index, deco});
    LoadItems(entries);
}

void CostumeDecoList::OnPlayerChanged(const PlayerChanges& news) {
    if (news.Items) RefreshContentList();
}
