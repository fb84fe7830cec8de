namespace GameContent;

/// <summary>
/// Off the edge a hero comes at the eye for a moment, large before the sky, with what he has leapt from below him. The picture is cut to
/// that, and back to what he flies to. The first steps of a run are seen so, too. Stands after all else that moves the camera,
/// and after what draws him.
/// </summary>
internal sealed class LeapFront : Component
{
    /// <summary>Seconds from the leap until the picture is cut to it, and then at least and at most.</summary>
    private const float Crouch = 0.22f, Least = 0.6f, Most = 1.4f;

    /// <summary>Metres behind the edge, which is not to stand between him and the eye behind him.</summary>
    private const float Past = 4.4f;

    /// <summary>Metres that he is seen higher than he left it, and a second from there: upward and ahead.</summary>
    private static readonly Vector3 High = new(0, 1.5f, 0.6f), Pace = new(0, 1, 4);

    /// <summary>Times as far away as he is in the end: he comes nearer.</summary>
    private const float First = 1.2f;

    // The sun stands behind him, also as he comes out of his target: he has a lamp of his own, on the way to the eye and so many
    // metres above it.
    private const float Brightness = 4, LampWay = 0.7f, LampHeight = 0.9f;

    /// <summary>Metres before the edge up to which a run is seen so: after that he has to see where to leap.</summary>
    private const float RunEnd = 19;

    public CameraMove rig = null!;
    public HeroFigure figure = null!;
    public Light lamp = null!;

    /// <summary>In the end.</summary>
    public Shot seen;

    /// <summary>Degrees: how he lies in the air then.</summary>
    public Vector3 turned;

    /// <summary>The first steps of who runs to the edge; none: he is seen from behind from the start on.</summary>
    public Shot? running;

    /// <summary>The player sees where he comes from, not where he flies to.</summary>
    public bool IsShown { get; private set; }

    /// <summary>Where he is seen then.</summary>
    public Vector3 Place { get; private set; }

    private float _time, _crouched;
    private Vector3 _from;

    public static void AddTo(SceneBuilder s, CameraMove rig, HeroFigure figure, FlightShots flight)
    {
        var leap = rig.Object.Add<LeapFront>();
        leap.rig = rig;
        leap.figure = figure;
        leap.seen = flight.Leap;
        leap.turned = flight.Leaping;
        leap.running = flight.Running;
        leap.lamp = s.Object("LeapLamp").Add<Light>();
        leap.lamp.Kind = LightKind.Point;
        leap.lamp.Color = Color.Hex("FFF1DC");
        leap.lamp.Range = 9;
        leap.lamp.Intensity = Brightness;
        leap.lamp.Enabled = false;
    }

    protected override void LateStep()
    {
        var hero = RagdollController.Ins;
        var runs =
            running != null
            && GameManager.inGameplay
            && !GameManager.liveOps
            && hero is { ragdollEnabled: true, isRunningStage: true }
            && hero.Transform.Position.Z < -RunEnd;
        IsShown = IsNow(hero) || runs;
        var winner = GameManager.win ? Search.First<WinnersDouble>() : null;
        var waits = rig.Get<Hovering>() is { IsShown: true } && hero != null;
        lamp.Enabled = IsShown || winner != null || waits;
        if (waits)
            Light(hero!.Transform.Position, rig.Cam.Transform.Position - hero.Transform.Position);
        if (winner != null)
        {
            var toEye = rig.Cam.Transform.Position - winner.Place;
            Light(winner.Place, toEye);
            // The picture has just been cut to him: he would show his back to it for a moment.
            winner.Transform.Rotation = Maths.LookRotation(toEye with { Y = 0 });
        }
        if (runs)
            See(running!.Value, hero!.Transform.Position, 1);
        if (!IsShown || runs)
            return;
        if (_time == 0)
        {
            _from = hero!.Transform.Position + High;
            ParticlesManager.Instance?.PlayRampParticles();
        }
        // A lesson may hold time: he has to be seen from behind for that.
        _time += Time.Delta > 0 ? Time.RealDelta : 0;
        Place = _from + Pace * _time;
        figure.Show(Place, Maths.FromEuler(turned));
        hero!.SetInputParticles(true);
        See(seen, Place, Maths.Lerp(First, 1, _time));
    }

    /// <param name="far">Times as far away.</param>
    private void See(Shot shot, Vector3 place, float far)
    {
        var eye = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        mount.Rotation = shot.Rotation * Quaternion.Inverse(CameraRig.Down);
        mount.Position += place + shot.Eye * far - eye.Position;
        rig.Cam.Zoom = rig.Cam.ZoomTo(shot.View);
        Light(place, shot.Eye);
    }

    private void Light(Vector3 place, Vector3 toEye) => lamp.Transform.Position = place + toEye * LampWay + LampHeight * Vector3.UnitY;

    private bool IsNow(RagdollController? hero)
    {
        if (!GameManager.inGameplay || GameManager.liveOps || hero is not { ragdollEnabled: true, isRunningStage: false })
        {
            _time = 0;
            _crouched = hero is { isRunningStage: true } ? Crouch : 0;
            return false;
        }
        _crouched += Time.Delta;
        return _crouched > Crouch
            && !hero.physicRagdollEnabled
            && hero.cameraFPV == null
            && (_time < Least || _time < Most && hero.Transform.Position.Z < Past);
    }
}
