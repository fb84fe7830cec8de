namespace GameContent;

/// <summary>
/// Shows a character who flies without a vehicle in a fitting pose, leaning to where he flies. His ragdoll, which collides with things,
/// moves freely and is invisible.
/// </summary>
internal sealed class FlyingFigure : Component
{
    /// <summary>How fast the character takes up a pose, per second.</summary>
    private const float PoseRate = 9;

    /// <summary>How far the character leans to the side for each metre per second of sideways speed, in degrees.</summary>
    private const float LeanPerSpeed = 3.2f;

    /// <summary>How far the character leans to the side at most, in degrees.</summary>
    private const float MaxLean = 32;

    /// <summary>Speed below which the character is shown in the pose of the falling ragdoll, in metres per second.</summary>
    private const float MinSpeed = 4;

    /// <summary>The character stretches out his arms for things that are nearer than this, in metres.</summary>
    private const float ReachDistance = 13;

    /// <summary>
    /// How long a hit shows in the character's posture, in seconds. In the last third of this time he turns back to where he flies.
    /// </summary>
    private const float ReelTime = 1.3f;

    /// <summary>
    /// A hit turns the character around. Characters with poses for <see cref="AirPoses.sliding"/> don't turn forward again. Their posture
    /// shows the hit for this long, in seconds.
    /// </summary>
    private const float ReelTimeWithoutTurn = 0.75f;

    /// <summary>
    /// Smallest lean toward the target after a hit, in degrees. Only characters with poses for <see cref="AirPoses.sliding"/> lean like
    /// this.
    /// </summary>
    private const float MinTargetLean = -22;

    /// <summary>
    /// Largest lean toward the target after a hit, in degrees. Only characters with poses for <see cref="AirPoses.sliding"/> lean like
    /// this.
    /// </summary>
    private const float MaxTargetLean = -34;

    /// <summary>Time in which a character sways toward the target and back, in seconds.</summary>
    private const float SwayPeriod = 1.9f;

    /// <summary>Height of the character's hips above the ground at which he begins to sit down, in metres.</summary>
    private const float SitDownHeight = 1.7f;

    /// <summary>Height of the character's hips above the ground at which he sits, in metres.</summary>
    private const float SittingHeight = 0.8f;

    /// <summary>Time for one flail of the character's limbs, there and back, in seconds.</summary>
    private const float FlailPeriod = 0.5f;

    /// <summary>How long a hit flattens the character, in seconds of real time.</summary>
    private const float FlattenTime = 0.2f;

    private static readonly Vector3 FlattenedScale = new(1.3f, 1.12f, 0.5f);

    public AirPoses poses = null!;

    /// <summary>How far a hit has turned the character away from his course, in degrees. 0 if nothing has hit him.</summary>
    public float struckFrom;

    public Transform[] ragdollBones = [];

    /// <summary>Visible bones of the character, in the same order as those of the ragdoll.</summary>
    public Transform[] shownBones = [];

    /// <summary>The character's hat until he loses it. Null if he wears none.</summary>
    public Transform? hat;

    private readonly Quaternion[] _pose = new Quaternion[DriverBody.Limbs.Length];
    private readonly Surroundings _around = new();
    private Approach? _approach;
    private BottleGuide? _line;
    private HeadOverHeels? _roll;
    private float _poseShare;
    private float _timeSinceHit;
    private float _flatTime;
    private float _tilt;

    public Transform Hips => shownBones[DriverBody.Hips];

    /// <param name="ragdoll">
    /// The character's ragdoll, which becomes invisible. Things that he wears must follow <see cref="shownBones"/> instead.
    /// </param>
    public static FlyingFigure AddTo(SceneBuilder s, SceneObject ragdoll, AirPoses poses)
    {
        var looks = s.Object("Seen" + XRay.NoLimb, ragdoll);
        looks.Layer = ragdoll.Layer;
        var figure = looks.Add<FlyingFigure>();
        var skin = ragdoll.Below<SkinnedMeshRenderer>(inactive: true)!;
        figure.poses = poses;
        figure.ragdollBones = skin.Joints!;
        figure.shownBones = DriverBody.Bones(s, looks);
        skin.Joints = figure.shownBones;
        figure.hat = ragdoll.Get<RagdollElement>()?.detachElements[0]?.Below<MeshRenderer>(inactive: true)?.Transform;
        return figure;
    }

    /// <summary>Shows the character in the pose of his ragdoll at once, without a blend.</summary>
    public void LetGo() => _poseShare = 0;

    /// <param name="turn">How far the hit turns the character away from his course, in degrees.</param>
    public void StrikeFrom(float turn)
    {
        struckFrom = turn;
        // Sets the pose at once, because the character is visible for one frame before he is first updated.
        DriverPose.Take(shownBones, AirPoses.Flail);
        Hips.LocalRotation = Maths.FromEuler(0, turn, 0) * Hips.LocalRotation;
    }

    protected override void OnFirstFrame()
    {
        _approach = Search.First<Approach>();
        _line = Search.First<BottleGuide>();
        _roll = Search.First<HeadOverHeels>();
        TakePose(1);
    }

    // Runs after everything that moves the camera.
    protected override void LateStep()
    {
        var flier = RagdollController.Ins;
        _poseShare = Maths.Lerp(_poseShare, flier != null && Flies(flier) ? 1 : 0, Maths.Clamp01(PoseRate * Time.Delta));
        TakePose(1 - MathF.Exp(-poses.pace * Time.Delta));
        var spin = Reel(flier);
        SitDown();
        var roll = _roll.OrNone();
        roll?.Bend(_pose);
        for (var i = 1; i < shownBones.Length; i++)
        {
            // Shows the limbs at their usual distance from each other, although a hard hit pulls the ragdoll's limbs apart.
            shownBones[i].LocalPosition = DriverBody.Limbs[i].Joint;
            shownBones[i].LocalRotation = Maths.Lerp(ragdollBones[i].LocalRotation, _pose[i], _poseShare);
        }
        var hips = ragdollBones[DriverBody.Hips];
        var lean = flier?.ragdollMainRigid is { } body ? Maths.Clamp(body.Velocity.X * LeanPerSpeed, -MaxLean, MaxLean) : 0;
        var turn =
            Maths.FromEuler(0, lean * poses.turn, -lean - _tilt)
            * Maths.FromEuler(0, spin, 0)
            * Maths.FromEuler(roll?.Turned ?? 0, 0, 0)
            * _pose[DriverBody.Hips];
        var at = _approach.OrNone()?.Place ?? hips.Position with { Y = Math.Max(hips.Position.Y, roll?.Height ?? poses.height) };
        Hips.SetPose(Maths.Lerp(hips.Position, at, _poseShare), Maths.Lerp(hips.Rotation, turn, _poseShare));
        WearHat();
    }

    /// <summary>Shows the effects of a hit: the character is flattened, reels and flails.</summary>
    /// <returns>How far the hit has turned him, in degrees.</returns>
    private float Reel(RagdollController? flier)
    {
        if (struckFrom == 0 || _timeSinceHit >= ReelTime && poses.sliding is null || flier is not { physicRagdollEnabled: true })
            return 0;
        var reels = poses.sliding is null ? ReelTime : ReelTimeWithoutTurn;
        _timeSinceHit += Time.Delta;
        _flatTime += Time.RealDelta;
        var held = Maths.Soften(Maths.Clamp01((1 - _timeSinceHit / reels) * 3));
        _poseShare = Math.Max(_poseShare, held);
        var swing = (1 - MathF.Cos(_timeSinceHit / FlailPeriod * MathF.Tau)) / 2;
        for (var i = 0; i < _pose.Length; i++)
            _pose[i] = Maths.Slerp(_pose[i], Maths.FromEuler(Vector3.Lerp(AirPoses.Flail[i], AirPoses.FlailBack[i], swing)), held);
        var sway = (1 - MathF.Cos(_timeSinceHit / SwayPeriod * MathF.Tau)) / 2;
        _tilt = poses.sliding is null ? 0 : Maths.Lerp(MinTargetLean, MaxTargetLean, sway);
        Hips.LocalScale = Vector3.Lerp(FlattenedScale, Vector3.One, Maths.Clamp01(_flatTime / FlattenTime));
        if (poses.sliding is null)
            return Maths.Lerp(360, struckFrom, held);
        // If the hit makes the camera change to another view, the character turns his face to the camera.
        return
            (GameManager.win || CameraMove.Instance is { cameraState: CameraMove.State.finish })
            && Camera.Main is { } camera
            && camera.Transform.Position - Hips.Position is var toCamera
            ? MathF.Atan2(toCamera.X, toCamera.Z) * Maths.ToDegrees
            : struckFrom;
    }

    private void SitDown()
    {
        if (poses.sliding is not { } pair || _poseShare == 0)
            return;
        var at = ragdollBones[DriverBody.Hips].Position;
        var part = Maths.Soften(
            Maths.Clamp01((SitDownHeight - at.Y + _around.GroundBelow(at + Vector3.UnitY)) / (SitDownHeight - SittingHeight))
        );
        var swing = (1 - MathF.Cos(_timeSinceHit / FlailPeriod * MathF.Tau)) / 2;
        for (var i = 0; i < _pose.Length; i++)
            _pose[i] = Maths.Slerp(_pose[i], Maths.FromEuler(Vector3.Lerp(pair[0][i], pair[1][i], swing)), part);
        _tilt *= 1 - part;
    }

    private bool Flies(RagdollController flier) =>
        GameManager.inGameplay
        && !GameManager.win
        && flier is { physicRagdollEnabled: true, ragdollMainRigid: { } body }
        && (
            poses.untilTouched
                ? flier.isAloft
                : (poses.sliding != null || body.Velocity.Z > MinSpeed)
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
            && next.Transform.Position.Z - ragdollBones[DriverBody.Hips].Position.Z < ReachDistance
        )
            from = to = reaching;
        var swing = (1 - (float)Math.Cos(Time.Now * Math.Tau / poses.period)) / 2;
        for (var i = 0; i < _pose.Length; i++)
            _pose[i] = Maths.Slerp(_pose[i], Maths.FromEuler(Vector3.Lerp(from[i], to[i], swing)), share);
    }

    private void WearHat()
    {
        if (hat.OrNone() is not { } look)
            return;
        var head = shownBones[DriverBody.Head];
        if (look.Parent!.Parent == ragdollBones[DriverBody.Head])
            look.SetPose(head.Position + Vector3.Transform(LooseHat.Place, head.Rotation), head.Rotation);
        else
        {
            look.LocalPosition = default;
            look.LocalRotation = Quaternion.Identity;
            hat = null;
        }
    }
}
