namespace GameContent;

/// <summary>
/// Lights over the lanes of a road: a green arrow over the free lane, a red cross over blocked ones. Vehicles that take the free lane get
/// faster.
/// </summary>
internal static class LaneLights
{
    /// <summary>Distance from the middle of one lane to the next, in metres.</summary>
    private const float LaneSpacing = 4.6f;

    /// <summary>Height of the lights above the road, in metres.</summary>
    private const float Height = 5.2f;

    /// <summary>Half the size of a light, in metres.</summary>
    private const float HalfSize = 1.5f;

    /// <summary>How deep the posts go into the ground, in metres.</summary>
    private const float PostDepth = 4;

    /// <summary>Speed that the free lane adds, in metres per second.</summary>
    private const float SpeedGain = 3;

    private static readonly Color Green = Color.Hex("35F06A");
    private static readonly Color Red = Color.Hex("FF3048");

    /// <param name="free">The free lane: -1 for the left, 1 for the right.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 middle, int free) =>
        BlockedLanes.Put(s, PutFirst(s, parent, middle, free), free);

    /// <summary>
    /// Puts the first lights on the course. Players who ignore them lose nothing, because there are no obstacles in the other lanes yet.
    /// </summary>
    /// <param name="ahead">
    /// Vector from the lights to the place where the free lane adds speed. If vehicles start right at the lights, this place is farther
    /// down the ramp, because players need time to steer.
    /// </param>
    public static SceneObject PutFirst(SceneBuilder s, SceneObject parent, Vector3 middle, int free, Vector3 ahead = default)
    {
        var gate = PutLights(s, parent, middle, free);
        RoadBooster.PutGate(s, gate, ahead + new Vector3(free * LaneSpacing, 0, 0), SpeedGain);
        return gate;
    }

    private static SceneObject PutLights(SceneBuilder s, SceneObject parent, Vector3 middle, int free)
    {
        var gate = s.Object("LaneLights", parent, middle);
        s.Put("Frame", Frame, Paints.Matte, gate);
        s.Put("Lights", Lights(free), Paints.Shining, gate).WithoutShadow();
        // Hide the lights when they are close, so that they don't cover the vehicle.
        var view = gate.Add<ClearView>();
        view.near = 32;
        view.untilPassed = true;
        return gate;
    }

    private static Mesh Frame => ContentStore.Shared("mesh lane lights frame", static () =>
    {
        const float side = 1.5f * LaneSpacing + 1.6f;
        var mesh = new MeshBuilder(1641) { Variation = 0.02f }
            .Paint(Palette.Steel)
            .Rod(new(-side, Height, 0.3f), new(side, Height, 0.3f), 0.16f, 6);
        foreach (var x in (ReadOnlySpan<float>)[-side, side])
            mesh.Rod(new(x, -PostDepth, 0.3f), new(x, Height, 0.3f), 0.2f, 6);
        mesh.Paint(Palette.Dark);
        for (var lane = -1; lane <= 1; lane++)
            mesh.Box(new(lane * LaneSpacing, Height, 0), new(2 * HalfSize + 0.5f, 2 * HalfSize + 0.5f, 0.3f), 0.1f);
        return mesh.Build("lane lights frame");
    });

    private static Mesh Lights(int free) => ContentStore.Shared($"mesh lane lights {free}", () =>
    {
        var mesh = new MeshBuilder(1642) { Variation = 0 };
        for (var lane = -1; lane <= 1; lane++)
        {
            var middle = new Vector3(lane * LaneSpacing, Height, -0.25f);
            mesh.Paint(lane == free ? Green : Red);
            if (lane != free)
            {
                Bar(new(-HalfSize, -HalfSize), new(HalfSize, HalfSize));
                Bar(new(-HalfSize, HalfSize), new(HalfSize, -HalfSize));
                continue;
            }
            // An arrow that points down at the lane.
            Bar(new(0, HalfSize), new(0, -HalfSize));
            Bar(new(-HalfSize, 0), new(0, -HalfSize));
            Bar(new(HalfSize, 0), new(0, -HalfSize));

            void Bar(Vector2 from, Vector2 to) => mesh.Rod(middle + new Vector3(from, 0), middle + new Vector3(to, 0), 0.3f, 6);
        }
        return mesh.Build("lane lights");
    });
}
