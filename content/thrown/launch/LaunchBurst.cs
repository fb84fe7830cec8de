namespace GameContent;

/// <summary>
/// Emphasises the moment at which a character is hit and thrown: a jagged star with rays appears behind him, and time almost stops.
/// </summary>
internal sealed class LaunchBurst : Component
{
    private const float StarSize = 2.5f;

    /// <summary>How long the star behind the character is visible, in seconds.</summary>
    private const float StarTime = 0.42f;

    /// <summary>The star's size over its life. It stays large while time is almost stopped.</summary>
    private static readonly Curve StarGrowth = Curve.Lines((0, 0.9f), (0.08f, 1.15f), (0.7f, 1), (1, 0.2f));

    /// <summary>Distance between the character and the star behind him, in metres.</summary>
    private const float StarDistance = 0.9f;

    /// <summary>When the character is hit, the game almost stands still for this many real seconds.</summary>
    private const float HoldTime = 0.3f;

    /// <summary>Time scale while the game almost stands still at the hit.</summary>
    private const float HeldTimeScale = 0.11f;

    private TimeScaleHold _time;

    /// <param name="back">The back of the character, where he is hit.</param>
    public static ParticleSystem Put(SceneBuilder s, Vector3 back)
    {
        var holder = s.Object("Blow", at: back);
        holder.Add<LaunchBurst>();
        var star = EffectLooks.Impact(holder, Palette.Yellow, StarSize);
        foreach (var part in holder.AllBelow<ParticleSystem>())
        {
            part.IsLocal = true;
            if (part.Look.Speed.To == 0)
                part.Look = part.Look with { Life = StarTime, SizeOverLife = StarGrowth };
        }
        return star;
    }

    protected override void LateStep()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } || Camera.Main is not { } camera)
            return;
        Transform.Position = camera.Behind(body.Position, StarDistance);
        _time.HoldFor(HoldTime, HeldTimeScale);
    }

    protected override void OnDestroyed() => _time.LetGo();
}
