/*
 * Attaches itself to a label and rewrites its text as the servers' time nears the end. Begin
 * stores the options and enables the component, Update compares the time left on each call, and
 * End clears and disables it. _label tells whether it runs.
 */
#include "client/ui/widgets/Countdown.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/ui/lists/TableCell.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(Countdown)

namespace {

constexpr std::array<double, 4> LeastSeconds = {24 * 60 * 60, 60 * 60, 60, 1}; // for each of the keys

int64_t WholeSeconds(TimeSpan span) { return static_cast<int64_t>(span.TotalSeconds()); }

// Hidden ones too: a screen may be filled before it is shown.
Ref<TableCell> CellAround(SceneObject& object) {
    for (Ref<SceneObject> above = &object; above; above = above->Parent())
        if (Ref<TableCell> cell = above->GetComponent<TableCell>()) return cell;
    return nullptr;
}

} // namespace

bool Countdown::Show(TextLabel& label, Options options) {
    Ref<Countdown> countdown = label.GetComponent<Countdown>();
    // The component stays on the label after its end and is used again by the next Show.
    if (!countdown) countdown = label.GetObject().AddComponent<Countdown>();
    return countdown->Begin(label, std::move(options));
}

void Countdown::Stop(TextLabel& label) {
    if (Ref<Countdown> countdown = label.GetComponent<Countdown>()) countdown->End();
}

bool Countdown::IsRunning(const TextLabel& label) {
    Ref<Countdown> countdown = label.GetComponent<Countdown>();
    return countdown && countdown->_label;
}

bool Countdown::Begin(TextLabel& label, Options options) {
    _label = &label;
    _options = std::move(options);
    if (TimeLeft() <= TimeSpan()) {
        ShowEnd();
        End();
        return false;
    }
    if (Ref<TableCell> cell = CellAround(GetObject())) {
        // Removed first, since Begin may run many times for the same label.
        cell->onRecycled.RemoveAll(this);
        cell->onRecycled.Add(this, &Countdown::End);
    }
    SetEnabled(true);
    ShowText();
    return true;
}

void Countdown::End() {
    _label = nullptr;
    _options = {};
    SetEnabled(false);
}

void Countdown::Update() {
    CommonBehaviour::Update();
    // Without a label there is nothing to write to, so it goes to rest.
    if (!_label) return End(); // the copy of one that runs
    if (TimeLeft() >= TimeSpan()) {
        // The text is made anew only when the whole second changes: going from 59.9 to 59.1 s
        // leaves it alone.
        if (WholeSeconds(TimeLeft()) != _shownSeconds) ShowText();
        return;
    }
    ShowEnd();
    // Copied, because End empties the options.
    Action<void()> onEnd = _options.onEnd;
    End(); // first, since who hears of it may begin the next
    onEnd();
}

void Countdown::ShowText() {
    const TimeSpan left = TimeLeft();
    _shownSeconds = WholeSeconds(left);
    // Without a fitting text the label keeps its last one, and the second still counts as shown.
    if (std::optional<std::string> text = TextFor(left)) _label->SetText(std::move(*text));
}

void Countdown::ShowEnd() {
    if (const auto& key = _options.endKey) _label->SetText(key->empty() ? "" : LanguageUtility::GetDescription(*key));
}

TimeSpan Countdown::TimeLeft() const { return _options.end - NetDataManager::ServerTime(); }

std::optional<std::string> Countdown::TextFor(TimeSpan left) const {
    if (_options.format) return _options.format(left);
    const std::vector<std::string>& keys = _options.keys;
    for (size_t i = 0; i < std::min(keys.size(), LeastSeconds.size()); ++i) {
        // With keys for days and hours, 30 minutes left reach neither limit, but the hour key is
        // the last of fewer than four and is used. With all four keys, less than a second left
        // gives no text.
        const bool isForTheRest = i + 1 == keys.size() && keys.size() < LeastSeconds.size();
        if (isForTheRest || left.TotalSeconds() >= LeastSeconds[i])
            return LanguageUtility::GetDescriptionFormat(keys[i], left);
    }
    return std::nullopt;
}
