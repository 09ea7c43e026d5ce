#pragma once

#include "tools/sounds/Instrument.h"

// A short sound, made of the block "sound": lines of an instrument or wave and the notes that it plays.
//     sound Sound/Common/item_get.wav reverb=1:-12
//         bell E6 G#6@.06 B6@.12/.3*.8 decay=.6     // a note, @ begins at, / lasts, * strength
// With steps=0:2:4 and "##" in its name it stands for several: each is the recipe, so many semitones higher.
Sound MakeEffect(const Instruments& instruments, const RecipeBlock& block, float step);
