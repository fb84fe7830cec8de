namespace Stage;

/// <summary>Tells the window's loop how many game frames are due, independent of how long drawing takes.</summary>
internal sealed class FramePace
{
    private const double FrameLength = 1 / 60.0;
    private const int MaxFramesForOnePicture = 6;

    /// <summary>
    /// An image that was on the display this much longer or shorter than one frame counts as exactly one frame, in seconds. Displays near
    /// 60 Hz never skip or double a frame then.
    /// </summary>
    private const double Tolerance = 0.002;

    private double _before;
    private double _owed;

    /// <summary>Seconds until the next frame is due.</summary>
    public double Left => FrameLength - _owed;

    /// <summary>Returns the number of frames that are due, up to a small limit. Beyond that limit, the game slows down.</summary>
    public int FramesDue(double now, out double dropped)
    {
        var passed = Pass(now);
        _owed += Math.Abs(passed - FrameLength) < Tolerance ? FrameLength : passed;
        var due = (int)(_owed / FrameLength + 1e-6);
        _owed -= due * FrameLength;
        dropped = Math.Max(0, due - MaxFramesForOnePicture) * FrameLength;
        return Math.Min(due, MaxFramesForOnePicture);
    }

    /// <summary>Returns the seconds since the last call, which are then not counted as frame time.</summary>
    public double Pass(double now)
    {
        var passed = now - _before;
        _before = now;
        return passed;
    }
}
