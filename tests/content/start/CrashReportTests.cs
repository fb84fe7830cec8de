using GameContent;
using Palvane.Engine;

namespace Content.Tests.Start;

public sealed class CrashReportTests
{
    [Fact]
    public void Crash_report_names_the_level_the_board_and_the_last_log_lines()
    {
        using (var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() }))
        {
            var report = new CrashReport();
            Product.ChooseLevel(1);
            run.Load("Main");
            Assert.True(run.StepUntil(static () => BoardManager.Instance is { CurrentBoard: Board.playMenu }, seconds: 10));
            EngineLog.Warning("the last sign of life");
            var path = report.Write(new InvalidOperationException("it broke"));
            var text = File.ReadAllText(path);
            Assert.StartsWith(Folders.Data, path, StringComparison.Ordinal);
            Assert.Contains($"Morvalt {DeviceFacts.Version}", text, StringComparison.Ordinal);
            Assert.Contains("level 2, board playMenu", text, StringComparison.Ordinal);
            Assert.Contains("it broke", text, StringComparison.Ordinal);
            Assert.Contains("the last sign of life", text, StringComparison.Ordinal);
        }
    }
}
