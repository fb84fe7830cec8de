namespace GameContent;

/// <summary>
/// Lights over the lanes of a road, seen from far off: a green arrow where it is free, a red cross over what lies on it. Who
/// obeys them gets faster.
/// </summary>
internal static class LaneLights
{
    // Metres: from lane to lane, above the road, and half of a light.
    private const float Pitch = 4.6f;
    private const float High = 5.2f;
    private const float Half = 1.5f;

    /// <summary>Metres that its posts go into the ground.</summary>
    private const float Deep = 4;

    /// <summary>Metres a second.</summary>
    private const float Gain = 3;

    private static readonly Color Go = Color.Hex("35F06A");
    private static readonly Color Stop = Color.Hex("FF3048");

    /// <param name="free">-1 or 1: the left or the right lane.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 middle, int free) =>
        WrongLane.Put(s, PutFirst(s, parent, middle, free), free);

    /// <summary>Costs nothing yet: nothing lies in the other lanes.</summary>
    /// <param name="ahead">From there to where it counts: who sets out below it has time to steer.</param>
    public static SceneObject PutFirst(SceneBuilder s, SceneObject parent, Vector3 middle, int free, Vector3 ahead = default)
    {
        var gate = Show(s, parent, middle, free);
        RoadThrow.PutGate(s, gate, ahead + new Vector3(free * Pitch, 0, 0), Gain);
        return gate;
    }

    private static SceneObject Show(SceneBuilder s, SceneObject parent, Vector3 middle, int free)
    {
        var gate = s.Object("LaneLights", parent, middle);
        s.Put("Frame", Frame, Paints.Matte, gate);
        s.Put("Lights", Lights(free), Paints.Shining, gate).WithoutShadow();
        // Nobody looks through it at what he drives.
        var view = gate.Add<ClearView>();
        view.near = 32;
        view.untilPassed = true;
        return gate;
    }

    private static Mesh Frame => ContentStore.Shared("mesh lane lights frame", static () =>
    {
        const float side = 1.5f * Pitch + 1.6f;
        var mesh = new MeshBuilder(1641) { Variation = 0.02f }
            .Paint(Palette.Steel)
            .Rod(new(-side, High, 0.3f), new(side, High, 0.3f), 0.16f, 6);
        foreach (var x in (ReadOnlySpan<float>)[-side, side])
            mesh.Rod(new(x, -Deep, 0.3f), new(x, High, 0.3f), 0.2f, 6);
        mesh.Paint(Palette.Dark);
        for (var lane = -1; lane <= 1; lane++)
            mesh.Box(new(lane * Pitch, High, 0), new(2 * Half + 0.5f, 2 * Half + 0.5f, 0.3f), 0.1f);
        return mesh.Build("lane lights frame");
    });

    private static Mesh Lights(int free) => ContentStore.Shared($"mesh lane lights {free}", () =>
    {
        var mesh = new MeshBuilder(1642) { Variation = 0 };
        for (var lane = -1; lane <= 1; lane++)
        {
            var middle = new Vector3(lane * Pitch, High, -0.25f);
            mesh.Paint(lane == free ? Go : Stop);
            if (lane != free)
            {
                Bar(new(-Half, -Half), new(Half, Half));
                Bar(new(-Half, Half), new(Half, -Half));
                continue;
            }
            // Down onto the lane.
            Bar(new(0, Half), new(0, -Half));
            Bar(new(-Half, 0), new(0, -Half));
            Bar(new(Half, 0), new(0, -Half));

            void Bar(Vector2 from, Vector2 to) => mesh.Rod(middle + new Vector3(from, 0), middle + new Vector3(to, 0), 0.3f, 6);
        }
        return mesh.Build("lane lights");
    });
}
