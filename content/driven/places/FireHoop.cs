namespace GameContent;

/// <summary>Burns all around. Who jumps through it is cheered for it, and thrown on.</summary>
internal static class FireHoop
{
    private const int Worth = 30;

    // Metres
    private const float Radius = 3.6f;
    private const float SlopeRadius = 2.7f;

    /// <summary>Radians a second at which the flames run around it.</summary>
    private const float Flicker = 7;

    private static readonly Color Ember = Color.Hex("FF4406");

    /// <summary>In the air.</summary>
    public static AirThrow Put(SceneBuilder s, SceneObject stop, int number)
    {
        var pass = Light(s, stop, Radius, number % 2 == 0 ? Flicker : -Flicker);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            FireLooks.Burning(s.Object("Fire", pass.rim, new Vector3(side * Radius, 0, 0)), 0.3f);
        return pass;
    }

    /// <summary>Stands on a ramp, before the jump; without smoke, through which one would not see the next.</summary>
    public static void PutOnSlope(SceneBuilder s, SceneObject row)
    {
        var place = s.Object("Hoop", row, new Vector3(0, SlopeRadius * 0.9f, 0));
        // Who has ridden through it looks ahead.
        place.Add<ClearView>().near = 6;
        var pass = Light(s, place, SlopeRadius, Flicker);
        // His wheels stay on the ramp.
        pass.lift = 0;
        pass.push = 0.01f;
    }

    /// <summary>Only to be looked at, before whoever waits.</summary>
    public static void PutAtStart(SceneBuilder s, SceneObject track, Vector3 at)
    {
        var place = s.Object("StartHoop", track, at + new Vector3(0, SlopeRadius * 0.9f, 0));
        place.Add<ClearView>().near = 6;
        Burn(s, place, SlopeRadius, Flicker);
    }

    private static AirThrow Light(SceneBuilder s, SceneObject place, float radius, float flicker)
    {
        var rim = Burn(s, place, radius, flicker);
        var pass = AirThrow.Put(s, place, new Vector3(2 * radius, 2 * radius, 1.5f));
        pass.rim = rim;
        pass.AddRush(s, Ember, radius);
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
        return pass;
    }

    private static SceneObject Burn(SceneBuilder s, SceneObject place, float radius, float flicker)
    {
        var rim = s.Object("Rim", place);
        BurningHoop.AddFlames(s, rim, radius, Flicker / 3);
        var turn = NightThings.PutHoop(s, rim, radius, Ember).Add<RotateConstant>();
        turn.axis1 = Vector3.UnitZ;
        turn.angleSpeed = flicker;
        return rim;
    }
}
