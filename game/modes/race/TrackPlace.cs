/*
 * Follows one racer along a list of chunks through a window of previous, current and next chunk.
 * Begin sets the window to the start of the track, and Advance shifts it by one.
 */
namespace Game;

/// <summary>Position of one racer on the track.</summary>
internal sealed class TrackPlace
{
    public ChunkType? Current { get; private set; }

    public ChunkType? Previous { get; private set; }

    public ChunkType? Next { get; private set; }

    public int Index { get; private set; }

    /// <summary>The racer's position in the latest frame.</summary>
    public Vector3 Position { get; set; }

    public void Begin(List<ChunkType> track)
    {
        Index = 0;
        (Previous, Current, Next) = (null, At(track, 0), At(track, 1));
    }

    /// <summary>
    /// On a track of two chunks, the first call makes Next null and the second makes Current null.
    /// </summary>
    public void Advance(List<ChunkType> track)
    {
        Index++;
        (Previous, Current, Next) = (Current, Next, At(track, Index + 1));
    }

    private static ChunkType? At(List<ChunkType> track, int index) => index < track.Count ? track[index] : null;
}
