namespace Tests;

internal static class Allocations
{
    /// <summary>
    /// Returns the number of bytes that the given work allocates. Measures several times and takes the minimum, because the runtime may
    /// allocate once when it replaces a busy method by an optimised one.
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
