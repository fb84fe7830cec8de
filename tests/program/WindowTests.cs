using static Program.Tests.ProgramRun;

namespace Program.Tests;

public sealed class WindowTests : IDisposable
{
    private const string FirstRun = """
        play --seed 7
        wait board.shown board=playMenu 60
        0.1 down 540 900
        wait board.shown board=resultPage 120
        wait outside.call method=isRewardedVideoPlacementCapped 30
        0.1 up
        1 end
        """;

    private readonly string _script = Path.GetTempFileName();

    public WindowTests() => File.WriteAllText(_script, FirstRun);

    public void Dispose() => File.Delete(_script);

    /// <summary>Only a few events are compared: the window also has a splash screen, which shows before the services start.</summary>
    [Fact]
    public async Task Game_in_the_window_matches_a_run_without_a_window()
    {
        var window = PlayInWindow(_script, limit: TimeSpan.FromMinutes(3));
        var without = Play("--script", _script);
        var (exit, lines) = await window;
        Assert.Equal(Told(without.Lines), Told(lines));
        Assert.Equal(0, exit);
    }

    /// <summary>The events to compare: errors, screens (boards), the run's end, and calls to outside services.</summary>
    private static string[] Told(string lines) =>
        [
            .. lines
                .Split('\n')
                .Select(static line => line.Split(' '))
                .Where(static words => words.Length > 3)
                .Select(Tell)
                .OfType<string>()
                // Ignores how often a call comes, and in which order, because both depend on how fast the window draws.
                .Distinct()
                .Order(StringComparer.Ordinal),
        ];

    private static string? Tell(string[] words) => words[2] switch
    {
        "log.error" => words[2],
        "outside.call" => string.Join(' ', words[2..5]),
        "board.shown" => string.Join(' ', words[2..]),
        // Ignores the distance. It may differ by a metre, because frames in the window take as long as the machine needs.
        "run.ended" => string.Join(' ', words.Where(static word => !word.StartsWith("distance=", StringComparison.Ordinal)).Skip(2)),
        _ => null,
    };
}
