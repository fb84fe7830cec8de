namespace GameContent;

/// <summary>Round cloths on springs that the film crew has put before the target, one more from level to level: whoever comes down or slides onto one flies on, and is paid for it.</summary>
internal static class Bouncers
{
    private const float Radius = 4.2f;
    private const int Worth = 40;

    /// <summary>Shares of the way to the target.</summary>
    private static readonly float[] Places = [0.66f, 0.5f];

    /// <summary>He gets about as far as he would have slid.</summary>
    private static readonly Vector3 Throw = new(0, 10, 9);

    public static void Put(SceneBuilder s, SceneObject scenery, float distance)
    {
        for (var i = 0; i < Math.Min(LevelSelectController.CurrentLevelIndex, Places.Length); i++)
        {
            var cloth = s.Put("Bouncer", s.Shared("mesh bouncer", Look), Paints.Gloss, scenery, new Vector3(0, 0, distance * Places[i]));
            cloth.AddZone(new Vector3(0, 0.6f, 0), new Vector3(2 * Radius, 1.2f, 1.6f * Radius));
            var spring = cloth.Add<TrampolineTrigger>();
            (spring.ragdollVelocityAfterBounce, spring.ragdollAngularVelocityMultiplierFactor, spring.clipsOnTrigger) = (Throw, 1, [ClipType.bounceCartoon]);
            cloth.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
        }
    }

    private static Mesh Look()
    {
        const int corners = 20;
        var mesh = new MeshBuilder(993) { Variation = 0.02f };
        mesh.Paint(Palette.Dark).Cylinder(default, Radius, 0.35f, corners).Paint(Palette.Yellow).Cylinder(default, Radius * 0.4f, 0.38f, corners);
        for (var i = 0; i < corners; i++)
        {
            var ((sin, cos), (next, ahead)) = (MathF.SinCos(i * MathF.Tau / corners), MathF.SinCos((i + 1) * MathF.Tau / corners));
            mesh.Paint(i % 4 < 2 ? Palette.ConeOrange : Palette.White).Rod(new Vector3(sin * Radius, 0.4f, cos * Radius), new Vector3(next * Radius, 0.4f, ahead * Radius), 0.35f, 6);
        }
        return mesh.Build("bouncer");
    }
}
