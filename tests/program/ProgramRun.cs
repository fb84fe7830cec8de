using System.Diagnostics;
using System.Text;

namespace Program.Tests;

/// <summary>Starts the program as its commands do.</summary>
internal static class ProgramRun
{
    public static readonly string Root = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../.."));

    /// <summary>In this process: the code of the game is compiled once for all plays.</summary>
    public static (int Exit, string Lines, string Errors) Play(params string[] options)
    {
        var lines = new MemoryStream();
        var errors = new StringWriter();
        Console.SetError(errors);
        FreshRun.Prepare();
        var exit = Program.Run(["--windowless", .. options], lines);
        return (exit, Encoding.UTF8.GetString(lines.ToArray()), errors.ToString());
    }

    /// <summary>In a process of its own.</summary>
    public static async Task<(int Exit, string Lines, string Errors)> PlayApart(params string[] options)
    {
        var program = AppContext.BaseDirectory.Replace(Path.Combine("tests", "program"), "program");
        var start = new ProcessStartInfo("dotnet", [Path.Combine(program, "Program.dll"), "--windowless", .. options])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using var process = Process.Start(start)!;
        var lines = process.StandardOutput.ReadToEndAsync();
        var errors = process.StandardError.ReadToEndAsync();
        await process.WaitForExitAsync();
        return (process.ExitCode, await lines, await errors);
    }
}
