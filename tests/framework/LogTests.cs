using Palvane;
using Palvane.FilteredLogger;
using Palvane.FilteredLoggerConfigurator;

namespace Framework.Tests;

public sealed class LogTests
{
    [Fact]
    public void Only_warnings_and_errors_are_logged_without_a_configuration()
    {
        using var run = new FrameworkRun(null);
        run.Lines.Clear();

        Log.Info("a");
        Log.Warning("b");
        Log.ErrorFormat("c {0}", 1.5);
        Log.Info(static () => throw new InvalidOperationException("nobody asked for the text"));
        Log.ErrorFormat("{0} {1}", 1);

        Assert.Equal([(LogLevel.Warning, "b"), (LogLevel.Error, "c 1.5"), (LogLevel.Error, "{0} {1}")], run.Lines);
        Assert.False(Log.CanDisplayLog(Severity.Info));
    }

    [Theory]
    [InlineData(Severity.Warning, 0, "", true)]
    [InlineData(Severity.Warning, 0, "Framework=4", false)]
    [InlineData(Severity.Error, 0, "Framework=4", true)]
    [InlineData(Severity.Warning, 0, "Framework=4 Framework.Tests=7", true)]
    [InlineData(Severity.Warning, 0, "Framework.Test=4", true)]
    [InlineData(Severity.Warning, 0, "Framework.Tests.LogTests.Deepest_category_decides_whether_a_line_is_logged=4", false)]
    [InlineData(Severity.Error, 4, "Framework=7:5", false)]
    [InlineData(Severity.Error, 5, "Framework=7:5", true)]
    [InlineData(Severity.Info, 0, "Framework=7", false)]
    public void Deepest_category_decides_whether_a_line_is_logged(Severity severity, uint priority, string categories, bool written)
    {
        using var run = new FrameworkRun();
        var config = new LoggerConfiguratorConfigNode();
        foreach (var category in categories.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = category.Split('=', ':');
            config.customCategories.Add(new CategoryConfig
            {
                category = parts[0],
                logTypeFilter = (Severity)int.Parse(parts[1]),
                minimumPriority = parts.Length > 2 ? uint.Parse(parts[2]) : 0,
            });
        }
        Log.RemoveConfig(LoggerConfiguratorOutputLoader.LoggerOutputConfig!);
        Log.AddConfig(config);
        run.Lines.Clear();

        var canDisplay = Log.CanDisplayLog(priority, severity);
        if (severity == Severity.Error)
            Log.Error("text", priority);
        else if (severity == Severity.Warning)
            Log.Warning("text", priority);
        else
            Log.Info("text", priority);

        Assert.Equal(written, canDisplay);
        Assert.Equal(written ? 1 : 0, run.Lines.Count);
    }

    [Fact]
    public void Configuration_patch_reaches_the_log_filter()
    {
        using var run = new FrameworkRun(
            """{"Palvane.FilteredLoggerConfigurator.LoggerConfiguratorConfigNode, LoggerConfigurator":{"releaseBuildFilterSettings":{"typeFilter":4}}}"""
        );
        run.Lines.Clear();
        Log.Warning("before");
        Palvane.Config.ConfigTools.ApplyPatch(FrameworkRun.LogEverything, save: false);
        Log.Info("after");

        Assert.Equal(["after"], run.Lines.Select(static line => line.Text));
    }

    [Theory]
    [InlineData("""{"releaseBuildFilterSettings":null}""")]
    [InlineData("""{"releaseBuildFilterSettings":{"outputType":null,"typeFilter":6},"customCategories":null}""")]
    [InlineData("""{"predefinedCategories":{"categories":null},"groupedCategories":[null,{"categories":[null,{"category":null}]}]}""")]
    public void Null_settings_in_the_configuration_count_as_unset(string filters)
    {
        using var run = new FrameworkRun(
            $$"""{"Palvane.FilteredLoggerConfigurator.LoggerConfiguratorConfigNode, LoggerConfigurator":{{filters}} }""");
        run.Lines.Clear();

        Log.Info("a");
        Log.Warning("b");

        Assert.True(Core.IsInitialized);
        Assert.Equal(["b"], run.Lines.Select(static line => line.Text));
    }

    [Fact]
    public void Removing_the_configuration_restores_the_built_in_one()
    {
        using var run = new FrameworkRun(null);
        var config = LoggerConfiguratorOutputLoader.LoggerOutputConfig!;
        run.Lines.Clear();

        Log.AddConfig(config);
        Log.RemoveConfig(config);
        Log.Info("all is written");

        Assert.Equal(["You are trying to load already loaded config.", "all is written"], run.Lines.Select(static line => line.Text));
    }

    [Fact]
    public void First_uses_from_many_threads_create_only_one_logger()
    {
        using var run = new FrameworkRun(FrameworkRun.LogEverything, start: false);
        Parallel.For(0, 8, static i => Log.Warning(i));

        Assert.Equal(8, run.Lines.Count(static line => line.Level == LogLevel.Warning));
        Assert.Single(run.Lines, static line => line.Text == "Loaded local config.");
    }

    [Theory]
    [InlineData(typeof(string), "Trim", "System System.String System.String.Trim")]
    [InlineData(
        typeof(Dictionary<int, int>.Enumerator),
        "Next",
        "System System.Collections System.Collections.Generic System.Collections.Generic.Enumerator System.Collections.Generic.Enumerator.Next"
    )]
    [InlineData(
        typeof(List<int>),
        "Add",
        "System System.Collections System.Collections.Generic System.Collections.Generic.List System.Collections.Generic.List.Add"
    )]
    public void Log_categories_come_from_the_caller(Type type, string method, string categories) =>
        Assert.Equal(categories.Split(' '), Logger.GetCategories(type, method));
}
