using static Game.CameraMove;

namespace GameContent;

/// <summary>Where the eye stands in each moment: inside the course, with a free view, and the vehicle whole in the picture.</summary>
internal sealed class Standpoints(CameraMove rig, RunView view, Surroundings around, float distance)
{
    private static readonly Shot Drawing = new(new(22, 8, -24), new(-0.5f, -17, 32), 84);

    // The share of the picture's width that a vehicle takes in a crash at most, and how soon the eye makes room for one that
    // spins its side to it.
    private const float MostCrash = 0.95f;
    private const float RoomRate = 7;

    /// <summary>From behind and so far aside that the vehicle does not stand before the middle of what it is about to hit.</summary>
    private static readonly Shot Strike = new(new(4.8f, 1.5f, -10), new(0.3f, 1.3f, 1), 60, 3);

    // From there the eye goes around it, back and up as the target comes nearer, and the lens opens: all of both is to be seen until
    // they meet. In metres before the target, degrees, metres for each of its size, and the share of the way to it that is in the middle.
    private const float StrikeWay = 16;
    private const float StrikeSide = 118;
    private const float StrikeReach = 7.8f;
    private const float StrikeHeight = 1.5f;
    private const float StrikeView = 78;
    private const float Between = 0.38f;

    /// <summary>Degrees around it where the eye stays behind until the target has burst: the face of that is to be seen.</summary>
    private const float StrikeSideBehind = 152;

    // Into the target the vehicle flies away from the eye, which follows only for a share of that way: the whole hole is seen, and what
    // flies out of it, while the lens closes so that he stays large. Who hits an edge leaves the eye farther behind, and the lens open:
    // it looks so many metres past him, and has the target in the picture, too.
    private static readonly (float Middle, float Edge) IntoTarget = (0.6f, 0.25f);
    private static readonly (float Middle, float Edge) IntoView = (60, 80);
    private static readonly (float Middle, float Edge) MostToTarget = (2.4f, 3.6f);
    private const float IntoViewRate = 4;
    private const float ToTargetRate = 8;

    /// <summary>Shares of the target's half: from where on somebody comes to its edge, and where that is.</summary>
    private static readonly (float From, float To) Edge = (0.5f, 0.85f);

    /// <summary>Metres from the target's middle, for each of its size, from which on the eye of a winner looks toward that.</summary>
    private const float AtEdge = 2;

    // The same above it; there the eye stands higher, by a share of that and at most.
    private const float OverMiddle = 2.5f;
    private const float HigherByTop = 0.6f;
    private const float MostHigher = 3.2f;

    private static readonly Shot Win = new(new(4.8f, 0.2f, 7.7f), new(0, 1.95f, 0), 54, 4);

    /// <summary>The same over the waves.</summary>
    private static readonly Shot WinAfloat = Win with { Eye = Win.Eye + Vector3.UnitY * 1.9f };

    /// <summary>Of the room that a long vehicle needs, as a power: a winner shows his face, and not his length.</summary>
    private const float WinnersRoom = 0.7f;

    /// <summary>
    /// Metres by which a long vehicle stands lower in the picture, for each time that it is longer: it is large below the title.
    /// </summary>
    private const float BelowTitle = 2.5f;

    /// <summary>Without a vehicle he is small, and lies behind the lowest edge.</summary>
    private static readonly Shot WinOnFoot = Win with { Eye = Win.Eye + Vector3.UnitY * 2.8f, Look = new(0, 0.9f, 0) };

    /// <summary>Metres by which he is lower in the picture until then: the title is above him.</summary>
    private const float BelowWords = 0.2f;

    /// <summary>Degrees around who lands on his feet.</summary>
    private const float FromUpright = 27;

    /// <summary>With room ahead for the driver, who flies on.</summary>
    private static readonly Shot Crash = new(new(5.2f, 1.15f, 7.4f), new(0, 1.6f, 0.9f), 52, 5);

    /// <summary>From where it came, low above the ground: it turns its lamps to the eye, before what it has missed.</summary>
    private static readonly Shot SpinOut = new(new(2, 0.95f, -8.1f), new(0, 1.6f, 0.9f), 52, 5);

    /// <summary>The same over the waves.</summary>
    private static readonly Shot SpinOutAfloat = SpinOut with { Eye = SpinOut.Eye + Vector3.UnitY * 1.3f };

    /// <summary>When it has come to rest.</summary>
    private static readonly Shot Rest = new(new(5.4f, 0.9f, 7.8f), new(0, 1.45f, 0), 52, 4);

    /// <summary>The same over the waves.</summary>
    private static readonly Shot RestAfloat = Rest with { Eye = Rest.Eye + Vector3.UnitY };

    /// <summary>Along the wall, with those who look on behind.</summary>
    private static readonly Shot AtPads = new(new(8.2f, 0.9f, 0.4f), new(0, 1.9f, 0), 52, 4);

    /// <summary>As if the target were straight ahead.</summary>
    private static readonly Shot Miss = new(new(3.1f, 1.4f, -8.2f), new(0, 0.75f, 0), 61, 3);

    /// <summary>Close above the waves: the column of the splash stands up into the sky.</summary>
    private static readonly Shot Afloat = new(new(2.4f, 2.2f, -7.8f), new(0, 1.1f, 0), 60, 3);

    private static readonly Shot Roll = new(new(2.4f, 2.7f, -9.2f), new(0, 0.9f, 0), 60, 2);

    /// <summary>Far enough to have the target above the vehicle.</summary>
    private static readonly Shot BelowTarget = new(new(4.5f, 1.2f, -12), new(0, 2.2f, 0), 61, 3);

    private static readonly Shot Away = new(new(2.4f, 0.3f, -10), new(0, 0.9f, 0), 50, 3);

    /// <summary>Metres to the target that it is drawn at least: right above the vehicle it would take the eye away from that.</summary>
    private const float LeastWay = 14;

    /// <summary>Degrees from the vehicle toward the target at which the eye looks: both are in the picture, the vehicle whole.</summary>
    private const float MostAside = 6.5f;

    /// <summary>Editions in which the vehicle is so high that it would hide the lower half of the target: that stands beside it.</summary>
    private static readonly EditionSet BesideVehicle = MultiProjectTypeEnum.Gorvatch;

    // Degrees between the vehicle and the target behind it, up to which both are in the picture, and from which on only one is.
    private const float Aside = 24;
    private const float FarAside = 40;

    // In the picture, from above: the target's upper edge, and the wheels on the ground.
    private const float TopAt = 0.235f;
    private const float OnGround = 0.785f;

    /// <summary>How much lower they may stand.</summary>
    private const float Sinking = 0.01f;

    /// <summary>The same in water: what floats before them is above the numbers, too.</summary>
    private const float InWater = 0.735f;

    /// <summary>Metres from a vehicle's middle to the wheels that are nearest to the eye.</summary>
    private const float ToWheels = 1.7f;

    /// <summary>Metres by which the nose of one that reels may hang lower than its wheels: the numbers below are not to cover it.</summary>
    private const float LowNose = 0.62f;
    private const float NoseRate = 3;

    /// <summary>Half of the picture's height, a metre from the eye.</summary>
    private const float Widest = 1.25f;

    // The same of the lens that would be needed for both: there the eye looks past the target, or half of it would hang over
    // the vehicle.
    private const float StillGood = 1.5f;
    private const float TooWide = 1.62f;

    /// <summary>Degrees. The vehicle turns its lamps to that side.</summary>
    private const float PastTarget = 66;

    /// <summary>Of the target's half, with what is free beside it.</summary>
    private const float SideMargin = 1.2f;

    /// <summary>Of half the picture's width, by which the vehicle stands aside: the target is beside it.</summary>
    private const float Beside = 0.16f;

    /// <summary>In which lens and distance find together.</summary>
    private const int Rounds = 4;

    // Of the eye, and of the roof with what lies on it, in metres.
    private const float Highest = 2.2f;
    private const float OverRoof = 2.1f;

    /// <summary>The same of the eye beside a deep vehicle: one looks over its rim, and from higher one would not see its wheels.</summary>
    private const float OverRim = 1.7f;

    // Metres between the eye and the vehicle; the same for one that is seen from the side, in half heights of the picture.
    private const float Nearest = 5;
    private const float LongSide = 5.7f;

    /// <summary>The share by which it goes back from a target that is too near.</summary>
    private const float MostBack = 1.25f;

    /// <summary>The same where the target is right above it.</summary>
    private const float MostAbove = 11;

    // Degrees by which the eye turns away where something stands in its way: toward the rear in a crash, to either side of
    // one that is over.
    private static readonly float[] Behind = [0, 45, 85];
    private static readonly float[] BehindLeft = [0, -45, -85];
    private static readonly float[] ToEitherSide = [0, -42, 35, -75, 65];
    private const float AsideRate = 5;

    /// <summary>How soon the eye goes back from a vehicle that spins its side to it.</summary>
    private const float SideRate = 15;

    /// <summary>Metres between the eye and the pads beside it.</summary>
    public const float PadRoom = 1.6f;

    /// <summary>From the side a vehicle is longer: that much farther away is the eye there.</summary>
    private const float SideRoom = 0.55f;

    /// <summary>The same where no target has to be in the picture.</summary>
    private const float WinnerRoom = 0.32f;

    /// <summary>Sine of the angle at which a vehicle still looks short.</summary>
    private const float SeenFromFront = 0.55f;

    /// <summary>How far the eye goes to the side of the course's middle.</summary>
    private const float Way = 15;

    // While the result is shown: a share of the usual distance, and metres above the ground. A vehicle by itself, and with who
    // stands on its roof.
    private static readonly (float Alone, float Both) PageReach = (1.35f, 1.65f);
    private static readonly (float Alone, float Both) PageHeight = (0.3f, 1.1f);

    /// <summary>Distance of the eye from a driver who has left his vehicle, as a share of that from a car.</summary>
    private const float OnFoot = 0.6f;

    // When all is over the eye rises slowly, in metres and shares a second.
    private const float MostRisen = 1.8f;
    private const float RiseRate = 0.45f;

    /// <summary>Degrees a metre, away from the pads.</summary>
    private const float TurnByRise = 14;

    /// <summary>Metres a second.</summary>
    private const float Slow = 9;

    /// <summary>Metres between the eye and the middle of a vehicle that somebody was thrown out of.</summary>
    private const float WreckRoom = 4;

    private readonly FrontSide _front = new(around);
    private readonly LeapView _leap = new(rig, view);
    private readonly PageFraming _page = new();
    private bool _isSlow;
    private float _aside;
    private float _side;
    private float _nose;
    private float _room = 1;
    private float _risen;
    private bool _isFromLeft;
    private float _over;

    /// <summary>He has won, and stands.</summary>
    public bool IsUpright => GameManager.win && IsOnFoot && EditionSet.Divers.HasCurrent;

    /// <summary>Without a vehicle.</summary>
    private bool IsOnFoot => rig.target.OrNone()?.Get<RearWheelDrive>() is null;

    private static bool Floats => NewCarCounterManager.Instance?.CarScript is { isOnWaterHit: true };

    private static float WheelsAt => Floats ? InWater : OnGround;

    /// <summary>
    /// The side of the picture on which the ramp stands in a leap: 1 is the right, and what lies toward +x is on the left then. No two
    /// levels in a row begin with the same picture.
    /// </summary>
    public static int LeapSide => Levels.IsHere && LevelSelectController.CurrentLevelIndex % 2 == 1 ? -1 : 1;

    /// <param name="middle">Of the vehicle.</param>
    /// <param name="now">Where the eye is.</param>
    public Aspect Of(Moment moment, MomentWatch watch, Vector3 middle, Aspect now)
    {
        var pads = watch.Pads;
        if (rig.cameraState == State.finish)
            _risen = Maths.Lerp(_risen, MostRisen, RiseRate * Time.RealDelta);
        _nose = moment == Moment.SpinOut && !Floats ? LowNose : Maths.Lerp(_nose, 0, NoseRate * Time.RealDelta);
        _page.Follow();
        return moment switch
        {
            Moment.Drawing => FromRear(LineCreator.Instance is { tabletAnim: [{ show: true }, ..] } ? Drawing : CameraRig.Menu),
            Moment.Leap => _leap.Of(middle, LeapSide, watch.LeapPart),
            Moment.Burst => IntoIt(now, middle),
            Moment.Strike => WithTarget(Aspect.Of(Near(Strike)), middle),
            // Behind the target he may turn around as he comes to rest.
            Moment.Win when ComesToRest() => AtFront(Near(Floats ? WinAfloat : Win), null, middle, now),
            Moment.Win when IsUpright && Search.First<FallenWinner>() is { } winner => WithFreeView(
                OnCourse(
                    Aspect.Of(
                        FullLength
                            .From(FromUpright, _page)
                            .Moved(winner.Feet - middle + (winner.HasLanded ? 0 : BelowWords) * Vector3.UnitY)
                    ),
                    middle
                ),
                Behind,
                middle,
                Vector3.Zero
            ),
            Moment.Win => BeforeBurst(Near(Floats ? WinAfloat : IsOnFoot ? WinOnFoot : Win), middle),
            Moment.Crash => Around(Near(Crash), middle),
            Moment.SpinOut => Uncut(
                UnderTarget(Whole(FromBehind(Near(Floats ? SpinOutAfloat : SpinOut), middle)), middle, isCentred: true)
            ),
            Moment.Roll => BeforeTarget(Near(Roll), MostAside, middle),
            Moment.Pads when pads != null => AlongPads(Near(AtPads), pads, middle),
            Moment.Away => Aspect.Of(Away),
            _ when !IsOnFoot => AtFront(Near(Floats ? RestAfloat : Rest), pads, middle, now),
            _ when Floats => BeforeTarget(Near(Afloat), MostAside / 4, middle),
            _ => BeforeTarget(pads == null ? Near(Miss) : Near(BelowTarget), pads == null ? MostAside : MostAbove, middle),
        };
    }

    /// <summary>From the side both have their place in the picture, however near they are.</summary>
    private static Aspect WithTarget(Aspect seen, Vector3 middle)
    {
        if (SceneTarget.Ins.OrNone() is not { } target)
            return seen;
        var way = Bullseye.MiddleOf(target) - middle;
        var size = target.Transform.Scale.Y;
        var beside = new Aspect(
            MomentWatch.HasBurst ? StrikeSideBehind : StrikeSide,
            StrikeReach * MathF.Sqrt(size),
            StrikeHeight * size,
            way * Between,
            StrikeView,
            seen.Roll
        );
        return seen.Toward(beside, Maths.InverseLerp(StrikeWay * size, 0, way.Z));
    }

    private Aspect IntoIt(Aspect now, Vector3 middle)
    {
        var shot = now.Shot;
        if (SceneTarget.Ins.OrNone() is not { } target)
            return now;
        var off = Bullseye.MiddleOf(target) - middle;
        _isFromLeft = IsFromLeft(target, middle);
        _over = -off.Y / target.Transform.Scale.Y;
        var way = (rig.targetRigid.OrNone()?.Velocity ?? Vector3.Zero) * Time.Delta;
        var edge = Maths.InverseLerp(
            Edge.From,
            Edge.To,
            new Vector2(off.X, off.Y).Length() / (Bullseye.Size / 2 * target.Transform.Scale.Y)
        );
        var most = Maths.Lerp(MostToTarget.Middle, MostToTarget.Edge, edge);
        // Below the words he keeps his place.
        var look = new Vector3(Maths.Clamp(off.X, -most, most), Maths.Clamp(off.Y, 0, most), 0);
        return Aspect.Of(shot with
        {
            Eye = shot.Eye - way * (1 - Maths.Lerp(IntoTarget.Middle, IntoTarget.Edge, edge)),
            Look = Maths.Lerp(shot.Look, look, ToTargetRate * Time.RealDelta),
            View = Maths.Lerp(shot.View, Maths.Lerp(IntoView.Middle, IntoView.Edge, edge), IntoViewRate * Time.RealDelta),
        });
    }

    /// <summary>Who hits the left half is seen from the left.</summary>
    private static bool IsFromLeft(SceneTarget target, Vector3 middle) =>
        target.Transform.Position.X - middle.X > AtEdge * target.Transform.Scale.Y;

    /// <summary>From who breaks through the target to where the eye is going to see him from.</summary>
    public static Vector3 WayToWinner(Vector3 middle) =>
        Maths.Normalise(
            Win.Eye with
            {
                X = SceneTarget.Ins.OrNone() is { } target && IsFromLeft(target, middle) ? -Win.Eye.X : Win.Eye.X,
                Y = 0,
            }
        );

    /// <summary>From the side on which the eye has the target behind the vehicle, and not the sky beside it.</summary>
    private Aspect BeforeBurst(Shot shot, Vector3 middle)
    {
        shot = shot with { Eye = shot.Eye + Vector3.UnitY * Maths.Clamp((_over - OverMiddle) * HigherByTop, 0, MostHigher) };
        if (!_isFromLeft)
            return Around(shot, middle);
        var seen = OnCourse(Aspect.Of(shot), middle with { X = -middle.X });
        return Whole(WithFreeView(seen with { Turn = -seen.Turn }, BehindLeft, middle, Vector3.Zero));
    }

    /// <summary>From so far that no edge of the picture cuts it.</summary>
    private Aspect Uncut(Aspect seen)
    {
        if (!view.Drives || rig.target.OrNone() is not { } followed)
            return seen;
        _room = Maths.Lerp(
            _room,
            Math.Max(
                VehicleOutline.WidthFrom(seen.Shot, followed, view.Shape)
                    / (2 * MathF.Tan(seen.View * Maths.ToRadians / 2) * rig.Cam.Aspect)
                    / MostCrash,
                1
            ),
            RoomRate * Time.RealDelta
        );
        return seen with { Reach = seen.Reach * _room };
    }

    /// <summary>Degrees to the right of the course at which the target stands.</summary>
    public static float TurnToTarget(Vector3 middle) =>
        SceneTarget.Ins.OrNone() is { } target && target.Transform.Position - middle is { Z: > 0 } way
            ? MathF.Atan2(way.X, Math.Max(way.Z, LeastWay)) * Maths.ToDegrees
            : 0;

    /// <summary>The eye comes straight behind the vehicle from there, not all around it.</summary>
    private static Aspect FromRear(Shot shot)
    {
        var seen = Aspect.Of(shot);
        return seen with { Turn = (seen.Turn + 360) % 360 };
    }

    private Shot Near(Shot shot) =>
        _page.Of(
            shot with
            {
                Look = shot.Look + Vector3.UnitY * (GameManager.win && !IsOnFoot ? BelowTitle * (view.Room - 1) : 0),
                Eye =
                    shot.Eye
                        * (
                            IsOnFoot
                                ? Math.Min(distance, OnFoot)
                                : distance * (GameManager.win ? MathF.Pow(view.Room, WinnersRoom) : view.Room)
                        )
                    + Vector3.UnitY * view.Rise,
            },
            height: IsOnFoot ? 0.2f : _page.ByRider(PageHeight.Alone, PageHeight.Both),
            reach: IsOnFoot ? 1 : _page.ByRider(PageReach.Alone, PageReach.Both)
        );

    private Aspect Around(Shot shot, Vector3 middle)
    {
        var ahead = (rig.targetRigid.OrNone()?.Velocity ?? Vector3.Zero) with { Y = 0 } * Surroundings.Foresight;
        return Whole(WithFreeView(OnCourse(Aspect.Of(shot), middle), Behind, middle, ahead));
    }

    /// <summary>Where the vehicle has passed the eye can follow, whatever is ahead.</summary>
    private Aspect FromBehind(Shot shot, Vector3 middle) =>
        WithFreeView(FromRear(shot.Turned(Maths.FromEuler(0, TurnToTarget(middle), 0))), ToEitherSide, middle, Vector3.Zero);

    private Aspect Whole(Aspect seen)
    {
        var right = Vector3.Transform(Vector3.UnitX, rig.target!.Rotation);
        var side = Math.Abs(Vector3.Dot(right, Vector3.Normalize(seen.Shot.Eye with { Y = 0 })));
        _side = Maths.Lerp(_side, Maths.InverseLerp(SeenFromFront, 1, side), SideRate * Time.RealDelta);
        // A short one needs less room to the side. A winner is to look as large as others from everywhere.
        var (room, size) = GameManager.win ? (WinnerRoom, view.Size) : (SideRoom, Maths.Lerp(1, view.Size * view.Size, _side));
        return seen with { Reach = seen.Reach * (1 + room * _side) * size };
    }

    /// <summary>Fences and stands begin beside it. A winner who flies toward them still shows his face.</summary>
    private static Aspect OnCourse(Aspect seen, Vector3 middle)
    {
        var room = (Way - middle.X) / seen.Reach;
        if (MathF.Sin(seen.Turn * Maths.ToRadians) <= room)
            return seen;
        var turn = MathF.Asin(Math.Max(room, -1)) * Maths.ToDegrees;
        return seen with { Turn = GameManager.win ? turn : 180 - turn };
    }

    /// <summary>No fence stands between the two.</summary>
    public static bool IsOnCourse(Vector3 eye, Vector3 middle) => Math.Abs(eye.X) < Math.Max(Way, Math.Abs(middle.X));

    /// <summary>Rather than through a fence the eye comes nearer.</summary>
    private static Aspect BeforeFence(Aspect seen, Vector3 middle)
    {
        if (Math.Abs(middle.X) > Way || IsOnCourse(middle + seen.Shot.Eye, middle))
            return seen;
        var aside = MathF.Sin(seen.Turn * Maths.ToRadians);
        return seen with { Reach = Math.Max((Way - middle.X * Math.Sign(aside)) / Math.Abs(aside), Math.Min(Nearest, seen.Reach)) };
    }

    /// <summary>From then on.</summary>
    private bool ComesToRest() => _isSlow |= !IsOnFoot && rig.targetRigid.OrNone()?.Velocity.Length() < Slow;

    /// <summary>It stays low before the lamps, and comes slowly nearer.</summary>
    private Aspect AtFront(Shot shot, YieldingWall? pads, Vector3 middle, Aspect now)
    {
        var seen = Aspect.Of(shot);
        var nose = Vector3.Transform(Vector3.UnitZ, rig.target!.Rotation);
        seen = seen with
        {
            Turn = _front.Turn(
                seen with
                {
                    Turn = now.Turn,
                    Reach = seen.Reach * _page.StillToGo(_page.ByRider(PageReach.Alone, PageReach.Both)),
                },
                MathF.Atan2(nose.X, nose.Z) * Maths.ToDegrees,
                middle,
                pads
            ),
        };
        return BeforeFence(Uncut(UnderTarget(Whole(seen with { Reach = seen.Reach - _risen / 2 }), middle)), middle);
    }

    /// <summary>
    /// Where the target stands behind the vehicle the picture has room for both, one above the other: the lens is wider, and
    /// the eye nearer, so that the vehicle keeps its size.
    /// </summary>
    /// <param name="isCentred">The vehicle does not make room to the side: the target is to be whole beside it.</param>
    private Aspect UnderTarget(Aspect seen, Vector3 middle, bool isCentred = false)
    {
        if (IsOnFoot || SceneTarget.Ins.OrNone() is not { } target)
            return seen;
        var way = Bullseye.MiddleOf(target) - middle;
        var half = Bullseye.Size / 2 * target.Transform.Scale.Y;
        var off = Maths.DeltaAngle(seen.Turn + 180, MathF.Atan2(way.X, way.Z) * Maths.ToDegrees);
        var part = _page.Left(Maths.InverseLerp(FarAside, Aside, Math.Abs(off)));
        if (part <= 0)
            return seen;
        var away = new Vector2(way.X, way.Z).Length();
        var usual = MathF.Tan(seen.View / 2 * Maths.ToRadians);
        // A far one would stand low behind the roof: the eye looks over that.
        var higher = Math.Max(view.Shape.Max.Y + 0.4f - OverRoof, 0);
        var over = ((OverRoof + higher) / seen.Reach - (way.Y - half) / (away + seen.Reach)) / (1 / seen.Reach - 1 / (away + seen.Reach));
        var highest = view.Rise > 0 ? OverRim : Highest + higher;
        var height = Maths.Clamp(over, Math.Min(seen.Height, highest), Math.Max(seen.Height - view.Rise, highest));
        var reach = seen.Reach;
        var wide = usual;
        var needed = 0f;
        var top = 0f;
        var wheels = 0f;
        // The wider the lens, the nearer the eye, and the lower it sees the wheels. What is short is narrow, too.
        for (var i = 0; i < Rounds; i++)
        {
            top = MathF.Atan2(way.Y + half - height, away + reach);
            wheels = MathF.Atan2(height + _nose, reach - ToWheels * view.Size);
            needed = Math.Max(LensFor(top + wheels), half * SideMargin / (away + reach) / rig.Cam.Aspect);
            wide = Maths.Clamp(needed, usual, Widest);
            reach =
                Math.Max(seen.Reach * usual / wide, view.Size * view.Size * Maths.Lerp(Nearest, LongSide / wide, _side))
                * Maths.Clamp(needed / Widest, 1, MostBack);
        }
        // Where no lens is wide enough, the vehicle stands lower.
        var up = Maths.Clamp(top - MathF.Atan((1 - 2 * TopAt) * wide), UpFor(WheelsAt), UpFor(WheelsAt + Sinking)) * Maths.ToDegrees;
        // The nearer the target, the less it may stand beside the vehicle.
        var most = MathF.Atan(Beside * wide * rig.Cam.Aspect);
        var room =
            Math.Max(MathF.Atan(wide * rig.Cam.Aspect) - MathF.Atan(half * SideMargin / (away + reach)) + (isCentred ? 0 : most), 0)
            * Maths.ToDegrees
            * (away + reach)
            / away;
        var aside = isCentred && BesideVehicle.HasCurrent ? room : Maths.Clamp(off, -room, room);
        var near = seen with
        {
            Turn = seen.Turn + off - aside,
            Reach = reach,
            Height = height,
            View = 2 * MathF.Atan(wide) * Maths.ToDegrees,
        };
        var between = Maths.Clamp(aside / 2 * away / (away + reach), -most * Maths.ToDegrees, most * Maths.ToDegrees);
        near = near with
        {
            Look = near.Shot.Eye + Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(-up, near.Turn + 180 + between, 0)) * reach,
        };
        var beside = seen with { Turn = seen.Turn + off - PastTarget };
        return seen.Toward(beside.Toward(near, Maths.InverseLerp(TooWide, StillGood, needed)), part);

        float UpFor(float wheelsAt) => MathF.Atan((2 * wheelsAt - 1) * wide) - wheels;
    }

    /// <summary>
    /// Through which so many radians fill the picture from the target's upper edge to the wheels: half its height, a metre from
    /// the eye.
    /// </summary>
    private static float LensFor(float angle)
    {
        // From high above, it lies behind the vehicle.
        if (angle < 0.01f)
            return 0;
        const float above = 1 - 2 * TopAt;
        var below = 2 * WheelsAt - 1;
        var tan = MathF.Tan(angle);
        return (MathF.CopySign(MathF.Sqrt((above + below) * (above + below) + 4 * above * below * tan * tan), tan) - above - below)
            / (2 * above * below * tan);
    }

    /// <summary>From the side, and the farther from behind the deeper the vehicle is in them.</summary>
    private Aspect AlongPads(Shot shot, YieldingWall pads, Vector3 middle)
    {
        var seen = OnCourse(Aspect.Of(shot), middle);
        var free = pads.FaceAt(middle.X + shot.Eye.X) - PadRoom - middle.Z;
        var turn = Math.Max(seen.Turn, MathF.Acos(Maths.Clamp(free / seen.Reach, -0.95f, 1)) * Maths.ToDegrees);
        return seen with { Turn = turn + _risen * TurnByRise, Reach = seen.Reach + _risen, Height = seen.Height + _risen };
    }

    private Aspect WithFreeView(Aspect seen, float[] ways, Vector3 middle, Vector3 ahead)
    {
        var aside = 0f;
        foreach (var way in ways)
        {
            var eye = middle + (seen with { Turn = seen.Turn + way }).Shot.Eye with { Y = 2 };
            if (IsAtWreck(eye) || !around.IsFree(middle + Vector3.UnitY, eye) || !around.IsFree(middle + Vector3.UnitY, eye + ahead))
                continue;
            aside = way;
            break;
        }
        _aside = Maths.Lerp(_aside, aside, AsideRate * Time.RealDelta);
        return seen with { Turn = seen.Turn + _aside };
    }

    /// <summary>The vehicle that was left would fill the picture.</summary>
    private bool IsAtWreck(Vector3 eye) =>
        IsOnFoot && NewCarCounterManager.Instance?.CarScript is { } vehicle && Vector3.Distance(vehicle.rigid.Position, eye) < WreckRoom;

    /// <summary>From behind, with the vehicle in the lower half of the picture and the target in the upper one.</summary>
    /// <param name="most">Degrees toward the target.</param>
    private Aspect BeforeTarget(Shot shot, float most, Vector3 middle)
    {
        var seen = Aspect.Of(shot);
        seen = seen with { Height = seen.Height + _risen };
        if (SceneTarget.Ins.OrNone() is not { } target)
            return seen;
        var way = Bullseye.MiddleOf(target) - middle;
        way.Z = Math.Max(way.Z, LeastWay);
        seen = Whole(
            WithFreeView(seen with { Turn = seen.Turn + MathF.Atan2(way.X, way.Z) * Maths.ToDegrees }, ToEitherSide, middle, Vector3.Zero)
        );
        var eye = seen.Shot.Eye;
        var near = Maths.Normalise(shot.Look - eye);
        var far = Maths.Normalise(way - eye);
        return seen with { Look = eye + Vector3.Lerp(near, far, _page.Left(Math.Min(0.42f, most / Maths.Angle(near, far)))) * seen.Reach };
    }
}
