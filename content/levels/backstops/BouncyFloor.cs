namespace GameContent;

/// <summary>The floor of an inflatable castle. It bounces vehicles up, lower each time, and wobbles.</summary>
internal sealed class BouncyFloor : Component
{
    private const float FloorHeight = 0.7f;

    /// <summary>Upward speed of the first bounce, in metres per second.</summary>
    private const float FirstBounceSpeed = 6;

    /// <summary>Upward speed of each further bounce, as a fraction of the previous one.</summary>
    private const float BounceSpeedKept = 0.75f;

    /// <summary>Speed below which the vehicle stops bouncing, in metres per second.</summary>
    private const float MinBounceSpeed = 2;

    private const float MaxSpin = 2.5f;

    /// <summary>How far the floor wobbles after a bounce, as a fraction of its height.</summary>
    private const float WobbleSize = 0.13f;

    /// <summary>How fast the wobbling of the floor fades, per second.</summary>
    private const float WobbleDecay = 2.2f;

    /// <summary>Speed of the wobbling of the floor, in radians per second.</summary>
    private const float WobbleFrequency = 17;

    private float _bounceSpeed = FirstBounceSpeed;
    private float _time = float.PositiveInfinity;

    /// <param name="front">Z coordinate where the inflatable castle begins, relative to the target. It ends below the target.</param>
    public static void PutCastle(SceneBuilder s, SceneObject place, float front) =>
        Put(s, place, PileThings.BouncyCastle(Backstop.Width, -front), Paints.Matte);

    public static void Put(SceneBuilder s, SceneObject place, Mesh look, Material paint) =>
        s.Put("Floor", look, paint, place).Add<BouncyFloor>();

    public void Hold(Body guest)
    {
        if (_bounceSpeed < MinBounceSpeed || guest.Velocity.Y > 0.5f || Transform.ToLocal(guest.Position).Y > FloorHeight)
            return;
        guest.Velocity = guest.Velocity with { Y = _bounceSpeed };
        guest.Spin = new Vector3(Chance.Range(-MaxSpin, MaxSpin), 0, Chance.Range(-MaxSpin, MaxSpin));
        _bounceSpeed *= BounceSpeedKept;
        _time = 0;
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
    }

    protected override void FrameStep()
    {
        if (_time * WobbleDecay > 6)
            return;
        _time += Time.Delta;
        var swell = MathF.Exp(-_time * WobbleDecay) * MathF.Sin(_time * WobbleFrequency) * WobbleSize;
        Transform.LocalScale = new Vector3(1, 1 - swell, 1);
    }
}
