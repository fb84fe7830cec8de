using System.Collections.Concurrent;
using static Program.Tests.ProgramRun;

namespace Program.Tests;

public class ScriptTests
{
    /// <summary>What the player has from a script, where that tells more than its end.</summary>
    private static readonly Dictionary<string, string> Kept = new()
    {
        ["prizes.txt"] = "WheelFortuneSpinCount\t2",
        ["wardrobe.txt"] = "it_s_0\t1",
        ["avenue.txt"] = "lu2\t1",
        ["skyline.txt"] = "attemptsEndCounter\t11",
        ["runway.txt"] = "lu2\t1",
    };

    [Fact]
    public async Task Every_script_comes_to_its_end()
    {
        var failures = new ConcurrentBag<string>();
        var scripts = Directory.EnumerateFiles(Path.Combine(Root, "tests/runs"));
        await Parallel.ForEachAsync(scripts, new ParallelOptions { MaxDegreeOfParallelism = 4 }, async (script, _) =>
        {
            var name = Path.GetFileName(script);
            var folder = Directory.CreateTempSubdirectory().FullName;
            var play = await Play("--data", folder, "--script", script);
            if (play.Exit != 0 || play.Errors.Length > 0)
                failures.Add($"{name}: {play.Errors}");
            else if (Kept.TryGetValue(name, out var line) && !File.ReadAllText(Path.Combine(folder, "preferences.txt")).Contains(line))
                failures.Add($"{name}: {line.Replace('\t', ' ')} is not stored");
            Directory.Delete(folder, true);
        });
        Assert.Empty(failures);
    }
}
