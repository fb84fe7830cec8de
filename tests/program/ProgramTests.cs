using System.Diagnostics;

namespace Program.Tests;

/// <summary>The program as its commands start it, in processes of their own.</summary>
public class ProgramTests
{
    private static readonly string Root = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../.."));

    private static async Task<(int Exit, string Lines, string Errors)> Play(params string[] options)
    {
        var program = AppContext.BaseDirectory.Replace(Path.Combine("tests", "program"), "program");
        var start = new ProcessStartInfo("dotnet", [Path.Combine(program, "Program.dll"), "--windowless", .. options])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            // Short lives are over before that pays.
            Environment = { ["DOTNET_TieredPGO"] = "0" },
        };
        using var process = Process.Start(start)!;
        var lines = process.StandardOutput.ReadToEndAsync();
        var errors = process.StandardError.ReadToEndAsync();
        await process.WaitForExitAsync();
        return (process.ExitCode, await lines, await errors);
    }

    [Fact]
    public async Task Two_plays_with_one_seed_print_the_same_lines()
    {
        var script = Path.Combine(Root, "tests/runs/first-runs.txt");
        var plays = await Task.WhenAll(Play("--script", script, "--seed", "7"), Play("--script", script, "--seed", "7"));
        Assert.Equal("", plays[0].Errors);
        Assert.Equal(0, plays[0].Exit);
        Assert.Equal(plays[0].Lines, plays[1].Lines);
        Assert.Equal(3, plays[0].Lines.Split(" run.started ").Length - 1);
        Assert.Matches(@" done frames=\d+ errors=\d+ exceptions=0\n$", plays[0].Lines);
    }

    [Fact]
    public async Task A_player_with_some_runs_finds_more_to_do()
    {
        (string Script, string Kept)[] cases =
        [
            ("prizes.txt", "WheelFortuneSpinCount\t2"),
            ("wardrobe.txt", "it_s_0\t1"),
            ("avenue.txt", "lu2\t1"),
            ("skyline.txt", "attemptsEndCounter\t11"),
            ("runway.txt", "lu2\t1"),
        ];
        await Task.WhenAll(cases.Select(async one =>
        {
            var folder = Directory.CreateTempSubdirectory().FullName;
            var play = await Play("--data", folder, "--seed", "7", "--script", Path.Combine(Root, "tests/runs", one.Script));
            Assert.Equal((one.Script, "", 0), (one.Script, play.Errors, play.Exit));
            Assert.EndsWith("exceptions=0\n", play.Lines);
            Assert.Contains(one.Kept, await File.ReadAllTextAsync(Path.Combine(folder, "preferences.txt")));
            Directory.Delete(folder, true);
        }));
    }

    [Fact]
    public async Task The_rules_of_an_edition_are_told()
    {
        var lines = (await Play("--edition", "Brisolt", "--rules")).Lines.Split('\n');
        Assert.Equal(["Brisolt 25", "EditionSet.Thrown"], lines[..2]);
        Assert.Contains("CharacterEditions.IgnoresPower", lines);
        Assert.DoesNotContain("ResultEditions.GoldRecord", lines);
    }

    [Theory]
    [InlineData(2, "--scene", "Nowhere")]
    [InlineData(2, "--edition", "99")]
    [InlineData(2, "--level", "first")]
    [InlineData(2, "--data", "")]
    [InlineData(0, "--edition", "morvalt", "--level", "2", "--seconds", "1")]
    [InlineData(1, "--script", "fails")]
    public async Task The_exit_tells_how_it_went(int exit, params string[] options)
    {
        var script = Path.GetTempFileName();
        await File.WriteAllTextAsync(script, "0.1 press Nothing");
        var play = await Play([.. options.Select(option => option == "fails" ? script : option)]);
        File.Delete(script);
        Assert.Equal((exit, exit == 0), (play.Exit, play.Errors.Length == 0));
    }
}
