using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Keeps the one who is thrown, and what he is thrown at, in the picture. He is always seen at the same size: the closer
/// the lens, the farther away the camera stands.
/// </summary>
internal sealed class ThrownView : Component
{
    /// <summary>From a height: the target, far below, is beside him, and on his other side what will strike him.</summary>
    private static readonly Shot Waits = new(new(-0.96f, 2, -5.2f), new(0.12f, 0.85f, 0), 49, -5);

    /// <summary>The same, from higher up: over the ice the goal is seen.</summary>
    public static readonly Shot WaitsOnIce = new(new(-0.95f, 1.75f, -5.2f), new(-0.22f, 0.7f, 0), 50, -4);

    /// <summary>The same beside a vehicle.</summary>
    public static readonly Shot WaitsByVehicle = new(new(-0.95f, 2.1f, -5.8f), new(-0.1f, 0.5f, 0), 48, -5);

    private static readonly Shot FellShort = new(new(1.5f, 1.35f, -3.8f), new(0.25f, 1.15f, 0), 64);

    // Metres from his middle to the edge of the picture.
    private const float InFlight = 2.3f;

    /// <summary>The same of most who fly: whoever is larger leaves the middle less.</summary>
    private const float Usual = 1.9f;

    /// <summary>Degrees of the picture's height in the moment of the blow: what strikes is whole beside him.</summary>
    private const float StruckView = 52;

    private const float AfterFall = 5.2f;

    private const float SizeRate = 1.5f;

    /// <summary>The camera looks down more steeply than the way to the target leads, by so many degrees.</summary>
    private const float Steeper = 7;

    /// <summary>Degrees downward at most.</summary>
    private const float Steepest = 50;

    /// <summary>
    /// The share of the way from him to what he is steered to by which the view goes aside, and how much of that it goes in a
    /// second.
    /// </summary>
    private const float ToAim = 0.2f;
    private const float AimRate = 5;

    /// <summary>Metres that it goes aside at most: he stays in the picture.</summary>
    private const float MostAside = 0.55f;

    // Metres that he gets away from the view for each metre a second that he goes aside, and at most: he is seen to move, and not
    // only the world.
    private const float Lag = 0.06f;
    private const float MostLag = 0.4f;

    /// <summary>
    /// Degrees that it turns to what he is steered to at most, the share of what would bring that to the middle, and metres ahead
    /// from which it turns no more.
    /// </summary>
    private const float MostTurn = 26;
    private const float TurnShare = 0.85f;
    private const float TooNear = 8;

    // Metres before the target where the eye begins to go back, so that both are whole in the picture, and where it is back; and
    // how much farther away it is then.
    private const float GoesBack = 24;
    private const float IsBack = 8;
    private const float Back = 1.35f;

    // There the eye looks up to a target that is more than so many metres above him: he goes down in the picture, by a share of
    // that and so many metres at most.
    private const float Beneath = 2;
    private const float ToTop = 0.35f;
    private const float MostLifted = 1.5f;

    /// <summary>Metres that he goes down besides: over his head is room for the words of the hit.</summary>
    private const float ForWords = 0.7f;

    /// <summary>Metres a second: who is slower there comes to rest before the target, and does not go down behind the distance.</summary>
    private const float Crawl = 4;
    private const float Pace = 14;

    // Degrees downward before the target, for each metre that it is above him, and at least.
    private const float Level = 7;
    private const float UpForMetre = 2.4f;
    private const float Up = -16;

    // Who slides on the ground is seen along it, from nearer: degrees downward, metres of his middle above it, a share of the
    // usual distance, and metres that he is below the middle.
    private const float AlongGround = 6;
    private const float OnGround = 1;
    private const float OffGround = 2.2f;
    private const float Nearer = 0.78f;
    private const float LowInPicture = 0.6f;

    /// <summary>Metres, of the eye.</summary>
    private const float LeastHeight = 0.8f;

    /// <summary>From here on the target is beside or behind him.</summary>
    private const float Reached = 2;

    public CameraMove rig = null!;

    /// <summary>Degrees of the picture's height, whatever lens the phases of the run have.</summary>
    public float view;

    /// <summary>Degrees downward that it looks at least.</summary>
    public float steepness;

    /// <summary>
    /// Metres from his middle to the edge of the picture, as long as he flies; 0: the usual ones. With more, what is beside his
    /// way is in it.
    /// </summary>
    public float room;

    /// <summary>
    /// Metres above his middle that the camera looks at: with more he stands lower in the picture, and hides less of his way.
    /// </summary>
    public float above;

    /// <summary>Has the eye before the throw.</summary>
    public WaitingView waiting = null!;

    /// <summary>Has it in the air; none: the rig has.</summary>
    public BorrowedEye? flight;

    /// <summary>What he is to be steered to; none: he alone is in the middle.</summary>
    public Vector3? aim;

    private Camera _eye = null!;
    private float _half;
    private float _down;
    private bool _isPlaced;

    /// <param name="wonFrom">Degrees around a winner from which he is seen: from his right he stands before the people on the
    /// other side, and what he has hit.</param>
    /// <param name="isMet">See <see cref="EndView"/>.</param>
    /// <param name="steepness">See there.</param>
    /// <param name="room">See there.</param>
    /// <param name="view">See there.</param>
    /// <param name="above">See there.</param>
    /// <param name="waiting">From his feet, how he is seen before the throw; none: from low behind him.</param>
    /// <param name="tilt">See <see cref="WaitingView"/>.</param>
    /// <param name="duel">How he is seen in the air, with his target; none: as the rig has him.</param>
    /// <param name="isCaught">In the air he is seen with the cloth that is held under him.</param>
    public static Camera Build(
        SceneBuilder s,
        float wonFrom = 0,
        float steepness = 6,
        float room = 0,
        float view = 64,
        float above = 0.2f,
        Shot? waiting = null,
        float tilt = 0,
        bool isMet = false,
        PairShot? duel = null,
        bool isCaught = false
    )
    {
        var holder = s.Object("Camera");
        holder.Tag = MainCameraTag;
        // Moves before the rig.
        var sight = holder.Add<ThrownView>();
        sight.steepness = steepness;
        sight.room = room;
        sight.view = view;
        sight.above = above;
        var move = sight.rig = holder.Add<CameraMove>();
        move.useCustomStartCameraRotation = true;
        move.deltaPos = new Vector3(0, 0.2f, 0);
        if (duel is { } pair)
        {
            var both = holder.Add<DuelView>();
            sight.flight = both;
            both.shot = pair;
        }
        else if (isCaught)
            sight.flight = holder.Add<CatchView>();
        sight.flight.OrNone()?.rig = move;
        var wait = sight.waiting = holder.Add<WaitingView>();
        wait.rig = move;
        wait.shot = waiting ?? Waits;
        wait.tilt = tilt;
        if (duel != null)
            wait.struckView = StruckView;
        var end = holder.Add<EndView>();
        end.rig = move;
        end.showsMiss = true;
        end.wonFrom = wonFrom;
        end.isMet = isMet;
        if (duel != null)
        {
            end.keepsMiss = true;
            end.wonBeside = isMet ? 0.38f : 0;
        }
        end.missed = FellShort;
        end.missedHeight = -0.2f;
        end.mostTurn = 50;
        s.Scene.Lighting.ShadowFocus = holder.Transform;
        var eye = s.Object("Eye", holder, new Vector3(0, 6, 0), new Vector3(90, 0, 0));
        eye.Tag = MainCameraTag;
        var camera = eye.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = 80;
        return camera;
    }

    protected override void OnCreated() => _eye = Below<Camera>()!;

    protected override void LateStep()
    {
        // While one character takes another's place there is nobody to follow, but the eye is moved on.
        waiting.GiveBack();
        flight.OrNone()?.GiveBack();
        if (rig.target.OrNone() is not { } followed)
            return;
        var half = rig.cameraState == State.finish ? AfterFall : room > 0 ? room : InFlight;
        var lying = Swerve.IsNow || rig.cameraState is State.start or State.finish ? 0 : Lying(followed.Position);
        half *= Maths.Lerp(1, Nearer, lying);
        _half = _half == 0 ? half : Maths.Lerp(_half, half, SizeRate * Time.RealDelta);
        var high = MathF.Tan(view / 2 * Maths.ToRadians);
        var arriving = Arriving(followed.Position);
        _eye.Zoom = _eye.ZoomTo(view);
        var place = new Vector3(0, _half * (1 + (Back - 1) * arriving) / high, 0);
        rig.deltaVector0 = rig.deltaVector1 = rig.wingsuitFinishTargetDelta = place;
        LookToTarget(followed.Position, arriving);
        // The nearer the eye is, the less he may leave the middle.
        var share = Math.Min(_half / Usual, 1);
        var toAim = aim is { } at ? Maths.Clamp((at.X - followed.Position.X) * ToAim, -MostAside, MostAside) * share : 0;
        if (Swerve.IsNow)
            toAim = Maths.Clamp(
                toAim - RagdollController.Ins!.ragdollMainRigid!.Velocity.X * Lag * share,
                -MostLag * share,
                MostLag * share
            );
        var lifted = rig.cameraState == State.start ? 0.2f : above;
        if (arriving > 0)
            lifted +=
                arriving
                * Passing
                * share
                * (ForWords + Maths.Clamp((SceneTarget.Ins!.EndPos.Y - followed.Position.Y - Beneath) * ToTop, 0, MostLifted));
        lifted = Maths.Lerp(lifted, Math.Max(lifted, LowInPicture), lying);
        rig.deltaPos.Y = Maths.Lerp(rig.deltaPos.Y, lifted, Maths.Clamp01((SizeRate + arriving * AimRate) * Time.RealDelta));
        rig.deltaPos.X = Maths.Lerp(rig.deltaPos.X, toAim, Maths.Clamp01(AimRate * Time.RealDelta));
        if (_isPlaced || SceneTarget.Ins is null)
            return;
        _isPlaced = true;
        Transform.Rotation = Maths.FromEuler(rig.customStartCameraRotationEuler);
        _eye.Transform.LocalPosition = place;
    }

    /// <summary>From 0 to 1, as he comes to the target.</summary>
    private float Arriving(Vector3 at) =>
        rig.cameraState is State.start or State.finish || SceneTarget.Ins.OrNone() is not { } target
            ? 0
            : Maths.Clamp01((GoesBack - (target.EndPos.Z - at.Z)) / (GoesBack - IsBack));

    /// <summary>From 0 to 1, by how fast he is: he will not stay where he is seen.</summary>
    private static float Passing =>
        Stuntman.Thrown is { ragdollMainRigid: { } body } ? Maths.Clamp01((body.Velocity.Z - Crawl) / (Pace - Crawl)) : 1;

    /// <summary>From 0 to 1, as he comes down to the ground.</summary>
    private static float Lying(Vector3 at) => Maths.Clamp01((OffGround - at.Y) / (OffGround - OnGround));

    /// <summary>Degrees to the right, to what he is steered to.</summary>
    private float ToSide(Vector3 from) =>
        aim is { } at
            ? Maths.Clamp(MathF.Atan2(at.X - from.X, Math.Max(at.Z - from.Z, TooNear)) * Maths.ToDegrees * TurnShare, -MostTurn, MostTurn)
            : 0;

    private void LookToTarget(Vector3 from, float arriving)
    {
        if (SceneTarget.Ins is not { } target)
            return;
        var way = target.EndPos - from;
        if (way.Z < Reached)
            return;
        // Whoever falls short is below the target in the end: the view does not go down with him.
        _down = Maths.Clamp(MathF.Atan2(-way.Y, way.Z) * Maths.ToDegrees + Steeper, Math.Max(_down, steepness), Steepest);
        var up = Maths.Clamp(Level - way.Y * UpForMetre, Up, Level);
        var down = Maths.Lerp(_down, up, arriving);
        down = Maths.Lerp(down, Math.Min(down, AlongGround), Lying(from));
        // Not from below the ground.
        down = Math.Max(down, MathF.Asin(Maths.Clamp((LeastHeight - from.Y) / rig.deltaVector0.Y, -1, 1)) * Maths.ToDegrees);
        // The rig looks down along its own axis.
        rig.customStartCameraRotationEuler = rig.flyingAndLandingTargetRotationEuler = new Vector3(down - 90, ToSide(from), 0);
    }
}
