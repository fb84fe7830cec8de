namespace GameContent;

/// <summary>Burns all around. Who jumps through it is cheered for it, and thrown on.</summary>
internal static class FireHoop
{
    private const float Radius = 3.6f;
    private const int Worth = 100;

    /// <summary>Metres: who leaves it out has to buy them.</summary>
    private const float Farther = 30;

    /// <summary>Radians a second at which the flames run around it.</summary>
    private const float Flicker = 7;

    private static readonly Color Ember = Color.Hex("FF4406");

    public static void Put(SceneBuilder s, SceneObject stop, int number)
    {
        var hoop = NightThings.PutHoop(s, stop, Radius, Ember);
        var turn = hoop.Add<RotateConstant>();
        (turn.axis1, turn.angleSpeed) = (Vector3.UnitZ, number % 2 == 0 ? Flicker : -Flicker);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            FireLooks.Burning(s.Object("Fire", hoop, new Vector3(side * Radius, 0, 0)), 0.3f);
        var pass = AirThrow.Put(s, stop, new Vector3(2 * Radius, 2 * Radius, 1.5f));
        (pass.rim, pass.metres) = (hoop, Farther);
        pass.AddRush(s, Ember, Radius);
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
    }
}
