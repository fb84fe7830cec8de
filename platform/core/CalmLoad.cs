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

    /// <summary>To be called when the old scene is gone: nearly all young objects are dead, and are quickly told from the others.</summary>
    public static void Begin()
    {
        End();
        GC.Collect(1, GCCollectionMode.Forced, blocking: true);
        GC.TryStartNoGCRegion(Room, disallowFullBlockingGC: true);
    }

    /// <summary>To be called between pictures when the next scene was made ready: the load need not go over what it shares.</summary>
    public static void Tidy()
    {
        End();
        GC.Collect(1, GCCollectionMode.Forced, blocking: true);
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
