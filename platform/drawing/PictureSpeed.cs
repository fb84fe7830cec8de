using System.Diagnostics;

namespace Stage;

/// <summary>Notices a card that cannot keep up with full pictures; it then gets the simple ones, so that the game stays quick.</summary>
internal static class PictureSpeed
{
    private const int Unmeasured = 20;
    private const int Measured = 40;
    private const double MostMilliseconds = 55;

    // Longer ones were loads or a sleeping machine.
    private const double Interruption = 1500;

    private static long _last;
    private static int _count;
    private static double _sum;

    public static bool IsTooLow { get; private set; }

    /// <summary>Once for every full picture in a visible window.</summary>
    public static void Note()
    {
        var now = Stopwatch.GetTimestamp();
        var taken = Stopwatch.GetElapsedTime(_last, now).TotalMilliseconds;
        _last = now;
        if (IsTooLow || taken > Interruption || ++_count <= Unmeasured)
            return;
        _sum += taken;
        if (_count < Unmeasured + Measured)
            return;
        var mean = _sum / Measured;
        _count = Unmeasured;
        _sum = 0;
        if (mean <= MostMilliseconds)
            return;
        IsTooLow = true;
        EngineLog.Info($"A picture takes {(int)mean} ms; shadows and glow are left out.");
    }

    /// <summary>The quality was chosen anew.</summary>
    public static void Reset()
    {
        IsTooLow = false;
        _count = 0;
        _sum = 0;
    }
}
