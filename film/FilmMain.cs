/*
 * Lets a scripted player play up to eight runs, until one is won, and saves pictures at a regular
 * interval. The pictures of a lost run are deleted before the next run, so the folder ends up with
 * those of the won run or, if none is won, of the eighth.
 */
using System.Globalization;
using GameContent;

namespace Bench;

internal static class FilmMain
{
    // film EDITION OUT LEVEL EACH SEED
    private static int Main(string[] args)
    {
        var edition = args[0] == "Morvalt" ? null : args[0];
        var level = int.Parse(args[2], CultureInfo.InvariantCulture);
        var each = double.Parse(args[3], CultureInfo.InvariantCulture);
        var seed = args.Length > 4 ? ulong.Parse(args[4], CultureInfo.InvariantCulture) : 1;
        Directory.CreateDirectory(args[1]);
        using var player = new ScriptedPlayer(seed, draws: true, edition: edition, before: () => { if (level > 0) Product.ChooseLevel(level); }) { Style = PlayStyle.Steers };
        var (next, count, run) = (0.0, 0, 0);
        player.MenuStands = () => { next = Time.RealNow; };
        player.Frame = () =>
        {
            // Zero means that the menu has not appeared in this run yet, so nothing is saved
            // before that.
            if (next == 0 || Time.RealNow < next)
                return;
            // Counts from the planned time and not from the current one, so that a late frame does
            // not delay all later pictures.
            next += each;
            Gpu.SetPixels(true);
            GameRun.SavePicture(Path.Combine(args[1], $"{run:00}-{++count:000}.png"));
            Gpu.SetPixels(false);
        };
        player.FrameBegins = static () => Gpu.SetPixels(false);
        for (run = 1; run <= 8; run++)
        {
            (next, count) = (0, 0);
            var played = player.Play();
            Console.WriteLine($"run {run} {played}");
            if (played.Won)
                break;
            if (run < 8)
                foreach (var file in Directory.GetFiles(args[1], $"{run:00}-*.png"))
                    File.Delete(file);
        }
        return 0;
    }
}
