namespace GameContent;

/// <summary>
/// What is seen of a blow that throws somebody: a jagged star with rays. It stays behind him, as the player sees him, while he sets
/// out; and time all but stands for a moment, with him and what has struck him in the picture.
/// </summary>
internal sealed class BlowBurst : Component
{
    private const float Size = 2.5f;

    /// <summary>Seconds for which it is seen.</summary>
    private const float Lasts = 0.42f;

    /// <summary>It is whole as long as time is held.</summary>
    private static readonly Curve AtOnce = Curve.Lines((0, 0.9f), (0.08f, 1.15f), (0.7f, 1), (1, 0.2f));

    /// <summary>Metres beyond him.</summary>
    private const float Beyond = 0.9f;

    /// <summary>Real seconds for which time is held, and its pace then.</summary>
    private const float Held = 0.3f;
    private const float Pace = 0.11f;

    private HeldTime _time;

    /// <param name="back">Of the one who is struck.</param>
    public static ParticleSystem Put(SceneBuilder s, Vector3 back)
    {
        var blow = s.Object("Blow", at: back);
        blow.Add<BlowBurst>();
        var star = EffectLooks.Impact(blow, Palette.Yellow, Size);
        foreach (var part in blow.AllBelow<ParticleSystem>())
        {
            part.IsLocal = true;
            if (part.Look.Speed.To == 0)
                part.Look = part.Look with { Life = Lasts, SizeOverLife = AtOnce };
        }
        return star;
    }

    protected override void LateStep()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } || Camera.Main is not { } eye)
            return;
        Transform.Position = eye.Behind(body.Position, Beyond);
        _time.HoldFor(Held, Pace);
    }

    protected override void OnDestroyed() => _time.LetGo();
}
