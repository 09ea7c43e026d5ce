#pragma once

#include "engine/core/Action.h"

#include <string>

// Failed ends an advert that can't be loaded or shown, Closed one that was shown. Rewarded comes before Closed.
enum class AdEvent { Loaded, Failed, Rewarded, Closed };

// Videos that reward the player who watches them to the end.
class Ads {
public:
    virtual ~Ads() = default;
    virtual bool IsAvailable() const = 0; // some devices have no adverts
    // Hears of everything that happens to the advert, with the reason of a failure.
    virtual void Load(std::string unitId, Action<void(AdEvent, std::string error)> listener) = 0;
    virtual void Show() = 0; // the one that was loaded last
};
