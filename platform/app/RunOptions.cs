namespace Stage;

public sealed class RunOptions
{
    /// <summary>Folder for the stored data. If it is null, the run gets a new temporary folder, which is removed at its end.</summary>
    public string? DataFolder { get; init; }

    public ulong Seed { get; init; } = 1;

    /// <summary>Date and time at the start of the run. Null uses the real time.</summary>
    public DateTime? Start { get; init; } = new DateTime(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>The registration methods of the content assemblies; later ones replace entries.</summary>
    public IReadOnlyList<Action<ContentRegistry>> Content { get; init; } = [];

    public StartHooks Hooks { get; init; } = new();

    /// <summary>Whether to open a window and follow real time.</summary>
    public bool Window { get; init; }

    /// <summary>Elements that the window shows at once, until the first scene is built.</summary>
    public Action<SceneBuilder>? Splash { get; init; }

    /// <summary>Whether a windowless run draws hidden images.</summary>
    public bool Pictures { get; init; }

    /// <summary>Width of the images in pixels. The height is calculated from the width.</summary>
    public int PictureWidth { get; init; } = 1080;

    /// <summary>Receives the event lines. Null turns them off.</summary>
    public Action<string>? Events { get; init; }

    /// <summary>Whether log lines stay out of the console.</summary>
    public bool QuietLog { get; init; } = true;
}
