/*
 * Shows a couple's mixed row and keeps a second list of the arrows that are the player's own.
 * SetNoteInfo stores the row and the love-love flag before it opens the bar, as ShowNotes and
 * ShowLevel read them.
 */
#include "client/rooms/modes/couple/A_CoupleDanceNoteController.h"

#include "client/rooms/modes/couple/A_CoupleDanceNote.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"

DESCRIBE(A_CoupleDanceNoteController, _loveloveTimeGroup, _noteUIBgImage, _noteBGSprites)

void A_CoupleDanceNoteController::SetNoteInfo(int madiIndex, CoupleRowDraw::Row skillInfo, bool isLoveLoveTime,
                                              bool isCompareNoteAll, float judgeMentEndTime) {
    if (IsIng()) return;
    _coupleSkillInfo = std::move(skillInfo);
    _isLoveLoveTime = isLoveLoveTime;
    OpenBar(madiIndex, _coupleSkillInfo, isCompareNoteAll, judgeMentEndTime);
}

void A_CoupleDanceNoteController::EnableNoteUI(bool enable) {
    A_DanceBattleNoteController::EnableNoteUI(enable);
    if (!enable) _loveloveTimeGroup->SetActive(false);
}

void A_CoupleDanceNoteController::ShowNotes() {
    HideNotes();
    _useMyNoteList.clear();
    const std::vector<A_CoupleDanceNoteInfo>& row = _coupleSkillInfo->CoupleNoteInfoList;
    CreateNotes(static_cast<int>(row.size()));
    for (size_t i = 0; i < row.size(); ++i) {
        NoteList()[i]->GetComponent<A_CoupleDanceNote>()->SetNoteInfo(row[i]);
        if (row[i].IsMyNote) _useMyNoteList.push_back(NoteList()[i]);
    }
}

Ref<A_DanceBattleNote> A_CoupleDanceNoteController::FindNote(int noteIndex) const {
    // The index counts the player's own keys, not the arrows of the row. If he has the first and
    // the last of four, 1 finds the fourth arrow and 2 finds none.
    return noteIndex < std::ssize(_useMyNoteList) ? _useMyNoteList[noteIndex] : nullptr;
}

void A_CoupleDanceNoteController::ShowLevel(NoteLevel level) {
    if (_isLoveLoveTime)
        HideLevel();
    else
        A_DanceBattleNoteController::ShowLevel(level);
    _loveloveTimeGroup->SetActive(_isLoveLoveTime);
    // The flag is the index: sprite 0 for a usual bar, 1 for love-love time, so the list needs
    // both in this order.
    _noteUIBgImage->SetSprite(_noteBGSprites.at(_isLoveLoveTime));
}
