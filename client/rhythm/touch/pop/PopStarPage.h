#pragma once

// The field shows one page of the song at a time, on which the scan line goes down, and up on the next one. A page has
// so many rows of 60 ticks; with 32 rows it is a bar.
struct PopStarPage {
    int HorizontalDivisors = 32; // its rows
    float BPM = 120;

    static constexpr int RowTicks = 60;
    static constexpr int MostDivisors = 256;
    static int UsableDivisors(int divisors) { return divisors < 1 || divisors > MostDivisors ? 32 : divisors; }
    int Ticks() const { return HorizontalDivisors * RowTicks; }
    float Time() const { return static_cast<float>(HorizontalDivisors) * 7.5f / BPM; } // seconds
    float TickTime() const { return 7.5f / BPM / RowTicks; }
    float TicksToTime(int ticks) const { return static_cast<float>(ticks) * TickTime(); }
    // How fast the notes appear, whose animations are made for a bar at 120 beats a minute.
    float Speed() const { return BPM / 120 * 32 / static_cast<float>(HorizontalDivisors); }
    // Until the last of these ticks is over, the first page included.
    int CountPages(int ticks) const { return (ticks + Ticks() - 1) / Ticks(); }
};
