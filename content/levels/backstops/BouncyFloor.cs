namespace GameContent;

/// <summary>A castle of air: it throws up what comes down on its floor, each time a little less, and trembles.</summary>
internal sealed class BouncyFloor : Component
{
    private const float Floor = 0.7f;

    // Metres a second, and the share of it that is left the next time.
    private const float FirstHop = 6;
    private const float Kept = 0.75f;
    private const float LastHop = 2;

    private const float MostSpin = 2.5f;

    // How far it trembles, as a share of its height, and how soon that is over.
    private const float Tremble = 0.13f;
    private const float Calm = 2.2f;
    private const float Rate = 17;

    private float _hop = FirstHop;
    private float _time = float.PositiveInfinity;

    /// <param name="front">Where it begins; it ends below the target.</param>
    public static void PutCastle(SceneBuilder s, SceneObject place, float front) =>
        Put(s, place, PileThings.BouncyCastle(Backstop.Width, -front), Paints.Matte);

    public static void Put(SceneBuilder s, SceneObject place, Mesh look, Material paint) =>
        s.Put("Floor", look, paint, place).Add<BouncyFloor>();

    public void Hold(Body guest)
    {
        if (_hop < LastHop || guest.Velocity.Y > 0.5f || Transform.ToLocal(guest.Position).Y > Floor)
            return;
        guest.Velocity = guest.Velocity with { Y = _hop };
        guest.Spin = new Vector3(Chance.Range(-MostSpin, MostSpin), 0, Chance.Range(-MostSpin, MostSpin));
        _hop *= Kept;
        _time = 0;
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
    }

    protected override void FrameStep()
    {
        if (_time * Calm > 6)
            return;
        _time += Time.Delta;
        var swell = MathF.Exp(-_time * Calm) * MathF.Sin(_time * Rate) * Tremble;
        Transform.LocalScale = new Vector3(1, 1 - swell, 1);
    }
}
