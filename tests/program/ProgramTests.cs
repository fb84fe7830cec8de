/*
 * Runs the program with various options and checks its exit code, event lines and error output.
 * Most tests use Play, which runs in the test process; PlayApart starts a process of its own where
 * two runs are compared or an edition's rules matter. Exit code 0 stands for success, 1 for a
 * script that failed while playing, and 2 for wrong input or output that can't be written.
 */
using static Program.Tests.ProgramRun;

namespace Program.Tests;

/// <summary>Tests the program's command line.</summary>
public class ProgramTests
{
    [Fact]
    public async Task Two_runs_with_the_same_seed_print_the_same_lines()
    {
        var script = Path.Combine(Root, "tests/runs/first-runs.txt");
        // The separate process is already running while the same script plays here, and is awaited
        // only afterwards.
        var apart = PlayApart("--script", script, "--seed", "7");
        var play = Play("--script", script, "--seed", "7");
        Assert.Equal(await apart, play);
        Assert.Equal((0, ""), (play.Exit, play.Errors));
        // Splitting at a text gives one part more than the text occurs, hence the 1 taken off.
        Assert.Equal(3, play.Lines.Split(" run.started ").Length - 1);
        Assert.Matches(@" done frames=\d+ errors=\d+ exceptions=0\n$", play.Lines);
    }

    [Fact]
    public async Task Rules_of_an_edition_are_printed()
    {
        var lines = (await PlayApart("--edition", "Brisolt", "--rules")).Lines.Split('\n');
        Assert.Equal(["Brisolt 25", "EditionSet.Thrown"], lines[..2]);
        Assert.Contains("CharacterEditions.IgnoresPower", lines);
        Assert.DoesNotContain("ResultEditions.BlueRecord", lines);
    }

    /// <summary>
    /// The first code that asks for the current edition fixes it for the whole process. The main game's content is registered before that
    /// of the edition, so the main game's registration must not ask.
    /// </summary>
    [Fact]
    public async Task Edition_plays_by_its_own_rules_from_the_start()
    {
        var lines = (await PlayApart("--edition", "Marquesh", "--seconds", "4")).Lines;
        Assert.Contains(" vehicle.jumped speed=0", lines);
    }

    [Theory]
    [InlineData(2, "--scene", "Nowhere")]
    [InlineData(2, "--edition", "99")]
    [InlineData(2, "--edition", "Morvalt,Bexhal")]
    [InlineData(2, "--level", "first")]
    [InlineData(2, "--data", "")]
    [InlineData(0, "--edition", "morvalt", "--level", "2", "--seconds", "1")]
    [InlineData(1, "--script", "fails")]
    [InlineData(2, "--picture-width", "100000")]
    [InlineData(2, "--seconds", "nan")]
    public void Exit_code_tells_success_failure_and_wrong_usage_apart(int exit, params string[] options)
    {
        // The word "fails" in the options is replaced by the path of this script, whose only step
        // presses something that doesn't exist.
        var script = Path.GetTempFileName();
        File.WriteAllText(script, "0.1 press Nothing");
        var play = Play([.. options.Select(option => option == "fails" ? script : option)]);
        File.Delete(script);
        // Errors must be printed exactly when the exit code isn't 0.
        Assert.Equal((exit, exit == 0), (play.Exit, play.Errors.Length == 0));
    }

    [Theory]
    [InlineData("0 clock 1e20")]
    [InlineData("nan up")]
    [InlineData("0 picture one")]
    public void Invalid_script_step_ends_the_program_with_a_message(string step)
    {
        var script = Path.GetTempFileName();
        File.WriteAllText(script, step);
        // The path given for the pictures is that of a file, not a folder. This makes the step "picture" fail.
        var play = Play("--script", script, "--pictures", script);
        File.Delete(script);
        // One line of error output means a plain message, without a stack trace.
        Assert.Equal((2, 1), (play.Exit, play.Errors.Trim().Split('\n').Length));
    }

    [Fact]
    public void Full_disk_ends_the_program_with_a_message()
    {
        var play = Play(new FullDisk(), "--seconds", "1");
        Assert.Equal((2, "The events cannot be written: No space left"), (play.Exit, play.Errors.Trim()));
    }

    /// <summary>
    /// Fails at the first write, through either overload, because the base class would store the
    /// bytes if one were left out. It is a MemoryStream because Play reads the lines back from one.
    /// </summary>
    private sealed class FullDisk : MemoryStream
    {
        public override void Write(ReadOnlySpan<byte> bytes) => throw new IOException("No space left");

        public override void Write(byte[] bytes, int start, int count) => throw new IOException("No space left");
    }
}
