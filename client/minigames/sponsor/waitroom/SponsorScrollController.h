/*
 * Declares the table of sponsorships, whose rows share their records by shared pointer and which
 * LoadSponsors fills from the store.
 */
#pragma once

#include "client/ui/lists/TableViewController.h"

struct SponsorInfoData;

// The sponsorships, those that have ended last.
class SponsorScrollController : public TableViewController<std::shared_ptr<SponsorInfoData>> {
    COMPONENT(SponsorScrollController, TableViewController<std::shared_ptr<SponsorInfoData>>)
public:
    void LoadSponsors();

private:
    Ref<SceneObject> _emptyObject;
};
