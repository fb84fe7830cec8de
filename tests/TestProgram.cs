using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Loader;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests;

/// <summary>
/// Runs all tests of its own assembly and of the given assembly files, and prints the results. `dotnet test` would start three processes
/// for each assembly, and starting them takes longer than many of the tests.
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
        // Each assembly has its own `FreshRun`, which must record the initial values of static fields before any test runs.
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
                var place = (message as ITestMessage)?.Test.DisplayName ?? "outside of a test";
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
