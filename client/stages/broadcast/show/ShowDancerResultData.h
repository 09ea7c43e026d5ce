#pragma once

// What a player has reached and won on air, as its result shows it.
struct ShowDancerResultData {
    int ShowDancerNum = 0; // the stage
    int TotalScore = 0;
    int Combo = 0, Perfect = 0, Great = 0, Cool = 0, Bad = 0, Miss = 0; // the first are X-Perfects in an arrow game
    int AddExp = 0, AddExpBonus = 0;
    int Grade = 0; // of the dancer, afterwards
    int AddGold = 0, AddBonusGold = 0;
};
