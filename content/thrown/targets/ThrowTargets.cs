namespace GameContent;

/// <summary>Adds the villain as a target.</summary>
internal static class ThrowTargets
{
    /// <summary>Distance from the middle of a villain at scale 1 to his front, in metres.</summary>
    private const float BodyDepth = 0.8f;

    /// <summary>Half the width of a villain at scale 1, in metres.</summary>
    private const float BodyHalfWidth = 1;

    /// <summary>Height of a villain at scale 1 with raised fists, in metres.</summary>
    private const float BodyHeight = 2.3f;

    /// <summary>The arrow hangs this far above the feet of a villain at scale 1, in metres.</summary>
    private const float ArrowHeight = 2.1f;

    /// <summary>Adds the villain with an arrow above him. He stops every character who hits him.</summary>
    /// <param name="at">Where the villain stands.</param>
    /// <param name="zone">Size of the zone in which the villain can be hit. It stands on the ground where he stands.</param>
    /// <param name="fall">Offset from the place where the villain stands to the place where he sits after the hit.</param>
    /// <param name="ground">Colours of the ground, which breaks under the villain.</param>
    /// <param name="visibleScale">
    /// How much larger the villain looks than the zone in which he can be hit, so that he is visible from afar.
    /// </param>
    /// <param name="turn">Angle by which the villain is turned after the hit, in degrees.</param>
    public static void AddVillain(
        SceneBuilder s,
        SceneObject goal,
        Vector3 at,
        Vector3 zone,
        float size,
        Vector3 fall,
        Color[] ground,
        float visibleScale = 1,
        float turn = 0
    )
    {
        var place = s.Object("Target", goal, at);
        // The zone covers the villain himself, and not the air in front of him.
        var zoneWidth = Math.Min(2 * BodyHalfWidth * size, zone.X);
        place.AddZone(new Vector3(0, zone.Y / 2, Math.Max(zone.Z / 2 - BodyDepth * size, 0)), zone with { X = zoneWidth });
        var target = place.Add<SceneTarget>();
        target.dontDisableSceneObject = true;
        target.clampRigidVelocity = true;
        target.clampVelocityFactor = new Vector3(0.2f);
        var height = place.Add<TargetHeight>();
        height.metres = BodyHeight * size * visibleScale;
        height.isGiant = visibleScale > 1;
        var miss = place.Add<MissDistance>();
        miss.halfWidth = zoneWidth / 2;
        miss.upperEdge = zone.Y;

        var villain = s.Object("Villain", goal, at, new Vector3(0, 180, 0)).Add<VillainContainer>();
        villain.st = target;
        villain.scale = size * visibleScale;
        BeatenGiant.AddTo(s, villain, at, fall, turn, ground);
        var arrow =
            s.Put("Indicator", RingArt.Arrow, Paints.Matte, goal, at + new Vector3(0, ArrowHeight * size * visibleScale, 0), default, 1);
        arrow.Add<VisibleFromAfar>();
        var appearing = arrow.Add<AnimatedObject>();
        appearing.animDuration = 0.5f;
        appearing.useScale = true;
        appearing.scaleCurve = Curve.Lines((0, 0), (0.25f, 2.7f * size), (0.4f, 2 * size), (0.5f, 2.2f * size));
        arrow.Add<EnemyIndicator>().scale = appearing;
    }
}
