namespace GameContent;

/// <summary>
/// After a lost run without a vehicle, swings the camera to the person, who sits where he landed. He is completely visible between the
/// title and the dial of the result screen, with the missed target behind him.
/// </summary>
internal sealed class LoserView : CameraControl
{
    private const float ViewAngle = 50;

    /// <summary>While the result is shown, the camera shows an area of this height around the person, in metres.</summary>
    private const float ShownHeight = 5.1f;

    /// <summary>Distance of the camera until the result screen's dial appears, as a fraction of the usual distance.</summary>
    private const float ShareBefore = 0.6f;

    /// <summary>Height of the camera above the spot where the person sits, in metres.</summary>
    private const float CameraHeight = 1;

    /// <summary>Height at which the camera looks while the result is shown, in metres above the spot where the person sits.</summary>
    private const float LookHeight = 0.36f;

    /// <summary>Height at which the camera looks before the result is shown, in metres above the spot where the person sits.</summary>
    private const float LookHeightBefore = 0.95f;

    /// <summary>Smallest height of the camera above the ground, in metres.</summary>
    private const float MinClearance = 0.8f;

    /// <summary>
    /// Largest height of the ground below the camera, in metres above the spot where the person sits. Higher ground would hide all but the
    /// person's head.
    /// </summary>
    private const float MaxGroundRise = 1.4f;

    /// <summary>Angle between the person and the missed target, as the camera sees them, in degrees.</summary>
    private const float TargetAngle = 9;

    /// <summary>Angles to try, in degrees, when something stands between the camera and the person.</summary>
    private static readonly float[] DetourAngles = [0, 25, -25, 50, -50, 80, -80, 115, -115, 150, -150, 180];

    /// <summary>Free space needed on both sides of the camera's line of sight, in metres.</summary>
    private const float SideClearance = 0.7f;

    /// <summary>
    /// How fast the camera swings to the person. At 1, the swing takes one second of real time. At 2, it takes half a second.
    /// </summary>
    private const float SwingRate = 1.1f;

    /// <summary>Time from the result until the dial appears, in seconds of real time. The camera is close until then.</summary>
    private const float CloseTime = 0.45f;

    /// <summary>Frames the person together with the giant who was his target.</summary>
    private static readonly PairShot GiantShot = new(2.3f, 40);

    /// <summary>Height of the sitting person's chest, in metres.</summary>
    private const float ChestHeight = 0.5f;

    /// <summary>Place of the giant's head on screen, from the middle (0) up to the edge (1).</summary>
    private const float GiantsHeadOnScreen = 0.46f;

    /// <summary>Brightness of the lamp that lights the person, in case the sun is behind him.</summary>
    private const float Brightness = 2.2f;

    /// <summary>Position of the lamp that lights the person, between the person (0) and the camera (1).</summary>
    private const float LampDistance = 0.6f;

    /// <summary>Height of the lamp above the line from the person to the camera, in metres.</summary>
    private const float LampHeight = 0.9f;

    public Camera camera = null!;
    public SoreLoser loser = null!;
    public Light lamp = null!;

    private readonly Surroundings _around = new();
    private readonly OpenSight _sight = new();
    private readonly PageFraming _page = new();
    private BelowTarget? _below;
    private TargetHeight? _target;
    private OrbitShot _from;
    private OrbitShot _to;
    private float _progress;
    private float _sincePageShown;

    /// <summary>Whether the camera shows the person who sits where he landed.</summary>
    public bool IsOn => _progress > 0;

    public static void Build(SceneBuilder s, Camera camera)
    {
        var loser = s.Object("SoreLoser").Add<SoreLoser>();
        DizzyStars.AddTo(s, loser.Object, () => loser.Dizzy);
        var view = loser.Object.Add<LoserView>();
        view.camera = camera;
        view.loser = loser;
        var lamp = view.lamp = s.Object("Lamp", loser.Object).Add<Light>();
        lamp.Kind = LightKind.Point;
        lamp.Color = Color.Hex("FFF1DC");
        lamp.Range = 9;
        lamp.Enabled = false;
    }

    protected override void OnFirstFrame() => _below = Search.First<BelowTarget>();

    /// <summary>
    /// Returns the view of the person and the giant who was his target. On the screen, the giant is above the person and below the title.
    /// </summary>
    private OrbitShot BelowGiant(TargetHeight giant, Vector3 seat)
    {
        var middle = seat + ChestHeight * Vector3.UnitY;
        var seen = OrbitShot.Of(
            GiantShot
                .To(giant.Transform.Position + giant.metres * Vector3.UnitY - middle, MinClearance - ChestHeight, GiantsHeadOnScreen)
                .Moved(ChestHeight * Vector3.UnitY)
        );
        return seen with { Turn = _to.Turn + Maths.DeltaAngle(_to.Turn, seen.Turn) };
    }

    public override CameraOrder Order => CameraOrder.Loser;

    public override void CameraStep()
    {
        loser.Step();
        if (GameManager.inGameplay)
            _sight.CollectScenery();
        if (BoardManager.Instance?.CurrentBoardIs(Board.resultPage) == true)
            _sincePageShown += Time.RealDelta;
        if (loser.Seat is not { } seat)
            return;
        var place = camera.Transform;
        if (_progress == 0)
        {
            if (_below.OrNone() is { IsShown: true } && BoardManager.Instance?.CurrentBoardIs(Board.resultPage) != true)
                return;
            _to = Choose(seat);
            // Looks for the target again, because each level has its own.
            _target = Search.First<TargetHeight>();
            _page.awaitsDial = _target.OrNone() is { isGiant: true };
            _sight.seat = seat;
            var at = place.Position - seat;
            _from = OrbitShot.Of(new Shot(at, at + place.Forward * at.Length(), camera.ShownView()));
            _from = _from with { Turn = _to.Turn + Maths.DeltaAngle(_to.Turn, _from.Turn) };
            // Cuts instead of swinging when something stands between the camera and its new place.
            if (!_around.IsFree(place.Position, seat + _to.Shot.Position))
                _progress = 1;
        }
        _progress = Maths.MoveTowards(_progress, 1, SwingRate * Time.RealDelta);
        if (_sincePageShown > CloseTime)
            _page.Follow();
        var to = _to with
        {
            Reach = _to.Reach * _page.Toward(ShareBefore, 1),
            Look = _to.Look with { Y = _page.Toward(LookHeightBefore, LookHeight) },
        };
        if (_target.OrNone() is { isGiant: true } giant)
            to = BelowGiant(giant, seat).Toward(to, _page.Toward(0, 1));
        var shot = _from.Toward(to, Maths.Soften(_progress)).Shot;
        place.SetPose(seat + shot.Position, shot.Rotation);
        loser.ToCamera = shot.Position;
        lamp.Enabled = true;
        lamp.Intensity = Brightness * _progress;
        lamp.Transform.Position = seat + shot.Position * LampDistance + LampHeight * Vector3.UnitY;
        camera.Zoom = camera.ZoomTo(shot.View);
        _sight.Clear(place.Position, loser.Head!);
    }

    /// <summary>Chooses the first angle from which nothing hides the person.</summary>
    private OrbitShot Choose(Vector3 seat)
    {
        var behind =
            180
            + TargetAngle
            + (
                SceneTarget.Ins.OrNone() is { } target && target.EndPos - seat is var toTarget
                    ? MathF.Atan2(toTarget.X, toTarget.Z) * Maths.ToDegrees
                    : 0
            );
        var seen = new OrbitShot(
            behind,
            ShownHeight / 2 / MathF.Tan(ViewAngle / 2 * Maths.ToRadians),
            CameraHeight,
            new Vector3(0, LookHeight, 0),
            ViewAngle,
            0
        );
        OrbitShot? first = null;
        foreach (var turn in DetourAngles)
        {
            var found = seen with { Turn = behind + turn };
            var ground = _around.GroundBelow(seat + found.Shot.Position + ShownHeight * Vector3.UnitY);
            found = found with { Height = Math.Max(CameraHeight, ground + MinClearance - seat.Y) };
            if (ground - seat.Y < MaxGroundRise && IsFree(seat, found.Shot.Position))
                return found;
            first ??= found;
        }
        return first!.Value;
    }

    /// <summary>Whether neither scenery nor the person's vehicle, which may lie beside him, stands between him and the camera.</summary>
    private bool IsFree(Vector3 seat, Vector3 toCamera)
    {
        var sideways = Maths.Normalise(new Vector3(toCamera.Z, 0, -toCamera.X)) * SideClearance;
        var head = seat + Vector3.UnitY;
        return _around.IsFree(head, seat + toCamera + sideways)
            && _around.IsFree(head, seat + toCamera - sideways)
            && _around.IsFree(seat + Vector3.UnitY / 2, seat + toCamera)
            && !Casts.Ray(head, toCamera - Vector3.UnitY, out _, toCamera.Length(), 1 << RearWheelDrive.CarLayerValue, triggers: false);
    }
}
