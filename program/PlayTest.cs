using System.Text;
using GameContent;

namespace Program;

/// <summary>Plays the game without a window, by a script, and prints what happens.</summary>
internal static class PlayTest
{
    private const double MaxSeconds = 3600;

    // The script that is used if none is given. Starts a run and holds the finger down until the result shows.
    private const string DefaultScript = """
        wait board.shown board=playMenu 30
        0.5 down 540 700
        wait board.shown board=resultPage 120
        0 up
        3 end
        """;

    public static int Run(Options options, Stream events)
    {
        var output = new StreamWriter(events, new UTF8Encoding(false), bufferSize: 1 << 16) { NewLine = "\n" };
        var text = options.Steps ?? (options.Scene == "Main" ? DefaultScript : "");
        RunScript? script = null;
        using var run = new GameRun(new RunOptions
        {
            DataFolder = options.Data,
            Seed = options.Seed ?? 1,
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
        run.Script = script = Program.Read(text, run, name => SavePicture(options.Pictures, name));
        Program.Load(run, options);
        var max = options.Seconds ?? (text.Length > 0 ? MaxSeconds : 10);
        while (Time.RealNow < max && script.Failure is null && (!script.Done || options.Seconds is not null || text.Length == 0))
        {
            run.Step();
            Flush(output);
        }
        if (options.Materials)
            MaterialReport.Write();
        run.End();
        EventLines.Write("done", ("frames", Time.Frame), ("errors", run.Errors), ("exceptions", run.Exceptions));
        Flush(output);
        if (script.Failure is { } failure)
            return Fail(failure);
        if (!script.Done && options.Seconds is null)
            return Fail("it did not come to its end");
        return run.Exceptions == 0 ? 0 : 1;
    }

    private static void Flush(StreamWriter output)
    {
        try
        {
            output.Flush();
        }
        catch (IOException error)
        {
            throw new OptionException($"The events cannot be written: {error.Message}");
        }
    }

    private static int Fail(string why)
    {
        Console.Error.WriteLine($"The script failed: {why}");
        return 1;
    }

    private static void SavePicture(string? folder, string name)
    {
        if (folder is null)
            return;
        try
        {
            Directory.CreateDirectory(folder);
            GameRun.SavePicture(Path.Combine(folder, Path.GetFileName(name) + ".png"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new OptionException($"The picture \"{name}\" cannot be saved: {error.Message}");
        }
    }
}
