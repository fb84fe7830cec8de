namespace Tests;

internal static class Allocations
{
    /// <summary>
    /// Bytes that this thread allocates for the work: the least of several rounds, as the runtime replaces busy methods
    /// by faster ones when it likes, and that may cost something once.
    /// </summary>
    public static long Of(Action work, int times = 100)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 5; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < times; i++)
                work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
