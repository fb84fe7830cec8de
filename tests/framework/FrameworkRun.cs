using System.Text;
using Palvane.Engine;
using Palvane.Utility;

namespace Framework.Tests;

/// <summary>A windowless run with the framework started as the program starts it.</summary>
internal sealed class FrameworkRun : IDisposable
{
    public const string LogEverything =
        """{"Palvane.FilteredLoggerConfigurator.LoggerConfiguratorConfigNode, LoggerConfigurator":{"releaseBuildFilterSettings":{"typeFilter":7}}}""";

    private readonly GameRun _run;

    public FrameworkRun(string? config = LogEverything, IEnumerable<ModuleTypes>? modules = null, string? folder = null, bool start = true)
    {
        var options = new RunOptions { DataFolder = folder, Content = [Register] };
        FrameworkStart.AddTo(options.Hooks, modules);
        _run = FreshRun.Start(options);
        EngineLog.Written += (level, text) =>
        {
            lock (Lines)
                Lines.Add((level, text));
        };
        if (start)
            _run.Load("Main");
        else
            options.Hooks.ProgramLoaded.Concat(options.Hooks.BeforeFirstScene).ToList().ForEach(static hook => hook());

        void Register(ContentRegistry content)
        {
            content.Scene("Main", static _ => { });
            if (config is not null)
                content.Text("Core/config", () => Encoding.UTF8.GetBytes(config));
        }
    }

    public List<(LogLevel Level, string Text)> Lines { get; } = [];

    public IEnumerable<string> Errors => Lines.Where(static line => line.Level == LogLevel.Error).Select(static line => line.Text);

    /// <summary>Taps a button on an open page.</summary>
    public void Press(string button)
    {
        Assert.True(_run.TryPress(button), button);
        _run.Pointer.Up();
        Step(3);
    }

    public void Step(int frames = 1) => _run.Step(frames);

    /// <summary>Runs frames until other threads have done their work.</summary>
    public void Await(Func<bool> condition, double seconds = 30)
    {
        for (var wait = System.Diagnostics.Stopwatch.StartNew(); !condition() && wait.Elapsed.TotalSeconds < seconds;)
        {
            Step();
            Thread.Sleep(2);
        }
    }

    public void Dispose()
    {
        _run.Dispose();
        FrameworkStart.Reset();
    }
}
