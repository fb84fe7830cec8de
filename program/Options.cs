using System.Globalization;

namespace Program;

/// <summary>The options of the command line and of a script's first line.</summary>
internal sealed class Options
{
    private const int MaxPictureWidth = 4096;

    private sealed record Option(string Name, string Value, string Help, Action<Options, string> Take);

    private static readonly Option[] Common =
    [
        new("--edition", "NAME", "another game of the same parts, by name or number", static (o, word) => o.Edition = word),
        new("--level", "N", "a level, from 0 on", static (o, word) => o.Level = Number<int>(word)),
        new(
            "--runs",
            "N",
            "a player who has had so many runs, with an upgrade of each kind after each",
            static (o, word) => o.Runs = Number<int>(word)
        ),
        new("--scene", "NAME", "another scene than the game's", static (o, word) => o.Scene = word),
        new("--script", "FILE", "plays what the file says; its first line may hold options", static (o, word) => o.Script = word),
        new("--seed", "N", "the same number gives the same chances", static (o, word) => o.Seed = Number<ulong>(word)),
        new("--data", "DIR", "the folder of save and log", static (o, word) => o.Data = word),
        new("--offline", "", "as on a device without a connection", static (o, _) => o.Offline = true),
        new("--colliders", "", "shows what physics sees", static (o, _) => o.Colliders = true),
        new("--events", "", "prints a line for each event, as ./playtest always does", static (o, _) => o.Events = true),
        new("--rules", "", "only tells which rules the edition follows", static (o, _) => o.Rules = true),
        new("--help", "", "only tells the options", static (o, _) => o.Help = true),
    ];

    private static readonly Option[] Windowless =
    [
        new("--windowless", "", "without a window, as ./playtest", static (o, _) => o.Window = false),
        new("--pictures", "DIR", "where pictures of the script go", static (o, word) => o.Pictures = word),
        new("--picture-width", "N", "in pixels", static (o, word) => o.PictureWidth = Width(word)),
        new("--seconds", "S", "ends after that time", static (o, word) => o.Seconds = Number<double>(word)),
        new("--materials", "", "tells at the end which shaders and materials the scenes use", static (o, _) => o.Materials = true),
    ];

    public bool Window { get; private set; } = true;
    public string Scene { get; private set; } = "Main";
    public string? Script { get; private set; }
    public string? Edition { get; private set; }
    public int? Level { get; private set; }
    public int? Runs { get; private set; }
    public ulong? Seed { get; private set; }
    public string? Data { get; private set; }
    public double? Seconds { get; private set; }
    public string? Pictures { get; private set; }
    public int PictureWidth { get; private set; } = 1080;
    public bool Events { get; private set; }
    public bool Materials { get; private set; }
    public bool Offline { get; private set; }
    public bool Colliders { get; private set; }
    public bool Rules { get; private set; }
    public bool Help { get; private set; }

    /// <summary>The text of the script that plays the game.</summary>
    public string? Steps { get; private set; }

    /// <summary>Parses the command line. Its options override those in the script's first line.</summary>
    public static Options Parse(string[] words)
    {
        var options = new Options();
        options.Take(words);
        if (options.Script is not { } file)
            return options;
        var text = ReadScript(file);
        if (RunScript.StartOf(text) is { Length: > 0 } start)
        {
            options.Take(start);
            options.Take(words);
        }
        options.Steps = text;
        return options;
    }

    private void Take(string[] words)
    {
        for (var i = 0; i < words.Length; i++)
        {
            var name = words[i];
            var option = Array.Find([.. Common, .. Windowless], option => option.Name == name) ??
                throw new OptionException($"There is no option {name}, but:\n{Describe()}");
            if (option.Value.Length > 0 && (++i == words.Length || words[i].Length == 0))
                throw new OptionException($"{name} needs a value.");
            option.Take(this, words[i]);
        }
    }

    public static string Describe() => $"{Describe(Common)}\nOnly without a window:\n{Describe(Windowless)}";

    private static string Describe(Option[] options) =>
        string.Join('\n', options.Select(static option => $"  {option.Name + " " + option.Value,-22} {option.Help}"));

    private static string ReadScript(string file)
    {
        try
        {
            return File.ReadAllText(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new OptionException(error.Message);
        }
    }

    private static int Width(string word) =>
        Number<int>(word) is > 0 and <= MaxPictureWidth and var width
            ? width
            : throw new OptionException($"Pictures can be 1 to {MaxPictureWidth} pixels wide, not {word}.");

    private static T Number<T>(string word) where T : INumber<T> =>
        T.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && T.IsFinite(number) && !T.IsNegative(number)
            ? number
            : throw new OptionException($"\"{word}\" is no number that fits here.");
}
