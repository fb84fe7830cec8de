namespace GameContent;

/// <summary>What the sky is like when somebody comes by again: no two levels in a row have the same.</summary>
internal static class Weather
{
    /// <summary>From round to round.</summary>
    private const int Shift = 3;

    private static readonly Daylight[] Kinds =
    [
        Daylight.Rain with { Name = "showers", Falls = EffectLooks.Rain },
        Daylight.Sunset,
        Daylight.Winter with { Name = "snowfall", HazeStart = 120, HazeEnd = 1000, Falls = static cloud => EffectLooks.Flakes(cloud, Color.White) },
        Daylight.Rose with { Name = "blossoms", Falls = static cloud => EffectLooks.Flakes(cloud, Palette.Pink, Color.White) },
        Daylight.Night,
        Daylight.Afternoon with { Name = "autumn", Falls = static cloud => EffectLooks.Flakes(cloud, Palette.Yellow, Palette.RailRed, Palette.Arrow) },
        Daylight.Dusk,
    ];

    /// <summary>After the first way through all levels, which has the light that each place is made for.</summary>
    public static void Change(SceneBuilder s, LevelSelectController levels)
    {
        var suns = Array.ConvertAll(Kinds, kind => kind.AddSun(s));
        for (var i = 0; i < levels.levelParameters.Length; i++)
        {
            var kind = (i + (levels.TotalLoopCount - 1) * Shift) % Kinds.Length;
            Kinds[kind].ShineOn(levels.levelParameters[i], suns[kind]);
        }
    }
}
