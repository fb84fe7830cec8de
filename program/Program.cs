using Game;
using GameContent;

namespace Program;

internal static class Program
{
    private static int Main(string[] words)
    {
        try
        {
            var options = Options.Parse(words);
            if (options.Edition is { } edition && !Product.HasEdition(edition))
                throw new OptionException($"There is no edition \"{edition}\".");
            if (options.Rules)
            {
                EditionRules.Write(Enum.Parse<MultiProjectTypeEnum>(options.Edition ?? nameof(MultiProjectTypeEnum.Morvalt), ignoreCase: true));
                return 0;
            }
            return options.Window ? Play(options) : PlayTest.Run(options);
        }
        catch (OptionException error)
        {
            Console.Error.WriteLine(error.Message);
            return 2;
        }
        catch (StartException error)
        {
            Console.Error.WriteLine(error.Message);
            return 1;
        }
    }

    /// <summary>Builds the scene that was asked for, with the level that was asked for.</summary>
    public static void Load(GameRun run, Options options)
    {
        if (!ContentStore.SceneNames.Contains(options.Scene))
            throw new OptionException($"There is no scene \"{options.Scene}\", but: {string.Join(", ", ContentStore.SceneNames)}.");
        if (options.Level is { } level)
            Product.ChooseLevel(level);
        PhysicsWorld.ShowsColliders = options.Colliders;
        run.Load(options.Scene);
    }

    private static int Play(Options options)
    {
        Product.CompileEarly();
        using var run = new GameRun(new RunOptions
        {
            DataFolder = options.Data ?? Folders.Default(Product.Name),
            Seed = options.Seed ?? (ulong)DateTime.UtcNow.Ticks,
            Start = null,
            Window = true,
            Splash = options.Scene == "Main" ? Product.Splash : null,
            QuietLog = false,
            Content = Product.Content(options.Edition),
            Hooks = Product.Hooks(),
            Events = options.Events ? Console.Out.WriteLine : null,
        });
        _ = new CrashReport();
        Load(run, options);
        run.PlayInWindow();
        return 0;
    }
}
