namespace GameContent;

/// <summary>
/// The camera on the way down the ramp: low behind the vehicle and a little beside it. The vehicle slides and shows its side, and the
/// target is straight ahead with the land on both sides of the ramp.
/// </summary>
internal sealed class SlopeView
{
    /// <summary>Place on screen of the vehicle's left edge (X) and its wheels (Y), from 0 (lower left) to 1.</summary>
    private static readonly Vector2 VehicleCorner = new(0.11f, 0.15f);

    /// <summary>
    /// Width of the vehicle on screen while it drives straight, and while it slides. As a fraction of the screen's width.
    /// </summary>
    private static readonly Vector2 VehicleWidth = new(0.68f, 0.83f);

    /// <summary>Place of the target's top on screen, from 0 (lower left) to 1.</summary>
    private static readonly Vector2 TargetTop = new(0.75f, 0.77f);

    /// <summary>
    /// Largest height of the vehicle on screen, on the slope and at take-off, as a fraction of the screen's height. Vehicles that look
    /// taller would hide the end of the ramp.
    /// </summary>
    private static readonly Vector2 MaxVehicleHeight = new(0.37f, 0.7f);

    /// <summary>
    /// The value of <see cref="MaxVehicleHeight"/> for narrow vehicles. They may look taller than others, because a rider in the saddle
    /// hides less of the ramp than a car.
    /// </summary>
    private static readonly Vector2 MaxHeightIfNarrow = new(0.72f, 1);

    /// <summary>
    /// Narrow vehicles may fill more of the screen's width than other vehicles. This is the difference on the slope and at take-off, as a
    /// fraction of the screen's width.
    /// </summary>
    private static readonly Vector2 ExtraWidthIfNarrow = new(0.16f, 0.42f);

    /// <summary>Left edge of a narrow vehicle on screen, on the slope and at take-off, as a fraction of the screen's width.</summary>
    private static readonly Vector2 LeftIfNarrow = new(0.2f, 0.36f);

    /// <summary>Vehicles up to this width count as narrow, in metres.</summary>
    private const float NarrowBelowWidth = 1.7f;

    /// <summary>Distance from the vehicle's middle to its wheels, as a fraction of the distance to its bumpers.</summary>
    private const float ToWheels = 0.7f;

    /// <summary>
    /// How far the vehicle moves up on screen during the jump, to make room for a label below it. As a fraction of the screen's height.
    /// </summary>
    private const float AboveNumber = 0.05f;

    /// <summary>How fast the vehicle moves up on screen during the jump, as a fraction of the screen's height per second.</summary>
    private const float RisingRate = 0.5f;

    /// <summary>Smallest and largest angle between the camera and the line straight behind the vehicle, in degrees.</summary>
    private static readonly Vector2 TurnRange = new(9, 20);

    /// <summary>Smallest and largest height of the camera above the ramp, in metres.</summary>
    private static readonly Vector2 HeightRange = new(2, 2.8f);

    /// <summary>How far the camera rises near the end of the ramp, in metres. The end bends up and would hide the target.</summary>
    private const float RiseOverEnd = 1.6f;

    /// <summary>The camera rises where the vehicle drives down less steeply than this, in degrees.</summary>
    private const float BentUpBelowFall = 20;

    /// <summary>
    /// Farthest the camera may go to the right of the ramp's middle, in metres. Farther to the side, things on the ramp's rails would be in
    /// the way.
    /// </summary>
    private const float MaxToSide = 5.9f;

    /// <summary>
    /// Vertical view angle at rest and at full speed, in degrees. The faster the vehicle, the wider the view and the nearer the camera,
    /// so that the road rushes by.
    /// </summary>
    private static readonly Vector2 ViewBySpeed = new(90, 100);

    /// <summary>Speed in metres per second at which the view is widest.</summary>
    private const float FullSpeed = 34;

    private const float MaxRoll = -9;

    /// <summary>How far the view may narrow or widen to keep the target's top in its range on screen, in degrees.</summary>
    private static readonly Vector2 WiderRange = new(-28, 16);

    /// <summary>
    /// Range for the target's top on screen, from 0 (bottom) to 1: below the buttons, but not so low that the sky above it is empty.
    /// </summary>
    private static readonly Vector2 TargetHeightRange = new(0.7f, 0.8f);

    /// <summary>How far the view may narrow at the ramp's end, in degrees.</summary>
    private const float MinWiderInJump = -10;

    /// <summary>How much wider the vehicle appears at the ramp's end, as a fraction of the screen's width.</summary>
    private const float ExtraWidthInJump = 0.12f;

    /// <summary>
    /// Toward its end, the ramp gets less steep. Where its slope is this many degrees, the camera begins to change to its view of the jump.
    /// </summary>
    private const float JumpBelowFall = 11;

    /// <summary>The change to the view of the jump is complete where the ramp's slope is `JumpBelowFall - JumpFallRange` degrees.</summary>
    private const float JumpFallRange = 9;

    /// <summary>How fast the camera reacts to a bend of the slope, per second.</summary>
    private const float FeelRate = 5;

    /// <summary>How fast the camera moves to its place, per second.</summary>
    private const float ViewRate = 7;

    /// <summary>
    /// The camera's position is calculated in this many steps. Each step brings the vehicle closer to its intended place on screen.
    /// </summary>
    private const int Steps = 3;

    /// <summary>
    /// The camera takes this many steps before the first frame, so that it is already in place if the image cuts to this view.
    /// </summary>
    private const int SettleSteps = 40;

    /// <summary>Duration of each step that the camera takes before the first frame, in seconds.</summary>
    private const float SettleStepTime = 1 / 30f;

    /// <summary>Editions that use this view of the slope, as the main game does.</summary>
    private static readonly EditionSet EditionsWithSlope = new(
        EditionSet.Motorbikes,
        MultiProjectTypeEnum.Bexhal,
        MultiProjectTypeEnum.Dunevro,
        MultiProjectTypeEnum.Jastreva,
        MultiProjectTypeEnum.Lemvorit,
        MultiProjectTypeEnum.Ostrivo,
        MultiProjectTypeEnum.Quenvoss
    );

    public static bool IsHere => Levels.IsProduct || EditionsWithSlope.HasCurrent;

    private float _fall;
    private float _raised;
    private float _speed;
    private float _wider;
    private float _turn = 14;
    private float _reach = 6;
    private float _height = 1.6f;
    private Vector2 _look;
    private bool _isPlaced;

    /// <param name="outline">Box around the vehicle, relative to the vehicle's origin.</param>
    /// <param name="middle">Middle of the vehicle, which the camera follows.</param>
    /// <param name="rise">Vector from the ramp's surface below the vehicle to the vehicle's middle.</param>
    public OrbitShot Of(Camera camera, Body vehicle, Bounds outline, Vector3 middle, Vector3 rise)
    {
        _fall = Maths.Lerp(_fall, MathF.Asin(Maths.Clamp(-vehicle.Transform.Forward.Y, -1, 1)) * Maths.ToDegrees, FeelRate * Time.Delta);
        _speed = Maths.Lerp(_speed, Maths.Clamp01(vehicle.Velocity.Length() / FullSpeed), FeelRate * Time.Delta);
        var slide = vehicle.Get<DriftPose>()?.Show(_speed) ?? 0;
        _raised = Maths.MoveTowards(
            _raised,
            NewCarCounterManager.Instance?.CarScript is { afterJump: true } ? AboveNumber : 0,
            RisingRate * Time.Delta
        );
        for (var i = 0; i < SettleSteps && !_isPlaced; i++)
            StepView(camera, outline, middle, rise, slide, SettleStepTime);
        _isPlaced = true;
        return StepView(camera, outline, middle, rise, slide, Time.Delta);
    }

    private OrbitShot StepView(Camera camera, Bounds outline, Vector3 middle, Vector3 rise, float slide, float time)
    {
        var jump = Maths.Clamp01((JumpBelowFall - _fall) / JumpFallRange);
        var deck = Maths.FromEuler(_fall, 0, 0);
        var view = Maths.Lerp(ViewBySpeed.X, ViewBySpeed.Y, _speed) + _wider;
        var half = MathF.Tan(view / 2 * Maths.ToRadians) * new Vector2(camera.Aspect, 1);
        var (sin, cos) = MathF.SinCos(_turn * Maths.ToRadians);
        var cameraPlace = Vector3.Transform(
            new Vector3(Math.Min(sin * _reach, Math.Max(MaxToSide - middle.X, 0)), _height, -cos * _reach),
            deck
        );
        var turned = Maths.FromEuler(0, slide * DriftPose.Usual, 0);
        var roll = MaxRoll * _speed;
        var (highest, wider, left) =
            outline.Size.X < NarrowBelowWidth
                ? (
                    MaxHeightIfNarrow,
                    Maths.Lerp(ExtraWidthIfNarrow.X, ExtraWidthIfNarrow.Y, jump),
                    Maths.Lerp(LeftIfNarrow.X, LeftIfNarrow.Y, jump)
                )
                : (MaxVehicleHeight, 0, 0);
        var leaning = Quaternion.Inverse(Maths.FromEuler(0, 0, roll));
        var width = 0f;
        var height = 0f;
        for (var i = 0; i < Steps; i++)
        {
            var low = new Vector2(float.MaxValue);
            var high = new Vector2(float.MinValue);
            var wheels = float.MaxValue;
            for (var corner = 0; corner < 8; corner++)
            {
                var edge = VehicleOutline.Corner(outline, corner);
                var at = OnScreenOf(edge);
                low = Vector2.Min(low, at);
                high = Vector2.Max(high, at);
                wheels = Math.Min(wheels, OnScreenOf(edge with { Z = edge.Z * ToWheels }).Y);
            }
            _look += AngleBetween(new(low.X, wheels), VehicleCorner + new Vector2(-left, _raised));
            width = high.X - low.X;
            height = high.Y - low.Y;
        }
        // Moves the camera around the vehicle, and up or down, to keep the target at its place on screen.
        if (SceneTarget.Ins.OrNone() is { } target)
        {
            var top = OnScreen(TargetInSight.TopOf(target) - middle - cameraPlace);
            var off = AngleBetween(top, TargetTop);
            _wider = Maths.Clamp(
                _wider + AngleBetween(top, new(0, Maths.Clamp(top.Y, TargetHeightRange.X, TargetHeightRange.Y))).Y * ViewRate * time,
                Maths.Lerp(WiderRange.X, MinWiderInJump, jump),
                WiderRange.Y
            );
            _turn = Maths.Clamp(_turn - off.X * ViewRate * time, TurnRange.X, TurnRange.Y);
            _height = Maths.Clamp(
                _height - off.Y * Maths.ToRadians * _reach * ViewRate * time,
                HeightRange.X,
                HeightRange.Y + RiseOverEnd * Maths.Clamp01(1 - _fall / BentUpBelowFall)
            );
        }
        _reach = Maths.Lerp(
            _reach,
            _reach
                * Math.Max(
                    width / (Maths.Lerp(VehicleWidth.X, VehicleWidth.Y, slide) + ExtraWidthInJump * jump + wider),
                    height / Maths.Lerp(highest.X, highest.Y, jump)
                ),
            ViewRate * time
        );
        return OrbitShot.Of(new(cameraPlace, cameraPlace + Vector3.Transform(Vector3.UnitZ, Turned(_look)) * _reach, view, roll));

        Vector2 OnScreenOf(Vector3 point) =>
            OnScreen(Vector3.Transform(Vector3.Transform(point, turned) - rise, deck) + rise - cameraPlace);

        Vector2 OnScreen(Vector3 point)
        {
            var at = Vector3.Transform(Vector3.Transform(point, Quaternion.Inverse(Turned(_look))), leaning);
            return (new Vector2(at.X, at.Y) / Math.Max(at.Z, 0.1f) / half + Vector2.One) / 2;
        }

        // Angles from one position on screen to another, in degrees to the right and up.
        Vector2 AngleBetween(Vector2 at, Vector2 wanted) =>
            new(Angle(at.X, half.X) - Angle(wanted.X, half.X), Angle(at.Y, half.Y) - Angle(wanted.Y, half.Y));
    }

    private static float Angle(float share, float half) => MathF.Atan((2 * share - 1) * half) * Maths.ToDegrees;

    private static Quaternion Turned(Vector2 look) => Maths.FromEuler(-look.Y, look.X, 0);
}
