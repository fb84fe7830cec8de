/*
 * Checks that a warning still reaches log.txt in the data folder when writing it to the error
 * console throws.
 */
namespace Platform.Tests.App;

public sealed class EngineLogTests
{
    private sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }

    [Fact]
    public void Message_that_the_terminal_cannot_take_is_still_logged()
    {
        var folder = Directory.CreateTempSubdirectory("log").FullName;
        var terminal = Console.Error;
        // The error writer belongs to the whole process, so the old one is kept and put back even
        // if the test fails.
        Console.SetError(new ClosedTerminal());
        try
        {
            // The run ends here, before the log file is read and its folder deleted.
            using (new GameRun(new RunOptions { DataFolder = folder, QuietLog = false }))
                EngineLog.Warning("low battery");
            Assert.Contains("low battery", File.ReadAllText(Path.Combine(folder, "log.txt")));
        }
        finally
        {
            Console.SetError(terminal);
            Directory.Delete(folder, recursive: true);
        }
    }
}
