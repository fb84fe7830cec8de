using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Loader;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests;

/// <summary>
/// Runs all tests of its assembly, then those of the assemblies whose files it is given, and tells their counts. `dotnet
/// test` starts three processes for that, which take longer than many tests do.
/// </summary>
internal sealed class TestProgram : LongLivedMarshalByRefObject, IMessageSink
{
    private readonly ManualResetEventSlim _end = new();
    private int _failed;
    private int _passed;
    private int _skipped;

    private static int Main(string[] files)
    {
        Assembly[] all =
        [
            Assembly.GetExecutingAssembly(),
            .. files.Select(static file => AssemblyLoadContext.Default.LoadFromAssemblyPath(Path.GetFullPath(file))),
        ];
        // Each has its own, which must see what the game's static fields hold before any test.
        foreach (var assembly in all)
            if (assembly.GetType("Tests.FreshRun") is { } fresh)
                RuntimeHelpers.RunClassConstructor(fresh.TypeHandle);
        return all.Select(static assembly => Run(assembly.GetName())).Max();
    }

    private static int Run(AssemblyName assembly)
    {
        var program = new TestProgram();
        var options = new NoOptions();
        using var framework = new SharedTests(program);
        framework.GetExecutor(assembly).RunAll(program, options, options);
        program._end.Wait();
        Console.WriteLine($"Failed: {program._failed}, Passed: {program._passed}, Skipped: {program._skipped} - {assembly.Name}");
        return program._failed == 0 ? 0 : 1;
    }

    public bool OnMessage(IMessageSinkMessage message)
    {
        switch (message)
        {
            case ITestPassed:
                _passed++;
                break;
            case ITestSkipped:
                _skipped++;
                break;
            case IFailureInformation failure:
                _failed++;
                var place = (message as ITestMessage)?.Test.DisplayName ?? "beside the tests";
                Console.WriteLine(
                    $"Failed {place}\n{ExceptionUtility.CombineMessages(failure)}\n{ExceptionUtility.CombineStackTraces(failure)}"
                );
                break;
            case ITestAssemblyFinished:
                _end.Set();
                break;
        }
        return true;
    }

    private sealed class NoOptions : ITestFrameworkDiscoveryOptions, ITestFrameworkExecutionOptions
    {
        public TValue GetValue<TValue>(string name) => default!;

        public void SetValue<TValue>(string name, TValue value)
        {
        }
    }
}
