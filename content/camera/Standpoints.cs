using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Chooses where the camera stands in each <see cref="Moment"/>: between the fences of the course, with a free view, and with the whole
/// vehicle on screen.
/// </summary>
internal sealed class Standpoints(CameraMove rig, RunView view, Surroundings around, OpenSight sight, float distance)
{
    private static readonly Shot Drawing = new(new(22, 8, -24), new(-0.5f, -17, 32), 84);

    /// <summary>Largest width of a vehicle in a crash, as a fraction of the screen's width.</summary>
    private const float MaxCrashWidth = 0.95f;

    /// <summary>How fast the camera backs away from a vehicle that doesn't fit on the screen, per second.</summary>
    private const float RoomRate = 7;

    /// <summary>
    /// The closeup before a hit: from behind, and far enough to the side that the vehicle doesn't hide the middle of what it is about to
    /// hit.
    /// </summary>
    private static readonly Shot Strike = new(new(4.8f, 1.5f, -10), new(0.3f, 1.3f, 1), 60, 3);

    /// <summary>
    /// Distance before a target of size 1 at which the camera starts to move from behind the vehicle to its side, in metres. Vehicle
    /// and target are then both visible until they meet.
    /// </summary>
    private const float StrikeDistance = 16;

    /// <summary>Angle of the camera around the vehicle at the moment of a hit, in degrees.</summary>
    private const float StrikeSide = 118;

    /// <summary>Distance of the camera from the vehicle at the moment of a hit, in metres for a target of size 1.</summary>
    private const float StrikeReach = 7.8f;

    /// <summary>Height of the camera at the moment of a hit, in metres for a target of size 1.</summary>
    private const float StrikeHeight = 1.5f;

    /// <summary>Vertical view angle at the moment of a hit, in degrees.</summary>
    private const float StrikeView = 78;

    /// <summary>Which point is at the middle of the screen at the moment of a hit: 0 is the vehicle, 1 is the target.</summary>
    private const float StrikeMiddle = 0.38f;

    /// <summary>
    /// Angle of the camera around the vehicle when the target bursts, in degrees. The camera stays behind the vehicle, to show the front of
    /// the target.
    /// </summary>
    private const float StrikeSideBehind = 152;

    /// <summary>
    /// How far the camera follows a vehicle into the target, as a fraction of the vehicle's movement. It falls behind, so that the debris
    /// and the whole hole in the target are visible. The second value is for a hit at the target's edge: the camera stays farther behind,
    /// to show the target too.
    /// </summary>
    private static readonly (float Middle, float Edge) FollowShare = (0.6f, 0.25f);

    /// <summary>
    /// Vertical view angle while the vehicle flies into the target, in degrees: for hits in the target's middle and at its edge.
    /// </summary>
    private static readonly (float Middle, float Edge) ViewInTarget = (60, 80);

    /// <summary>
    /// To show the target, the camera aims at a point beside the vehicle. This is the largest distance from the vehicle to that point, in
    /// metres: for hits in the target's middle and at its edge.
    /// </summary>
    private static readonly (float Middle, float Edge) MaxSidewaysLook = (2.4f, 3.6f);

    /// <summary>How fast the view angle changes while the vehicle flies into the target, per second.</summary>
    private const float ViewInTargetRate = 4;

    /// <summary>How fast the camera turns to the side to show the target, per second.</summary>
    private const float SidewaysLookRate = 8;

    /// <summary>
    /// A hit closer to the target's middle than `From` is shown as a central hit. A hit farther away than `To` is shown as a hit at the
    /// edge. Both distances are fractions of the target's radius.
    /// </summary>
    private static readonly (float From, float To) EdgeHit = (0.5f, 0.85f);

    /// <summary>
    /// If the vehicle hits the target at least this far to the left of its middle, the camera shows the win from the left. From there, the
    /// target is in the background. In metres for a target of the usual size.
    /// </summary>
    private const float LeftHitDistance = 2;

    /// <summary>The camera rises if the vehicle hits the target more than this many metres above the target's middle.</summary>
    private const float HighHitDistance = 2.5f;

    /// <summary>How far the camera rises for each metre by which a hit is above <see cref="HighHitDistance"/>, in metres.</summary>
    private const float RiseByHeight = 0.6f;

    /// <summary>Largest rise of the camera after a hit in the upper part of the target, in metres.</summary>
    private const float MaxRiseByHeight = 3.2f;

    private static readonly Shot Win = new(new(4.8f, 0.2f, 7.7f), new(0, 1.95f, 0), 54, 4);

    /// <summary>The closeup after a win on water. The camera is higher, so that it stays above the waves.</summary>
    private static readonly Shot WinOnWater = Win with { Position = Win.Position + Vector3.UnitY * 1.9f };

    /// <summary>
    /// Exponent for the camera's extra distance from long vehicles after a win. It is below 1, because the winner's face should be large,
    /// even if his vehicle doesn't fit on the screen.
    /// </summary>
    private const float WinnersRoomPower = 0.7f;

    /// <summary>
    /// After a win, the camera aims above a long vehicle, so that the title doesn't cover it. This is how much higher the camera aims if
    /// the vehicle is so long that the camera needs twice the usual distance (<see cref="RunView.Room"/> is 2), in metres.
    /// </summary>
    private const float LowerByLength = 2.5f;

    /// <summary>
    /// The closeup of a winner without a vehicle. The camera is higher up, because a person alone is small and would be hidden behind the
    /// target's lower edge.
    /// </summary>
    private static readonly Shot WinOnFoot = Win with { Position = Win.Position + Vector3.UnitY * 2.8f, Look = new(0, 0.9f, 0) };

    /// <summary>How much lower in the picture a winner is until he has landed, in metres, because the title is above him.</summary>
    private const float LowerInFlight = 0.2f;

    /// <summary>Angle of the camera around a winner who lands on his feet, in degrees.</summary>
    private const float AngleOnFeet = 27;

    /// <summary>The closeup of a crash. It leaves room ahead of the vehicle for the driver who is thrown out.</summary>
    private static readonly Shot Crash = new(new(5.2f, 1.15f, 7.4f), new(0, 1.6f, 0.9f), 52, 5);

    /// <summary>
    /// The closeup of a vehicle that has landed short of the target: seen from where it came, low above the ground. Behind the vehicle is
    /// the target that it missed.
    /// </summary>
    private static readonly Shot Landing = new(new(2, 0.95f, -8.1f), new(0, 1.6f, 0.9f), 52, 5);

    /// <summary>The closeup of a landing on water. The camera is higher, so that it stays above the waves.</summary>
    private static readonly Shot LandingOnWater = Landing with { Position = Landing.Position + Vector3.UnitY * 1.3f };

    /// <summary>The closeup of a vehicle at rest.</summary>
    private static readonly Shot Rest = new(new(5.4f, 0.9f, 7.8f), new(0, 1.45f, 0), 52, 4);

    /// <summary>The closeup of a vehicle at rest on water. The camera is higher, so that it stays above the waves.</summary>
    private static readonly Shot RestOnWater = Rest with { Position = Rest.Position + Vector3.UnitY };

    /// <summary>
    /// The closeup of a vehicle in the soft wall below the target. The camera looks along the wall, with the spectators in the background.
    /// </summary>
    private static readonly Shot AtPads = new(new(8.2f, 0.9f, 0.4f), new(0, 1.9f, 0), 52, 4);

    /// <summary>The closeup of a miss, for a target straight ahead. If the target is to the side, the camera turns toward it.</summary>
    private static readonly Shot Miss = new(new(3.1f, 1.4f, -8.2f), new(0, 0.75f, 0), 61, 3);

    /// <summary>The closeup of a vehicle in the sea: close above the waves, with the splash standing up into the sky.</summary>
    private static readonly Shot OnWater = new(new(2.4f, 2.2f, -7.8f), new(0, 1.1f, 0), 60, 3);

    private static readonly Shot Roll = new(new(2.4f, 2.7f, -9.2f), new(0, 0.9f, 0), 60, 2);

    /// <summary>The closeup of a vehicle below its target: far enough away to show the target above the vehicle.</summary>
    private static readonly Shot BelowTarget = new(new(4.5f, 1.2f, -12), new(0, 2.2f, 0), 61, 3);

    private static readonly Shot Away = new(new(2.4f, 0.3f, -10), new(0, 0.9f, 0), 50, 3);

    /// <summary>
    /// Targets count as at least this many metres ahead. Otherwise the camera would lose a vehicle right below its target.
    /// </summary>
    private const float MinTargetDistance = 14;

    /// <summary>The camera no longer turns toward a target that is farther behind the vehicle than this, in metres.</summary>
    private const float PassedDistance = 40;

    /// <summary>
    /// Largest angle by which the camera turns from the vehicle toward the target, in degrees, so that both are on screen and no part of
    /// the vehicle is cut off.
    /// </summary>
    private const float MaxTurnToTarget = 6.5f;

    /// <summary>
    /// Editions with a vehicle so tall that it would hide the lower half of the target. There, the camera shows the target beside the
    /// vehicle.
    /// </summary>
    private static readonly EditionSet EditionsWithTallVehicle = MultiProjectTypeEnum.Gorvatch;

    /// <summary>Largest angle between vehicle and target, as seen by the camera, at which both fit on screen, in degrees.</summary>
    private const float BothBelowAngle = 24;

    /// <summary>If the angle between vehicle and target is larger than this, in degrees, only the vehicle is shown.</summary>
    private const float OneAboveAngle = 40;

    /// <summary>Upper edge of the target on screen, from 0 (top) to 1 (bottom).</summary>
    private const float TargetTopAt = 0.235f;

    /// <summary>Height of the wheels on screen while the vehicle is on the ground, from 0 (top) to 1 (bottom).</summary>
    private const float WheelsAtOnGround = 0.785f;

    /// <summary>
    /// If no view is wide enough for both vehicle and target, the vehicle appears lower on screen. Its wheels are lower than usual by at
    /// most this fraction of the screen's height.
    /// </summary>
    private const float MaxLower = 0.01f;

    /// <summary>
    /// Height of the wheels on screen while the vehicle is in water, from 0 (top) to 1 (bottom). The wheels are higher than on the ground.
    /// This leaves room below them for things that float in front of the vehicle.
    /// </summary>
    private const float WheelsAtInWater = 0.735f;

    /// <summary>Distance from a vehicle's middle to the wheels nearest to the camera, in metres.</summary>
    private const float ToWheels = 1.7f;

    /// <summary>Extra room below the wheels of a landed vehicle, in metres, so that the labels below don't cover it.</summary>
    private const float RoomBelowWheels = 0.62f;

    private const float RoomBelowRate = 3;

    /// <summary>The widest view, as half the height of the visible area one metre from the camera.</summary>
    private const float WidestLens = 1.25f;

    /// <summary>
    /// If the camera needs a wider view than this to show both vehicle and target, it begins to turn away from the target. Half of the
    /// target is outside the screen by then. Measured like <see cref="WidestLens"/>.
    /// </summary>
    private const float GoodLens = 1.5f;

    /// <summary>
    /// The camera shows only the vehicle if vehicle and target need a wider view than this. Measured like <see cref="WidestLens"/>.
    /// </summary>
    private const float TooWideLens = 1.62f;

    /// <summary>Angle by which the camera looks past the target, in degrees.</summary>
    private const float AnglePastTarget = 66;

    /// <summary>Radius of the target with some free space around it, as a multiple of the radius without that space.</summary>
    private const float TargetMargin = 1.2f;

    /// <summary>
    /// How far the vehicle may move sideways on screen to make room for the target, as a fraction of half the screen's width.
    /// </summary>
    private const float MaxVehicleOffset = 0.16f;

    /// <summary>Number of steps in which view angle and distance are calculated, because each depends on the other.</summary>
    private const int Steps = 4;

    /// <summary>Largest height of the camera above the ground, in metres.</summary>
    private const float MaxHeight = 2.2f;

    /// <summary>Height of a car's roof with what lies on it, in metres above the ground.</summary>
    private const float RoofHeight = 2.1f;

    /// <summary>
    /// Largest height of the camera beside a vehicle with a deep, open body, in metres. From higher up, the body would hide the wheels.
    /// </summary>
    private const float MaxHeightIfDeep = 1.7f;

    /// <summary>Smallest distance between the camera and the vehicle, in metres.</summary>
    private const float MinDistance = 5;

    /// <summary>
    /// Smallest distance between the camera and a vehicle that it sees from the side, in metres for a view of 90 degrees. In a narrower
    /// view, the distance is larger.
    /// </summary>
    private const float MinDistanceFromSide = 5.7f;

    /// <summary>How many times farther than usual the camera may move away if its widest view can't show both vehicle and target.</summary>
    private const float MaxFartherFromTarget = 1.25f;

    /// <summary>
    /// Largest angle by which the camera turns from the vehicle toward a target that is right above the vehicle, in degrees.
    /// </summary>
    private const float MaxTurnToTargetAbove = 11;

    /// <summary>By how many degrees the camera tries to move toward the vehicle's rear when something blocks the view in a crash.</summary>
    private static readonly float[] DetoursBehind = [0, 45, 85];

    /// <summary>
    /// By how many degrees the camera tries to move toward the rear when it is on the vehicle's left and something blocks the view in a
    /// crash.
    /// </summary>
    private static readonly float[] DetoursBehindLeft = [0, -45, -85];

    /// <summary>By how many degrees the camera tries to move to either side when something blocks the view of a vehicle at rest.</summary>
    private static readonly float[] DetoursToBothSides = [0, -42, 35, -75, 65];

    /// <summary>How fast the camera turns away from something that blocks the view, per second.</summary>
    private const float DetourRate = 5;

    /// <summary>How fast the camera's distance changes when a vehicle turns its side to the camera, per second.</summary>
    private const float SideRoomRate = 15;

    /// <summary>Smallest distance between the camera and the front of the obstacle below the target, in metres.</summary>
    public const float PadRoom = 1.6f;

    /// <summary>A vehicle looks longer from the side, so the camera is farther away there, by this fraction of the distance.</summary>
    private const float ExtraFromSide = 0.55f;

    /// <summary>The value of <see cref="ExtraFromSide"/> after a win, where no target has to be visible.</summary>
    private const float ExtraForWinner = 0.32f;

    /// <summary>
    /// The camera moves farther away only if it sees more of the vehicle's side than this. 0 is a view exactly from the front or from
    /// behind, 1 is a view exactly from the side.
    /// </summary>
    private const float ShortBelowSine = 0.55f;

    /// <summary>Largest distance of the camera from the middle of the course, in metres.</summary>
    private const float HalfCourseWidth = 15;

    /// <summary>
    /// The camera may always stand this much farther out than the vehicle, in metres, even beyond a fence. Otherwise it would jump toward
    /// a vehicle that reaches the fence.
    /// </summary>
    private const float MinRoomAtFence = 2;

    /// <summary>Smallest distance between camera and vehicle beside a fence, as a fraction of the usual distance.</summary>
    private const float MinShareAtFence = 0.75f;

    /// <summary>
    /// Factor for the camera's distance while the result is shown: for a vehicle alone, and for one with somebody on its roof after a win
    /// and after a loss. With that person the distance is larger, so that no text covers his head.
    /// </summary>
    private static readonly (float Alone, float Won, float Lost) PageReach = (1.35f, 1.9f, 1.85f);

    /// <summary>
    /// Height above the ground of the point at which the camera looks while the result is shown, in metres: for a vehicle alone, and for
    /// one with somebody on its roof after a win and after a loss.
    /// </summary>
    private static readonly (float Alone, float Won, float Lost) PageHeight = (0.6f, 1.6f, 1.38f);

    /// <summary>
    /// Distance of the camera from a driver who has left his vehicle, relative to the distance used for cars (1 = the same).
    /// </summary>
    private const float DistanceOnFoot = 0.6f;

    /// <summary>How far the camera slowly rises after a run, in metres.</summary>
    private const float MaxRiseAtEnd = 1.8f;

    /// <summary>How fast the camera rises after a run, per second.</summary>
    private const float RiseAtEndRate = 0.45f;

    /// <summary>Angle by which the camera turns away from the soft wall for each metre that the camera rises, in degrees.</summary>
    private const float TurnByRise = 14;

    /// <summary>A winner slower than this, in metres per second, counts as at rest.</summary>
    private const float RestSpeed = 9;

    /// <summary>Smallest distance between the camera and a vehicle whose driver was thrown out, in metres.</summary>
    private const float MinFromWreck = 4;

    private readonly FrontSide _front = new(around);
    private readonly JumpView _jumpView = new(rig, view);
    private readonly PageFraming _page = new();
    private bool _looksForFront;
    private float _detour;
    private float _sideShare;
    private float _roomBelow;
    private float _extraRoom = 1;
    private float _riseAtEnd;
    private bool _isFromLeft;
    private float _heightInTarget;

    /// <summary>Whether the winner stands on his feet.</summary>
    public bool IsUpright => GameManager.win && IsOnFoot && EditionSet.Divers.HasCurrent;

    /// <summary>Whether the camera follows a person without a vehicle.</summary>
    private bool IsOnFoot => rig.target.OrNone()?.Get<RearWheelDrive>() is null;

    private static bool Floats => NewCarCounterManager.Instance?.CarScript is { isOnWaterHit: true };

    private static float WheelsAt => Floats ? WheelsAtInWater : WheelsAtOnGround;

    /// <summary>
    /// Side of the screen on which the ramp stands in the jump's closeup: 1 is the right, -1 the left. It alternates, so that no two
    /// levels in a row look the same.
    /// </summary>
    public static int JumpSide => Levels.IsProduct && LevelSelectController.CurrentLevelIndex % 2 == 1 ? -1 : 1;

    /// <param name="middle">Middle of the vehicle.</param>
    /// <param name="now">Where the camera is now.</param>
    public OrbitShot Of(Moment moment, MomentWatch watch, Vector3 middle, OrbitShot now)
    {
        var pads = watch.Pads;
        if (rig.cameraState == State.finish)
            _riseAtEnd = Maths.Lerp(_riseAtEnd, MaxRiseAtEnd, RiseAtEndRate * Time.RealDelta);
        _roomBelow = moment == Moment.Landing && !Floats ? RoomBelowWheels : Maths.Lerp(_roomBelow, 0, RoomBelowRate * Time.RealDelta);
        _page.Follow();
        return moment switch
        {
            Moment.Drawing => FromRear(LineCreator.Instance is { tabletAnim: [{ show: true }, ..] } ? Drawing : CameraRig.Menu),
            Moment.Jump => _jumpView.Of(middle, JumpSide, watch.JumpProgress),
            Moment.Burst => FollowIntoTarget(now, middle),
            Moment.Strike => BesideTarget(OrbitShot.Of(Near(Strike)), middle),
            Moment.Win when LooksForFront() => AtFront(Near(Floats ? WinOnWater : Win), null, middle, now),
            Moment.Win when IsUpright && Search.First<FallenWinner>() is { } winner => WithDetour(
                OnCourse(
                    OrbitShot.Of(
                        FullLength
                            .From(AngleOnFeet, _page)
                            .Moved(winner.Feet - middle + (winner.HasLanded ? 0 : LowerInFlight) * Vector3.UnitY)
                    ),
                    middle
                ),
                DetoursBehind,
                middle,
                Vector3.Zero
            ),
            Moment.Win => BeforeWin(
                Near(
                    Floats ? WinOnWater
                    : IsOnFoot ? WinOnFoot
                    : Win
                ),
                middle
            ),
            Moment.Crash => Around(Near(Crash), middle),
            Moment.Landing => BeforeMissedTarget(middle),
            Moment.Roll => BeforeTarget(Near(Roll), MaxTurnToTarget, middle),
            Moment.Pads when pads != null => AlongPads(Near(AtPads), pads, middle),
            Moment.Away => OrbitShot.Of(Away),
            _ when !IsOnFoot && CrashLanding.IsHere => BeforeMissedTarget(middle),
            _ when !IsOnFoot => AtFront(Near(Floats ? RestOnWater : Rest), pads, middle, now),
            _ when Floats => BeforeTarget(Near(OnWater), MaxTurnToTarget / 4, middle),
            _ => BeforeTarget(
                pads == null ? Near(Miss) : Near(BelowTarget),
                pads == null ? MaxTurnToTarget : MaxTurnToTargetAbove,
                middle
            ),
        };
    }

    /// <summary>Shows a landed vehicle in front of the target that it missed.</summary>
    private OrbitShot BeforeMissedTarget(Vector3 middle) =>
        Uncut(WithTargetAbove(Whole(FromBehind(Near(Floats ? LandingOnWater : Landing), middle)), middle, isCentred: true));

    /// <summary>Shows the hit from the side, with both the vehicle and the target on screen, however near they are.</summary>
    private static OrbitShot BesideTarget(OrbitShot seen, Vector3 middle)
    {
        if (SceneTarget.Ins.OrNone() is not { } target)
            return seen;
        var offset = Bullseye.MiddleOf(target) - middle;
        var size = target.Transform.Scale.Y;
        var beside = new OrbitShot(
            MomentWatch.BurstsAroundVehicle ? StrikeSideBehind : StrikeSide,
            StrikeReach * MathF.Sqrt(size),
            StrikeHeight * size,
            offset * StrikeMiddle,
            StrikeView,
            seen.Roll
        );
        return seen.Toward(beside, Maths.InverseLerp(StrikeDistance * size, 0, offset.Z));
    }

    private OrbitShot FollowIntoTarget(OrbitShot now, Vector3 middle)
    {
        var shot = now.Shot;
        if (SceneTarget.Ins.OrNone() is not { } target)
            return now;
        var off = Bullseye.MiddleOf(target) - middle;
        _isFromLeft = IsFromLeft(target, middle);
        _heightInTarget = -off.Y / target.Transform.Scale.Y;
        var step = (rig.targetRigid.OrNone()?.Velocity ?? Vector3.Zero) * Time.Delta;
        var edge = Maths.InverseLerp(
            EdgeHit.From,
            EdgeHit.To,
            new Vector2(off.X, off.Y).Length() / (Bullseye.Size / 2 * target.Transform.Scale.Y)
        );
        var max = Maths.Lerp(MaxSidewaysLook.Middle, MaxSidewaysLook.Edge, edge);
        // Never aims below the vehicle. Otherwise the vehicle would move up on screen, behind the title.
        var look = new Vector3(Maths.Clamp(off.X, -max, max), Maths.Clamp(off.Y, 0, max), 0);
        return OrbitShot.Of(
            shot with
            {
                Position = shot.Position - step * (1 - Maths.Lerp(FollowShare.Middle, FollowShare.Edge, edge)),
                Look = Maths.Lerp(shot.Look, look, SidewaysLookRate * Time.RealDelta),
                View = Maths.Lerp(shot.View, Maths.Lerp(ViewInTarget.Middle, ViewInTarget.Edge, edge), ViewInTargetRate * Time.RealDelta),
            }
        );
    }

    /// <summary>Whether to show the vehicle from the left, because it hits the left part of the target.</summary>
    private static bool IsFromLeft(SceneTarget target, Vector3 middle) =>
        target.Transform.Position.X - middle.X > LeftHitDistance * target.Transform.Scale.Y;

    /// <summary>
    /// Shows the win from the side from which the target appears behind the vehicle. From the other side, only sky would be behind it.
    /// </summary>
    private OrbitShot BeforeWin(Shot shot, Vector3 middle)
    {
        shot = shot with
        {
            Position = shot.Position + Vector3.UnitY * Maths.Clamp((_heightInTarget - HighHitDistance) * RiseByHeight, 0, MaxRiseByHeight),
        };
        if (!_isFromLeft)
            return Around(shot, middle);
        var seen = OnCourse(OrbitShot.Of(shot), middle with { X = -middle.X });
        return Whole(WithDetour(seen with { Turn = -seen.Turn }, DetoursBehindLeft, middle, Vector3.Zero));
    }

    /// <summary>Moves the camera back until the whole vehicle is on screen.</summary>
    private OrbitShot Uncut(OrbitShot seen)
    {
        if (!view.Drives || rig.target.OrNone() is not { } followed)
            return seen;
        _extraRoom = Maths.Lerp(
            _extraRoom,
            Math.Max(
                VehicleOutline.WidthFrom(seen.Shot, followed, view.Shape)
                    / (2 * MathF.Tan(seen.View * Maths.ToRadians / 2) * rig.Cam.Aspect)
                    / MaxCrashWidth,
                1
            ),
            RoomRate * Time.RealDelta
        );
        return seen with { Reach = seen.Reach * _extraRoom };
    }

    /// <summary>
    /// Angle from straight ahead to the target, in degrees to the right. It falls to 0 while the vehicle leaves the target behind.
    /// </summary>
    public static float TurnToTarget(Vector3 middle)
    {
        if (SceneTarget.Ins.OrNone() is not { } target)
            return 0;
        var offset = target.Transform.Position - middle;
        return MathF.Atan2(offset.X, Math.Max(offset.Z, MinTargetDistance))
            * Maths.ToDegrees
            * Maths.InverseLerp(-PassedDistance, 0, offset.Z);
    }

    /// <summary>Keeps the angle positive, so that the camera swings straight behind the vehicle and not all around it.</summary>
    private static OrbitShot FromRear(Shot shot)
    {
        var seen = OrbitShot.Of(shot);
        return seen with { Turn = (seen.Turn + 360) % 360 };
    }

    private Shot Near(Shot shot) =>
        _page.Of(
            shot with
            {
                Look = shot.Look + Vector3.UnitY * (GameManager.win && !IsOnFoot ? LowerByLength * (view.Room - 1) : 0),
                Position =
                    shot.Position
                        * (
                            IsOnFoot
                                ? Math.Min(distance, DistanceOnFoot)
                                : distance * (GameManager.win ? MathF.Pow(view.Room, WinnersRoomPower) : view.Room)
                        )
                    + Vector3.UnitY * view.Rise,
            },
            height: IsOnFoot ? 0.2f : OnPage(PageHeight),
            reach: IsOnFoot ? 1 : OnPage(PageReach)
        );

    private float OnPage((float Alone, float Won, float Lost) value) =>
        _page.ByRider(value.Alone, GameManager.win ? value.Won : value.Lost);

    private OrbitShot Around(Shot shot, Vector3 middle)
    {
        var ahead = (rig.targetRigid.OrNone()?.Velocity ?? Vector3.Zero) with { Y = 0 } * Surroundings.Foresight;
        return Whole(WithDetour(OnCourse(OrbitShot.Of(shot), middle), DetoursBehind, middle, ahead));
    }

    /// <summary>Shows the vehicle from behind, or from another angle if something blocks the view.</summary>
    private OrbitShot FromBehind(Shot shot, Vector3 middle) =>
        WithDetour(FromRear(shot.Turned(Maths.FromEuler(0, TurnToTarget(middle), 0))), DetoursToBothSides, middle, Vector3.Zero);

    private OrbitShot Whole(OrbitShot seen)
    {
        var right = Vector3.Transform(Vector3.UnitX, rig.target!.Rotation);
        var side = Math.Abs(Vector3.Dot(right, Vector3.Normalize(seen.Shot.Position with { Y = 0 })));
        _sideShare = Maths.Lerp(_sideShare, Maths.InverseLerp(ShortBelowSine, 1, side), SideRoomRate * Time.RealDelta);
        // Moves the camera closer to a short vehicle. After a win, the camera does this wherever it is. Otherwise it does this only when it
        // sees the vehicle from the side.
        var (room, size) = GameManager.win
            ? (ExtraForWinner, view.Size)
            : (ExtraFromSide, Maths.Lerp(1, view.Size * view.Size, _sideShare));
        return seen with { Reach = seen.Reach * (1 + room * _sideShare) * size };
    }

    /// <summary>
    /// Keeps the camera between the fences on both sides of the course. A winner who flies toward a fence is still seen from the front.
    /// </summary>
    private static OrbitShot OnCourse(OrbitShot seen, Vector3 middle)
    {
        var room = (HalfCourseWidth - middle.X) / seen.Reach;
        if (MathF.Sin(seen.Turn * Maths.ToRadians) <= room)
            return seen;
        var turn = MathF.Asin(Math.Max(room, -1)) * Maths.ToDegrees;
        return seen with { Turn = GameManager.win ? turn : 180 - turn };
    }

    /// <summary>Whether there is no fence between the camera and the vehicle.</summary>
    public static bool IsOnCourse(Vector3 camera, Vector3 middle) => Math.Abs(camera.X) < Math.Max(HalfCourseWidth, Math.Abs(middle.X));

    /// <summary>Moves the camera nearer instead of through a fence, but not so near that the vehicle fills the screen.</summary>
    private static OrbitShot InsideFence(OrbitShot seen, Vector3 middle)
    {
        var sideways = MathF.Sin(seen.Turn * Maths.ToRadians);
        var room = Math.Max(HalfCourseWidth - middle.X * Math.Sign(sideways), MinRoomAtFence);
        return seen with { Reach = Maths.Clamp(room / Math.Abs(sideways), seen.Reach * MinShareAtFence, seen.Reach) };
    }

    /// <summary>
    /// After a win, the camera moves to the front of the vehicle as soon as the vehicle comes to rest or turns its tail to the camera. From
    /// that moment on, this is true.
    /// </summary>
    private bool LooksForFront()
    {
        if (!_looksForFront && !IsOnFoot && rig.targetRigid.OrNone() is { } vehicle)
            _looksForFront =
                vehicle.Velocity.Length() < RestSpeed
                || Vector3.Dot(Vector3.Transform(Vector3.UnitZ, vehicle.Rotation), Win.Position with { Y = 0 }) < 0;
        return _looksForFront;
    }

    /// <summary>Whether the camera begins to move to the front of the winner's vehicle in this frame.</summary>
    public bool TurnsToFront() => !_looksForFront && LooksForFront();

    /// <summary>Shows the vehicle from the front. The camera is low and slowly comes nearer.</summary>
    private OrbitShot AtFront(Shot shot, YieldingWall? pads, Vector3 middle, OrbitShot now)
    {
        var seen = OrbitShot.Of(shot);
        var nose = Vector3.Transform(Vector3.UnitZ, rig.target!.Rotation);
        seen = seen with
        {
            Turn = _front.Turn(
                seen with
                {
                    Turn = now.Turn,
                    Reach = seen.Reach * _page.StillToGo(OnPage(PageReach)),
                },
                MathF.Atan2(nose.X, nose.Z) * Maths.ToDegrees,
                middle,
                pads
            ),
        };
        return InsideFence(Uncut(WithTargetAbove(Whole(seen with { Reach = seen.Reach - _riseAtEnd / 2 }), middle)), middle);
    }

    /// <summary>
    /// If the target is behind the vehicle, shows both, one above the other. The view is wider then, and the camera nearer, so that the
    /// vehicle keeps its size.
    /// </summary>
    /// <param name="isCentred">Keeps the vehicle in the middle, and the whole target beside it.</param>
    private OrbitShot WithTargetAbove(OrbitShot seen, Vector3 middle, bool isCentred = false)
    {
        if (IsOnFoot || SceneTarget.Ins.OrNone() is not { } target)
            return seen;
        var offset = Bullseye.MiddleOf(target) - middle;
        var half = Bullseye.Size / 2 * target.Transform.Scale.Y;
        var off = Maths.DeltaAngle(seen.Turn + 180, MathF.Atan2(offset.X, offset.Z) * Maths.ToDegrees);
        var part = _page.Left(Maths.InverseLerp(OneAboveAngle, BothBelowAngle, Math.Abs(off)));
        if (part <= 0)
            return seen;
        var away = new Vector2(offset.X, offset.Z).Length();
        var usual = MathF.Tan(seen.View / 2 * Maths.ToRadians);
        // A distant target would appear low behind the roof, so the camera rises to look over the roof.
        var higher = Math.Max(view.Shape.Max.Y + 0.4f - RoofHeight, 0);
        var over =
            ((RoofHeight + higher) / seen.Reach - (offset.Y - half) / (away + seen.Reach)) / (1 / seen.Reach - 1 / (away + seen.Reach));
        var highest = view.Rise > 0 ? MaxHeightIfDeep : MaxHeight + higher;
        var height = Maths.Clamp(over, Math.Min(seen.Height, highest), Math.Max(seen.Height - view.Rise, highest));
        var reach = seen.Reach;
        var wide = usual;
        var needed = 0f;
        var top = 0f;
        var wheels = 0f;
        for (var i = 0; i < Steps; i++)
        {
            top = MathF.Atan2(offset.Y + half - height, away + reach);
            wheels = MathF.Atan2(height + _roomBelow, reach - ToWheels * view.Size);
            needed = Math.Max(LensFor(top + wheels), half * TargetMargin / (away + reach) / rig.Cam.Aspect);
            wide = Maths.Clamp(needed, usual, WidestLens);
            reach =
                Math.Max(
                    seen.Reach * usual / wide,
                    view.Size * view.Size * Maths.Lerp(MinDistance, MinDistanceFromSide / wide, _sideShare)
                ) * Maths.Clamp(needed / WidestLens, 1, MaxFartherFromTarget);
        }
        // If no view is wide enough for both vehicle and target, the vehicle is lower in the picture.
        var up =
            Maths.Clamp(top - MathF.Atan((1 - 2 * TargetTopAt) * wide), UpFor(WheelsAt), UpFor(WheelsAt + MaxLower)) * Maths.ToDegrees;
        // A near target is large on screen, so there is less room to show it to the side of the vehicle.
        var max = MathF.Atan(MaxVehicleOffset * wide * rig.Cam.Aspect);
        var room =
            Math.Max(MathF.Atan(wide * rig.Cam.Aspect) - MathF.Atan(half * TargetMargin / (away + reach)) + (isCentred ? 0 : max), 0)
            * Maths.ToDegrees
            * (away + reach)
            / away;
        var sideways = isCentred && EditionsWithTallVehicle.HasCurrent ? room : Maths.Clamp(off, -room, room);
        var near = seen with
        {
            Turn = seen.Turn + off - sideways,
            Reach = reach,
            Height = height,
            View = 2 * MathF.Atan(wide) * Maths.ToDegrees,
        };
        var between = Maths.Clamp(sideways / 2 * away / (away + reach), -max * Maths.ToDegrees, max * Maths.ToDegrees);
        near = near with
        {
            Look = near.Shot.Position + Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(-up, near.Turn + 180 + between, 0)) * reach,
        };
        var beside = seen with { Turn = seen.Turn + off - AnglePastTarget };
        return seen.Toward(beside.Toward(near, Maths.InverseLerp(TooWideLens, GoodLens, needed)), part);

        float UpFor(float wheelsAt) => MathF.Atan((2 * wheelsAt - 1) * wide) - wheels;
    }

    /// <summary>
    /// Returns the field of view that is just wide enough for the target's upper edge and the vehicle's wheels. Measured like
    /// <see cref="WidestLens"/>.
    /// </summary>
    private static float LensFor(float angle)
    {
        // If the target's upper edge appears no higher than the wheels, every field of view shows both the edge and the wheels.
        if (angle < 0.01f)
            return 0;
        const float above = 1 - 2 * TargetTopAt;
        var below = 2 * WheelsAt - 1;
        var tan = MathF.Tan(angle);
        return (MathF.CopySign(MathF.Sqrt((above + below) * (above + below) + 4 * above * below * tan * tan), tan) - above - below)
            / (2 * above * below * tan);
    }

    /// <summary>
    /// Shows the vehicle in the soft wall from the side. The deeper the vehicle is in the wall, the farther the camera moves toward the
    /// vehicle's rear, so that the camera stays outside the wall.
    /// </summary>
    private OrbitShot AlongPads(Shot shot, YieldingWall pads, Vector3 middle)
    {
        var seen = OnCourse(OrbitShot.Of(shot), middle);
        var free = pads.FaceAt(middle.X + shot.Position.X) - PadRoom - middle.Z;
        var turn = Math.Max(seen.Turn, MathF.Acos(Maths.Clamp(free / seen.Reach, -0.95f, 1)) * Maths.ToDegrees);
        return seen with { Turn = turn + _riseAtEnd * TurnByRise, Reach = seen.Reach + _riseAtEnd, Height = seen.Height + _riseAtEnd };
    }

    private OrbitShot WithDetour(OrbitShot seen, float[] detours, Vector3 middle, Vector3 ahead)
    {
        var detour = 0f;
        foreach (var angle in detours)
        {
            var place = middle + (seen with { Turn = seen.Turn + angle }).Shot.Position;
            var camera = place with { Y = middle.Y + 2 };
            if (
                IsAtWreck(camera)
                || !around.IsFree(middle + Vector3.UnitY, camera)
                || !around.IsFree(middle + Vector3.UnitY, camera + ahead)
                || rig.target.OrNone() is { } followed && sight.IsBlocked(place, followed)
            )
                continue;
            detour = angle;
            break;
        }
        _detour = Maths.Lerp(_detour, detour, DetourRate * Time.RealDelta);
        return seen with { Turn = seen.Turn + _detour };
    }

    /// <summary>Whether the driver was thrown out and the camera is so close to his empty vehicle that it would fill the screen.</summary>
    private bool IsAtWreck(Vector3 camera) =>
        IsOnFoot
        && NewCarCounterManager.Instance?.CarScript is { } vehicle
        && Vector3.Distance(vehicle.rigid.Position, camera) < MinFromWreck;

    /// <summary>Shows the vehicle from behind, in the lower half of the screen, with the target in the upper half.</summary>
    /// <param name="max">Largest angle by which the camera looks toward the target, in degrees.</param>
    private OrbitShot BeforeTarget(Shot shot, float max, Vector3 middle)
    {
        var seen = OrbitShot.Of(shot);
        seen = seen with { Height = seen.Height + _riseAtEnd };
        if (SceneTarget.Ins.OrNone() is not { } target)
            return seen;
        var offset = Bullseye.MiddleOf(target) - middle;
        offset.Z = Math.Max(offset.Z, MinTargetDistance);
        seen = Whole(
            WithDetour(
                seen with
                {
                    Turn = seen.Turn + MathF.Atan2(offset.X, offset.Z) * Maths.ToDegrees,
                },
                DetoursToBothSides,
                middle,
                Vector3.Zero
            )
        );
        var camera = seen.Shot.Position;
        var near = Maths.Normalise(shot.Look - camera);
        var far = Maths.Normalise(offset - camera);
        return seen with
        {
            Look = camera + Vector3.Lerp(near, far, _page.Left(Math.Min(0.42f, max / Maths.Angle(near, far)))) * seen.Reach,
        };
    }
}
