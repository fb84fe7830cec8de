using System.Globalization;

namespace Program;

/// <summary>What the command line asks for.</summary>
internal sealed class Options
{
    public bool Window { get; private set; } = true;
    public string Scene { get; private set; } = "Main";
    public string? Script { get; private set; }
    public string? Edition { get; private set; }
    public int? Level { get; private set; }
    public ulong? Seed { get; private set; }
    public string? Data { get; private set; }
    public double? Seconds { get; private set; }
    public string? Pictures { get; private set; }
    public int PictureWidth { get; private set; } = 1080;
    public bool Events { get; private set; }

    /// <summary>At the end, which shaders and materials the scenes use.</summary>
    public bool Materials { get; private set; }

    /// <summary>Only tells which rules the edition follows.</summary>
    public bool Rules { get; private set; }

    /// <summary>Shows what physics sees.</summary>
    public bool Colliders { get; private set; }

    public static Options Parse(string[] words)
    {
        var options = new Options();
        for (var i = 0; i < words.Length; i++)
        {
            string Next() => ++i < words.Length ? words[i] : throw new OptionException($"{words[i - 1]} needs a value.");
            switch (words[i])
            {
                case "--windowless":
                    options.Window = false;
                    break;
                case "--events":
                    options.Events = true;
                    break;
                case "--colliders":
                    options.Colliders = true;
                    break;
                case "--scene":
                    options.Scene = Next();
                    break;
                case "--script":
                    options.Script = Next();
                    break;
                case "--edition":
                    options.Edition = Next();
                    break;
                case "--level":
                    options.Level = Number<int>(Next());
                    break;
                case "--materials":
                    options.Materials = true;
                    break;
                case "--rules":
                    options.Rules = true;
                    break;
                case "--seed":
                    options.Seed = Number<ulong>(Next());
                    break;
                case "--data":
                    options.Data = Next();
                    break;
                case "--seconds":
                    options.Seconds = Number<double>(Next());
                    break;
                case "--picture-width":
                    options.PictureWidth = Number<int>(Next());
                    break;
                case "--pictures":
                    options.Pictures = Next();
                    break;
                default:
                    throw new OptionException($"Unknown option {words[i]}.");
            }
        }
        return options;
    }

    private static T Number<T>(string word) where T : INumber<T> =>
        T.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && !T.IsNegative(number)
            ? number
            : throw new OptionException($"\"{word}\" is no number that fits here.");
}
