namespace GameContent;

/// <summary>A burning hoop. Jumping through it pays coins and adds speed.</summary>
internal static class FireHoop
{
    private const int Coins = 30;

    /// <summary>Radius of hoops in the air, in metres.</summary>
    private const float Radius = 3.6f;

    /// <summary>Radius of hoops on the ramp, in metres.</summary>
    private const float SlopeRadius = 2.7f;

    /// <summary>How fast the flames run around the hoop, in radians per second.</summary>
    private const float FlameSpeed = 7;

    private static readonly Color Ember = Color.Hex("FF4406");

    /// <summary>Puts a hoop in the air.</summary>
    public static AirThrow Put(SceneBuilder s, SceneObject stop, int number)
    {
        var pass = MakeHoop(s, stop, Radius, number % 2 == 0 ? FlameSpeed : -FlameSpeed);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            FireLooks.Burning(s.Object("Fire", pass.rim, new Vector3(side * Radius, 0, 0)), 0.3f);
        return pass;
    }

    /// <summary>Puts a hoop on the ramp. It has no smoke, which would hide the next hoop.</summary>
    public static void PutOnSlope(SceneBuilder s, SceneObject row)
    {
        var place = s.Object("Hoop", row, new Vector3(0, SlopeRadius * 0.9f, 0));
        // Hide the hoop once the rider is through, so that it doesn't block the view ahead.
        place.Add<ClearView>().near = 6;
        var pass = MakeHoop(s, place, SlopeRadius, FlameSpeed);
        // Hoops on the ramp add no upward speed, so that the wheels stay on the ramp.
        pass.lift = 0;
        pass.push = 0.01f;
    }

    /// <summary>Puts a hoop at the start. It is only decoration.</summary>
    public static void PutAtStart(SceneBuilder s, SceneObject track, Vector3 at)
    {
        var place = s.Object("StartHoop", track, at + new Vector3(0, SlopeRadius * 0.9f, 0));
        place.Add<ClearView>().near = 6;
        MakeRim(s, place, SlopeRadius, FlameSpeed);
    }

    private static AirThrow MakeHoop(SceneBuilder s, SceneObject place, float radius, float flicker)
    {
        var rim = MakeRim(s, place, radius, flicker);
        var pass = AirThrow.Put(s, place, new Vector3(2 * radius, 2 * radius, 1.5f));
        pass.rim = rim;
        pass.AddRush(s, Ember, radius);
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Coins, Coins);
        return pass;
    }

    private static SceneObject MakeRim(SceneBuilder s, SceneObject place, float radius, float flicker)
    {
        var rim = s.Object("Rim", place);
        BurningHoop.AddFlames(s, rim, radius, FlameSpeed / 3);
        var turn = NightThings.PutHoop(s, rim, radius, Ember).Add<RotateConstant>();
        turn.axis1 = Vector3.UnitZ;
        turn.angleSpeed = flicker;
        return rim;
    }
}
