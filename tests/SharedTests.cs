using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests;

/// <summary>
/// Lets several processes share the tests of one assembly. Each process runs one test at a time. Before a process starts a test, it
/// creates a file for this test in the folder given by TAKEN_TESTS. Tests that already have a file are skipped.
/// </summary>
public sealed class SharedTests(IMessageSink messages) : XunitTestFramework(messages)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) =>
        new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    private static bool TryTake(IXunitTestCase test)
    {
        if (Environment.GetEnvironmentVariable("TAKEN_TESTS") is not { Length: > 0 } folder)
            return true;
        try
        {
            new FileStream(Path.Combine(folder, test.UniqueID), FileMode.CreateNew).Dispose();
            return true;
        }
        catch (IOException) when (Directory.Exists(folder))
        {
            return false;
        }
    }

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider source, IMessageSink messages)
        : XunitTestFrameworkExecutor(assembly, source, messages)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> tests,
            IMessageSink results,
            ITestFrameworkExecutionOptions options
        )
        {
            using var runner = new Runner(TestAssembly, tests, DiagnosticMessageSink, results, options);
            await runner.RunAsync();
        }
    }

    private sealed class Runner(
        ITestAssembly assembly,
        IEnumerable<IXunitTestCase> tests,
        IMessageSink messages,
        IMessageSink results,
        ITestFrameworkExecutionOptions options
    ) : XunitTestAssemblyRunner(assembly, tests, messages, results, options)
    {
        protected override async Task<RunSummary> RunTestCollectionAsync(
            IMessageBus bus,
            ITestCollection group,
            IEnumerable<IXunitTestCase> tests,
            CancellationTokenSource end
        )
        {
            var summary = new RunSummary();
            foreach (var test in tests)
                if (!end.IsCancellationRequested && TryTake(test))
                    summary.Aggregate(await base.RunTestCollectionAsync(bus, group, [test], end));
            return summary;
        }
    }
}
