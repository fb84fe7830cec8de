namespace GameContent;

/// <summary>
/// Where a vehicle lands or crashes, dust shoots away over the ground, and things that suit the scenery fly up on both sides, where all of
/// them are visible.
/// </summary>
internal sealed class GroundBurst : Component
{
    /// <summary>Height of the middle of the dust above the ground, in metres.</summary>
    private const float DustHeight = 0.7f;

    /// <summary>Colour of dry earth, which most of the dust has.</summary>
    private static readonly Color Earth = Color.Hex("FFEBC8");

    /// <summary>
    /// Fraction of the ground's own colour that is mixed into the dust. With more of it, the dust would be grey on a blue road.
    /// </summary>
    private const float GroundShare = 0.08f;

    /// <summary>The ground, roof or heap on which a vehicle has landed is at most this far below the vehicle's middle, in metres.</summary>
    private const float LandingDepth = 1.2f;

    private const int PuffCount = 14;
    private const int SplinterCount = 30;
    private const int BumperSplinterCount = 14;
    private const int LowPuffCount = 32;

    /// <summary>Vertical distance between the lower and the higher cloud of dust, in metres.</summary>
    private const float LowDustDistance = 0.5f;

    /// <summary>
    /// No dust or debris appears if the camera is closer to the vehicle than this, in metres. In the view from the driver's seat, they
    /// would fill the screen.
    /// </summary>
    private const float MinCameraDistance = 3;

    /// <summary>Distance from the vehicle's middle to its bumper, toward the camera, in metres. Splinters fly off the bumper.</summary>
    private const float BumperDistance = 1.9f;

    /// <summary>Whether the burst is for a character without a vehicle. It has less dust, so that the character stays visible.</summary>
    public bool isOfPerson;

    private ParticleSystem _dust = null!;
    private ParticleSystem _splinters = null!;
    private ParticleSystem _lowDust = null!;
    private FlyingDebris _pieces = null!;
    private float _dustHeight;

    /// <param name="ground">Colour of the ground by day. It is also right at night, when lamps light the dust.</param>
    /// <param name="things">Things that fly up. They suit the scenery.</param>
    /// <param name="isOfPerson">
    /// Whether the burst is for a character without a vehicle. Such a burst contains no boards of broken crates.
    /// </param>
    public static GroundBurst Build(SceneBuilder s, SceneObject parent, Color ground, Heap[] things, bool isOfPerson)
    {
        var upheaval = s.Object("Upheaval", parent).Add<GroundBurst>();
        upheaval.isOfPerson = isOfPerson;
        upheaval._pieces = FlyingDebris.Build(s, upheaval.Object, things, isOfPerson ? null : Heap.Sides);
        var dust = Color.Lerp(Earth, ground, GroundShare);
        upheaval._dust = EffectLooks.BurstOfDust(s.Object("Dust", upheaval.Object), dust);
        // Spread out the dust, because a vehicle is long and would hide the dust when it is seen from its side.
        upheaval._dust.Look = upheaval._dust.Look with { Clear = EffectLooks.NearCamera, Speed = (3, 6), Radius = 2.6f };
        var splinters = s.Object("Splinters", upheaval.Object);
        upheaval._splinters = isOfPerson ? DebrisLooks.Debris(splinters, ground, SplinterCount) : DebrisLooks.FromBumper(splinters);
        upheaval._lowDust = EffectLooks.BlowDust(s.Object("LowDust", upheaval.Object), dust);
        return upheaval;
    }

    /// <summary>Starts the burst. Does nothing while things from the last burst still fly.</summary>
    /// <param name="ground">Height of the ground.</param>
    /// <param name="throws">Whether things fly up in addition to the dust.</param>
    public void Play(float ground, bool throws)
    {
        if (!_pieces.IsOver)
            return;
        _pieces.Play(ground, throws || isOfPerson, isOfPerson ? 0 : MinCameraDistance);
        StirDust(ground);
    }

    /// <summary>Plays the burst once more below a wreck that bounces up again.</summary>
    /// <param name="ground">Height of the ground.</param>
    public void Again(float ground)
    {
        if (!_pieces.AreLeaving)
            return;
        _pieces.Again(ground);
        StirDust(ground);
    }

    private void StirDust(float ground)
    {
        var direction = Camera.Main is { } camera
            ? Maths.Normalise((camera.Transform.Position - Transform.Position) with { Y = 0 })
            : Vector3.Zero;
        var bumper = (Transform.Position + direction * BumperDistance) with { Y = ground };
        // A vehicle that comes down on a roof or a heap stirs up the dust there.
        _dustHeight = Math.Max(ground, Transform.Position.Y - LandingDepth) + DustHeight;
        _dust.Transform.Position = Transform.Position with { Y = _dustHeight };
        _lowDust.Transform.Position = Transform.Position with { Y = _dustHeight - LowDustDistance };
        _splinters.Transform.Position = bumper + Vector3.UnitY * 0.4f;
        if (!isOfPerson)
        {
            _dust.Emit(PuffCount);
            _lowDust.Emit(LowPuffCount);
        }
        if (Quality.DrawsShadows)
            _splinters.Emit(isOfPerson ? SplinterCount : BumperSplinterCount);
    }

    protected override void LateStep()
    {
        if (_pieces.IsOver)
            return;
        // The dust moves on with the vehicle, but does not jump with it.
        _dust.Transform.Position = _dust.Transform.Position with { Y = _dustHeight };
        _lowDust.Transform.Position = _lowDust.Transform.Position with { Y = _dustHeight - LowDustDistance };
    }
}
