#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/DateTime.h"

class TextLabel;

// Has a label show how long it is until a time of the servers' clock. The template needs nothing but the label:
//
//     Countdown::Show(*_remainTimeText, {.end = item->EndTime,
//                                        .keys = {"shop_package_time_day", "shop_package_time_hour"},
//                                        .endKey = "shop_package_time_lose",
//                                        .onEnd = {this, &ProductItem::RefreshContent}});
//
// It rests while the label is hidden, and catches up when that is shown again. In a cell of a list it stops when the
// cell gets another item.
class Countdown : public CommonBehaviour {
    COMPONENT(Countdown, CommonBehaviour)
public:
    struct Options {
        DateTime end;
        // Texts that take the time left as {0}: for a day or more, an hour or more, a minute or more, a second or more.
        // Of fewer than four, the last is for all the rest.
        std::vector<std::string> keys;
        Action<std::string(TimeSpan left)> format; // in their place, for any other text
        std::optional<std::string> endKey;         // "" empties the label; without one the last text stays
        Action<void()> onEnd;
    };

    // Takes the place of the label's last one. False when the end has come already: then the label has the text of the
    // end, and `onEnd` isn't called.
    static bool Show(TextLabel& label, Options options);
    static void Stop(TextLabel& label); // the text stays
    static bool IsRunning(const TextLabel& label);

protected:
    void Update() override;

private:
    bool Begin(TextLabel& label, Options options);
    void End();
    void ShowText();
    void ShowEnd();
    TimeSpan TimeLeft() const;
    std::optional<std::string> TextFor(TimeSpan left) const;

    Ref<TextLabel> _label;
    Options _options;
    int64_t _shownSeconds = 0;
};
