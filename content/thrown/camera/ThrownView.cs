using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Moves the camera that follows a thrown character and turns it toward his target. He always has the same size on the
/// screen: with a wider view the camera comes closer.
/// </summary>
internal sealed class ThrownView : Component
{
    /// <summary>
    /// The camera's usual view before a throw. It shows the target far below on one side of the character, and the object that will hit him
    /// on the other.
    /// </summary>
    private static readonly Shot Waiting = new(new(-0.96f, 2, -5.2f), new(0.12f, 0.85f, 0), 49, -5);

    /// <summary>The camera's view before a throw on the ice. The camera is a bit lower than usual and also shows the goal.</summary>
    public static readonly Shot WaitsOnIce = new(new(-0.95f, 1.75f, -5.2f), new(-0.22f, 0.7f, 0), 50, -4);

    /// <summary>The camera's view while the character waits for the vehicle that pushes him off.</summary>
    public static readonly Shot WaitsByVehicle = new(new(-0.95f, 2.1f, -5.8f), new(-0.1f, 0.5f, 0), 48, -5);

    private static readonly Shot FellShort = new(new(1.5f, 1.35f, -3.8f), new(0.25f, 1.15f, 0), 64);

    /// <summary>Distance from the middle of the character to the edge of the frame in flight, in metres.</summary>
    private const float HalfFrameInFlight = 2.3f;

    /// <summary>
    /// If the frame shows less than this on each side of the character, in metres, the camera keeps him closer to the middle.
    /// </summary>
    private const float UsualHalfFrame = 1.9f;

    /// <summary>Field of view at the moment of the hit, in degrees: wide enough to show the whole object that hits the character.</summary>
    private const float ViewAtHit = 52;

    private const float HalfFrameAfterRun = 5.2f;

    private const float ZoomRate = 1.5f;

    /// <summary>The camera looks down more steeply than the line to the target, by this many degrees.</summary>
    private const float ExtraSteepness = 7;

    /// <summary>Steepest downward angle of the camera, in degrees.</summary>
    private const float MaxSteepness = 50;

    /// <summary>
    /// How far the camera moves toward the point that the player should steer to, as a fraction of the sideways distance.
    /// </summary>
    private const float AimShift = 0.2f;

    /// <summary>
    /// How fast the camera moves toward the point that the player should steer to, in metres per second for each metre that is left.
    /// </summary>
    private const float AimShiftRate = 5;

    /// <summary>Largest sideways shift of the view, in metres. It keeps the character in the frame.</summary>
    private const float MaxAimShift = 0.55f;

    /// <summary>
    /// How far the camera lags behind a character who moves sideways, in metres for each metre per second. Players then see him move, and
    /// not only the background.
    /// </summary>
    private const float Lag = 0.06f;

    /// <summary>Largest distance by which the camera lags behind the character, in metres.</summary>
    private const float MaxLag = 0.4f;

    /// <summary>The camera also turns toward the point that the player should steer to, by at most this many degrees.</summary>
    private const float MaxAimTurn = 26;

    /// <summary>
    /// How far the camera turns toward the point that the player should steer to, as a fraction of the turn that would bring it to the
    /// middle of the frame.
    /// </summary>
    private const float AimTurnShare = 0.85f;

    /// <summary>A point to steer to is treated as at least this far ahead, in metres, so that the camera doesn't swing around.</summary>
    private const float MinAimDistance = 8;

    /// <summary>
    /// Distance to the target at which the camera begins to back off, in metres. It then shows both the character and the target whole.
    /// </summary>
    private const float BackOffStart = 24;

    /// <summary>Distance to the target at which the camera has backed off completely, in metres.</summary>
    private const float BackOffEnd = 8;

    /// <summary>Factor for the camera's distance from the character near the target.</summary>
    private const float BackOff = 1.35f;

    /// <summary>The camera looks above the character if the target is more than this many metres higher than he is.</summary>
    private const float MinTargetHeight = 2;

    /// <summary>
    /// If the target is higher than the character, the camera looks above him, by this many metres for each metre of the difference. The
    /// first <see cref="MinTargetHeight"/> metres don't count.
    /// </summary>
    private const float LookUpShare = 0.35f;

    /// <summary>Largest distance by which the camera looks above the character, in metres.</summary>
    private const float MaxLookUp = 1.5f;

    /// <summary>
    /// The camera looks this much higher near the target, in metres, to leave room above the character's head for the words that
    /// appear at a hit.
    /// </summary>
    private const float RoomForWords = 0.7f;

    /// <summary>
    /// Near the target, the camera aims above a character who is faster than this, in metres per second. It aims directly at a slower one,
    /// because he may stop there. He is then higher on the screen, where the distance display doesn't cover him.
    /// </summary>
    private const float PassingSpeedFrom = 4;

    /// <summary>The faster the character, the higher the camera looks near the target, up to this speed, in metres per second.</summary>
    private const float PassingSpeedTo = 14;

    /// <summary>Downward angle of the camera right before a target at the character's height, in degrees.</summary>
    private const float LevelAngle = 7;

    /// <summary>Degrees by which the camera turns up for each metre of the target's height above the character.</summary>
    private const float LookUpPerMetre = 2.4f;

    /// <summary>
    /// Smallest downward angle of the camera right before the target, in degrees. It is negative, because the camera may look up.
    /// </summary>
    private const float MinAngle = -16;

    /// <summary>Height of the character's middle below which the camera begins to come closer and lower, in metres.</summary>
    private const float AirHeight = 2.2f;

    /// <summary>
    /// Height of the middle of a character who slides on the ground, in metres. The camera is then close and low behind him.
    /// </summary>
    private const float GroundHeight = 1;

    /// <summary>Downward angle of the camera for a sliding character, in degrees.</summary>
    private const float GroundAngle = 6;

    /// <summary>Camera distance for a sliding character, as a fraction of the usual distance.</summary>
    private const float GroundDistance = 0.78f;

    /// <summary>Height above a sliding character that the camera looks at, in metres.</summary>
    private const float GroundLookUp = 0.6f;

    /// <summary>Minimum height of the camera above the ground, in metres.</summary>
    private const float MinCameraHeight = 0.8f;

    /// <summary>Within this distance, in metres, the target counts as reached, and the camera no longer turns to it.</summary>
    private const float MinTargetDistance = 2;

    public CameraMove rig = null!;

    /// <summary>Field of view from top to bottom during the whole run, in degrees.</summary>
    public float view;

    /// <summary>The camera looks down by at least this many degrees.</summary>
    public float steepness;

    /// <summary>
    /// Distance from the middle of the character to the edge of the frame in flight, in metres. 0 uses the usual distance.
    /// Larger values show more of what is beside his course.
    /// </summary>
    public float room;

    /// <summary>
    /// Height above the middle of the character that the camera looks at, in metres. With a larger value he is lower in the
    /// frame and hides less of what is ahead.
    /// </summary>
    public float above;

    /// <summary>Moves the camera before the throw.</summary>
    public WaitingView waiting = null!;

    /// <summary>Moves the camera during the flight. Null leaves it to the rig.</summary>
    public CameraOverride? flight;

    /// <summary>The point that the player should steer to. Null keeps the character in the middle.</summary>
    public Vector3? aim;

    private Camera _camera = null!;
    private float _halfFrame;
    private float _steepness;
    private bool _isPlaced;

    /// <param name="wonFrom">Direction from which the camera shows a character who has won, in degrees.</param>
    /// <param name="isMet">True to show a winner from the front at once. Otherwise the camera swings around him.</param>
    /// <param name="steepness">Minimum downward angle of the camera, in degrees.</param>
    /// <param name="room">Distance from the character to the edge of the frame in flight, in metres. 0 uses the usual distance.</param>
    /// <param name="view">Field of view from top to bottom, in degrees.</param>
    /// <param name="above">Height above the middle of the character that the camera looks at, in metres.</param>
    /// <param name="waiting">Position and direction of the camera before the throw, relative to the character's feet.</param>
    /// <param name="tilt">Tilt of the camera in fast flight, in degrees.</param>
    /// <param name="duel">
    /// Moves the camera in flight to show the character together with the target. Null leaves the camera to the rig.
    /// </param>
    /// <param name="isCaught">True to show the flying character together with the rescue blanket that is held under him.</param>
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
        // Add this component before the camera rig, so that it is updated first in each frame.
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
            var both = holder.Add<FlierAndTargetView>();
            sight.flight = both;
            both.shot = pair;
        }
        else if (isCaught)
            sight.flight = holder.Add<CatchView>();
        sight.flight.OrNone()?.rig = move;
        var wait = sight.waiting = holder.Add<WaitingView>();
        wait.rig = move;
        wait.shot = waiting ?? Waiting;
        wait.tilt = tilt;
        if (duel != null)
            wait.hitView = ViewAtHit;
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
        end.maxTurn = 50;
        s.Scene.Lighting.ShadowFocus = holder.Transform;
        var place = s.Object("Camera", holder, new Vector3(0, 6, 0), new Vector3(90, 0, 0));
        place.Tag = MainCameraTag;
        var camera = place.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = 80;
        return camera;
    }

    protected override void OnCreated() => _camera = Below<Camera>()!;

    protected override void LateStep()
    {
        // Return the camera to its rig before the check below: the rig also moves the camera while there is no character to follow.
        waiting.GiveBack();
        flight.OrNone()?.GiveBack();
        if (rig.target.OrNone() is not { } followed)
            return;
        var half = rig.cameraState == State.finish ? HalfFrameAfterRun : room > 0 ? room : HalfFrameInFlight;
        var onGround = Swerve.IsNow || rig.cameraState is State.start or State.finish ? 0 : GroundShare(followed.Position);
        half *= Maths.Lerp(1, GroundDistance, onGround);
        _halfFrame = _halfFrame == 0 ? half : Maths.Lerp(_halfFrame, half, ZoomRate * Time.RealDelta);
        var high = MathF.Tan(view / 2 * Maths.ToRadians);
        var arriving = ArrivalShare(followed.Position);
        _camera.Zoom = _camera.ZoomTo(view);
        var place = new Vector3(0, _halfFrame * (1 + (BackOff - 1) * arriving) / high, 0);
        rig.deltaVector0 = rig.deltaVector1 = rig.wingsuitFinishTargetDelta = place;
        LookToTarget(followed.Position, arriving);
        // The nearer the camera is to the character, the nearer he is kept to the middle of the frame.
        var share = Math.Min(_halfFrame / UsualHalfFrame, 1);
        var toAim = aim is { } at ? Maths.Clamp((at.X - followed.Position.X) * AimShift, -MaxAimShift, MaxAimShift) * share : 0;
        if (Swerve.IsNow)
            toAim = Maths.Clamp(
                toAim - RagdollController.Ins!.ragdollMainRigid!.Velocity.X * Lag * share,
                -MaxLag * share,
                MaxLag * share
            );
        var lookUp = rig.cameraState == State.start ? 0.2f : above;
        if (arriving > 0)
            lookUp +=
                arriving
                * PassingShare
                * share
                * (
                    RoomForWords + Maths.Clamp(
                        (SceneTarget.Ins!.EndPos.Y - followed.Position.Y - MinTargetHeight) * LookUpShare,
                        0,
                        MaxLookUp
                    )
                );
        lookUp = Maths.Lerp(lookUp, Math.Max(lookUp, GroundLookUp), onGround);
        rig.deltaPos.Y = Maths.Lerp(rig.deltaPos.Y, lookUp, Maths.Clamp01((ZoomRate + arriving * AimShiftRate) * Time.RealDelta));
        rig.deltaPos.X = Maths.Lerp(rig.deltaPos.X, toAim, Maths.Clamp01(AimShiftRate * Time.RealDelta));
        if (_isPlaced || SceneTarget.Ins is null)
            return;
        _isPlaced = true;
        Transform.Rotation = Maths.FromEuler(rig.customStartCameraRotationEuler);
        _camera.Transform.LocalPosition = place;
    }

    /// <summary>How near the character is to the target, from 0 to 1.</summary>
    private float ArrivalShare(Vector3 at) =>
        rig.cameraState is State.start or State.finish || SceneTarget.Ins.OrNone() is not { } target
            ? 0
            : Maths.Clamp01((BackOffStart - (target.EndPos.Z - at.Z)) / (BackOffStart - BackOffEnd));

    /// <summary>How surely the character will pass the target: 0 if he stops before it, up to 1 if he is fast.</summary>
    private static float PassingShare =>
        Stuntman.Thrown is { ragdollMainRigid: { } body }
            ? Maths.Clamp01((body.Velocity.Z - PassingSpeedFrom) / (PassingSpeedTo - PassingSpeedFrom))
            : 1;

    /// <summary>How near the character is to the ground: 0 in the air, 1 on the ground.</summary>
    private static float GroundShare(Vector3 at) => Maths.Clamp01((AirHeight - at.Y) / (AirHeight - GroundHeight));

    /// <summary>Angle to the point that the player should steer to, in degrees to the right.</summary>
    private float ToSide(Vector3 from) =>
        aim is { } at
            ? Maths.Clamp(
                MathF.Atan2(at.X - from.X, Math.Max(at.Z - from.Z, MinAimDistance)) * Maths.ToDegrees * AimTurnShare,
                -MaxAimTurn,
                MaxAimTurn
            )
            : 0;

    private void LookToTarget(Vector3 from, float arriving)
    {
        if (SceneTarget.Ins is not { } target)
            return;
        var offset = target.EndPos - from;
        if (offset.Z < MinTargetDistance)
            return;
        // The more steeply the camera looks down, the higher it is above the character. Its angle never shrinks, so that the camera doesn't
        // sink when he falls below the target.
        _steepness =
            Maths.Clamp(MathF.Atan2(-offset.Y, offset.Z) * Maths.ToDegrees + ExtraSteepness, Math.Max(_steepness, steepness), MaxSteepness);
        var up = Maths.Clamp(LevelAngle - offset.Y * LookUpPerMetre, MinAngle, LevelAngle);
        var down = Maths.Lerp(_steepness, up, arriving);
        down = Maths.Lerp(down, Math.Min(down, GroundAngle), GroundShare(from));
        // Keeps the camera above the ground.
        down = Math.Max(down, MathF.Asin(Maths.Clamp((MinCameraHeight - from.Y) / rig.deltaVector0.Y, -1, 1)) * Maths.ToDegrees);
        // At angles of 0 the rig looks straight down, so subtract 90 degrees.
        rig.customStartCameraRotationEuler = rig.flyingAndLandingTargetRotationEuler = new Vector3(down - 90, ToSide(from), 0);
    }
}
