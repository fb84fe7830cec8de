namespace GameContent;

/// <summary>
/// Swings to who has fallen short without a vehicle: he sits whole between the words of the result and its dial, with what he
/// has missed behind him. Has the last word about the camera.
/// </summary>
internal sealed class LoserView : CameraControl
{
    private const float View = 50;

    /// <summary>Metres of the picture's height where he sits, while the result is shown.</summary>
    private const float High = 5.1f;

    /// <summary>The share of that before.</summary>
    private const float Near = 0.6f;

    /// <summary>
    /// Metres above what he sits on, of the eye and of the picture's middle: that is higher until the result is shown below him.
    /// </summary>
    private const float EyeHeight = 1, Middle = 0.36f, MiddleAlone = 0.95f;

    /// <summary>Of the eye above the ground at least.</summary>
    private const float LeastHeight = 0.8f;

    /// <summary>Metres that the ground is higher there at most: over the edge of a stair only his head would be seen.</summary>
    private const float MostRise = 1.4f;

    /// <summary>Degrees by which what he has missed stands beside him.</summary>
    private const float Beside = 9;

    /// <summary>Degrees by which the eye goes around him where something stands in its way.</summary>
    private static readonly float[] Ways = [0, 25, -25, 50, -50, 80, -80, 115, -115, 150, -150, 180];

    /// <summary>Metres to each side of the eye that are free, too.</summary>
    private const float Room = 0.7f;

    /// <summary>Of the way, each second in real time.</summary>
    private const float Rate = 1.1f;

    /// <summary>Seconds in real time until the dial comes: for so long he is seen from near.</summary>
    private const float Alone = 0.45f;

    /// <summary>With a giant whom he has missed.</summary>
    private static readonly PairShot Both = new(2.3f, 40);

    // Metres from where he sits to his middle, and the giant's head in the picture, from its middle up.
    private const float Chest = 0.5f, UnderWords = 0.46f;

    // The sun may stand behind him: he has a lamp of his own, on the way to the eye and so many metres above it.
    private const float Brightness = 2.2f, LampWay = 0.6f, LampHeight = 0.9f;

    public Camera eye = null!;
    public SoreLoser loser = null!;
    public Light lamp = null!;

    private readonly Surroundings _around = new();
    private readonly OpenSight _sight = new();
    private readonly PageFraming _page = new();
    private BelowTarget? _below;
    private TargetHeight? _target;
    private Aspect _from, _to;
    private float _part, _paged;

    public static void Build(SceneBuilder s, Camera eye)
    {
        var loser = s.Object("SoreLoser").Add<SoreLoser>();
        DizzyStars.AddTo(s, loser.Object, () => loser.Dizzy);
        var view = loser.Object.Add<LoserView>();
        view.eye = eye;
        view.loser = loser;
        var lamp = view.lamp = s.Object("Lamp", loser.Object).Add<Light>();
        lamp.Kind = LightKind.Point;
        lamp.Color = Color.Hex("FFF1DC");
        lamp.Range = 9;
        lamp.Enabled = false;
    }

    protected override void OnFirstFrame() => _below = Search.First<BelowTarget>();

    /// <summary>Until the dial comes who has won stands over him, below the words.</summary>
    private Aspect Below(TargetHeight giant, Vector3 seat)
    {
        var middle = seat + Chest * Vector3.UnitY;
        var seen = Aspect.Of(
            Both.To(giant.Transform.Position + giant.metres * Vector3.UnitY - middle, LeastHeight - Chest, UnderWords)
                .Moved(Chest * Vector3.UnitY)
        );
        return seen with { Turn = _to.Turn + Maths.DeltaAngle(_to.Turn, seen.Turn) };
    }

    public override CameraOrder Order => CameraOrder.Loser;

    public override void CameraStep()
    {
        loser.Step();
        if (GameManager.inGameplay)
            _sight.Begin();
        if (BoardManager.Instance?.CurrentBoardIs(Board.resultPage) == true)
            _paged += Time.RealDelta;
        if (loser.Seat is not { } seat)
            return;
        var place = eye.Transform;
        if (_part == 0)
        {
            if (_below.OrNone() is { IsShown: true } && BoardManager.Instance?.CurrentBoardIs(Board.resultPage) != true)
                return;
            _to = Choose(seat);
            // Each level has its own.
            _target = Search.First<TargetHeight>();
            _page.awaitsDial = _target.OrNone() is { isGiant: true };
            _sight.seat = seat;
            var at = place.Position - seat;
            _from = Aspect.Of(new Shot(at, at + place.Forward * at.Length(), eye.ShownView()));
            _from = _from with { Turn = _to.Turn + Maths.DeltaAngle(_to.Turn, _from.Turn) };
            // The eye does not go through what stands between the two.
            if (!_around.IsFree(place.Position, seat + _to.Shot.Eye))
                _part = 1;
        }
        _part = Maths.MoveTowards(_part, 1, Rate * Time.RealDelta);
        if (_paged > Alone)
            _page.Follow();
        var to = _to with { Reach = _to.Reach * _page.Toward(Near, 1), Look = _to.Look with { Y = _page.Toward(MiddleAlone, Middle) } };
        if (_target.OrNone() is { isGiant: true } giant)
            to = Below(giant, seat).Toward(to, _page.Toward(0, 1));
        var shot = _from.Toward(to, Maths.Soften(_part)).Shot;
        place.SetPose(seat + shot.Eye, shot.Rotation);
        loser.ToEye = shot.Eye;
        lamp.Enabled = true;
        lamp.Intensity = Brightness * _part;
        lamp.Transform.Position = seat + shot.Eye * LampWay + LampHeight * Vector3.UnitY;
        eye.Zoom = eye.ZoomTo(shot.View);
        _sight.Clear(place.Position, loser.Head!);
    }

    /// <summary>The first way from which nothing stands before him.</summary>
    private Aspect Choose(Vector3 seat)
    {
        var behind =
            180
            + Beside
            + (SceneTarget.Ins.OrNone() is { } target && target.EndPos - seat is var way ? MathF.Atan2(way.X, way.Z) * Maths.ToDegrees : 0);
        var seen = new Aspect(behind, High / 2 / MathF.Tan(View / 2 * Maths.ToRadians), EyeHeight, new Vector3(0, Middle, 0), View, 0);
        Aspect? first = null;
        foreach (var turn in Ways)
        {
            var found = seen with { Turn = behind + turn };
            var ground = _around.GroundBelow(seat + found.Shot.Eye + High * Vector3.UnitY);
            found = found with { Height = Math.Max(EyeHeight, ground + LeastHeight - seat.Y) };
            if (ground - seat.Y < MostRise && IsFree(seat, found.Shot.Eye))
                return found;
            first ??= found;
        }
        return first!.Value;
    }

    private bool IsFree(Vector3 seat, Vector3 eye)
    {
        var aside = Maths.Normalise(new Vector3(eye.Z, 0, -eye.X)) * Room;
        var head = seat + Vector3.UnitY;
        return _around.IsFree(head, seat + eye + aside)
            && _around.IsFree(head, seat + eye - aside)
            && _around.IsFree(seat + Vector3.UnitY / 2, seat + eye);
    }
}
