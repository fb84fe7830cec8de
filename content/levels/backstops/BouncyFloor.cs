namespace GameContent;

/// <summary>The floor of an inflatable castle. It throws vehicles up again, lower each time, and wobbles.</summary>
internal static class BouncyFloor
{
    /// <summary>Height at which the floor throws vehicles up, in metres. It is low, so that they first sink into the floor.</summary>
    private const float Height = 0.4f;

    /// <summary>Fraction of the falling speed that the floor returns as upward speed.</summary>
    private const float Bounciness = 0.85f;

    /// <param name="front">Z coordinate where the inflatable castle begins, relative to the target. It ends below the target.</param>
    public static void PutCastle(SceneBuilder s, SceneObject place, float front)
    {
        var skin = Put(s, place, Part(1), Paints.Matte, front);
        for (var i = 2; i < PileThings.CastleParts; i++)
            s.Put("Wall", Part(i), Paints.Matte, skin);
        // Things with a ClearView are never hidden by OpenSight. This keeps the cushion visible below the vehicle.
        s.Put("Cushion", Part(0), Paints.Matte, skin).Add<ClearView>();
        // Take the walls away from the pile's ClearView, which goes by the origins of things, so that OpenSight hides those in the way.
        skin.Transform.Parent!.Parent = place.Transform.Parent;

        Mesh Part(int part) => PileThings.BouncyCastle(Backstop.Width, -front, part);
    }

    /// <param name="front">Z coordinate where the floor begins, relative to the target. It ends below the target.</param>
    /// <returns>The visible part of the floor. Its children wobble with it.</returns>
    public static SceneObject Put(SceneBuilder s, SceneObject place, Mesh look, Material paint, float front)
    {
        var floor = s.Object("Floor", place);
        var skin = s.Put("Skin", look, paint, floor);
        var wobble = floor.Add<ClipPlayer>();
        wobble.PlayAutomatically = false;
        wobble.AddClip(
            new AnimationClip("Wobble").Grow(
                "Skin",
                (0, Vector3.One),
                (0.09f, new Vector3(1, 0.88f, 1)),
                (0.27f, new Vector3(1, 1.08f, 1)),
                (0.45f, new Vector3(1, 0.95f, 1)),
                (0.63f, new Vector3(1, 1.03f, 1)),
                (0.9f, Vector3.One)
            )
        );
        floor.AddZone(new Vector3(0, Height / 2, front / 2), new Vector3(Backstop.Width, Height, -front));
        var bounce = floor.Add<TrampolineTrigger>();
        bounce.trampolinePower = Bounciness;
        bounce.constantVelocityToAdd = 0;
        bounce.trampolineForwardFactor = 0;
        bounce.clipsOnTrigger = [ClipType.bounceCartoon];
        return skin;
    }
}
