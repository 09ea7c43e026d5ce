/*
 * Shows, hides and redraws a page, which is active before UpdateUI runs.
 */
#include "client/fam/scene/FamSceneSubTab.h"

DESCRIBE(FamSceneSubTab)

void FamSceneSubTab::Open() {
    GetObject().SetActive(true);
    UpdateUI();
}
void FamSceneSubTab::Close() { GetObject().SetActive(false); }
