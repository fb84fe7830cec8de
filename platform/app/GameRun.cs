namespace Stage;

/// <summary>One run of the game. Only one run can exist at a time. Without a window, the game runs as fast as the computer can.</summary>
public sealed class GameRun : IDisposable
{
    private static GameRun? _current;

    private readonly RunOptions _options;
    private readonly string? _temporary;
    private readonly SynchronizationContext? _contextBefore;
    private FolderLock? _folder;
    private bool _started;
    private bool _ended;

    public GameRun(RunOptions? options = null)
    {
        if (_current is not null)
            throw new InvalidOperationException("A run is already going on in this process.");
        _current = this;
        _options = options ?? new RunOptions();
        if (_options.DataFolder is null)
            _temporary = Directory.CreateTempSubdirectory("run").FullName;
        _contextBefore = SynchronizationContext.Current;
        try
        {
            Folders.Use(_options.DataFolder ?? _temporary!);
            _folder = new FolderLock(Folders.Data);
        }
        catch
        {
            _current = null;
            throw;
        }
        EngineLog.Quiet = _options.QuietLog;
        EngineLog.Open(Folders.Data);
        EventLines.Output = _options.Events;
        Chance.Seed(_options.Seed);
        Clock.StartAt(_options.Start);
        DeviceFacts.Reset(_options.Window);
        Preferences.Open(Folders.Data, separately: _options.Window);
        SynchronizationContext.SetSynchronizationContext(GameLoop.MainThread);
        AppDomain.CurrentDomain.UnhandledException += LogCrash;
        TaskScheduler.UnobservedTaskException += LogUnobserved;
        try
        {
            foreach (var register in _options.Content)
                register(new ContentRegistry());
            DeviceFacts.ReadFile(Path.Combine(Folders.Data, "device.txt"));
            Subsystems.Start(_options);
            if (_options is { Window: true, Splash: { } splash })
                ShowSplash(splash);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>A simulated finger, with which tests and scripts press things on the screen.</summary>
    public ScriptedPointer Pointer { get; } = new();

    /// <summary>Timed actions that replace those of a player, such as presses. They are carried out before each frame.</summary>
    public RunScript? Script { get; set; }

    public int Errors => EngineLog.Errors;

    public int Exceptions => EngineLog.Exceptions;

    /// <summary>The exceptions logged so far, each listed only once, with their stack traces.</summary>
    public string[] Failures => EngineLog.Failures;

    /// <summary>
    /// Shows a scene while the game starts. Its objects are removed when the game begins, but the window keeps its image.
    /// </summary>
    private static void ShowSplash(Action<SceneBuilder> build)
    {
        Scenes.Build("splash", -1, build);
        Subsystems.ShowAtOnce();
        Scenes.Clear();
    }

    /// <summary>Starts the game with a registered scene, and calls the start hooks before and after loading it.</summary>
    public void Load(string scene)
    {
        if (_started)
        {
            Scenes.Load(scene);
            Scenes.RunQueue();
            return;
        }
        _started = true;
        RunAll(_options.Hooks.ProgramLoaded);
        RunAll(_options.Hooks.BeforeFirstScene);
        Scenes.Load(scene);
        Scenes.RunFirst();
        RunAll(_options.Hooks.AfterFirstScene);
        Scenes.RunQueue();
    }

    /// <summary>Loads a small scene for tests, in addition to those already loaded.</summary>
    public Scene Load(Action<SceneBuilder> build)
    {
        _started = true;
        return Scenes.Build("test", -1, build) ?? throw new InvalidOperationException("The scene could not be built; the log tells why.");
    }

    private static void RunAll(List<Action> hooks)
    {
        foreach (var hook in hooks)
        {
            try
            {
                hook();
            }
            catch (Exception error)
            {
                EngineLog.Failure(null, error);
            }
        }
    }

    /// <summary>Runs the game for this many frames. While the game is paused, only real time passes.</summary>
    public void Step(int turns = 1)
    {
        for (var i = 0; i < turns; i++)
            Turn(draw: false);
    }

    internal static void Turn(bool draw)
    {
        _current?.Script?.Advance();
        Pages.RunAnswers();
        Presence.Update();
        if (!Notices.Paused)
        {
            GameLoop.Frame(draw);
            return;
        }
        Reminders.ShowDue();
        // Draws even though the game is paused, because the page that paused it must be visible.
        Time.PassTurn();
        if (draw)
            Subsystems.Draw();
    }

    public bool StepUntil(Func<bool> condition, double seconds)
    {
        for (var end = Time.RealNow + seconds; !condition();)
        {
            if (Time.Reached(Time.RealNow, end))
                return false;
            Step();
        }
        return true;
    }

    /// <summary>Simulates that the player leaves the game for the given time.</summary>
    public void Pause(double seconds)
    {
        Notices.Pause();
        Time.JumpReal(seconds);
        Notices.Resume();
    }

    /// <summary>
    /// Presses the middle of the active interface element whose path ends with the given one, for example "PlayMenu/Play".
    /// </summary>
    public bool TryPress(string path) => Subsystems.TryPress(this, path);

    /// <summary>Presses and releases the key with this name. Returns false if there is no such key.</summary>
    public bool TryPressKey(string name) => Subsystems.TryPressKey(name);

    /// <summary>Writes the image of the last frame to a PNG file.</summary>
    public static void SavePicture(string file) => Subsystems.SavePicture(file);

    /// <summary>Whether somebody has tried to start the game again. The window then comes to the front.</summary>
    internal static bool TakeCall() => _current?._folder?.TakeCall() == true;

    /// <summary>Runs the game at normal speed until the player closes the window.</summary>
    public void PlayInWindow() => Subsystems.PlayInWindow(this);

    /// <summary>
    /// Ends the run as if the player quit: calls OnQuit on the components, destroys all objects and saves. Errors that occur meanwhile are
    /// still counted.
    /// </summary>
    public void End()
    {
        if (_ended)
            return;
        _ended = true;
        Notices.Quit();
        Scenes.Clear();
        Scenes.ClearPersistent();
        Preferences.Flush();
    }

    private static void LogCrash(object sender, UnhandledExceptionEventArgs crash) =>
        EngineLog.Error($"The program ends by an error: {crash.ExceptionObject}");

    private static void LogUnobserved(object? sender, UnobservedTaskExceptionEventArgs failure)
    {
        EngineLog.Failure(null, failure.Exception);
        failure.SetObserved();
    }

    public void Dispose()
    {
        if (!ReferenceEquals(_current, this))
            return;
        End();
        AppDomain.CurrentDomain.UnhandledException -= LogCrash;
        TaskScheduler.UnobservedTaskException -= LogUnobserved;
        GameLoop.MainThread.Reset();
        Preferences.Close();
        _folder?.Dispose();
        Subsystems.Reset();
        EngineLog.Close();
        EventLines.Output = null;
        EngineObject.CurrentRun++;
        SynchronizationContext.SetSynchronizationContext(_contextBefore);
        _current = null;
        if (_temporary is not null)
            Directory.Delete(_temporary, recursive: true);
    }
}
