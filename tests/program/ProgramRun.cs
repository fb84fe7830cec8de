using System.Diagnostics;

namespace Program.Tests;

/// <summary>Starts the program as its commands do, in a process of its own.</summary>
internal static class ProgramRun
{
    public static readonly string Root = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../.."));

    public static async Task<(int Exit, string Lines, string Errors)> Play(params string[] options)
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
}
