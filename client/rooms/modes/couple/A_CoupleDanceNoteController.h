#pragma once

#include "client/rhythm/notes/A_DanceBattleNoteController.h"
#include "client/rooms/modes/couple/A_CoupleDanceSkillInfo.h"

// The board of couples: the row has the keys of both partners, and the player enters his own. In love-love time it
// dresses up.
class A_CoupleDanceNoteController : public A_DanceBattleNoteController {
    COMPONENT(A_CoupleDanceNoteController, A_DanceBattleNoteController)
public:
    using A_DanceBattleNoteController::SetNoteInfo;
    void SetNoteInfo(int madiIndex, CoupleRowDraw::Row skillInfo, bool isLoveLoveTime, bool isCompareNoteAll,
                     float judgeMentEndTime); // nothing while a bar is open

protected:
    void EnableNoteUI(bool enable) override;
    void ShowNotes() override;
    void ShowLevel(NoteLevel level) override;
    Ref<A_DanceBattleNote> FindNote(int noteIndex) const override;

private:
    Ref<SceneObject> _loveloveTimeGroup; // all that adorns the board then, in place of the level
    Ref<Image> _noteUIBgImage;
    std::vector<Shared<Sprite>> _noteBGSprites; // of a usual bar and of love-love time

    CoupleRowDraw::Row _coupleSkillInfo;
    bool _isLoveLoveTime = false;
    std::vector<Ref<A_DanceBattleNote>> _useMyNoteList; // that show the player's own keys, in their order
};
