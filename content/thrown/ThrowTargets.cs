namespace GameContent;

/// <summary>What can stand where a throw ends.</summary>
internal static class ThrowTargets
{
    /// <summary>Rings on balloons, and crates before them for whoever falls short.</summary>
    /// <param name="rows">Of crates.</param>
    public static void AddBullseye(SceneBuilder s, SceneObject goal, float size, int rows = 3)
    {
        var target = Bullseye.Build(s);
        target.Transform.SetParent(goal.Transform, keepWorld: false);
        target.Transform.LocalScale = new Vector3(size);
        (target.Get<SceneTarget>()!.clampRigidVelocity, target.Get<SceneTarget>()!.clampVelocityFactor) = (true, new Vector3(0.3f));
        AddPads(s, goal, size);
        PropField.Build(s, goal, new Vector3(0, 0, -21), rows);
    }

    /// <summary>Nobody slides below the target.</summary>
    private static void AddPads(SceneBuilder s, SceneObject goal, float size)
    {
        const float width = 22;
        var height = Bullseye.Foot * size;
        s.Put("Pads", Signs.PadWall(width, Bullseye.Foot), Paints.Matte, goal, new Vector3(0, 0, -3), default, 1).Transform.LocalScale = new Vector3(1, size, 1);
        s.Object("PadWall", goal, new Vector3(0, height / 2, -3)).AddSolid(new Vector3(width, height, 2));
    }

    /// <summary>The villain, with an arrow over him. Whatever hits him flies no farther.</summary>
    /// <param name="at">Where he stands.</param>
    /// <param name="reach">Above that, what counts as a hit.</param>
    public static void AddVillain(SceneBuilder s, SceneObject goal, Vector3 at, Vector3 reach, float size)
    {
        var place = s.Object("Target", goal, at);
        place.AddZone(new Vector3(0, reach.Y / 2, 0), reach);
        var target = place.Add<SceneTarget>();
        (target.dontDisableSceneObject, target.clampRigidVelocity, target.clampVelocityFactor) = (true, true, new Vector3(0.2f));

        var villain = s.Object("Villain", goal, at, new Vector3(0, 180, 0)).Add<VillainContainer>();
        (villain.st, villain.scale) = (target, size);
        villain.hitTarget = s.Object("Hit", villain.Object, new Vector3(0, 1.1f * size, 0.5f)).Transform;
        villain.hitParticles = [ContentStore.Load<SceneObject>(VillainArt.Hit)!];
        var arrow = s.Put("Indicator", RingArt.Arrow, Paints.Matte, goal, at + new Vector3(0, 3.1f * size, 0), default, 1);
        var pop = arrow.Add<AnimatedObject>();
        (pop.animDuration, pop.useScale) = (0.5f, true);
        pop.scaleCurve = Curve.Lines((0, 0), (0.25f, 2.7f * size), (0.4f, 2 * size), (0.5f, 2.2f * size));
        arrow.Add<EnemyIndicator>().scale = pop;
    }
}
