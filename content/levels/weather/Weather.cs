namespace GameContent;

/// <summary>What the sky is like when somebody comes by again: no two levels in a row have the same.</summary>
internal static class Weather
{
    /// <summary>From round to round.</summary>
    private const int Shift = 3;

    /// <summary>Metres: targets stand far out by then, and must be seen from the ramp on.</summary>
    private const float FarHaze = 330;

    private static readonly Daylight[] Kinds =
    [
        Daylight.Rain with { Name = "showers", HazeStart = FarHaze, HazeEnd = 1700, Falls = EffectLooks.Rain },
        Daylight.Sunset,
        Daylight.Winter with { Name = "snowfall", HazeStart = FarHaze, HazeEnd = 1800, Falls = static cloud => EffectLooks.Flakes(cloud, Color.White) },
        Daylight.Rose with { Name = "blossoms", Falls = static cloud => EffectLooks.Flakes(cloud, Palette.Pink, Color.White) },
        Daylight.Night,
        Daylight.Afternoon with { Name = "autumn", Falls = static cloud => EffectLooks.Flakes(cloud, Palette.Yellow, Palette.RailRed, Palette.Arrow) },
        Daylight.Dusk,
    ];

    /// <param name="isKnown">Whether somebody has been in the place of that level before. Otherwise it has the light that it is made for.</param>
    public static void Change(SceneBuilder s, LevelSelectController levels, Func<int, bool> isKnown)
    {
        var suns = new SceneObject?[Kinds.Length];
        for (var i = 0; i < levels.levelParameters.Length; i++)
        {
            if (!isKnown(i))
                continue;
            var kind = (i + (levels.TotalLoopCount - 1) * Shift) % Kinds.Length;
            Kinds[kind].ShineOn(levels.levelParameters[i], suns[kind] ??= Kinds[kind].AddSun(s));
        }
    }
}
