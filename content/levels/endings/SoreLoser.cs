namespace GameContent;

/// <summary>
/// A character who flew without a vehicle and missed the target. He sits up where he lies, faces the camera, and holds and shakes his
/// head.
/// </summary>
internal sealed class SoreLoser : Component
{
    private static readonly BodyPose Sitting = new()
    {
        Hips = new(-6, 0, 0),
        Chest = new(12, 0, 0),
        Head = new(6, 22, 8),
        LeftArm = new(-136, 0, 4),
        LeftForeArm = new(-104, 0, 36),
        RightArm = new(-136, 0, 4),
        RightForeArm = new(-104, 0, 36),
        LeftLeg = new(-84, 0, -26),
        LeftTibia = new(14, 0, 0),
        RightLeg = new(-84, 0, -26),
        RightTibia = new(14, 0, 0),
    };

    /// <summary>Pose of a loser with wings. The wings hang down, so that his face stays visible.</summary>
    private static readonly BodyPose Drooping = Sitting with
    {
        Chest = new(16, 0, 0),
        LeftArm = new(-16, 0, -34),
        LeftForeArm = new(-24, 0, 0),
        RightArm = new(-16, 0, -34),
        RightForeArm = new(-24, 0, 0),
    };

    /// <summary>
    /// Pose of a loser who shakes his fists at people who laugh at him. It is used for characters that slide along the ground.
    /// </summary>
    private static readonly BodyPose FistsUp = Sitting with
    {
        Hips = new(-10, 0, 0),
        Chest = new(2, 0, 8),
        Head = new(4, 10, 6),
        LeftArm = new(-20, 0, -150),
        LeftForeArm = new(-20, 0, 0),
        RightArm = new(-30, 0, -84),
        RightForeArm = new(-30, 0, 50),
        LeftLeg = new(-72, 0, -34),
        LeftTibia = new(24, 0, 0),
        RightLeg = new(-78, 0, -34),
        RightTibia = new(30, 0, 0),
    };

    /// <summary>Raised fists of a character who still sits on his sledge.</summary>
    private static readonly BodyPose FistsUpFlat = FistsUp with
    {
        Hips = Sitting.Hips,
        LeftLeg = Sitting.LeftLeg,
        LeftTibia = default,
        RightLeg = Sitting.RightLeg,
        RightTibia = default,
    };

    private static readonly (Vector3[] From, Vector3[] To) HoldsHead = Shaking(Sitting);
        private static readonly (Vector3[] From, Vector3[] To) HangsWings = Shaking(Drooping);
        private static readonly (Vector3[] From, Vector3[] To) ShakesFists = ToAndFro(FistsUp);
        private static readonly (Vector3[] From, Vector3[] To) ShakesFistsFlat = ToAndFro(FistsUpFlat);

    /// <summary>Time for which the loser looks to one side, in seconds.</summary>
    private const float ShakeTime = 0.5f;

    /// <summary>Speed below which the loser sits up, in metres per second.</summary>
    private const float RestSpeed = 1.2f;

    /// <summary>How quickly the loser sits up and turns to the camera. A higher value is faster.</summary>
    private const float SitUpRate = 7;

    /// <summary>Height of the loser's hips above the ground while he lies, in metres.</summary>
    private const float LyingHipHeight = 0.11f;

    /// <summary>Height of the loser's hips above the ground while he sits, in metres.</summary>
    private const float SittingHipHeight = 0.14f;

    private const float MaxSink = 0.6f;

    /// <summary>A loser whose hips are higher than this above the ground doesn't lie yet, in metres.</summary>
    private const float MaxLyingHeight = 0.6f;

    /// <summary>
    /// A loser who has hit a wall is slow for a moment before he falls. If he is slow for longer than this without lying, in seconds, he
    /// stands, and sits down on the ground below him.
    /// </summary>
    private const float MaxHangTime = 0.3f;

    private readonly Surroundings _around = new();
    private Transform[] _bones = [];
    private (Vector3[] From, Vector3[] To) _pose;
    private Vector3 _up;
    private float _sat;
    private float _hung;

    /// <summary>
    /// True if the loser was already sitting when the run ended. His pose then changes at once. Otherwise he sits up gradually.
    /// </summary>
    private bool _isUp;

    /// <summary>
    /// Direction from the loser's seat to the final camera position. The camera itself may not be there yet when he turns.
    /// </summary>
    public Vector3? ToCamera { get; set; }

    /// <summary>The point that the loser sits on, once the run is over.</summary>
    public Vector3? Seat { get; private set; }

    public Transform? Head => _bones.Length == 0 ? null : _bones[DriverBody.Head];

    /// <summary>Head of a dizzy loser, with stars circling around it. Null for a character who slid on a sledge and isn't dizzy.</summary>
    public Transform? Dizzy => _pose == ShakesFistsFlat ? null : Head;

    // A character who flies on after a skip can get into a slow-motion zone, which changes the state of the camera once more.
    private static bool IsOver =>
        !GameManager.win
        && (
            CameraMove.Instance is { cameraState: CameraMove.State.finish }
            || !GameManager.inGameplay && GameManager.wasInGameplay
        );

    /// <summary>Hips of the character that is visible at the end of the run.</summary>
    private static Transform? Hips =>
        NewCarCounterManager.Instance?.CarScript?.happyEndingObject.OrNone() is { Active: true } figure
            ? ChildOf(figure.Transform, DriverBody.Limbs[DriverBody.Hips].Name)
        : RagdollController.Ins is { physicRagdollEnabled: true, ragdollMainRigid: { } thrown } ? thrown.Transform
        : Search.First<CameraMoveSimple>() is not null
        && Search.First<RagdollSimpleController>() is { physicEnabled: true, mainRigid: { } rider }
            ? rider.Transform
        : null;

    /// <summary>Call this once per frame, before the camera looks at the loser.</summary>
    public void Step()
    {
        if (!IsOver || Seat is null && !SitUp())
            return;
        _sat += Time.RealDelta;
        var part = _isUp ? 1 : 1 - MathF.Exp(-SitUpRate * Time.RealDelta);
        var turned = (1 - MathF.Cos(_sat * MathF.PI / ShakeTime)) / 2;
        for (var i = 0; i < _bones.Length; i++)
        {
            var turn = Maths.FromEuler(Vector3.Lerp(_pose.From[i], _pose.To[i], turned));
            if (i == DriverBody.Hips)
            {
                var toCamera = ToCamera ?? (Camera.Main is { } camera ? camera.Transform.Position - Seat!.Value : -Vector3.UnitZ);
                var upright = Maths.FromTo(Vector3.UnitY, _up) * Maths.LookRotation(toCamera with { Y = 0 });
                _bones[i]
                    .SetPose(
                        Maths.Lerp(_bones[i].Position, Seat!.Value + _up * SittingHipHeight, part),
                        Maths.Slerp(_bones[i].Rotation, upright * turn, part)
                    );
                continue;
            }
            _bones[i].LocalPosition = Maths.Lerp(_bones[i].LocalPosition, DriverBody.Limbs[i].Joint, part);
            _bones[i].LocalRotation = Maths.Slerp(_bones[i].LocalRotation, turn, part);
        }
    }

    private bool SitUp()
    {
        var isInWater = NewCarCounterManager.Instance?.CarScript is { isOnWaterHit: true };
        var shark = isInWater ? Search.First<SharkRide>() : null;
        if (
            Hips is not { } hips
            || hips.Name != DriverBody.Limbs[DriverBody.Hips].Name
            || shark is null && hips.Get<Body>() is { Kinematic: false } body && body.Velocity.Length() > RestSpeed
        )
            return false;
        var hangs = !isInWater && hips.Get<Body>() is { Kinematic: false } && !IsCarried(hips);
        if (hangs && _hung < MaxHangTime)
        {
            _hung += Time.Delta;
            return false;
        }
        var bones = new Transform[DriverBody.Limbs.Length];
        for (var i = 0; i < bones.Length; i++)
        {
            if ((i == DriverBody.Hips ? hips : ChildOf(bones[DriverBody.Limbs[i].Above], DriverBody.Limbs[i].Name)) is not { } bone)
                return false;
            bones[i] = bone;
        }
        var stands = hips.Get<Body>() is null;
        var slide = RagdollController.Ins?.ragdollObject.OrNone()?.Below<SeatSlide>(inactive: true);
        _bones = bones;
        _up = _around.UpFrom(hips.Position);
        _pose =
            ChildOf(bones[DriverBody.RightArm], Wings.PartName) is null
            && (slide is null || ChildOf(slide.shownBones[DriverBody.RightArm], Wings.PartName) is null)
                ? HoldsHead
                : HangsWings;
        Seat = stands ? hips.Parent!.Position : OnTop(hips.Position - _up * LyingHipHeight, hangs);
        if (shark != null)
            Seat = shark.Carry(this, Seat.Value);
        var slid = Search.First<FlyingFigure>() is { poses.sliding: not null };
        if (slid)
            _pose = ShakesFists;
        else if (Search.First<GroundFollower>() is not null)
            _pose = ShakesFistsFlat;
        _isUp = slid && shark == null;
        // Switch off the components that would otherwise keep moving the loser's limbs.
        hips.Parent?.Get<RagdollRotationHandler>()?.Enabled = false;
        hips.Parent?.Get<ClipPlayer>()?.Enabled = false;
        foreach (var bone in bones)
        {
            if (bone.Get<Body>() is not { } limb)
                continue;
            limb.Kinematic = true;
            limb.Interpolation = Interpolation.None;
            bone.Get<Collider>()?.Enabled = false;
        }
        slide?.HandOver(bones);
        return true;
    }

    private static (Vector3[] From, Vector3[] To) ToAndFro(BodyPose pose) =>
        (pose.Limbs, (pose.Mirrored() with { Hips = pose.Hips }).Limbs);

    private static (Vector3[] From, Vector3[] To) Shaking(BodyPose pose) =>
        (pose.Limbs, (pose with { Head = pose.Head with { Y = -pose.Head.Y, Z = -pose.Head.Z } }).Limbs);

    /// <summary>
    /// Returns the place where the loser sits. If there is soft ground or a sledge, he sits on top of it. Otherwise his legs would sink in.
    /// </summary>
    private Vector3 OnTop(Vector3 place, bool hangs)
    {
        var top = _around.GroundBelow(place + MaxSink * Vector3.UnitY);
        foreach (var carrier in Search.All<GroundFollower>())
            if (carrier.Get<Renderer>() is { Bounds.Max.Y: var upper } && upper < place.Y + MaxSink)
                top = Math.Max(top, upper + carrier.Sunk);
        return place with { Y = hangs && float.IsFinite(top) ? top : Math.Max(place.Y, top) };
    }

    /// <summary>Whether the ground or something loose is right below the loser.</summary>
    private static bool IsCarried(Transform hips) =>
        Casts.Ray(hips.Position, -Vector3.UnitY, out _, MaxLyingHeight, ~(1 << hips.Object.Layer), triggers: false);

    private static Transform? ChildOf(Transform parent, string name) => Array.Find(parent.Children, child => child.Name == name);
}
