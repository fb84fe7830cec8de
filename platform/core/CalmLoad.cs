using System.Runtime;

namespace Stage;

/// <summary>
/// Keeps the search for garbage out of the first frames of a scene: all that was just made is in use, and going over it
/// takes as long as the rest of the load.
/// </summary>
internal static class CalmLoad
{
    /// <summary>More than the largest scene makes. Whatever goes beyond it is collected as ever.</summary>
    private const long Room = 14 << 20;

    /// <summary>What the game may have made since then beside the pictures.</summary>
    private const long Spare = 2 << 20;

    private static long _madeBefore;

    private static bool IsReady => GCSettings.LatencyMode == GCLatencyMode.NoGCRegion && GC.GetTotalAllocatedBytes() < _madeBefore + Spare;

    /// <summary>To be called when the old scene is gone: nearly all young objects are dead, and are quickly told from the others.</summary>
    public static void Begin()
    {
        if (!IsReady)
            Prepare();
    }

    /// <summary>To be called between pictures when the next scene was made ready: its load finds the room.</summary>
    public static void Prepare()
    {
        End();
        GC.Collect(1, GCCollectionMode.Forced, blocking: true);
        GC.TryStartNoGCRegion(Room + Spare, disallowFullBlockingGC: true);
        _madeBefore = GC.GetTotalAllocatedBytes();
    }

    private static void End()
    {
        if (GCSettings.LatencyMode != GCLatencyMode.NoGCRegion)
            return;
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
