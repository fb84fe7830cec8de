namespace Stage;

public sealed class RunOptions
{
    /// <summary>None: a new temporary folder that goes with the run.</summary>
    public string? DataFolder { get; init; }

    public ulong Seed { get; init; } = 1;

    /// <summary>Wall clock at the start; none follows the real one.</summary>
    public DateTime? Start { get; init; } = new DateTime(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>The registration methods of the content assemblies; later ones replace entries.</summary>
    public IReadOnlyList<Action<ContentRegistry>> Content { get; init; } = [];

    public StartHooks Hooks { get; init; } = new();

    /// <summary>Opens a window and follows real time.</summary>
    public bool Window { get; init; }

    /// <summary>Elements that the window shows at once, until the first scene is built.</summary>
    public Action<SceneBuilder>? Splash { get; init; }

    /// <summary>Draws off screen in a windowless run.</summary>
    public bool Pictures { get; init; }

    /// <summary>In pixels; the height follows.</summary>
    public int PictureWidth { get; init; } = 1080;

    /// <summary>Where event lines go; none: off.</summary>
    public Action<string>? Events { get; init; }

    /// <summary>Log lines stay out of the console.</summary>
    public bool QuietLog { get; init; } = true;
}
