namespace GameContent;

/// <summary>What can stand where a throw ends.</summary>
internal static class ThrowTargets
{
    // Metres, for a villain of one unit: from his middle to where he is touched, before him and beside him.
    private const float Before = 0.8f;
    private const float Beside = 1;

    /// <summary>Metres, of a villain of one unit who raises his fists.</summary>
    private const float Height = 2.3f;

    /// <summary>The same of the arrow over him.</summary>
    private const float Over = 2.1f;

    /// <summary>The villain, with an arrow over him. Whatever hits him flies no farther.</summary>
    /// <param name="at">Where he stands.</param>
    /// <param name="reach">Above that, what counts as a hit.</param>
    /// <param name="way">From where he stands to where he sits when he was hit.</param>
    /// <param name="ground">What breaks there.</param>
    /// <param name="seen">How much larger he is seen than he is hit: he is to be read from where the throw begins.</param>
    /// <param name="turn">Degrees by which he is turned when he was hit.</param>
    public static void AddVillain(
        SceneBuilder s,
        SceneObject goal,
        Vector3 at,
        Vector3 reach,
        float size,
        Vector3 way,
        Color[] ground,
        float seen = 1,
        float turn = 0
    )
    {
        var place = s.Object("Target", goal, at);
        // He is to be hit himself, not the air before him.
        var wide = Math.Min(2 * Beside * size, reach.X);
        place.AddZone(new Vector3(0, reach.Y / 2, Math.Max(reach.Z / 2 - Before * size, 0)), reach with { X = wide });
        var target = place.Add<SceneTarget>();
        target.dontDisableSceneObject = true;
        target.clampRigidVelocity = true;
        target.clampVelocityFactor = new Vector3(0.2f);
        var tall = place.Add<TargetHeight>();
        tall.metres = Height * size * seen;
        tall.isGiant = seen > 1;
        var past = place.Add<FlownPast>();
        past.half = wide / 2;
        past.high = reach.Y;

        var villain = s.Object("Villain", goal, at, new Vector3(0, 180, 0)).Add<VillainContainer>();
        villain.st = target;
        villain.scale = size * seen;
        BeatenGiant.AddTo(s, villain, at, way, turn, ground);
        var arrow = s.Put("Indicator", RingArt.Arrow, Paints.Matte, goal, at + new Vector3(0, Over * size * seen, 0), default, 1);
        arrow.Add<SeenFar>();
        var pop = arrow.Add<AnimatedObject>();
        pop.animDuration = 0.5f;
        pop.useScale = true;
        pop.scaleCurve = Curve.Lines((0, 0), (0.25f, 2.7f * size), (0.4f, 2 * size), (0.5f, 2.2f * size));
        arrow.Add<EnemyIndicator>().scale = pop;
    }
}
