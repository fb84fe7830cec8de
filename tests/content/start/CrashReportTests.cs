using GameContent;
using Palvane.Engine;

namespace Content.Tests.Start;

public sealed class CrashReportTests
{
    [Fact]
    public void A_crash_leaves_a_file_that_tells_what_was_played_and_what_happened_last()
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
