namespace GameContent;

/// <summary>
/// A wide slope with slalom gates. An animation moves the vehicle through them, and the finger can shift it sideways. The driver
/// leans into the bends. Physics only takes over at the end of the ramp.
/// </summary>
internal sealed class SlalomCourse() : StreetCourse("Slalom")
{
    /// <summary>How far the line through the gates swings to each side of the middle, in metres.</summary>
    private const float BendWidth = 6.5f;

    private const int Bends = 3;

    /// <summary>Duration of the ride down the slalom at normal speed, in seconds.</summary>
    private const float Seconds = 8;

    public override float[] Targets => [240, 250];

    public override Daylight Light => Daylight.Morning;

    protected override RampLine Line => new() { Length = 150, Drop = 46, Width = 25 };

    protected override bool BeginsOnPad => false;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        DressLand(s, scenery);
        var path = RidePath();
        for (var i = 14; i < path.Length - 16; i += 7)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                s.Put(
                    "Gate",
                    Things.Flag(i / 7 % 2),
                    Paints.Matte,
                    scenery,
                    path[i] + new Vector3(side * 4.6f, 0, 0),
                    new Vector3(0, side > 0 ? 0 : 180, 0),
                    1.2f
                );
        s.Put(
            "Lane",
            s.Shared(
                "mesh slalom lane",
                () =>
                    new MeshBuilder(491) { Variation = 0.02f }
                        .Ribbon(
                            Array.ConvertAll(path, static point => point + new Vector3(0, 0.06f, 0)),
                            5.5f,
                            0,
                            static i => i % 2 == 0 ? Palette.White : Palette.Cyan
                        )
                        .Build("slalom lane")
            ),
            Paints.Matte,
            scenery
        );
        AddRide(s, path);
    }

    /// <summary>
    /// Returns the line along which the animation moves the vehicle, from the middle of the start pad to a point shortly after the ramp's
    /// end. It is straight at both ends.
    /// </summary>
    private Vector3[] RidePath()
    {
        var line = Line.Points()[6..];
        for (var i = 0; i < line.Length; i++)
        {
            var part = (float)i / (line.Length - 1);
            var amplitude = Maths.Clamp01((part - 0.1f) * 6) * Maths.Clamp01((0.88f - part) * 6);
            line[i].X = MathF.Sin(part * Bends * MathF.Tau) * BendWidth * amplitude;
        }
        return [.. line, line[^1] * 2 - line[^2], line[^1] * 4 - line[^2] * 3];
    }

    private static void AddRide(SceneBuilder s, Vector3[] path)
    {
        var ride = s.Object("Ride");
        var clips = ride.Add<ClipPlayer>();
        var places = new (float, Vector3)[path.Length];
        var turns = new (float, Vector3)[path.Length];
        var lengths = new float[path.Length];
        for (var i = 1; i < path.Length; i++)
            lengths[i] = lengths[i - 1] + Vector3.Distance(path[i - 1], path[i]);
        for (var i = 0; i < path.Length; i++)
        {
            var time = Seconds * lengths[i] / lengths[^1];
            var ahead = path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)];
            // Angles from Atan2 stay continuous here, because the line never points backward.
            var yaw = MathF.Atan2(ahead.X, ahead.Z);
            var pitch = -MathF.Atan2(ahead.Y, new Vector2(ahead.X, ahead.Z).Length());
            places[i] = (time, path[i]);
            turns[i] = (time, new Vector3(pitch, yaw, 0) * Maths.ToDegrees);
        }
        clips.AddClip(new AnimationClip("slalom").Move("Sled", places).Turn("Sled", turns), "Scene");

        var sled = s.Object("Sled", ride, path[0]);
        var mover = s.Object("Mover", sled).Add<TransformMoveOnInput>();
        mover.moveRangeMinMax = 3;
        var course = sled.Add<GameplayAnimController>();
        course.gameAnim = clips;
        course.playerParent = mover.Transform;
        // Keep the vehicle a little above the ramp's deck. Physics doesn't keep it from sinking in while an animation moves it.
        course.playerSpawnLocalPos = new Vector3(0, 0.3f, 0);
        course.speedCurve = Curve.Line(0, 3.3f, 1, 5.5f);
        course.accelerationCurve = Curve.Line(0, 0.6f, 1, 1.5f);
        sled.Add<RidesCourse>().mover = mover;
    }
}
