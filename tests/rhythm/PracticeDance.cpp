/*
 * Replaces four tables with the ones from the packages, then opens the rehearsal and fades the
 * scene in. Start calls LoadTables before OpenRehearsal, so the tempo and the file name are
 * already changed in the text of the music table when the rehearsal begins.
 */
#include "tests/rhythm/PracticeDance.h"
#include "engine/content/Content.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/data/CSVDataManager.h"
#include "client/login/title/TitleRehearsal.h"
#include "engine/content/Files.h"
#include "engine/core/Format.h"

#include <regex>

DESCRIBE(PracticeDance, _bpm)

void PracticeDance::LoadTables() const {
    static const std::set<std::string_view> needed = {"Language.csv", "Music.csv", "NormalNote.csv", "FinishNote.csv"};
    for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles()) {
        if (!needed.contains(file.name)) continue;
        std::string text = Content::ReadBytes("packages/" + file.Path());
        if (file.name == "Music.csv") {
            // With _bpm at 130, the row that starts with 2 gets ",130," in place of ",110,". The
            // dot doesn't match a line end, so the match can't run on into another row.
            text = std::regex_replace(text, std::regex("(\n2,.*),110,"), Format("$1,{0},", _bpm));
            if (!musicFileName.empty()) text = std::regex_replace(text, std::regex("first_step"), musicFileName);
        }
        file.load(text);
    }
}

void PracticeDance::Start() {
    CommonBehaviour::Start();
    LoadTables();
    GetComponent<TitleRehearsal>()->OpenRehearsal();
    FadeInOut::Instance()->FadeIn();
}
