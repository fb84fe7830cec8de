namespace GameContent;

/// <summary>
/// On the way down: low behind the vehicle and a little beside it, which slides and shows its flank, and the target right ahead
/// with the land on both sides of the deck.
/// </summary>
internal sealed class SlopeView
{
    // Shares of the picture, from its lower left corner: where the vehicle begins and its wheels stand, how wide it is, straight and
    // as it slides, and the top of the target.
    private static readonly Vector2 Vehicle = new(0.11f, 0.15f);
    private static readonly Vector2 Widths = new(0.68f, 0.83f);
    private static readonly Vector2 Target = new(0.75f, 0.77f);

    /// <summary>How high it is at most, on the slope and in the leap: over a tall one, too, the end of the deck is to be seen.</summary>
    private static readonly Vector2 Highest = new(0.37f, 0.7f);

    // The same of one with somebody in its saddle, who fills little of what is around them both, and metres of width up to which
    // it is that.
    private static readonly Vector2 HighestOfNarrow = new(0.72f, 1);
    private static readonly Vector2 WiderIfNarrow = new(0.16f, 0.42f);
    private static readonly Vector2 LeftIfNarrow = new(0.2f, 0.36f);
    private const float Narrow = 1.7f;

    /// <summary>Of the way from its middle to its bumpers, which hang above the deck.</summary>
    private const float ToWheels = 0.7f;

    /// <summary>
    /// Of the picture's height, by which it stands higher in the leap: then there is a number below it. And shares a second.
    /// </summary>
    private const float AboveNumber = 0.05f;
    private const float RisingRate = 0.5f;

    // Degrees from straight behind the vehicle, and metres above the deck.
    private static readonly Vector2 Turns = new(9, 20);
    private static readonly Vector2 Heights = new(2, 2.8f);

    // Where the slope bends up, its end would hide the target: by metres, from so many degrees of its fall on.
    private const float OverEnd = 1.6f;
    private const float Bent = 20;

    /// <summary>Metres to the right of the ramp's middle: the eye does not stand in what is on the rails.</summary>
    private const float Edge = 5.9f;

    // The faster he is, the wider the lens and the nearer the eye: the road rushes by. In degrees, and by metres a second.
    private static readonly Vector2 Views = new(90, 100);
    private const float Fast = 34;
    private const float Roll = -9;

    // Degrees by which the lens opens where the slope is so steep that the target would stand behind the buttons, and closes where
    // that would stand in the middle of the picture, below an empty sky; and the heights between which the target may be.
    private static readonly Vector2 Wider = new(-28, 16);
    private static readonly Vector2 Between = new(0.7f, 0.8f);

    // Over the lip the lens opens, and the eye comes near: in those degrees, by a share of the picture, from so many degrees of its
    // fall on, and within so many.
    private const float WiderInLeap = -10;
    private const float LargerInLeap = 0.12f;
    private const float LeapFrom = 11;
    private const float LeapWithin = 9;

    // How soon the eye feels that the way bends, and finds its place, in shares a second.
    private const float Rate = 5;
    private const float PlaceRate = 7;

    /// <summary>In which the vehicle gets to its place in the picture.</summary>
    private const int Rounds = 3;

    // The first picture may be cut to: the eye has found its place by then, in so many steps of so many seconds.
    private const int FirstSteps = 40;
    private const float FirstStep = 1 / 30f;

    /// <summary>Editions in which one comes down to the leap as on the long road: large, with the target in sight.</summary>
    private static readonly EditionSet ComesDown = new(
        EditionSet.Motorbikes,
        MultiProjectTypeEnum.Bexhal,
        MultiProjectTypeEnum.Dunevro,
        MultiProjectTypeEnum.Jastreva,
        MultiProjectTypeEnum.Lemvorit,
        MultiProjectTypeEnum.Ostrivo,
        MultiProjectTypeEnum.Quenvoss);

    public static bool IsHere => Levels.IsHere || ComesDown.HasCurrent;

    private float _fall;
    private float _rises;
    private float _speed;
    private float _wider;
    private float _turn = 14;
    private float _reach = 6;
    private float _height = 1.6f;
    private Vector2 _look;
    private bool _isPlaced;

    /// <param name="outline">Of the vehicle, from its origin.</param>
    /// <param name="middle">Of the vehicle: that point is followed.</param>
    /// <param name="rise">Of it above the deck, in metres.</param>
    public Aspect Of(Camera camera, Body vehicle, Bounds outline, Vector3 middle, Vector3 rise)
    {
        _fall = Maths.Lerp(_fall, MathF.Asin(Maths.Clamp(-vehicle.Transform.Forward.Y, -1, 1)) * Maths.ToDegrees, Rate * Time.Delta);
        _speed = Maths.Lerp(_speed, Maths.Clamp01(vehicle.Velocity.Length() / Fast), Rate * Time.Delta);
        var slide = vehicle.Get<DriftPose>()?.Show(_speed) ?? 0;
        _rises = Maths.MoveTowards(
            _rises,
            NewCarCounterManager.Instance?.CarScript is { afterJump: true } ? AboveNumber : 0,
            RisingRate * Time.Delta
        );
        for (var i = 0; i < FirstSteps && !_isPlaced; i++)
            Frame(camera, outline, middle, rise, slide, FirstStep);
        _isPlaced = true;
        return Frame(camera, outline, middle, rise, slide, Time.Delta);
    }

    private Aspect Frame(Camera camera, Bounds outline, Vector3 middle, Vector3 rise, float slide, float time)
    {
        var leap = Maths.Clamp01((LeapFrom - _fall) / LeapWithin);
        var deck = Maths.FromEuler(_fall, 0, 0);
        var view = Maths.Lerp(Views.X, Views.Y, _speed) + _wider;
        var half = MathF.Tan(view / 2 * Maths.ToRadians) * new Vector2(camera.Aspect, 1);
        var (sin, cos) = MathF.SinCos(_turn * Maths.ToRadians);
        var eye = Vector3.Transform(new Vector3(Math.Min(sin * _reach, Math.Max(Edge - middle.X, 0)), _height, -cos * _reach), deck);
        var turned = Maths.FromEuler(0, slide * DriftPose.Usual, 0);
        var roll = Roll * _speed;
        var (highest, wider, left) =
            outline.Size.X < Narrow
                ? (HighestOfNarrow, Maths.Lerp(WiderIfNarrow.X, WiderIfNarrow.Y, leap), Maths.Lerp(LeftIfNarrow.X, LeftIfNarrow.Y, leap))
                : (Highest, 0, 0);
        var leaning = Quaternion.Inverse(Maths.FromEuler(0, 0, roll));
        var width = 0f;
        var height = 0f;
        for (var i = 0; i < Rounds; i++)
        {
            var low = new Vector2(float.MaxValue);
            var high = new Vector2(float.MinValue);
            var wheels = float.MaxValue;
            for (var corner = 0; corner < 8; corner++)
            {
                var edge = VehicleOutline.Corner(outline, corner);
                var at = Placed(edge);
                low = Vector2.Min(low, at);
                high = Vector2.Max(high, at);
                wheels = Math.Min(wheels, Placed(edge with { Z = edge.Z * ToWheels }).Y);
            }
            _look += Off(new(low.X, wheels), Vehicle + new Vector2(-left, _rises));
            width = high.X - low.X;
            height = high.Y - low.Y;
        }
        // Where the target would leave its place the eye goes around the vehicle, and up or down.
        if (SceneTarget.Ins.OrNone() is { } target)
        {
            var top = Seen(TargetInSight.TopOf(target) - middle - eye);
            var off = Off(top, Target);
            _wider = Maths.Clamp(
                _wider + Off(top, new(0, Maths.Clamp(top.Y, Between.X, Between.Y))).Y * PlaceRate * time,
                Maths.Lerp(Wider.X, WiderInLeap, leap),
                Wider.Y
            );
            _turn = Maths.Clamp(_turn - off.X * PlaceRate * time, Turns.X, Turns.Y);
            _height = Maths.Clamp(
                _height - off.Y * Maths.ToRadians * _reach * PlaceRate * time,
                Heights.X,
                Heights.Y + OverEnd * Maths.Clamp01(1 - _fall / Bent)
            );
        }
        _reach = Maths.Lerp(
            _reach,
            _reach
                * Math.Max(
                    width / (Maths.Lerp(Widths.X, Widths.Y, slide) + LargerInLeap * leap + wider),
                    height / Maths.Lerp(highest.X, highest.Y, leap)
                ),
            PlaceRate * time
        );
        return Aspect.Of(new(eye, eye + Vector3.Transform(Vector3.UnitZ, Turned(_look)) * _reach, view, roll));

        Vector2 Placed(Vector3 point) => Seen(Vector3.Transform(Vector3.Transform(point, turned) - rise, deck) + rise - eye);

        Vector2 Seen(Vector3 point)
        {
            var at = Vector3.Transform(Vector3.Transform(point, Quaternion.Inverse(Turned(_look))), leaning);
            return (new Vector2(at.X, at.Y) / Math.Max(at.Z, 0.1f) / half + Vector2.One) / 2;
        }

        // Degrees to the right and up.
        Vector2 Off(Vector2 at, Vector2 wanted) =>
            new(Angle(at.X, half.X) - Angle(wanted.X, half.X), Angle(at.Y, half.Y) - Angle(wanted.Y, half.Y));
    }

    private static float Angle(float share, float half) => MathF.Atan((2 * share - 1) * half) * Maths.ToDegrees;

    private static Quaternion Turned(Vector2 look) => Maths.FromEuler(-look.Y, look.X, 0);
}
