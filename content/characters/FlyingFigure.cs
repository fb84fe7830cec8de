namespace GameContent;

/// <summary>
/// Who flies without a vehicle is seen to hold himself well, and to lean into his way. What he touches things with turns as it
/// likes below that.
/// </summary>
internal sealed class FlyingFigure : Component
{
    /// <summary>The share of the way to a pose that he goes in a second.</summary>
    private const float Rate = 9;

    // Degrees for each metre a second to the side, and at most.
    private const float Lean = 3.2f, MostLean = 32;

    /// <summary>Metres a second: who is slower falls as he falls.</summary>
    private const float Slow = 4;

    /// <summary>Metres from what he stretches out his arms for.</summary>
    private const float Reach = 13;

    /// <summary>
    /// Seconds for which a blow is seen in him who is thrown by it. In their last third he turns to where he flies; who does not
    /// turn goes on sooner.
    /// </summary>
    private const float Reels = 1.3f, ReelsAhead = 0.75f;

    // Degrees by which who goes on so leans to what he flies at, which is on his left, less and more; and seconds there and back.
    private const float Thrown = -22, Over = -34, Sways = 1.9f;

    // Metres of his middle above the ground, from which on he sits down on it, and where he does.
    private const float Sinks = 1.7f, Sits = 0.8f;

    /// <summary>Seconds in which he rows with his limbs, there and back.</summary>
    private const float Rows = 0.5f;

    /// <summary>Seconds for which he is flattened by it, in real time.</summary>
    private const float Flat = 0.2f;

    private static readonly Vector3 Flattened = new(1.3f, 1.12f, 0.5f);

    public AirPoses poses = null!;

    /// <summary>Degrees by which he looks away from where a blow throws him; 0: none does.</summary>
    public float struckFrom;

    /// <summary>The one who falls, and what is seen of him, in the order of the bones.</summary>
    public Transform[] falling = [], seen = [];

    /// <summary>What he wears on his head until he loses it; none: nothing.</summary>
    public Transform? hat;

    private readonly Quaternion[] _pose = new Quaternion[DriverBody.Limbs.Length];
    private readonly Surroundings _around = new();
    private Approach? _approach;
    private AirLine? _line;
    private HeadOverHeels? _roll;
    private float _part;
    private float _since, _flat, _tilt;

    public Transform Hips => seen[DriverBody.Hips];

    /// <param name="ragdoll">With the bones of the one who flies. What goes with him hangs on those that are seen from now on.</param>
    public static FlyingFigure AddTo(SceneBuilder s, SceneObject ragdoll, AirPoses poses)
    {
        var looks = s.Object("Seen" + XRay.NoLimb, ragdoll);
        looks.Layer = ragdoll.Layer;
        var figure = looks.Add<FlyingFigure>();
        var skin = ragdoll.Below<SkinnedMeshRenderer>(inactive: true)!;
        figure.poses = poses;
        figure.falling = skin.Joints!;
        figure.seen = DriverBody.Bones(s, looks);
        skin.Joints = figure.seen;
        figure.hat = ragdoll.Get<RagdollElement>()?.detachElements[0]?.Below<MeshRenderer>(inactive: true)?.Transform;
        return figure;
    }

    /// <summary>From now on he is seen as he is moved, at once.</summary>
    public void LetGo() => _part = 0;

    /// <param name="turn">See <see cref="struckFrom"/>.</param>
    public void StrikeFrom(float turn)
    {
        struckFrom = turn;
        // He is seen one frame before his first step.
        DriverPose.Take(seen, AirPoses.Struck);
        Hips.LocalRotation = Maths.FromEuler(0, turn, 0) * Hips.LocalRotation;
    }

    protected override void OnFirstFrame()
    {
        _approach = Search.First<Approach>();
        _line = Search.First<AirLine>();
        _roll = Search.First<HeadOverHeels>();
        TakePose(1);
    }

    // Stands behind all that moves the camera.
    protected override void LateStep()
    {
        var flier = RagdollController.Ins;
        _part = Maths.Lerp(_part, flier != null && Flies(flier) ? 1 : 0, Maths.Clamp01(Rate * Time.Delta));
        TakePose(1 - MathF.Exp(-poses.pace * Time.Delta));
        var spin = Reel(flier);
        SitDown();
        var roll = _roll.OrNone();
        roll?.Bend(_pose);
        for (var i = 1; i < seen.Length; i++)
        {
            // A hard blow pulls the limbs of the one who falls apart.
            seen[i].LocalPosition = DriverBody.Limbs[i].Joint;
            seen[i].LocalRotation = Maths.Lerp(falling[i].LocalRotation, _pose[i], _part);
        }
        var hips = falling[DriverBody.Hips];
        var lean = flier?.ragdollMainRigid is { } body ? Maths.Clamp(body.Velocity.X * Lean, -MostLean, MostLean) : 0;
        var turn =
            Maths.FromEuler(0, lean * poses.turn, -lean - _tilt)
            * Maths.FromEuler(0, spin, 0)
            * Maths.FromEuler(roll?.Turned ?? 0, 0, 0)
            * _pose[DriverBody.Hips];
        var at = _approach.OrNone()?.Place ?? hips.Position with { Y = Math.Max(hips.Position.Y, roll?.Height ?? poses.height) };
        Hips.SetPose(Maths.Lerp(hips.Position, at, _part), Maths.Lerp(hips.Rotation, turn, _part));
        WearHat();
    }

    /// <summary>In the first moment after the blow.</summary>
    /// <returns>Degrees that it has spun him.</returns>
    private float Reel(RagdollController? flier)
    {
        if (struckFrom == 0 || _since >= Reels && poses.sliding is null || flier is not { physicRagdollEnabled: true })
            return 0;
        var reels = poses.sliding is null ? Reels : ReelsAhead;
        _since = _since + Time.Delta;
        _flat = _flat + Time.RealDelta;
        var held = Maths.Soften(Maths.Clamp01((1 - _since / reels) * 3));
        _part = Math.Max(_part, held);
        var way = (1 - MathF.Cos(_since / Rows * MathF.Tau)) / 2;
        for (var i = 0; i < _pose.Length; i++)
            _pose[i] = Maths.Slerp(_pose[i], Maths.FromEuler(Vector3.Lerp(AirPoses.Struck[i], AirPoses.StruckToo[i], way)), held);
        _tilt = poses.sliding is null ? 0 : Maths.Lerp(Thrown, Over, (1 - MathF.Cos(_since / Sways * MathF.Tau)) / 2);
        Hips.LocalScale = Vector3.Lerp(Flattened, Vector3.One, Maths.Clamp01(_flat / Flat));
        if (poses.sliding is null)
            return Maths.Lerp(360, struckFrom, held);
        // As the picture changes with the hit he looks to where it is seen from.
        return
            (GameManager.win || CameraMove.Instance is { cameraState: CameraMove.State.finish })
            && Camera.Main is { } eye
            && eye.Transform.Position - Hips.Position is var toEye
            ? MathF.Atan2(toEye.X, toEye.Z) * Maths.ToDegrees
            : struckFrom;
    }

    private void SitDown()
    {
        if (poses.sliding is not { } pair || _part == 0)
            return;
        var at = falling[DriverBody.Hips].Position;
        var part = Maths.Soften(Maths.Clamp01((Sinks - at.Y + _around.GroundBelow(at + Vector3.UnitY)) / (Sinks - Sits)));
        var way = (1 - MathF.Cos(_since / Rows * MathF.Tau)) / 2;
        for (var i = 0; i < _pose.Length; i++)
            _pose[i] = Maths.Slerp(_pose[i], Maths.FromEuler(Vector3.Lerp(pair[0][i], pair[1][i], way)), part);
        _tilt *= 1 - part;
    }

    private bool Flies(RagdollController flier) =>
        GameManager.inGameplay
        && !GameManager.win
        && flier is { physicRagdollEnabled: true, ragdollMainRigid: { } body }
        && (
            poses.untilTouched
                ? flier.isAloft
                : (poses.sliding != null || body.Velocity.Z > Slow)
                    && NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: true }
        );

    private void TakePose(float share)
    {
        var pair = PlayerInput.PointerHeld ? poses.held : poses.loose;
        var from = pair[0];
        var to = pair[1];
        if (
            poses.reaching is { } reaching
            && _line.OrNone()?.Next is { } next
            && next.Transform.Position.Z - falling[DriverBody.Hips].Position.Z < Reach
        )
            from = to = reaching;
        var way = (1 - (float)Math.Cos(Time.Now * Math.Tau / poses.period)) / 2;
        for (var i = 0; i < _pose.Length; i++)
            _pose[i] = Maths.Slerp(_pose[i], Maths.FromEuler(Vector3.Lerp(from[i], to[i], way)), share);
    }

    private void WearHat()
    {
        if (hat.OrNone() is not { } look)
            return;
        var head = seen[DriverBody.Head];
        if (look.Parent!.Parent == falling[DriverBody.Head])
            look.SetPose(head.Position + Vector3.Transform(LooseHat.Place, head.Rotation), head.Rotation);
        else
        {
            look.LocalPosition = default;
            look.LocalRotation = Quaternion.Identity;
            hat = null;
        }
    }
}
