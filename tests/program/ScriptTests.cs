/*
 * Plays every script in the folder tests/runs to its end, each as a test case of its own, and
 * expects exit code 0 and no errors.
 */
using static Program.Tests.ProgramRun;

namespace Program.Tests;

public sealed class ScriptTests
{
    /// <summary>Lines that the player's saved data must contain after certain scripts.</summary>
    private static readonly Dictionary<string, string> Kept = new()
    {
        ["prizes.txt"] = "WheelFortuneSpinCount\t2",
        ["wardrobe.txt"] = "it_s_0\t1",
        ["avenue.txt"] = "lu2\t1",
        ["skyline.txt"] = "attemptsEndCounter\t11",
        ["runway.txt"] = "lu2\t1",
    };

    public static TheoryData<string> Scripts =>
        [.. Directory.EnumerateFiles(Path.Combine(Root, "tests/runs")).Select(static file => Path.GetFileName(file)!)];

    [Theory]
    [MemberData(nameof(Scripts))]
    public void Script_plays_to_its_end(string script)
    {
        // A new folder for each case keeps saved data of one script from changing the course of
        // another.
        var folder = Directory.CreateTempSubdirectory().FullName;
        var play = Play("--data", folder, "--script", Path.Combine(Root, "tests/runs", script));
        Assert.Equal((0, ""), (play.Exit, play.Errors));
        // Scripts without an entry in Kept only have to end cleanly.
        if (Kept.TryGetValue(script, out var line))
            Assert.Contains(line, File.ReadAllText(Path.Combine(folder, "preferences.txt")));
        Directory.Delete(folder, true);
    }
}
