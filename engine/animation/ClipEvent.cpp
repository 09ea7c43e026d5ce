#include "engine/animation/ClipEvent.h"

DESCRIBE(ClipEvent, time, name)

void ClipEvent::Collect(const std::vector<ClipEvent>& events, double after, double until, double length,
                        std::vector<std::string>& due) {
    if (events.empty() || after >= until) return;
    if (after <= 0) after = -1; // the beginning belongs to it
    double round = length > 0 ? std::max(0.0, std::floor(after / length)) * length : 0;
    int roundsLeft = 100; // a file may say any length and any speed
    do {
        for (const ClipEvent& event : events)
            if (round + event.time > after && round + event.time <= until) due.push_back(event.name);
        round += length;
    } while (length > 0 && round <= until && --roundsLeft > 0);
}
