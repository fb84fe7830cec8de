using Game;
using GameContent;
using SDL;

namespace Program;

internal static class Program
{
    private static int Main(string[] words) => Run(words, Console.OpenStandardOutput());

    /// <param name="events">Receives the event lines of a run without a window.</param>
    public static int Run(string[] words, Stream events)
    {
        try
        {
            var options = Options.Parse(words);
            if (options.Help)
            {
                Console.WriteLine(Options.Describe());
                return 0;
            }
            if (options.Edition is { } edition && !Product.HasEdition(edition))
                throw new OptionException($"There is no edition \"{edition}\".");
            if (options.Rules)
            {
                EditionRules.Write(
                    Enum.Parse<MultiProjectTypeEnum>(options.Edition ?? nameof(MultiProjectTypeEnum.Morvalt), ignoreCase: true)
                );
                return 0;
            }
            return options.Window ? Play(options) : PlayTest.Run(options, events);
        }
        catch (OptionException error)
        {
            Complain(error.Message);
            return 2;
        }
        catch (StartException error)
        {
            Complain(error.Message);
            return 1;
        }
    }

    /// <summary>
    /// Writes to the console why the game can't start. If there is no console, as in the published game on Windows, a message box shows it.
    /// </summary>
    private static unsafe void Complain(string reason)
    {
        Console.Error.WriteLine(reason);
        if (ReferenceEquals(Console.OpenStandardError(), Stream.Null))
            SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, Product.Name, reason, null);
    }

    /// <summary>Loads the requested scene and level.</summary>
    public static void Load(GameRun run, Options options)
    {
        if (!ContentStore.SceneNames.Contains(options.Scene))
            throw new OptionException($"There is no scene \"{options.Scene}\", but: {string.Join(", ", ContentStore.SceneNames)}.");
        if (options.Level is { } level)
            Product.ChooseLevel(level);
        if (options.Runs is { } runs)
            Product.PlayBefore(runs, options.Level ?? 0);
        PhysicsWorld.ShowsColliders = options.Colliders;
        DeviceFacts.NetworkReachable = !options.Offline;
        run.Load(options.Scene);
    }

    private static int Play(Options options)
    {
        RunScript? script = null;
        // The options --script and --runs don't touch the player's saved game.
        var isTrial = options.Script is not null || options.Runs is not null;
        using var run = new GameRun(new RunOptions
        {
            DataFolder = options.Data ?? (isTrial ? null : Folders.Default(Product.NameOf(options.Edition))),
            Seed = options.Seed ?? (ulong)DateTime.UtcNow.Ticks,
            Start = null,
            Window = true,
            Splash = options.Scene == "Main" ? Product.Splash : null,
            QuietLog = false,
            Content = Product.Content(options.Edition),
            Hooks = Product.Hooks(),
            Events = options.Events || options.Script is not null ? See : null,
        });
        _ = new CrashReport();
        if (options.Steps is { } steps)
            run.Script = script = Read(steps, run, static _ => { });
        Load(run, options);
        Product.CompileEarly();
        run.PlayInWindow();
        if (script?.Failure is not { } failure)
            return 0;
        Console.Error.WriteLine($"The script failed: {failure}");
        return 1;

        void See(string line)
        {
            if (options.Events)
                Print(line);
            script?.See(line);
        }
    }

    private static void Print(string line)
    {
        try
        {
            Console.WriteLine(line);
        }
        catch (IOException)
        {
            // The terminal may be closed, or its output may go to a full disk. The game goes on without the line.
        }
    }

    public static RunScript Read(string steps, GameRun run, Action<string> picture)
    {
        try
        {
            return new RunScript(run, steps, picture);
        }
        catch (FormatException error)
        {
            throw new OptionException($"The script cannot be read: {error.Message}");
        }
    }
}
