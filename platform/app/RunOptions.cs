namespace Stage;

public sealed class RunOptions
{
    /// <summary>Folder for the stored data. If it is null, the run gets a new temporary folder, which is removed at its end.</summary>
    public string? DataFolder { get; init; }

    public ulong Seed { get; init; } = 1;

    /// <summary>Date and time at the start of the run. Null uses the real time.</summary>
    public DateTime? Start { get; init; } = new DateTime(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>Functions that register the game's content, such as scenes. If two register the same name, the later one wins.</summary>
    public IReadOnlyList<Action<ContentRegistry>> Content { get; init; } = [];

    public StartHooks Hooks { get; init; } = new();

    /// <summary>Whether to open a window and follow real time.</summary>
    public bool Window { get; init; }

    /// <summary>Builds the splash screen, which the window shows until the first scene is ready.</summary>
    public Action<SceneBuilder>? Splash { get; init; }

    /// <summary>Whether a run without a window draws images, so that they can be saved to files.</summary>
    public bool Pictures { get; init; }

    /// <summary>Width of the images in pixels. The height is calculated from the width.</summary>
    public int PictureWidth { get; init; } = 1080;

    /// <summary>Receives a line of text for each event of the run, such as a crash. Null turns these lines off.</summary>
    public Action<string>? Events { get; init; }

    /// <summary>Whether log lines stay out of the console.</summary>
    public bool QuietLog { get; init; } = true;
}
