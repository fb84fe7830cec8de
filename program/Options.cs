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
    public ulong Seed { get; private set; } = 1;
    public string? Data { get; private set; }
    public double? Seconds { get; private set; }
    public string? Pictures { get; private set; }
    public int PictureWidth { get; private set; } = 1080;
    public bool Events { get; private set; }

    public static Options Parse(string[] words)
    {
        var options = new Options();
        for (var i = 0; i < words.Length; i++)
        {
            string Next() => ++i < words.Length ? words[i] : throw new FormatException($"{words[i - 1]} needs a value.");
            switch (words[i])
            {
                case "--windowless":
                    options.Window = false;
                    break;
                case "--events":
                    options.Events = true;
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
                    options.Level = int.Parse(Next(), NumberStyles.None, CultureInfo.InvariantCulture);
                    break;
                case "--seed":
                    options.Seed = ulong.Parse(Next(), NumberStyles.None, CultureInfo.InvariantCulture);
                    break;
                case "--data":
                    options.Data = Next();
                    break;
                case "--seconds":
                    options.Seconds = double.Parse(Next(), NumberStyles.Float, CultureInfo.InvariantCulture);
                    break;
                case "--picture-width":
                    options.PictureWidth = int.Parse(Next(), NumberStyles.None, CultureInfo.InvariantCulture);
                    break;
                case "--pictures":
                    options.Pictures = Next();
                    break;
                default:
                    throw new FormatException($"Unknown option {words[i]}.");
            }
        }
        return options;
    }
}
