using GameContent;

namespace Program;

internal static class Program
{
    private static int Main(string[] words)
    {
        Options options;
        try
        {
            options = Options.Parse(words);
        }
        catch (FormatException error)
        {
            Console.Error.WriteLine(error.Message);
            return 2;
        }
        return options.Window ? Play(options) : PlayTest.Run(options);
    }

    private static int Play(Options options)
    {
        using var run = new GameRun(new RunOptions
        {
            DataFolder = options.Data ?? Folders.Default(Product.Name),
            Seed = (ulong)DateTime.UtcNow.Ticks,
            Start = null,
            Window = true,
            QuietLog = false,
            Content = Product.Content(options.Edition),
            Hooks = Product.Hooks(),
            Events = options.Events ? Console.Out.WriteLine : null,
        });
        if (options.Level is { } level)
            Product.ChooseLevel(level);
        run.Load(options.Scene);
        run.PlayInWindow();
        return 0;
    }
}
