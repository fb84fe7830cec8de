namespace GameContent;

/// <summary>
/// Shows the jump off the edge from the front for a moment: the hero is large in front of the sky, with the edge
/// below him. Afterwards, cuts back to the view of the target. The first steps of a run-up are shown in the same way.
/// </summary>
internal sealed class JumpCloseup : CameraControl
{
    /// <summary>Time from the jump until the camera cuts to the view from the front, in seconds.</summary>
    private const float CutDelay = 0.22f;

    /// <summary>Minimum duration of the view from the front, in seconds.</summary>
    private const float MinDuration = 0.6f;

    /// <summary>Maximum duration of the view from the front, in seconds.</summary>
    private const float MaxDuration = 1.4f;

    /// <summary>
    /// The view from the front ends when the hero is this far past the edge, in metres. From then on, the edge can't come between him and
    /// the camera behind him.
    /// </summary>
    private const float ClearOfEdge = 4.4f;

    /// <summary>
    /// When the view from the front begins, the hero is drawn at this place. Measured from the point where he left the edge, in metres.
    /// </summary>
    private static readonly Vector3 StartOffset = new(0, 1.5f, 0.6f);

    /// <summary>
    /// In the view from the front, the hero is drawn as if he flew at this velocity, in metres per second. His real velocity can differ.
    /// </summary>
    private static readonly Vector3 FlightVelocity = new(0, 1, 4);

    /// <summary>
    /// Distance of the camera at the start of the shot, as a multiple of its distance at the end. The hero seems to come closer.
    /// </summary>
    private const float StartDistance = 1.2f;

    // Brightness of the lamp that lights the hero in shots from the front, where the sun is behind him. The lamp is between him and the
    // camera.
    private const float Brightness = 4;

    /// <summary>Distance from the hero to the lamp, as a fraction of his distance from the camera.</summary>
    private const float LampShare = 0.7f;

    /// <summary>Height of the lamp above the line from the hero to the camera, in metres.</summary>
    private const float LampHeight = 0.9f;

    /// <summary>
    /// The camera shows the run-up from the front until the hero is this far from the edge, in metres. After that, the player has to see
    /// the edge from behind the hero.
    /// </summary>
    private const float RunUpEnd = 19;

    public CameraMove rig = null!;
    public HeroFigure figure = null!;
    public Light lamp = null!;

    /// <summary>The shot of the jump off the edge. The camera starts farther away and reaches this shot at the end.</summary>
    public Shot jumpShot;

    /// <summary>Rotation of the hero in the shot of his jump, in degrees.</summary>
    public Vector3 jumpRotation;

    /// <summary>The shot of the run-up's first steps, from the front. If null, the whole run-up is shown from behind.</summary>
    public Shot? runUpShot;

    /// <summary>Whether the camera shows the hero from the front now. During this time, players don't see the course ahead.</summary>
    public bool IsShown { get; private set; }

    /// <summary>Where the hero is drawn during the shot.</summary>
    public Vector3 Place { get; private set; }

    private float _time, _sinceJump;
    private Vector3 _start;

    public static void AddTo(SceneBuilder s, CameraMove rig, HeroFigure figure, FlightShots flight)
    {
        var closeup = rig.Object.Add<JumpCloseup>();
        closeup.rig = rig;
        closeup.figure = figure;
        closeup.jumpShot = flight.Jump;
        closeup.jumpRotation = flight.JumpRotation;
        closeup.runUpShot = flight.RunUpStart;
        closeup.lamp = s.Object("LeapLamp").Add<Light>();
        closeup.lamp.Kind = LightKind.Point;
        closeup.lamp.Color = Color.Hex("FFF1DC");
        closeup.lamp.Range = 9;
        closeup.lamp.Intensity = Brightness;
        closeup.lamp.Enabled = false;
    }

    public override CameraOrder Order => CameraOrder.HeroJump;

    public override void CameraStep()
    {
        var hero = RagdollController.Ins;
        var isRunUp =
            runUpShot != null
            && GameManager.inGameplay
            && hero is { ragdollEnabled: true, isRunningStage: true }
            && hero.Transform.Position.Z < -RunUpEnd;
        IsShown = IsNow(hero) || isRunUp;
        var winner = GameManager.win ? Search.First<WinnersDouble>() : null;
        var isWaiting = rig.Get<Hovering>() is { IsShown: true } && hero != null;
        lamp.Enabled = IsShown || winner != null || isWaiting;
        if (isWaiting)
            Light(hero!.Transform.Position, rig.Cam.Transform.Position - hero.Transform.Position);
        if (winner != null)
        {
            var toCamera = rig.Cam.Transform.Position - winner.Place;
            Light(winner.Place, toCamera);
            // Turn the winner to the camera, which has just cut to him. Otherwise the player would see his back for a
            // moment.
            winner.Transform.Rotation = Maths.LookRotation(toCamera with { Y = 0 });
        }
        if (isRunUp)
            See(runUpShot!.Value, hero!.Transform.Position, 1);
        if (!IsShown || isRunUp)
            return;
        if (_time == 0)
        {
            _start = hero!.Transform.Position + StartOffset;
            ParticlesManager.Instance?.PlayRampParticles();
        }
        // Let the shot go on in real time, even in slow motion. It must be over soon, because the player can only steer the hero well when
        // the camera is behind him.
        _time += Time.Delta > 0 ? Time.RealDelta : 0;
        Place = _start + FlightVelocity * _time;
        figure.Show(Place, Maths.FromEuler(jumpRotation));
        hero!.SetInputParticles(true);
        See(jumpShot, Place, Maths.Lerp(StartDistance, 1, _time));
    }

    /// <param name="distance">
    /// Factor for the camera's distance from the hero. With 1, the camera is at the distance that the shot sets.
    /// </param>
    private void See(Shot shot, Vector3 place, float distance)
    {
        var camera = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        mount.Rotation = shot.Rotation * Quaternion.Inverse(CameraRig.CameraOnMount);
        mount.Position += place + shot.Position * distance - camera.Position;
        rig.Cam.Zoom = rig.Cam.ZoomTo(shot.View);
        Light(place, shot.Position);
    }

    private void Light(Vector3 place, Vector3 toCamera) =>
        lamp.Transform.Position = place + toCamera * LampShare + LampHeight * Vector3.UnitY;

    private bool IsNow(RagdollController? hero)
    {
        if (!GameManager.inGameplay || hero is not { ragdollEnabled: true, isRunningStage: false })
        {
            _time = 0;
            _sinceJump = hero is { isRunningStage: true } ? CutDelay : 0;
            return false;
        }
        _sinceJump += Time.Delta;
        return _sinceJump > CutDelay
            && !hero.physicRagdollEnabled
            && hero.cameraFPV == null
            && (_time < MinDuration || _time < MaxDuration && hero.Transform.Position.Z < ClearOfEdge);
    }
}
