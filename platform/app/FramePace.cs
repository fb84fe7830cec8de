namespace Stage;

/// <summary>Calculates how many game frames are due, so that the game runs at the same speed however long drawing takes.</summary>
internal sealed class FramePace
{
    private const double FrameLength = 1 / 60.0;
    private const int MaxFramesForOnePicture = 6;

    /// <summary>
    /// If the time between two images differs from the length of a frame by less than this many seconds, it counts as exactly one frame.
    /// Displays near 60 Hz then never skip or double a frame.
    /// </summary>
    private const double Tolerance = 0.002;

    private double _before;
    private double _owed;

    /// <summary>Seconds until the next frame is due.</summary>
    public double Left => FrameLength - _owed;

    /// <summary>
    /// Returns the number of game frames that are due, up to a small limit. If drawing is so slow that more are due, the game slows down.
    /// </summary>
    public int FramesDue(double now, out double dropped)
    {
        var passed = Pass(now);
        _owed += Math.Abs(passed - FrameLength) < Tolerance ? FrameLength : passed;
        var due = (int)(_owed / FrameLength + 1e-6);
        _owed -= due * FrameLength;
        dropped = Math.Max(0, due - MaxFramesForOnePicture) * FrameLength;
        return Math.Min(due, MaxFramesForOnePicture);
    }

    /// <summary>
    /// Returns the seconds since the last call. Call this after a pause, so that <see cref="FramesDue"/> doesn't count the pause.
    /// </summary>
    public double Pass(double now)
    {
        var passed = now - _before;
        _before = now;
        return passed;
    }
}
