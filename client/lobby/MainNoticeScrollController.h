#pragma once

#include "client/ui/lists/BannerScrollController.h"

// The banners of the lobby.
class MainNoticeScrollController : public BannerScrollController {
    COMPONENT(MainNoticeScrollController, BannerScrollController)
public:
    void LoadData(); // all that the player may see
    void AppearAction() { GetObject().SetActive(true); }
    void DisAppearAction() { GetObject().SetActive(false); }
};
