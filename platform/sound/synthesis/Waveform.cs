/*
 * Selects the formula in SoundSketch.Value, where Pulse is the default case.
 */
namespace Stage;

public enum Waveform
{
    Sine,
    Triangle,
    Saw,
    Pulse,
}
