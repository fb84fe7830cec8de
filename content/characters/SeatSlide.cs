namespace GameContent;

/// <summary>
/// Shows a character who has landed without a vehicle. He bounces on his bottom and slides on backward, facing the camera, with arms and
/// legs in the air. Physics moves his ragdoll, which is invisible. The visible character is drawn at the ragdoll's place.
/// </summary>
internal sealed class SeatSlide : Component
{
    private static readonly BodyPose Rowing = new()
    {
        Hips = new(-20, 0, 7), Chest = new(10, 0, 5), Head = new(10, 0, -10),
        LeftArm = new(-24, 0, -142), LeftForeArm = new(-20, 0, 0), LeftLeg = new(-108, 0, -26), LeftTibia = new(8, 0, 0),
        RightArm = new(-24, 0, -92), RightForeArm = new(-34, 0, 0), RightLeg = new(-74, 0, -28), RightTibia = new(30, 0, 0),
    };

    private static readonly Vector3[] FlailFrom = Rowing.Limbs;
    private static readonly Vector3[] FlailTo = Rowing.Mirrored().Limbs;

    /// <summary>The pose high up in a bounce, with arms and legs wide apart.</summary>
    private static readonly BodyPose Star = new()
    {
        Hips = new(-12, 0, -10), Head = new(-4, 0, 8),
        LeftArm = new(-12, 0, -132), LeftLeg = new(-14, 0, -42), LeftTibia = new(6, 0, 0),
        RightArm = new(-12, 0, -118), RightLeg = new(-14, 0, -48), RightTibia = new(6, 0, 0),
    };

    private static readonly Vector3[] StarLimbs = Star.Limbs;

    /// <summary>How fast the character takes up the star pose, per second.</summary>
    private const float StarRate = 16;

    /// <summary>How fast the character takes up the sliding pose, and leaves it, per second.</summary>
    private const float PoseRate = 13;

    /// <summary>Time for one flail of the character's limbs, there and back, in seconds.</summary>
    private const float FlailPeriod = 0.5f;

    /// <summary>How far the character turns to each side while he slides, in degrees.</summary>
    private const float TurnAngle = 26;

    /// <summary>Time in which the sliding character turns to one side, to the other and back, in seconds.</summary>
    private const float TurnPeriod = 1.3f;

    /// <summary>How much higher the character's hips are than if he lay flat, in metres.</summary>
    private const float SeatHeight = 0.12f;

    /// <summary>Duration and height of each bounce, in seconds and metres.</summary>
    private static readonly (float Time, float Height)[] Bounces = [(0.62f, 1), (0.42f, 0.42f), (0.26f, 0.14f)];

    /// <summary>If the character's hips are higher above the ground than this, in metres, he is still falling.</summary>
    private const float FallingHeight = 0.7f;

    /// <summary>The character bounces only if he comes down faster than this, in metres per second.</summary>
    private const float BounceSpeed = 8;

    /// <summary>The character raises dust only while he slides faster than this, in metres per second.</summary>
    private const float DustSpeed = 3;

    /// <summary>Time between two clouds of dust as the character slides, in seconds.</summary>
    private const float DustInterval = 0.18f;

    /// <summary>How fast the character tilts when the slope of the ground changes, per second.</summary>
    private const float SlopeRate = 9;

    public Transform[] ragdollBones = [];

    /// <summary>Visible bones of the character, in the same order as those of the ragdoll.</summary>
    public Transform[] shownBones = [];

    public ParticleSystem dust = null!;

    /// <summary>
    /// Whether a <see cref="FlyingFigure"/> shows the character until he touches something. Until then, the things that he wears hang on
    /// the bones of that figure.
    /// </summary>
    public bool flies;

    /// <summary>
    /// Whether the character spreads his limbs like a star on each bounce. This shows his costume, such as wings on his arms.
    /// </summary>
    public bool isStar;

    private readonly Surroundings _around = new();
    private SoreLoser? _loser;
    private Vector3 _up = Vector3.UnitY;
    private float _poseShare;
    private float _time;
    private float _bounceProgress;
    private float _bounceHeight;
    private float _sinceDust;
    private float _starShare;
    private int _bounce;
    private bool _hasFlown;
    private bool _isDown;

    /// <param name="ragdoll">The ragdoll of the character who falls.</param>
    public static void AddTo(SceneBuilder s, SceneObject ragdoll, bool isStar = false)
    {
        var looks = s.Object("Seen" + XRay.NoLimb, ragdoll);
        looks.Layer = ragdoll.Layer;
        var slide = looks.Add<SeatSlide>();
        slide.isStar = isStar;
        var skin = ragdoll.Below<SkinnedMeshRenderer>(inactive: true)!;
        slide.ragdollBones = skin.Joints!;
        slide.shownBones = DriverBody.Bones(s, looks);
        skin.Joints = slide.shownBones;
        slide.dust = PutDust(s, looks);
    }

    public static void AddTo(SceneBuilder s, FlyingFigure figure)
    {
        var slide = figure.Object.Add<SeatSlide>();
        slide.ragdollBones = figure.ragdollBones;
        slide.shownBones = figure.shownBones;
        slide.flies = true;
        slide.dust = PutDust(s, figure.Object);
    }

    /// <summary>Adds fine dust that rises around the character. Its particles are small, because the camera is close.</summary>
    private static ParticleSystem PutDust(SceneBuilder s, SceneObject looks)
    {
        var dust = EffectLooks.Dust(s.Object("Dust", looks));
        dust.Look = dust.Look with
        {
            Clear = EffectLooks.NearBumper,
            Behind = 0.5f,
            Size = (0.12f, 0.34f),
            Speed = (0.8f, 1.9f),
            Radius = 0.35f,
        };
        dust.Duration = DustInterval;
        dust.StartColor = Color.Hex("F6F3EC");
        return dust;
    }

    /// <summary>Copies the visible pose to the bones of the body that is shown from now on.</summary>
    public void HandOver(Transform[] bones)
    {
        if (_time == 0)
            return;
        for (var i = 0; i < shownBones.Length; i++)
            bones[i].SetPose(shownBones[i].Position, shownBones[i].Rotation);
        _poseShare = 0;
    }

    protected override void OnFirstFrame()
    {
        _loser = Search.First<SoreLoser>();
        if (flies)
            return;
        // Move the character's hat and other things that he wears from the ragdoll to the visible bones. This can't be done earlier: the
        // game first copies the pose of the animated body to the ragdoll, and for that both must consist of the same objects.
        for (var i = 0; i < ragdollBones.Length; i++)
            foreach (var thing in ragdollBones[i].Children)
                if (Array.IndexOf(ragdollBones, thing) < 0)
                    thing.SetParent(shownBones[i], keepWorld: false);
    }

    // Runs after everything that moves the character.
    protected override void LateStep()
    {
        if (flies && _time == 0)
        {
            _hasFlown |= RunView.DriverFlies;
            if (!_hasFlown || RunView.DriverFlies)
                return;
        }
        var slides =
            !GameManager.win && _loser.OrNone()?.Seat is null && NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: true };
        _poseShare = GameManager.win ? 0 : Maths.Lerp(_poseShare, slides ? 1 : 0, 1 - MathF.Exp(-PoseRate * Time.Delta));
        _time += Time.Delta;
        var swing = (1 - MathF.Cos(_time * MathF.Tau / FlailPeriod)) / 2;
        _starShare = Maths.Lerp(_starShare, isStar && _bounce < Bounces.Length - 1 ? 1 : 0, 1 - MathF.Exp(-StarRate * Time.Delta));
        for (var i = 1; i < shownBones.Length; i++)
        {
            var body = flies ? shownBones[i] : ragdollBones[i];
            shownBones[i].LocalPosition = Maths.Lerp(body.LocalPosition, DriverBody.Limbs[i].Joint, _poseShare);
            shownBones[i].LocalRotation = Maths.Slerp(body.LocalRotation, Pose(i, swing), _poseShare);
        }
        var hips = ragdollBones[DriverBody.Hips];
        var toCamera = Camera.Main is { } camera ? camera.Transform.Position - hips.Position : -Vector3.UnitZ;
        // Tilts the character like the ground on which he slides.
        _up = Maths.Lerp(_up, _around.UpFrom(hips.Position), 1 - MathF.Exp(-SlopeRate * Time.Delta));
        var turn =
            Maths.FromTo(Vector3.UnitY, _up)
            * Maths.LookRotation(toCamera with { Y = 0 })
            * Maths.FromEuler(0, TurnAngle * MathF.Sin(_time * MathF.Tau / TurnPeriod), 0)
            * Pose(DriverBody.Hips, swing);
        // Keep the height of the last bounce if the character stops sliding. He then sinks softly to the ground.
        if (slides)
            _bounceHeight = Bounce();
        shownBones[DriverBody.Hips]
            .SetPose(
                hips.Position + (SeatHeight + _bounceHeight) * _poseShare * Vector3.UnitY,
                Maths.Slerp(hips.Rotation, turn, _poseShare)
            );
    }

    private Quaternion Pose(int limb, float swing) =>
        Maths.Slerp(Maths.FromEuler(Vector3.Lerp(FlailFrom[limb], FlailTo[limb], swing)), Maths.FromEuler(StarLimbs[limb]), _starShare);

    /// <returns>Height of the bounce in metres.</returns>
    private float Bounce()
    {
        var speed = RagdollController.Ins?.ragdollMainRigid is { } body ? body.Velocity.Length() : 0;
        if (!_isDown)
        {
            // Wait until the character is low, because the first thing that the character touches may hang high in the air.
            if (!IsLow())
                return 0;
            _isDown = true;
            _bounce = speed > BounceSpeed ? 0 : Bounces.Length;
            PlayDust();
        }
        if (_bounce >= Bounces.Length)
        {
            _sinceDust += Time.Delta;
            if (_sinceDust > DustInterval && speed > DustSpeed && IsLow())
                PlayDust();
            return 0;
        }
        _bounceProgress += Time.Delta / Bounces[_bounce].Time;
        if (_bounceProgress >= 1)
        {
            _bounceProgress = 0;
            _bounce++;
            PlayDust();
            return 0;
        }
        return Bounces[_bounce].Height * 4 * _bounceProgress * (1 - _bounceProgress);
    }

    private bool IsLow()
    {
        var hips = ragdollBones[DriverBody.Hips].Position;
        return hips.Y - _around.GroundBelow(hips + Vector3.UnitY) < FallingHeight;
    }

    private void PlayDust()
    {
        _sinceDust = 0;
        dust.Transform.Position = ragdollBones[DriverBody.Hips].Position;
        dust.Play();
    }
}
