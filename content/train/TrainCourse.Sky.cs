using Tanks;

namespace GameContent;

/// <summary>Aircraft above a level: helicopters that circle, and planes that greet a station's first delivery.</summary>
internal sealed partial record TrainCourse
{
    private const float HelicopterSpeed = 9;
    private const float PlaneSpeed = 24;

    private void AddHelicopters(SceneBuilder s, SceneObject root, LevelOpening opening)
    {
        var sky = s.Object("Helicopters", root, new Vector3(0, 15, 0));
        var start = sky.Add<HelicoptersController>();
        start.startDelay = 1;
        start.animationsDelay = 6;
        for (var i = 0; i < 2; i++)
        {
            var height = i * 5f;
            var radius = 46f + i * 16;
            var helicopter = s.Object("Helicopter", s.Object("Round", sky, new Vector3(0, height, 0), new Vector3(0, i * 150, 0)));
            var ride = helicopter.Add<ClipPlayer>();
            ride.AddClip(s.Shared($"clip helicopter {radius}", () => new TrackLine(CirclePoints((0, 0), radius)).Ride(HelicopterSpeed)));
            AddHelicopterLook(s, s.Object("Leaning", helicopter, euler: new Vector3(7, 0, 5)));
            helicopter.SetActive(false);
            start.animations.Add(ride);
        }
        opening.opened.Bind(start, static h => h.StartSequence());
    }

    private static void AddHelicopterLook(SceneBuilder s, SceneObject parent)
    {
        var body = AirBodies.Helicopter;
        s.Object("Body", parent).Add<MeshRenderer>().Show(body.Mesh, Paints.Gloss, Paints.Glass);
        foreach (var spinner in body.Spinners)
        {
            var blades = s.Put("Blades", spinner.Mesh, Paints.Matte, s.Object("Axis", parent, spinner.At, spinner.Euler));
            blades.Add<ClipPlayer>().AddClip(s.Shared("clip blades", static () =>
            {
                var clip = new AnimationClip("Anim", ClipWrap.Loop);
                clip.Track("").Euler = VectorCurve.Through(false, (0, Vector3.Zero), (0.5f, new Vector3(0, 360, 0)));
                return clip;
            }));
        }
    }

    /// <summary>Adds planes that greet a station's first delivery. They fly past while the camera looks back at the station.</summary>
    private void AddGreeting(SceneBuilder s, SceneObject root, TrainStop stop, TrainStopTrigger station)
    {
        var group = s.Object("Planes", root, Track.At(stop.At), new Vector3(0, Track.TurnAt(stop.At), 0));
        var call = group.Add<PlanesTrigger>();
        foreach (var (x, ahead) in (ReadOnlySpan<(float, float)>)[(-14, -26), (-22, -20), (-22, -32)])
        {
            var plane = s.Object("Plane", group, new Vector3(x, 13, ahead), new Vector3(-3, 100, 0)).Add<PlaneController>();
            plane.speed = PlaneSpeed;
            plane.planesParent = s.Put("Look", SkyThings.Plane, Paints.Gloss, plane.Object);
            call.planes.Add(plane);
        }
        station.OnFirstRailcarDelivered.Bind(call, static c => c.Activate());
    }
}
