using System.Runtime;

namespace Stage;

/// <summary>
/// Keeps the search for garbage out of a load and the run that follows: all that was just made is in use, and going over
/// it takes as long as the rest of the load. The next page on which nobody steers is soon enough for that.
/// </summary>
internal static class CalmPlay
{
    /// <summary>Nobody plays yet: the first scene of a session has just been built, and its menu comes.</summary>
    private const double SecondsAfterLoad = 1;

    /// <summary>
    /// As long as the background may take to collect what waited for the end of a run: whoever makes room meanwhile stands still
    /// until it is done.
    /// </summary>
    private const double SecondsToCollect = 0.3;

    /// <summary>More than the largest scene and a run in it make. Whatever goes beyond it is collected as ever.</summary>
    private const long Room = 20 << 20;

    /// <summary>What the game may have made since then beside the pictures.</summary>
    private const long Spare = 2 << 20;

    /// <summary>Written to after one picture.</summary>
    private const int Share = 512 << 10;

    private const int Piece = 4 << 10;

    private static double _looksAt = double.PositiveInfinity;
    private static double _isTidyAt;
    private static long _madeBefore;
    private static bool _isFilling;
    private static byte[]? _filler;

    /// <summary>Nothing is collected as long as there is room.</summary>
    public static bool Holds => GCSettings.LatencyMode == GCLatencyMode.NoGCRegion;

    private static bool IsReady => Holds && GC.GetTotalAllocatedBytes() < _madeBefore + Spare;

    /// <summary>To be called when the old scene is gone: nearly all young objects are dead, and are quickly told from the others.</summary>
    public static void Begin()
    {
        _isFilling = false;
        _looksAt = double.PositiveInfinity;
        if (!GamePicture.IsWanted)
            return;
        if (!IsReady)
            MakeRoom();
        _looksAt = Time.RealNow + SecondsAfterLoad;
    }

    /// <summary>
    /// At the end of a frame. The first load of a session makes far more than others: the run after it needs room of its own.
    /// </summary>
    public static void GoOn()
    {
        if (Time.RealNow < _looksAt)
            return;
        _looksAt = double.PositiveInfinity;
        if (!Holds)
            MakeRoom();
    }

    /// <summary>
    /// To be called after each picture when the next scene was made ready, until it answers true. The system hands out
    /// memory when it is first written to, which can take as long as the load: here that is done before, bit by bit.
    /// </summary>
    public static bool TryPrepare()
    {
        if (!_isFilling)
        {
            if (Time.RealNow < _isTidyAt)
                return false;
            _isFilling = true;
            MakeRoom();
            return false;
        }
        for (var written = 0; written < Share; written += Piece)
            _filler = new byte[Piece];
        // The room is larger than what was asked for, and the load may begin in any part of it: none may be left unwritten.
        if (Holds)
            return false;
        _isFilling = false;
        _filler = null;
        MakeRoom();
        return true;
    }

    private static void MakeRoom()
    {
        End();
        GC.Collect(1, GCCollectionMode.Forced, blocking: true);
        GC.TryStartNoGCRegion(Room + Spare, disallowFullBlockingGC: true);
        _madeBefore = GC.GetTotalAllocatedBytes();
    }

    /// <summary>The run is over: what was kept out of it may come.</summary>
    public static void End()
    {
        if (!Holds)
            return;
        _isTidyAt = Time.RealNow + SecondsToCollect;
        try
        {
            GC.EndNoGCRegion();
        }
        catch (InvalidOperationException)
        {
            // Another thread has just used up the room, which ends it, too.
        }
    }
}
