using System.Runtime;

namespace Stage;

/// <summary>
/// Suspends the garbage collector from the loading of a level until the player's run is over, because it would cause delays. Garbage can
/// wait until the next menu.
/// </summary>
internal static class CalmPlay
{
    /// <summary>
    /// This many seconds after a level has loaded, the game checks whether it must reserve memory again. Reserving memory causes a short
    /// delay, but the player is not driving yet.
    /// </summary>
    private const double SecondsAfterLoad = 1;

    /// <summary>
    /// After the player's run, the garbage collector gets this many seconds to work before memory for the next run is reserved.
    /// </summary>
    private const double SecondsToCollect = 0.3;

    /// <summary>
    /// Memory reserved for loading a level and driving in it, in bytes. When it is used up, garbage is collected as usual.
    /// </summary>
    private const long Room = 20 << 20;

    /// <summary>If the game has allocated more than this many bytes since memory was reserved, new memory is reserved.</summary>
    private const long Spare = 2 << 20;

    /// <summary>Bytes of the reserved memory that are written to after each frame, so that the system really provides them.</summary>
    private const int Share = 512 << 10;

    private const int Piece = 4 << 10;

    private static double _looksAt = double.PositiveInfinity;
    private static double _isTidyAt;
    private static long _madeBefore;
    private static bool _isFilling;
    private static byte[]? _filler;

    /// <summary>Whether garbage collection is suspended until the reserved memory is used up.</summary>
    public static bool Holds => GCSettings.LatencyMode == GCLatencyMode.NoGCRegion;

    private static bool IsReady => Holds && GC.GetTotalAllocatedBytes() < _madeBefore + Spare;

    /// <summary>
    /// Collects garbage once more, then reserves memory and suspends the garbage collector. Call this when the old scene is gone, because
    /// the collection is quick then.
    /// </summary>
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
    /// Shortly after a level has been loaded, checks whether the loading has used up the reserved memory. If so, reserves new memory for
    /// the player's run. Must be called at the end of each frame.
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
    /// Writes to a part of the reserved memory, because the system provides memory only when it is first written to, which takes long. Must
    /// be called after each frame until it returns true.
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
        // Go on until all reserved memory has been written to. Only then does Holds become false. Counting the written bytes isn't enough,
        // because more memory was reserved than requested.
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

    /// <summary>Lets the garbage collector work again. Must be called when the player's run is over.</summary>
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
            // Ignored: another thread has just used up the reserved memory, so the garbage collector already works again.
        }
    }
}
