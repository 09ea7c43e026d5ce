/*
 * Judges a touched or missed note and finishes it with that grade.
 */
#include "client/rhythm/touch/pop/PopStarNormalNote.h"

DESCRIBE(PopStarNormalNote)

void PopStarNormalNote::Hit(bool judgementOut) {
    Judge(PopStarNoteJudgeMentType::Normal, judgementOut);
    Finish(_judgeMent, FXSound::PopStar_Normal_judge);
}
