namespace GameContent;

/// <summary>
/// Who has come down without a vehicle bounces on the seat of his trousers and slides on, backwards: his face is seen, with arms
/// and legs in the air. What he touches things with lies as it likes below that.
/// </summary>
internal sealed class SeatSlide : Component
{
    private static readonly BodyPose Rowing = new()
    {
        Hips = new(-20, 0, 7), Chest = new(10, 0, 5), Head = new(10, 0, -10),
        LeftArm = new(-24, 0, -142), LeftForeArm = new(-20, 0, 0), LeftLeg = new(-108, 0, -26), LeftTibia = new(8, 0, 0),
        RightArm = new(-24, 0, -92), RightForeArm = new(-34, 0, 0), RightLeg = new(-74, 0, -28), RightTibia = new(30, 0, 0),
    };

    private static readonly Vector3[] From = Rowing.Limbs, To = Rowing.Mirrored().Limbs;

    /// <summary>Up in the air, arms and legs wide apart.</summary>
    private static readonly BodyPose Star = new()
    {
        Hips = new(-12, 0, -10), Head = new(-4, 0, 8),
        LeftArm = new(-12, 0, -132), LeftLeg = new(-14, 0, -42), LeftTibia = new(6, 0, 0),
        RightArm = new(-12, 0, -118), RightLeg = new(-14, 0, -48), RightTibia = new(6, 0, 0),
    };

    private static readonly Vector3[] Wide = Star.Limbs;

    /// <summary>How soon he is that.</summary>
    private const float Opening = 16;

    /// <summary>How soon he is up, and down again.</summary>
    private const float Rate = 13;

    /// <summary>Seconds in which he rows there and back.</summary>
    private const float Period = 0.5f;

    /// <summary>Degrees by which he turns to both sides on his way, and seconds for that.</summary>
    private const float Turn = 26, TurnPeriod = 1.3f;

    /// <summary>Metres from what he lies on to his hips, more than if he lay flat.</summary>
    private const float Seat = 0.12f;

    /// <summary>Seconds and metres of each bound.</summary>
    private static readonly (float Time, float High)[] Bounds = [(0.62f, 1), (0.42f, 0.42f), (0.26f, 0.14f)];

    /// <summary>Metres from the ground to his hips: who is higher still falls.</summary>
    private const float Low = 0.7f;

    /// <summary>Metres a second: who is slower when he comes down does not bounce.</summary>
    private const float Fast = 8;

    /// <summary>The same without dust.</summary>
    private const float Slow = 3;

    /// <summary>Seconds from one cloud of dust to the next while he slides that fast.</summary>
    private const float Puffs = 0.18f;

    /// <summary>How soon he leans back with a slope.</summary>
    private const float Leaning = 9;

    /// <summary>The one who falls, and what is seen of him, in the order of the bones.</summary>
    public Transform[] falling = [], seen = [];

    public ParticleSystem dust = null!;

    /// <summary>Until he touches something he flies as he likes: somebody else moves what is seen of him, and dresses it.</summary>
    public bool flies;

    /// <summary>On each bound he makes himself a star: what he wears on his arms is seen, and who he is.</summary>
    public bool isStar;

    private readonly Surroundings _around = new();
    private SoreLoser? _loser;
    private Vector3 _up = Vector3.UnitY;
    private float _part, _since, _bound, _high, _puff, _wide;
    private int _bounds;
    private bool _hasFlown, _isDown;

    /// <param name="ragdoll">With the bones of the one who falls.</param>
    public static void AddTo(SceneBuilder s, SceneObject ragdoll, bool isStar = false)
    {
        var looks = s.Object("Seen" + XRay.NoLimb, ragdoll);
        looks.Layer = ragdoll.Layer;
        var slide = looks.Add<SeatSlide>();
        slide.isStar = isStar;
        var skin = ragdoll.Below<SkinnedMeshRenderer>(inactive: true)!;
        slide.falling = skin.Joints!;
        slide.seen = DriverBody.Bones(s, looks);
        skin.Joints = slide.seen;
        slide.dust = PutDust(s, looks);
    }

    public static void AddTo(SceneBuilder s, FlyingFigure figure)
    {
        var slide = figure.Object.Add<SeatSlide>();
        slide.falling = figure.falling;
        slide.seen = figure.seen;
        slide.flies = true;
        slide.dust = PutDust(s, figure.Object);
    }

    /// <summary>He is seen from near: it is small, and rises around him.</summary>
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
        dust.Duration = Puffs;
        dust.StartColor = Color.Hex("F6F3EC");
        return dust;
    }

    /// <summary>Who takes his place goes on from how he was seen.</summary>
    public void HandOver(Transform[] bones)
    {
        if (_since == 0)
            return;
        for (var i = 0; i < seen.Length; i++)
            bones[i].SetPose(seen[i].Position, seen[i].Rotation);
        _part = 0;
    }

    protected override void OnFirstFrame()
    {
        _loser = Search.First<SoreLoser>();
        if (flies)
            return;
        // What he wears has its partner on the body that flew: it goes over to what is seen only now.
        for (var i = 0; i < falling.Length; i++)
            foreach (var thing in falling[i].Children)
                if (Array.IndexOf(falling, thing) < 0)
                    thing.SetParent(seen[i], keepWorld: false);
    }

    // Stands behind all that moves him.
    protected override void LateStep()
    {
        if (flies && _since == 0)
        {
            _hasFlown |= RunView.DriverFlies;
            if (!_hasFlown || RunView.DriverFlies)
                return;
        }
        var slides =
            !GameManager.win && _loser.OrNone()?.Seat is null && NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: true };
        _part = GameManager.win ? 0 : Maths.Lerp(_part, slides ? 1 : 0, 1 - MathF.Exp(-Rate * Time.Delta));
        _since += Time.Delta;
        var way = (1 - MathF.Cos(_since * MathF.Tau / Period)) / 2;
        _wide = Maths.Lerp(_wide, isStar && _bounds < Bounds.Length - 1 ? 1 : 0, 1 - MathF.Exp(-Opening * Time.Delta));
        for (var i = 1; i < seen.Length; i++)
        {
            var body = flies ? seen[i] : falling[i];
            seen[i].LocalPosition = Maths.Lerp(body.LocalPosition, DriverBody.Limbs[i].Joint, _part);
            seen[i].LocalRotation = Maths.Slerp(body.LocalRotation, Pose(i, way), _part);
        }
        var hips = falling[DriverBody.Hips];
        var toEye = Camera.Main is { } eye ? eye.Transform.Position - hips.Position : -Vector3.UnitZ;
        // His legs lie uphill.
        _up = Maths.Lerp(_up, _around.UpFrom(hips.Position), 1 - MathF.Exp(-Leaning * Time.Delta));
        var turn =
            Maths.FromTo(Vector3.UnitY, _up)
            * Maths.LookRotation(toEye with { Y = 0 })
            * Maths.FromEuler(0, Turn * MathF.Sin(_since * MathF.Tau / TurnPeriod), 0)
            * Pose(DriverBody.Hips, way);
        // Whoever stops in the middle of a bound sinks from there.
        if (slides)
            _high = Bounce();
        seen[DriverBody.Hips].SetPose(hips.Position + (Seat + _high) * _part * Vector3.UnitY, Maths.Slerp(hips.Rotation, turn, _part));
    }

    private Quaternion Pose(int limb, float way) =>
        Maths.Slerp(Maths.FromEuler(Vector3.Lerp(From[limb], To[limb], way)), Maths.FromEuler(Wide[limb]), _wide);

    /// <returns>Metres.</returns>
    private float Bounce()
    {
        var speed = RagdollController.Ins?.ragdollMainRigid is { } body ? body.Velocity.Length() : 0;
        if (!_isDown)
        {
            // What he has touched first may hang high in the air.
            if (!IsLow())
                return 0;
            _isDown = true;
            _bounds = speed > Fast ? 0 : Bounds.Length;
            PlayDust();
        }
        if (_bounds >= Bounds.Length)
        {
            _puff += Time.Delta;
            if (_puff > Puffs && speed > Slow && IsLow())
                PlayDust();
            return 0;
        }
        _bound += Time.Delta / Bounds[_bounds].Time;
        if (_bound >= 1)
        {
            _bound = 0;
            _bounds = _bounds + 1;
            PlayDust();
            return 0;
        }
        return Bounds[_bounds].High * 4 * _bound * (1 - _bound);
    }

    private bool IsLow()
    {
        var hips = falling[DriverBody.Hips].Position;
        return hips.Y - _around.GroundBelow(hips + Vector3.UnitY) < Low;
    }

    private void PlayDust()
    {
        _puff = 0;
        dust.Transform.Position = falling[DriverBody.Hips].Position;
        dust.Play();
    }
}
