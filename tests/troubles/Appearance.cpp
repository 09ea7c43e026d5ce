/*
 * Gathers the visible texts of the active scene objects into a sorted multiset, and lists how two
 * such sets differ. Now() filters the labels by visibility and by their place in the hierarchy,
 * then evens out what changes with time. ListDifferences calls ListMore once in each direction.
 */
#include "tests/troubles/Appearance.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/broadcast/show/chat/AIChat.h"
#include "engine/core/Text.h"
#include "engine/device/local/Aim.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/TextLabel.h"
#include "tests/playing/Sight.h"

#include <regex>

namespace {

bool ChangesByItself(const SceneObject& object) {
    constexpr std::array parts{
        "MiniChat",   "SnackMessage",  "Speech",    "Banners",
        "MusicPanel", "People/Places", "Names/Name"}; // the game draws whom to meet, and names for rooms
    if (object.GetComponentInParent<AIChat>()) return true;
    // A part counts wherever it occurs in the path, even as a piece of a longer name.
    const std::string path = Sight::PathOf(object);
    return std::ranges::any_of(parts, [&](const char* part) { return path.find(part) != path.npos; });
}

// What a list has scrolled away counts, too: its order may be another one.
bool IsSeen(const TextLabel& label) {
    // Inside a scroll view the place of the list decides, but the label's own colour and enabled
    // state still count.
    const Ref<ScrollView> list = label.GetObject().GetComponentInParent<ScrollView>();
    return label.IsEnabled() && Sight::IsOnScreen(list ? list->GetObject() : label.GetObject(), label.GetColor().a);
}

std::string TextOf(const TextLabel& label) {
    static const std::regex time("[0-9]+(:[0-9]+)+|([0-9]+ (d|h|min|s)\\b ?)+");
    const std::string condition = Format("{0}%", NetDataManager::PlayerData().Ap); // comes back by itself
    // "Ends in 2 d 3 h" becomes "Ends in #", and so does "Ends in 1:02:03".
    const std::string text = label.Text() == condition ? "#%" : std::regex_replace(label.Text(), time, "#");
    // The nearest Selectable decides, beginning with the label's own object; those further up
    // aren't asked.
    for (const SceneObject* above = &label.GetObject(); above; above = above->Parent())
        if (Ref<Selectable> button = above->GetComponent<Selectable>())
            return button->IsInteractable() ? text : text + " (off)";
    return text;
}

} // namespace

Appearance::Look Appearance::Now() {
    Look texts;
    // Starting at the roots alone counts a label once. Starting at its other ancestors as well
    // would add it again for each, and a multiset keeps such copies.
    for (const Ref<SceneObject>& object : Aim::FindActive(""))
        if (!object->Parent())
            for (const Ref<TextLabel>& label : object->GetComponentsInChildren<TextLabel>())
                if (IsSeen(*label) && !ChangesByItself(label->GetObject())) texts.insert(TextOf(*label));
    return texts;
}

std::string Appearance::ListMore(const Look& seen, const Look& wanted, const char* sign) {
    std::vector<std::string> more;
    // Both sets must be sorted, as a multiset is. Copies count: a text seen three times and wanted
    // once is listed twice.
    std::ranges::set_difference(seen, wanted, std::back_inserter(more));
    std::string list;
    for (const std::string& text : more) list += "\n" + (sign + text);
    return list;
}

std::string Appearance::ListDifferences(const Look& seen, const Look& wanted) {
    return ListMore(seen, wanted) + ListMore(wanted, seen, "- ");
}
