namespace Tests;

internal static class Allocations
{
    /// <summary>
    /// Bytes that this thread allocates while doing the work. Takes the minimum of several rounds, because the runtime may allocate
    /// once when it replaces a busy method by an optimised one.
    /// </summary>
    public static long Of(Action work, int times = 100)
    {
        var min = long.MaxValue;
        for (var round = 0; round < 5; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < times; i++)
                work();
            min = Math.Min(min, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return min;
    }
}
