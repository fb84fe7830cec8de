using System.Diagnostics;

namespace Stage;

/// <summary>
/// Lowers the quality if the graphics card is too slow: first to smaller images, then to images without shadows and glow. The quality is
/// never raised automatically, because it could then switch back and forth.
/// </summary>
internal static class PictureSpeed
{
    private const int Unmeasured = 20;
    private const int Measured = 40;
    private const double MaxMilliseconds = 20;

    // On slow displays, images may take longer than MaxMilliseconds: up to this many refresh intervals.
    private const double MaxOfDisplay = 1.2;

    // Images that take longer than this many milliseconds are ignored, because the computer was asleep.
    private const double Interruption = 1500;

    /// <summary>Available image widths as fractions of the full width. The work is proportional to the square of the width.</summary>
    private static readonly float[] Sizes = [1, 0.8f, 0.65f];

    private static int _step;
    private static long _last;
    private static int _loads;
    private static int _count;
    private static double _sum;

    /// <summary>Whether even the smallest images take too long, so that shadows and glow should be left out.</summary>
    public static bool IsTooLow => _step == Sizes.Length;

    /// <summary>
    /// Whether shadows and glow are left out because the graphics card is too slow. This begins when the shaders for low quality are
    /// ready.
    /// </summary>
    public static bool IsPlain { get; private set; }

    /// <summary>Size of full-quality images as a fraction of their size in the window.</summary>
    public static float Size => Sizes[Math.Min(_step, Sizes.Length - 1)];

    /// <summary>
    /// Measures how long images take. Must be called once for each image that is drawn in full quality in a visible window.
    /// </summary>
    /// <param name="display">Milliseconds between two images of the display.</param>
    /// <param name="counts">False for frames that take long on any graphics card.</param>
    public static void Note(double display, bool counts)
    {
        var now = Stopwatch.GetTimestamp();
        var taken = Stopwatch.GetElapsedTime(_last, now).TotalMilliseconds;
        _last = now;
        // Ignores frames during which a scene was loaded.
        if (counts && taken < Interruption && _loads == Scenes.LoadCount)
            Take(taken, display);
        _loads = Scenes.LoadCount;
    }

    internal static void Take(double milliseconds, double display)
    {
        if (IsTooLow || ++_count <= Unmeasured)
            return;
        _sum += milliseconds;
        if (_count < Unmeasured + Measured)
            return;
        var mean = _sum / Measured;
        _count = 0;
        _sum = 0;
        var max = Math.Max(MaxMilliseconds, display * MaxOfDisplay);
        if (mean <= max)
            return;
        var whole = mean / (Size * Size);
        do
            _step++;
        while (!IsTooLow && whole * Size * Size > max);
        EngineLog.Info(IsTooLow
            ? $"A picture takes {(int)mean} ms; shadows and glow are left out."
            : $"A picture takes {(int)mean} ms; it is drawn at {(int)(Size * 100)} % of its width.");
    }

    /// <summary>Leaves out shadows and glow from the next frame on.</summary>
    public static void ShowPlain() => IsPlain = true;

    /// <summary>Called when the player has selected another quality.</summary>
    public static void Reset()
    {
        IsPlain = false;
        _step = 0;
        _count = 0;
        _sum = 0;
    }
}
