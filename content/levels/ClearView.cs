namespace GameContent;

/// <summary>
/// Keeps the child objects of this component's object from covering the vehicle on the screen: loose things are pushed out of the camera's
/// line of sight, and all other things become invisible.
/// </summary>
internal sealed class ClearView : Component
{
    /// <summary>
    /// Things in this last fraction of the distance from the camera to the vehicle may cover the vehicle, because they are part of the
    /// crash.
    /// </summary>
    private const float CrashShare = 0.24f;

    /// <summary>Acceleration with which loose things are pushed away from the line of sight, in m/s².</summary>
    private const float PushAcceleration = 45;

    /// <summary>Loose things closer than this to the line of sight are pushed away, in metres.</summary>
    private const float PushDistance = 2.1f;

    /// <summary>
    /// Things up to this height above the line of sight, in metres, count as covering the sky above the vehicle.
    /// </summary>
    private const float SkyHeight = 9;

    /// <summary>Half the size of a crate, in metres.</summary>
    private const float CrateHalfSize = 0.6f;

    /// <summary>Smallest distance of a thing from the camera, as a multiple of half its size. Closer things are hidden.</summary>
    private const float DistancePerSize = 8;

    /// <summary>Things with more than this half size, in metres, can hide a whole vehicle. An example is a bale of straw.</summary>
    private const float LargeHalfSize = 0.65f;

    /// <summary>Things of at least this half size are hidden in front of a crashed vehicle, in metres.</summary>
    private const float SmallHalfSize = 0.3f;

    /// <summary>
    /// Things between the camera and a crashed vehicle are hidden. Things this close to the vehicle's middle, in metres, stay visible
    /// unless they are large.
    /// </summary>
    private const float NoseDistance = 1.3f;

    /// <summary>
    /// Large things are hidden if they are at most this far behind a crashed vehicle's middle, in metres. They would cover its tail.
    /// </summary>
    private const float TailDistance = 1.8f;

    /// <summary>
    /// Things that cover the sky above the vehicle's roof are hidden if they are at most this far behind the vehicle's middle, in metres.
    /// </summary>
    private const float SkyDistance = 6;

    /// <summary>
    /// The rule for <see cref="DistancePerSize"/> doesn't apply to things that are closer to the vehicle's middle than this, in metres.
    /// </summary>
    private const float KeptDistance = 2.5f;

    /// <summary>
    /// Things with more than this half size, in metres, count as huge. A container, for example, can touch the camera while its middle is
    /// still far away.
    /// </summary>
    private const float HugeHalfSize = 1.2f;

    /// <summary>Half the width of the space that is kept free of loose things in front of a crashed vehicle, in metres.</summary>
    private const float VehicleHalfWidth = 2.4f;

    /// <summary>Things in this last fraction of the distance from the camera to the target may cover the target's yellow middle.</summary>
    private const float TargetShare = 0.2f;

    /// <summary>A thing counts as passed by the vehicle when it is this far behind the vehicle's middle, in metres.</summary>
    private const float PassedDistance = 1;

    /// <summary>
    /// `untilPassed` only hides things that are farther than this from the line between camera and vehicle, in metres. Things closer to
    /// this line were in the path of the vehicle, so it has flown through them.
    /// </summary>
    private const float FlownThroughRadius = 3;

    /// <summary>
    /// When a vehicle breaks through a target, the pieces around the vehicle are hidden. This makes a hole through which players see the
    /// vehicle. Radius of the hole, in metres.
    /// </summary>
    private const float HoleRadius = 1.7f;

    /// <summary>Pieces of the target are hidden up to this far ahead of the vehicle, in metres.</summary>
    private const float HoleDepth = 3;

    /// <summary>Things closer to the camera than this, in metres, are hidden, because they would fill the frame.</summary>
    public float near = 5;

    /// <summary>Things closer than this to the line from the camera to the vehicle are hidden, in metres.</summary>
    public float room = 1.7f;

    /// <summary>Replaces <see cref="room"/> once the vehicle has come to rest, if it is larger.</summary>
    public float roomAtRest;

    /// <summary>Height of each child object's middle above its origin, in metres.</summary>
    public float middle;

    /// <summary>
    /// Whether child objects are hidden once the vehicle has passed them. They would come close to the camera and look huge at the frame's
    /// edge.
    /// </summary>
    public bool untilPassed;

    /// <summary>Whether large child objects are hidden sooner than small ones, because they block more of the view.</summary>
    public bool bySize;

    /// <summary>
    /// Whether a vehicle that breaks through the target leaves a hole in it. The target's pieces are red. Without the hole, players would
    /// hardly see a red vehicle between them.
    /// </summary>
    public bool makesHole;

    /// <summary>Whether all child objects are hidden, because another object is shown in their place.</summary>
    public bool isReplaced;

    /// <summary>
    /// Whether all child objects disappear together. Otherwise, for example, a car's body could disappear while its wheels stay visible.
    /// </summary>
    public bool isWhole;

    /// <summary>Whether all parts of a target stay visible until it is hit. Used for targets that consist of a few large parts.</summary>
    public bool isWholeUntilHit;

    private SlowMotionCamera? _recorder;
    private CameraMoveSimple? _simple;
    private Closeups? _closeups;
    private Renderer[] _parts = [];
    private float[] _halfSizes = [];
    private Body?[] _bodies = [];

    protected override void OnFirstFrame()
    {
        _recorder = SlowMotionCamera.Instance;
        _simple = CameraMove.Instance?.Get<CameraMoveSimple>();
        _closeups = CameraMove.Instance?.Get<Closeups>();
        // Leave out particles. Their own settings hide them near the camera.
        _parts = [.. AllBelow<Renderer>().Where(static part => part is not ParticleSystem)];
        _halfSizes = Array.ConvertAll(_parts, part => bySize ? Vector3.Dot(part.Bounds.Extents, Vector3.One) / 3 : 0);
        _bodies = Array.ConvertAll(_parts, BodyOf);
    }

    /// <summary>
    /// The physics body of a visible object. If the object is the only visible part of a larger thing, this can also be the body of that
    /// thing.
    /// </summary>
    private Body? BodyOf(Renderer part) =>
        part.Get<Body>()
        ?? (
            part.Above<Body>() is { } thing
            && thing.Transform != Transform
            && thing.Transform.IsBelow(Transform)
            && thing.AllBelow<Renderer>().Count == 1
                ? thing
                : null
        );

    protected override void LateStep()
    {
        if (isReplaced)
        {
            HideAll();
            return;
        }
        if (!(GameManager.inGameplay || GameManager.wasInGameplay) || (_recorder.OrNone()?.ActiveCamera ?? Camera.Main) is not { } camera)
            return;
        // Show everything in the view from the driver's seat, where nothing can hide the vehicle.
        if (_closeups.OrNone() is { IsSeated: true } || isWholeUntilHit && !GameManager.win)
        {
            foreach (var part in _parts)
                part.OrNone()?.Enabled = true;
            return;
        }
        var cameraPlace = camera.Transform.Position;
        // The character that the camera follows in place of the vehicle: a rider who was thrown off, or a driver who flies on alone.
        var flier = RagdollController.Ins is { IsSteered: true } or { isAloft: true } ? RagdollController.Ins : null;
        var winner = GameManager.win ? Search.First<WinnersDouble>() : null;
        var sight = (winner?.Place ?? _simple.OrNone()?.Followed?.Position ?? flier?.position ?? RearWheelDrive.WorldPos) - cameraPlace;
        var distance = sight.Length();
        sight /= Math.Max(distance, 0.01f);
        // Find out whether the camera follows a person. Flying things may be above a vehicle, but above a person they would seem to sit on
        // his head.
        var isPerson = CameraMove.Instance?.targetRigid.OrNone() is { } followed && followed.Get<RearWheelDrive>() is null;
        var across = Maths.Normalise(Vector3.Cross(Vector3.UnitY, sight));
        // After the run, let fewer things cover the vehicle, because it matters more than the things that it broke.
        var isAtRest = CameraMove.Instance is { cameraState: CameraMove.State.finish };
        var isOver = GameManager.win || isAtRest;
        var covered = isOver ? CrashShare / 2 : CrashShare;
        var isCrash = bySize && (GameManager.win || NewCarCounterManager.Instance?.CarScript is { afterFirstHit: true });
        var target = isCrash && !GameManager.win ? SceneTarget.Ins.OrNone() : null;
        var heart = target == null ? default : Bullseye.MiddleOf(target) - cameraPlace;
        var heartSize = target == null ? 0 : Bullseye.HeartReach * target.Transform.Scale.Y / heart.Length();
        var isBroken = makesHole && _closeups.OrNone() is { Now: Moment.Burst };
        for (var i = 0; i < _parts.Length; i++)
        {
            var part = _parts[i];
            if (part == null)
                continue;
            var halfSize = _halfSizes[i];
            var to = part.Transform.Position + Vector3.UnitY * middle - cameraPlace;
            var ahead = Vector3.Dot(to, sight);
            var offset = to - sight * ahead;
            if (isBroken)
            {
                // Hide the target's pieces around the vehicle. All other pieces stay visible as they fly away.
                part.Enabled = ahead > distance + HoleDepth || offset.Length() > (HoleRadius + halfSize) * Math.Min(ahead / distance, 1);
                continue;
            }
            var freeRadius = (isAtRest ? Math.Max(room, roomAtRest) : room) + Math.Max(halfSize - CrateHalfSize, 0);
            // Things above the vehicle seem to float, because the things that carry them are hidden. Hide the large ones, and once the
            // vehicle is at rest, all of them.
            var isAbove = (isAtRest || halfSize > LargeHalfSize) && offset.Y is > 0 and < SkyHeight;
            // In a crash, keep the sky above the vehicle free, so that the thrown driver and the target stay visible.
            var coversSky = isAbove || isCrash && offset.Y is > 0 and < SkyHeight;
            var offsetSize = coversSky ? Math.Abs(Vector3.Dot(offset, across)) : offset.Length();
            var seenFrom =
                isCrash && coversSky || GameManager.win && makesHole ? distance + (Levels.IsProduct ? HoleDepth : SkyDistance)
                : halfSize > LargeHalfSize ? distance + (isCrash ? TailDistance : 0)
                : distance * (1 - covered) + freeRadius;
            if (isCrash && ahead > 0)
                freeRadius = Math.Max(freeRadius, VehicleHalfWidth * Math.Min(ahead / distance, 1) + halfSize);
            part.Enabled =
                to.Length()
                    > Math.Max(
                        near + (halfSize > HugeHalfSize ? 2 * halfSize : 0),
                        Math.Min(halfSize * DistancePerSize, distance - KeptDistance)
                    )
                && (ahead > seenFrom || ahead < -freeRadius || offsetSize > freeRadius)
                && !(untilPassed && ahead < distance - PassedDistance && offsetSize > FlownThroughRadius)
                // Hide things in front of a crashed vehicle. Otherwise they would look huge at the frame's edge.
                && !(isCrash && halfSize > SmallHalfSize && ahead < distance - (halfSize > LargeHalfSize ? 0 : NoseDistance));
            if (heartSize > 0 && CoversHeart(to, halfSize, heart, heartSize))
                part.Enabled = false;
            var goesSideways = isAbove || isPerson;
            var extraWidth = goesSideways ? halfSize : 0;
            if (
                ahead > 0
                && ahead < distance + extraWidth
                && offsetSize < PushDistance + extraWidth
                && _bodies[i].OrNone() is { Kinematic: false } body
            )
                body.Velocity +=
                    (
                        goesSideways
                            ? across * (Vector3.Dot(offset, across) < 0 ? -1 : 1)
                            : Maths.Normalise(offset with { Y = isAtRest ? 0 : Math.Abs(offset.Y) })
                    ) * (PushAcceleration * Time.Delta);
        }
        if (isWhole && IsPartHidden())
            HideAll();
    }

    /// <summary>Shows the child objects again after another object was shown in their place.</summary>
    /// <returns>Whether the other object must stay visible in this frame, because the child objects only appear in the next one.</returns>
    public bool TakeOver()
    {
        var isNotSeenYet = isReplaced;
        isReplaced = false;
        return isNotSeenYet;
    }

    /// <summary>Whether any of the child objects is hidden. Wheels that have come off don't count.</summary>
    private bool IsPartHidden()
    {
        foreach (var part in _parts)
            if (part.OrNone() is { Enabled: false } && part.Transform.IsBelow(Transform))
                return true;
        return false;
    }

    private void HideAll()
    {
        foreach (var part in _parts)
            part.OrNone()?.Enabled = false;
    }

    /// <param name="to">
    /// Vector from the camera to the thing. The position of the target's yellow middle (heart) is also relative to the camera.
    /// </param>
    /// <param name="size">Apparent size of the target's yellow middle: its radius divided by its distance from the camera.</param>
    private static bool CoversHeart(Vector3 to, float half, Vector3 heart, float size)
    {
        var ahead = Vector3.Dot(to, heart) / heart.LengthSquared();
        return ahead is > 0 and < 1 - TargetShare && (to - heart * ahead).Length() < size * ahead * heart.Length() + half;
    }
}
