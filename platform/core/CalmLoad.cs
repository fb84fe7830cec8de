using System.Runtime;

namespace Stage;

/// <summary>
/// Keeps the search for garbage out of the first frames of a scene: all that was just made is in use, and going over it
/// takes as long as the rest of the load.
/// </summary>
internal static class CalmLoad
{
    /// <summary>More than the largest scene makes. Whatever goes beyond it is collected as ever.</summary>
    private const long Room = 20 << 20;

    /// <summary>What the game may have made since then beside the pictures.</summary>
    private const long Spare = 2 << 20;

    /// <summary>Written to after one picture.</summary>
    private const int Share = 512 << 10;

    private const int Piece = 4 << 10;

    private static long _madeBefore;
    private static bool _isFilling;
    private static byte[]? _filler;

    private static bool IsReady => GCSettings.LatencyMode == GCLatencyMode.NoGCRegion && GC.GetTotalAllocatedBytes() < _madeBefore + Spare;

    /// <summary>To be called when the old scene is gone: nearly all young objects are dead, and are quickly told from the others.</summary>
    public static void Begin()
    {
        _isFilling = false;
        if (GamePicture.IsWanted && !IsReady)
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
            _isFilling = true;
            MakeRoom();
            return false;
        }
        for (var written = 0; written < Share; written += Piece)
            _filler = new byte[Piece];
        // The room is larger than what was asked for, and the load may begin in any part of it: none may be left unwritten.
        if (GCSettings.LatencyMode == GCLatencyMode.NoGCRegion)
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
