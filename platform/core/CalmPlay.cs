using System.Runtime;

namespace Stage;

/// <summary>
/// Keeps the garbage collector out of a load and the run after it. Everything that was just made is in use, and going over it takes as
/// long as the rest of the load. Collection can wait until the next menu.
/// </summary>
internal static class CalmPlay
{
    /// <summary>
    /// Time after a load at which nobody plays yet: a session has just built its first scene, and the menu is about to appear.
    /// </summary>
    private const double SecondsAfterLoad = 1;

    /// <summary>
    /// How long a background collection may take after the end of a run. Making a new reserve earlier would have to wait for the
    /// collection.
    /// </summary>
    private const double SecondsToCollect = 0.3;

    /// <summary>Memory reserved for a load and the run after it, in bytes. When it is used up, garbage is collected as usual.</summary>
    private const long Room = 20 << 20;

    /// <summary>Bytes that the game may allocate before the reserve is renewed, apart from drawing.</summary>
    private const long Spare = 2 << 20;

    /// <summary>Bytes of the reserve that are written to after each frame.</summary>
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
    /// Call this when the old scene is gone. Nearly all recently created objects are garbage then, so a collection is quick.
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
    /// Call this at the end of a frame. The first load of a session allocates far more than others, so the next run needs a new reserve.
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
    /// Call this after each frame once the next scene is prepared, until it answers true. The system provides memory only when it is
    /// first written to, which can take as long as the load. This is done here in advance, bit by bit.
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
        // The reserve is larger than requested, and the load may begin anywhere in it, so all of it must be written to.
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

    /// <summary>Called when the run is over. The collection that was postponed can now take place.</summary>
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
            // Another thread has just used up the memory, which also ends this mode.
        }
    }
}
