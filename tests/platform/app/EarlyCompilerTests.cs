/*
 * Checks that code compiled early leaves nothing to the just-in-time compiler when it first runs.
 * Work supplies an iterator and a generic method, and the test compares the thread's count of
 * compiled methods before and after running them.
 */
using System.Runtime;

namespace Platform.Tests.App;

public sealed class EarlyCompilerTests
{
    private static class Work
    {
        private readonly record struct Load(int Weight);

        public static int Run()
        {
            var sum = 0;
            foreach (var load in Loads())
                sum += Pair(load, load).Second.Weight;
            return sum;
        }

        private static IEnumerable<Load> Loads()
        {
            yield return new Load(1);
            yield return new Load(2);
        }

        /// <summary>
        /// Called with a struct, which needs machine code of its own; reference types would share
        /// one version.
        /// </summary>
        private static (T First, T Second) Pair<T>(T first, T second) => (first, second);
    }

    [Fact]
    public void Routines_and_generic_calls_run_without_waiting_for_the_compiler()
    {
        new EarlyCompiler().Compile(typeof(Work).Assembly);
        var before = JitInfo.GetCompiledMethodCount(currentThread: true);
        var sum = Work.Run();
        Assert.Equal(0, JitInfo.GetCompiledMethodCount(currentThread: true) - before);
        Assert.Equal(3, sum);
    }
}
