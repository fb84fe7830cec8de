namespace GameContent;

/// <summary>
/// An explosive charge on the ground of the film set. A tap sets the charge off, and a well-timed tap throws the flying stuntman farther. A
/// ring closes around the charge, and both are green while a tap counts. A stuntman who already lies on the ground isn't thrown.
/// </summary>
internal sealed class Charge : Component
{
    /// <summary>The next tap can only set off a charge that is at most this far ahead of the stuntman, in metres.</summary>
    private const float NextDistance = 48;

    /// <summary>The best moment for a tap is when the stuntman is this far from the charge, in metres.</summary>
    private const float BestDistance = 6;

    /// <summary>The charge is green up to this many seconds before and after the best moment for a tap.</summary>
    public const float GreenTime = 0.3f;

    /// <summary>The ring around the charge starts to close this many seconds before the best moment for a tap.</summary>
    private const float RingTime = 1.5f;

    /// <summary>If the player doesn't tap, the charge is disabled this many seconds after the best moment for a tap.</summary>
    private const float PassedTime = 0.4f;

    /// <summary>A charge has no effect on a stuntman who passes higher than this, in metres.</summary>
    private const float MaxPassHeight = 4.6f;

    /// <summary>The stuntman lies on the ground when his middle is lower than this, in metres.</summary>
    private const float GroundHeight = 0.9f;

    /// <summary>When the stuntman's run is over, a charge disappears if it is less than this far ahead of him, in metres.</summary>
    private const float ClearDistance = 12;

    /// <summary>
    /// A stuntman slower than this, in metres per second, is only rolling. His run is over, and no charge appears.
    /// </summary>
    private const float MinSpeed = 7;

    /// <summary>
    /// A tap only sets off a charge if the stuntman is fast enough. Once the ring around a charge is shown, this speed is enough, in metres
    /// per second. It is lower than <see cref="MinSpeed"/>, so that the charge doesn't disappear before the player can tap.
    /// </summary>
    private const float MinSpeedOnceShown = 4;

    /// <summary>Minimum velocity after an explosion, in metres per second, for each <see cref="TapTiming"/>.</summary>
    private static readonly Vector3[] ThrowVelocities = [new(0, 5.2f, 6), new(0, 5.2f, 6), new(0, 7.6f, 12), new(0, 8.6f, 14.5f)];

    /// <summary>An explosion leaves the stuntman at least this fraction of his forward speed.</summary>
    private const float MinKeptSpeed = 0.6f;

    /// <summary>Scale of a charge while it is green, to make it stand out.</summary>
    private const float LitScale = 1.2f;

    /// <summary>Radius of the ring around an explosive charge, in metres.</summary>
    public const float RingRadius = 2.9f;

    /// <summary>Height of the ring around an explosive charge above the ground, in metres.</summary>
    private const float RingHeight = 0.15f;

    private const int CoinsPerGrade = 20;

    private TapJudge _judge = null!;
    private List<Charge> _all = [];
    private SceneObject _powder = null!;
    private SceneObject _lit = null!;
    private ClosingRings _rings = null!;
    private ParticleSystem _blast = null!;
    private double _explodedAt;
    private bool _wasNext;
    private bool _hasLanded;

    /// <param name="judge">
    /// Decides whether a tap was well timed. After a hasty tap, the judge ignores taps for a moment. All charges share one judge, so that a
    /// tap at the next charge is ignored, too.
    /// </param>
    public static void Put(SceneBuilder s, SceneObject scenery, Vector3 at, TapJudge judge)
    {
        var charge = s.Object("Charge", scenery, at).Add<Charge>();
        charge._judge = judge;
        charge._powder = s.Put("Powder", s.Shared("mesh powder", static () => Powder(Palette.CarRed)), Paints.Gloss, charge.Object);
        charge._lit = s.Put(
            "Lit",
            s.Shared("mesh lit powder", static () => Powder(Palette.SignalGreen)),
            Paints.Shining,
            charge.Object,
            size: LitScale
        );
        charge._lit.SetActive(false);
        charge._rings = ClosingRings.Put(s, scenery, RingRadius);
        charge._blast = FireLooks.Blast(s.Object("Blast", charge.Object, new Vector3(0, 1.5f, 0), default, new Vector3(1.9f)));
    }

    /// <summary>True while a tap would set off this charge at a good moment.</summary>
    public bool IsNow { get; private set; }

    private float SpeedNeeded => _wasNext ? MinSpeedOnceShown : MinSpeed;

    private static Body? Flier => Stuntman.Thrown?.ragdollMainRigid;

    protected override void OnFirstFrame() => _all = Transform.Parent!.AllBelow<Charge>();

    protected override void FrameStep()
    {
        IsNow = false;
        if (Flier is not { } body)
        {
            Show();
            return;
        }
        var distance = Transform.Position.Z - body.Position.Z;
        _hasLanded |= body.Position.Y < GroundHeight;
        // If the stuntman will land before he reaches the charge, the best moment for a tap is shortly before the landing.
        var seconds = Math.Min((distance - BestDistance) / Math.Max(body.Velocity.Z, 1), body.SecondsTo(GroundHeight) - _judge.GreenTime);
        if (seconds < -PassedTime || distance < ClearDistance && body.Velocity.Length() < SpeedNeeded)
        {
            // Remove an unused charge, which would hide the stuntman at the end of the run.
            Disable();
            return;
        }
        if (!IsNext(body))
        {
            Show();
            return;
        }
        _wasNext = true;
        IsNow = _judge.IsGreen(seconds);
        Show(seconds);
        TapHint.Await(seconds, IsNow);
        if (_judge.Judge(seconds) is not { } timing)
            return;
        TapAnswer.Say(timing);
        Explode();
        Throw(RagdollController.Ins!, body, timing);
    }

    /// <summary>True if the stuntman won't reach another charge before this one.</summary>
    private bool IsNext(Body body)
    {
        if (!IsOnCourse(body))
            return false;
        foreach (var other in _all)
            if (other.Transform.Position.Z < Transform.Position.Z && (other.IsOnCourse(body) || other._explodedAt == Time.Now))
                return false;
        return true;
    }

    private bool IsOnCourse(Body body)
    {
        var distance = Transform.Position.Z - body.Position.Z;
        // Ignore a charge that the stuntman has flown over. Otherwise it would count as the next one when he comes down.
        if (!Enabled || _hasLanded || distance > NextDistance || distance < 0 && !_wasNext || body.Velocity.Length() < SpeedNeeded)
            return false;
        return body.HeightAt(Transform.Position.Z) < MaxPassHeight;
    }

    /// <param name="seconds">Time until the best moment for a tap, in seconds. Null if a tap can't set off this charge now.</param>
    private void Show(float? seconds = null)
    {
        _powder.SetActive(Enabled && !IsNow);
        _lit.SetActive(IsNow);
        if (Flier is not null && (IsNow || seconds is > 0 and < RingTime))
            _rings.ShowOnGround(Transform.Position + RingHeight * Vector3.UnitY, seconds!.Value - _judge.GreenTime, IsNow);
        else
            _rings.Hide();
    }

    private void Disable()
    {
        Enabled = IsNow = false;
        Show();
    }

    private void Explode()
    {
        Disable();
        // Keeps the same tap from setting off the next charge.
        _explodedAt = Time.Now;
        _blast.Play();
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }

    private void Throw(RagdollController character, Body body, TapTiming timing)
    {
        var thrown = ThrowVelocities[(int)timing];
        character.SetWholeRagdollVelocity(thrown with { Z = Math.Max(thrown.Z, body.Velocity.Z * MinKeptSpeed) });
        PointsManager.Instance?.ShowHitNotification(Transform.Position + Vector3.UnitY, CoinsPerGrade * ((int)timing + 1), true);
    }

    /// <summary>Builds the explosive charge: sticks of dynamite with a fuse, on a cross of tape.</summary>
    private static Mesh Powder(Color color)
    {
        var mesh = new MeshBuilder(993) { Variation = 0.02f }.Paint(Palette.White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Beam(new(-1.7f, 0.03f, side * -1.7f), new(1.7f, 0.03f, side * 1.7f), 0.6f, 0.04f);
        mesh.Paint(color);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0, 0), (0.55f, 0.1f), (-0.55f, 0.1f), (0.28f, -0.45f), (-0.28f, -0.45f)])
            mesh.Rod(new(x, 0, z), new(x, 1.9f, z), 0.3f, 10);
        return mesh.Paint(Palette.Dark)
            .Cylinder(new(0, 0.7f, -0.1f), 0.92f, 0.4f, 16)
            .Rod(new(0, 1.9f, 0), new(0.3f, 2.6f, 0), 0.07f, 5)
            .Paint(Palette.Yellow)
            .Blob(new(0.3f, 2.7f, 0), 0.2f, 0.05f)
            .Build("powder");
    }
}
