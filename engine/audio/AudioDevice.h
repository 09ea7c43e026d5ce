#pragma once

#include <atomic>
#include <cstdint>
#include <string>

class Mixer;

// Plays a mixer's stream on the device that the system prefers. There may be none, and it may change at any time.
class AudioDevice {
public:
    explicit AudioDevice(Mixer& mixer) : _mixer(mixer) {}
    void Start();
    void Stop();
    bool IsOpen() const { return _device; }
    bool IsPaused() const { return _isPaused; }
    void SetPaused(bool isPaused);

    // Changes over when the device was lost or the system prefers another one. True when it did.
    bool Refresh();
    // The seconds since the last call in which the device, though open, took nothing: some need a while to wake up.
    double TakeStall();
    // Up to this second, the stream has been heard.
    double HeardSeconds() const;

private:
    void Open();
    void Close();
    void Search();
    void Fill(float* stereo, int frames); // on the device's thread

    Mixer& _mixer;
    uint32_t _device = 0;
    std::string _name, _system;
    bool _isStarted = false, _isPaused = false;
    bool _isLost = false;   // there was one, and no other has taken its place
    double _searchTime = 0; // of the last try to find one again
    // How far the mixed stream is ahead of the clock. The device fetches blocks, sometimes late; this runs smoothly.
    std::atomic<double> _lead = 0;
    std::atomic<double> _fetchTime = 0;
    double _stallTime = 0;               // up to here, stalls were taken
    std::atomic<double> _changeTime = 0; // of the last device that came or went; 0 when that was dealt with
};
