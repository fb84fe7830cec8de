/*
 * Builds a track that holds the rails, the trolley and an animation clip that moves the trolley
 * from one end to the other. PlayerAnimFollower gets this clip along with two markers for the ends
 * of the ride. The wheels and the camera are children of the trolley, so they ride along while
 * their own components turn them.
 */
namespace GameContent;

/// <summary>A film camera on rails beside the course. It moves a little ahead of the vehicle and looks back at it.</summary>
internal static class FilmTrolley
{
    /// <summary>
    /// Both ends are relative to the track. The trolley's first position, the clip, the markers and
    /// the length of the rails derive from them, so a change here keeps all of these in step.
    /// </summary>
    private const float StartZ = -10;
    private const float EndZ = 262;
    private const float WheelRadius = 0.4f;

    public static void Build(SceneBuilder s, SceneObject scenery)
    {
        var track = s.Object("FilmTrack", scenery, new Vector3(15.2f, 0, 0));
        s.Put("Rails", s.Shared("mesh film rails", Rails), Paints.Matte, track);
        var trolley = s.Put("Trolley", s.Shared("mesh film trolley", Trolley), Paints.Matte, track, new Vector3(0, 0, StartZ));
        var wheels = trolley.Add<WheelRotate>();
        wheels.radius = WheelRadius;
        wheels.rotateSpeed = 180;
        // The four combinations of x and z give one wheel per corner. The x values must match
        // those in Rails. The wheels' lowest point is at 0.15, slightly below the rails' top at
        // 0.19, so no gap shows.
        wheels.wheels =
        [
            .. from x in (float[])[-0.9f, 0.9f]
            from z in (float[])[-0.9f, 0.9f]
            select s.Put(
                "Wheel",
                s.Shared("mesh film wheel", MakeWheel),
                Paints.Matte,
                trolley,
                new Vector3(x, WheelRadius + 0.15f, z)
            ).Transform,
        ];
        var camera = s.Put("Camera", FilmCamera, Paints.Gloss, trolley, new Vector3(0, 4.1f, 0));
        camera.Add<LookAtTarget>();

        var clips = track.Add<ClipPlayer>();
        // The clip finds the trolley by name below the track, so the name must equal the one given
        // to the object above.
        clips.AddClip(
            new AnimationClip("film trolley").Move("Trolley", (0, new Vector3(0, 0, StartZ)), (1, new Vector3(0, 0, EndZ))),
            "Anim"
        );
        var follower = track.Add<PlayerAnimFollower>();
        follower.anim = clips;
        follower.constPosShiftDelta = 6;
        // The markers hang on the track and not on the trolley. Otherwise they would move with it
        // and no longer mark the ends.
        follower.startPosZ = s.Object("From", track, new Vector3(0, 0, StartZ)).Transform;
        follower.endPosZ = s.Object("To", track, new Vector3(0, 0, EndZ)).Transform;
    }

    /// <summary>A film camera with its lens toward +z.</summary>
    public static Mesh FilmCamera => ContentStore.Shared("mesh film camera", static () =>
    {
        var mesh = new MeshBuilder(411) { Variation = 0.02f };
        mesh.Paint(Palette.Dark).Box(new(0, 0.1f, -0.1f), new(0.62f, 0.8f, 1.3f), 0.08f);
        mesh.Rod(new(0, 0.1f, 0.5f), new(0, 0.1f, 0.95f), 0.26f, 10, 0.34f);
        mesh.Paint(Palette.Cyan).Rod(new(0, 0.1f, 0.94f), new(0, 0.1f, 0.97f), 0.28f, 10);
        // The reels are 0.8 apart, twice their radius, so they just touch.
        foreach (var z in (ReadOnlySpan<float>)[-0.5f, 0.3f])
            mesh.Paint(Palette.SteelBlue).Rod(new(-0.16f, 0.82f, z), new(0.16f, 0.82f, z), 0.4f, 12);
        mesh.Paint(Palette.RailRed).Box(new(0.34f, 0.2f, -0.4f), new(0.08f, 0.16f, 0.16f), 0.03f);
        return mesh.Build("film camera");
    });

    private static Mesh MakeWheel()
    {
        var mesh = new MeshBuilder(412) { Variation = 0.02f };
        mesh.Paint(Palette.Dark).Rod(new(-0.1f, 0, 0), new(0.1f, 0, 0), WheelRadius, 12);
        // The yellow cross is 0.24 wide and the wheel only 0.2, so it sticks out on both sides and
        // makes the rotation visible.
        mesh.Paint(Palette.Yellow).Box(default, new(0.24f, WheelRadius * 1.5f, 0.12f)).Box(default, new(0.24f, 0.12f, WheelRadius * 1.5f));
        return mesh.Build("film wheel");
    }

    private static Mesh Trolley()
    {
        var mesh = new MeshBuilder(413) { Variation = 0.02f };
        mesh.Paint(Palette.Yellow).Box(new(0, 0.85f, 0), new(2.1f, 0.3f, 2.7f), 0.08f);
        mesh.Paint(Palette.SteelBlue).Rod(new(0, 0.9f, 0), new(0, 3.7f, 0), 0.16f, 8);
        mesh.Paint(Palette.Dark).Box(new(0, 1.3f, -0.9f), new(0.9f, 0.6f, 0.5f), 0.1f);
        return mesh.Build("film trolley");
    }

    private static Mesh Rails()
    {
        var mesh = new MeshBuilder(414) { Variation = 0.03f };
        // The sleepers run from -12 to 263 and the rails from -12.5 to 264.5, so the rails cover
        // the outermost sleepers and extend beyond the trolley, which is 2.7 long, at both ends of
        // its ride.
        for (var z = StartZ - 2; z < EndZ + 3; z += 2.5f)
            mesh.Paint(Palette.Wood).Box(new(0, 0.05f, z), new(2.6f, 0.1f, 0.5f));
        foreach (var x in (ReadOnlySpan<float>)[-0.9f, 0.9f])
            mesh.Paint(Palette.Steel).Box(new(x, 0.13f, (StartZ + EndZ) / 2), new(0.14f, 0.12f, EndZ - StartZ + 5));
        return mesh.Build("film rails");
    }
}
