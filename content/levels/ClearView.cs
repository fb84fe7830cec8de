namespace GameContent;

/// <summary>Keeps its parts out of the camera's sight of the vehicle: what is loose is pushed aside, the rest is hidden.</summary>
internal sealed class ClearView : Component
{
    /// <summary>
    /// The last share of the way to the vehicle, where things may cover it: that is the crash. What is wide has its edge nearer
    /// to the eye.
    /// </summary>
    private const float Crash = 0.24f;

    // Loose things make way that soon, in metres a second squared, and so far from the line of sight.
    private const float Push = 45;
    private const float Way = 2.1f;

    /// <summary>Metres above the line of sight.</summary>
    private const float High = 9;

    // Half of a crate, in metres, and how far off a thing is to be for each metre of its half.
    private const float Crate = 0.6f;
    private const float NearBySize = 8;

    /// <summary>Half of what would cover a vehicle altogether: a bale of straw.</summary>
    private const float Large = 0.65f;

    // The same of what may not lie before a crash, and metres before the vehicle's middle from which on it does.
    private const float Small = 0.3f;
    private const float BeforeNose = 1.3f;

    /// <summary>Metres behind the vehicle's middle up to which they would cut off its tail.</summary>
    private const float Tail = 1.8f;

    /// <summary>The same of what would cover the sky above its roof.</summary>
    private const float Above = 6;

    /// <summary>Metres around the vehicle's middle where things are seen, up to a container.</summary>
    private const float Beside = 2.5f;

    /// <summary>Half of what reaches to the eye when its middle is still far off: a container.</summary>
    private const float Huge = 1.2f;

    /// <summary>What is nearer to the eye would fill the picture.</summary>
    public float near = 5;

    /// <summary>Around the line of sight.</summary>
    public float room = 1.7f;

    /// <summary>The same when all is over, for what is wide: on the way it is what one comes down on.</summary>
    public float roomAtRest;

    /// <summary>Middle of each part above its origin, in metres.</summary>
    public float middle;

    /// <summary>What the vehicle has passed is gone: nearer to the eye it would be a huge piece at the picture's edge.</summary>
    public bool untilPassed;

    /// <summary>What is larger than a crate is in the way from farther off.</summary>
    public bool bySize;

    /// <summary>Who has broken through it flies in a hole of it: a red vehicle would be lost before red pieces.</summary>
    public bool makesHole;

    /// <summary>Something else is seen in its place.</summary>
    public bool isReplaced;

    /// <summary>It is seen altogether or not at all: of a car that is too near nobody wants to see the wheels alone.</summary>
    public bool isWhole;

    /// <summary>Metres to each side of the middle of a vehicle that has hit something: nothing loose stands before it.</summary>
    private const float HalfVehicle = 2.4f;

    /// <summary>The share of the way to the target on which things may cover its heart.</summary>
    private const float BeforeTarget = 0.2f;

    // Metres behind the vehicle's middle, and aside of it: what it has just flown through is still seen around it.
    private const float Passed = 1;
    private const float Through = 3;

    /// <summary>
    /// A target of few large parts is seen altogether until it bursts: without one of them who comes would fly into a hole.
    /// </summary>
    public bool isWholeUntilHit;

    // Of the hole that a vehicle breaks into it, as it is seen from behind: metres around it, and ahead of it.
    private const float Hole = 1.7f;
    private const float HoleAhead = 3;

    private SlowMotionCamera? _recorder;
    private CameraMoveSimple? _simple;
    private Closeups? _closeups;
    private Renderer[] _parts = [];
    private float[] _halves = [];
    private Body?[] _bodies = [];

    protected override void OnFirstFrame()
    {
        _recorder = SlowMotionCamera.Instance;
        _simple = CameraMove.Instance?.Get<CameraMoveSimple>();
        _closeups = CameraMove.Instance?.Get<Closeups>();
        // Particles keep away from the eye by themselves.
        _parts = [.. AllBelow<Renderer>().Where(static part => part is not ParticleSystem)];
        _halves = Array.ConvertAll(_parts, part => bySize ? Vector3.Dot(part.Bounds.Extents, Vector3.One) / 3 : 0);
        _bodies = Array.ConvertAll(_parts, BodyOf);
    }

    /// <summary>Its own, or that of the thing of which it is the whole look.</summary>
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
        if (!(GameManager.inGameplay || GameManager.wasInGameplay) || (_recorder.OrNone()?.Eye ?? Camera.Main) is not { } camera)
            return;
        // Nothing is between a driver and what he drives at.
        if (_closeups.OrNone() is { IsSeated: true } || isWholeUntilHit && !GameManager.win)
        {
            foreach (var part in _parts)
                part.OrNone()?.Enabled = true;
            return;
        }
        var eye = camera.Transform.Position;
        // Who was thrown off his bike is what one looks at, and who flies on without a vehicle.
        var flier = RagdollController.Ins is { IsSteered: true } or { isAloft: true } ? RagdollController.Ins : null;
        var winner = GameManager.win ? Search.First<WinnersDouble>() : null;
        var sight = (winner?.Place ?? _simple.OrNone()?.Followed?.Position ?? flier?.position ?? RearWheelDrive.WorldPos) - eye;
        var way = sight.Length();
        sight /= Math.Max(way, 0.01f);
        // What a vehicle throws up flies over it, but would ride on somebody without one.
        var isPerson = CameraMove.Instance?.targetRigid.OrNone() is { } followed && followed.Get<RearWheelDrive>() is null;
        var across = Maths.Normalise(Vector3.Cross(Vector3.UnitY, sight));
        // When all is over, the vehicle matters more than what it broke.
        var isAtRest = CameraMove.Instance is { cameraState: CameraMove.State.finish };
        var isOver = GameManager.win || isAtRest;
        var covered = isOver ? Crash / 2 : Crash;
        var isCrash = bySize && (GameManager.win || NewCarCounterManager.Instance?.CarScript is { afterFirstHit: true });
        var target = isCrash && !GameManager.win ? SceneTarget.Ins.OrNone() : null;
        var heart = target == null ? default : Bullseye.MiddleOf(target) - eye;
        var heartSize = target == null ? 0 : Bullseye.HeartReach * target.Transform.Scale.Y / heart.Length();
        var isBroken = makesHole && _closeups.OrNone() is { Now: Moment.Burst };
        for (var i = 0; i < _parts.Length; i++)
        {
            var part = _parts[i];
            if (part == null)
                continue;
            var to = part.Transform.Position + Vector3.UnitY * middle - eye;
            var ahead = Vector3.Dot(to, sight);
            var aside = to - sight * ahead;
            if (isBroken)
            {
                // All others are seen as they fly out of it.
                part.Enabled = ahead > way + HoleAhead || aside.Length() > (Hole + _halves[i]) * Math.Min(ahead / way, 1);
                continue;
            }
            var own = (isAtRest ? Math.Max(room, roomAtRest) : room) + Math.Max(_halves[i] - Crate, 0);
            // What is large or comes down last is not to hang over the vehicle: nobody would see what it stands on.
            var isAbove = (isAtRest || _halves[i] > Large) && aside.Y is > 0 and < High;
            // In a crash the sky above it is for its driver, and for the target.
            var coversSky = isAbove || isCrash && aside.Y is > 0 and < High;
            var off = coversSky ? Math.Abs(Vector3.Dot(aside, across)) : aside.Length();
            var seenFrom =
                isCrash && coversSky || GameManager.win && makesHole ? way + (Levels.IsProduct ? HoleAhead : Above)
                : _halves[i] > Large ? way + (isCrash ? Tail : 0)
                : way * (1 - covered) + own;
            if (isCrash && ahead > 0)
                own = Math.Max(own, HalfVehicle * Math.Min(ahead / way, 1) + _halves[i]);
            part.Enabled =
                to.Length() > Math.Max(near + (_halves[i] > Huge ? 2 * _halves[i] : 0), Math.Min(_halves[i] * NearBySize, way - Beside))
                && (ahead > seenFrom || ahead < -own || off > own)
                && !(untilPassed && ahead < way - Passed && off > Through)
                // At an edge of the picture it would be a huge one.
                && !(isCrash && _halves[i] > Small && ahead < way - (_halves[i] > Large ? 0 : BeforeNose));
            if (heartSize > 0 && CoversHeart(to, _halves[i], heart, heartSize))
                part.Enabled = false;
            var isAside = isAbove || isPerson;
            var wide = isAside ? _halves[i] : 0;
            if (ahead > 0 && ahead < way + wide && off < Way + wide && _bodies[i].OrNone() is { Kinematic: false } body)
                body.Velocity +=
                    (
                        isAside
                            ? across * (Vector3.Dot(aside, across) < 0 ? -1 : 1)
                            : Maths.Normalise(aside with { Y = isAtRest ? 0 : Math.Abs(aside.Y) })
                    ) * (Push * Time.Delta);
        }
        if (isWhole && IsPartHidden())
            HideAll();
    }

    /// <summary>From now on it is seen itself.</summary>
    /// <returns>Only from the next frame on: until then what is seen in its place stays.</returns>
    public bool TakeOver()
    {
        var isNotSeenYet = isReplaced;
        isReplaced = false;
        return isNotSeenYet;
    }

    /// <summary>A wheel that it has lost is no part of it any more.</summary>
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

    /// <param name="to">From the eye, as the heart.</param>
    /// <param name="size">Of the heart, a metre from the eye.</param>
    private static bool CoversHeart(Vector3 to, float half, Vector3 heart, float size)
    {
        var ahead = Vector3.Dot(to, heart) / heart.LengthSquared();
        return ahead is > 0 and < 1 - BeforeTarget && (to - heart * ahead).Length() < size * ahead * heart.Length() + half;
    }
}
