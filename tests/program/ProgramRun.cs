using System.Diagnostics;
using System.Text;

namespace Program.Tests;

/// <summary>Starts the program like the commands `play` and `playtest`.</summary>
internal static class ProgramRun
{
    public static readonly string Root = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../.."));

    /// <summary>Plays in this process, so that the game's code is compiled only once for all tests.</summary>
    public static (int Exit, string Lines, string Errors) Play(params string[] options) => Play(new MemoryStream(), options);

    /// <param name="lines">Receives the event lines.</param>
    public static (int Exit, string Lines, string Errors) Play(MemoryStream lines, params string[] options)
    {
        var errors = new StringWriter();
        Console.SetError(errors);
        FreshRun.Prepare();
        var exit = Program.Run(["--windowless", .. options], lines);
        return (exit, Encoding.UTF8.GetString(lines.ToArray()), errors.ToString());
    }

    /// <summary>Plays in a separate process.</summary>
    public static async Task<(int Exit, string Lines, string Errors)> PlayApart(params string[] options)
    {
        using var process = Process.Start(Command(["--windowless", .. options]))!;
        var lines = process.StandardOutput.ReadToEndAsync();
        var errors = process.StandardError.ReadToEndAsync();
        await process.WaitForExitAsync();
        return (process.ExitCode, await lines, await errors);
    }

    /// <summary>
    /// Plays with the real window's loop, but without a display. The window stays open after the script, so the game is ended by a
    /// signal.
    /// </summary>
    public static async Task<(int Exit, string Lines)> PlayInWindow(string script, TimeSpan limit)
    {
        var start = Command(["--events", "--script", script]);
        start.Environment["SDL_VIDEO_DRIVER"] = "offscreen";
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        using var process = Process.Start(start)!;
        // Error output isn't needed, but it must be read: a full pipe would block the game.
        process.ErrorDataReceived += static (_, _) => { };
        process.BeginErrorReadLine();
        using var timeout = new CancellationTokenSource(limit);
        var lines = new StringBuilder();
        try
        {
            while (await process.StandardOutput.ReadLineAsync(timeout.Token) is { } line)
            {
                lines.Append(line).Append('\n');
                if (line.EndsWith(" script action=end", StringComparison.Ordinal))
                    Process.Start("kill", ["-TERM", $"{process.Id}"]).Dispose();
            }
            await process.WaitForExitAsync(timeout.Token);
            return (process.ExitCode, lines.ToString());
        }
        catch (OperationCanceledException)
        {
            var last = lines.ToString().TrimEnd().Split('\n')[^1];
            throw new TimeoutException($"The game in the window did not end within {limit.TotalMinutes} minutes. Its last event: {last}");
        }
        finally
        {
            process.Kill();
        }
    }

    private static ProcessStartInfo Command(string[] options)
    {
        var program = AppContext.BaseDirectory.Replace(Path.Combine("tests", "program"), "program");
        return new ProcessStartInfo("dotnet", [Path.Combine(program, "Program.dll"), .. options])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
    }
}
