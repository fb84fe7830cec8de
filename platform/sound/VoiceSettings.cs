/*
 * Carries one voice's settings between threads, copied whole under the mixer's lock.
 */
namespace Stage;

internal struct VoiceSettings
{
    public float Left;
    public float Right;
    public float Pitch;
    public bool Loop;
    public bool Paused;
    /// <summary>
    /// Ends the voice after its fade, whereas Paused keeps it.
    /// </summary>
    public bool Stopped;
}
