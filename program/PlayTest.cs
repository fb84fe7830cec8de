using System.Text;
using GameContent;

namespace Program;

/// <summary>Plays the game without a window, by a script, and prints what happens.</summary>
internal static class PlayTest
{
    // Starts a run and holds the finger down until the result shows.
    private const string DefaultScript = """
        wait board.shown board=playMenu 30
        0.5 down 540 700
        wait board.shown board=resultPage 120
        0 up
        3 end
        """;

    public static int Run(Options options)
    {
        var output = new StreamWriter(Console.OpenStandardOutput(), new UTF8Encoding(false), bufferSize: 1 << 16) { NewLine = "\n" };
        RunScript? script = null;
        using var run = new GameRun(new RunOptions
        {
            DataFolder = options.Data,
            Seed = options.Seed,
            Content = Product.Content(options.Edition),
            Hooks = Product.Hooks(),
            Pictures = options.Pictures is not null,
            PictureWidth = options.PictureWidth,
            QuietLog = true,
            Events = line =>
            {
                output.WriteLine(line);
                script?.See(line);
            },
        });
        var text = options.Script is { } file ? File.ReadAllText(file) : options.Scene == "Main" ? DefaultScript : "";
        script = new RunScript(run, text, name => SavePicture(options.Pictures, name));
        if (options.Level is { } level)
            Product.ChooseLevel(level);
        run.Load(options.Scene);
        var most = options.Seconds ?? (text.Length > 0 ? 3600 : 10);
        while (Time.RealNow < most && script.Failure is null && (!script.Done || options.Seconds is not null || text.Length == 0))
        {
            script.Advance();
            run.Step();
        }
        EventLines.Write("done", ("frames", Time.Frame), ("errors", run.Errors), ("exceptions", run.Exceptions));
        output.Flush();
        if (script.Failure is { } failure)
            Console.Error.WriteLine($"The script failed: {failure}");
        return script.Failure is null && run.Exceptions == 0 ? 0 : 1;
    }

    private static void SavePicture(string? folder, string name)
    {
        if (folder is null)
            return;
        Directory.CreateDirectory(folder);
        GameRun.SavePicture(Path.Combine(folder, Path.GetFileName(name) + ".png"));
    }
}
