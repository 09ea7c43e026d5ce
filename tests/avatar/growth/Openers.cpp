/*
 * Pairs names with functions that open the growth and profile popups, so that a popup can be asked
 * for by its name. Most need nothing more, as their arguments are fixed here.
 */
#include "client/avatar/growth/CollectionUtility.h"
#include "client/avatar/growth/PopCollection.h"
#include "client/avatar/growth/PopCollectionRegist.h"
#include "client/avatar/growth/PopTraining.h"
#include "client/avatar/growth/PopTrainingUp.h"
#include "client/avatar/profile/PopProfileChange.h"
#include "tests/playing/Opener.h"

using SharedDefine_Skill::SkillType;

static const Opener collection("PopCollection", [] { PopCollection::CreatePopup()->Open(); });
static const Opener registered("PopCollectionRegist", [](Player&, Words& words) {
    // The number that follows the name picks the collection. It has to be the index of an existing
    // row, since the result is dereferenced at once.
    PopCollectionRegist::CreatePopup()->OpenPop(
        *CollectionUtility::GetCollectionMasterCSVData(static_cast<int64_t>(words.TakeNumber())));
});
static const Opener training("PopTraining", [] { PopTraining::CreatePopup()->OpenPop(); });
static const Opener trainingUp("PopTrainingUp", [] { PopTrainingUp::CreatePopup()->OpenPop(SkillType::Perfect, 6); });
static const Opener profileChange("PopProfileChange", [] { PopProfileChange::CreatePopup()->OpenPopup(); });
