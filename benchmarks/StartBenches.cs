using System.Diagnostics;
using System.Globalization;

namespace Bench;

internal static class StartBenches
{
    /// <summary>Starts the program N times and measures when the window shows its first frame and when it shows the menu.</summary>
    public static Measurement Start(int n)
    {
        var pictures = new double[n];
        var menus = new double[n];
        for (var i = 0; i < n; i++)
        {
            (pictures[i], menus[i]) = StartOnce();
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{i + 1} picture_ms={pictures[i]:0} menu_ms={menus[i]:0}"));
        }
        Array.Sort(pictures);
        Array.Sort(menus);
        return new Measurement(menus[n / 2], menus[^1], string.Create(CultureInfo.InvariantCulture, $"picture_ms={pictures[n / 2]:0}"));
    }

    private static (double Picture, double Menu) StartOnce()
    {
        var data = Directory.CreateTempSubdirectory("start");
        var program = Path.Combine(AppContext.BaseDirectory, "../../../../program/bin/Release/net10.0/Program.dll");
        // The menu opens before it is drawn. The script ends when the next frame begins, and by then the menu is on the screen.
        var script = Path.Combine(data.FullName, "script.txt");
        File.WriteAllText(script, "wait board.shown board=playMenu 60\n0 end");
        var start = new ProcessStartInfo("dotnet", [program, "--events", "--data", data.FullName, "--script", script])
        {
            RedirectStandardOutput = true,
        };
        // Uses a hidden window if there is no display.
        if (
            OperatingSystem.IsLinux()
            && Environment.GetEnvironmentVariable("DISPLAY") is null
            && Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null
        )
            start.Environment["SDL_VIDEO_DRIVER"] = "offscreen";
        var watch = Stopwatch.StartNew();
        using var process = Process.Start(start)!;
        try
        {
            return (Await("window.shown"), Await("script action=end"));
        }
        finally
        {
            process.Kill();
            process.WaitForExit();
            data.Delete(recursive: true);
        }

        double Await(string happened)
        {
            while (process.StandardOutput.ReadLine() is { } line)
                if (line.Contains(happened, StringComparison.Ordinal))
                    return watch.Elapsed.TotalMilliseconds;
            throw new InvalidOperationException($"The program ended before \"{happened}\".");
        }
    }
}
